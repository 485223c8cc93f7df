/*
 * Prepares the treasure panels in chosen states, to be looked at one by one. A sample is a
 * function that first writes the data it needs into kuser.remote and then creates the panel, so
 * the panel finds that state when it opens. Samples that write nothing show the player's data as
 * it stands.
 */
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getServerTime, OneMinute } from '#framework/time/serverTime';
import { PanelWintreasure } from './panelWintreasure.ts';
import { PanelWintreasureAlert } from './panelWintreasureAlert.ts';
import { PanelWintreasureCount } from './panelWintreasureCount.ts';
import { PanelWintreasureLog } from './panelWintreasureLog.ts';
import { PanelWintreasureReward } from './panelWintreasureReward.ts';
import { REFRESH_ID } from './records.ts';

/**
 * Puts seenAfter on the function itself and returns that same function.
 */
const seen = <T>(sample: () => T, seenAfter = 5000) => Object.assign(sample, { seenAfter });

/** So many victories, shrines emptied up to `claimed`, and so many of the six rivals beaten. */
const caves = (victories: number, claimed: number, beaten: number) =>
  seen(() => {
    const rivals = Object.keys(kuser.remote.data.training?.[3]?.enemyDict ?? {});
    // Shrines are emptied by position, not by id: caves(7, 1, 3) gives the first -1 and the others
    // 7, and beats the first three rivals.
    const shrines = Object.keys(table.getAll('questTreasure') ?? {});
    kuser.remote.apply({
      'bt4Treasure.enemy': Object.fromEntries(rivals.map((uid, i) => [uid, i < beaten])),
      questTreasure: Object.fromEntries(shrines.map((id, i) => [id, [i < claimed ? -1 : victories]])),
      [`timer.itemRecovery_${REFRESH_ID}`]: getServerTime() + 100 * OneMinute,
    });
    return new PanelWintreasure();
  });

/** As the player left them. In a game he meets his first rivals when he asks for others. */
export const treasureOwn = seen(() => new PanelWintreasure());
export const treasureStart = caves(0, 0, 0);
export const treasureHalf = caves(7, 1, 3);
export const treasureAll = caves(9, 1, 6);
export const treasureShrine = seen(() => new PanelWintreasureReward(6));
export const treasureMore = seen(() => new PanelWintreasureCount());
export const treasureAsk = seen(() => new PanelWintreasureAlert());

export const treasureLog = seen(() => {
  // Fights 1 and 2 are lost, 3 and 4 won. The panel sorts by ts, so the won fight 4 against
  // '100002' comes first.
  const fights = [1, 2, 3, 4].map((ts) => [ts, { uid: ts % 2 ? '100001' : '100002', rid: ts, ts, win: ts > 2 }]);
  kuser.remote.apply({ 'bt4Treasure.history': Object.fromEntries(fights) });
  return new PanelWintreasureLog();
});
export const treasureLogEmpty = () => {
  // Replaces the fights that treasureLog may have written before.
  kuser.remote.apply({ 'bt4Treasure.history': {} });
  return new PanelWintreasureLog();
};
