/*
 * Shows the panel with four places, two of them filled by the account's first two heroes.
 */
import { kuser } from '#framework/kuser';
import { PanelSelectMutil, SelectType } from './panelSelectMutil.ts';

export const severalHeroes = () => {
  const heroes = kuser.inventory.itemHeroList.value;
  return new PanelSelectMutil(SelectType.hero, heroes, 4, [heroes[0].sid, heroes[1].sid]);
};
severalHeroes.seenAfter = 6000;
