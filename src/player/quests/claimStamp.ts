/** The stamp on a row whose reward is taken. It falls when that happens before the player's eyes. */
import type { Box } from '#engine/display/box';
import { removeTweens, tween } from '#engine/tween';
import { QuestState } from './questState.ts';

const DARK_MS = 200;
const FALL_MS = 180;
const HIGH = 1.4;

/** From the claim until the stamp has been seen. */
export const STAMPED_MS = 450;

export class ClaimStamp {
  /** the items that the row has shown last, as still to be claimed and as claimed */
  private open?: number;
  private claimed?: number;

  /** `light` lies on the row while its reward waits. */
  constructor(
    private readonly stamp: Box,
    private readonly light: Box,
  ) {
    stamp.on('leaveStage', this.rest, this);
  }

  /** A row shows one item after the other: only that which it has shown as open before is stamped anew. */
  show(id: number, state: QuestState): void {
    const isClaimed = state === QuestState.CLAIMED;
    const waits = state === QuestState.ACHIEVED;
    const falls = isClaimed && id === this.open;
    const isSame = isClaimed && id === this.claimed;
    this.open = waits ? id : undefined;
    this.claimed = isClaimed ? id : undefined;
    if (isSame) return; // it may still fall
    this.rest();
    this.stamp.visible = isClaimed;
    this.light.visible = waits;
    if (falls) this.fall();
  }

  private fall(): void {
    const { stamp, light } = this;
    light.visible = true;
    tween(light).to({ alpha: 0 }, DARK_MS).call(this.darken, this);
    tween(stamp).set({ alpha: 0, pressed: HIGH }).wait(DARK_MS).set({ alpha: 1 }).to({ pressed: 1 }, FALL_MS, 'quadIn');
  }

  private darken(): void {
    Object.assign(this.light, { visible: false, alpha: 1 });
  }

  private rest(): void {
    const { stamp, light } = this;
    removeTweens(stamp);
    removeTweens(light);
    Object.assign(stamp, { alpha: 1, pressed: 1 });
    light.alpha = 1;
    if (this.claimed !== undefined) light.visible = false;
  }
}
