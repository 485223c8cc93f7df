/**
 * What the manager and those who show a step know of each other. A display hears `setGuide(item)` and says
 * `kuser.guide?.doNext(flag)`.
 *
 * Each display is a class with one instance, found by its registered name. The manager closes it and shows it again all the
 * time, so it has an `onReset`.
 */
import { classByName } from '#engine/registry';
import type { View } from '#ui/view';
import type { GuideItem, OptionalGuideItem } from './guideItem.ts';

export interface GuideDisplay extends View {
  /** Begins anew with the item's present step. */
  setGuide(item: GuideItem): void;
}

export interface HintDisplay extends View {
  setOptionalGuide(hint: OptionalGuideItem): void;
}

interface Displays {
  'guide.GuideBaseDisplay': GuideDisplay;
  'guide.GuideStory': GuideDisplay;
  'guide.GuideOptionalDisplay': HintDisplay;
}

type Name = keyof Displays;

interface Single<D> {
  getInstance(): D;
  /** lets go of the instance */
  reset(): void;
}

const NAMES: readonly Name[] = ['guide.GuideBaseDisplay', 'guide.GuideStory', 'guide.GuideOptionalDisplay'];

const single = <N extends Name>(name: N) => classByName(name) as unknown as Single<Displays[N]> | undefined;

export const displayOf = <N extends Name>(name: N): Displays[N] | undefined => single(name)?.getInstance();

export function resetDisplays(): void {
  for (const name of NAMES) single(name)?.reset();
}
