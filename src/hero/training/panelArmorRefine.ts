/** @namespace hero2 */
import type { ItemTap } from '#engine/lists/list';
import { skinned } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { showMessage } from '#ui/messages/prompts';
import { itemTap, tap } from '#ui/tap';
import { HoverItem } from '#ui/tooltips/hoverItem';
import { setHover } from '#ui/tooltips/setHover';
import type { Thing } from '../bag/pages.ts';
import { Picked } from '../bag/widgetInventorySelect.ts';
import { checkEmbattleAllArmorReine } from '../equipment/checks.ts';
import type { Piece } from '../equipment/orders.ts';
import { RegressKind } from '../growth/checkHeroCanRegressRank.ts';
import { PanelSelectItem } from '../picker/panelSelectItem.ts';
import { CostPage } from './costPage.ts';
import { filled, type Needed, piecesOf, thingsOf, type Used } from './materials.ts';
import { showRefineBar } from './refineBar.ts';

const PIECE_MISSING = 21009;
const ENOUGH = 0x553823;
const LIGHT_WIDTH = 453;

/** Iron and other pieces make a piece finer. */
export class PanelArmorRefine extends skinned(CostPage, 'h2PanelArmorRefine') {
  protected override readonly regressPanel = 'regress.PanelRegressEquip';
  protected override readonly regressKind = RegressKind.refining;
  /**
   * What the list shows and what refine spends: first the things, then one place for each piece.
   * An index in the list is an index in here, so both must be changed together.
   */
  private slots: Needed[] = [];

  protected override skinned(): void {
    super.skinned();
    this.buyDot.install(this.bnRefine);
    tap(this.bnRefine, this.refine, this);
    // A place for a piece opens the picker, even when it is filled already; anything else with a
    // cid only shows its tooltip.
    itemTap(this.lsCost, ({ item, itemIndex, itemRenderer }: ItemTap<Needed>) => {
      if (item.isSelect) this.choose(itemIndex);
      else if (item.cid) setHover(itemRenderer, new HoverItem(item.cid));
    });
  }

  /**
   * The row that leads to the next refine level, by the quality of the piece; null at the top.
   */
  private get nextRow() {
    const { cdata, refineLevel } = this.aData;
    return table.getFromGroup('refine', cdata?.quality ?? 0, refineLevel + 1, null);
  }

  override initData(): void {
    super.initData();
    const { nextRow, aData } = this;
    this.showAttributes(this.showPieces('refine', { refineLevel: aData.refineLevel + (nextRow ? 1 : 0) }));
    showRefineBar(this, aData.refineLevel);
    // A row that names no pieces falls back to a count of 0, which makes no places at all.
    this.slots = nextRow
      ? [...thingsOf(nextRow.cost, ENOUGH), ...piecesOf(aData, nextRow.costEquips ?? [0, 0], ENOUGH)]
      : [];
    this.showCosts(nextRow ? this.slots : undefined);
    // With no next row the slots are empty and `every` would be true, so the row is asked for
    // first.
    this.buyDot.show = !!nextRow && checkEmbattleAllArmorReine() && this.slots.every(({ isBuy }) => isBuy);
  }

  // Which pieces are spent

  private choose(index: number): void {
    const { quality } = this.aData.cdata ?? {};
    // Null stands for no particular quality: it is passed when the piece has none, or the row
    // names none or 0.
    const needed = (quality && this.nextRow?.costEquips?.[0]) || null;
    // Counts what is spoken for, by sid. The piece itself is never material. The other places
    // count as well, but not the tapped one, so that its present choice is offered again: if piece
    // 2 is refined and another place holds 3, the counts are 2: 1 and 3: 1.
    const used: Used = { [this.sid]: 1 };
    for (const [i, { sid }] of this.slots.entries()) if (sid && i !== index) used[sid] = (used[sid] ?? 0) + 1;
    const candidates = kuser.armorManager.getCostArmors(needed, used);
    if (!candidates.length) {
      showMessage(code.NO_SPARE_PIECE);
      return;
    }
    const picker = new PanelSelectItem(Picked.armor, candidates as Thing[], null, this.slots[index].sid, used);
    const { sid } = this;
    picker.setRetCall((chosen?: Piece) => {
      // The picker may answer late. A choice made for one piece must not land in the places of
      // another, nor in a page that is gone.
      if (!chosen || this.destroyed || sid !== this.sid) return;
      // A new array is made and handed to the list, so that both hold the same choice.
      this.slots = this.slots.map((slot, i) => (i === index ? filled(chosen, ENOUGH) : slot));
      this.lsCost.data = this.slots;
    });
    director.scene.push(picker);
  }

  // Refining

  private refine(): void {
    // Goes through the places in order and stops at the first that fails, so one tap gives one
    // reason. Places for pieces need only a sid; canPay is asked about the things alone.
    if (!this.buyFlag || !this.nextRow) return;
    for (const slot of this.slots) {
      if (slot.isSelect && !slot.sid) showMessage(PIECE_MISSING);
      if (slot.isSelect ? !slot.sid : !this.canPay(slot)) return;
    }
    // Things have no sid and fall out here. A sid stays in the list once for each place, so two
    // pieces of one stack are sent as the same sid twice.
    const sids = this.slots.flatMap(({ sid }) => sid ?? []);
    this.spend('refineFun', sids, 'lbAdvance', LIGHT_WIDTH);
  }
}
