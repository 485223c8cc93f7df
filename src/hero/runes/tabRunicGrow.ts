/**
 * A way for a rune to grow: a page of the growth panel.
 *
 * @namespace runic
 */
import { Component } from '#engine/display/component';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { toPercent } from '#framework/helpers/numbers';
import { table } from '#framework/table';
import type { Listed, RunicRecord } from '#items/records';
import type { ItemRow } from '#ui/rows/items';
import { checkIsWear } from '#ui/rows/wearing';
import type { Attribute } from '../parts/attributes.ts';
import { calcRunicAllPropMul } from '../properties/runicProps.ts';

export type Rune = Listed<RunicRecord>;

const TINT = 1;
const PAPER = 'T-YXSJ-UI01_png';

/** The first property that a rune lifts, as a line for `hero2.WidgetAttribute`. */
export function firstLift(row: ItemRow, level: number, order: number): Attribute {
  const lifts = Object.entries(calcRunicAllPropMul(row, level, order));
  const [key, value = 0] = lifts.find(([, value]) => value) ?? ['phyAtk'];
  return [null, toPercent(value), TINT, key, PAPER];
}

export const gradeOf = (cid: number, order: number) => table.getFromGroup('treasureGrade', cid, order, null);

/** The panel around the pages. */
interface Host {
  readonly destroyed: boolean;
  /** Shows the rune anew, as it is now. */
  setRunicItem(sid: string): void;
  celebrate(clip: string, isRank?: boolean): void;
}

export class TabRunicGrow extends Component {
  host!: Host;
  /** the server has not answered yet */
  isBusy = false;

  /** Fills the page anew. */
  setRunicItem(_sid: string): void {}
  /** Shows another rune in the whole panel. */
  changeRunicItem(sid: string): void {
    this.host.setRunicItem(sid);
  }
  /** The panel is gone. */
  onClose(): void {}

  /** Whoever wears it is stronger now. */
  protected tellWearer(rune: Rune): void {
    if (checkIsWear(rune)) dispatchEvent(evtd.UPDATE_HERO, rune.heroSid);
  }
}
