/** A battle is asked for, and shown as soon as the server has fought it. */
import { decode } from '#battle/record/decode';
import { createByName } from '#engine/registry';
import { director } from '#framework/director';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import type { View } from '#ui/view';
import type { HistoryBattleRow } from './rows.ts';

/** By line. Their ends lead back here, so they are called by their names. */
const SCENES = { 1: 'hdun.SceneHdunBattle', 2: 'hdun.SceneHdunBattle2team' };

/** `next`: where the map goes on after a victory; `preStar`: the stars that the battle has brought so far. */
export function challenge(row: HistoryBattleRow, next: HistoryBattleRow | null, preStar: number): void {
  const { type, id, stages } = row;
  requestOnce(route.challengeHistoryDungeon, { type, id, stage: stages[0] }, ({ code, battle }) => {
    if (code) return;
    director.changeScene(createByName<View>(SCENES[type], decode(battle), row, next, preStar));
  });
}
