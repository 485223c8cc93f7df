/** @namespace misc */
import { Component } from '#engine/display/component';
import { Image } from '#engine/display/image';
import { BIG, starModes } from './starRow.ts';

const IN_ROW = 5;
const MOST = 2 * IN_ROW;

/** The stars of a hero or a piece of equipment. From the sixth on they lie over the first ones. */
export class WidgetHeroStar extends Component {
  /** is added to the step from star to star */
  STAR_GAP = -2;
  /** key of `starModes` */
  STAR_MODE = 1;
  IS_BIG = false;
  private count?: number;
  private stars: Image[] = [];

  constructor() {
    super();
    this.once('added', () => Object.assign(this, starModes[this.STAR_MODE].fixed));
  }

  setStar(count: number): void {
    if (count === this.count) return;
    this.count = count;
    for (const star of this.stars) star.destroy({ children: true });
    this.stars = Array.from({ length: Math.min(count, MOST) }, (_, i) => this.addChild(this.makeStar(i)));
    const length = Math.min(count, IN_ROW) * this.step;
    if (this.isColumn) this.height = length;
    else this.width = length;
  }

  private makeStar(i: number): Image {
    const { fixed, size, images } = starModes[this.STAR_MODE];
    const along = (i % IN_ROW) * this.step;
    const across = (Object.values(fixed)[0] - size) / 2;
    return Object.assign(new Image(), {
      source: (this.IS_BIG ? BIG : images)[i < IN_ROW ? 0 : 1],
      width: size,
      height: size,
      x: this.isColumn ? across : along,
      y: this.isColumn ? along : across,
    });
  }

  private get step(): number {
    return starModes[this.STAR_MODE].step + this.STAR_GAP;
  }

  private get isColumn(): boolean {
    return 'width' in starModes[this.STAR_MODE].fixed;
  }
}
