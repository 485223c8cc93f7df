/** @namespace vis */
import type { Group } from '#engine/display/group';
import type { Point } from '#framework/geometry/vec2';
import { ParticleEmitter } from '#ui/animation/particleEmitter';

/** pixels a second */
const ASIDE = 100;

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
    this.kickUp(pos, 0);
  }

  /** Something has landed: one cloud to either side. */
  drop(pos: Point): void {
    this.kickUp(pos, -ASIDE);
    this.kickUp(pos, ASIDE);
  }

  private kickUp({ x, y }: Point, velo: number): void {
    const cloud = this.fetch();
    cloud.pos.set(x, y);
    cloud.velo.set(velo, 0);
    this.load(cloud);
  }
}
