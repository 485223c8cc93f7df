/** @namespace misc */
import type { Parts } from '#engine/skins/parts';
import { changeStr2Lines } from '../textBreaks.ts';
import { TabItem, type TabLock, type TabNews } from './tabItem.ts';

export interface ComTabData extends TabLock, TabNews {
  name: string;
}

export interface ComTab extends Parts<'ComTab'> {}

const LINES = 2;
const LINE_WIDTH = 131;

/** The usual tab: a name, which may take two lines. */
export class ComTab extends TabItem<ComTabData> {
  /**
   * Any skin passed here must have lbName, imDouble, imgLock and imDot.
   */
  constructor(skin = 'ComTab') {
    super(skin);
  }

  protected override show({ name }: ComTabData): void {
    // A name with its own line break stays as written; others are broken by the two limits above.
    this.lbName.text = name.includes('\n') ? name : changeStr2Lines(this.lbName, name, LINES, LINE_WIDTH);
    this.imDouble.visible = false;
  }

  /**
   * Runs after the earlier bindings are cleared, so marks follow the present data alone.
   */
  protected override follow(data: ComTabData): void {
    this.showLock(this.imgLock, data);
    this.showNews(this.imDot, data);
  }
}
