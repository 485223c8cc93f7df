/** @namespace vis */
import { Entity } from '#framework/entities/entity';
import type { vec2 } from '#framework/geometry/vec2';
import type { BattleActor } from '../contracts/actor.ts';

/**
 * Flies from a defeated enemy to a hero who takes him in. The fight adds it to the view's container and waits for its
 * end. Still to be written: it ends at once.
 */
export class FollowRecruit extends Entity {
  constructor(
    readonly source: { readonly vPos: vec2 },
    readonly target: BattleActor,
  ) {
    super();
  }

  protected override onCreate(): void {
    this.finish();
  }
  protected override onDestroy(): void {}
}
