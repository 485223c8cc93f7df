import { RemoteObject } from './remote.ts';

/** 7 values for each item. */
const playerDocument = (items: number): object => ({
  level: 1,
  inventory: Object.fromEntries(
    Array.from({ length: items }, (_, sid) => [sid, { sid, cid: sid * 3, cnt: 1, star: 2, level: 3, gems: [1, 2] }]),
  ),
});

/** Milliseconds for one patch of one value, which a view of the item and one of the bag watch. */
function patchTime(items: number): number {
  const remote = new RemoteObject();
  remote.init(playerDocument(items));
  for (const path of ['inventory', 'inventory.7.cnt']) remote.source(path).addWatch(noticed, false);
  return timeOf((i) => remote.apply({ 'inventory.7.cnt': i }));
}

/** The same on a plain document with a plain list of watchers by path. */
function timeByHand(items: number): number {
  const document = playerDocument(items);
  const watchers = new Map([
    ['inventory', [noticed]],
    ['inventory.7.cnt', [noticed]],
  ]);
  return timeOf((i) => {
    const parts = 'inventory.7.cnt'.split('.');
    const name = parts[parts.length - 1];
    const record = parts.slice(0, -1).reduce((at, part) => at[part] as typeof at, document as Record<string, unknown>);
    if (record[name] === i) return;
    record[name] = i;
    for (; parts.length; parts.pop()) for (const watcher of watchers.get(parts.join('.')) ?? []) watcher(i);
  });
}

let heard = 0;
function noticed(_value: unknown): void {
  heard++;
}

/** The best of several rounds: what other programs take away from one does not count. */
function timeOf(run: (i: number) => void): number {
  const ROUNDS = 20;
  const RUNS = 2000;
  let best = Number.POSITIVE_INFINITY;
  for (let round = 0; round < ROUNDS; round++) {
    const start = performance.now();
    for (let i = 0; i < RUNS; i++) run(i);
    best = Math.min(best, performance.now() - start);
  }
  if (!heard) throw new Error('No watcher was told');
  return best / RUNS;
}

/** A patch of one value in a document of 20,000, in patches done by hand. */
export const patchToHand = (): number => patchTime(2857) / timeByHand(2857);

/** The same patch in a document of 20,000 values and in one of 70. */
export const patchInLargeToSmall = (): number => patchTime(2857) / patchTime(10);
