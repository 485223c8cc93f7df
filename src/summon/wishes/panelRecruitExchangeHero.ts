/**
 * Heroes for the souls that come with each summons.
 *
 * @namespace recruit
 */
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { ITEM_CLASS } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { panel } from '#ui/panel';
import { getRareImgLabel, RARE_LABEL_TYPE } from '#ui/pictures/heroImages';
import { placeBelowHead } from '#ui/placing';
import { tap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { ViewAgent } from '#ui/viewAgent';
import { heightOf, titleChapter } from '../handbook/sections.ts';

const BEST = 7;
const OFFER_HEIGHT = 264;

interface Offers {
  star: number;
  arr: readonly number[];
}

/** By stars, the best first. */
function offers(): Offers[] {
  // Heroes above 7 stars stay out until openDay reaches the constant: with 7, they are missing on
  // day 6 and there on day 7. Items of other classes are not held back, whatever their quality.
  const hidesBest = kuser.openDay < getConst('EXCHANGE_8STAR_HERO_SHOW_DAY', 7);
  const items = Object.keys(table.getAll('recruitExchange') ?? {})
    .map((id) => table.get('item', Number(id)))
    .filter((item) => !(hidesBest && item.class === ITEM_CLASS.Hero && item.quality > BEST))
    .sort((a, b) => b.quality - a.quality || (b.rare ?? 0) - (a.rare ?? 0) || a.id - b.id);
  // A Set keeps the order in which values are first met, and items are already sorted by quality,
  // so the stars come out falling and each group keeps its order by rare and id.
  return [...new Set(items.map(({ quality }) => quality))].map((star) => ({
    star,
    arr: items.filter(({ quality }) => quality === star).map(({ id }) => id),
  }));
}

export class PanelRecruitExchangeHero extends panel('PanelRecruitExchangeHero', { bottom: 0 }) {
  override resize(): void {
    super.resize();
    placeBelowHead(this);
  }

  override onCreate(): void {
    const { cdata, cntSrc } = kuser.inventory.getItemClass(def.ITEM_HERO_EXCHANGE_COIN);
    this.bind(cntSrc, this.lbHasHc, 'text', (count) => `${cdata?.name}:${num2str(count)}`);
    this.lsHero.itemRenderer = WgtRehStar;
    this.lsHero.data = offers();
  }
}

/** @namespace global */
export class WgtRehStar extends row<Offers>()('WgtRehStar') {
  override dataChanged(): void {
    const { star, arr } = this.data;
    titleChapter(this, star, 'lbHeroStarN');
    this.ls.itemRenderer = IrRecruitExchangeHero;
    this.ls.data = arr;
    // The number of offers decides the height, so it is worked out anew with each group the row is
    // given.
    this.height = heightOf(this.ls, arr.length, OFFER_HEIGHT);
  }
}

/** @namespace global */
export class IrRecruitExchangeHero extends row<number>()('IrRecruitExchangeHero') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    // Both taps read this.data when they happen, so a row given another item shows and buys that
    // one.
    tap(this.wgtItem, () => hoverItem(this.wgtItem, this.data));
    tap(this.bnExchange, () => requestOnce(route.itemBuy, { cid: this.data, count: 1, table: 'recruitExchange' }));
  }

  override dataChanged(): void {
    const id = this.data;
    // Only the amount of the first cost entry is read; below it is held against the exchange
    // coins.
    const [[, price]] = table.get('recruitExchange', id).cost;
    this.wgtItem.setHeroSpecial(id);
    this.imRare.source = getRareImgLabel(table.get('item', id), RARE_LABEL_TYPE.NAME);
    this.lbNum.text = num2str(price);
    // The row may be given a new item; if the old bindings stayed, the former price would go on
    // switching the button.
    this.agent.clearBind();
    this.agent.present(() => {
      const { cntSrc } = kuser.inventory.getItemClass(def.ITEM_HERO_EXCHANGE_COIN);
      // Button and imNot exclude each other: at a price of 50, 50 coins show the button and 49
      // show imNot.
      this.agent.bind(cntSrc, this.bnExchange, 'visible', (coins) => coins >= price);
      this.agent.bind(cntSrc, this.imNot, 'visible', (coins) => coins < price);
    });
  }
}
