/** @namespace ktest */
import { Button } from '#engine/display/button';
import { Group } from '#engine/display/group';
import { director } from '#framework/director';
import { Z } from '../layers.ts';
import { tap } from '../tap.ts';
import { View } from '../view.ts';
import { onDisplayFPS } from './statistics.ts';
import { TestView1, TestView2, TestView3, TestView4, TestView5, TestView6 } from './testViews.ts';

/**
 * The keys are the texts on the buttons, in this order. The browser test finds buttons by these
 * texts.
 */
const VIEWS = {
  image: TestView1,
  'image-alpha': TestView2,
  'image-旋转': TestView3,
  'image-缩放': TestView4,
  '旋转-bitmap': TestView5,
  '遮罩-移动': TestView6,
};

/** Where developers see what the renderer can stand, and what there is to see at all. */
export class SceneTest extends View {
  /**
   * What the overlay has been asked to show so far. Each call of `onDisplayFPS` replaces the whole
   * overlay, so the frame rate button passes `showLog` on to keep the log visible.
   */
  showFps = false;
  showLog = false;

  constructor() {
    super({ zOrder: Z.BASE });
    this.setSize(director.width, director.height);
  }

  override onCreate(): void {
    const row = new Group();
    Object.assign(row, { flow: 'tiles', columns: 3, gap: 8, horizontalCenter: 0, top: 10 });
    this.addChild(row);
    for (const [label, TestView] of Object.entries(VIEWS)) {
      // The view is built on the press, so reopening one starts with new items.
      row.addChild(this.button(label, () => this.open(new TestView())));
    }
    if (__DEBUG_BUILD__) {
      // The gallery's module is imported on the press, not together with the scene.
      const openGallery = async () => (await import('./gallery/openGallery.ts')).openGallery();
      row.addChild(this.button('样例', openGallery));
    }

    const frameRate = this.button('显示帧率', () => {
      this.showFps = true;
      onDisplayFPS(true, this.showLog, null);
    });
    const log = this.button('显示日志', () => {
      this.showFps = true;
      this.showLog = true;
      onDisplayFPS(true, true, null);
    });
    this.addChild(Object.assign(frameRate, { right: 0, bottom: 0 }));
    // Sits to the left of the other button: 240 wide plus a gap of 8 puts it 248 from the right
    // edge.
    this.addChild(Object.assign(log, { right: frameRate.width + 8, bottom: 0 }));
  }

  private button(label: string, act: () => unknown): Button {
    const button = new Button('BtnGreenS');
    button.text = label;
    button.width = 240;
    tap(button, act);
    return button;
  }

  /** One at a time. */
  private open(view: View): void {
    const { topView } = director.scene;
    // With no test view open, the scene itself may be on top, and it must stay. The old view is
    // closed before the push, while `topView` still means that one.
    if (topView && topView !== this) topView.close();
    director.scene.push(view);
  }
}
