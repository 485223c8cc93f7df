/*
 * Goes through one war in a single test and cuts the line at five taps by means of cutLine. The
 * test reads the war's member and camp on the server directly, because cutLine compares nothing
 * but the player's document. The steps build on one another: the diamonds fall from had to had -
 * 10 and then to had - 20, and the closing fight needs the field that standAtFront has prepared.
 */
import { afterEach, expect, test } from 'vitest';
import { warIds } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { OneSecond } from '#framework/time/serverTime';
import { CAMP } from '#modes/war/records';
import { otherCamp } from '#modes/war/rules';
import { countOf } from '#server/bag';
import { defendersOf, type Member, moveTo, type War } from '#server/war/war';
import { memberOf, warOf } from '#server/war/wars';
import type { Player } from '#server/world';
import { atNoon } from '../atNoon.ts';
import { type Game, openGame } from '../game.ts';
import { reconnectAtOnce } from '../inPage.ts';
import { cutLine } from './cutLine.ts';

let game: Game;
afterEach(() => game.close());

const player = () => game.server.world.players.get('100001') as Player;
const diamonds = () => countOf(player().document, itemIds.ITEM_DIAMOND);
const cut = (moment: 'loseRequest' | 'loseReply', saying: string, path: string) =>
  cutLine(game, player, moment, saying, path);
/**
 * The view has to be seen first, for the call in the page closes whatever lies on top without
 * asking its name.
 */
async function close(view: string): Promise<void> {
  await game.see(view);
  await game.page.evaluate('director.getTopView().close()');
}

/** Seen from his base both lie at the same place of the map: where he stands, and the field before him. */
const PLACES = {
  [CAMP.BLUE]: { own: { row: 9, col: 3 }, goal: { row: 8, col: 3 } },
  [CAMP.RED]: { own: { row: 5, col: 5 }, goal: { row: 6, col: 5 } },
};
/**
 * This is index 51, and it serves for either camp because the map is drawn from the player's own
 * base.
 */
const GOAL = `lsBg/${7 * 7 + 2}`;

/** Nobody disturbs him where he stands, and nobody but the garrison holds what lies before him. */
function standAtFront(war: War, member: Member): void {
  const { own, goal } = PLACES[member.camp as keyof typeof PLACES];
  // Both fields are emptied before the member is put down; the other way round, he could be moved
  // off with the rest.
  for (const place of [own, goal]) for (const other of defendersOf(war, place)) moveTo(war, other);
  war.map.mapDict[own.row][own.col].camp = member.camp;
  war.map.mapDict[goal.row][goal.col].camp = otherCamp(member.camp);
  moveTo(war, member, own);
}

test('potion, purchase, courage and fight are paid and counted once, wherever the line is cut', async () => {
  game = await openGame({ query: { user: 'midway' }, server: { now: atNoon } });
  await game.enter();
  await game.page.evaluate(reconnectAtOnce);
  // The activity's b and e are multiplied by OneSecond for warOf; if either is absent, it counts
  // as 0.
  const { b = 0, e = 0 } = player().document.activity[warIds[0]];
  const war = warOf(game.server.world, player(), warIds[0], b * OneSecond, e * OneSecond);
  const member = memberOf(war, player());
  const camp = war.map.campDict[member.camp];
  // Known starting values, so that inspireNum can later be checked as exactly 0 and then 1.
  Object.assign(camp, { revenge: true, inspireNum: 0, inspireTime: 0 });
  standAtFront(war, member);
  await game.page.evaluate("kstd.dispatchEvent('openBattlefield')");
  await game.see('battlefield.PanelBattlefield');
  await expect.poll(() => game.read('lbRecoverNum/text')).toBe('1');

  await cut('loseReply', 'warRecover', 'bnRecover');
  expect(member.heroes).toEqual({});
  await expect.poll(() => game.page.evaluate('director.scene.baseView.mine.heroDict')).toEqual({});

  const had = diamonds();
  await game.tap('btnAdd');
  await cut('loseReply', 'warBuyTimes', '~/com.PanelBuyCount/bnOk');
  // Asking again after the lost reply must not buy again: a second purchase would show as had - 20
  // and 2.
  expect([diamonds(), countOf(player().document, itemIds.ITEM_BATTLEFIELD_BATTLE)]).toEqual([had - 10, 1]);
  await game.see('battlefield.PanelBattlefield');

  await game.tap('bnInspire');
  await cut('loseRequest', 'warInspire', '~/battlefield.PanelBattlefieldBuyInspire/bnBuy');
  // The request never arrived, so nothing is paid yet and the same button is tapped once more
  // below.
  expect([diamonds(), camp.inspireNum]).toEqual([had - 10, 0]);
  await cut('loseReply', 'warInspire', '~/battlefield.PanelBattlefieldBuyInspire/bnBuy');
  expect([diamonds(), camp.inspireNum]).toEqual([had - 20, 1]);
  await close('battlefield.PanelBattlefieldBuyInspire');

  await game.tap(GOAL);
  await game.tap('~/battlefield.HoverBattlefieldAction/bnFight');
  await game.see('battlefield.PanelBattlefieldPlayer');
  await cut('loseReply', 'warBattle', 'btnFight');
  expect(player().document.counter.today.war?.battleTimes).toBe(1);
  await close('inventory.PanelAlertReward'); // what he has won in the fight that he could not see
  await game.see('battlefield.PanelBattlefieldPlayer');
  await game.tap('btnFight'); // the tile is his camp's by now
  await game.see('battlefield.PanelBattlefield');
  // Still 1 after the second tap on btnFight, so neither the repeated message nor that tap was
  // counted as another fight.
  expect(player().document.counter.today.war?.battleTimes).toBe(1);
}, 240_000);
