/*
 * Leads a tap on a good either to an advert or to a panel that asks for the count. The panel only
 * hands the number back: the callback given to it checks the price of the whole count, and `send`
 * then picks the request by the kind of good. That callback closes over `panel`, so the panel can
 * be closed once the outcome is known.
 */
import { director } from '#framework/director';
import { exact } from '#framework/helpers/numbers';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkItemCost } from '#ui/costs/checkCost';
import { ADV_TYPE } from '#ui/device/advertTypes';
import { showMessage } from '#ui/messages/prompts';
import { playBought } from './buying/bought.ts';
import { PanelMaterialShopItemInfo2 } from './buying/panelMaterialShopItemInfo2.ts';
import { watchForGood } from './buying/watchForGood.ts';
import { type Good, isDealtGood, isStillThere } from './goods.ts';
import { SHOP_ROUTE } from './shops.ts';

const GUILD_TOO_LOW = 30023;

/** A tap on a good: an advert, or the question how many. What is left afterwards is told by the player's document. */
export function buyGood(good: Good): void {
  const { costid, costn, reward, times } = good;
  // Undefined `times` means that nothing limits the good, so only a known number below 1 stops the
  // tap.
  if (times !== undefined && times < 1) return;
  if (isDealtGood(good) && good.adv) {
    watchForGood(ADV_TYPE.shop, good.shop, good);
    return;
  }
  const panel = new PanelMaterialShopItemInfo2(
    reward[0],
    costid,
    costn,
    (count) => checkItemCost(costid, exact(costn * count)) && send(good, count, () => panel.close()),
    times,
    reward[1],
  );
  director.scene.push(panel);
}

function send(good: Good, count: number, close: () => void): void {
  if (isDealtGood(good)) {
    const { shop, index } = good;
    // The request names the good by its index alone. If new goods were dealt while the panel stood
    // open, the same index would buy something else.
    if (!isStillThere(shop, index, good)) {
      close();
      return;
    }
    requestOnce(route.shopBuy, { sid: shop, index, count }, (reply) => {
      close();
      if (!reply.code) playBought();
    });
  } else if (good.corpsLv) {
    showMessage(GUILD_TOO_LOW);
    close();
  } else requestOnce(SHOP_ROUTE[good.shop], { id: good.id, count }, close);
}
