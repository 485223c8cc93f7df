/** @namespace battle */
import { Entity } from '#framework/entities/entity';
import type { BattleArmy } from '../contracts/army.ts';
import type { BattleUnit } from '../contracts/unit.ts';
import type { UnitRecord } from '../record/record.ts';

export interface Unit extends BattleUnit {}

/** Still to be written: what it has to do is told in contracts/unit.ts. */
export class Unit extends Entity {
  constructor(
    readonly army: BattleArmy | null,
    readonly udata: UnitRecord,
  ) {
    super();
  }

  protected override onCreate(): void {}
  protected override onDestroy(): void {}
}
