/*
 * Drives the packets from the server's news to the notices, the panel and the red dot. beforeEach
 * starts a player with both activities running and catches the handler of the "zr" news, so a test
 * can push packets itself. Requests gather on the fake screen until a test answers them, and
 * frames are run by hand to let notices come and go. The clock is set as well, because the daily
 * packet depends on the hour of the device. The bare import at the end loads the daily activity's
 * module.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { lanternFeastIds } from '#content/tables/ids';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getServerTime, localTimeZone, OneHour, OneMinute, setServerTime } from '#framework/time/serverTime';
import { Inventory } from '#items/bag/inventory';
import { ToastReward3 } from '#items/rewards/toastReward';
import { network } from '#net/network';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { type IrRedPacketLog, PanelRedPacket } from './panelRedPacket.ts';
import { type PacketNews, type ToldPacket, ZoneRedPacketState } from './records.ts';
import { WidgetZoneRedPacket } from './widgetZoneRedPacket.ts';
import { ZoneRedPacket } from './zoneRedPacket.ts';
import './redPacketDailyClaim.ts';

const { packets: id, hours } = lanternFeastIds;
const { canClaim, claimed, noExist } = ZoneRedPacketState;
/**
 * The player's id, as it appears in the `cu` of a packet once he has a share.
 */
const ME = '77';
/**
 * Frames to run before the query of the login is answered.
 */
const FALLS = 100;

let screen: FakeScreen;
let activity: ZoneRedPacket;

/**
 * By default nobody has a share and the packet lasts another hour, counted from the clock at the
 * time of the call.
 */
const told = (cu: string[] = [], ts = getServerTime() + OneHour): ToldPacket => ({ id: 1, n: '云中客', t: 3, cu, ts });
let push: (news: PacketNews) => void;

/** An hour of the device's day, wherever the server stands. */
const at = (hour: number, zone = 0) =>
  setServerTime(Date.UTC(2027, 0, 5) + hour * OneHour + localTimeZone * OneMinute, zone);

beforeEach(async () => {
  at(10, localTimeZone); // the realm gives nothing yet
  // The spy has to be in place before the screen opens, because the handler is looked up among the
  // calls made by then.
  const handlers = vi.spyOn(network, 'setPostHandler');
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  const running = { b: 1, e: -1 };
  screen = await FakeScreen.open({ userId: ME, activity: { [id]: running, [hours]: running } }, managers);
  activity = kuser.activityMan.getActivity(id) as ZoneRedPacket;
  // Guards the cast above: a plain activity under this id would fail here and not somewhere in a
  // test.
  expect(activity).toBeInstanceOf(ZoneRedPacket);
  push = handlers.mock.calls.find(([field]) => field === 'zr')?.[1] as typeof push;
});
// Puts the real clock back, since at() changes it for the whole module.
afterEach(() => {
  screen.close();
  setServerTime(Date.now(), localTimeZone);
});

const notices = () => {
  screen.game.settle();
  return director.scene.findViews(WidgetZoneRedPacket);
};
const notes = () => director.scene.findViews(ToastReward3).length;
/**
 * Key and state in the order of the list, so the tests check the sorting too.
 */
const states = () => activity.upList.value.map(({ key, state }) => [key, state]);
const claimOf = (key: string) => [route.claimActivity, { actId: id, args: { act: 'claim', key } }];
const share = { reward: [[itemIds.ITEM_DIAMOND, 3]] };

test('the login asks for the list; whoever has a share has claimed, also of an empty one', () => {
  screen.game.frames(FALLS);
  // Packet 1 is full but ME is in it: claimed. Packet 2 is full without him: gone. Packet 3 has
  // two of three shares left: open. Packet 4 has a share left, but its time ended long ago: gone.
  const act = { 1: told(['1', '2', ME]), 2: told(['1', '2', '3']), 3: told(['1']), 4: told([], 1) };
  expect(screen.answer({ act })).toEqual([route.claimActivity, { actId: id, args: { act: 'query' } }]);
  expect(states()).toEqual([
    ['3', canClaim],
    ['1', claimed],
    ['4', noExist],
    ['2', noExist],
  ]);
  expect(kuser.redot[`activity-${id}`]?.value).toBe(1);
  // The dot needs a packet that is open and a claim that is left. Packet 3 is still open, but the
  // limit is used up.
  kuser.remote.receive({ [`activity.${id}.record`]: { claimTimes: activity.maxTimes } });
  expect(kuser.redot[`activity-${id}`]?.value).toBe(0);
});

test('packets fall one after the other, for three seconds each', () => {
  push(['new', '1', told()]);
  push(['new', '2', told()]);
  const seen: number[] = [];
  for (let i = 0; i < 20; i++) seen.push(notices().length); // 0.4 seconds each
  // No sample sees two notices at once. The first empty one comes after index 12, so at least 13
  // samples, about 5.2 seconds, show a notice: more than the three seconds of a single packet. At
  // the end the queue is empty.
  expect([Math.max(...seen), seen.indexOf(0) > 12, seen.at(-1), activity.showList]).toEqual([1, true, 0, []]);
});

test('a share that is caught from the notice shows in the open list at once', () => {
  const panel = screen.push(new PanelRedPacket(activity));
  push(['new', '1', told()]);
  const [notice] = notices();
  screen.game.frames(20);
  const [row] = panel.lsItem.rows as IrRedPacketLog[];
  expect(row.btnClaim.visible).toBe(true);
  // Two taps on the notice and one on the row of the same packet make one request and one reward
  // note.
  screen.tap(notice.btnClaim);
  screen.tap(notice.btnClaim);
  screen.tap(row.btnClaim);
  expect([screen.answer(share), screen.asked, notes()]).toEqual([claimOf('1'), [], 1]);
  screen.tap(notice.btnClaim); // it fades
  expect([row.btnClaim.visible, row.imgClaimed.visible, screen.toasts()]).toEqual([false, true, []]);
  expect(screen.asked).toEqual([]);
  // News that the packet is empty must not turn a claimed one into a lost one.
  push(['empty', '1']);
  expect(states()).toEqual([['1', claimed]]);
});

test('a notice that has gone meanwhile still brings its share', () => {
  push(['new', '1', told()]);
  const [notice] = notices();
  screen.game.frames(20);
  screen.tap(notice.btnClaim);
  // The notice fades while the request is still open; the answer then has to show the reward
  // without it.
  screen.game.frames(200);
  expect(notices()).toEqual([]);
  screen.answer(share);
  expect(notes()).toBe(1);
});

test('only the server says that a packet is gone', () => {
  push(['new', '1', told()]);
  push(['new', '2', told()]);
  // Keys that look like integers are listed in ascending order, so `first` is packet 1.
  const [first, second] = Object.values(activity.datas);
  activity.claim(first);
  screen.answer({ code: code.NETWORK_CLOSED });
  activity.claim(second);
  screen.answer({ code: code.SOLD_OUT });
  // A cut line says nothing about the packet, so it stays open for another try. SOLD_OUT comes
  // from the server and closes it.
  expect([first.state, second.state, screen.toasts().length]).toEqual([canClaim, noExist, 1]);
  push(['empty', '1']);
  expect(first.state).toBe(noExist);
});

test('with the session the packets that wait are gone, and so is what has not been asked', () => {
  for (const key of ['1', '2', '3']) push(['new', key, told()]);
  expect(notices()).toHaveLength(1);
  // One packet is shown and two wait. After this none may appear, and no query may go out, though
  // enough frames pass for both.
  kuser.activityMan.destroy();
  screen.game.frames(200);
  expect([notices(), screen.asked]).toEqual([[], []]);
});

test('the realm gives at its hours', () => {
  const { subActivity } = activity;
  // Sets the clock and runs the timer's work by hand, so the test need not wait for the hour.
  const look = (hour: number) => {
    at(hour);
    subActivity?.onTimer();
    return subActivity?.currentIndex.value;
  };
  // The beginning of a range belongs to it and the end does not: 12 gives index 0, 14 gives -1, 18
  // gives 1, 20 gives -1.
  expect([11.99, 12, 13.5, 14, 18, 20].map(look)).toEqual([-1, 0, 0, -1, 1, -1]);
  const panel = screen.push(new PanelRedPacket(activity));
  // It is 20 here, and no range begins later in the day, so the text names the first one.
  expect([panel.btnClaim.visible, panel.lbNextTime.text]).toEqual([false, '下次开启：12:00-14:00']);
  look(19);
  // Drops what was asked so far, so that just the taps below are counted.
  screen.asked.length = 0;
  screen.tap(panel.btnClaim);
  screen.tap(panel.btnClaim);
  // Claims are kept by the index of the range, so 1 is the second one, which is open at 19.
  kuser.remote.receive({ [`activity.${hours}.record`]: { claim: { 1: 1 } } });
  expect([screen.answer(), screen.asked]).toEqual([[route.claimActivity, { actId: hours }], []]);
  expect([panel.btnClaim.visible, panel.btnClaim.enabled, subActivity?.up2.value]).toEqual([true, false, 0]);
  const rows = panel.lsDaily.rows as unknown as { imgClaim: { visible: boolean }; imgPass: { visible: boolean } }[];
  // At 19 the first range is over and unclaimed, so it is marked as missed; the second is claimed.
  expect(rows.map(({ imgClaim, imgPass }) => [imgClaim.visible, imgPass.visible])).toEqual([
    [false, true],
    [true, false],
  ]);
});
