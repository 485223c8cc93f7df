/** What all players have to do with something, by its type: features add theirs. */
import type { Player, World } from './world.ts';

type Find = (world: World, path: string, asker: Player) => Record<string, unknown> | undefined;

const finders = new Map<string, Find>();

export function tellGlobally(type: string, find: Find): void {
  finders.set(type, find);
}

export const findGlobally = (type: string, ...asked: Parameters<Find>): Record<string, unknown> | undefined =>
  finders.get(type)?.(...asked);
