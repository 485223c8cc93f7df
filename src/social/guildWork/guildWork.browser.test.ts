/*
 * Drives the guild panels through a fake screen: the tests tap, let frames pass, and read in
 * screen.asked what the client wants to send. The guild variable plays the server's copy; a change
 * to it reaches the client only when answerQueries replies to a queryCorp request or a test pushes
 * it. Each test starts from a fresh screen and guild, and closes the screen afterwards. Several
 * tests tap twice in a row to prove that one request goes out.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { duel } from '#battle/fakeDuel';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay, OneHour, OneSecond } from '#framework/time/serverTime';
import { Inventory } from '#items/bag/inventory';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { dbUserBasic } from '#player/records/playerRecords';
import { Corps } from '../guild/corps.ts';
import type { GuessBag, GuildRecord, RedPacket } from '../guild/records.ts';
import { PanelImpeachConfirm, PanelImpeachVote } from './impeachment.ts';
import { PanelCorpsLuckybagFail } from './luckybagResults.ts';
import { PanelCorpsDonate, progressAlong } from './panelCorpsDonate.ts';
import { PanelCorpsDungeon2 } from './panelCorpsDungeon2.ts';
import { PanelCorpsLuckybag } from './panelCorpsLuckybag.ts';
import { linesOf, Outcome } from './panelCorpsRedPacketLog.ts';
import { guessesOf } from './panelQuizLog.ts';
import type { WidgetQuizNumber } from './wheel.ts';
import { WidgetRedPacket } from './widgetRedPacket.ts';

let screen: FakeScreen;
let guild: GuildRecord;
const me = '7';
const { ITEM_DIAMOND, ITEM_GOLD } = itemIds;

/**
 * The default offlineTime is read at each call, so a member made without one was here just now.
 */
const member = (pos: number, offlineTime = getServerTime()) => ({
  ...{ pos, offlineTime, contri: 0, nickName: `${pos}`, power: 1, joinTime: 0 },
});

// The screen opens first, then the guild is built, and only then does corpId arrive, since the
// client's queries about it are answered from that guild. User cards are answered on the spot by
// the spy, so they put no requests of their own into screen.asked.
beforeEach(async () => {
  const managers = { 'inventory.Inventory': Inventory, 'corps.Corps': Corps };
  const inventory = { 1: { cid: ITEM_GOLD, cnt: 1e6 }, 2: { cid: ITEM_DIAMOND, cnt: 500 } };
  screen = await FakeScreen.open({ userId: me, level: 42, vip: 3, inventory }, managers);
  vi.spyOn(dbUserBasic, 'request').mockImplementation((_ids, _age, done) => done({ code: 0 }));
  // Boss 1 is beaten, boss 2 half beaten and boss 3 untouched; the dungeon test relies on this to
  // start at boss 2.
  guild = {
    ...{ cid: '5', name: '桃园', icon: '1_2', level: 3, exp: 0, todayLevel: 3, buildExp: 100, todayContri: {} },
    ...{ members: { 1: member(1), [me]: member(4) }, guess: [], tanhe: {}, packets: {}, apply: {}, log: [], txt: '' },
    ...{ memberCount: 2, leaderName: '', totalPower: 1 },
    setting: { auto: false, applyLv: 20, declaration: '', notice: '' },
    dungeon: { 1: { hp: 0, hpMax: 100 }, 2: { hp: 50, hpMax: 100 }, 3: { hp: 100, hpMax: 100 } },
  };
  kuser.remote.receive({ corps: { corpId: '5' } });
  answerQueries();
});
afterEach(() => screen.close());

/** What the client asks of the guild by itself. */
function answerQueries(): void {
  // Only queries at the head of the queue are answered; the loop stops at the first other request,
  // which the test must answer itself. The clone keeps the client from sharing objects with the
  // server's copy, so later changes to guild stay unseen until the next query.
  while (screen.asked[0]?.[0] === route.queryCorp) screen.answer({ corps: [structuredClone(guild)] });
}
/**
 * Drops the callback that each entry carries as its third element, so that route and payload can
 * be compared plainly.
 */
const asked = () => screen.asked.map(([to, payload]) => [to, payload]);

test('the bar fills from box to box', () => {
  const [marks, places] = [
    [40, 80],
    [0.2, 0.8],
  ];
  // Between marks the share grows evenly: 20 is half of 40 and gives half of 0.2, 60 lies midway
  // between the marks and gives 0.5, and 79 gives 0.2 + 0.6 * 39 / 40 = 0.785. From the last mark
  // on the bar is full, so 80 and 900 both give 1.
  const shares = [0, 20, 40, 60, 79, 80, 900].map((value) => Number(progressAlong(value, marks, places).toFixed(3)));
  expect(shares).toEqual([0, 0.1, 0.2, 0.5, 0.785, 1, 1]);
});

test('a double tap donates once, and then nothing more today', () => {
  const panel = screen.push(new PanelCorpsDonate());
  answerQueries();
  expect([panel.imDot1.visible, panel.imDot2.visible, panel.imDot3.visible]).toEqual([true, true, false]);
  screen.tap(panel.gp3);
  expect([screen.toasts().length, asked()]).toEqual([1, []]);
  screen.tap(panel.gp2);
  screen.tap(panel.gp2);
  expect(asked()).toEqual([[route.buildCorps, { id: 2 }]]);
  // A refusal releases the donation: the next tap may send again, and nothing counts as donated.
  screen.asked[0][2]({ code: 1 });
  screen.asked = [];
  screen.tap(panel.gp1);
  // The new state arrives before the answer to the request. The request was queued before that, so
  // it is still the first entry and is taken out by hand, ahead of any query the news has set off.
  kuser.remote.receive({ 'corps.build': { id: 1 } });
  const [build] = screen.asked.splice(0, 1);
  build[2]({ code: 0, corpChange: { radio: 2 } } as never);
  expect([panel.imD1.visible, panel.gpC1.visible, screen.toasts().length]).toEqual([true, false, 1]);
  answerQueries();
  screen.tap(panel.gp1);
  expect([screen.toasts().length, asked()]).toEqual([1, []]);
  // Box 1 can be opened because buildExp is 100; two taps make one claim.
  screen.tap(panel.gpBox1);
  screen.tap(panel.gpBox1);
  expect(asked()).toEqual([[route.claimCorpBuildReward, { id: 1 }]]);
});

/**
 * By default a packet from member 1 that runs for another hour, with one share left and nobody
 * served. Fields in more replace the defaults whole.
 */
const packet = (type: number, more: Partial<RedPacket> = {}): RedPacket => ({
  ...{ uid: '1', type, endTime: getServerTime() + OneHour, rewards: [[[ITEM_DIAMOND, 1]]], claims: {} },
  ...more,
});

test('packets that wait are grabbed one after the other, those that are gone are passed over', () => {
  // Only 1 and 4 can be grabbed: 2 already holds a claim of this player and 3 has no shares left.
  // Hence the widget counts 2.
  guild.packets = {
    1: packet(2),
    2: packet(3, { claims: { [me]: [[ITEM_DIAMOND, 1]] } }),
    3: packet(2, { rewards: [] }),
    4: packet(3),
  };
  kuser.corps.updateMyCorps();
  answerQueries();
  const widget = screen.push(new WidgetRedPacket());
  screen.game.frames(120);
  expect(widget.lbNumber.text).toBe('2');
  // Packet 1 runs out on the server while the client still shows it. The tap asks for the guild
  // anew before it grabs, so the request names packet 4, and the waiting list is empty even before
  // that request is answered.
  guild.packets[1] = packet(2, { endTime: getServerTime() - 1 });
  screen.tap(widget.gpOut);
  answerQueries();
  expect([asked(), kuser.corps.packets.value]).toEqual([[[route.robPackets, { rid: '4' }]], []]);
});

test('the ledger leaves out what can still be grabbed, until the last small packet of the day', () => {
  const own = { [me]: [[ITEM_DIAMOND, 1]] } as RedPacket['claims'];
  const over = { endTime: getServerTime() - 1 };
  const small = packet(2, { claims: own });
  // Packets 1, 9 and 10 are claimed and count as grabbed; 3 and 12 have run out unclaimed and give
  // noTime. Of the two still open, 2 and 11, one is told as missed and the other left out, which
  // makes six lines from seven packets.
  const packets = {
    1: small,
    2: packet(2),
    3: packet(3, over),
    10: small,
    9: small,
    11: packet(3),
    12: packet(2, over),
  };
  const { grabbed, missed, noTime } = Outcome;
  const outcomes = linesOf(packets, me, getServerTime()).map(({ claimType }) => claimType);
  // Both sides are sorted, so this checks which outcomes occur and how often, not their order.
  expect(outcomes.sort()).toEqual([grabbed, grabbed, grabbed, missed, noTime, noTime].sort());
});

/**
 * Nothing selected becomes -1, while the digit 0 is kept, which a test for truth would lose.
 */
const digits = (panel: PanelCorpsLuckybag) =>
  [panel.lsLeft, panel.lsRight].map((list) => (list.selectedItem as WidgetQuizNumber['data']) ?? -1);

test('the number that is lit is the one that is sent, and a wrong one narrows the bag down', () => {
  const bag = (range: GuessBag['range']): GuessBag => ({ range, log: [] });
  // The last bag is the current one. For 37 to 52 the left wheel offers 3 to 5, and the start is
  // 44, the middle rounded down. The null at either end lets the first and last digit reach the
  // centre.
  guild.guess = [bag([7, 7]), bag([37, 52])];
  kuser.corps.updateMyCorps();
  answerQueries();
  const panel = screen.push(new PanelCorpsLuckybag());
  answerQueries();
  expect([panel.lsLeft.items, digits(panel), panel.bnClaim.enabled]).toEqual([[null, 3, 4, 5, null], [4, 4], true]);
  // Rows are 60 high, so 110 settles on 120, the third digit. With 5 on the left only 50, 51 and
  // 52 remain, so the right wheel is refilled and falls from 4 to 0. Back at 3 it offers 7 to 9,
  // for 37 to 39.
  panel.scLeft.scrollV = 110;
  panel.scLeft.emit('scrollEnd');
  screen.game.frames(30);
  expect([panel.lsRight.items, digits(panel), panel.scLeft.scrollV]).toEqual([[null, 0, 1, 2, null], [5, 0], 120]);
  panel.scLeft.scrollV = 0;
  panel.scLeft.emit('scrollEnd');
  screen.game.frames(30);
  expect([panel.lsRight.items, digits(panel)]).toEqual([
    [null, 7, 8, 9, null],
    [3, 7],
  ]);
  screen.asked = []; // that he has been shown how to turn the wheels
  screen.tap(panel.bnQuiz);
  screen.tap(panel.bnQuiz);
  expect(asked()).toEqual([[route.guessCorpResult, { num: 37 }]]);
  guild.guess = [bag([7, 7]), bag([38, 52])];
  screen.answer({ guessResult: 1 });
  answerQueries();
  expect([panel.min, !!director.scene.findLastView(PanelCorpsLuckybagFail)]).toEqual([38, true]);
});

test('each guess tells what was known after it', () => {
  // The third value is 0 for a hit and 1 for a miss. 13 was too low, so the range starts at 14; 21
  // was too high, so it ends at 20; the hit on 17 leaves it as it was.
  const log = [
    ['1', 13, 1],
    ['2', 21, 1],
    ['3', 17, 0],
  ] as const;
  const lines = guessesOf({ range: [14, 20], log }, 1).map(({ low, high, isRight }) => [low, high, isRight]);
  expect(lines).toEqual([
    [14, 30, false],
    [14, 20, false],
    [14, 20, true],
  ]);
});

test('only a leader who has been away for long is voted on; the vote closes when its time is over', () => {
  // The leader was here a moment ago, so the panel closes itself and leaves the rules on top.
  const confirm = screen.push(new PanelImpeachConfirm());
  expect([confirm.destroyed, director.getTopView()?.config.skin]).toEqual([true, 'PanelRule']);
  // Two days are just enough for the limit of 48 hours, as only a shorter silence is turned away.
  guild.members[1] = member(1, getServerTime() - 2 * OneDay);
  // Of 11 active members 0.3 must agree, 3.3 rounded up to 4; with one vote in favour that reads
  // 1/4.
  guild.tanhe = { endTime: getServerTime() + 3 * OneSecond, vote: { 1: true, 2: false }, need: 11, nextLeaderId: me };
  kuser.corps.updateMyCorps();
  answerQueries();
  expect(screen.push(new PanelImpeachConfirm()).destroyed).toBe(false);
  const vote = screen.push(new PanelImpeachVote());
  expect([vote.lbAgreeNum.text, vote.bnImpeach.visible]).toEqual(['1/4', true]);
  // His own no leaves the count at 1 but still hides the buttons, for a no is a vote too.
  kuser.corps.onPush({ tanhe: { ...guild.tanhe, vote: { [me]: false, 1: true } } });
  expect([vote.lbAgreeNum.text, vote.bnImpeach.visible, vote.lbVoted.visible]).toEqual(['1/4', false, true]);
  // Five seconds of frames outlast the three that the vote had left; the panel then asks for the
  // guild once and closes.
  screen.game.frames(60 * 5);
  expect([vote.destroyed, asked().length]).toEqual([true, 1]);
});

test('a boss whom others kill meanwhile gives way to his chest; a fight is asked for once', () => {
  const panel = screen.push(new PanelCorpsDungeon2());
  answerQueries();
  screen.answer({ hpMax: 100, dmRank: [{ uid: '1', dm: 12.34 }] });
  expect([panel.bossId, panel.bnFight.visible, panel.imDotLeft.visible]).toEqual([2, true, true]);
  expect([panel.lbDamage1.text, panel.lbDamage2.visible]).toEqual(['12.3%', false]);
  // The server's copy must change before the push, since the query answered next would otherwise
  // bring the boss back to life.
  guild.dungeon[2] = { hp: 0, hpMax: 100, topKiller: '1' };
  panel.onPushUpdate({ id: 2, hp: 0, hpMax: 100, dmRank: [] });
  answerQueries();
  expect([panel.bnFight.visible, panel.bnClaim.visible]).toEqual([false, true]);
  screen.tap(panel.bnRight);
  // Forgets what moving to boss 3 has asked for, so that only the fight is counted below.
  screen.asked = [];
  expect([panel.bossId, panel.bnFight.visible, panel.bnRight.visible]).toEqual([3, true, false]);
  // Keeps the battle scene from really opening; the test only needs to know that it was called for
  // once.
  const change = vi.spyOn(director, 'changeScene').mockImplementation(() => {});
  screen.tap(panel.bnFight);
  screen.tap(panel.bnFight);
  expect(asked()).toEqual([[route.corpsDungeonBattle, { id: 3 }]]);
  screen.answer({ battle: duel(), damage: 5, reward: [[ITEM_GOLD, 1]] } as never);
  expect([change.mock.calls.length, panel.destroyed]).toEqual([1, true]);
});
