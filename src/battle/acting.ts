import { clock } from '#engine/clock';
import { director } from '#framework/director';
import { Entity } from '#framework/entities/entity';
import type { ActCallback } from './contracts/unit.ts';

/** Armies, units and figures all count it as their first. */
const ACT_IDLE = 0;

/** Who does one thing at a time on the battlefield: an army, a unit, a figure. */
export abstract class Acting extends Entity {
  currAct = ACT_IDLE;
  /** its act has come to its end, and no other has begun */
  actDone = false;
  /** what the act does in each frame, also after its end; seconds */
  protected updateFunc: ((dt: number) => unknown) | undefined;
  private actCall: ActCallback | undefined;

  protected override onUpdate(): void {
    this.updateFunc?.(director.tickSec);
  }

  protected beginAct(act: number, callback?: ActCallback): void {
    this.answer(false);
    this.currAct = act;
    this.actDone = false;
    this.actCall = callback;
  }

  protected endAct(done: boolean): void {
    this.answer(done);
    this.currAct = ACT_IDLE;
    this.actDone = true;
  }

  private answer(done: boolean): void {
    if (this.actCall) clock.callLater(this.actCall, null, done);
    this.actCall = undefined;
  }
}
