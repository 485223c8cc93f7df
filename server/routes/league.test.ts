/*
 * These tests play the league through a running server: some call settle directly, the others send
 * requests as a guest and then look into the player's document on the server. Most steps build on
 * the state left by the ones before, so their order within a test matters. Where time counts, the
 * server is given a clock that reads a local variable, and moving that variable ends cards,
 * seasons and invitations without waiting. Each test closes its own server at the end.
 */
import { expect, test } from 'vitest';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneDay, OneHour, OneMinute, OneSecond } from '#framework/time/serverTime';
import { goodsAt, type Invitation, type LeagueRecord, PRIVILEGE_CARD_ID } from '#modes/league/records';
import { route } from '#net/route';
import { countOf, grant } from '#server/bag';
import { fightFor } from '#server/fight/fightFor';
import { powerAtScore, settle } from '#server/league';
import { opponentNear } from '#server/opponents';
import { connect, visitAs } from '#server/testing';
import type { Player } from '#server/world';

/**
 * The first id belongs to whoever signs in as midway, the second to rich; the test of pairs relies
 * on both.
 */
const [ME, FRIEND] = ['100001', '100002'];
/**
 * Reads the record straight from the document, without the time that the server's function of the
 * same name takes, so looking at it here changes nothing.
 */
const leagueOf = ({ hegemony }: PlayerDocument) => hegemony as LeagueRecord;

test.each([
  ['midway', 4],
  ['rich', 9],
] as const)(
  'whoever fights a hundred times comes to rest where he belongs: %s in land %i',
  async (name, land) => {
    const { server, document, end } = await visitAs(name, { seed: 5 });
    const { world } = server;
    const player = world.players.get(document.userId) as Player;
    // The seeds 0 to 99 are fixed, and each rival is sought anew by the power that fits the score
    // of the moment.
    for (let seed = 0; seed < 100; seed++) {
      const rival = opponentNear(world, 1, powerAtScore(leagueOf(document).score)) as Player;
      const fight = fightFor({ player }, { player: rival }, { seed });
      // A fight that could not be held carries no win and is settled as a defeat.
      settle(document, 'win' in fight && fight.win, world.now(), world.chance);
    }
    expect(leagueOf(document).area).toBe(land);
    await end();
  },
  60_000,
);

test('a defeat never leads out of a land, and only ten victories of a day are paid', async () => {
  const { server, document, end } = await visitAs('midway');
  const { world } = server;
  // Object.assign writes into the record of the document itself, so league shows what settle does
  // to it afterwards.
  const league = Object.assign(leagueOf(document), { area: 2, score: 250, topScore: 250 });
  settle(document, false, world.now(), world.chance);
  // The defeat costs ten points, 250 to 240, and the land stays 2.
  expect([league.area, league.score]).toEqual([2, 240]);
  // Eleven victories of 30 points lead from 240 to 570. The eleventh still raises the score,
  // though it brings no reward.
  const won = Array.from({ length: 11 }, () => settle(document, true, world.now(), world.chance));
  expect(won.filter(({ reward }) => reward.length)).toHaveLength(10);
  // one place was free
  expect(won.filter(({ hegemonyNewBoxIdx }) => hegemonyNewBoxIdx)).toHaveLength(1);
  expect([league.score, league.topScore]).toEqual([570, 570]);
  await end();
});

test('boxes unlock one after the other with the card; who pays for one lets the next ones move up', async () => {
  let now = Date.now();
  const { guest, document, end } = await visitAs('midway', { now: () => now });
  const { boxDict } = leagueOf(document);
  const unlock = (idx: number) => guest.ask(route.hegemonyBoxUnlock, { idx });
  // Another box is already being unlocked, and without the card a second one may not join the
  // queue. The same request succeeds below once the card is paid for.
  expect((await unlock(3)).code).not.toBe(0);
  const [id] = table.get('card', PRIVILEGE_CARD_ID).rid;
  await guest.ask(route.pay, { id, channel: 'default', chargeType: 'hegemony' });
  await guest.ask(route.queryEntry); // settled by then
  expect((await unlock(3)).code).toBe(0);
  // With the card there are six places. Box 3 begins when the one before it is done, which puts
  // its end 320 minutes from now.
  expect([Object.keys(boxDict).length, boxDict[3].time]).toEqual([6, now + 320 * OneMinute]);

  const diamonds = countOf(document, itemIds.ITEM_DIAMOND);
  // Both requests are sent before either is answered, to show that one box cannot be opened or
  // charged twice.
  const asked = [0, 1].map(() => guest.ask(route.hegemonyBoxQuickUnlock, { idx: 2 }));
  expect((await Promise.all(asked)).map(({ code }) => !code)).toEqual([true, false]);
  expect(countOf(document, itemIds.ITEM_DIAMOND)).toBe(diamonds - 20);
  // The emptied place stays as an empty object. Its 200 minutes of waiting fall away, so box 3
  // moves from 320 minutes to 120.
  expect([boxDict[2], boxDict[3].time]).toEqual([{}, now + 120 * OneMinute]);

  // Being in the queue is not enough: the claim is refused until the 120 minutes are over, and a
  // minute later it goes through.
  expect((await guest.ask(route.hegemonyBoxClaim, { idx: 3 })).code).not.toBe(0);
  now += 121 * OneMinute;
  expect((await guest.ask(route.hegemonyBoxClaim, { idx: 3 })).code).toBe(0);
  // what lies in a place stays there when the card ends
  boxDict[6] = { box: 1, area: 4, season: 0 };
  now += 31 * OneDay;
  await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
  // Place 5 was empty and goes with the card; place 6 holds a box and is kept.
  expect(Object.keys(boxDict)).toEqual(['1', '2', '3', '4', '6']);
  await end();
});

test('a step is claimed once, and on the second track with the card alone', async () => {
  const { guest, document, end } = await visitAs('midway');
  const claim = async (id: number, score: number, isPay?: 1) =>
    !(await guest.ask(route.hegemonyScoreClaim, { id, score, isPay })).code;
  // In order: the first claim, the same one again, a second step, a land above his own, and the
  // paid track without the card.
  expect([await claim(4, 1), await claim(4, 1), await claim(4, 2), await claim(5, 1), await claim(4, 1, 1)]).toEqual([
    true,
    false,
    false,
    false,
    false,
  ]);
  // The card is written straight into the document, valid for one more day.
  document.card[PRIVILEGE_CARD_ID] = { endTime: Date.now() + OneDay };
  // The free claim of this step does not stand in the way of the paid one, since the two tracks
  // keep separate registers.
  expect([await claim(4, 1, 1), await claim(4, 1, 1)]).toEqual([true, false]);
  await end();
});

test('a season ends: who fought for its lands is paid once and begins anew, everybody else stays', async () => {
  let now = Date.now();
  const { server, guest, document, end } = await visitAs('rich', { now: () => now });
  const other = server.world.players.get(ME) as Player;
  const before = leagueOf(document);
  const { season, endTime } = before;
  // A claim of the old season is planted here, so that its disappearance can be seen below.
  before.scoreClaimedFree[`${season}_8_1`] = 1;
  now = endTime + OneSecond;
  await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
  // The record is read from the document again, so the check holds even if the new season has put
  // another object in its place.
  const league = leagueOf(document);
  expect(league).toMatchObject({ area: 8, score: 5600, topScore: 5600, endTime: endTime + 28 * OneDay });
  expect([league.season === season, league.scoreClaimedFree[`${season}_8_1`]]).toEqual([false, undefined]);
  const claims = [await guest.ask(route.hegemonyEndRewardClaim), await guest.ask(route.hegemonyEndRewardClaim)];
  expect(claims.map(({ code }) => !code)).toEqual([true, false]);
  // The other player either has no league record yet or is still in land 4.
  expect(other.document.hegemony?.area ?? 4).toBe(4);
  await end();
});

test('the shop sells what its day has, up to the limit, which begins anew after two weeks', async () => {
  let now = Date.now();
  const { guest, document, end } = await visitAs('midway', { now: () => now });
  grant(document, [[itemIds.ITEM_HEGEMONY_LEAGUE_COIN, 9000]]);
  const sold = async () => {
    // Goods of day 1 and day 8 of the cycle are tried together, so the test need not know which
    // day it is. Those not on sale today are refused and drop out of the count.
    const answers = goodsAt(1)
      .concat(goodsAt(8))
      .filter(({ limit, group }) => group === 2 && limit === 2);
    const bought = [];
    // Two pieces use up a limit of two at once, which is why the second round sells nothing.
    for (const { id } of answers) bought.push(!(await guest.ask(route.hegemonyStore, { id, num: 2 })).code);
    return bought.filter(Boolean).length;
  };
  const first = await sold();
  expect([first > 0, await sold()]).toEqual([true, 0]);
  // Fourteen days lead to the same day of the next cycle, so the same goods are on sale and the
  // counts can be compared.
  now += 14 * OneDay;
  expect(await sold()).toBe(first);
  await end();
});

test('pairs: a friend comes, declines, is called off, or comes too late', async () => {
  let now = Date.now();
  const { server, guest, document, end } = await visitAs('midway', { now: () => now });
  const friend = await connect(server);
  await friend.ask(route.login, { id: 'rich', zone: '1' });
  const invitations = () => friend.pushes.flatMap((push) => (push.hegemonyTeamInvite as Invitation) ?? []);
  const call = async () => {
    const before = invitations().length;
    const { code } = await guest.ask(route.hegemonyTeamInvite, { tarUserId: FRIEND });
    // The invitation reaches the friend as a push, apart from the reply to the one who invites, so
    // it has to be waited for. After a refusal none comes, and the last earlier one is returned.
    if (!code) await expect.poll(() => invitations().length).toBeGreaterThan(before); // on a line of its own
    const { id, time } = invitations().at(-1) as Invitation;
    return { code, teamId: id, time };
  };
  const heard = (field: string) => guest.pushes.filter((push) => field in push).length;
  const answer = async ({ teamId, time }: { teamId: string; time: number }) =>
    (await friend.ask(route.hegemonyTeamAccept, { teamId, time })).code;

  const { teamId, time } = await call();
  await friend.ask(route.hegemonyTeamRefuse, { teamId, time });
  await expect.poll(() => heard('hegemonyTeamCancel')).toBe(1);
  // An invitation that was declined can no longer be accepted, nor can one that was withdrawn or
  // has run out; all three give the same code.
  expect(await answer({ teamId, time })).toBe(21955);

  const withdrawn = await call();
  await guest.ask(route.hegemonyTeamCancel);
  expect(await answer(withdrawn)).toBe(21955);

  const late = await call();
  now += OneHour;
  expect(await answer(late)).toBe(21955);

  const { score } = leagueOf(document);
  expect(await answer(await call())).toBe(0);
  // The one who invited learns by a push that the fight took place, and then fetches it with a
  // request of his own.
  await expect.poll(() => heard('hegemonyBattle')).toBe(1);
  const fought = await guest.ask(route.hegemonyBattle);
  expect(fought).toMatchObject({ code: 0, hegemonyTeam: { uids: [ME, FRIEND] } });
  expect([leagueOf(document).score === score, document.counter.today.hegemonyTeamChallenge]).toEqual([false, 1]);
  // Five is the limit of a day. It holds for inviting a friend and for the partner chosen by the
  // server alike.
  document.counter.today.hegemonyTeamChallenge = 5;
  expect([(await call()).code, (await guest.ask(route.hegemonyTeamAuto)).code]).toEqual([21960, 21960]);
  friend.client.disconnect();
  await end();
});
