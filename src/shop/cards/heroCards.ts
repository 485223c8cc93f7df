/**
 * A card alone, with the hero who comes with it.
 *
 * @namespace campaign
 */
import { widget } from '#engine/skins/skinned';
import { ITEM_CLASS } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { str, str_t } from '#framework/strings';
import { table } from '#framework/table';
import { createUIDisplayStandard } from '#hero/figures/figures';
import { WidgetItemExReward2Rare } from '#items/cells/rewardCells';
import { emptyBox } from '#ui/emptyBox';
import { CountryFlagType, getHeroCountryFlag } from '#ui/pictures/factionImages';
import { getRareImgLabel, RARE_LABEL_TYPE } from '#ui/pictures/heroImages';
import { shrinkPage } from '#ui/placing';
import { tap } from '#ui/tap';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { ViewAgent } from '#ui/viewAgent';
import { buyCard, cardPrice, cardRow, claimGift } from './offers.ts';

/**
 * Shows one card as a page with its hero, its gifts and the buttons to buy and to claim. onCreate
 * fills in what stays the same, then binds showState to the player's record of the card, so that
 * the list, the buttons and the days follow it. Buying and claiming go through offers.ts by the
 * card's id. The class for card 3 changes the id, the words and the skin, and overrides two hooks
 * that showState calls, isForSale and showDays.
 */
const HERO_SCALE = 0.78;

/** The month card can be renewed while it runs. */
export class WidgetCompCard3 extends widget('WidgetCompCard3') {
  protected readonly agent = new ViewAgent(this);
  protected readonly card: number = 14;
  protected readonly words: string = 'lbMonthCard3';

  onCreate(): void {
    const { gpCard, ls, lbDesc, card } = this;
    shrinkPage(gpCard);
    kuser.card.setCardRead(card);
    ls.itemRenderer = WidgetItemExReward2Rare;
    str_t(lbDesc, this.words);
    this.showHero();
    tap(this.bnBuy, this.buy, this);
    tap(this.bnClaim, this.claim, this);
    this.agent.bindWithFunc(kuser.remote.source(`card.${card}`), () => this.showState());
  }

  private buy(): void {
    buyCard(this.card);
  }

  private claim(): void {
    claimGift(this.card, () => this.showState());
  }

  /**
   * Takes the first reward whose item row has the Hero class. Rewards of rewardNow are searched
   * before those of rewardFirst. With no hero among them, the name, flags, stars and figure are
   * left untouched.
   */
  private showHero(): void {
    const { rewardNow, rewardFirst = [] } = cardRow(this.card);
    const items = [...rewardNow, ...rewardFirst].map(([id]) => table.get('item', id));
    const hero = items.find((item) => item.class === ITEM_CLASS.Hero);
    if (!hero) return;
    this.lbName.text = hero.name;
    setItemQualityColor(this.lbName, hero.quality);
    this.imgContry.source = getHeroCountryFlag(table.get('unit', hero.id).country, CountryFlagType.ROUND);
    this.imgRareFlag.source = getRareImgLabel(hero, RARE_LABEL_TYPE.FLAG);
    this.wgtStar.setStar(hero.quality);
    emptyBox(this.gpHero);
    this.gpHero.addChild(createUIDisplayStandard(hero.id, hero.quality, HERO_SCALE));
  }

  protected showState(): void {
    const { card } = this;
    const { rewardNow, rewardFirst = [], rewardDay = [] } = cardRow(card);
    const isActive = kuser.card.hasCard(card);
    const isWaiting = isActive && kuser.card.couldClaimTodayReward(card);
    this.bnClaim.visible = isWaiting;
    this.imClaim.visible = isActive && !isWaiting;
    // While a gift waits, the claim button takes the place of this one. Card 14 shows it again
    // once the gift is taken, next to the claimed mark, so that the card can be renewed.
    this.bnBuy.visible = !isWaiting && this.isForSale(isActive);
    this.bnBuy.text = cardPrice(card, 'origin');
    // A running card lists its daily gifts. Otherwise the list tells what a purchase brings, with
    // rewardFirst only for a player who has never had the card.
    if (isActive) this.ls.data = rewardDay;
    else this.ls.data = kuser.card.hasCardEver(card) ? rewardNow : [...rewardNow, ...rewardFirst];
    this.showDays(isActive);
  }

  protected isForSale(_isActive: boolean): boolean {
    return true;
  }

  protected showDays(isActive: boolean): void {
    this.gpDay.visible = isActive;
    this.lbDay.text = str('rechargeEta1', kuser.card.getSurplusDays(this.card));
  }
}

/** Bought once. */
export class WidgetCompCardForever3 extends WidgetCompCard3 {
  /**
   * Fields of a subclass are set after the base constructor returns, so the base must not read
   * card or words in its constructor.
   */
  protected override readonly card = 3;
  protected override readonly words = 'lbMonthCardForever3';

  constructor() {
    super();
    this.skin = 'WidgetCompCardForever3';
  }

  protected override isForSale(isActive: boolean): boolean {
    return !isActive;
  }

  protected override showDays(): void {}
}
