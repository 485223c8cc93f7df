/** @namespace hegemonyArea */
import type { Box } from '#engine/display/box';
import type { Image } from '#engine/display/image';
import { createByName } from '#engine/registry';
import { partOf } from '#engine/skins/parts';
import type { Label } from '#engine/text/label';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkItemCost } from '#ui/costs/checkCost';
import { getIcon } from '#ui/icons';
import { panel } from '#ui/panel';
import { getItemIcon, type ItemCount } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { tap, tapAloud } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import type { View } from '#ui/view';
import { thingsIn } from './awards.ts';
import { playOpening } from './boxSkeleton.ts';
import { IrHegemonyStoreItem } from './irHegemonyStoreItem.ts';
import { goodsAt, type LeagueGoodRow, SHOP_OPENS } from './records.ts';

/**
 * Fills the shop once, when it is created: the goods of the current shop day are split by group,
 * boxes going to three fixed places in the skin and the rest to a list. Coin counts and bought
 * counts are bound, so after a purchase labels and buttons follow the player's data and nothing
 * here redraws them. A purchase runs from the cost check through a single request to the opening
 * of the box.
 */
const BOX = 1;
const PLACES = 3;
/** The first box is the greatest. */
const GREATEST = 6;
const COLOR = { enough: 0x1ff614, short: 0xffffff };
const WEEK = 7;

/** The league's shop: three boxes on the winners' steps, and other goods below them. */
export class PanelHegemonyLeague extends panel('PanelHegemonyLeague') {
  override onCreate(): void {
    tap(this.bnHelp, () => director.scene.push(new PanelRule('lbHegemonyLeagueRule')));
    this.showWeek();
    const goods = goodsAt(kuser.hegemonyAreaManager.shopDay);
    const boxes = goods.filter(({ group }) => group === BOX);
    // The skin counts its places from 1, the array from 0. With two boxes on sale, at(2) gives
    // undefined and the third place is emptied; a fourth box would show nowhere, since the list
    // leaves out the whole group.
    for (let k = 1; k <= PLACES; k++) this.offerBox(k, boxes.at(k - 1));
    this.lsItem.itemRenderer = IrHegemonyStoreItem;
    this.lsItem.data = goods.filter(({ group }) => group !== BOX);
    this.imCost.source = getItemIcon(def.ITEM_HEGEMONY_LEAGUE_COIN, true);
    const { cntSrc } = kuser.inventory.getItemClass(def.ITEM_HEGEMONY_LEAGUE_COIN);
    this.bind(cntSrc, this.lbTotal, 'text', (count) => String(count));
  }

  private showWeek(): void {
    const { openDay } = kuser;
    // Counts from the day the shop opens. With seven days to a week, openDay 8 gives ceil(1 / 7) =
    // 1, day 14 still 1, and day 15 gives ceil(8 / 7) = 2.
    const week = Math.ceil((openDay - SHOP_OPENS + 1) / getConst('HEGEMONY_SHOP_DAYS', WEEK));
    // This number counts from the realm's first day instead: on day 15 it is ceil(15 / 7) = 3,
    // while the reward above is that of week 2.
    this.lbSeason.text = str('lbLeagueShopSeason', Math.ceil(openDay / WEEK));
    this.lsReward.itemRenderer = WidgetItemExReward2;
    this.lsReward.data = getConst<readonly ItemCount[]>(`HEGEMONY_LUCKY_REWARD${week}`, []);
    tellOfItems(this.lsReward);
  }

  /**
   * Finds its parts by names built from the place, so the skin must keep to them: place 2 uses
   * im2, imCost2, bnExchange2, lbNum21 and lbNum22.
   */
  private offerBox(k: number, good?: LeagueGoodRow): void {
    const part = <T extends Box>(name: string) => partOf<T>(this, name) as T;
    const [picture, cost, button] = [part<Image>(`im${k}`), part<Image>(`imCost${k}`), part(`bnExchange${k}`)];
    const [held, price] = [part<Label>(`lbNum${k}1`), part<Label>(`lbNum${k}2`)];
    // Leaves before anything is bound or can be tapped, because the code below reads the good.
    if (!good) {
      for (const one of [picture, cost, button, held, price]) one.visible = false;
      return;
    }
    const [coin, needed] = good.cost;
    picture.source = getIcon(good.im);
    cost.source = getItemIcon(coin, true);
    price.text = `/${needed}`;
    tapAloud(picture, () => {
      const odds = { reward: thingsIn(good.reward), tx: str(`lbBoxProbabilityReward${k}`), showTips: true };
      director.scene.push(createByName<View>('routine.PanelNormalBox', odds));
    });
    tap(button, () => this.buy(k, good));
    // Runs again with each change of the coin count. At a price of 10, a count of 9 stays white
    // and 10 turns green.
    this.bindWithFunc(kuser.inventory.getItemClass(coin).cntSrc, (count) => {
      held.text = String(count);
      held.textColor = count >= needed ? COLOR.enough : COLOR.short;
    });
    // No entry in buyDict means none bought. With a limit of 2 the button shows at 0 and 1 and
    // goes at 2.
    this.bindWithFunc(kuser.remote.source('hegemony.buyDict', {}), (bought) => {
      button.visible = (bought[good.id]?.num ?? 0) < (good.limit ?? 0);
    });
  }

  private buy(k: number, { id, cost }: LeagueGoodRow): void {
    if (!checkItemCost(cost, undefined, undefined, true)) return;
    requestOnce(route.hegemonyStore, { id }, (reply) => {
      // A reply with a code opens nothing. The place is turned round into a rank: place 1 gives 5,
      // place 2 gives 4, place 3 gives 3.
      if (!reply.code) playOpening(this, this.gpBox, this.gpBox, GREATEST - k, reply);
    });
  }
}
