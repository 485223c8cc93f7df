/*
 * Logs in a fake player with a small table of rules and checks what the manager, `checkIsOpen` and
 * `getUnlockTx` make of it. Frames go by only when `pass` is called, so a test can look at the
 * state before and after a queued announcement runs. Opening is driven by changes to the player's
 * data or by the event for a new day, announcing also by changes of the top view. `logInWith`
 * comes first in a test, as it creates the manager; `showFlyIns` then stands in for the panel that
 * would show the announcement.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { nameClass } from '#engine/registry';
import { pushView } from '#framework/actions/actionView';
import { def } from '#framework/def';
import { director, resetDirector } from '#framework/director';
import { addEventListener, dispatchEvent } from '#framework/events';
import { EventCost, evtd } from '#framework/evtd';
import { replaceTable } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay } from '#framework/time/serverTime';
import { logIn, logOut } from '#player/fakeLogin';
import { checkIsOpen } from './checkIsOpen.ts';
import type { UnlockItem } from './item.ts';
import { getUnlockTx } from './rules.ts';
import { UnlockManager } from './unlockManager.ts';

/** What the player was shown. */
let shown: unknown[];
/**
 * What the mocked `getTopViewName` answers. Assigning it tells nobody: a test has to dispatch
 * TOP_VIEW_CHANGE as well before the manager looks again.
 */
let view: string;

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['performance'] });
  shown = [];
  view = 'main.SceneMainTower';
  vi.spyOn(director, 'getTopViewName').mockImplementation(() => view);
});

afterEach(() => {
  logOut();
  // Gives what is still queued a second of frames to run out before the clock and the director are
  // reset for the next test.
  pass(1000);
  pushView.fill();
  clock.reset();
  resetDirector();
  vi.restoreAllMocks();
  vi.useRealTimers();
});

/**
 * Goes in frames of 20 ms, so `pass(200)` is ten frames. A remainder counts as a whole frame: 30
 * ms would give two.
 */
function pass(ms: number): void {
  for (let rest = ms; rest > 0; rest -= 20) {
    vi.advanceTimersByTime(20);
    clock.advance();
    director.rootContainer.update();
  }
}

interface Row {
  key: string;
  type?: number;
  count?: number;
  [field: string]: unknown;
}

/** A player with these rules; rows are announced in the main city unless they say otherwise. */
function logInWith(rows: Row[], remote: object = {}, userData = {}, ageInDays = 0): void {
  const common = { type: 1, count: 10, views: ['main.SceneMainTower'], widget: 'button', title: '功能' };
  // Ids follow the position, from 1, and decide the order of announcements where `order` is
  // missing or equal. A row's own fields come last and win over the common ones.
  replaceTable('functionOpen', Object.fromEntries(rows.map((row, i) => [i + 1, { id: i + 1, ...common, ...row }])));
  // Serves as the birth of both the realm and the role. The day of birth counts as day 1, so an
  // age of 2 days is day 3.
  const openTime = getServerTime() - ageInDays * OneDay;
  const managers = { 'guide.UnlockManager': UnlockManager };
  logIn({ remote: { openTime, level: 1, ...remote }, userData, createTime: openTime, managers });
}

/** Shows the fly-ins, each until the next frame. */
function showFlyIns(): void {
  // Listening is what makes the event answered, so the manager now waits for `done`. Without a
  // listener it ends the announcement by itself.
  addEventListener(EventCost.EventUnLock, (item: UnlockItem, path: string, done: () => void) => {
    shown.push([item.cdata.key, path]);
    clock.callLater(done);
  });
}

// The columns are the name, the fields of the rule, the player's data, the age in days and the
// text of what is missing, where an empty text means open. Each rule asks for a count of 10. For
// stages only passed ones count: stage 10 not yet passed gives 9, which is too few, while being at
// stage 11 gives 10.
test.each([
  ['a level', {}, { level: 10 }, 0, ''],
  ['a level too low', {}, { level: 9 }, 0, '10级开放'],
  ['a level, but the realm is too young', { zoneOpenTime: 3 }, { level: 12 }, 1, '开服第3天开放'],
  ['a level in a realm that is old enough', { zoneOpenTime: 3 }, { level: 12 }, 2, ''],
  ['a level, but the role is too young', { createTime: 2 }, { level: 12 }, 0, '入城第2天开放'],
  ['a VIP level', { type: 2 }, { vip: 10 }, 0, ''],
  ['stages', { type: 36 }, { stage: { stageId: 11 } }, 0, ''],
  ['stages, the last one not passed', { type: 36 }, { stage: { stageId: 10 } }, 0, '通过第10关后开放'],
  ['stages, the last one passed', { type: 36 }, { stage: { stageId: 10, isPassLast: true } }, 0, ''],
])('a feature that needs %s', (_, row, remote, age, missing) => {
  logInWith([{ key: 'gem', ...row }], remote, {}, age);
  expect(getUnlockTx('gem')).toBe(missing);
  expect(checkIsOpen('gem')).toBe(missing === '');
  // These rows lack `show`, so they skip the announcement and both ways of asking agree. The test
  // of new features below has rows where they differ.
  expect(Boolean(kuser.open.gem?.value)).toBe(missing === '');
});

test('a condition that nobody knows never holds, and what has no rule is open', () => {
  // No condition exists for type 5, so the rule is never met, yet there is no text for what is
  // missing. An empty text therefore does not prove that a feature is open.
  logInWith([{ key: 'gem', type: 5 }], { level: 99 });
  expect([checkIsOpen('gem'), getUnlockTx('gem'), checkIsOpen('unknown')]).toEqual([false, '', true]);
  // Asking for the source of an unknown key creates one that holds true.
  expect([kuser.unlock.getOpen('unknown'), kuser.unlock.getOpenSource('unknown').value]).toEqual([true, true]);
});

test('a new feature can be used at once; its button comes when the player sees its place', () => {
  logInWith([
    { key: 'later', show: 1, order: 2 },
    { key: 'first', show: 1, order: 1 },
    { key: 'silent' },
    { key: 'next', show: 1, count: 20 },
  ]);
  showFlyIns();
  view = 'hero.PanelHero';
  kuser.remote.apply({ level: 10 });
  const isOpen = () => ['first', 'later', 'silent', 'next'].map((key) => Boolean(kuser.open[key]?.value));
  // Only the silent feature is open in `kuser.open`, as the two with `show` wait for their
  // announcement. `checkIsOpen` lets the player use them already, because it goes by the item's
  // state.
  expect(isOpen()).toEqual([false, false, true, false]);
  expect([checkIsOpen('first'), checkIsOpen('next')]).toEqual([true, false]);
  view = 'main.SceneMainTower';
  dispatchEvent(def.TOP_VIEW_CHANGE);
  expect(isOpen()).toEqual([true, false, true, false]);
  // Written when the announcement is queued, before a fly-in has been shown.
  expect(kuser.getData('unlock_first')).toBe(1);
  pass(200);
  expect(shown).toEqual([['first', '~/main.SceneMainTower/button']]);
  // Finishing one announcement does not start the next: that takes another change of the top view.
  // The second change below finds the list empty and must add nothing.
  dispatchEvent(def.TOP_VIEW_CHANGE);
  pass(200);
  dispatchEvent(def.TOP_VIEW_CHANGE);
  pass(200);
  expect(shown.slice(1)).toEqual([['later', '~/main.SceneMainTower/button']]);
  expect(kuser.unlock.showUnLock.value).toBe('first'); // the fly-in moves it on
  kuser.unlock.updateShow();
  expect(kuser.unlock.showUnLock.value).toBe('next');
});

test('an announcement waits until the offer that came over its place is gone', () => {
  logInWith([{ key: 'gem', show: 1 }], { level: 10 });
  showFlyIns();
  // The login has already queued the announcement for the city, so the view changes between
  // queueing and showing. The manager then gives up its turn and looks again at the next change of
  // view.
  view = 'campaign.PanelFirstRecharge';
  dispatchEvent(def.TOP_VIEW_CHANGE);
  pass(300);
  expect(shown).toEqual([]);
  view = 'main.SceneMainTower';
  dispatchEvent(def.TOP_VIEW_CHANGE);
  pass(300);
  expect(shown).toHaveLength(1);
});

test('an announcement that nobody shows holds nothing up', () => {
  logInWith([{ key: 'gem', show: 1 }], { level: 10 });
  pass(300);
  expect([kuser.unlock.playing, kuser.unlock.showList]).toEqual([false, []]);
  showFlyIns();
  logOut();
  // The new player has no stored flags, so the feature is announced once more. A listener left
  // over from the first login would make it two entries.
  logInWith([{ key: 'gem', show: 1 }], { level: 10 });
  showFlyIns();
  pass(300);
  expect(shown).toHaveLength(1);
});

test('what was announced in an earlier session is not announced again', () => {
  const rows = [
    { key: 'old', show: 1 },
    { key: 'new', show: 1 },
  ];
  // Both features are met at login, but the flag in the user data makes the first one start as
  // unlocked, so it never enters the list of announcements.
  logInWith(rows, { level: 10 }, { unlock_old: 1 });
  showFlyIns();
  pass(300);
  expect(shown.map((flyIn) => (flyIn as string[])[0])).toEqual(['new']);
});

test('a new day opens features too', () => {
  logInWith([{ key: 'gem', zoneOpenTime: 2 }], { level: 10 });
  expect(checkIsOpen('gem')).toBe(false);
  kuser.openDay = 2;
  // Changing the day alone opens nothing, since the rules are checked again only on the event.
  dispatchEvent(evtd.SERVER_NEXT_DAY);
  expect(checkIsOpen('gem')).toBe(true);
});

test('who taps on a locked feature reads what he lacks', () => {
  class WidgetToast {
    constructor(readonly text: string) {}
  }
  // `checkIsOpen` creates its toast by this name, so the class here takes its place and only keeps
  // the text.
  nameClass('kui.WidgetToast', WidgetToast);
  pushView.fill((toast) => shown.push((toast as unknown as WidgetToast).text));
  // Without a scene `checkIsOpen` would return false and show no toast.
  Object.assign(director, { scene: {} });
  logInWith([{ key: 'gem' }]);
  expect([checkIsOpen('gem'), checkIsOpen('gem', true)]).toEqual([false, false]);
  expect(shown).toEqual(['[功能]10级开放']);
});

test('rewards wait until they are claimed', () => {
  const fixedReward = [[2, 10]];
  logInWith([
    { key: 'gem', show: 1, fixedReward },
    { key: 'runic', show: 1, fixedReward, count: 20 },
  ]);
  const { unlock, remote } = kuser;
  const dots = [unlock.dot.value];
  // At level 10 the first reward can be claimed and the dot lights up, the claim puts it out, and
  // level 20 lights it again for the second. The leading false is the state right after login at
  // level 1.
  for (const patch of [{ level: 10 }, { 'openKeysClaims.gem': true }, { level: 20 }]) {
    remote.apply(patch);
    pass(300);
    dispatchEvent(def.TOP_VIEW_CHANGE);
    dots.push(unlock.dot.value);
  }
  expect(dots).toEqual([false, true, false, true]);
  // Neither row has an `order`, so the ids decide and the second row is the last. That it is
  // rewarded is enough; it need not be open.
  expect(unlock.lastItem?.cdata.key).toBe('runic');
});
