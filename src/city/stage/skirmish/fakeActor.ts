/** @namespace adventure */
import { Actor } from '#battle/actor/actor';
import type { BattleActor, BattleVFX } from '#battle/contracts/actor';
import type { FakeUnit } from './fakeUnit.ts';

/** A figure of the skirmish. It is thrown back when it falls, and is left in peace from then on. */
export class FakeActor extends Actor {
  override readonly hasOwnFall = false;
  /** Missiles leave its hand, however large it is drawn. */
  override fixScale = this.scale ? this.scale / (this.cdata.scale ?? 1) : 1;

  override addVFX(vfxId: number, source?: BattleActor | null, tag?: string): BattleVFX | undefined {
    const { isStart, isFinished } = this.unit as unknown as FakeUnit;
    const hasLeft = isFinished && !isStart;
    return hasLeft ? undefined : super.addVFX(vfxId, source, tag);
  }
}
