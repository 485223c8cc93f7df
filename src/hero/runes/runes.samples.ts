/*
 * Builds the rune panels and cells with fitting data, so that each can be looked at by itself.
 * Most samples return a new view, while runeDetails lets the opening function push its own. The
 * runes come from the account that is logged in: worn ones from the first hero of the line-up,
 * free ones from the bag. That hero must wear runes in places 1 and 4.
 */
import { Group } from '#engine/display/group';
import { kuser } from '#framework/kuser';
import { type HeroRecord, NOBODY } from '#items/records';
import { HeroTab } from '../screen/heroHost.ts';
import { PanelHero } from '../screen/panelHero.ts';
import { PanelRunicDetail } from './panelRunicDetail.ts';
import { openRunicDetail } from './panelRunicDetails.ts';
import { PanelRunicGrow, RunicTab } from './panelRunicGrow.ts';
import { PanelRunicSelect } from './panelRunicSelect.ts';
import { PanelRunicSuit } from './panelRunicSuit.ts';
import { type RunicSlot, RunicSlotState, WidgetRunicItem } from './widgetRunicItem.ts';

const wearer = () => kuser.heroManage.heroes[kuser.embattle.embattleHeroSids[0]].data as HeroRecord;

export const runes = () => new PanelHero(null, HeroTab.RUNIC);
export const wornRune = () => {
  const { sid, treasure } = wearer();
  return new PanelRunicDetail(treasure[1].sid, 1, sid ?? '', () => {});
};
/**
 * Returns nothing, because openRunicDetail puts the panel on the scene itself.
 */
export const runeDetails = () => {
  openRunicDetail(wearer().treasure[1].sid);
};
/**
 * Two steps of one set at different qualities, as runes of the qualities 5, 5, 4 and 4 would give:
 * the second best is 5, the fourth best 4.
 */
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
/**
 * Nine candidates at most, the second of them chosen beforehand, so the counter begins at 1/2. The
 * bag must hold at least two runes.
 */
export const chooseRunes = () => {
  const { value } = kuser.inventory.itemRunicList;
  return new PanelRunicSelect(value.slice(0, 9), [value[1].sid], value[0].sid, 2);
};

/** Locked, free, with something better in the bag, the player's own, and somebody else's. */
export const runeSlots = () => {
  const row = Object.assign(new Group(), { flow: 'row', gap: 24 });
  const { LOCKED, EMPTY, OCCUPIED } = RunicSlotState;
  const { treasure } = wearer();
  // Somebody else's rune has no sid here; its place is drawn from cid, level and order.
  const other = { cid: treasure[4].cid ?? 0, level: 12, order: 3 };
  const slots: RunicSlot[] = [
    { lv: 48, state: LOCKED, showDot: false, idx: 1 },
    { lv: 35, state: EMPTY, showDot: false, idx: 2 },
    { lv: 35, state: EMPTY, showDot: true, idx: 3 },
    { lv: 35, state: OCCUPIED, showDot: true, idx: 4, sid: treasure[4].sid },
    { lv: 35, state: OCCUPIED, showDot: false, idx: 5, data: other },
  ];
  row.addChild(...slots.map((data) => Object.assign(new WidgetRunicItem(), { data })));
  return row;
};
runeSlots.seenAfter = 8000;
