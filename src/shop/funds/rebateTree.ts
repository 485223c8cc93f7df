/**
 * Funds in another dress: a tree that bears coins, with the way beside its milestones. No hub names these pages.
 *
 * @namespace campaign
 */

import type { ItemRenderer } from '#engine/lists/itemRenderer';
import type { Parts } from '#engine/skins/parts';
import { scrollToRow, stepsOf } from '../milestones.ts';
import { Fund } from './fundRebate.ts';
import { type Look, RebatePage } from './rebatePage.ts';
import { IrLvFund_2, IrStageFund_2, type TreeItem } from './rebateTreeRows.ts';

/**
 * The first is shown for grade 1, the second for each other grade.
 */
const banners = ['HD-TGGZ-XCT_png', 'HD-TGGZ-XCT02_png'] as const;
const TOP = 1;

interface TreeLook extends Omit<Look, 'banners'> {
  row: new () => ItemRenderer;
  /** pictures that differ from those of the skin */
  title?: string;
  banner?: string;
}

/**
 * Merged with the class below, so that the parts of this skin are typed beyond those all the pages
 * share.
 */
export interface WidgetRebate35_2 extends Parts<'WidgetRebate35_2'> {}

/** @namespace global */
export abstract class WidgetRebate35_2 extends RebatePage {
  constructor(type: Fund, rule: string) {
    super('WidgetRebate35_2', type, { rule, banners });
  }
}

export class WidgetRebate35_2_advance extends WidgetRebate35_2 {
  constructor(type: Fund, { rule, row, title, banner }: TreeLook) {
    super(type, rule);
    // A picture is replaced only where one is named; the stage fund names none and keeps those of
    // the skin.
    if (title) this.imTitle.source = title;
    if (banner) this.imBanner.source = banner;
    const rows = this.grades.flatMap((grade) => grade.rows);
    this.ls.itemRenderer = row;
    // The rows of all grades form one list, in the same order in which the base's scroll() counts
    // them, so its index fits this list directly. Each step carries the callback through which a
    // claimed row reports to the page.
    this.ls.data = stepsOf(rows).map((step): TreeItem => ({ ...step, stored: (from) => this.store(from) }));
  }

  /**
   * The list's own gap is handed on, so that the distance between rows enters into the position.
   */
  protected override scrollTo(index: number, count: number): void {
    scrollToRow(this, index, count, this.ls.gap, TOP);
  }
}

export class WidgetStageFund_2 extends WidgetRebate35_2_advance {
  constructor() {
    super(Fund.stages, { rule: 'stageFundRule_2', row: IrStageFund_2 });
  }
}

export class WidgetLvFund_2 extends WidgetRebate35_2_advance {
  constructor() {
    const pictures = { title: 'SJDL-BTRT_png', banner: 'SJDL-GgaoT_png' };
    super(Fund.levels, { rule: 'growFundNewRule_2', row: IrLvFund_2, ...pictures });
  }
}
