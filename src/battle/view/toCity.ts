import { createByName } from '#engine/registry';
import { director } from '#framework/director';
import type { View } from '#ui/view';

/**
 * The way back from a fight: into the city, and on to where the player came from as soon as it stands.
 *
 *     panel.byClose(() => toCity(() => dispatchEvent(def.OPEN_RANK)));
 *
 * `prepare` comes before the city opens.
 */
export function toCity(then?: () => unknown, prepare?: (city: View) => unknown): void {
  const city = createByName<View>('main.SceneMainTower');
  prepare?.(city);
  director.changeScene(city, false, undefined, then);
}
