/*
 * Plays the beasts of the festival on a fake screen, from the first question to the fight and the
 * gifts, and checks bars, pages, dots and requests. A test calls enter first, since the other
 * helpers use the shared screen and the player's data. Then meet opens the tab and answers its
 * query, while openHub leaves that query waiting. After that, strike plays the blows that are
 * reported, and answer the replies to what the panels have asked.
 */
import { afterEach, expect, test } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { duel } from '#battle/fakeDuel';
import { newYearIds } from '#content/tables/ids';
import { nameClass } from '#engine/registry';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { modelManagers } from '#hero/fakeHeroes';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { FakeBase } from '#ui/fakeGame';
import { PanelHoliday3 } from '../hubs/hubs.ts';
import '../hubs/managers.ts';
import type { HolidayBossManager } from './holidayBossManager.ts';
import './holidayBossManager.ts';
import { PanelHolidayBossKill } from './panelHolidayBossKill.ts';
import { PanelHolidayBossReward } from './panelHolidayBossReward.ts';
import type { BossData, BossRecord } from './records.ts';
import { SceneHolidayBossBattle } from './sceneHolidayBossBattle.ts';
import type { TabHolidayBoss } from './tabHolidayBoss.ts';

const { hub, beast } = newYearIds;
const LIFE = 3000;
const SECOND = 50;

let screen: FakeScreen;
afterEach(() => screen.close());

const manager = () => kuser.activityMan.getActivity(beast) as HolidayBossManager;

/**
 * By default one fight is used up. An empty record leaves fightTimes undefined, which the manager
 * takes as no fights to offer.
 */
async function enter(record: BossRecord = { fightTimes: 1 }): Promise<void> {
  nameClass('main.SceneMainTower', FakeBase);
  const { document } = readyAccounts(Date.now()).midway;
  const activity = { [hub]: { b: 1, e: 9e9 }, [beast]: { b: 1, e: 9e9, record } };
  screen = await FakeScreen.open({ ...document, activity }, { ...modelManagers, 'campaign.ActivityMan': ActivityMan });
  screen.game.frames(5);
}

/**
 * The position becomes the id: bosses(500, LIFE) gives beast 1 a life of 500 and beast 2 a full
 * one.
 */
const bosses = (...left: number[]): { boss2: BossData } => ({
  boss2: {
    bosses: Object.fromEntries(left.map((hp, i) => [i + 1, { hp, hpMax: LIFE, level: 90 }])),
    damageLimits: { 1: 100, 2: 200, 3: 300, 4: 400 },
  },
});

/** The answer to the question with these arguments, among others that nobody answers. */
function answer(args: object, reply: object = {}): void {
  // The outer braces are cut off, so that the arguments are found inside a larger payload. They
  // must stand there side by side and in the same order.
  const at = screen.asked.findIndex(([, payload]) =>
    JSON.stringify(payload).includes(JSON.stringify(args).slice(1, -1)),
  );
  // Without a match the index is -1, and splice would move the last question instead.
  expect(at).toBeGreaterThanOrEqual(0);
  // The question is moved to the front, where screen.answer takes the one to reply to.
  screen.asked.splice(0, 0, ...screen.asked.splice(at, 1));
  screen.answer(reply);
}
const claimsAsked = () => screen.asked.filter(([name]) => name === route.claimActivity).map(([, payload]) => payload);

/**
 * The tab comes back while its query is still open, so it has no pages yet.
 */
function openHub(): TabHolidayBoss {
  const panel = screen.push(new PanelHoliday3(kuser.activityMan.getActivity(hub) as never, beast));
  return panel.viewStack.contentOf(0) as TabHolidayBoss;
}
function meet(...left: number[]): TabHolidayBoss {
  const tab = openHub();
  answer({ act: 'query' }, bosses(...left));
  return tab;
}
const shown = (tab: TabHolidayBoss) => tab.pages.filter(({ visible }) => visible).map(({ row }) => row.id);
/**
 * The striker is somebody else unless a test says so, because the tab treats the player's own
 * blows differently.
 */
const strike = (tab: TabHolidayBoss, id: number, hp: number, userId = 'other') =>
  tab.onBlow({ id, hp, userId, nickName: 'Zilong' });

test('three hundred blows in a second: the bars say what the server does, and nothing is left of the words', async () => {
  await enter();
  const tab = meet(LIFE, LIFE, LIFE);
  for (let i = 1; i <= 300; i++) {
    // The blows go round the three beasts, so each takes 100 of them. The last leave 3000 - 5 *
    // 100 = 2500, which is 83.33%.
    strike(tab, (i % 3) + 1, LIFE - 5 * Math.ceil(i / 3));
    // Frames run after every sixth blow, so several blows arrive between two drawings.
    if (i % 6 === 0) screen.game.frames();
  }
  expect(tab.pages.map(({ lbHpText }) => lbHpText.text)).toEqual(['83.33%', '83.33%', '83.33%']);
  // The words of the blows must have removed themselves by then, or the groups would grow with
  // each blow.
  screen.game.frames(2 * SECOND);
  expect(tab.pages.map(({ gpHurt }) => gpHurt.children.length)).toEqual([0, 0, 0]);
});

test('the page turns when a beast falls, also in the middle of a slide, and the next one can be fought', async () => {
  await enter();
  const tab = meet(500, LIFE, LIFE);
  const [first, second] = tab.pages;
  expect([shown(tab), first.gpButton.visible, second.gpButton.visible]).toEqual([[1], true, false]);
  strike(tab, 1, 400, kuser.remote.data.userId); // his own are known already
  strike(tab, 9, 1);
  // Still 500 of 3000. The player's own blow to 400 would have given 13.33%, and there is no beast
  // 9.
  expect(first.lbHpText.text).toBe('16.67%');
  screen.tap(tab.btnNext);
  screen.tap(tab.btnNext); // while it slides
  strike(tab, 1, 0);
  expect(shown(tab)).toEqual([2]);
  screen.game.frames(SECOND);
  expect([shown(tab), second.gpButton.visible, first.imKill.visible]).toEqual([[2], true, true]);
  // The sum is made of two fights left, one fallen beast to claim and nothing for damage.
  expect([manager().upClaim.value, manager().up.value]).toEqual([1, 3]); // with two fights
});

test('nothing is known before the first answer: blows change nothing, and no answer leaves the sign of waiting', async () => {
  await enter({});
  // Counts the calls that turn the sign on against those that turn it off, so it must end at 0 and
  // not below.
  let loads = 0;
  const { showLoad } = director;
  director.showLoad = (on) => {
    loads += on ? 1 : -1;
  };
  const tab = openHub();
  strike(tab, 1, 5);
  expect([loads, manager().up.value]).toEqual([1, 0]);
  // A refusal still takes the sign away, but the tab gets no pages from it.
  answer({ act: 'query' }, { code: 1 });
  expect([loads, tab.pages.length]).toEqual([0, 0]);
  (director.scene.findViews(PanelHoliday3)[0] as PanelHoliday3).close();
  screen.game.settle();
  openHub();
  // Closed with its query still open: the page itself must take the sign away, as the answer may
  // come later or not at all.
  director.scene.findViews(PanelHoliday3)[0].close();
  screen.game.settle();
  expect(loads).toBe(0);
  const again = openHub(); // before the first answer has come
  // The first answer belongs to the closed page and the second to the new one. Together they must
  // make three pages, not six, and leave the sign balanced.
  for (let i = 0; i < 2; i++) answer({ act: 'query' }, bosses(LIFE, LIFE, LIFE));
  expect([loads, again.pages.length]).toEqual([0, 3]);
  // The director outlives the test, so its own method is put back.
  director.showLoad = showLoad;
});

test('one fight at a time; its result shows what it has done and leads back to the same tab', async () => {
  await enter();
  const tab = meet(LIFE, LIFE, LIFE);
  const [page] = tab.pages;
  screen.tap(page.bnBattle);
  screen.tap(page.bnBattleCount);
  // Two different buttons were tapped, yet a single fight is asked for while the first request is
  // open.
  expect(claimsAsked()).toEqual([{ actId: beast, args: { act: 'fight', isAuto: false } }]);
  answer({ act: 'fight' }, { data: { ...duel(), decode: true }, damage: 375, reward: [[1, 50]] });
  const scene = director.scene.baseView as unknown as SceneHolidayBossBattle;
  expect(scene).toBeInstanceOf(SceneHolidayBossBattle);
  expect([scene.mapId, scene.lbLv2.text]).toEqual([51, '90']);
  scene.onBattleEnd();
  screen.game.settle();
  const result = director.getTopView() as unknown as { lbMyDamage: { text: string }; close(): void };
  // 375 of a life of 3000 is 12.5%.
  expect(result.lbMyDamage.text).toBe('375(12.5%)');
  result.close();
  screen.game.settle();
  expect(director.scene.findViews(PanelHoliday3)[0].tabBar.selectedIndex).toBe(0);
});

test('gifts for fallen beasts come one after the other, those for damage by rows or all at once', async () => {
  // Damage of 320 reaches the limits 100, 200 and 300 but not 400, and the gift of tier 2 is
  // already taken.
  await enter({ fightTimes: 3, damage: 320, damageClaims: { 2: 1 } });
  meet(0, 0, LIFE);
  screen.push(new PanelHolidayBossKill(manager()));
  for (const id of [1, 2]) {
    // One window at a time: the gift for beast 2 may appear only after that for beast 1 has been
    // claimed.
    const [panel, ...others] = director.scene.findViews(PanelHolidayBossKill);
    expect(others).toEqual([]);
    screen.tap(panel.bnGet);
    screen.tap(panel.bnGet);
    expect(claimsAsked()).toEqual([{ actId: beast, args: { act: 'claimKill', id } }]);
    // The record is changed before the answer, so the reply finds the gift already marked as
    // claimed.
    kuser.remote.apply({ [`activity.${beast}.record.killClaims.${id}`]: 1 });
    answer({ act: 'claimKill' });
  }
  expect(director.scene.findViews(PanelHolidayBossKill)).toEqual([]);

  const gifts = screen.push(new PanelHolidayBossReward(manager()));
  const order = () => gifts.lsData.items.map((tier) => (tier as { cdata: { id: number } }).cdata.id);
  // Gifts that can be taken come first, then the tier not yet reached, and the one already taken
  // last.
  expect(order()).toEqual([1, 3, 4, 2]);
  screen.tap(gifts.bnGetQuick);
  kuser.remote.apply({ [`activity.${beast}.record.damageClaims`]: { 1: 1, 2: 1, 3: 1 } });
  answer({ act: 'claimDamage' });
  // Tier 4 now leads, as it is the one left unclaimed. It is out of reach, so the dot is off.
  expect([order(), manager().upDamage.value]).toEqual([[4, 1, 2, 3], 0]);
});
