/** @namespace com */
import { exact } from '#framework/helpers/numbers';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { judgeMaterialEnough } from '../costs/checkCost.ts';
import { getIcon } from '../icons.ts';
import { showMessage } from '../messages/prompts.ts';
import { panel } from '../panel.ts';
import type { ItemCount } from '../rows/items.ts';
import { change, tap } from '../tap.ts';
import type { CostFunction } from './steppedCost.ts';

export interface BuyCountConfig {
  title?: string;
  okText?: string;
  content: string;
  /** the largest count that may be chosen */
  maxCount: number;
  costFn: CostFunction;
  buyFn: (count: number) => unknown;
}

const NONE_LEFT = 30011;

/**
 * Asks how many, and tells what that costs:
 *
 *     director.scene.push(new PanelBuyCount({
 *       content: str('lbTodayBuyTimes', left),
 *       maxCount: left,
 *       costFn: costOfPurchases(def.ITEM_DIAMOND, [10, 20, 50], boughtToday),
 *       buyFn: (count) => network.request(route.warBuyTimes, { num: count }),
 *     }));
 */
export class PanelBuyCount extends panel('PanelBuyCount', { scaleMode: 0 }) {
  currNum = 1;
  /** nothing when nothing can be bought */
  currCost: readonly [ItemCount] | undefined;

  constructor(readonly buyCountConfig: BuyCountConfig) {
    super();
  }

  override onCreate(): void {
    const { title, okText, content, maxCount } = this.buyCountConfig;
    tap(this.bnCancel, this.close, this);
    tap(this.bnOk, this.buy, this);
    tap(this.bnReduce, () => this.choose(Math.max(this.currNum - 1, 1)));
    tap(this.bnMIn, () => this.choose(1));
    tap(this.bnAdd, () => this.choose(Math.min(this.currNum + 1, maxCount)));
    tap(this.bnMax, () => this.choose(maxCount));
    change(this.tpUsedNum, this.updateCost, this);
    if (title) this.lbTitle.text = title;
    if (okText) this.bnOk.text = okText;
    this.lbContent.text = content;
    this.choose(1);
  }

  private choose(count: number): void {
    this.tpUsedNum.text = `${count}`;
    this.updateCost();
  }

  /** The player may have typed anything: what cannot be had counts as the most or the least that can. */
  private updateCost(): void {
    const { maxCount, costFn } = this.buyCountConfig;
    const typed = Number(this.tpUsedNum.text);
    const count = Math.min(typed, maxCount);
    this.currCost = undefined;
    if (!(count >= 1)) {
      this.tpUsedNum.text = '0';
      this.lbCost.text = '0';
      return;
    }
    this.tpUsedNum.text = `${count}`;
    this.currNum = count;
    this.currCost = costFn(count);
    const [[id, total]] = this.currCost;
    const icon = table.get('item', id, null)?.mIcon;
    if (icon) this.imCost.source = getIcon(icon);
    this.lbCost.text = num2str(exact(total));
    this.lbCost.visible = this.imCost.showing = total > 0;
  }

  private buy(): void {
    if (!this.currCost) {
      showMessage(NONE_LEFT);
      this.close();
      return;
    }
    if (judgeMaterialEnough(this.currCost, true, this) !== true) return;
    this.buyCountConfig.buyFn(this.currNum);
    this.close();
  }
}
