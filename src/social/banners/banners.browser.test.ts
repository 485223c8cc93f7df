/*
 * Runs the real BroadCast and its banners on a fake screen, with a small chat in place of the real
 * one that only notes what it is given. Entries go in through onBroadCast or as the answer to a
 * history request. The tests then look at the banners on the top layer, the waiting list, the
 * chat's notes or the event sent for each accepted entry. Where the waiting list matters, a banner
 * is feigned to be under way, so that nothing leaves the list.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { query } from '#framework/query';
import { OneHour, OneSecond } from '#framework/time/serverTime';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import type { ChatRecord } from '../chat/records.ts';
import { BroadCast } from './broadCast.ts';
import type { Announcement } from './records.ts';
import { ScrollSceneNotice } from './scrollSceneNotice.ts';

let said: ChatRecord['message'][] = [];
class Chat {
  onPush(records: readonly ChatRecord[]): void {
    said.push(...records.map(({ message }) => message));
  }
}

let screen: FakeScreen;
// The name and the id are what marks an announcement as the player's own, and ten hours away is
// just enough for the history to be asked for. The last test relies on all three.
beforeEach(async () => {
  said = [];
  const managers = { 'chat.Chat': Chat, 'broadcast.BroadCast': BroadCast };
  screen = await FakeScreen.open(
    { level: 30, userId: 'me', nickName: 'Zilong', offline: { time: 10 * OneHour } },
    managers,
  );
});
afterEach(() => screen.close());

const shown = () =>
  director.top.children.filter((box) => box instanceof ScrollSceneNotice).map(({ lbText }) => lbText.text);

/** Waits in the queue behind one that is under way. */
function queued(...entries: Announcement[]): readonly Announcement[] {
  // With `playing` set, play() returns at once; otherwise the first entry would leave the list for
  // the screen. The list is not emptied, so a second call in one test adds to it.
  kuser.broadCast.playing = true;
  kuser.broadCast.onBroadCast(entries);
  return kuser.broadCast.broadCastList;
}

// The reference in the place of the name must stay as typed: a player's name is not looked up,
// even if it looks like an item.
test('one banner follows the other, and a logout takes them off', () => {
  kuser.broadCast.onBroadCast(['first', ['BroadVip', 'Yunchang', 3], ['BroadVip', '@#item_1_name', 5]]);
  const seen = new Set<string>();
  for (let i = 0; i < 3; i++) {
    const [words] = shown();
    seen.add(words);
    // Runs frames until the text changes; the limit ends the loop if a banner never leaves. After
    // three rounds the screen must be empty, since anything still shown would be added to the
    // expected three.
    for (let frame = 0; frame < 2000 && shown()[0] === words; frame++) screen.game.frames();
  }
  expect([...seen, ...shown()]).toEqual(['first', '恭迎Yunchang，至尊3级！', '恭迎@#item_1_name，至尊5级！']);
  kuser.broadCast.onBroadCast(['second', 'third']);
  // 'second' is on the screen and 'third' waits; neither may be seen after the logout.
  dispatchEvent(evtd.LOGOUT);
  expect(shown()).toEqual([]);
});

// The typed text goes everywhere, `stage` only to the chat and `vip` only to the banners. `lucky`
// is dropped because its row names another channel, and `unknown` because it has no row. Dropped
// ones send no event either.
test('the row of its text says where an announcement goes, and to whom', () => {
  const heard: unknown[] = [];
  addEventListener('onBroadCastEvt', (entry: unknown) => heard.push(entry));
  changeRow('str', 'BroadRecruit', { chn: 'elsewhere' });
  const stage = ['BroadStage', 'Yunchang', '12'] as const;
  const vip = ['BroadVip', 'Yunchang', 3] as const;
  const lucky = ['BroadRecruit', 'Yunchang', '@#item_1_name'] as const;
  const unknown = ['nothing', 1] as const;
  expect(queued('typed', stage, vip, lucky, unknown)).toEqual(['typed', vip]);
  expect([said, heard]).toEqual([
    ['typed', stage],
    ['typed', stage, vip],
  ]);
  // Now the channel fits, so the same entry passes and its item reference is replaced by the
  // item's name. The query is set back at once, to leave later tests alone.
  query.gchn = 'elsewhere';
  queued(lucky);
  query.gchn = '';
  expect(said.at(-1)).toEqual(['BroadRecruit', 'Yunchang', '金币']);
});

// The unknown hero and the tournament entry are refused one by one, without ending the loop over
// the batch. The hero that exists is replaced by his name.
test('one that names what is not there is dropped, and the rest of its batch comes', () => {
  const star = (hero: number): Announcement => ['BroadHeroStarUp', 'Yunchang', 5, hero];
  expect(queued(star(999_999), ['bcTournamentGradeUp1', 'x', 1, 1], star(heroNamed('zhaoyun')), 'rest')).toEqual([
    'rest',
    ['BroadHeroStarUp', 'Yunchang', 5, '赵云'],
  ]);
});

// Each row holds a name, the entries as they come in, and the order in which they must wait. In
// the third, 6 and 7 of the usual ones fall out, while 'a' and 'b' do not count towards the five.
test.each<[string, Announcement[], Announcement[]]>([
  [
    'what tells of the player comes before the rest',
    [['BroadRecruit', 'a', 'x'], ['BroadVip', 'a', 1], ['BroadRecruit', 'Zilong', 'x'], 'typed'],
    ['typed', ['BroadRecruit', 'Zilong', 'x'], ['BroadVip', 'a', 1], ['BroadRecruit', 'a', 'x']],
  ],
  [
    'the higher level of two comes last',
    [
      ['BroadVip', 'a', 9],
      ['BroadVip', 'Zilong', 10],
      ['BroadVip', 'b', 2],
    ],
    [
      ['BroadVip', 'b', 2],
      ['BroadVip', 'a', 9],
      ['BroadVip', 'Zilong', 10],
    ],
  ],
  [
    'of usual ones only five wait, and those above them all',
    ['a', 'b', ...[1, 2, 3, 4, 5, 6, 7].map((i): Announcement => ['BroadStage2', 'a', i])],
    ['a', 'b', ...[1, 2, 3, 4, 5].map((i): Announcement => ['BroadStage2', 'a', i])],
  ],
  [
    'urgent ones are never dropped',
    [1, 2, 3, 4, 5, 6, 7].map((i): Announcement => ['BroadVip', 'a', i]),
    [1, 2, 3, 4, 5, 6, 7].map((i): Announcement => ['BroadVip', 'a', i]),
  ],
])('%s', (_, entries, order) => {
  changeRow('str', 'BroadStage2', { ID: 'BroadStage2', TEXT: '{0}{1}' });
  expect(queued(...entries)).toEqual(order);
});

// The feature opens twice but may ask only once, so nothing is left to answer after the first
// reply. Of the three missed entries one names the player and one his id; only the other is
// queued.
test('who was away for long hears once what he has missed of a feature, but not of himself', () => {
  for (let i = 0; i < 2; i++) dispatchEvent('openDungeon');
  kuser.broadCast.playing = true;
  const others = ['BroadVip', 'Yunchang', 3] as const;
  const historyNotice = [{ msg: others }, { msg: ['BroadVip', 'Zilong', 4] }, { msg: ['BroadVip', 'x', 'me'] }];
  expect(screen.answer({ historyNotice })).toEqual([route.getHistoryNotice, { type: 'openDungeon' }]);
  expect([screen.asked, kuser.broadCast.broadCastList]).toEqual([[], [others]]);
  // One second short of ten hours. The other feature has not been opened before, so only the
  // shorter absence can keep it from asking.
  kuser.remote.receive({ 'offline.time': 10 * OneHour - OneSecond });
  dispatchEvent('openGladiator');
  expect(screen.asked).toEqual([]);
});
