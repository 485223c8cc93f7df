/** Joins the floors above the framework with it. */
import { pushView } from '#framework/actions/actionView';
import { director } from '#framework/director';
import { createScene } from '#framework/director/ports';
import { showLoad } from '#net/ports';
import { Scene } from '#ui/scene';
import type { View } from '#ui/view';

declare module '#framework/director/types' {
  interface Shown {
    scene: Scene;
    view: View;
  }
}

createScene.fill((view) => new Scene(view));
pushView.fill((view) => director.scene.push(view as View));
showLoad.fill((on) => director.showLoad(on));
