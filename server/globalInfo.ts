/** What all players have to do with something, by its type: features add theirs. */
import type { World } from './world.ts';

type Find = (world: World, path: string) => Record<string, unknown> | undefined;

const finders = new Map<string, Find>();

export function tellGlobally(type: string, find: Find): void {
  finders.set(type, find);
}

export const findGlobally = (type: string, world: World, path: string): Record<string, unknown> | undefined =>
  finders.get(type)?.(world, path);
