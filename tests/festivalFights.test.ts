/*
 * Plays two festival events through a real page and its server: a beast that two players strike
 * and whose kill reward each of them claims, then one match on the lantern bridge. The first
 * player taps in the page, while the second speaks straight to the server over a connection of his
 * own. What the screen shows is held against the first player's document and the herd on the
 * server.
 */
import { afterEach, expect, test } from 'vitest';
import { lanternCoinId, lanternMatchIds, newYearIds } from '#content/tables/ids';
import type { BossRecord } from '#festivals/beast/records';
import type { LanternRecord } from '#festivals/matches/records';
import { table } from '#framework/table';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { beastsOf } from '#server/beasts';
import { isFollowed } from '#server/channels';
import { connect } from '#server/testing';
import type { Player } from '#server/world';
import { type Game, openGame } from './game.ts';

let game: Game;
afterEach(() => game.close());

const HUB = 'campaign.PanelHoliday3';
const BRIDGE = 'campaign.PanelLanternFestivalHegemony';
const { hub, beast } = newYearIds;
const { match, shop } = lanternMatchIds;

const closeTop = () => game.page.evaluate('director.getTopView().close()');

test('two players fell a beast and both claim; a match on the lantern bridge, and the way back', async () => {
  game = await openGame({ query: { user: 'midway' }, server: { runs: [match, shop] } });
  const { document } = game.server.world.players.get('100001') as Player;
  const other = await connect(game.server);
  await other.ask(route.login, { id: 'rich', zone: '1' });
  const askOther = (args: object) => other.ask(route.claimActivity, { actId: beast, args });

  await game.enter();
  await game.page.evaluate(`kuser.activityMan.getActivity(${hub}).onOpenPanel2(${beast})`);
  await game.see(HUB);
  // The herd comes from the server's world, not from the page, because its hp is lowered by hand
  // further down.
  const herd = beastsOf(game.server.world, 1, table.get('activity', beast), document.activity[beast]);
  // Beasts are keyed from 1, the list from 0. If the first has 0 hp and the second lives,
  // findIndex gives 1, id is 2 and its page is gpContent/1.
  const id = Object.values(herd).findIndex(({ hp }) => hp > 0) + 1;
  const page = `viewStack/0/0/gpContent/${id - 1}`;
  await expect.poll(() => game.read(`${page}/gpButton/visible`)).toBe(true);
  // The other player must not strike before the page follows this channel, or the page could miss
  // the blow and show no number.
  await expect.poll(() => isFollowed(game.server.world, 1, `boss2@${beast}`)).toBe(true);

  // the other one strikes: a number flies, and the bar falls
  const before = await game.read(`${page}/lbHpText/text`);
  await game.speed(0.1); // it flies for two seconds
  expect(await askOther({ act: 'fight', isAuto: true })).toMatchObject({ code: 0 });
  await expect.poll(() => game.read(`${page}/gpHurt/0/text`)).toContain('江东富甲');
  await game.speed(1);
  await expect.poll(() => game.read(`${page}/lbHpText/text`)).not.toBe(before);

  herd[id].hp = 5; // one more blow will do
  await game.tap(`${page}/bnBattle`);
  await game.speed(5);
  await game.see('PanelHolidayBossBattleResult');
  expect((document.activity[beast].record as BossRecord).fightTimes).toBe(2);
  await closeTop();
  await game.see(HUB);
  await game.tap(`viewStack/0/0/gpContent/${id}/bnKillReward`);
  await game.see('campaign.PanelHolidayBossKill');
  await game.tap('bnGet');
  await game.see('inventory.PanelAlertReward');
  await closeTop();
  // The two claims are awaited one after the other, so the first is paid and the second meets a
  // reward that is already taken.
  const claims = [await askOther({ act: 'claimKill', id }), await askOther({ act: 'claimKill', id })];
  expect(claims.map(({ code }) => !code)).toEqual([true, false]);
  other.client.disconnect();
  await game.goHome();

  // With an empty record the counters start from nothing, whatever this player had won or lost
  // before.
  document.activity[match].record = {};
  const coins = countOf(document, lanternCoinId);
  await game.page.evaluate(`kstd.dispatchEvent('openActivity', ${match})`);
  await game.see(BRIDGE);
  await game.tap('bnBattle');
  await game.see('battle.PanelBattleResult');
  await closeTop();
  await game.see(BRIDGE);
  // A counter that the record lacks is read as 0, so one match adds up to 1 either way: 1 + 0 when
  // won, 0 + 1 when lost.
  const { winNum = 0, loseNum = 0 } = document.activity[match].record as LanternRecord;
  expect([winNum + loseNum, countOf(document, lanternCoinId) > coins]).toEqual([1, true]);
  expect(await game.read('lbWinNum/text')).toBe(`已胜${winNum}场`);
  expect(game.errors).toEqual([]);
}, 240_000);
