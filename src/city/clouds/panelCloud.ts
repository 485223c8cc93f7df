/** @namespace interior */
import { Armature } from '#ui/animation/armature';
import { playOnce } from '#ui/animation/playOnce';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';

const STEPS = ['close', 'idle', 'open'] as const;
const OPENING = STEPS.indexOf('open');
/** as the skeleton was drawn, it is smaller than the screen */
const SCALE = { scaleX: 1.6, scaleY: 1.7 };

/** Clouds close over the screen and part again; what comes next is called when they begin to part. */
export class PanelCloud extends panel('PanelCloud', { zOrder: Z.POP, mask: false }) {
  private readonly cloud = new Armature('cloud');

  constructor(private readonly callback?: () => unknown) {
    super();
  }

  override onCreate(): void {
    Object.assign(this.gpClip, SCALE);
    this.gpClip.addChild(this.cloud);
    this.play(0);
  }

  private play(step: number): void {
    if (step > OPENING) {
      this.close();
      return;
    }
    playOnce(this, this.cloud, STEPS[step], () => this.play(step + 1));
    if (step === OPENING) this.callback?.();
  }
}
