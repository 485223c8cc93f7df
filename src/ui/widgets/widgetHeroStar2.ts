/** @namespace misc */
import { Point } from 'pixi.js';
import { layOutAll } from '#engine/display/box';
import type { Image } from '#engine/display/image';
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';

const IN_ROW = 5;
const HIDDEN = { alpha: 0, visible: false };

/** Two rows of five stars in the middle, of which one can glow or drop into its place. */
export class WidgetHeroStar2 extends widget('WidgetHeroStar2') {
  STAR_GAP = -2;
  private count?: number;

  setStar(count: number): void {
    if (count === this.count) return;
    this.count = count;
    for (const row of [this.gpStar0, this.gpStar1]) row.gap = this.STAR_GAP;
    for (let n = 1; n <= 2 * IN_ROW; n++) this.star(n).visible = n <= count;
    this.stopStarAni();
  }

  /** Star `n`, from 1 to 10, glows again and again. */
  playStarAni(n: number): void {
    this.layStar(n);
    tween(this.imgStar).to({ alpha: 1 }, 1000, 'cubicInOut').to({ alpha: 0 }, 1000, 'cubicInOut').loop();
  }

  /** Star `n` drops into its place. */
  playStarAddAni(n: number, done: () => unknown): void {
    this.layStar(n);
    tween(this.imgStar)
      .set({ scaleX: 5, scaleY: 5 })
      .to({ alpha: 1, scaleX: 1, scaleY: 1 }, 600, 'backInOut')
      .wait(150)
      .call(done);
  }

  stopStarAni(): void {
    removeTweens(this.imgStar);
    Object.assign(this.imgStar, HIDDEN);
    this.keepPlaces(this.count);
  }

  /** For so many stars; a row is as wide as they are. */
  private keepPlaces(count = 0): void {
    for (let n = 1; n <= 2 * IN_ROW; n++) this.star(n).inLayout = n <= count;
  }

  protected override leaveStage(): void {
    this.stopStarAni();
  }

  private star(n: number): Image {
    const row = n > IN_ROW ? this.gpStar1 : this.gpStar0;
    return row.children[(n - 1) % IN_ROW] as Image;
  }

  /** Puts the moving star over star `n`. */
  private layStar(n: number): void {
    this.stopStarAni();
    this.keepPlaces(n);
    layOutAll(); // the row may be new
    const { imgStar } = this;
    const star = this.star(n);
    const { x, y } = this.toLocal(new Point(), star);
    const place = { x: x + imgStar.anchorX, y: y + imgStar.anchorY };
    Object.assign(imgStar, { source: star.source, visible: true, scaleX: 1, scaleY: 1, ...place });
  }
}
