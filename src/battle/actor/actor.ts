/** @namespace battle */
import { Entity } from '#framework/entities/entity';
import type { BattleActor } from '../contracts/actor.ts';
import type { BattleUnit } from '../contracts/unit.ts';

export interface Actor extends BattleActor {}

/** Still to be written: what it has to do is told in contracts/actor.ts. */
export class Actor extends Entity {
  constructor(
    readonly unit: BattleUnit | null,
    readonly modelId: number,
    readonly scale?: number,
  ) {
    super();
  }

  protected override onCreate(): void {}
  protected override onDestroy(): void {}
}
