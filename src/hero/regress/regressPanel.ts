/**
 * What the panels share that take a step of growth back: they show what returns and what it costs, send one request, and
 * go on with the next step until none is left.
 */
import type { Box } from '#engine/display/box';
import type { Image } from '#engine/display/image';
import type { List } from '#engine/lists/list';
import type { Label } from '#engine/text/label';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import type { Held } from '#items/records';
import { postReward2 } from '#items/rewards/postReward';
import type { Reply } from '#net/reply';
import { judgeMaterialEnough } from '#ui/costs/checkCost';
import { getItemIcon, type ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { View } from '#ui/view';
import type { Undoing } from '../growth/undoing.ts';

export type Undone = Reply & { reward?: ItemCount[] };

export class RegressPanel extends View {
  /** of the hero or the piece */
  protected sid = '';
  protected readonly undoing!: Undoing;
  /** what returns, as it is shown */
  protected returned: readonly ItemCount[] = [];

  declare readonly lsGain: List;
  declare readonly imCost: Image;
  declare readonly lbCost: Label;
  declare readonly bnRegress: Box;

  protected get button(): Box {
    return this.bnRegress;
  }

  /** As the bag has it now. */
  protected get level(): number {
    return this.record?.[this.undoing.field] ?? 0;
  }

  private get record() {
    return kuser.inventory.getItem<Held & Partial<Record<Undoing['field'], number>>>(this.sid);
  }

  protected get costs(): readonly ItemCount[] {
    return getConst<readonly ItemCount[]>('REGRESS_COST', []);
  }

  override onCreate(): void {
    tap(this.button, () => this.regress());
    this.updateView();
  }

  updateView(): void {
    const { record } = this;
    if (!record || this.level <= 0) {
      this.onNothingLeft();
      return;
    }
    const [[id, count]] = this.costs;
    this.imCost.source = getItemIcon(id, true);
    this.lbCost.text = `${count}`;
    this.returned = this.undoing.returned(record);
    this.draw();
  }

  protected draw(): void {}

  protected onNothingLeft(): void {
    this.close();
  }

  protected mayRegress(): boolean {
    return true;
  }

  protected send(_done: (reply: Undone) => unknown): void {}

  private regress(): void {
    if (!this.mayRegress()) return;
    const { costs } = this;
    if (judgeMaterialEnough(costs, true) !== true) {
      dispatchEvent(evtd.SHOW_ITEM_FROM, costs[0][0]);
      return;
    }
    this.send((reply) => {
      if (reply.code) return;
      if (reply.reward) postReward2(reply.reward);
      delete reply.reward; // no pop-up besides
      if (!this.destroyed) this.updateView();
      this.onUndone();
    });
  }

  protected onUndone(): void {}
}
