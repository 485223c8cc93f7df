/** @namespace misc */
import { Component } from '#engine/display/component';
import { Image } from '#engine/display/image';
import { clamp, exact } from '#framework/helpers/numbers';

interface Sizes {
  dbWidth?: number;
  dbHeight?: number;
  /** of each bar */
  width: number;
  height: number;
}

/** A long life as several bars, one upon the other: the uppermost is lost first. */
export class WidgetBossHp extends Component {
  private readonly bars: Image[];

  /** Each of the lowest bars has a picture of its own, the others take theirs in turn. `db` lies behind them all. */
  constructor(
    private readonly numGroup: number,
    bottomHpRes: readonly string[],
    repeatHpRes: readonly string[],
    db: string,
    private readonly config: Sizes,
  ) {
    super();
    this.addImage(db, config.dbWidth, config.dbHeight);
    this.bars = Array.from({ length: numGroup }, (_, i) => {
      const repeated = repeatHpRes[(i - bottomHpRes.length) % repeatHpRes.length];
      return this.addImage(bottomHpRes[i] ?? repeated, config.width, config.height);
    });
  }

  /** Returns how many bars are left. */
  setHp(current: number, max: number): number {
    const { width, height } = this.config;
    const left = max > 0 ? exact((current / max) * this.numGroup) : 0;
    this.bars.forEach((bar, i) => {
      bar.clipRect = { x: 0, y: 0, width: width * clamp(left - i, 0, 1), height };
    });
    return left;
  }

  private addImage(source: string, width?: number, height?: number): Image {
    return this.addChild(Object.assign(new Image(), { source, width, height, horizontalCenter: 0, verticalCenter: 0 }));
  }
}
