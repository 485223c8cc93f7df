/**
 * Sets the engine up for this game.
 *
 * @namespace kdbg
 */
import { type Button, buttonReleased } from '#engine/display/button';
import { loaders } from '#engine/resources/loaders';
import { resources } from '#engine/resources/resources';
import { setSkinLanguage } from '#engine/skins/theme';
import { textDefaults } from '#engine/text/style';
import { config } from '#framework/config';
import { FONT_FAMILY } from '#framework/fonts';
import { log } from '#framework/log';
import { isMiniGame } from '#framework/plat/environment';
import { type LanguageCode, pub } from '#framework/pub';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';

export const browser = {
  /** the page lies inside WeChat */
  wechar: false,
};

/** Skins with words in their pictures exist in some languages; Vietnamese players get the English ones. */
const SKIN_LANGUAGES: Partial<Record<LanguageCode, string>> = { en: 'en', vn: 'en', korea: 'korea' };

const CLOSE_ICONS: unknown[] = ['dailysell_close_png', 'act_btn_close_png'];
const CLOSE_SKINS: unknown[] = ['BtnClose', 'BtnCloseS'];

/** Once, before the first scene. */
export function hackEngine(): void {
  textDefaults.fontFamily = FONT_FAMILY;
  textDefaults.wrap = pub.language === 'en';
  textDefaults.lineSpacing = pub.language === 'en' ? -1 : 0;
  setSkinLanguage(SKIN_LANGUAGES[pub.language] ?? '');
  buttonReleased.fill(playClick);
  if (isMiniGame()) resources.threads = 8;
  if (config.debug) timeJson();
  browser.wechar = navigator.userAgent.includes('MicroMessenger');
}

function playClick(button: Button): void {
  const closes = CLOSE_ICONS.includes(button.icon) || CLOSE_SKINS.includes(button.skin);
  sound.play(button.sound ?? (closes ? sounds.close : sounds.tap));
}

/** Tells developers which files are slow. */
function timeJson(): void {
  const { load } = loaders.json;
  loaders.json.load = async (url, entry) => {
    const start = performance.now();
    const content = await load(url, entry);
    const spent = Math.round(performance.now() - start);
    if (spent > 5) log(`LOAD JSON(${entry.url}) = `, spent);
    return content;
  };
}
