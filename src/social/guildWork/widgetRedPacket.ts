/** @namespace corps */
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { ScaleMode, Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { tapAloud } from '#ui/tap';
import { openPacket, takePacket } from './panelCorpsRedPacket.ts';

const COMES_AFTER = 700;
/** Below the buttons at the city's left edge, and as wide as they are: behind it stand the signs of buildings. */
const TOP = 504;
const SIZE = 0.74;

/** In the city: how many of the guild's red packets the player can still grab. It hops until he does. */
export class WidgetRedPacket extends panel('WidgetRedPacket', {
  zOrder: Z.BASE,
  mask: false,
  scaleMode: ScaleMode.AUTO,
  permanent: true,
}) {
  override resize(): void {
    super.resize();
    const scale = SIZE * director.UIScale;
    const place = { left: 0, top: director.notchSize + TOP * director.UIScale, scaleX: scale, scaleY: scale };
    Object.assign(this, { horizontalCenter: undefined, verticalCenter: undefined, ...place });
  }

  override onCreate(): void {
    this.btnRed.touchEnabled = false;
    tapAloud(this.gpOut, this.grab, this);
    this.bindWithFunc(kuser.corps.packets, (ids) => {
      this.lbNumber.text = `${ids.length}`;
    });
    this.setTimeout(() => this.getTweenGroupControl(this.out).play(0, this.wait, this), null, COMES_AFTER);
  }

  private wait(isDone: boolean): void {
    if (!isDone) return;
    this.btnRed.touchEnabled = true;
    this.getTweenGroupControl(this.jump).loop();
    this.bindWithFunc(kuser.corps.packets, (ids) => {
      if (!ids.length) this.getTweenGroupControl(this.back).play(0, (isBack) => isBack && this.leave());
    });
  }

  /** Somebody may have left another one meanwhile. */
  private leave(): void {
    if (kuser.corps.packets.value.length) this.getTweenGroupControl(this.out).play(0);
    else this.close();
  }

  private grab(): void {
    const { corps } = kuser;
    corps.filterCantClaemRedpacket(() => {
      const next = takePacket();
      if (next) corps.robPackets(next, ({ code }) => code || openPacket(next));
    });
  }
}
