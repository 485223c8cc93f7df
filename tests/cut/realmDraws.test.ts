/*
 * Walks that draw slips, pull the reels, buy from the butcher and feed the cauldron. begin grants
 * 100 points on a recorded document and pushes the patch, so the client learns of them, too.
 */
import { newYearIds, potId, reelsId } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { grant } from '#server/bag';
import { record } from '#server/document';
import type { Player } from '#server/world';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const { hub, ceremony } = newYearIds;
const SLIP = 'viewStack/shown/0/viewStack/0/0';
const open = (id: number) => ({ event: 'openActivity', args: [id] });

/** He has points for the butcher. */
function begin(player: Player): void {
  const { document, patch } = record(player.document);
  grant(document, [[itemIds.ITEM_LINE_REWARD_SCORE, 100]]);
  player.connection?.push({ remote: patch() });
}

// The slips are reached by opening hub, yet the id handed over for them is ceremony.
cutAtEachMessage(
  {
    'a slip': [open(hub), 'tabBar/4', `${SLIP}/bnDo`],
    'ten slips': [open(hub), 'tabBar/4', `${SLIP}/bnDo10`],
    'a pull': [open(reelsId), 'bn1'],
    'a good of the butcher': [open(reelsId), 'bnShop', 'ls/3/btnBuy', '~/store.PanelMaterialShopItemInfo2/bnBuy'],
    'a coin for the cauldron': [open(potId), '0/bnDraw'],
  },
  begin,
  [ceremony, reelsId, potId],
);
