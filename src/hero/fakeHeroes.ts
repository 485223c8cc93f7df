/** For tests: a player with his bag, heroes, equipment and formation, as the game makes them. */
import type { AnyClass } from '#engine/registry';
import type { kuser } from '#framework/kuser';
import type { PlayerDocument } from '#framework/protocol';
import { Inventory } from '#items/bag/inventory';
import { logIn } from '#player/fakeLogin';
import { readyAccounts } from '#server/accounts/ready';
import { ArmorManager } from './equipment/armorManager.ts';
import { EmbattleManager } from './formation/embattleManager.ts';
import { GemManager } from './gems/gemManager.ts';
import { HeroManager } from './lists/heroManager.ts';
import { RunicManager } from './runes/runicManager.ts';

/** Everything is open. */
class UnlockManager {
  getOpen = () => true;
}

/** What he has, as the game keeps it. */
export const modelManagers = {
  'guide.UnlockManager': UnlockManager,
  'inventory.Inventory': Inventory,
  'hero.HeroManager': HeroManager,
  'hero.ArmorManager': ArmorManager,
  'gem.GemManager': GemManager,
  'runic.RunicManager': RunicManager,
  'embattle.EmbattleManager': EmbattleManager,
};

/** `edit` changes the document of a ready account before the login; `more` managers know his heroes. */
export function logInWithHeroes(
  edit: (document: PlayerDocument) => unknown = () => {},
  account: 'midway' | 'rich' = 'midway',
  more: Record<string, AnyClass> = {},
): typeof kuser {
  const remote = structuredClone(readyAccounts(Date.now())[account].document);
  edit(remote);
  return logIn({ remote, managers: { ...modelManagers, ...more } });
}
