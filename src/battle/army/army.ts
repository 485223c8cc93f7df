/** @namespace battle */
import { Entity } from '#framework/entities/entity';
import { ARMY_FORM_TYPE, type BattleArmy } from '../contracts/army.ts';
import type { UnitRecord } from '../record/record.ts';

export interface Army extends BattleArmy {}

/** Still to be written: what it has to do is told in contracts/army.ts. */
export class Army extends Entity {
  constructor(
    public data: UnitRecord[],
    readonly formType: number = ARMY_FORM_TYPE.Normal,
  ) {
    super();
  }

  protected override onCreate(): void {}
  protected override onDestroy(): void {}
}
