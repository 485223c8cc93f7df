/** @namespace adventure */
import { Actor } from '#battle/actor/actor';
import { TEXT } from '#battle/actor/wearer';
import type { BattleActor, BattleVFX } from '#battle/contracts/actor';
import { table } from '#framework/table';
import type { FakeUnit } from './fakeUnit.ts';

/** A figure of the skirmish, without words. It is thrown back when it falls, and is left in peace from then on. */
export class FakeActor extends Actor {
  override readonly hasOwnFall = false;
  /** Missiles leave its hand, however large it is drawn. */
  override fixScale = this.scale ? this.scale / (this.cdata.scale ?? 1) : 1;

  override addVFX(vfxId: number, source?: BattleActor | null, tag?: string): BattleVFX | undefined {
    const { isStart, isFinished } = this.unit as unknown as FakeUnit;
    const hasLeft = isFinished && !isStart;
    if (hasLeft || table.get('vfx', vfxId).rtype === TEXT) return undefined;
    return super.addVFX(vfxId, source, tag);
  }
}
