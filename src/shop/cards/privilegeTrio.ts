/**
 * Three cards for good, one for each ladder of the training grounds, and the tip that one of them is missing.
 *
 * @namespace campaign
 */
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import type { Box } from '#engine/display/box';
import type { Parts } from '#engine/skins/parts';
import { row } from '#engine/skins/skinned';
import { config } from '#framework/config';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { getServerTime } from '#framework/time/serverTime';
import { FUND2_DICT } from '#player/secondCards';
import { linkToPage } from '#ui/device/pageLinks';
import { getIcon } from '#ui/icons';
import { checkIsOpen, getUnlockTx } from '#ui/locks';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { buyCard, cardRow } from './offers.ts';
import { PanelRenew } from './panelRenew.ts';
import { FEATURES, LASTING } from './records.ts';

/**
 * Lists privilege cards as rows, three to a page or a single one in the tip. The data of a row is
 * just the card's id; the row looks up everything else in the card table and in FEATURES. Each row
 * binds itself to the endTime of its card, and from that and the lock of the feature it picks
 * price, button, badge or lock text. The second set of classes swaps in a renderer with a button
 * that leads to PanelRenew, and other card ids.
 */
const LONG_WORDS = 19;

export class IrFundRebabteCombine extends row<number>()('IrFundRebabteCombine') {
  private readonly agent = new ViewAgent(this);

  constructor(skin?: string) {
    super();
    if (skin) this.skin = skin;
    if (pub.isLongLauage) this.lbTime.size = LONG_WORDS;
    // The feature is checked again at the tap, and buyCard runs only if it is open.
    tap(this.btnBuy, () => checkIsOpen(FEATURES[this.data], true) && buyCard(this.data));
  }

  override dataChanged(): void {
    const { name, priceIm, banner } = cardRow(this.data);
    this.lbCardName.text = name;
    this.imgCost.source = getIcon(priceIm);
    this.imgBanner.source = getIcon(banner);
    this.agent.clearBind();
    this.agent.present(() => {
      // Only endTime is watched, with 0 for a card never bought, which showState takes as not
      // active.
      this.agent.bindWithFunc(kuser.remote.source(`card.${this.data}.endTime`, 0), (end) => this.showState(end));
    });
  }

  private showState(end: number): void {
    const { days } = cardRow(this.data);
    const isActive = end > getServerTime();
    if (days > LASTING) this.lbTime.text = getCStr('rechargeEta3', '');
    else if (isActive) this.lbTime.text = str('rechargeEta1', kuser.card.getSurplusDays(this.data));
    else this.lbTime.text = str('rechargeEta4', days);
    const isOpen = checkIsOpen(FEATURES[this.data]);
    this.lbLock.visible = !isOpen;
    if (!isOpen) this.lbLock.text = getUnlockTx(FEATURES[this.data]);
    // The buy button and the owned badge both need an open feature and exclude each other. A
    // locked row shows neither, only the lock text.
    this.imgCost.visible = this.btnBuy.visible = isOpen && !isActive;
    this.imgBuyed.visible = isOpen && isActive;
  }
}

/** With the way to the store, which renews it. */
export class IrFundRebabteCombine2 extends IrFundRebabteCombine {
  /**
   * With declare no field is emitted. A plain field could be reset to undefined after super()
   * returns and lose the button that came with the skin.
   */
  declare readonly btnManager: Box;

  constructor() {
    // The skin name goes through the base constructor, so the skin is set before btnManager is
    // tapped below.
    super('IrFundRebabteCombine2');
    tap(this.btnManager, () => {
      if (kuser.card.hasCard(this.data)) director.scene.push(new PanelRenew(this.data));
      else toast('lbNoHadCard');
    });
  }
}

export class WidgetFundRebateCombine extends campaignPage('WidgetFundRebateCombine') {
  constructor() {
    super();
    // Each id needs an entry in FEATURES, since the rows look up their lock there.
    showTrio(this, IrFundRebabteCombine, [17, 18, 19]);
  }
}

export class WidgetFundRebateCombine2 extends campaignPage('WidgetFundRebateCombine2') {
  constructor() {
    super();
    showTrio(this, IrFundRebabteCombine2, [21, 22, 23]);
    linkToPage(this.lbProcy, config.termsUrl);
    linkToPage(this.lbAgreement, config.agreementUrl);
  }
}

/**
 * Shared by both pages, which differ in renderer and ids. The renderer is passed as a class, and
 * the list makes the rows from it.
 */
function showTrio(
  { bnInfo, lbVipTips, lsItem }: Parts<'WidgetFundRebateCombine'>,
  renderer: typeof IrFundRebabteCombine,
  cards: number[],
): void {
  tap(bnInfo, () => director.scene.push(new PanelRule('lb3cardInfo')));
  lbVipTips.text = str('lbVipAddExpTips');
  lsItem.itemRenderer = renderer;
  lsItem.data = cards;
}

/** A reward needs this card. */
export class PanelBuyFundRebateTips extends panel('PanelBuyFundRebateTips') {
  /**
   * Read in onCreate and not in the constructor, where the override of the subclass would not be
   * set yet.
   */
  protected readonly renderer: typeof IrFundRebabteCombine = IrFundRebabteCombine;

  constructor(protected readonly card: number) {
    super();
  }

  override onCreate(): void {
    this.lsItem.itemRenderer = this.renderer;
    this.lsItem.data = [this.card];
    this.lbContent.text = getCStr('lbBuyFundRebateTips', '激活对应的特权卡,即可领取丰厚奖励');
    tap(this.btnBuy, this.onBuy, this);
    // This only hides the button, once the card's end lies ahead; it never shows it again.
    this.bindWithFunc(kuser.remote.source(`card.${this.card}.endTime`, 0), (end) => {
      if (end > getServerTime()) this.btnBuy.visible = false;
    });
  }

  onBuy(): void {
    buyCard(this.card);
  }
}

export class PanelBuyFundRebateTips2 extends PanelBuyFundRebateTips {
  protected override readonly renderer = IrFundRebabteCombine2;

  /**
   * Takes the id that FUND2_DICT gives for this card, and keeps the id itself where there is no
   * entry.
   */
  constructor(card: number) {
    super(FUND2_DICT[card] ?? card);
  }
}
