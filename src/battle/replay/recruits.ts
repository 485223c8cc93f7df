/** Defeated enemies who go over to the winner: each leaves a figure, which follows one of his heroes in the end. */
import { randomPick } from '#framework/helpers/random';
import { Actor } from '../actor/actor.ts';
import type { BattleUnit } from '../contracts/unit.ts';
import type { BattleView } from '../contracts/view.ts';
import { FollowRecruit } from '../vis/followRecruit.ts';

/** Row of "model". */
const RECRUIT = 124;

export function leaveRecruit(scene: BattleView, { hero }: BattleUnit): Actor {
  const recruit = new Actor(null, RECRUIT);
  recruit.setPos(hero.vPos, hero.vDir);
  scene.container.addEntity(recruit);
  return recruit;
}

/** `done` hears whom the last one has joined. */
export function followWinners(
  scene: BattleView,
  recruits: readonly Actor[],
  winners: readonly BattleUnit[],
  done: (joined: BattleUnit) => unknown,
): void {
  let left = recruits.length;
  for (const recruit of recruits) {
    const joined = randomPick(winners);
    if (!joined) return;
    const follower = new FollowRecruit(recruit, joined.hero);
    follower.byDestroy(() => --left || done(joined));
    scene.container.addEntity(follower);
  }
}
