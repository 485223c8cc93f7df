/** Whom somebody meets who looks for an opponent: people of his realm, another one each time. */
import { strengthOf } from './strength.ts';
import { peopleNear } from './town/people.ts';
import type { Player, World } from './world.ts';

/** So many are asked, of so many who come into question. */
const [ASKED, NEAR] = [5, 200];

/** Of those who are asked, the one whose strength suits best. */
export function opponentNear(
  world: World,
  zone: number,
  power: number,
  besides: readonly string[] = [],
): Player | undefined {
  const ids = peopleNear(zone, { power }, NEAR).filter((id) => !besides.includes(id));
  const asked = Array.from({ length: ASKED }, () => ids[Math.floor(world.chance() * ids.length)]);
  const distance = (other: Player) => Math.abs(Math.log(strengthOf(other).mainPower / power));
  return asked
    .flatMap((id) => world.players.get(id) ?? [])
    .reduce<Player | undefined>((best, one) => (best && distance(best) <= distance(one) ? best : one), undefined);
}
