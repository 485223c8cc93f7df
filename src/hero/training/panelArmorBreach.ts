/** @namespace hero2 */
import { skinned } from '#engine/skins/skinned';
import { table } from '#framework/table';
import { showMessage } from '#ui/messages/prompts';
import { tap } from '#ui/tap';
import { checkEmbattleAllArmorReine } from '../equipment/checks.ts';
import { RegressKind } from '../growth/checkHeroCanRegressRank.ts';
import { refinedName } from './armorPage.ts';
import { CostPage } from './costPage.ts';
import { copiesNeeded, copiesOf, type Needed, thingsOf } from './materials.ts';

const COPIES_MISSING = 21013;
const ENOUGH = 0x53322a;
const LIGHT_WIDTH = 620;

/** Pieces of its own kind lift a piece beyond itself. */
export class PanelArmorBreach extends skinned(CostPage, 'h2PanelArmorBreach') {
  protected override readonly regressPanel = 'regress.PanelRegressBreach';
  protected override readonly regressKind = RegressKind.breach;
  private things: Needed[] = [];
  /** the copies that are spent, a sid for each */
  private costArr: string[] = [];
  private hasCopies = false;

  protected override skinned(): void {
    super.skinned();
    this.buyDot.install(this.bnBreach);
    tap(this.bnBreach, this.breach, this);
  }

  /**
   * The row of the breach level after the present one. It is null when the table ends there, and
   * also when the row has no cost entries, so a row without a price counts as the top.
   */
  private get nextRow() {
    const { cid, breachLv } = this.aData;
    const row = table.getFromGroup('armorBreach', cid, breachLv + 1, null);
    return row?.cost?.length ? row : null;
  }

  override initData(): void {
    super.initData();
    const { nextRow, aData } = this;
    // At the top the preview gets the level that the piece already has, so both sides show the
    // same.
    const breachLv = aData.breachLv + (nextRow ? 1 : 0);
    this.showAttributes(this.showPieces('enhance', { breachLv }, refinedName(aData)));
    this.showNeeds(nextRow);
  }

  private showNeeds(row: typeof this.nextRow): void {
    const copies = copiesOf(this.aData);
    const needed = row?.bodyCost ?? 0;
    // copiesOf puts the least enhanced first, so those go first: with copies a, a, b and a need of
    // 2, a is spent twice and b stays. With no row the need is 0 and the list is empty.
    this.costArr = copies.slice(0, needed);
    this.hasCopies = copies.length >= needed;
    this.things = row ? thingsOf(row.cost, ENOUGH) : [];
    this.showCosts(row ? [...this.things, copiesNeeded(this.aData, copies.length, needed, ENOUGH)] : undefined);
    const canPay = this.hasCopies && this.things.every(({ isBuy }) => isBuy);
    // The test for a row is needed because `every` is true for an empty list and 0 copies satisfy
    // a need of 0: without it a finished piece would get a dot.
    this.buyDot.show = !!row && canPay && checkEmbattleAllArmorReine();
  }

  private breach(): void {
    // The things are asked about before the copies, and the first one that cannot be paid ends the
    // attempt, so the message about copies comes only when all else is there.
    if (!this.buyFlag || !this.nextRow || !this.things.every((thing) => this.canPay(thing))) return;
    if (!this.hasCopies) showMessage(COPIES_MISSING);
    else this.spend('breachFun', this.costArr, 'lbBreach', LIGHT_WIDTH);
  }
}
