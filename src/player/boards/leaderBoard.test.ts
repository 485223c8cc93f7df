/*
 * Leader boards are driven here against a network that answers at once with whatever `reply`
 * holds, so a test sets `reply` before it asks. Requests for cards succeed at once too, without
 * fetching any. What a board puts off through `setCallLater` gathers in `later` and runs only when
 * a test runs it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { kuser } from '#framework/kuser';
import { network } from '#net/network';
import type { Answer, Reply } from '#net/reply';
import { logIn, logOut } from '../fakeLogin.ts';
import { dbUserBasic } from '../records/playerRecords.ts';
import { HeroLeaderBoard } from './heroLeaderBoard.ts';
import { LeaderBoard } from './leaderBoard.ts';

let reply: Reply;
let later: (() => unknown)[];
beforeEach(() => {
  // The spies come after the login, so nothing that logging in asks for is counted or lands in
  // `later`.
  logIn({ managers: { 'com.LeaderBoard': LeaderBoard } });
  later = [];
  vi.spyOn(kuser, 'setCallLater').mockImplementation((call: () => unknown) => void later.push(call));
  vi.spyOn(network, 'request').mockImplementation(((_route: string, _ask: object, answer: Answer) =>
    answer(reply)) as never);
  vi.spyOn(dbUserBasic, 'request').mockImplementation((_ids, _age, done) => void done({ code: 0 }));
});
afterEach(() => {
  vi.restoreAllMocks();
  logOut();
});

const first = { uid: '7', pos: 1, val: 42, worshipNum: 3 };
const own = { uid: 'fake', pos: 30, val: 12, worshipNum: 0 };

test('each entry has its board and its owner’s card when it is shown', () => {
  const { levelBoard } = kuser;
  // Copies, because `request` writes `board` and `user` into the entries themselves; the shared
  // constants would carry them into later tests.
  reply = { code: 0, top: [{ ...first }], mine: [{ ...own }] };
  const done = vi.fn();
  levelBoard.request(60, done);
  levelBoard.request(60, done);
  // Two calls within the 60 seconds still make two requests: the age does not spare the server.
  expect([done, network.request, dbUserBasic.request].map((call) => vi.mocked(call).mock.calls.length)).toEqual([
    2, 2, 2,
  ]);
  const added = { board: 'level', user: dbUserBasic.get('7') };
  expect(levelBoard.topLadders).toEqual([{ ...first, ...added }]);
  // `queryLadder` looks only among the player's own entries, so the owner of the first place is
  // not found.
  expect([levelBoard.queryLadder('fake')?.pos, levelBoard.queryLadder('7')]).toEqual([30, undefined]);
});

test('heroes stand on their board with the cards of their owners, each asked for once', () => {
  const board = new HeroLeaderBoard('heroPower');
  reply = {
    code: 0,
    top: ['7_630011', '8_1', '7_2'].map((uid, i) => ({ uid, pos: i + 1, val: 1 })),
    mine: [{ ...own, uid: 'fake_5' }],
  };
  board.request(0, vi.fn());
  // Four entries give 7, 8, 7 and fake; the second 7 falls out.
  expect(vi.mocked(dbUserBasic.request).mock.calls[0][0]).toEqual(['7', '8', 'fake']);
  expect(board.topLadders[0]).toMatchObject({ board: 'heroPower', user: dbUserBasic.get('7') });
  expect(board.queryLadder('fake')?.pos).toBe(30);
});

test('the dot asks for worship while somebody stands first who has not had it', () => {
  const { powerBoard } = kuser;
  // True before any answer, since a board takes `hasFirst` for granted until it knows better.
  const seen = [powerBoard.redot.value];
  const answered = (top: object[]) => {
    reply = { code: 0, top, mine: [] };
    powerBoard.requestRank(0, () => seen.push(powerBoard.redot.value));
  };
  answered([]);
  answered([first]);
  kuser.remote.receive({ 'worship.power': true });
  answered([first]);
  // An empty record replaces the whole of `worship`, so the mark for this board is gone and the
  // dot returns.
  kuser.remote.receive({ worship: {} });
  answered([first]);
  expect(seen).toEqual([true, false, true, false, true]);
});

test.each([
  ['level', 7],
  ['crossbattle', 0],
])('after a failure %s keeps its places, and calls back a little later', (key, code) => {
  const board = new LeaderBoard(key);
  reply = { code: 0, top: [first], mine: [own] };
  // `requestRank` adds no cards, so the entries stay equal to the bare `first`.
  board.requestRank(0, vi.fn());
  reply = { code: 7 };
  const done = vi.fn();
  board.request(0, done);
  expect(done).not.toHaveBeenCalled();
  for (const call of later) call();
  // The board changes the code in the reply object itself, which is why `reply.code` shows it: 7
  // stays for level and becomes 0 for crossbattle.
  expect([done.mock.calls.length, board.topLadders, reply.code]).toEqual([1, [first], code]);
});
