/*
 * Plays the chat panel on a fake screen against the real `Chat` model, from both sides: `hear`
 * pushes lines as if they had arrived, and `write` types one and taps send. What the panel asks of
 * the server is read from `screen.asked` and answered with `screen.answer`, so a test decides
 * whether a line was heard or lost. The player himself is `fake`; `other` and `third` are known
 * people at level 30. Each test begins with a new screen, while `hear` settles the layout so that
 * the rows can be read straight away.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { nameClass } from '#engine/registry';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import type { GuildModel, OwnGuild } from '#net/above';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { dbGuild, dbUserBasic, type GuildCard, type UserBasic } from '#player/records/playerRecords';
import { View } from '#ui/view';
import { Chat } from './chat.ts';
import './chatFriendIcon.ts';
import { PanelChat } from './panelChat.ts';
import {
  CHAT_CHANNEL,
  type Channel,
  type ChatRecord,
  SEEMS_SAID,
  SUB_CORPS_RECRUIT,
  SUB_HEROSTAGE,
  SUB_LOOKFOR,
  SUB_NORMAL,
} from './records.ts';
import './toggleTab.ts';
import { Widget1Chat } from './widget1Chat.ts';

const { SYSTEM, WORLD, LookFor, CORPS, PRIVATE } = CHAT_CHANNEL;

/**
 * A friend model that answers no to both checks and finishes requests at once, so neither affects
 * the chat here.
 */
class Friend {
  friendDict = {};
  isBlack = () => false;
  isFriend = () => false;
  requestFriend = (_age: number, done: () => void) => done();
}

/** `systemStore.PanelSystemStore` lies in another feature. */
class Store extends View {
  /**
   * Keeps the item it was opened for, which is how a test learns what the chat sent the player to
   * buy.
   */
  constructor(readonly item: number) {
    super({});
  }
}

let screen: FakeScreen;
beforeEach(async () => {
  nameClass('systemStore.PanelSystemStore', Store);
  screen = await FakeScreen.open({ level: 30 }, { 'chat.Chat': Chat, 'friend.Friend': Friend });
  // Names equal ids, so an expected text can name the person directly.
  for (const id of ['other', 'third']) dbUserBasic.setData(id, { userId: id, nickName: id, level: 30 } as UserBasic);
});
afterEach(() => {
  // One test fakes the date; undoing it here holds even when that test fails halfway.
  vi.useRealTimers();
  screen.close();
});

/**
 * An ordinary line of type 1 from `other`, said now. In these tests type 2 is the guild and type 3
 * is private, and `more` overrides any field.
 */
const line = (message: string, more: Partial<ChatRecord> = {}): ChatRecord => ({
  ...{ type: 1, message, sub: SUB_NORMAL, from: 'other', time: Date.now() },
  ...more,
});
const hear = (...records: ChatRecord[]) => {
  kuser.chat.onPush(records);
  screen.game.settle();
};
const open = (channel?: Channel, ...to: string[]) => screen.push(new PanelChat(channel, ...to));
const rows = (panel: PanelChat) => panel.lsMessage.rows as Widget1Chat[];
const write = (panel: PanelChat, text: string) => {
  panel.ti.text = text;
  screen.tap(panel.bnSend);
};

test('what somebody typed is shown as he typed it, and posts that lack what they tell of leave out the bubble', () => {
  const panel = open(WORLD);
  // Texts that look like a string key or a placeholder, and a very long one, must come out
  // untouched.
  const typed = ['@#item_1_name', '{0}', '{401|x} }}', 'x'.repeat(5000)];
  // Each of these posts comes once from somebody else and once from the player, since the two
  // sides have separate bubbles, and none carries the `param` it tells of.
  const bare = [SUB_CORPS_RECRUIT, SUB_HEROSTAGE].flatMap((sub) => [
    line('chatWelcome', { sub }),
    line('chatWelcome', { sub, from: 'fake' }),
  ]);
  hear(...typed.map((text) => line(text)), ...bare);
  const shown: (string | undefined)[] = [];
  // Rows exist only for what is in view, so each line is scrolled to and noted under its index. A
  // hidden bubble is noted as undefined.
  for (let i = 0; i < typed.length + bare.length; i++) {
    panel.lsMessage.scrollToRow(i);
    screen.game.settle();
    for (const { gpLeft, gpSaid, gpSaid2, lbText, itemIndex } of rows(panel)) {
      shown[itemIndex] = (gpLeft.visible ? gpSaid : gpSaid2).visible ? lbText.text : undefined;
    }
  }
  expect(shown).toEqual([...typed, ...bare.map(() => undefined)]);
});

test('a full channel has rows for what is in view only, and stays at its end', () => {
  // The channel keeps 30 lines, so the thirty below fill it and the next one pushes the oldest
  // out.
  changeRow('const', 'CHAT_SMS_RETAIN_NUM', { value: 30 });
  const panel = open(WORLD);
  hear(...Array.from({ length: 30 }, (_, i) => line(`${i}`)));
  const drawn = vi.spyOn(Widget1Chat.prototype, 'dataChanged');
  const { length } = rows(panel);
  expect(length).toBeLessThan(20);
  hear(line('new'));
  expect([rows(panel).at(-1)?.lbText.text, rows(panel).length]).toEqual(['new', length]);
  // One new line may redraw each row in view once, plus one more; redrawing the whole channel
  // would exceed this.
  expect(drawn.mock.calls.length).toBeLessThanOrEqual(length + 1);
  drawn.mockRestore();
});

test('who reads what was said before is told of new lines, and led to them', () => {
  const panel = open(WORLD);
  hear(...Array.from({ length: 30 }, (_, i) => line(`${i}`)));
  // Away from the end, new lines must not pull the reader down. Of the three that follow, `b` is
  // his own and is not counted as unread, hence 2.
  panel.scMessage.scrollV = 0;
  screen.game.settle();
  hear(line('a'), line('b', { from: 'fake' }), line('c'));
  expect([panel.gpNotRead.visible, kuser.chat.dsNotReadMessageNum.value]).toEqual([true, 2]);
  screen.tap(panel.gpNotRead);
  screen.game.settle();
  expect([panel.gpNotRead.visible, rows(panel).at(-1)?.lbText.text]).toEqual([false, 'c']);
});

// The columns are the reply's code, what stands in the field when the reply comes, and what is
// left there. A lost line returns to an empty field but never replaces something newly written.
test.each([
  ['lost', 104, '', 'hello'],
  ['lost while he wrote something else', 104, 'bye', 'bye'],
  ['heard', 0, '', ''],
  ['seemingly heard', SEEMS_SAID, '', ''],
])('a line that is %s', (_, code, meanwhile, left) => {
  const panel = open(WORLD);
  write(panel, ' hello');
  panel.ti.text = meanwhile;
  // The line is sent with its leading blank; only the comparison of the field below is trimmed.
  expect(screen.answer({ code })).toEqual([route.sendChatMessage, expect.objectContaining({ message: ' hello' })]);
  expect(panel.ti.text.trim()).toBe(left);
});

test('five lines in quick succession silence him for a while', () => {
  // Only the date is faked, so timers go on as usual and the pause can be skipped by moving the
  // clock.
  vi.useFakeTimers({ toFake: ['Date'] });
  const panel = open(WORLD);
  // The first five of the six go out and the sixth brings the toast. After 31 seconds a line is
  // sent again.
  for (let i = 0; i < 6; i++) write(panel, 'x');
  expect([screen.asked.length, screen.toasts().length]).toEqual([5, 1]);
  vi.setSystemTime(Date.now() + 31_000);
  write(panel, 'x');
  expect(screen.asked).toHaveLength(6);
});

test('what he lacks to be heard', () => {
  const panel = open(CORPS);
  expect([panel.tabIndex, screen.toasts().length]).toEqual([SYSTEM, 1]); // he is in no guild
  panel.onSelect(PRIVATE);
  write(panel, 'x');
  expect(screen.toasts()).toEqual([`${code.SELECT_CHAT_TO}`]);
  panel.onSelect(WORLD);
  write(panel, '  ');
  expect(screen.toasts()).toHaveLength(1);
  // So many free lines are used up that this one would cost a horn, and he has none. The store
  // opens for it, and the text stays in the field unsent.
  kuser.remote.receive({ useFreeChatWorld: 999 });
  write(panel, 'x');
  expect([screen.toasts().length, director.scene.findLastView(Store)?.item]).toEqual([1, def.ITEM_HORN]);
  expect([panel.ti.text, screen.asked]).toEqual(['x', []]);
});

test('the horns he has, once no line is free', () => {
  const panel = open(WORLD);
  const shown = (cnt: number) => {
    kuser.remote.receive({ 'inventory.1': { cid: def.ITEM_HORN, cnt } });
    return panel.lbHorn.text;
  };
  // Horns are shown only while they matter: not as long as lines are free, and not in a channel
  // such as `LookFor`. Counts above 99 are cut, so 99 reads x99 and 100 reads 99+.
  expect(panel.gpHorn.visible).toBe(false);
  kuser.remote.receive({ useFreeChatWorld: 999 });
  expect([panel.gpHorn.visible, shown(99), shown(100)]).toEqual([true, 'x99', '99+']);
  panel.onSelect(LookFor);
  expect(panel.gpHorn.visible).toBe(false);
});

test('private lines go to whom the card named, else to who spoke last, or whom he answers', () => {
  // Two private lines reach him while no panel is open, so both count as unread and `third` is the
  // last who spoke.
  hear(line('first', { type: 3, to: 'fake' }), line('second', { type: 3, to: 'fake', from: 'third' }));
  expect(kuser.chat.upPrivate.value).toBe(2);
  const to = (panel: PanelChat) => {
    write(panel, 'x');
    return screen.answer()[1];
  };
  // The event names no channel, yet the panel opens on the private one, and opening it clears the
  // count.
  dispatchEvent(def.OPEN_CHAT);
  screen.game.settle();
  const panel = director.scene.findLastView(PanelChat) as PanelChat;
  expect([panel.tabIndex, kuser.chat.upPrivate.value]).toEqual([PRIVATE, 0]);
  expect(to(panel)).toMatchObject({ to: 'third' });
  // Row 0 is the line from `other`, so replying to it overrides the last speaker.
  screen.tap(rows(panel)[0].bnReply);
  expect([panel.lbTo.text, to(panel)]).toEqual(['对 other 说', expect.objectContaining({ to: 'other' })]);
  expect(to(open(PRIVATE, 'third', 'third'))).toMatchObject({ type: 3, to: 'third' });
  // His own line counts too: the one he last wrote to becomes the partner, although `other` did
  // not speak last.
  hear(line('mine', { type: 3, from: 'fake', to: 'other' }));
  expect(to(open(PRIVATE))).toMatchObject({ to: 'other' });
});

test('a call for a visit leads there until it is over', () => {
  const panel = open(LookFor);
  // Two calls from `other` with ids 1 and 2, and one from `third` that also has id 1. This shows
  // that a call is known by caller and id together.
  hear(...[1, 2].map((id) => line('', { sub: SUB_LOOKFOR, id })), line('', { sub: SUB_LOOKFOR, id: 1, from: 'third' }));
  const offered = () => rows(panel).map(({ bnReply }) => bnReply.visible);
  expect(offered()).toEqual([true, true, true]);
  screen.tap(rows(panel)[0].bnReply);
  // Level 30 is below the 40 that a visit needs, so a toast says so and nothing is asked.
  expect([screen.asked, screen.toasts()]).toEqual([[], [`${code.LEVEL_OPEN} 40`]]);
  kuser.remote.receive({ level: 40 });
  // Two taps send one query only. The empty `evts` in the answer mean that the visit is over,
  // which takes the button from that row alone.
  for (let i = 0; i < 2; i++) screen.tap(rows(panel)[0].bnReply);
  expect(screen.answer({ result: { evts: {} } })).toEqual([route.visitQuery, { tid: 'other', d: 1 }]);
  expect([screen.asked, offered(), screen.toasts()]).toEqual([[], [false, true, true], [`${code.HAS_END}`]]);
  // Ends the second call of `other`; the one from `third` stays on offer.
  kuser.chat.setThingsComplete(['other', 2]);
  expect(offered()).toEqual([false, false, true]);
});

test('a call for help in the guild is marked as one', () => {
  kuser.remote.receive({ corps: { corpId: '4' } });
  const panel = open(CORPS);
  hear(line('', { type: 2, sub: SUB_HEROSTAGE }), line('x', { type: 2 }));
  // The button's text is read only where it shows, so the plain line gives false.
  expect(rows(panel).map(({ bnReply }) => bnReply.visible && bnReply.text)).toEqual(['支援', false]);
});

test('a guild that looks for members can be joined from its post, and members say what they are', () => {
  const apply = vi.fn();
  const members = { other: { pos: 1 } };
  Object.assign(kuser, { corps: { apply, cda: { icon: '1_1', members } } });
  kuser.remote.receive({ corps: { corpId: '4' } });
  const panel = open(WORLD);
  // Guild 5 has a card that lets members in by themselves, so its post offers to join. Nothing is
  // known of guild 6, so its post offers to apply.
  dbGuild.setData('5', { setting: { auto: true } } as GuildCard);
  const post = (corpId: string) => line('lbCorpsRecruitChatMessage', { sub: SUB_CORPS_RECRUIT, param: { corpId } });
  hear(post('5'), post('6'));
  expect(rows(panel).map(({ bnReply }) => bnReply.text)).toEqual(['加入', '申请']);
  screen.tap(rows(panel)[1].bnReply);
  expect(apply.mock.calls[0][0]).toBe('6');

  panel.onSelect(CORPS);
  // A member with a position, somebody who is not in the member list, and the system. Only the
  // first has a title, and only the last has the guild's sign.
  hear(line('x', { type: 2 }), line('x', { type: 2, from: 'third' }), {
    ...line(''),
    type: 2,
    message: 2,
    from: 'system',
  });
  const shown = rows(panel).map(({ lbPosition, gpGuild }) => [lbPosition.showing && lbPosition.text, gpGuild.showing]);
  expect(shown).toEqual([
    ['团长', false],
    [false, false],
    [false, true],
  ]);

  // the record of the guild may lack them
  const guild: OwnGuild = {};
  // The guild's record starts without members, and the query fills the same object before it calls
  // back. The title must then come out as it did above.
  const queryCorps: GuildModel['queryCorps'] = (_id, done) => done([Object.assign(guild, { members })]);
  Object.assign(kuser, { corps: { cda: guild, queryCorps } });
  hear(line('y', { type: 2 }));
  expect(rows(panel).at(-1)?.lbPosition.text).toBe('团长');
});
