/*
 * Plays one short ranking from start to end, with one player connected and one who leaves early.
 * Table rows are put in first, since the ranking code reads them whenever somebody asks. Both
 * players must sync before their deeds count, and from then on the test moves only its own clock.
 * Each jump in time changes the rivals' values or ends the run, and the letters show at last who
 * was paid what.
 */
import { expect, test } from 'vitest';
import type { PrizeRow } from '#activity/rankings';
import { letterIds } from '#content/tables/social/mail';
import { itemIds } from '#framework/def/items';
import { changeRow } from '#framework/fakeTables';
import { OneDay, OneHour } from '#framework/time/serverTime';
import { route } from '#net/route';
import type { LadderEntry } from '#player/boards/records';
import { did } from './deeds.ts';
import { lettersOf } from './letters.ts';
import { runRankings } from './rankings.ts';
import { connect, visitAs } from './testing.ts';
import type { Player } from './world.ts';

const ACTIVITY = 803;
/** In China it is eight in the morning. */
const MORNING = Date.UTC(2027, 0, 5, 0);

/**
 * The diamonds equal `top`, so an amount in a letter tells which row has paid: 2 for second place,
 * 11 for taking part.
 */
const prize = (top: number, bottom: number, more = {}): PrizeRow => ({
  top,
  bottom,
  fixReward: [[itemIds.ITEM_DIAMOND, top]],
  ...more,
});

test('whoever overtakes a rival has his place, and its prize comes once, also to those who are away', async () => {
  let now = MORNING;
  runRankings('test');
  const { server, guest, document, end } = await visitAs('somebody', { now: () => now });
  // First place takes 500, and `lastLimitCount` lets a player with 2 or more have the reward for
  // taking part.
  changeRow('leaderboard', 'test', {
    id: 'test',
    data: 'test',
    deed: 'levy',
    limit: [
      [1, 500],
      [2, 40],
      [10, 20],
    ],
    customCfg: { lastLimitCount: 2 },
  });
  // The last row is passed over when a place is looked up. It pays only where no other row fits.
  const prizes = [prize(1, 1), prize(2, 2), prize(3, 10), prize(11, 999, { participationaward: 1 })];
  for (const [i, row] of prizes.entries()) changeRow('ranking', ['test', i + 1], row);
  changeRow('activity', ACTIVITY, {
    id: ACTIVITY,
    clientType: 'test',
    runs: { from: 1, to: 2 },
    customCfg: { board: 'test' },
  });
  const { world } = server;
  const other = await connect(server);
  const { init } = await other.ask(route.login, { id: 'away', zone: '1' });
  const away = world.players.get((init as { remote: { userId: string } }).remote.userId) as Player;
  const me = world.players.get(document.userId) as Player;
  for (const { document } of [me, away]) Object.assign(document, { openTime: MORNING, nickName: document.userId });
  // A deed is added only to activities that the document already holds as open, so both sync
  // before `did`.
  await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
  await other.ask(route.sync, { timeStamp: now, timeZone: 0 });
  did(away.document, 'levy', 3);
  other.client.disconnect();

  const ask = async () => {
    const { top, mine } = await guest.ask(route.queryLeaderboard, { board: 'test' });
    return { top: top as LadderEntry[], mine: mine as LadderEntry[] };
  };
  const morning = await ask();
  expect(morning.mine).toEqual([]);
  // Eight in the evening of the second day: rivals have grown with the time that has passed, but
  // the run is not over.
  now += OneDay + 12 * OneHour;
  const evening = await ask();
  const [first] = evening.top;
  // nobody reaches what the first place takes
  expect([first.pos, Number(first.val) > Number(morning.top[0].val)]).toEqual([2, true]);
  // One point more than the leading rival. The clock stands still between the two questions, so
  // his value does not move.
  did(document, 'levy', Number(first.val) + 1);
  const { mine, top } = await ask();
  expect([mine, top[1].uid]).toMatchObject([[{ uid: document.userId, pos: 2, val: Number(first.val) + 1 }], first.uid]);

  const letters = (player: Player) =>
    [...lettersOf(player).values()].flatMap(({ template, args, attach }) =>
      template === letterIds.ranking || template === letterIds.tookPart ? [[template, args?.[1], attach]] : [],
    );
  // Several midnights have passed, but only the one that equals the end of the run pays. The
  // standings kept then answer the question now.
  now += 3 * OneDay;
  const after = await ask();
  expect(after.mine).toMatchObject([{ pos: 2 }]);
  expect(letters(me)).toEqual([[letterIds.ranking, 2, [[itemIds.ITEM_DIAMOND, 2]]]]);
  // His count of 3 reaches the least of 2. The place hangs on how many rivals are ahead, so any
  // number will do.
  expect(letters(away)).toMatchObject([[letterIds.tookPart, expect.any(Number), [[itemIds.ITEM_DIAMOND, 11]]]]);
  await end();
});
