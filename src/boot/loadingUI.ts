/**
 * What the player sees until the first scene: a picture, a spinner and how far loading is.
 *
 * @namespace kstd
 */
import { Texture } from 'pixi.js';
import { clock } from '#engine/clock';
import { Group } from '#engine/display/group';
import { Image } from '#engine/display/image';
import { Label } from '#engine/text/label';
import { removeTweens, tween } from '#engine/tween';
import { OneSecond } from '#framework/time/serverTime';
import spinner from './spinner.png?inline';

/**
 * loadResource fetches the picture under this name and setBg shows it by the same name, so both
 * have to use this constant.
 */
export const Loading_BG = 'login_bg2_jpg';

/**
 * Each loading step calls setCompelete with where it stands and how far the number may creep. A
 * timer then adds one per second, so that a long step does not look frozen. Whoever shows the
 * screen has to end it with onDestroy.
 */
export class LoadingUI extends Group {
  /** per cent */
  current = 0;
  /** what `current` may creep up to before the next step is done */
  limit = 0;

  private readonly gpBg = new Group();
  private readonly imgLoading = new Image();
  private readonly lbProgress = new Label();
  private readonly loadingBase64 = spinner;
  private timer: number | undefined;

  /**
   * The background group is added before the middle one, so the picture that setBg brings later
   * still lies behind the spinner and the number.
   */
  constructor() {
    super();
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0 });
    Object.assign(this.gpBg, { left: 0, right: 0, height: 1760, verticalCenter: 0 });
    const middle = new Group();
    Object.assign(middle, { width: 200, height: 200, horizontalCenter: 0, verticalCenter: 0 });
    Object.assign(this.imgLoading, { horizontalCenter: 0, verticalCenter: 0, anchorX: 50, anchorY: 50 });
    Object.assign(this.lbProgress, { horizontalCenter: 0, verticalCenter: 0, size: 26 });
    middle.addChild(this.imgLoading, this.lbProgress);
    this.addChild(this.gpBg, middle);
  }

  protected override enterStage(): void {
    this.timer = clock.setInterval(this.onSecond, this, OneSecond);
    void this.addSpinner();
  }

  private async addSpinner(): Promise<void> {
    const picture = document.createElement('img');
    picture.src = this.loadingBase64;
    await picture.decode();
    // The screen may have gone while the picture was being decoded. An endless tween started now
    // would come after onDestroy has removed the tweens, and nothing would stop it.
    if (!this.onStage) return;
    this.imgLoading.source = Texture.from(picture);
    tween(this.imgLoading).to({ angle: 360 }, 2000).loop();
  }

  private onSecond(): void {
    this.current++;
    this.redraw();
  }

  setCompelete(current: number, limit: number): void {
    this.current = current;
    this.limit = limit;
    this.redraw();
  }

  private redraw(): void {
    // The limit is applied here for both callers. After setCompelete(10, 20) ten seconds lead from
    // 10 to 20; the eleventh makes 21, which is set back to 20 before it is shown.
    this.current = Math.min(this.current, this.limit);
    this.lbProgress.text = `${this.current}%`;
  }

  /** The picture is there. */
  setBg(): void {
    const background = new Image();
    background.source = Loading_BG;
    Object.assign(background, { horizontalCenter: 0, verticalCenter: 0 });
    this.gpBg.addChild(background);
  }

  /** Groups report what they have loaded; the display keeps to its own steps. */
  onProgress(_loaded: number, _total: number): void {}

  onDestroy(): void {
    // The spinner's tween loops for ever and the timer calls back into this object, so both are
    // stopped before the children they change are destroyed.
    removeTweens(this.imgLoading);
    clock.clearTimer(this.timer);
    this.destroy({ children: true });
  }
}
