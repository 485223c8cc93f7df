/*
 * Runs the league's manager and panels on a fake screen with a fake server. Each test starts from
 * a fresh player whose league record is small and known. Changes of the record come in through
 * kuser.remote.receive, and pushes through the handlers caught in a map. Time passes by frames,
 * and requests are read from what the screen was asked. The first three tests check the manager's
 * numbers, the others the panels, the requests and the question to a friend.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay, OneMinute } from '#framework/time/serverTime';
import { modelManagers } from '#hero/fakeHeroes';
import { network } from '#net/network';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { dbUserBasic } from '#player/records/playerRecords';
import { readyAccounts } from '#server/accounts/ready';
import { PanelAlert } from '#ui/messages/alert';
import type { View } from '#ui/view';
import { HegemonyAreaManager } from './hegemonyAreaManager.ts';
import { PanelHegemonyArea } from './panelHegemonyArea.ts';
import { PanelHegemonyMatch } from './panelHegemonyMatch.ts';
import { type LeagueRecord, PRIVILEGE_CARD_ID } from './records.ts';

const FRIEND = '100002';
/**
 * Waits are given in these: 4 * SECOND runs 200 frames.
 */
const SECOND = 50; // frames
let screen: FakeScreen;
/**
 * Handlers by the name of their push, so that a test can call one as if the server had sent it.
 */
const pushes = new Map<string, (value: unknown) => unknown>();

/**
 * A season with a day left and 100 points in the first land. What a test passes in is spread last
 * and wins.
 */
const league = (more: Partial<LeagueRecord> = {}): LeagueRecord => ({
  ...{ area: 1, season: 1, score: 100, topScore: 100, endTime: Date.now() + OneDay, boxDict: {}, buyDict: {} },
  ...{ scoreClaimedFree: {}, scoreClaimedPay: {}, ...more },
});

beforeEach(async () => {
  // The spy has to stand before the screen opens, because the manager registers its handler for
  // invitations in the constructor.
  vi.spyOn(network, 'setPostHandler').mockImplementation((field, handler, self) => {
    pushes.set(field, (value) => handler.call(self, value as never));
  });
  const { document } = readyAccounts(Date.now()).midway;
  screen = await FakeScreen.open(
    { ...document, card: {}, hegemony: league() },
    { ...modelManagers, 'hegemonyArea.HegemonyAreaManager': HegemonyAreaManager },
  );
  // The friend's name is put in beforehand, as the messages show it.
  dbUserBasic.setData(FRIEND, { userId: FRIEND, nickName: '江东富甲', level: 99 });
});
afterEach(() => {
  pushes.clear();
  dbUserBasic.clear();
  screen.close();
});

const manager = () => kuser.hegemonyAreaManager;
const viewsOf = <V extends View>(Class: new (...args: never[]) => V): V[] => [...director.scene.findViews(Class)];
const routes = () => screen.asked.map(([asked]) => asked);

test('the way since his last visit: a victory moves it, a step or a land opens the track, a new season does neither', () => {
  // Turns the fields into paths such as hegemony.score, lets them arrive together, and returns
  // what the manager then tells.
  const change = (to: Partial<LeagueRecord>) => {
    const paths = Object.entries(to).map(([name, value]) => [`hegemony.${name}`, value]);
    kuser.remote.receive(Object.fromEntries(paths));
    return [manager().scores, manager().areas, manager().openReward];
  };
  expect([manager().scores, manager().openReward]).toEqual([[100], false]);
  // From 100 to 110 no step is passed, so the pair moves but the track stays shut. The next
  // change, to 140, passes one.
  expect(change({ score: 110, topScore: 110 })).toEqual([[110, 100], [1, 1], false]);
  expect(change({ score: 140, topScore: 140 })).toEqual([[140, 110], [1, 1], true]);
  manager().clearOpenReward();
  expect(change({ score: 250, topScore: 250, area: 2 })).toEqual([[250, 140], [2, 1], true]);
  manager().clearOpenReward();
  // A later end of the season marks a new one: both pairs begin with equal values, so there is no
  // way to show, and the jump to land 8 opens nothing.
  expect(change({ score: 5600, area: 8, endTime: Date.now() + 29 * OneDay })).toEqual([[5600, 5600], [8, 8], false]);
});

test('a reached step counts once, and once more while the card runs', () => {
  expect(manager().upScore.value).toBe(1);
  kuser.remote.receive({ [`card.${PRIVILEGE_CARD_ID}`]: { endTime: getServerTime() + OneDay } });
  // One reached step has a free and a paid gift, hence 2. The offer's dot is out because the card
  // runs. The free claim below leaves the paid gift, so 1.
  expect([manager().dsRich.value, manager().upScore.value, manager().upPrivilege.value]).toEqual([true, 2, 0]);
  kuser.remote.receive({ 'hegemony.scoreClaimedFree': { '0_1_1': 1 } });
  expect(manager().upScore.value).toBe(1);
});

test('boxes that are ready are counted, and the next one is seen as soon as its time has come', () => {
  const now = getServerTime();
  // Without an argument the box has no time at all, like one whose unlocking has not begun.
  const box = (time?: number) => ({ box: 1, area: 1, season: 0, ...(time && { time }) });
  const boxDict = { 1: box(now - 5), 2: box(now + 3000), 3: box(now + OneMinute), 4: box() };
  kuser.remote.receive({ 'hegemony.boxDict': boxDict });
  // Box 1 was ready 5 ms ago; of boxes 2 and 3 the second comes sooner; box 4 has no time and
  // counts in neither number.
  expect([manager().upBox.value, manager().unlockBoxIdx]).toEqual([1, 2]);
  screen.game.frames(4 * SECOND);
  // The clock now stands 1 ms past box 2, so boxes 1 and 2 are ready and 3 is next.
  vi.spyOn(Date, 'now').mockReturnValue(now + 3001);
  manager().updateUnlockBox();
  expect([manager().upBox.value, manager().unlockBoxIdx]).toEqual([2, 3]);
});

test('as its season ends the league closes, also when the next one is known already', () => {
  const now = getServerTime();
  kuser.remote.receive({ 'hegemony.area': 8, 'hegemony.score': 5600, 'hegemony.endTime': now + 3000 });
  const open = screen.push(new PanelHegemonyArea());
  expect([open.gpTime.visible, open.destroyed]).toEqual([true, false]);
  // The new end arrives before the old one has passed. Five seconds go beyond the old end of
  // three, and the panel must close although the record now says 28 days.
  kuser.remote.receive({ 'hegemony.endTime': now + 28 * OneDay });
  screen.game.frames(5 * SECOND);
  expect(open.destroyed).toBe(true);
});

test('who looks for an opponent may leave until the fight is asked for, and again after a refusal', () => {
  const left = screen.push(new PanelHegemonyMatch());
  screen.tap(left.bnCancel);
  // Eleven seconds are enough for the challenge to go out, as the second panel shows; here the
  // cancel came first, so nothing may be asked.
  screen.game.frames(11 * SECOND);
  expect(routes()).toEqual([]);

  const { bnCancel } = screen.push(new PanelHegemonyMatch());
  screen.game.frames(11 * SECOND);
  expect([routes(), bnCancel.visible]).toEqual([[route.hegemonyChallenge], false]);
  // The button was hidden when the fight was asked for; a failed answer has to bring it back, or
  // he could not leave.
  screen.answer({ code: code.FAIL });
  expect(bnCancel.visible).toBe(true);
});

test('a friend who is called declines, or does not answer; who comes in the last moment is welcome', () => {
  const call = () => screen.push(new PanelHegemonyMatch(FRIEND));
  const declined = call();
  // The friend declines: a message names him and the panel closes without a request of its own.
  pushes.get('hegemonyTeamCancel')?.(1);
  screen.game.settle();
  expect([screen.toasts(), declined.destroyed, routes()]).toEqual([['21952 江东富甲'], true, []]);

  call();
  // After 31 seconds without an answer the call is taken back and a question appears. The push of
  // the battle that follows still counts: the question goes and the battle is fetched.
  screen.game.frames(31 * SECOND);
  expect([routes(), viewsOf(PanelAlert).length]).toEqual([[route.hegemonyTeamCancel], 1]);
  pushes.get('hegemonyBattle')?.(1);
  screen.game.settle();
  expect([routes().at(-1), viewsOf(PanelAlert).length]).toEqual([route.hegemonyBattle, 0]);
});

test('he is asked when a friend calls, and not when nobody else is in the pair', () => {
  // The record is handed over at once, so the question does not wait for a server.
  const request = vi.spyOn(dbUserBasic, 'request').mockImplementation((_keys, _age, done) => done({} as never));
  const invite = (uids: string[]) => pushes.get('hegemonyTeamInvite')?.({ id: '3', time: 7, uids });
  // The only id is the player's own, so not even a record is asked for.
  invite(['100001']);
  screen.game.settle();
  expect([viewsOf(PanelAlert).length, request.mock.calls.length]).toEqual([0, 0]);
  invite([FRIEND, '100001']);
  screen.game.settle();
  const [question] = viewsOf(PanelAlert);
  screen.tap(question.bnCancel);
  // The refusal carries the invitation's id as teamId, together with its time.
  expect(screen.answer()).toEqual([route.hegemonyTeamRefuse, { teamId: '3', time: 7 }]);
});
