/** Asks the player for one of his heroes. */
import { classByName, createByName } from '#engine/registry';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { showMessage } from '#ui/messages/prompts';
import type { View } from '#ui/view';
import type { MyHero } from '../own/myHero.ts';

const PICKER = 'recycle.PanelSelectItem';
const HEROES = 1;

type Order = (a: MyHero, b: MyHero) => number;

/**
 * Looked up by name at each call, so the answer is false for as long as no class is registered as
 * `PICKER`. `chooseHero` does not ask this itself; its callers hide their button or their free
 * places by it.
 */
export const canChooseHero = (): boolean => !!classByName(PICKER);

/** `done` hears of a choice, and of nothing else. */
export function chooseHero(candidates: readonly MyHero[], done: (hero: MyHero) => unknown, order?: Order): void {
  if (!candidates.length) {
    showMessage(code.NO_FREE_HERO);
    return;
  }
  const picker = createByName<View>(PICKER, HEROES, candidates, null, null, null, false, order);
  // Closing the picker may bring no hero, and the player may have been logged out while it was
  // open; `done` is left out in both cases.
  picker.setRetCall((hero?: MyHero) => hero && kuser.isLoggedIn && done(hero));
  director.scene.push(picker);
}
