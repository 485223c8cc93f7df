/*
 * Plays a pot on a test server and checks each draw against the state seen before it. The first
 * test carries that state from one answer to the next, so share, remainder, log and round are all
 * measured on what the player last saw, while a second connection listens for pushes. The others
 * cover the shortage of coins, the odds over many draws, and the rounding of a share.
 */
import { expect, test } from 'vitest';
import { potId, stakeIds } from '#content/tables/ids';
import { worthOf } from '#content/tables/luck/ticket';
import { type PotPost, potChannel } from '#festivals/pot/records';
import { shareOf } from '#festivals/pot/share';
import { code } from '#framework/code';
import { table } from '#framework/table';
import { route } from '#net/route';
import { countOf, grant, type ItemPair } from '#server/bag';
import { sharesOf } from '#server/fairness';
import { connect, visitAs } from '#server/testing';

/**
 * Rows of the first round only.
 */
const slots = () => Object.values(table.getGroup('rotaryDraw', potId)?.[1] ?? {});

test('a lucky place pays the share that everybody sees; the greatest one ends the round', async () => {
  const { guest, document, end, server } = await visitAs('somebody', { runs: [potId], seed: 2 });
  const ask = (args: string) => guest.ask(route.claimActivity, { actId: potId, args });
  const other = await connect(server);
  await other.ask(route.login, { id: 'somebody else', zone: '1' });
  await other.ask(route.switchChannel, { channel: potChannel(potId), switch: 1, inZone: true });
  const { coins = [], ratio = [] } = table.get('activity', potId).customCfg ?? {};
  grant(document, [[stakeIds.coin, 600]]);
  let before = (await ask('query')).rotaryDraw as PotPost;
  const seen = new Set<number>();
  for (let i = 0; i < 600 && !seen.has(3); i++) {
    const { drawId, round, reward, rotaryDraw } = await ask('draw');
    const { lucky = 0, reward: things } = slots().find(({ id }) => id === drawId) ?? {};
    const after = rotaryDraw as PotPost;
    expect(round).toBe(before.round);
    expect(reward).toEqual(lucky ? [[coins[before.round - 1], shareOf(ratio, lucky, before.num)]] : things);
    // The greatest grade puts the pot back to its first content, which is less than what had
    // gathered by then.
    if (lucky === 3) expect([after.round, after.num < before.num]).toEqual([2, true]);
    else expect(after.num).toBe(before.num + 6 - shareOf(ratio, lucky, before.num));
    if (lucky) expect(after.logs[0]).toEqual(['rotaryDrawLuckyLog', document.nickName, reward, lucky]);
    if (lucky) seen.add(lucky);
    before = after;
  }
  // The loop stops at grade 3, so this holds only if grades 1 and 2 came before it.
  expect(seen.size).toBe(3);
  await other.ask(route.queryEntry);
  expect(other.pushes.filter(({ rotaryDraw }) => rotaryDraw).at(-1)?.rotaryDraw).toEqual(before);
  other.client.disconnect();
  await end();
});

test('nobody draws without a coin', async () => {
  const { guest, document, end } = await visitAs('somebody', { runs: [potId] });
  const ask = async () => (await guest.ask(route.claimActivity, { actId: potId, args: 'draw' })).code;
  // The one coin is the morning's gift. The elements are awaited from left to right, so the count
  // is read after both draws.
  expect([await ask(), await ask(), countOf(document, stakeIds.coin)]).toEqual([0, code.ITEM_SHORT, 0]);
  await end();
});

test('places come as often as the odds say, and bring what a coin costs', async () => {
  let worth = 0;
  const shares = await sharesOf(potId, 'draw', [stakeIds.coin, 1], ({ drawId, reward }) => {
    for (const thing of reward as ItemPair[]) worth += worthOf(thing);
    return drawId;
  });
  const all = slots().reduce((sum, { weight }) => sum + weight, 0);
  // Over 10,000 draws a share strays by at most 0.005 as standard deviation, so 0.015 leaves three
  // of them.
  for (const { id, weight } of slots()) expect(Math.abs(shares(id) - weight / all)).toBeLessThan(0.015);
  expect(Math.abs(worth / 10_000 - worthOf([stakeIds.coin, 1]))).toBeLessThan(3);
});

// Shares are rounded up: a quarter of 37 is 9.25 and gives 10. But 0.07 * 100 is slightly above 7
// in floating point and must still give 7, not 8.
test.each([
  [1, 100, 7],
  [2, 37, 10],
  [1, 0, 0],
])('grade %i of %i coins takes %i', (grade, coins, share) => {
  expect(shareOf([0.07, 0.25], grade, coins)).toBe(share);
});
