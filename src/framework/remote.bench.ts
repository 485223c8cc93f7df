/** The server changes one value of the player's document, while a view of the item and one of the bag watch. */
import type { Bench, Work } from '#engine/bench';
import { RemoteObject } from './remote.ts';

/** 7 values for each item. */
const playerDocument = (items: number): object => ({
  level: 1,
  inventory: Object.fromEntries(
    Array.from({ length: items }, (_, sid) => [sid, { sid, cid: sid * 3, cnt: 1, star: 2, level: 3, gems: [1, 2] }]),
  ),
});

let heard = 0;
function noticed(_value: unknown): void {
  heard++;
}

function patches(items: number): Work {
  const remote = new RemoteObject();
  remote.init(playerDocument(items));
  for (const path of ['inventory', 'inventory.7.cnt']) remote.source(path).addWatch(noticed, false);
  return (run) => remote.apply({ 'inventory.7.cnt': run });
}

/** On a plain document with a plain list of watchers by path. */
function patchesByHand(items: number): Work {
  const document = playerDocument(items);
  const watchers = new Map([
    ['inventory', [noticed]],
    ['inventory.7.cnt', [noticed]],
  ]);
  return (run) => {
    const parts = 'inventory.7.cnt'.split('.');
    const name = parts[parts.length - 1];
    const record = parts.slice(0, -1).reduce((at, part) => at[part] as typeof at, document as Record<string, unknown>);
    if (record[name] === run) return;
    record[name] = run;
    for (; parts.length; parts.pop()) for (const watcher of watchers.get(parts.join('.')) ?? []) watcher(run);
  };
}

export default ({ ratio }: Bench) => {
  ratio('One of 20,000 values changes in the player’s document', patches(2857), 'by hand', patchesByHand(2857));
  ratio('… one of 20,000 beside one of 70', patches(2857), 'the smaller one', patches(10));
  if (!heard) throw new Error('No watcher was told');
};
