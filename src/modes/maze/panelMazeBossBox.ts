/** @namespace maze */
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { fixedDigit } from '#framework/helpers/texts';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { showRewards } from '#ui/common/showRewards';
import { getIcon } from '#ui/icons';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { Cell, type CellRow, type SecretBoxArgs } from './rows.ts';

/**
 * Shows what a box holds and lets the player take it or turn back; whoever opened the panel gets
 * BACK or OPEN as its return value. A watch on the player's VIP level calls unlock, which sets
 * mayOpen, and the confirm button answers OPEN only once that is set. The panel itself sends no
 * request and takes no diamonds: it shows the price and reports the choice.
 */
const [BACK, OPEN] = [-1, 1];

/** A box that asks for something: a deed, or in the secret maze a VIP level and diamonds. */
export class PanelMazeBossBox extends panel('PanelMazeBossBox') {
  private mayOpen = false;

  constructor(
    private readonly td: CellRow,
    private readonly reward: readonly ItemCount[],
    private readonly secret = false,
  ) {
    super();
  }

  override onCreate(): void {
    const { td, secret } = this;
    // The first argument has two readings: the VIP level for a SECRET_BOX cell, the key of a
    // "questMaze" row for other cells. With no args, all four parts are undefined.
    const [first, , payId, price] = (td.args ?? []) as Partial<SecretBoxArgs>;
    const vip = td.type === Cell.SECRET_BOX ? (first ?? 0) : 0;
    tap(this.btnClose, () => this.answer(BACK));
    tap(this.bnConfirm, () => this.answer(this.mayOpen ? OPEN : BACK));
    tap(this.bnVip, () => dispatchEvent(def.OPEN_RECHARGE));
    this.imBox.source = `JBX-BaoX${fixedDigit(td.boxLv ?? 1, 2)}_png`;
    showRewards(this.ls, this.reward);
    this.lbFirstRecharge.visible = false;
    if (secret) {
      this.lbTitle.text = str('lbMazeSecretBoxTitle');
      this.lbOpen.text = str('lbMazeSecretBoxOpen');
      this.lbDesc.text = str('svipClaimLimit', vip);
    } else this.lbDesc.text = table.get('questMaze', first ?? 0, null)?.desc ?? '';
    // With vip 3, level 2 keeps the box shut, and reaching 3 while the panel is open unlocks it.
    // For other boxes vip is 0, so level 0 is enough.
    this.bindWithFunc(kuser.remote.source('vip', 0), (level) => level >= vip && this.unlock());
    // Only an explicit 0 means diamonds; a missing payId hides the cost too.
    this.gpCost.visible = payId === 0;
    if (payId !== 0) return;
    this.imCost.source = getIcon(table.get('item', def.ITEM_DIAMOND).mIcon);
    this.lbCost.text = String(price);
  }

  private unlock(): void {
    // The watch can report several levels that suffice; the first one does the work, and mayOpen
    // is not taken back.
    if (this.mayOpen) return;
    this.mayOpen = true;
    this.bnVip.showing = false;
    this.bnConfirm.text = str('lbClaim');
  }

  private answer(value: number): void {
    this.setRetVal(value);
    this.close();
  }
}
