/**
 * The place of a player in a list: drawn for the first three, a number for everybody else.
 *
 * @namespace gladiator
 */
import { Component } from '#engine/display/component';
import type { Parts } from '#engine/skins/parts';

const DRAWN = 3;

export interface WidgetRankFlag extends Parts<'WidgetRankFlag'> {}

export class WidgetRankFlag extends Component {
  constructor(skin = 'WidgetRankFlag') {
    super(skin);
  }

  setRank(rank: number): void {
    if (rank > DRAWN) {
      this.setLabel(rank);
      return;
    }
    this.showDrawn(true);
    this.imFlag.source = `JJC-PMBiaoQ${rank}_png`;
    this.imRank.source = `JJC-PMWR${rank}_png`;
  }

  /** The number alone, whatever it is. */
  setLabel(rank: number | string): void {
    this.showDrawn(false);
    Object.assign(this.blRank, { text: String(rank), top: undefined, verticalCenter: 0 });
  }

  private showDrawn(isDrawn: boolean): void {
    this.imFlag.visible = isDrawn;
    this.imRank.visible = isDrawn;
    this.blRank.visible = !isDrawn;
  }
}

export class WidgetRankFlag1 extends WidgetRankFlag {
  constructor() {
    super('WidgetRankFlag1');
  }
}
