/** @namespace levy */
import { code } from '#framework/code';
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { sound } from '#framework/sound';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { getSid } from '#items/bag/lookups';
import { USE_SOUND } from '#items/boxes/useItem';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { toastItemUse } from '#ui/costs/toastItemUse';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { itoa } from '#ui/texts/numberTexts';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { priceOf, taxes } from './taxes.ts';

/**
 * A refusal with this code is explained by the message of `VIP_NOET_ENOUGH_LEVY`.
 */
const NEEDS_VIP = 7006;
/** the same, for who would get more on a higher VIP level */
const USED_UP_FOR_NOW = 29104;

/** When all taxes are collected: more of them for diamonds, or for an order that the player holds. */
export class PanelLevyBuyCount extends panel('PanelLevyBuy') {
  override onCreate(): void {
    const { name, quality, desc = '' } = table.get('item', taxes.order);
    this.bind(kuser.inventory.getItemClass(taxes.order).cntSrc, this.lbMine, 'text', (count) => itoa(count));
    this.wgItem.setData(taxes.order);
    this.lbItemName.text = name;
    setItemQualityColor(this.lbItemName, quality, Ground.paper);
    this.lbDesc.text = desc;
    const prices = getConst<readonly number[]>('LEVY_BUY_COST', []);
    const bought = kuser.remote.source('counter.today.levy', 0);
    // The label follows the day's counter, not the answer to a purchase. With prices 20 and 30,
    // none bought shows 20, and one or seven bought show 30. An empty list shows 0.
    this.bind(bought, this.lbCost, 'text', (count) => itoa(priceOf(prices, count)));
    tap(this.bnBuy, this.buy, this);
    tap(this.bnUse, this.useOrder, this);
    tap(this.bnClose, () => this.close());
  }

  private buy(): void {
    requestOnce(route.levyBuyCount, {}, (reply) => {
      const { code: result, reward = [] } = reply;
      if (!result) {
        // The toast below tells of the reward, so it is taken out of the reply to keep it from
        // being shown twice.
        delete reply.reward;
        showMessage(def.LEVY_COIN_GET, reward[0]?.[1]);
      } else if (result === NEEDS_VIP) this.explain(reply, code.VIP_NOET_ENOUGH_LEVY);
      else if (result === code.LEVY_USED_UP) {
        // The last row counts as the highest VIP level. If that is 15, VIP 4 reads that more is to
        // be had higher up, and VIP 15 that all is used up. An empty list gives 0, so nobody
        // stands below it.
        const top = kuser.vip.vipList.value.at(-1)?.vip ?? 0;
        this.explain(reply, kuser.remote.fetch('vip', 0) < top ? USED_UP_FOR_NOW : code.LEVY_USED_UP);
      }
    });
  }

  /** In place of the general message. */
  private explain(reply: { code: number }, message: number): void {
    showMessage(message);
    // The reply is changed in place, because the general handling reads the same object after this
    // callback.
    reply.code = code.OK;
  }

  private useOrder(): void {
    const sid = getSid(taxes.order);
    // The request names the held stack by its `sid`, so without an order or a `sid` nothing is
    // sent.
    if (!kuser.inventory.countItem(taxes.order) || !sid) return;
    sound.play(USE_SOUND);
    requestOnce(route.useItem, { sid, count: 1 }, ({ code: result }) => {
      const { useToast } = table.get('item', taxes.order);
      if (!result && useToast) toastItemUse(useToast, 1);
    });
  }
}
