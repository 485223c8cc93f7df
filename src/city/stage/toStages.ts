/** Leads to the stage scene from everywhere, also from the fights that it leads to. */
import { createByName } from '#engine/registry';
import { director } from '#framework/director';
import type { StageLine } from './lines.ts';
import type { SceneAdventure } from './sceneAdventure.ts';

/** `prepare` comes before the scene opens, `then` when it stands. */
export function toStages(
  line: StageLine = 1,
  then?: (scene: SceneAdventure) => unknown,
  prepare?: (scene: SceneAdventure) => unknown,
): void {
  const scene = createByName<SceneAdventure>('adventure.SceneAdventure', line);
  prepare?.(scene);
  director.changeScene(scene, false, undefined, () => then?.(scene));
}
