/** @namespace interior */
import { Armature } from '#ui/animation/armature';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';

const STEPS = ['close', 'idle', 'open'] as const;
const OPENING = STEPS.indexOf('open');
/** as the skeleton was drawn, it is smaller than the screen */
const SCALE = { scaleX: 1.6, scaleY: 1.7 };

/** Clouds close over the screen and part again; what comes next is called when they begin to part. */
export class PanelCloud extends panel('PanelCloud', { zOrder: Z.POP, mask: false }) {
  private step = 0;

  constructor(private readonly callback?: () => unknown) {
    super();
  }

  override onCreate(): void {
    const cloud = new Armature('cloud');
    Object.assign(this.gpClip, SCALE);
    this.gpClip.addChild(cloud);
    cloud.play(STEPS[0]);
    cloud.byAnimComplete(() => {
      this.step++;
      if (this.step > OPENING) {
        this.close();
        return;
      }
      cloud.play(STEPS[this.step]);
      if (this.step === OPENING) this.callback?.();
    });
  }
}
