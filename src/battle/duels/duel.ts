/**
 * The road of a fight against another player: both sides beside each other, one request, the replay or its result at once,
 * and the way back. One fight at a time, whichever row is tapped:
 *
 *     duel({
 *       enemy: { userId, name, icon, hid },
 *       ask: (answer) =>
 *         requestOnce(route.trainingBattle, { type, userId }, ({ code, data, reward = [] }) =>
 *           answer(code ? undefined : { record: decode(data), scene, result, back }),
 *         ),
 *     });
 */
import { director } from '#framework/director';
import type { GameView } from '#framework/director/types';
import type { View } from '#ui/view';
import { PanelEmbattlePvP } from '../prelude/panelEmbattlePvP.ts';
import type { BattleRecord } from '../record/record.ts';
import type { StatisticsRecord } from '../results/panelBattleStatistics.ts';

/** As the player saw him when he tapped: the row may show somebody else by the end. */
export interface Enemy {
  userId: string;
  name?: string;
  icon?: string;
  lv?: number;
  /** the hero whom he shows */
  hid?: number;
}

/** The end of a fight, with the way to its statistics. */
interface Ending extends View {
  ibsd?: StatisticsRecord;
}

export interface Fought {
  record: BattleRecord;
  /** the scene in which it is watched, and which calls `end`; without one the result comes at once */
  scene?: (end: () => unknown) => GameView;
  result(): Ending;
  /** where the player goes from there */
  back(): unknown;
}

interface Duel {
  enemy: Enemy;
  twoTeams?: boolean;
  /** against somebody who is no match, the player may do without watching */
  mayQuick?: boolean;
  /** answers with nothing when there was no fight; false when nothing was sent */
  ask(answer: (fought?: Fought) => unknown, isQuick: boolean): unknown;
}

/** Scenes in which somebody is on this road. */
const engaged = new WeakSet<object>();

export function duel({ enemy, twoTeams, mayQuick, ask }: Duel): void {
  const { scene } = director;
  if (engaged.has(scene)) return;
  engaged.add(scene);
  const release = () => engaged.delete(scene);
  let isAsked = false;
  const fight = (isQuick: boolean) => {
    isAsked = true;
    const isSent = ask((fought) => (fought ? show(fought, enemy, release) : release()), isQuick);
    if (isSent === false) release();
  };
  const panel = new PanelEmbattlePvP(enemy.userId, fight, null, mayQuick, twoTeams);
  panel.byDestroy(() => isAsked || release());
  director.scene.push(panel);
}

function show({ record, scene, result, back }: Fought, def: Enemy, release: () => unknown): void {
  const end = () => {
    const panel = result();
    panel.ibsd = { battleData: record, win: record.win, def };
    panel.byClose(() => {
      release();
      back();
    });
    director.scene.push(panel);
  };
  if (scene) director.changeScene(scene(end));
  else end();
}
