/*
 * Plays whole hours and days of town life against a real server whose clock stands still until a
 * test moves it. Each guest logs in over a connection of his own, and what he is sent piles up in
 * his pushes, from which the tests read chat, calls, requests and rewards. Time is moved by
 * changing the shared `now` and then making a request, since the server does what has come due
 * before it answers. Every test starts from the same noon with a new server, so counts of talks
 * and answers begin at zero.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import type { PlayerDocument } from '#framework/protocol';
import { OneDay, OneHour, OneMinute, OneSecond } from '#framework/time/serverTime';
import { route } from '#net/route';
import { type GameServer, startServer } from '#server/start';
import { connect, type Guest } from '#server/testing';
import { type ChatRecord, MessageType, SUB_LOOKFOR, SUB_NORMAL } from '#social/chat/records';
import { absence, townOf } from '../people.ts';

/**
 * Months count from zero, and 4 o'clock UTC is noon eight hours further east.
 */
const noon = Date.UTC(2026, 4, 5, 4);
/**
 * The server reads this variable through the function given to startServer, so assigning it moves
 * the server's time at once.
 */
let now = noon;
let server: GameServer;
let guests: Guest[] = [];
// The clock is set back before the server starts, so that the server begins at noon too. Without
// isLively the habits made with `often`, such as talk, hearts and luck, would not be followed.
beforeEach(async () => {
  now = noon;
  server = await startServer({ now: () => now, isLively: true });
});
afterEach(async () => {
  // Guests leave before their server closes, and the list is emptied so that the next test does
  // not disconnect them again.
  for (const { client } of guests) client.disconnect();
  guests = [];
  await server.close();
});

/**
 * Logs somebody in and returns his connection with helpers bound to it. The id is what he logs in
 * with; userId is what the realm calls him, and chat lines and friends go by that one.
 */
async function enter(id: string, language: string, zone = '1') {
  const guest = await connect(server);
  guests.push(guest);
  const { init } = await guest.ask(route.login, { id, zone, language });
  await guest.ask(route.loginAck);
  const { userId } = (init as { remote: PlayerDocument }).remote;
  // Read anew at each call, so it includes whatever has been pushed since. Pushes without chat
  // count as empty.
  const lines = () => guest.pushes.flatMap(({ chat = [] }) => chat as ChatRecord[]);
  // what members of a guild say among themselves, only they hear
  const heard = () => lines().filter(({ sub, type }) => sub === SUB_NORMAL && type !== MessageType.guild);
  const calls = () => lines().filter(({ sub }) => sub === SUB_LOOKFOR);
  // However long the step, a single request is enough: everything due in between is done in its
  // order and dated at its own time. Only this guest asks, so another one has to sync for himself.
  const pass = async (time: number) => {
    now += time;
    await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
  };
  return { ...guest, userId, heard, calls, pass };
}

const CHINESE = /[\u4e00-\u9fff]/;

test('an hour of talk: everybody reads it in his language, and nobody repeats himself or another', async () => {
  const [chinese, english] = [await enter('midway', 'zh'), await enter('rich', 'en')];
  // The greeting talk begins four seconds after somebody has come, so five are enough for its
  // first line.
  await chinese.pass(5 * OneSecond);
  await english.ask(route.sync, { timeStamp: now, timeZone: 0 });
  expect(english.heard().length).toBeGreaterThan(0);
  for (let minute = 0; minute < 60; minute++) await chinese.pass(OneMinute);
  await english.ask(route.sync, { timeStamp: now, timeZone: 0 });

  const [read, translated] = [chinese.heard(), english.heard()].map((lines) =>
    lines.map(({ message }) => `${message}`),
  );
  // An hour has twenty rounds three minutes apart, each of two or three lines, and the greetings
  // come on top.
  expect(read.length).toBeGreaterThan(40);
  // This holds only while no Chinese line stands in two talks that can come up within the hour.
  expect(new Set(read).size).toBe(read.length);
  expect(translated).toHaveLength(read.length);
  // Each line read in Chinese has at least one Chinese character, and no translated line has any.
  expect([read.every((text) => CHINESE.test(text)), translated.some((text) => CHINESE.test(text))]).toEqual([
    true,
    false,
  ]);
  const speakers = new Set(chinese.heard().map(({ from }) => from));
  expect(speakers.size).toBeGreaterThan(5);
});

test('whoever comes finds what was said before, at any hour', async () => {
  // Noon, six in the evening, midnight and six in the morning, each with a new guest in realm 3.
  for (let hour = 0; hour < 24; hour += 6) {
    now = noon + hour * OneHour;
    const { ask } = await enter(`guest ${hour}`, 'zh', '3');
    const { world } = (await ask(route.getChatHistory)) as unknown as { world: ChatRecord[] };
    expect(world).toHaveLength(60);
    // The newest line stands last. Talks begin every three minutes, so it cannot be as old as
    // four.
    expect(now - world[59].time).toBeLessThan(4 * OneMinute);
  }
});

test('a line is answered by what it says, a private one by whom it was meant for, when he is there', async () => {
  const { ask, heard, pass, userId } = await enter('midway', 'en');
  // Lets the greeting talk run to its end, so that its lines are not mistaken for an answer.
  await pass(OneMinute);
  const said = heard().length;
  await ask(route.sendChatMessage, { type: MessageType.world, message: 'Thank you all!', sub: 0 });
  // An answer takes half a pause, which is 3.5 seconds.
  await pass(5 * OneSecond);
  // The guest hears his own line as well, hence one more than was said before.
  const answer = heard()
    .slice(said + 1)
    .map(({ message }) => message);
  expect(answer).toContainEqual(expect.stringMatching(/No need to thank|It was nothing|You are welcome/));

  // He is asleep for over two hours but not away for days, so he misses the next minute and is
  // back within the day.
  const sleeper = townOf(1).find((person) => !person.daysAway && absence(person, now) > 2 * OneHour);
  // Asked for both ends of the minute, so that he does not leave just before he would answer.
  const awake = townOf(1).find((person) => absence(person, now + OneMinute) === 0 && absence(person, now) === 0);
  // The guest's own private lines come back to him too and are left out.
  const answered = () => heard().flatMap(({ type, from, to }) => (type === 3 && from !== userId ? [[from, to]] : []));
  for (const to of [sleeper?.id, awake?.id])
    await ask(route.sendChatMessage, { type: MessageType.private, message: 'A word with you', sub: 0, to });
  await pass(OneMinute);
  // The sleeper's answer is planned for when he wakes, so only one has come so far.
  expect(answered()).toEqual([[awake?.id, userId]]);
  await pass(OneDay);
  expect(answered()).toEqual([
    [awake?.id, userId],
    [sleeper?.id, userId],
  ]);
});

test('two ask a newcomer to be their friend, and friends send hearts; now and then somebody is lucky', async () => {
  const { ask, pass, pushes } = await enter('somebody new', 'zh', '3');
  // Covers both plans of meet, at one and at four minutes.
  await pass(10 * OneMinute);
  const applicants = (await ask(route.friendApplyList)).data as string[];
  expect([applicants.length, pushes.filter(({ friendApply }) => friendApply).length]).toEqual([2, 2]);
  await ask(route.friendYes, { ids: applicants });
  // A whole day is sure to cross the daily moment at which friends send their hearts.
  await pass(OneDay);
  expect(await ask(route.friendClaimHeart, { ids: null })).toMatchObject({ code: 0, reward: [[1005, 10]] });
  // Every twenty minutes makes 72 chances in a day; the bound stays far below that.
  expect(pushes.filter(({ broadcast }) => broadcast).length).toBeGreaterThan(20);
});

test('one of the realm calls for help with a box, which opens for whoever comes', async () => {
  const { ask, pass, calls, pushes } = await enter('midway', 'zh');
  // Goes minute by minute and stops at the first call, so that the box is still fresh when it is
  // visited.
  for (let i = 0; i < 41 && !calls().length; i++) await pass(OneMinute);
  // If nobody has called by then, taking the first entry apart throws and the test fails here.
  const [{ from, id }] = calls();
  const { result } = await ask(route.visitQuery, { tid: from, d: id });
  expect(Object.keys((result as { evts: object }).evts)).toContain(`${id}`);
  expect((await ask(route.visitOp, { tid: from, id, act: 1 })).code).toBe(0);
  await pass(6 * OneMinute);
  expect(pushes.flatMap(({ vistRm = [] }) => vistRm)).toContainEqual([from, id]);
  // Exactly one: the box must not pay its visitor twice.
  expect(pushes.filter(({ reward }) => reward)).toHaveLength(1);
});
