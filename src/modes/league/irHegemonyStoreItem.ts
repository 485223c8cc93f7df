/** @namespace global */
import { createByName } from '#engine/registry';
import { row } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { sound } from '#framework/sound';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { getAward } from '#ui/common/rewards';
import { checkItemCost } from '#ui/costs/checkCost';
import { getItemIcon, type ItemCount } from '#ui/rows/items';
import { tapAloud } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import type { View } from '#ui/view';
import { ViewAgent } from '#ui/viewAgent';
import type { LeagueGoodRow } from './records.ts';

/**
 * The sound of a purchase that went through.
 */
const BOUGHT = 200215;

/** Something for the league's own coin. */
export class IrHegemonyStoreItem extends row<LeagueGoodRow>()('IrHegemonyStoreItem') {
  private readonly agent = new ViewAgent(this);
  /**
   * How many he may still buy; infinite for goods without a limit.
   */
  private rest = 0;

  constructor() {
    super();
    tapAloud(this.wgtItem, () => hoverItem(this.wgtItem, this.thing[0]));
    tapAloud(this.bnExchange, this.choose, this);
  }

  /**
   * The first thing of the first reward. A reward that is not found gives item 0 with count 0, so
   * callers need no check.
   */
  private get thing(): ItemCount {
    return getAward(this.data.reward[0])?.[0] ?? [0, 0];
  }

  override dataChanged(): void {
    const { agent, data } = this;
    const [coin, price] = data.cost;
    this.imCost.source = getItemIcon(coin, true);
    this.lbNum.text = String(price);
    this.wgtItem.setData(...this.thing);
    agent.clearBind();
    agent.present(() =>
      agent.bindWithFunc(kuser.remote.source('hegemony.buyDict', {}), (bought) => {
        // A limit of 5 with 2 bought leaves 3. At 0 the button disappears, and since buyDict is
        // bound this happens right after a purchase.
        this.rest = (data.limit ?? Number.POSITIVE_INFINITY) - (bought[data.id]?.num ?? 0);
        this.bnExchange.visible = this.rest > 0;
      }),
    );
  }

  private choose(): void {
    const { data, rest, thing } = this;
    const [coin, price] = data.cost;
    // Checks the whole price, so 3 pieces at 20 need 60 coins, and asks for nothing if they are
    // missing. It names the panel declared below, which works because it is called later, when the
    // panel exists.
    const buy = (num: number) => {
      if (!checkItemCost([coin, num * price], undefined, undefined, true)) return;
      requestOnce(route.hegemonyStore, { id: data.id, num }, ({ code }) => {
        if (!code) sound.play(BOUGHT);
        // The panel closes after a refusal too; the sound is for success alone. He may have closed
        // it himself while the request ran, hence the check.
        if (!panel.destroyed) panel.close();
      });
    };
    // The panel gets the rest as it is at the tap; later changes of this.rest do not reach it.
    const panel = createByName<View>('store.PanelMaterialShopItemInfo2', thing[0], coin, price, buy, rest, thing[1]);
    director.scene.push(panel);
  }
}
