/** @namespace battle */
import type { Group } from '#engine/display/group';
import { Entity } from '#framework/entities/entity';
import { table } from '#framework/table';
import type { BattleActor } from '../contracts/actor.ts';

/** A missile. Still to be written: nothing is seen of it yet. */
export class Projectile extends Entity {
  readonly cdata = table.get('projectile', this.projectileId);

  constructor(readonly projectileId: number) {
    super();
  }

  /** Puts it on the layer and answers how many seconds it flies. Then it goes into the view's container. */
  setPath(_source: BattleActor, _target: BattleActor, _layer: Group): number {
    return 0;
  }

  protected override onCreate(): void {}
  protected override onDestroy(): void {}
}

/** From the pool. */
export const fetchProjectile = (projectileId: number): Projectile => new Projectile(projectileId);
