/** What a county looks like on the stage ladder. */
import { table } from '#framework/table';
import { fetchAhead } from '#ui/animation/fetchAhead';
import { progressOf } from './progress.ts';

/** From the sky to what stands in front. */
export const layersOf = (county: number): string[] =>
  [1, 2, 3, 4, 5].map((layer) => `GQ-map${String(county).padStart(3, '0')}_${layer}_png`);

/** While the player looks at the city: on a slow line the ladder would open in the dark. */
export function fetchCounty(): void {
  const stage = table.getFromGroup('stage', 1, progressOf(1).stageId, null);
  if (stage) fetchAhead(layersOf(stage.county));
}
