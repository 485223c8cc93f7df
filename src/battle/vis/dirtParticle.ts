/** @namespace vis */
import type { Group } from '#engine/display/group';
import type { Point } from '#framework/geometry/vec2';
import { ParticleEmitter } from '#ui/animation/particleEmitter';

/**
 * The dust that running figures kick up. The view has one on its ground layer, in the container of `director.scene`.
 * Nothing is thrown by itself: each cloud stays where a foot has struck, and spreads until it is gone.
 */
export class DirtParticle extends ParticleEmitter {
  constructor(layer: Group) {
    super({
      container: layer,
      sources: ['ZCTX-003_png'],
      ...{ max: 50, duration: 0, rate: 0 },
      anchor: { x: 12.5, y: 11.5 },
      life: [1, 1],
      spin: [100, 200],
      alpha: [1, 0],
      scale: [0.5, 2],
    });
  }

  run(pos: Point): void {
    const cloud = this.fetch();
    cloud.pos.set(pos.x, pos.y);
    cloud.velo.set(0, 0);
    this.load(cloud);
  }
}
