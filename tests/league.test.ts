/*
 * Fights league battles through the page, alone and beside a friend, and compares the screen with
 * the league record on the server. begin sets that record before the login and hands it back, so
 * the tests can read later what a fight or a box has changed in it. The friend has no page: he is
 * a bare connection that asks the server directly and collects what it pushes. Fights run at five
 * times the speed, and the pace goes back to 1 before the next careful taps.
 */
import { afterEach, expect, test } from 'vitest';
import { OneHour } from '#framework/time/serverTime';
import type { Invitation, LeagueRecord } from '#modes/league/records';
import { route } from '#net/route';
import { leagueOf } from '#server/league';
import { connect } from '#server/testing';
import type { Player } from '#server/world';
import { atNoon } from './atNoon.ts';
import { type Game, openGame } from './game.ts';
import { closeOther, isOpen } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

const ME = '100001';
const CITY = 'main.SceneMainTower';
const LEAGUE = 'hegemonyArea.PanelHegemonyArea';
const RESULT = 'hegemonyArea.PanelHegemonyBattleResult';
const WAY = 'hegemonyArea.PanelHegemonyReward';

/**
 * closeOther names the view that was on top before it closed it, so the poll takes away one view
 * at a time until the wanted one is named. The city is on the list so that it stays open: if the
 * wanted view is missing, the poll fails there.
 */
const closeUpTo = (view: string) => expect.poll(() => game.page.evaluate(closeOther, [view, CITY])).toBe(view);

/** He stands where nobody can beat him, just before the first step. */
function begin(change: Partial<LeagueRecord> = {}): LeagueRecord {
  const { document } = game.server.world.players.get(ME) as Player;
  const league = leagueOf(document, game.server.world.now());
  // The change comes last and so wins over the defaults. Object.assign returns the very record it
  // has filled, not a copy.
  return Object.assign(league, { area: 1, score: 45, topScore: 45, scoreClaimedFree: {} }, change);
}

async function openLeague(): Promise<void> {
  await game.page.evaluate("director.scene.baseView.onFixScroller('gpBuilding11')");
  await game.tap('widgetMainTower/gpBuilding11');
  await game.see('playWay.PanelPlayWay');
  await game.tap('lsEntry/0/bnEntry');
  await game.see(LEAGUE);
}

async function leaveResult(): Promise<void> {
  await game.see(RESULT);
  await expect.poll(() => game.read('tapAble')).toBe(true);
  await game.tap('imBg');
}

test('a victory brings a box and a step of the way; a box opens in its time, and all of it stands', async () => {
  let later = 0;
  // The clock reads later at each call, so raising it further down moves the running server four
  // hours on without a restart.
  game = await openGame({ query: { user: 'midway' }, server: { now: () => atNoon() + later } });
  const league = begin();
  await game.enter();
  await openLeague();
  await game.tap('bnBattle');
  await game.glimpse('hegemonyArea.PanelHegemonyMatch');
  await game.speed(5);
  await leaveResult();
  await game.see(WAY); // as soon as box and trophies have landed
  await game.speed(1);
  // The victory is worth 30: 45 becomes 75, and the new box lies in slot 4.
  expect([league.score, !!league.boxDict[4].box]).toEqual([75, true]);
  await game.tap(`~/${WAY}/ls/8/lsGrade/2/wgt2`);
  await expect.poll(() => league.scoreClaimedFree).toEqual({ '0_1_1': 1 });
  await closeUpTo(LEAGUE);

  later = 4 * OneHour;
  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  await openLeague();
  // The bar shows 75 of 240, about 0.31; toBeCloseTo forgives the rounding.
  await expect.poll(() => game.read('wgtStage/share')).toBeCloseTo(75 / 240);
  await expect.poll(() => game.read('lsBox/1/currentState')).toBe('unlockOver');
  await game.tap('lsBox/1');
  await game.see('inventory.PanelAlertReward');
  await closeUpTo(LEAGUE);
  // Rows count from 0 and slots from 1: row 1 was slot 2, now empty, and row 2 below is slot 3.
  expect(league.boxDict[2]).toEqual({});
  await game.tap('lsBox/2'); // its own button hops
  await game.see('hegemonyArea.PanelHegemonyBox');
  await game.tap('bn');
  await game.see(LEAGUE);
  await expect.poll(() => league.boxDict[3].time).toBeGreaterThan(game.server.world.now());
  await expect.poll(() => game.read('lsBox/2/currentState')).toBe('unlockBox');
  expect(game.errors).toEqual([]);
}, 240_000);

test('friends fight side by side: he calls one, and comes when he is called himself', async () => {
  game = await openGame({ query: { user: 'midway' } });
  const league = begin();
  const friend = await connect(game.server);
  await friend.ask(route.login, { id: 'rich', zone: '1' });
  // Pushes without an invitation fall out through the empty array. It is a function because the
  // list grows while the test polls.
  const called = () => friend.pushes.flatMap((push) => (push.hegemonyTeamInvite as Invitation) ?? []);
  await game.enter();
  await openLeague();
  await game.tap('bnParty');
  await game.see('hegemonyArea.PanelHegemonyTeam');
  // The friend must be counted as online before the list of those to invite is opened.
  await expect.poll(() => game.read('lbOnline/text')).not.toBe('在线:0');
  await game.tap('bnInvite');
  await game.see('hegemonyArea.PanelHegemonyInviteFriend');
  await expect.poll(() => game.read('ls/0/userId')).toBe('100002');
  await game.tap('ls/0');
  await expect.poll(called).toHaveLength(1);
  const [{ id: teamId, time }] = called();
  expect(await friend.ask(route.hegemonyTeamAccept, { teamId, time })).toMatchObject({ code: 0 });
  await game.see('com.SceneBattle10V10Common');
  await game.speed(5);
  await leaveResult();
  await game.see(WAY);
  await game.speed(1);
  expect(league.score).toBe(75);

  await game.goHome();
  // Now the roles are turned: he stands in another view, and the friend's call has to reach him
  // there as an alert.
  await game.page.evaluate("kstd.dispatchEvent('openInventory')");
  await friend.ask(route.hegemonyTeamInvite, { tarUserId: ME });
  await game.see('PanelAlert');
  await game.tap('bnOk');
  await game.see('com.SceneBattle10V10Common');
  await game.speed(5);
  await leaveResult();
  await game.see(LEAGUE);
  friend.client.disconnect();
  expect(game.errors).toEqual([]);
}, 240_000);
