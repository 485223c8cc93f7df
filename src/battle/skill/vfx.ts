/** @namespace util */
import { Box } from '#engine/display/box';
import type { Image } from '#engine/display/image';
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { Entity } from '#framework/entities/entity';
import { radToDeg } from '#framework/geometry/angles';
import { vec2 } from '#framework/geometry/vec2';
import { table } from '#framework/table';
import { Armature } from '#ui/animation/armature';
import { loadArmatureRes } from '#ui/animation/armatureRes';
import { loadMovieClipRes } from '#ui/animation/clipRes';
import { MClip } from '#ui/animation/mclip';
import type { BattleVFX } from '../contracts/actor.ts';
import { TICK_SEC } from '../contracts/battle.ts';
import { currentSceneBattle } from '../contracts/view.ts';
import type { VfxRow } from '../rows.ts';
import { drawingFor, middleImage, PictureKind, Turning } from './picture.ts';

/** How a picture pops up: it jumps out of the figure, stays to be read, and fades as it rises on. */
const POP = { from: 0.4, grow: 500, rise: 45, riseMs: 1000, hold: 1000, gone: 75, fade: 500 };

/**
 * An effect on the battlefield. Its own clock counts frames and rounds, whatever the picture does: one that comes late
 * begins where the clock is.
 */
export class VFX extends Entity implements BattleVFX {
  readonly cdata: VfxRow;
  /**
   * Carries what belongs to the whole effect: the mirroring by direction, the row's alpha and the
   * hiding during the delay. The row's own scale and offset go on the clip inside, so neither
   * overwrites the other.
   */
  readonly display = new Box();
  clip: MClip | Armature | Image | undefined;
  /** How fast the picture plays. Set before it starts. */
  timeScale = 1;
  /** below 0 endless */
  readonly loop: number;
  /** rounds that are left */
  loopCount: number;
  /** seconds until it is seen */
  delay: number;
  /**
   * Seconds since the delay ran out; `frame` and `loopCount` are worked out from it anew on each
   * update, so no rounding adds up.
   */
  timer = 0;
  frame = 0;
  /**
   * Guards `play`: true until the picture first starts, and again after a pause of a clip or an
   * armature.
   */
  isStop = true;
  /**
   * Begins as the row's name; `turn` may add the drawing to it, so it is final only after
   * `onCreate` has called that.
   */
  res: string;
  private dir: vec2 = new vec2(1, 0);

  constructor(vfxId: number) {
    super();
    const row = table.get('vfx', vfxId);
    this.cdata = row;
    this.res = row.res;
    this.loop = row.loop ?? 1;
    this.loopCount = this.loop;
    this.delay = (row.delay ?? 0) * TICK_SEC;
    if (typeof row.alpha === 'number') this.display.alpha = row.alpha;
  }

  /** The vector itself is kept, and read when the effect starts. */
  setDir(dir: vec2): void {
    this.dir = dir;
  }

  /**
   * `turn` must come before `load`, which uses `res` with the drawing already in its name.
   */
  protected override onCreate(): void {
    const { cameraShock } = this.cdata;
    this.turn();
    if (this.delay > 0) this.display.visible = false;
    if (cameraShock) {
      const [delay, duration] = cameraShock;
      currentSceneBattle()?.world.scheduleShock(delay * TICK_SEC, duration * TICK_SEC);
    }
    this.load();
  }

  protected override onUpdate(): void {
    const dt = director.tickSec;
    // While the delay runs, the clock stands still, so frame 0 falls on the moment when the effect
    // is due to be seen.
    if (this.delay > 0) {
      this.delay -= dt;
      if (this.delay <= 0) this.appear();
      return;
    }
    // A still image has no frames to count; the last call of its tween in `popUp` finishes it.
    if (this.cdata.rtype === PictureKind.IMAGE) return;
    const { frameRate = 0, frameCount = 0 } = this.cdata;
    this.timer += dt;
    // With a `frameRate` of 10, a `frameCount` of 20 and a `loop` of 3, a timer of 4.5 gives 45
    // frames: `frame` is 5 and one round is left. At 6 seconds none is left and the effect
    // finishes.
    const frames = Math.floor(this.timer * frameRate);
    this.frame = frames % frameCount;
    // An endless effect keeps its `loopCount` as it was set, and something else has to finish it.
    if (this.loop <= 0) return;
    this.loopCount = this.loop - Math.floor(frames / frameCount);
    if (this.loopCount <= 0) this.finish();
  }

  protected override onPause(): void {
    this.stop();
  }

  protected override onResume(): void {
    // During the delay nothing may start; `appear` does it when the time has come.
    if (this.delay <= 0) this.play();
  }

  protected override onDestroy(): void {
    this.display.removeFromParent();
    // The tweens go first, or they would go on writing to a destroyed picture.
    if (this.clip) removeTweens(this.clip);
    this.clip?.destroy();
    this.clip = undefined;
  }

  /** Follows the direction, in the way that the row names. */
  private turn(): void {
    const { dir, display } = this;
    switch (this.cdata.type) {
      case Turning.FOUR_WAYS: {
        const { drawing, mirrored } = drawingFor(dir);
        // Multiplying by -1 flips the sign and keeps whatever size the box has.
        if (mirrored) display.scaleX *= -1;
        this.res = `${this.res}-${drawing}`;
        break;
      }
      case Turning.SIDEWAYS:
        // The drawing serves unmirrored for a direction whose x is 0 or below.
        if (dir.x > 0) display.scaleX *= -1;
        break;
      case Turning.UPSIDE_DOWN:
        if (dir.y < 0) display.scaleY *= -1;
        break;
      case Turning.TURNED:
        display.angle = 180 + radToDeg(vec2.toAngle(dir));
        break;
    }
  }

  private load(): void {
    const { rtype, atlas = '' } = this.cdata;
    if (rtype === PictureKind.IMAGE) {
      this.clip = middleImage(this.res, (image) => this.show(image));
      return;
    }
    const isFigure = rtype === PictureKind.SKELETON;
    const loaded = () => {
      // Loading may outlast the effect; nothing is built for one that has finished meanwhile.
      if (!this.isFinished) this.show(isFigure ? this.figure() : this.movieClip());
    };
    if (isFigure) loadArmatureRes(atlas, loaded);
    else loadMovieClipRes(this.res, loaded);
  }

  private movieClip(): MClip {
    const clip = new MClip(this.res);
    if (this.timeScale !== 1) clip.timeScale = this.timeScale;
    return clip;
  }

  private figure(): Armature {
    const { atlas, endAnim } = this.cdata;
    const figure = new Armature(atlas);
    figure.timeScale = this.timeScale;
    // An armature can go over into a closing animation, which is then played with a loop count of
    // -1.
    if (endAnim) figure.byAnimComplete(() => figure.play(endAnim, -1));
    return figure;
  }

  /** The picture is there; one that was released comes again. */
  private show(clip: MClip | Armature | Image): void {
    // A picture that already hangs somewhere is left as it is, so a repeated call does no harm to
    // its state.
    if (clip.parent) return;
    const { rotation = 0, scaleX = 1, scaleY = 1, offsetX = 0, offsetY = 0 } = this.cdata;
    this.clip = this.display.addChild(clip);
    Object.assign(clip, { angle: rotation, scaleX, scaleY, x: offsetX, y: offsetY });
    Object.assign(this.display, { width: 1, height: 1 });
    // If the delay is still running, the picture only waits in the box, and `onUpdate` calls
    // `appear` later.
    if (this.delay <= 0) this.appear();
  }

  /**
   * Reached from two sides, the end of the delay and the arrival of the picture. Whichever comes
   * last gets past the check: without a picture this returns, and `show` calls it again.
   */
  private appear(): void {
    if (!this.clip?.parent) return;
    this.display.visible = true;
    if (!this.isPause) this.play(this.frame);
  }

  /** Only what stands still. Without a frame it goes on. */
  private play(frame?: number): void {
    const { clip } = this;
    if (!this.isStop || !clip?.parent) return;
    this.isStop = false;
    // An armature is not given a frame: it plays `res` with the rounds that are left.
    if (clip instanceof Armature) clip.play(this.res, this.loopCount);
    else if (clip instanceof MClip) {
      clip.resume();
      // `frame` counts from 0 and is handed over plus one, so 5 becomes 6; -1 stands for no given
      // frame.
      clip.play(frame === undefined ? -1 : frame + 1, this.loopCount);
    } else this.popUp(clip);
  }

  private stop(): void {
    const { clip } = this;
    if (clip instanceof Armature) clip.stop();
    else if (clip instanceof MClip) clip.pause();
    else return; // a picture that pops up goes on
    this.isStop = true;
  }

  private popUp(image: Image): void {
    const { scaleX = 1, scaleY = 1, offsetY = 0 } = this.cdata;
    // Two tweens run on the same image side by side. This one moves it: with an `offsetY` of 0 it
    // rises from 0 to -45 in 1000 ms, waits 1000, then fades on its way to -75 in 500. After 2500
    // ms it finishes the effect.
    tween(image)
      .set({ y: 0 })
      .to({ y: offsetY - POP.rise }, POP.riseMs, 'elasticOut')
      .wait(POP.hold)
      .to({ y: offsetY - POP.gone, alpha: 0 }, POP.fade)
      .call(this.finish, this);
    // This one only grows it, from 0.4 of the row's scale to the full scale within the first 500
    // ms.
    tween(image)
      .set({ scaleX: scaleX * POP.from, scaleY: scaleY * POP.from })
      .to({ scaleX, scaleY }, POP.grow);
  }
}
