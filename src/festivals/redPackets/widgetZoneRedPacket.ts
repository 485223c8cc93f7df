/** @namespace campaign */
import { tween } from '#engine/tween';
import { str } from '#framework/strings';
import { ScaleMode, Z } from '#ui/layers';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import type { View } from '#ui/view';
import type { RedPacket } from './records.ts';
import { getTipsByKey } from './tips.ts';
import type { ZoneRedPacket } from './zoneRedPacket.ts';

const [ABOVE, TOP] = [-100, 200];
const SLIDES = 500;
const STAYS = 3000;

/** A packet that has just been handed out falls from the top of the screen. */
export class WidgetZoneRedPacket extends panel('WidgetZoneRedPacket', {
  zOrder: Z.FLOAT + 1,
  scaleMode: ScaleMode.SCALE,
  permanent: true,
  mask: false,
}) {
  /**
   * Set by the first `fadeOut`, so that a second call does not start another tween.
   */
  private isLeaving = false;

  constructor(
    private readonly activity: ZoneRedPacket,
    private readonly packet: RedPacket,
  ) {
    super();
    // The vertical centring is cleared so that `top` alone places the widget, which starts above
    // the edge and transparent.
    Object.assign(this, { verticalCenter: undefined, top: ABOVE, alpha: 0 });
  }

  override onCreate(): void {
    const { key, n, t } = this.packet;
    this.lbName.text = str(getTipsByKey(key), n);
    this.lbDesc.text = str('lbRedPacketNum', t);
    tween<View>(this).to({ top: TOP, alpha: 1 }, SLIDES, 'cubicInOut');
    // Counted from creation, so the slide is part of it: 500 ms falling and about 2500 ms at rest.
    this.setTimeout(this.close, this, STAYS);
    tap(this.btnClaim, this.claim, this);
  }

  private claim(): void {
    const { activity, packet } = this;
    // With no claims left nothing is sent; the player gets a message and the packet leaves.
    if (activity.canClaimCount.value > 0) {
      // The reply may come after the widget has closed by its own timer, so `destroyed` is asked
      // before a fade is started.
      activity.claim(packet, () => this.destroyed || this.fadeOut());
      return;
    }
    toast('lbRedPacketClaimMax');
    this.fadeOut();
  }

  private fadeOut(): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    tween<View>(this)
      .to({ alpha: 0 }, SLIDES, 'cubicInOut')
      .call(() => this.close());
  }

  override onDestroy(): void {
    // The flag has to fall before the next packet is asked for, because `getShowNextItem` returns
    // at once while it is set.
    this.activity.isShowingPacket = false;
    this.activity.getShowNextItem();
  }
}
