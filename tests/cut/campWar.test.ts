import { warIds } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { CAMP } from '#modes/war/records';
import { otherCamp } from '#modes/war/rules';
import { grant } from '#server/bag';
import { record } from '#server/document';
import { defendersOf, type Member, moveTo, type War } from '#server/war/war';
import { memberOf, warOf } from '#server/war/wars';
import type { Player, World } from '#server/world';
import { atNoon } from '../atNoon.ts';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const WAR = { event: 'openBattlefield' };

/** Seen from his base both lie at the same place of the map: where he stands, and the field before him. */
const PLACES = {
  [CAMP.BLUE]: { own: { row: 9, col: 3 }, goal: { row: 8, col: 3 } },
  [CAMP.RED]: { own: { row: 5, col: 5 }, goal: { row: 6, col: 5 } },
};
const GOAL = `lsBg/${7 * 7 + 2}`;

/** Nobody disturbs him where he stands, and nobody but the garrison holds what lies before him. */
function standAtFront(war: War, member: Member): void {
  const { own, goal } = PLACES[member.camp as keyof typeof PLACES];
  for (const place of [own, goal]) for (const other of defendersOf(war, place)) moveTo(war, other);
  war.map.mapDict[own.row][own.col].camp = member.camp;
  war.map.mapDict[goal.row][goal.col].camp = otherCamp(member.camp);
  moveTo(war, member, own);
}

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
  standAtFront(war, member);
}

cutAtEachMessage(
  {
    'a potion': [WAR, 'bnRecover'],
    'another fight': [WAR, 'btnAdd', '~/com.PanelBuyCount/bnOk'],
    'a fight for a field': [
      ...[WAR, GOAL, '~/battlefield.HoverBattlefieldAction/bnFight'],
      '~/battlefield.PanelBattlefieldPlayer/btnFight',
    ],
    courage: [WAR, 'bnInspire', '~/battlefield.PanelBattlefieldBuyInspire/bnBuy'],
  },
  prepare,
  undefined,
  atNoon,
);
