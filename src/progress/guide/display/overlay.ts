import { ScaleMode, Z } from '#ui/layers';
import { View } from '#ui/view';
import type { GuideItem } from '../guideItem.ts';
import { GUIDE_ITEM_STATE } from '../states.ts';

/** A view of the tutorial: above everything, as large as the screen, and shown again and again. */
export class Overlay extends View {
  constructor() {
    super({ zOrder: Z.GUIDE, scaleMode: ScaleMode.FULL_SCREEN, guide: true });
    this.touchEnabled = false;
  }

  /** The screen may have another size by now. */
  override create(): void {
    this.resize();
    super.create();
  }

  override onReset(): void {}
}

/** The player has done the step, and the group goes on. True when its next step may follow at once. */
export function finishStep(item: GuideItem): boolean {
  const view = item.cdata?.view;
  item.doAfterFunc();
  item.next();
  return item.state === GUIDE_ITEM_STATE.FINISH || item.checkIsSameView(view);
}
