/** From the fight button of a row back to the arena. */
import { duel, type Enemy, type Fought } from '#battle/duels/duel';
import { decode } from '#battle/record/decode';
import type { BattleRecord } from '#battle/record/record';
import { getBattleResult, PanelBattleResult } from '#battle/results/panelBattleResult';
import { SceneBattle10V10pvp } from '#battle/scenes/multiplayer';
import { ScenePVPBattle } from '#battle/scenes/scenePVPBattle';
import { toCity } from '#battle/view/toCity';
import { createByName } from '#engine/registry';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { postReward } from '#items/rewards/postReward';
import { offerEnd } from '#player/advertOffer';
import { showMessage } from '#ui/messages/prompts';
import type { ItemCount } from '#ui/rows/items';
import type { View } from '#ui/view';
import { type ArenaType, battleMap, keyOf, NO_RANK } from './arenas.ts';
import type { Opponent } from './opponents.ts';
import { PanelGladiatorCount } from './panelGladiatorCount.ts';
import { PanelGladiatorReward } from './panelGladiatorReward.ts';

/** The class of the hub in which the arenas stand. */
const OTHERS = 3;

/**
 * What toArena needs to decide whether the player has reached a new best place, and what to show
 * him then.
 */
interface Rise {
  /** 0 for the first rank ever */
  from: number;
  /**
   * May be NO_RANK, which toArena rules out before it compares.
   */
  to: number;
  reward: readonly ItemCount[];
}

/** 0 is no rank. */
function bestRank(type: ArenaType): number {
  // Without a stored best the current rank of the loaded view stands in, and without a view 0,
  // which toArena takes as never ranked.
  const top = kuser.gladiator.topRank(type);
  return top === NO_RANK ? (kuser.gladiator.viewOf(type)?.myRank ?? 0) : top;
}

/**
 * Checks the attempts, notes the state before the fight and hands duel() the callbacks for the
 * rest: ask sends the request, scene plays the record, result builds the panel, and back returns
 * to the arena.
 */
export function challenge({ type, uid, isFast }: Opponent, enemy: Enemy): void {
  const { gladiator } = kuser;
  // Without an attempt nothing is sent: the message appears together with the panel that sells
  // more.
  if (gladiator.attemptsLeft(type) < 1) {
    showMessage(code.DONT_HAVE_GLADIATORCOUNT);
    director.scene.push(new PanelGladiatorCount(type));
    return;
  }
  // Rank and offer are read before the request, because the fight may change both. The later
  // values are compared with these; read afterwards, a rise could no longer be told.
  const offer = offerEnd(keyOf(type));
  const [from, offered] = [bestRank(type), offer.value];
  duel({
    enemy,
    twoTeams: type === 2,
    ask: (answer) =>
      gladiator.onGladiatorFight(type, uid, null, (reply) => {
        if (reply.code) {
          // An error code ends the request with an empty answer: no record, no scene and no
          // rewards.
          answer();
          return;
        }
        const { battle, reward = [], breakReward = [] } = reply;
        delete reply.reward; // the result shows it
        // Prizes for a new best rank have a panel of their own, so they are taken out of the
        // spoils. With reward [[1, 10], [2, 5]] and breakReward [[2, 5]] only [1, 10] remains; a
        // pair with the same id but another count stays.
        const isNew = ([id, count]: ItemCount) => !breakReward.some((other) => other[0] === id && other[1] === count);
        const [record, spoils, isOffered] = [decode(battle), reward.filter(isNew), offer.value !== offered];
        // A fast fight has no scene to play.
        answer({
          record,
          scene: isFast ? undefined : (end) => replay(type, record, uid, end),
          result: () => resultOf(record, spoils),
          // topRank is read when the callback runs, whereas from was fixed before the fight.
          back: () => toArena(type, isOffered, { from, to: gladiator.topRank(type), reward: breakReward }),
        } satisfies Fought);
      }),
  });
}

/**
 * Type 1 is played in the single scene and any other type in the 10V10 one; both take the same
 * arguments.
 */
const replay = (type: ArenaType, record: BattleRecord, uid: string, end: () => unknown) =>
  new (type === 1 ? ScenePVPBattle : SceneBattle10V10pvp)(battleMap(type), record, uid, end);

/** A defeat pays too, but its panel lists nothing. */
function resultOf(record: BattleRecord, spoils: readonly ItemCount[]): PanelBattleResult {
  const panel = new PanelBattleResult(getBattleResult(record, true, false), spoils);
  if (!record.win) panel.byCreate(() => postReward(spoils));
  return panel;
}

function toArena(type: ArenaType, isOffered: boolean, { from, to, reward }: Rise): void {
  // The order builds the stack of views: first the hub is opened, then the arena is pushed, and
  // the reward panel last, so that closing it leads back to the arena.
  toCity(() => {
    dispatchEvent(def.OPEN_PLAYWAY, OTHERS);
    director.scene.push(createByName<View>('gladiator.PanelGladiator2', isOffered, type));
    // A smaller number is better: 128 to 96 is a rise, 96 to 96 is not. A from of 0 makes any real
    // rank the best one so far.
    const isBest = to !== NO_RANK && (!from || to < from);
    if (isBest && reward.length) director.scene.push(new PanelGladiatorReward(from, to, reward));
  });
}
