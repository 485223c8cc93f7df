/** @namespace hero2 */
import { skinned } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { checkItemCost } from '#ui/costs/checkCost';
import { showMessage } from '#ui/messages/prompts';
import { Redot } from '#ui/plugins/redot';
import { tap } from '#ui/tap';
import { checkEmbattleAllArmorReine } from '../equipment/checks.ts';
import type { Piece } from '../equipment/orders.ts';
import { getArmorNumProp } from '../properties/armorProps.ts';
import { ArmorPage } from './armorPage.ts';
import { floatCriticals, gainsOf, lightUp, tellGains } from './lights.ts';
import { getEnhanceOffer } from './steps.ts';

const GLOW = 'HSXT-TX002';
const LIGHT_WIDTH = 636;

const sideOf = (piece: Piece) => ({ lv: str('lbLevel4') + piece.enhanceLevel, val: getArmorNumProp(piece) });

/** Gold raises a piece, by one level or by as many as five. */
export class PanelArmorEnhance extends skinned(ArmorPage, 'PanelArmorEnhance') {
  /** as many steps as the second button takes */
  costCount = 0;
  /**
   * Price of one step, and below it of all `costCount` steps. Both are set in initData together
   * with the count and must stay in line with it, as the buttons send them on.
   */
  private cost = 0;
  private costAll = 0;
  private readonly multiDot = new Redot(-8, -6);

  protected override skinned(): void {
    super.skinned();
    this.buyDot.install(this.bnSingle);
    this.multiDot.install(this.bnMulti);
    // The price is read at the moment of the tap, not when the handler is made, so the buttons
    // follow whatever piece initData showed last.
    tap(this.bnSingle, () => this.enhance(1, this.cost));
    tap(this.bnMulti, () => this.enhance(this.costCount, this.costAll));
  }

  /**
   * Takes the offer for the present piece and keeps its numbers before showPrices runs, which
   * reads them from the fields.
   */
  override initData(): void {
    super.initData();
    const piece = this.aData;
    const { steps, single, all } = getEnhanceOffer(piece);
    this.costCount = steps;
    this.cost = single[1];
    this.costAll = all;
    // One level ahead, or none when no step is left: a piece at 20 is compared with 21, one at its
    // top with itself.
    const next = this.showPieces('enhance', { enhanceLevel: piece.enhanceLevel + Math.min(1, steps) });
    this.widgetEnhance.data = { thisObj: sideOf(piece), nextObj: sideOf(next) };
    this.lbVip.text = str(`lbArmorVipPrompt${kuser.remote.fetch('vip', 0)}`);
    this.imMax.visible = !steps;
    this.lbVip.visible = !!steps;
    this.showPrices(single[0]);
  }

  /**
   * `item` is the thing that the next step costs; its icon and the held amount serve both buttons.
   * Without steps both groups go, and the offer's price of 0 is not seen.
   */
  private showPrices(item: number): void {
    const { costCount: steps, aData } = this;
    const { mIcon = '' } = table.get('item', item);
    this.gpSingle.visible = steps > 0;
    this.gpMulti.showing = steps > 1;
    this.imCostSingle.source = this.imCostMulti.source = mIcon;
    this.lbCostSingle.text = num2str(this.cost);
    this.lbCostMulti.text = num2str(this.costAll);
    this.bnMulti.text = str('armorCostText', steps);
    const level = kuser.remote.fetch('level', 1);
    const isTime = checkEmbattleAllArmorReine();
    const held = kuser.inventory.countItem(item);
    this.buyDot.show = isTime && steps > 0 && aData.enhanceLevel + 1 < level && held >= this.cost;
    // All steps must fit below or at the player's level: a piece at 38 with five steps would come
    // to 43, so a player of level 40 sees no dot here.
    this.multiDot.show = isTime && steps > 1 && aData.enhanceLevel + steps <= level && held >= this.costAll;
  }

  /**
   * The level is tested before the gold, so a step that is too high never gets as far as the
   * price. The sid is taken before the request, because the page may show another piece when the
   * answer comes; `succeed` gets the one that was paid for.
   */
  private enhance(steps: number, price: number): void {
    const { aData, sid } = this;
    if (aData.enhanceLevel + steps > kuser.remote.fetch('level', 1)) showMessage(code.ABOVE_PLAYER_LEVEL);
    else if (checkItemCost(def.ITEM_GOLD, price, this.getMainView())) {
      kuser.armorManager.enhanceFun([aData], [steps], (reply) => this.succeed(sid, () => this.shine(reply)));
    }
  }

  private shine(reply: object): void {
    this.playLight(LIGHT_WIDTH);
    for (const [, gains] of gainsOf(reply)) {
      // The words on the cell wait until the flash has ended, while the floating words start at
      // once. Gains of 1, 2, 1, 1, 1 tell +6 on the cell and float a single +2.
      lightUp(this.gpMc1, GLOW, () => tellGains(this.widgetItem1, gains));
      floatCriticals(this, gains);
    }
  }
}
