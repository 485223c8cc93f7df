/** The road of a fight on a ladder, which all three share up to its end. */
import { duel, type Enemy, type Fought } from '#battle/duels/duel';
import { decode } from '#battle/record/decode';
import type { BattleRecord } from '#battle/record/record';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { error } from '#framework/log';
import type { ReplyTo } from '#net/reply';
import type { route } from '#net/route';
import { showMessage } from '#ui/messages/prompts';
import type { ItemCount } from '#ui/rows/items';
import type { LadderKind } from './ladders.ts';
import { PanelTraningBuyCount } from './panelTraningBuyCount.ts';

/** Somebody whom the player was dealt. */
export interface Opponent {
  uid: string;
  season: number;
  type: LadderKind;
  /** he has just been beaten, and the player is to see it */
  isNews?: boolean;
}

type Reply = ReplyTo<typeof route.trainingBattle>;

/** What a ladder makes of the fight: the scene is left out when the player has not watched. */
type Ending = (record: BattleRecord, reward: readonly ItemCount[], reply: Reply) => Omit<Fought, 'record'>;

export function attack({ uid, season, type }: Opponent, enemy: Enemy, ending: Ending): void {
  const { training } = kuser;
  if (training.dsCounters[type].value < 1) {
    showMessage(code.DONT_HAVE_GLADIATORCOUNT);
    director.scene.push(new PanelTraningBuyCount(season, type));
    return;
  }
  duel({
    enemy,
    mayQuick: true,
    ask: (answer, isQuick) =>
      training.onFight(type, uid, (reply) => {
        if (reply.code) {
          error('战斗请求失败 后端返回', reply.code);
          answer();
          return;
        }
        const { data, reward = [] } = reply;
        delete reply.reward; // the result shows it
        const record = decode(data);
        const { scene, ...rest } = ending(record, reward, reply);
        answer({ record, ...rest, ...(!isQuick && scene && { scene }) });
      }),
  });
}
