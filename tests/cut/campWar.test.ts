import { warIds } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { grant } from '#server/bag';
import { record } from '#server/document';
import { memberOf, warOf } from '#server/war/wars';
import type { Player, World } from '#server/world';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const WAR = { event: 'openBattlefield' };

/** Wounded, with two potions, before a camp that is losing. */
function prepare(player: Player, world: World): void {
  const { document, patch } = record(player.document);
  grant(document, [[itemIds.ITEM_BATTLEFIELD_HP_POTION, 2]]);
  player.connection?.push({ remote: patch() });
  const { b = 0, e = 0 } = player.document.activity[warIds[0]];
  const war = warOf(world, player, warIds[0], b * 1000, e * 1000);
  const member = memberOf(war, player);
  const [cid] = Object.values(player.document.inventory).map((thing) => thing.cid);
  member.heroes = { [cid]: 50 };
  Object.assign(war.map.campDict[member.camp], { revenge: true, inspireNum: 0 });
}

cutAtEachMessage(
  {
    'a potion': [WAR, 'bnRecover'],
    'another fight': [WAR, 'btnAdd', '~/com.PanelBuyCount/bnOk'],
    courage: [WAR, 'bnInspire', '~/battlefield.PanelBattlefieldBuyInspire/bnBuy'],
  },
  prepare,
);
