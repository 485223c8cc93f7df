/** Leads to the stage ladder from everywhere. */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { when } from '#framework/events';
import type { StageLine } from './lines.ts';
import { PanelAdvAward } from './panelAdvAward.ts';
import { PanelAdvWorld } from './panelAdvWorld.ts';
import { SceneAdventure } from './sceneAdventure.ts';
import { toStages } from './toStages.ts';

/**
 * Gives the scene only while it is the base view; on any other base view the callers have to go
 * through toStages first.
 */
const stages = (): SceneAdventure | undefined => {
  const { baseView } = director.scene;
  return baseView instanceof SceneAdventure ? baseView : undefined;
};

when(def.OPEN_WORLDMAP, (line: StageLine = 1) => director.scene.push(new PanelAdvWorld(line)));

when(def.OPEN_ADVENTURE, (path?: string) => {
  const scene = stages();
  if (!scene) {
    toStages(1, (scene) => scene.onFingerTo(path));
    return;
  }
  // Panels would cover what the finger points at. When toStages leads here from elsewhere, this
  // step is left to it.
  director.scene.closeAllPanel();
  scene.onFingerTo(path);
});

when(def.OpenKey.OpenAdvReward, (line: StageLine = 1) => {
  // Serves both ways: as a direct call, and as the callback of toStages, whose scene argument it
  // ignores.
  const open = () => director.scene.push(new PanelAdvAward(line));
  if (stages()) open();
  else toStages(1, open);
});
