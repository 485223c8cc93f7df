/**
 * Sets the engine up for this game.
 *
 * @namespace kdbg
 */
import { loaders } from '#engine/resources/loaders';
import { resources } from '#engine/resources/resources';
import { setSkinLanguage } from '#engine/skins/theme';
import { textDefaults } from '#engine/text/style';
import { config } from '../config.ts';
import { isMiniGame } from '../environment.ts';
import { FONT_FAMILY } from '../fonts.ts';
import { log } from '../log.ts';
import { type LanguageCode, pub } from '../pub.ts';

export const browser = {
  /** the page lies inside WeChat */
  wechar: false,
};

/** Skins with words in their pictures exist in some languages; Vietnamese players get the English ones. */
const SKIN_LANGUAGES: Partial<Record<LanguageCode, string>> = { en: 'en', vn: 'en', korea: 'korea' };

/** Once, before the first scene. */
export function hackEngine(): void {
  textDefaults.fontFamily = FONT_FAMILY;
  textDefaults.wrap = pub.language === 'en';
  textDefaults.lineSpacing = pub.language === 'en' ? -1 : 0;
  setSkinLanguage(SKIN_LANGUAGES[pub.language] ?? '');
  if (isMiniGame()) resources.threads = 8;
  if (config.debug) timeJson();
  browser.wechar = navigator.userAgent.includes('MicroMessenger');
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
