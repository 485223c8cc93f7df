/*
 * Shows the 'island' world as a full-screen view, either left alone or with its hero sent walking
 * after a delay.
 */
import { ScaleMode, Z } from '#ui/layers';
import { View } from '#ui/view';
import { TileWorld3 } from './tileWorld3.ts';

class Island extends View {
  readonly world = this.addChild(new TileWorld3('island'));

  constructor() {
    super({ zOrder: Z.BASE, scaleMode: ScaleMode.FULL_SCREEN, sound: -1 });
  }

  override onUpdate(): void {
    this.world.update();
  }
}

export const island = () => new Island();
island.seenAfter = 2000;

/** A finger points, and the strongest hero goes there. */
export const walk = () => {
  const view = new Island();
  const { world } = view;
  // Until the map has loaded, the grid is empty and goTo() does nothing.
  view.byCreate(() => view.setTimeout(() => world.goTo(world.cr2xy(3, 8)), null, 1500));
  return view;
};
walk.seenAfter = 3000;
