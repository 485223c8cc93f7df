/** @namespace util */
import { Box } from '#engine/display/box';
import { Entity } from '#framework/entities/entity';
import type { vec2 } from '#framework/geometry/vec2';
import { table } from '#framework/table';
import type { BattleVFX } from '../contracts/actor.ts';

/** An effect on the battlefield. Still to be written: nothing is seen of it yet. */
export class VFX extends Entity implements BattleVFX {
  readonly cdata = table.get('vfx', this.vfxId);
  readonly display = new Box();
  timeScale = 1;

  constructor(readonly vfxId: number) {
    super();
  }

  setDir(_dir: vec2): void {}
  protected override onCreate(): void {}
  protected override onDestroy(): void {}
}
