/*
 * Builds ready-made views of the carnival for display, each from a made-up state of the player.
 * The carnival helper writes activities, score and quests into kuser.remote first and only then
 * makes the panel, which reads them from there. The samples differ in open days, score and tab;
 * the pack and the day buttons are built without the panel.
 */
import { carnivalChestId, carnivalId } from '#content/tables/ids';
import { clock } from '#engine/clock';
import { List } from '#engine/lists/list';
import { itemIds } from '#framework/def/items';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getServerTime, OneDay, OneSecond } from '#framework/time/serverTime';
import { BtnSevenCarnival, PanelSevenCarnival2 } from './panelSevenCarnival2.ts';
import { PanelSevenCarnival2ProgressBox } from './progressBox.ts';
import type { SevenCarniavl } from './sevenCarnival.ts';

/** So many days are open, and the player has this score. */
function carnival(days: number, cnt: number, tab = 0): PanelSevenCarnival2 {
  const now = getServerTime() / OneSecond;
  // In seconds: open since ten seconds ago, for another four days and one hour.
  const open = { b: now - 10, e: now + (4 * OneDay) / OneSecond + 3600 };
  const groups = Object.values(table.getGroup('sevenCarnival', carnivalId) ?? {}).map(({ id }) => id);
  // Each open day brings its related activities along, as the panel makes its tabs from them.
  const running = groups
    .slice(0, days)
    .flatMap((id) => [id, ...(table.get('activity', id).relateActs ?? [])])
    .map((id) => [id, open]);
  // Quests of the last open day, which is the one the panel chooses. The first gets -1 and is
  // claimed, the second gets its full count, the third 1, and the others 0.
  const quests = Object.values(table.getGroup('activityReward', groups[days - 1] + 2) ?? {});
  kuser.remote.apply({
    activity: {
      ...kuser.remote.fetch('activity', {}),
      ...Object.fromEntries(running),
      [carnivalId]: open,
      [carnivalChestId]: { ...open, record: { cnt, claim: { 1: 1 } } },
    },
    questActivity: Object.fromEntries(quests.map(({ id, count }, i) => [id, [[-1, count, 1][i] ?? 0]])),
  });
  const panel = new PanelSevenCarnival2(kuser.activityMan.getActivity(carnivalId) as SevenCarniavl);
  // The tabs are filled in the panel's onCreate, not in its constructor, so the tap has to wait
  // until the panel is on the stage.
  panel.once('enterStage', () => clock.callLater(() => panel.lsTab.tapItem(tab)));
  return panel;
}

export const carnivalSign = () => carnival(3, 0);
export const carnivalQuests = () => carnival(3, 150, 1);
export const carnivalFull = () => carnival(7, 380);
export const carnivalPack = () => {
  // The third offer of day three. Its price is the amount in the first pair of the cost.
  const { rewards, cost } = table.getFromGroup('exchangeDiscount', carnivalId + 31, 3);
  const box = { claimed: 0, claimable: true, price: cost[0][1], claimFun: noop };
  return new PanelSevenCarnival2ProgressBox({ ...box, tx: str('vipBuy', 2), reward: rewards });
};

/** The race of the day, with its leaders. */
export const carnivalRanking = () => carnival(3, 150, 2);

/** The days as buttons: two are open. */
export const carnivalDays = () => {
  const goods = [itemIds.ITEM_HERO_RECRUIT, itemIds.ITEM_EQUIP_RECRUIT, itemIds.ITEM_HERO_SOUL];
  // Slots count from one, since the button shows them as the number of the day.
  const days = goods.map((good, i) => ({ slot: i + 1, icon: table.get('item', good).icon, openValue: i < 2 }));
  return Object.assign(new List(), { itemRenderer: BtnSevenCarnival, data: days });
};
