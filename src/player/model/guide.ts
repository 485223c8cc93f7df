/** The tutorial, which lies above the player's model. */
import { classByName } from '#engine/registry';
import { config } from '#framework/config';
import { query } from '#framework/query';
import { useSpecial } from '#ui/device/editions';

// biome-ignore lint/suspicious/noEmptyInterface: the tutorial fills it
export interface Guide {}

/** The class itself: it keeps its only instance. */
interface GuideManager {
  getInstance(): Guide;
  reset(): void;
}

const manager = () => classByName('guide.GuideManager') as unknown as GuideManager | undefined;

export function startGuide(): Guide | undefined {
  const isWanted = (config.guide || query.intro) && !query.skip && !useSpecial();
  return isWanted ? manager()?.getInstance() : undefined;
}

export function resetGuide(): void {
  manager()?.reset();
}
