/**
 * Everything that somebody must give back: timers, listeners, tweens, textures, bindings.
 * Counting is off in the game; tests and the bench switch it on and learn what was left behind and where it was made.
 *
 * @namespace kdbg
 */
interface Live {
  kind: string;
  madeAt: string;
}

let live: Map<object, Live> | undefined;

/** Starts counting afresh, or stops. */
export function watchLive(on: boolean): void {
  live = on ? new Map() : undefined;
}

/** `item` now has to be given back. */
export function taken(kind: string, item: object): void {
  live?.set(item, { kind, madeAt: new Error().stack?.split('\n').slice(3, 9).join('\n') ?? '' });
}

/** `item` was given back. */
export function released(item: object): void {
  live?.delete(item);
}

/** Whether it was there before the count began. */
export function isOlder(item: object): boolean {
  return !!live && !live.has(item);
}

/** What is out, by kind. */
export function countLive(): Record<string, number> {
  const counts: Record<string, number> = {};
  for (const { kind } of live?.values() ?? []) counts[kind] = (counts[kind] ?? 0) + 1;
  return counts;
}

/** One text for each thing that is out: its kind and the lines that made it. */
export function describeLive(): string[] {
  return [...(live?.values() ?? [])].map(({ kind, madeAt }) => `${kind} made at\n${madeAt}`);
}
