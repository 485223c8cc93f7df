/** The languages in which the player can have the game. */
import type { Box } from '#engine/display/box';
import type { List } from '#engine/lists/list';
import type { Label } from '#engine/text/label';
import { plat } from '#framework/plat';
import { isNative } from '#framework/platform';
import { type LanguageCode, pub } from '#framework/pub';
import { writeDevice } from '#framework/storage';
import { table } from '#framework/table';
import { getPayChannel } from '#ui/device/channels';
import { itemTap, tap } from '#ui/tap';
import { IrLanguage, type LanguageRow } from './irLanguage.ts';

interface LanguageParts {
  /** the one that is chosen */
  lbLanguage: Label;
  bnChangeLanguage: Box;
  /** holds the list, and opens over the panel */
  gpLanguage: Box;
  lsLanguage: List;
}

/** Nothing where the pay channel has no languages of its own. */
export const offeredLanguages = () => table.getGroup('languageChange', getPayChannel());

export function useLanguages(parts: LanguageParts, rows: readonly LanguageRow[]): void {
  const { lbLanguage, bnChangeLanguage, gpLanguage, lsLanguage } = parts;
  const show = (on: boolean) => () => {
    gpLanguage.visible = on;
  };
  lbLanguage.text = rows.find(({ to }) => to === pub.language)?.tx ?? '';
  gpLanguage.visible = false;
  lsLanguage.itemRenderer = IrLanguage;
  lsLanguage.data = rows;
  tap(bnChangeLanguage, show(true));
  tap(gpLanguage, show(false));
  itemTap(lsLanguage, ({ item }) => {
    const { to, tx } = item as LanguageRow;
    if (to === pub.language) return;
    gpLanguage.visible = false;
    lbLanguage.text = tx;
    changeLanguage(to);
  });
}

/** Everything is loaded anew in the other language. */
function changeLanguage(language: LanguageCode): void {
  writeDevice(pub.LS_LANGUAGE, language);
  pub.language = language;
  if (isNative()) plat.sendToNative('restart');
  else plat.reloadGame();
}
