/** Leads to the city from anywhere, and to a part of it. */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { callTwiceLater } from '#framework/plat/environment';
import { SceneMainTower } from './sceneMainTower.ts';

const city = (): SceneMainTower | undefined => {
  const { baseView } = director.scene;
  return baseView instanceof SceneMainTower ? baseView : undefined;
};

when(def.OpenKey.MainTower, (path?: string, offset?: readonly [number, number]) => {
  if (!city()) {
    // A new city gets the path in its constructor and points there once its buildings stand.
    director.changeScene(new SceneMainTower(path, offset));
    return;
  }
  director.scene.closeAllPanel();
  // The city is looked up again when the delayed call runs, since another scene may have replaced
  // it by then.
  callTwiceLater(() => city()?.onFingerTo(path, offset));
});
