/*
 * Plays the festival of day 335 through the page: the drum with its shop, the lantern wheel, and
 * red packets that another player's payment sets falling. The taps go through the page, while
 * amounts are compared with the player's document on the server. Both tests open a game of their
 * own with the same user and put it in a shared list, which is emptied after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { lanternFeastIds, rouletteId } from '#content/tables/ids';
import type { WheelRecord } from '#festivals/lanternWheel/records';
import type { PacketRecord } from '#festivals/redPackets/records';
import { ROULETTE_COIN, ROULETTE_SCORE, type RouletteRecord } from '#festivals/roulette/records';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { connect } from '#server/testing';
import type { Player } from '#server/world';
import { type Game, openGame } from './game.ts';
import { isOpen } from './inPage.ts';

const games: Game[] = [];
afterEach(async () => {
  // Taking all entries out of the list while closing them means that no game is closed a second
  // time after the next test.
  for (const game of games.splice(0)) await game.close();
});

const DRUM = 'campaign.PanelRoulette';
const MALL = 'campaign.PanelRouletteMall';
const WHEEL = 'campaign.PanelCampainEmpty';
const PACKETS = 'campaign.PanelRedPacket';

test('a free beat and a paid one, a gift for points, a good for coins; and a free lantern. All of it stands after a reload', async () => {
  const game = await openGame({ query: { user: 'midway' }, server: { day: 335 } });
  games.push(game);
  const { document } = game.server.world.players.get('100001') as Player;
  const coins = () => countOf(document, ROULETTE_COIN);
  // Each claim ends in the same pop-up; closing it must bring back the view that the claim came
  // from.
  const reward = async (back: string) => {
    await game.see('inventory.PanelAlertReward');
    await game.page.evaluate('director.getTopView().close()');
    await game.see(back);
  };
  await game.enter();

  await game.tap('btnRoulette');
  await game.see(DRUM);
  expect(await game.read('lbCost/text')).toBe('免费');
  let before = coins();
  await game.tap('bnLucky');
  await reward(DRUM);
  // The free beat costs nothing and yields 3 coins.
  expect(coins()).toBe(before + 3);
  await expect.poll(() => game.read('lbCost/text')).toBe('30');
  before = coins();
  await game.tap('bnLucky');
  await reward(DRUM);
  // The paid beat costs the 30 that the button showed and yields 3 again: 3 - 30 = -27. The score
  // is the sum after both beats.
  expect([coins(), countOf(document, ROULETTE_SCORE)]).toEqual([before - 27, 84]);

  await game.tap('bnMall');
  await game.see(MALL);
  await game.tap('viewStack/0/0/lsCon/0/bnClaim');
  await reward(MALL);
  expect((document.activity[rouletteId].record as RouletteRecord)[50]).toBe(1);
  await game.tap('tabBar/1');
  // Counted afresh, since the beats have moved the balance; the good costs 160 coins.
  before = coins();
  await game.tap('viewStack/1/0/gpContent/0/btnBuy');
  await game.tap('~/store.PanelStoreItemInfo/bnBuy');
  await expect.poll(coins).toBe(before - 160);
  await game.goHome();

  await game.tap('gpTop1/__dic/ord9012');
  await game.tap('lsItem/2');
  await game.see(WHEEL);
  await game.tap('0/bnBuy1');
  await reward(WHEEL);
  // The empty object stands in when nothing has been recorded, so the comparison below fails with
  // readable values instead of a TypeError.
  const { cnt, t }: WheelRecord = document.activity[lanternFeastIds.wheel].record ?? {};
  expect([cnt, !!t]).toEqual([5, true]);
  await game.goHome();

  await game.page.reload();
  // A reload starts the client anew, and it can't be entered before it is open. The server keeps
  // running, so the document held above still serves.
  await game.page.waitForFunction(isOpen);
  await game.enter();
  await game.tap('btnRoulette');
  await game.see(DRUM);
  expect(await game.read('lbMine/text')).toBe(`${coins()}`);
  expect(game.errors).toEqual([]);
}, 240_000);

test('somebody pays, and a packet falls: a share is caught, and the open list shows it', async () => {
  const game = await openGame({ query: { user: 'midway' }, server: { day: 335 } });
  games.push(game);
  await game.enter();
  await game.tap('gpTop1/__dic/ord9012');
  await game.tap('lsItem/3');
  await game.see(PACKETS);
  await expect.poll(() => game.read('lsItem/2/imgNone/visible')).toBe(true); // three lie there, and one is empty
  // Slowed before anybody pays, so the packet stays in the air for some thirty seconds and the tap
  // can reach it.
  await game.speed(0.1); // a packet falls for three seconds

  // The giver has no page: he logs in and pays by plain requests, while the first player watches
  // his own screen.
  const giver = await connect(game.server);
  await giver.ask(route.login, { id: 'giver', zone: '1' });
  await giver.ask(route.pay, { id: 1, channel: 'default', chargeType: 'undefined' });
  await giver.ask(route.queryEntry);
  await game.tap('~/campaign.WidgetZoneRedPacket/btnClaim');
  const { document } = game.server.world.players.get('100001') as Player;
  const claimed = () => (document.activity[lanternFeastIds.packets].record as PacketRecord).claimTimes;
  // Four of twenty catches are used up then, which is why the label below has to read 20 - 4 = 16.
  await expect.poll(claimed).toBe(4);
  await game.speed(1);
  await expect.poll(() => game.read('lbLeftTimes/text')).toBe('剩余 16/20次');
  await expect.poll(() => game.read('lsItem/2/imgClaimed/visible')).toBe(true);
  giver.client.disconnect();
  expect(game.errors).toEqual([]);
}, 180_000);
