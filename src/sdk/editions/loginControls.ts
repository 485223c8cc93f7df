import { director } from '#framework/director';
import { getClassName } from '#framework/helpers/classNames';
import type { SceneLogin } from '#player/login/sceneLogin';

/** The login screen makes room for a login panel of the shell's own. Elsewhere there is nothing to hide. */
export function showLoginControls(areShown: boolean): void {
  const view = director.scene?.baseView;
  if (!view || getClassName(view) !== 'login.SceneLogin') return;
  if (areShown) (view as unknown as SceneLogin).showUI();
  else (view as unknown as SceneLogin).hideUI();
}
