/** For tests: what a game of luck draws when it is played ten thousand times, each time on a fresh record. */

import { table } from '#framework/table';
import { familyOf } from './activities.ts';
import { grant, type ItemPair } from './bag.ts';
import { visitAs } from './testing.ts';

type Reply = Record<string, unknown>;

const TIMES = 10_000;

/** `outcomeOf` says which row an answer names; the shares follow by these. */
export async function sharesOf(
  activity: number,
  args: unknown,
  price: ItemPair,
  outcomeOf: (reply: Reply) => unknown,
): Promise<(outcome: unknown) => number> {
  const { server, document, end } = await visitAs('somebody', { runs: [activity], seed: 7 });
  const row = table.get('activity', activity);
  const family = familyOf(row.clientType, args);
  const counts = new Map<unknown, number>();
  grant(document, [[price[0], price[1] * TIMES]]);
  for (let i = 0; i < TIMES; i++) {
    const call = { row, activity: {}, document, world: server.world, payload: { actId: activity, args } };
    const outcome = outcomeOf(family?.answer(call as never) ?? {});
    counts.set(outcome, (counts.get(outcome) ?? 0) + 1);
  }
  await end();
  return (outcome) => (counts.get(outcome) ?? 0) / TIMES;
}
