/** @namespace vis */
import type { Group } from '#engine/display/group';
import { Entity } from '#framework/entities/entity';
import type { Point } from '#framework/geometry/vec2';

/**
 * The dust that running figures kick up. The view has one on its ground layer, in the container of `director.scene`.
 * Still to be written: nothing is seen of it yet.
 */
export class DirtParticle extends Entity {
  constructor(readonly layer: Group) {
    super();
  }

  run(_pos: Point): void {}
  protected override onCreate(): void {}
  protected override onDestroy(): void {}
}
