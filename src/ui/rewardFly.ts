/** @namespace kui */
import type { ItemRenderer } from '#engine/lists/itemRenderer';
import { tween } from '#engine/tween';
import { director } from '#framework/director';
import type { vec2 } from '#framework/geometry/vec2';

interface Flying {
  data: unknown;
  /** in the float layer */
  pos: { x: number; y: number };
}

/** Lets rewards fly to the bag, growing smaller and fainter on their way. */
export function playRewardFlyAni(
  renderer: new () => ItemRenderer,
  items: Flying[],
  target: Pick<vec2, 'x' | 'y'>,
): void {
  for (const { data, pos } of items) {
    const flying = new renderer();
    flying.data = data;
    flying.x = pos.x;
    flying.y = pos.y;
    director.scene?.layerFloat.addChild(flying);
    tween(flying)
      .to({ x: target.x, y: target.y, scaleX: 0.5, scaleY: 0.5, alpha: 0.5 }, 1000, 'cubicInOut')
      .call(() => flying.destroy({ children: true }));
  }
}
