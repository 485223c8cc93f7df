/*
 * Plays the beast festival through a server whose clock the tests can hold. A beast's life belongs
 * to the realm and is reached through herd, while fights, damage and claims stand in the player's
 * own record, so the tests prepare either one directly and then ask as a guest would. Days pass by
 * moving now and syncing. Further connections show what others are pushed, and what a player hears
 * after he has lost his line. The last test skips the routes and measures the fights themselves.
 */
import { afterEach, expect, test } from 'vitest';
import { boxId, newYearIds } from '#content/tables/ids';
import { type Blow, type BossData, type BossRecord, bossesOf } from '#festivals/beast/records';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneDay, OneHour, OneMinute } from '#framework/time/serverTime';
import { route } from '#net/route';
import { beastsOf, fallenAfter } from '../beasts.ts';
import { fightFor } from '../fight/fightFor.ts';
import { lettersOf } from '../letters.ts';
import { connect, type Guest, type Visit, visitAs } from '../testing.ts';
import type { Player } from '../world.ts';

const { beast } = newYearIds;
let visit: Visit;
// Each test opens its own visit and leaves it in this variable, so that its server is closed even
// when an expectation fails.
afterEach(() => visit.end());

const ask = (guest: Guest, args: object) => guest.ask(route.claimActivity, { actId: beast, args });
const recordIn = ({ activity }: PlayerDocument) => activity[beast].record as BossRecord;
/**
 * These are the server's own beasts and not a copy: what a test writes to hp is what the next
 * fight meets.
 */
const herd = ({ server, document }: Visit) =>
  beastsOf(server.world, document.zoneId, table.get('activity', beast), document.activity[beast]);

test('who fights takes part of a life that all share; others see the blow, and everybody claims once when it falls', async () => {
  // The clock stands still, so that no time passes between the blows that are compared.
  const now = Date.now();
  visit = await visitAs('midway', { runs: [beast], now: () => now });
  const { guest, document, server } = visit;
  const other = await connect(server);
  await other.ask(route.login, { id: 'rich', zone: '1' });
  // The second guest joins the channel of the fight, where blows are told.
  await other.ask(route.switchChannel, { channel: `boss2@${beast}`, switch: 1, inZone: true });
  document.activity[beast].record = { fightTimes: 0 };
  const { boss2 } = (await ask(guest, { act: 'query' })) as { boss2: BossData };
  const [next] = Object.keys(boss2.bosses).filter((id) => (boss2.bosses[id]?.hp ?? 0) > 0);
  // A beast that still lives cannot be claimed.
  expect((await ask(guest, { act: 'claimKill', id: Number(next) })).code).toBe(code.CANT_CLAIM);

  const { damage } = await ask(guest, { act: 'fight', isAuto: false });
  // The life before the blow, as the query told it, less the damage that the fight reports.
  const left = (boss2.bosses[next]?.hp ?? 0) - Number(damage);
  // A question and its answer give the push time to arrive before the pushes are read.
  await other.ask(route.queryEntry);
  const blow = { id: Number(next), hp: left, userId: document.userId, nickName: document.nickName };
  expect(other.pushes.flatMap(({ boss }) => boss ?? [])).toEqual([blow]);
  expect(recordIn(document)).toMatchObject({ fightTimes: 1, damage });

  herd(visit)[next].hp = 1; // the last blow
  // With isAuto he would use up the fights he has left, but the beast has 1 hp and falls at the
  // first. So the damage is 1 and fightTimes goes from 1 to 2, which leaves something for the next
  // beast.
  const last = await ask(guest, { act: 'fight', isAuto: true });
  expect([last.damage, recordIn(document).fightTimes, herd(visit)[next].hp]).toEqual([1, 2, 0]);
  // The other guest has not struck once and may claim all the same, since the kill belongs to the
  // realm; the second claim is refused for both.
  for (const each of [guest, other]) {
    const claim = async () => (await ask(each, { act: 'claimKill', id: Number(next) })).code;
    expect([await claim(), await claim()]).toEqual([0, code.ALREADY_CLAIMED]);
  }
  // This uses up what is left, against the next beast, so the same request fails right after it.
  expect((await ask(guest, { act: 'fight', isAuto: true })).code).toBe(0);
  expect((await ask(guest, { act: 'fight', isAuto: true })).code).toBe(code.FAIL);
  other.client.disconnect();
});

test('the realm fells them one after the other within the week, and each morning brings new fights', async () => {
  const begun = Date.now();
  let now = begun;
  visit = await visitAs('midway', { runs: [beast], now: () => now });
  const { guest, document } = visit;
  document.activity[beast].record = { fightTimes: 3 };
  now += OneDay;
  // The new day is noticed when he syncs; moving the clock alone changes nothing in his record.
  await guest.ask(route.sync, { timeStamp: now, timeZone: -480 });
  expect(recordIn(document).fightTimes).toBe(0);
  // The argument is in days since the start, and the result has fractions: halfway through the
  // third day the first beast has fallen and the second has not.
  expect(fallenAfter(2.5)).toBeGreaterThan(1);
  expect(fallenAfter(2.5)).toBeLessThan(2);
  // An hour before the seven days are over, more than three have fallen.
  expect(fallenAfter(7 - OneHour / OneDay)).toBeGreaterThan(3);
});

test('what he has not claimed when the festival ends comes by letter', async () => {
  let now = Date.now();
  visit = await visitAs('midway', { runs: [beast], now: () => now });
  const { guest, document, server } = visit;
  const { damageLimits } = ((await ask(guest, { act: 'query' })) as { boss2: BossData }).boss2;
  // Damage exactly at the limit of tier 2 reaches it. Tier 1 and the kills 1 and 3 are claimed
  // already, so the letter may hold only tier 2 and the remaining kills.
  document.activity[beast].record = { damage: damageLimits[2], damageClaims: { 1: 1 }, killClaims: { 1: 1, 3: 1 } };
  now += 7 * OneDay;
  await guest.ask(route.sync, { timeStamp: now, timeZone: -480 });
  const letters = [...lettersOf(server.world.players.get(document.userId) as Player).values()];
  // Other letters may lie there, too, so this one is looked for among them.
  expect(letters.map(({ attach }) => attach)).toContainEqual([
    [itemIds.ITEM_DIAMOND, 70],
    [itemIds.ITEM_HERO_SOUL, 4],
    [itemIds.ITEM_ARMOR_STUFF, 6],
    [boxId(2), 1],
  ]);
});

test('who loses his line before he hears what he has won sees it when he is back, once', async () => {
  visit = await visitAs('midway', { runs: [beast] });
  const { guest, document, server } = visit;
  document.activity[beast].record = { fightTimes: 0 };
  server.misbehave({ loseReply: route.claimActivity });
  // The reply is lost on purpose, so waiting for it would be in vain; the poll below sees from the
  // record that the fight took place.
  void ask(guest, { act: 'fight', isAuto: false });
  await expect.poll(() => recordIn(document).fightTimes).toBe(1);
  const rewards = [];
  // He comes back twice. The first time brings the reward, and the second must add nothing, so the
  // list holds one entry.
  for (let i = 0; i < 2; i++) {
    const back = await connect(server);
    await back.ask(route.reconnect, { id: 'midway', zone: '1' });
    await back.ask(route.queryEntry);
    rewards.push(...back.pushes.flatMap(({ reward }) => (reward ? [reward] : [])));
    back.client.disconnect();
  }
  expect(rewards).toEqual([[[itemIds.ITEM_HERO_SOUL, 1]]]);
});

test('while somebody looks, the people of the realm strike, too', async () => {
  let now = Date.now();
  visit = await visitAs('midway', { runs: [beast], now: () => now, isLively: true });
  const { guest } = visit;
  await guest.ask(route.switchChannel, { channel: `boss2@${beast}`, switch: 1, inZone: true });
  await ask(guest, { act: 'query' });
  // Three minutes pass between two queries, and the second one finds three blows struck, one for
  // each minute.
  now += 3 * OneMinute;
  const { boss2 } = (await ask(guest, { act: 'query' })) as { boss2: BossData };
  const blows = guest.pushes.flatMap(({ boss }) => (boss ?? []) as Blow);
  expect(blows).toHaveLength(3);
  expect(boss2.bosses[1]?.hp).toBeLessThanOrEqual(blows[2].hp);
});

test.each(['midway', 'rich'])('a fight lasts half a minute for %s', async (id) => {
  visit = await visitAs(id);
  const player = visit.server.world.players.get(visit.document.userId) as Player;
  for (const { armyId } of bossesOf({ cdata: table.get('activity', beast) })) {
    // Life enough that the beast does not fall, so the fight lasts until the player's side is
    // done.
    const life = { hp: 1e9, hpMax: 1e9 };
    // The same 30 seconds that the route uses, and a fixed seed so that the length does not change
    // from run to run.
    const fight = fightFor({ player }, { armies: [armyId], life, bearable: 30 }, { seed: 3 });
    if ('code' in fight) throw new Error('nobody fights');
    // Rounds are stamped in tenths of a second: a last stamp of 312 is 31.2 seconds.
    const seconds = (fight.battle.rounds?.at(-1)?.[0] ?? 0) / 10;
    expect(seconds).toBeGreaterThan(20);
    expect(seconds).toBeLessThan(45);
  }
});
