/** @namespace maze */
import { fixedDigit } from '#framework/helpers/texts';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { doPay } from '#player/purchase/doPay';
import { getPayCurrencyByRids } from '#ui/costs/prices';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import type { CellRow, SecretBoxArgs } from './rows.ts';

/**
 * Sells one secret box for money, in the same skin as PanelMazeBossBox with the VIP and diamond
 * parts hidden. Confirming starts the purchase, but its callback does not open the box: OPEN is
 * answered when the isRecharge flag of this cell turns true in the player's record. Closing the
 * panel answers BACK.
 */
const [BACK, OPEN] = [-1, 1];

/** A secret box that is sold for money. */
export class PanelMazeBossBox2 extends panel('PanelMazeBossBox') {
  private isPaying = false;

  constructor(private readonly td: CellRow) {
    super();
  }

  override onCreate(): void {
    const { td, bnConfirm, ls } = this;
    const [, reward, payId] = td.args as SecretBoxArgs;
    this.bnVip.showing = false;
    for (const part of [this.lbFirstRecharge, this.gpCost]) part.visible = false;
    this.imBox.source = `JBX-BaoX${fixedDigit(td.boxLv ?? 1, 2)}_png`;
    ls.itemRenderer = WidgetItemExReward2;
    ls.data = reward;
    tellOfItems(ls);
    this.lbTitle.text = str('lbMazeSecretBoxTitle');
    this.lbOpen.text = str('lbMazeSecretBoxOpen');
    this.lbDesc.text = str('lbMazeSecretBoxDesc');
    bnConfirm.text = getPayCurrencyByRids(payId);
    tap(this.btnClose, () => this.answer(BACK));
    tap(bnConfirm, () => this.pay(payId));
    // A box at row 2, column 5 is watched under "mazeSecret.map.2.5.isRecharge". If it is already
    // paid for, the panel answers OPEN without a new purchase.
    const paid = kuser.remote.source(`mazeSecret.map.${td.row}.${td.col}.isRecharge`, false);
    this.bindWithFunc(paid, (isPaid) => {
      bnConfirm.enabled = !isPaid;
      if (isPaid) this.answer(OPEN);
    });
  }

  private pay(payId: number): void {
    // Drops further taps while a purchase is under way. The callback clears the flag on either
    // outcome, so a purchase that failed can be tried again.
    if (this.isPaying) return;
    const { row, col } = this.td;
    this.isPaying = true;
    doPay({ payId, chargeType: 'maze', subId: `${row}_${col}`, entry: 'secret_maze_box' }, (isPaid) => {
      this.isPaying = false;
      // Keeps the button off between the payment and the record's report. That report may come
      // first and close the panel, hence the check for destroyed.
      if (isPaid && !this.destroyed) this.bnConfirm.enabled = false;
    });
  }

  private answer(value: number): void {
    this.setRetVal(value);
    this.close();
  }
}
