import { createByName } from '#engine/registry';
import { director } from '#framework/director';
import type { GameView } from '#framework/director/types';

/**
 * The way back from a fight: into the city, and on to where the player came from as soon as it stands.
 *
 *     panel.byClose(() => toCity(() => dispatchEvent(def.OPEN_RANK)));
 */
export function toCity(then?: () => unknown): void {
  director.changeScene(createByName<GameView>('main.SceneMainTower'), false, undefined, then);
}
