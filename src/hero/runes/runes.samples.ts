import { kuser } from '#framework/kuser';
import { type HeroRecord, NOBODY } from '#items/records';
import { HeroTab } from '../screen/heroHost.ts';
import { PanelHero } from '../screen/panelHero.ts';
import { PanelRunicDetail } from './panelRunicDetail.ts';
import { openRunicDetail } from './panelRunicDetails.ts';
import { PanelRunicGrow, RunicTab } from './panelRunicGrow.ts';
import { PanelRunicSelect } from './panelRunicSelect.ts';
import { PanelRunicSuit } from './panelRunicSuit.ts';

const wearer = () => kuser.heroManage.heroes[kuser.embattle.embattleHeroSids[0]].data as HeroRecord;

export const runes = () => new PanelHero(null, HeroTab.RUNIC);
export const wornRune = () => {
  const { sid, treasure } = wearer();
  return new PanelRunicDetail(treasure[1].sid, 1, sid ?? '', () => {});
};
export const runeDetails = () => {
  openRunicDetail(wearer().treasure[1].sid);
};
export const newSet = () =>
  new PanelRunicSuit([
    { setId: 1, count: 2, quality: 5 },
    { setId: 1, count: 4, quality: 4 },
  ]);

runes.seenAfter = 12000;

/** One that nobody wears. */
const spare = () => kuser.inventory.itemRunicList.value.find(({ heroSid }) => heroSid === NOBODY)?.sid ?? '';
export const growRune = () => new PanelRunicGrow(spare());
export const rankRune = () => new PanelRunicGrow(wearer().treasure[1].sid, RunicTab.RANK);
export const chooseRunes = () => {
  const { value } = kuser.inventory.itemRunicList;
  return new PanelRunicSelect(value.slice(0, 9), [value[1].sid], value[0].sid, 2);
};
