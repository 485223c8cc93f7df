/** @namespace retrieveResource */
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { ITEM_CLASS } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { str_t } from '#framework/strings';
import { table } from '#framework/table';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkItemCost } from '#ui/costs/checkCost';
import { panel } from '#ui/panel';
import { findAncestor } from '#ui/placing';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import type { Missed } from './records.ts';

/**
 * The record together with its key, which would be lost when the map becomes a list. The claim
 * sends it back as `key`.
 */
interface Line extends Missed {
  /** row of "recall" */
  type: string;
}

/**
 * A record without a cost, or whose cost names no diamonds, is free: { diamonds: 30 } gives 30, {}
 * gives 0.
 */
const priceOf = ({ cost }: Missed): number => cost?.[def.ITEM_DIAMOND] ?? 0;

/** What the player has missed on other days: he buys it back, one by one or all at once. */
export class PanelRetrieveResource extends panel('PanelRetrieveResource') {
  /**
   * Copied once when the panel is created. Later changes of the player's document do not reach an
   * open panel; only remove() changes this list.
   */
  private lines: Line[] = Object.entries(kuser.remote.fetch('recall', {})).map(([type, missed]) => ({
    ...missed,
    type,
  }));

  override onCreate(): void {
    tap(this.bnClose, () => this.close());
    tap(this.bnAllRetrieve, this.retrieveAll, this);
    this.lsItem.itemRenderer = IrRetrieveResource;
    this.show();
  }

  private get total(): number {
    return this.lines.reduce((sum, line) => sum + priceOf(line), 0);
  }

  private show(): void {
    // what the tables do not know yet has no line, but is bought and paid with all the others
    this.lsItem.data = this.lines.filter(({ type }) => table.get('recall', type, null));
    this.lbCost.text = `${this.total}`;
  }

  /**
   * Nothing is sent for an empty list or with too few diamonds. The panel closes on code 0 only
   * and stays open on any other, so that the player can try again.
   */
  private retrieveAll(): void {
    if (!this.lines.length || !checkItemCost(def.ITEM_DIAMOND, this.total)) return;
    requestOnce(route.claimRecallReward, {}, ({ code }) => code || this.close());
  }

  /**
   * Compares by identity, so it needs the very object that the row was given. The others are drawn
   * again with the lower total; after the last one the panel closes instead of showing an empty
   * list.
   */
  remove(line: Line): void {
    this.lines = this.lines.filter((other) => other !== line);
    if (this.lines.length) this.show();
    else this.close();
  }
}

/** @namespace global */
export class IrRetrieveResource extends row<Line>()('IrRetrieveResource') {
  constructor() {
    super();
    tap(this.btnClaim, this.claim, this);
    this.lsClaim.itemRenderer = WidgetItemExReward2;
    tellOfItems(this.lsClaim);
  }

  override dataChanged(): void {
    const { data } = this;
    // Shades every second row: those with index 1, 3 and so on.
    this.imBg.visible = this.itemIndex % 2 === 1;
    this.lbDesc.text = table.get('recall', data.type).name;
    str_t(this.lbDayTimes, 'lbDayTimes', data.day, data.cnt);
    // Keys of an object are strings, hence Number(id). An item that the table does not know is
    // treated like a hidden one and gets no cell.
    this.lsClaim.data = Object.entries(data.reward)
      .map(([id, count]): ItemCount => [Number(id), count])
      .filter(([id]) => (table.get('item', id, null)?.class ?? ITEM_CLASS.Hide) !== ITEM_CLASS.Hide);
    this.lbCost.text = `${priceOf(data)}`;
  }

  private claim(): void {
    // Record and panel are taken before the request, because by the time of the answer the row may
    // hold another record or have left the panel.
    const line = this.data;
    const view = findAncestor(this, PanelRetrieveResource);
    if (!checkItemCost(def.ITEM_DIAMOND, priceOf(line))) return;
    requestOnce(route.claimRecallReward, { key: line.type }, ({ code }) => code || view?.remove(line));
  }
}
