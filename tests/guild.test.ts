/*
 * Takes a player through life in a guild: he joins from the list, gives, guesses, takes a packet,
 * fights the guild's boss, and is dismissed in the end. Taps go through the page, while the
 * results are mostly read from his document on the server. A reload in the middle checks that page
 * and server still agree after a new login.
 */
import { afterEach, expect, test } from 'vitest';
import type { PlayerDocument } from '#framework/protocol';
import { type Guild, guildOf, leave } from '#server/guilds/guilds';
import { bossesOf } from '#server/guilds/hunt';
import type { Player } from '#server/world';
import { type Game, openGame } from './game.ts';
import { isOpen } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

const kept = () => game.server.world.players.get('100001')?.document as PlayerDocument;
const HALL = 'corps.PanelCorpsMain';
const REWARD = 'inventory.PanelAlertReward';

/**
 * Opens a view by its event, without the way through the city.
 */
const open = (event: string) => game.page.evaluate(`kstd.dispatchEvent('${event}')`);

/** He gives, opens a box, guesses, grabs the packet that he has left himself, and fights. */
async function doTheDaysWork(): Promise<void> {
  const guild = guildOf(game.server.world, '11') as Guild;
  guild.buildExp = 40;
  await game.tap('bnDonate');
  // A path with `~/` names its view, so no wait for the view is needed first: tap tries again
  // until the button is there.
  await game.tap('~/corps.PanelCorpsDonate/gp2');
  await expect.poll(() => kept().corps?.build?.id).toBe(2);
  await game.see(REWARD);
  await game.goHome();
  await open('openCorpsDonate');
  await game.tap('~/corps.PanelCorpsDonate/gpBox1');
  await expect.poll(() => kept().corps?.build?.claims).toEqual({ 1: 1 });
  await game.see(REWARD);
  await game.goHome();
  await open('openCorps');
  await game.tap('bnQuiz');
  await game.tap('~/corps.PanelCorpsLuckybag/bnQuiz');
  await expect.poll(() => kept().corps?.guess).toEqual({ 1: { num: 15 } });
  await game.goHome();
  await game.tap('~/corps.WidgetRedPacket/gpOut');
  await game.see('corps.PanelCorpsRedPacket');
  expect(kept().corps?.build?.packets).toEqual({ 2: 1 });
  await game.goHome();

  await open('openCorpsDungeon');
  await game.tap('~/corps.PanelCorpsDungeon2/bnFight');
  await game.speed(10);
  await game.see('corps.PanelCorpsDungeonResult2');
  // The result view does not take a tap at once. Tapping the background too early would leave it
  // open, and the dungeon would not come back on top.
  await expect.poll(() => game.read('tapAble')).toBe(true);
  await game.speed(1);
  const { hp, hpMax } = bossesOf(game.server.world, guild)[1];
  expect(hp).toBeLessThan(hpMax);
  await game.tap('imBg');
  await game.see('corps.PanelCorpsDungeon2');
  // Number drops trailing zeros: 1 of 3 hp gives 33.33%, but 1 of 2 gives 50% and not 50.00%.
  await expect.poll(() => game.read('lbHpText/text')).toBe(`${Number(((100 * hp) / hpMax).toFixed(2))}%`);
}

/** His leader dismisses him while he looks at his own card, among the members, in the hall. */
async function sendAway(): Promise<void> {
  const { world } = game.server;
  await open('openCorps');
  await game.tap('bnManage');
  await game.tap('~/corps.PanelCorpsManage/lsCom/1');
  await game.see('player.PanelPlayer');
  // Called on the server directly, so the page has to learn of it from there and close three open
  // views by itself.
  leave(world, guildOf(world, '11') as Guild, world.players.get('100001') as Player, { isExpelled: true });
  await game.see('main.SceneMainTower');
}

test('he finds a guild, is a member at once, does the work of a day, and all of it stands after the next login', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  // Scrolls the city to the building, since a tap needs it where a click can reach it.
  await game.page.evaluate("director.scene.baseView.onFixScroller('gpBuilding7')");
  await game.tap('widgetMainTower/gpBuilding7');
  await game.see('corps.PanelCorpsList');
  await expect.poll(() => game.read('lsCom/0/lbName/text')).toEqual(expect.any(String)); // they have come
  await game.tap('~/corps.PanelCorpsList/bnJoin');
  await game.see(HALL);
  expect(kept().corps?.corpId).toBe('11');
  await expect.poll(() => game.read('lbName/text')).toBe('桃园义社');
  expect(await game.read('lbMember/text')).toBe('15/36');

  await doTheDaysWork();

  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  await game.agree();

  // Comes last, because the work of the day and the check after the login need him as a member.
  await sendAway();
  expect(game.errors).toEqual([]);
}, 180_000);
