/*
 * Plays the world boss mode through its panels, manager and fight scene on a fake screen, with the
 * tests in the place of the server. Before each test a new screen opens on a remote document in
 * which the activity runs. What the code asks gathers in `screen.asked`, until `answer` takes one
 * kind of question out and replies, so a test decides what happens between question and reply.
 * Most tests begin with `meet`, which opens the panel and gives the manager its first record;
 * replies about the boss are mostly built by `known`.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { ActivityState } from '#activity/records';
import { duel } from '#battle/fakeDuel';
import { countLive, watchLive } from '#engine/live';
import { nameClass } from '#engine/registry';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getServerTime, OneHour, OneSecond } from '#framework/time/serverTime';
import { modelManagers } from '#hero/fakeHeroes';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { FakeBase } from '#ui/fakeGame';
import { PanelRevolt } from './panelRevolt.ts';
import { PanelRevoltBuyCount } from './panelRevoltBuyCount.ts';
import { PanelRevoltReward } from './panelRevoltReward.ts';
import { PanelRevoltRewardKill } from './panelRevoltRewardKill.ts';
import { BATTLE_COUNT, REVOLT_ACTIVITY_ID } from './records.ts';
import { RevoltManger } from './revoltManger.ts';
import { SceneRevoltBattle2 } from './sceneRevoltBattle2.ts';

const LIFE = 3000;
const BAR = 381;

/** Nothing waits in the shops. */
class Store {
  readonly shopCanBuy = {};
}

let screen: FakeScreen;
beforeEach(async () => {
  nameClass('main.SceneMainTower', FakeBase);
  const { document } = readyAccounts(Date.now()).rich;
  const managers = {
    ...modelManagers,
    ...{ 'campaign.ActivityMan': ActivityMan, 'store.StoreManager': Store, 'revolt.RevoltManger': RevoltManger },
  };
  // The activity is open from the start, because the manager notes at the moment of asking whether
  // there is fighting, and lets rewards wait only then. With an empty `questRevolt` no deed adds
  // to the counts.
  const remote = { ...document, activity: { [REVOLT_ACTIVITY_ID]: times(ActivityState.OPEN) }, questRevolt: {} };
  screen = await FakeScreen.open(remote, managers);
});
afterEach(() => {
  // Only the last test turns the watch on. It is turned off here, so that it also ends when that
  // test fails halfway.
  watchLive(false);
  screen.close();
});

/**
 * An open round began two hours ago, which leaves 21 hours up to the second time; any other state
 * begins in one hour. The test of the clock relies on both. Dividing by `OneSecond` turns the
 * times into seconds.
 */
function times(state: ActivityState, hours = state === ActivityState.OPEN ? -2 : 1) {
  const begin = getServerTime() + hours * OneHour;
  const [b, s, e] = [0, 23, 24].map((passed) => (begin + passed * OneHour) / OneSecond);
  return { b, s, e, state };
}

/**
 * Keys of `boss` go into the boss, keys of `standing` beside him, and both win over the defaults.
 * The rate of 100 makes a reward with condition 3 ask for 300 damage.
 */
const known = (boss: object = {}, standing: object = {}) => ({
  boss: { id: 1, hp: LIFE, maxHp: LIFE, worldLevel: 90, ...boss },
  ...{ season: 1, rate: 100, join: {}, claimed: {}, damage: 0, ...standing },
});

/** Answers the questions of a kind, and leaves the others. */
function answer(name: string, reply: object = {}): object[] {
  const meant = screen.asked.filter(([asked]) => asked === name);
  // Taken out before anybody hears the reply, so a question that the reply itself raises stays for
  // a later call. Claims need this: a good answer to one makes the manager ask for the boss again.
  screen.asked = screen.asked.filter(([asked]) => asked !== name);
  // Each asker gets an object of its own, since the manager deletes `reward` from some replies. A
  // `code` in `reply` wins over the 0 and makes it a refusal.
  for (const [, , hear] of meant) hear({ code: 0, ...reply });
  screen.game.settle();
  return meant.map(([, payload]) => payload);
}
const askedFor = (name: string) => screen.asked.filter(([asked]) => asked === name).map(([, payload]) => payload);

function meet(boss?: object, standing?: object): PanelRevolt {
  // The second event comes while the first still waits for its reply, and `isOpening` turns it
  // away. Hence one question and one panel are expected; a panel left open from an earlier call
  // would fail this, too.
  dispatchEvent(def.OPEN_REVOLT);
  dispatchEvent(def.OPEN_REVOLT);
  expect(answer(route.queryBoss, known(boss, standing))).toHaveLength(1);
  const [panel, ...others] = director.scene.findViews(PanelRevolt);
  expect(others).toEqual([]);
  return panel;
}

// A third of the life fills the bar once. 2000 of 3000 is two full thirds, so the upper bar is
// full and another shows beneath it; 500 is half of the last third, so the width is 190.5 with
// nothing beneath.
test.each([
  [LIFE, BAR, true, '100%'],
  [(2 * LIFE) / 3, BAR, true, '66.67%'],
  [LIFE / 6, BAR / 2, false, '16.67%'],
  [0, 0, false, '0%'],
])('with a life of %i the upper bar is %d wide', (hp, width, hasMore, text) => {
  const { imHp1, imHp2, lbHpText, bnBattle, imYijibai, imEnd } = meet({ hp });
  expect([imHp1.width, imHp2.visible, lbHpText.text]).toEqual([width, hasMore, text]);
  expect([bnBattle.visible, imYijibai.visible, imEnd.visible]).toEqual([hp > 0, hp === 0, false]);
});

test('a blow moves the bar; after the last one the next boss stands there, and blows at him wait for his record', () => {
  const panel = meet({ hp: 500 });
  const struck = (hp: number, id = 'other') => {
    panel.onBroadCast([id, 'Zilong', hp]);
    return [panel.lbHpText.text, panel.gpHurt.children.length, askedFor(route.queryBoss).length];
  };
  // His own blow changes nothing here: the text stays at 500 of 3000, not 400, and no hurt is
  // shown. Only blows of others move the bar by broadcast.
  expect(struck(400, kuser.remote.data.userId)).toEqual(['16.67%', 0, 0]);
  expect(struck(300)).toEqual(['10%', 1, 0]);
  expect(struck(0)).toEqual(['0%', 2, 1]);
  // 2990 after 0 can only belong to the next boss, whose record has not come yet. It is dropped,
  // and no second question goes out while the first one waits.
  expect(struck(LIFE - 10)).toEqual(['0%', 2, 1]);
  const before = panel.lbName.text;
  answer(route.queryBoss, known({ id: 2, worldLevel: 91 }));
  expect([panel.lbName.text !== before, panel.lbLevel.text, panel.bnBattle.visible]).toEqual([true, '91级', true]);
  expect(panel.gpHero.children).toHaveLength(1);
  // 3005 is more than the 3000 that this boss has left, and a blow cannot heal, so it must have
  // hit another one: the bar stays and his record is asked for.
  expect(struck(LIFE + 5)).toEqual(['100%', 2, 1]); // nobody has told of his fall
});

test('a season that the tables do not know has neither boss nor rewards', () => {
  const { revoltManger: manager } = kuser;
  manager.updateData();
  // In season 1 a damage of 500 reaches two rewards, so the empty values come from the unknown
  // season alone: no row for the boss leaves the record undefined, and no reward rows leave
  // nothing to count.
  answer(route.queryBoss, known({}, { season: 99, damage: 500 }));
  expect([manager.bossData, manager.upMainReward.value, manager.upKillRewardArr.value]).toEqual([undefined, 0, []]);
});

test('a fight takes as many attempts as there are, once; the result belongs to whom he has fought', () => {
  const panel = meet({ hp: 500 });
  kuser.remote.apply({
    'inventory.9999': { cid: BATTLE_COUNT, cnt: 3 },
    [`timer.itemRecovery_${BATTLE_COUNT}`]: Date.now() + OneHour,
  });
  screen.game.settle();
  screen.tap(panel.bnBattleCount);
  screen.tap(panel.bnBattle);
  // Two taps, but a single question, and it carries all three attempts.
  expect(askedFor(route.fightBoss)).toEqual([{ revoltTimes: 3 }]);
  // The boss fell before the blow arrived. After this refusal the next one is asked for, and the
  // following tap must be able to fight again.
  answer(route.fightBoss, { code: code.WORLDBOSS_ISDEAD });
  answer(route.queryBoss, known({ id: 2 }));
  screen.tap(panel.bnBattle);
  answer(route.fightBoss, { battle: { ...duel(), decode: true }, damage: 60, isTaken: true, reward: [[1, 5]] });
  const scene = director.scene.baseView as unknown as SceneRevoltBattle2;
  expect(scene).toBeInstanceOf(SceneRevoltBattle2);
  // The manager moves on to the third boss while the fight is on. The scene took its record when
  // it was made, so it goes on naming the second.
  kuser.revoltManger.updateData();
  answer(route.queryBoss, known({ id: 3 }));
  expect(scene.lbName2.text).toBe(table.getFromGroup('revolt', 1, 2).name);
  scene.onBattleEnd();
  screen.game.settle();
  const result = director.getTopView() as unknown as { reward: unknown; close(): void };
  result.close();
  screen.game.settle();
  expect(askedFor(route.queryBoss)).toHaveLength(1);
});

test('outside of the fighting nobody strikes, and the clock counts to the next round', () => {
  const panel = meet();
  expect(panel.lbTime.text).toMatch(/2[01]:/);
  kuser.remote.apply({ activity: { [REVOLT_ACTIVITY_ID]: times(ActivityState.SHOW) } });
  // The changed activity has made the manager ask by itself. As there is no fighting when it asks,
  // the two rewards that 500 damage reaches count as gone, not as waiting.
  answer(route.queryBoss, known({ hp: 500 }, { damage: 500 }));
  expect([panel.imEnd.visible, panel.bnBattle.visible, panel.imYijibai.visible]).toEqual([true, false, false]);
  expect(panel.lbTime.text).toMatch(/(01:00|00:59):/);
  screen.tap(panel.bnBattleCount);
  expect([screen.toasts(), askedFor(route.fightBoss)]).toEqual([[`${code.ACTIVITY_END}`], []]);
  expect([kuser.revoltManger.upRewardHarm.value, kuser.revoltManger.dsHarmReward.value]).toEqual([0, [1, 2]]);
});

test('more attempts cost what each of them costs, from the next one on', () => {
  meet();
  kuser.remote.apply({ 'counter.today.revolt.buyCount': 3 });
  const panel = screen.push(new PanelRevoltBuyCount());
  screen.tap(panel.bnMax);
  // Three are bought and two are left. 37 is odd, so it cannot be twice one whole price: the
  // fourth and the fifth purchase are priced separately and added up.
  expect([panel.tpUsedNum.text, panel.lbCost.text]).toEqual(['2', '37']);
  screen.tap(panel.bnOk);
  expect(askedFor(route.buyRevoltCount)).toEqual([{ count: 2 }]);
});

test('what is reached can be claimed once, by rows or all at once; what waits comes first', () => {
  meet({}, { damage: 300, claimed: { 1: 1 } });
  const { upRewardHarm, upMain } = kuser.revoltManger;
  // Damage of 300 reaches rewards 1 and 2, and 1 is claimed, so one waits. The main mark is then
  // -1, the dot without a number, whatever attempts are left.
  expect([upRewardHarm.value, upMain.value]).toEqual([1, -1]);
  const panel = screen.push(new PanelRevoltReward());
  const order = () => panel.lsData.items.map((row) => (row as { id: number }).id);
  screen.tap(panel.gpTabList.children[1] as never);
  // What waits comes first, then what is still out of reach, then what is claimed. Once 2 is
  // claimed as well, the order becomes 3, 4, 1, 2.
  expect(order()).toEqual([2, 3, 4, 1]);
  screen.tap(panel.bnGetQuick);
  screen.tap(panel.bnGetQuick);
  expect(answer(route.claimRevoltRewardAll)).toHaveLength(1);
  answer(route.queryBoss, { code: 1 }); // the way stays open when this fails
  screen.tap(panel.bnGetQuick);
  answer(route.claimRevoltRewardAll);
  answer(route.queryBoss, known({}, { damage: 300, claimed: { 1: 1, 2: 1 } }));
  expect([order(), upRewardHarm.value]).toEqual([[3, 4, 1, 2], 0]);
  screen.tap(panel.bnGetQuick);
  expect(screen.toasts()).toEqual([`${code.DONT_HAVE_CLAIM}`]);
  kuser.remote.apply({ level: 69, vip: 5 });
  screen.tap(panel.bnGetQuick);
  // Still nothing waits, yet the toast is another one: whether he may claim all at once is looked
  // at before whether there is anything to claim.
  expect(screen.toasts()).toEqual([str('lbRevoltNotQuickTxt')]);
  screen.tap(panel.gpTabList.children[2] as never);
  kuser.remote.apply({ questRevolt: { 1: [3], 2: [4], 3: [-1] } });
  screen.game.settle();
  expect(order()).toEqual([1, 2, 3]);
});

test('kills are paid in their order, to those who have struck; after a refusal the next tap asks again', () => {
  meet({ id: 9 });
  // Eight have fallen before boss 9, but without damage of his own the manager counts -1 for him,
  // which reaches no reward. A damage of 1 is enough to change that.
  expect(kuser.revoltManger.upKillRewardArr.value).toEqual([]);
  kuser.revoltManger.updateData();
  answer(route.queryBoss, known({ id: 9 }, { damage: 1 }));
  const panel = screen.push(new PanelRevoltRewardKill());
  screen.tap(panel.bnGet);
  screen.tap(panel.bnGet);
  expect(answer(route.claimJoinReward, { code: 1 })).toEqual([{ id: 1 }]);
  screen.tap(panel.bnGet);
  answer(route.claimJoinReward);
  // The claim went well, but the record after it did not come. `getRewardKill` reports the end
  // even then, so the next tap is free to ask.
  answer(route.queryBoss, { code: 1 });
  screen.tap(panel.bnGet);
  answer(route.claimJoinReward);
  answer(route.queryBoss, known({ id: 9 }, { damage: 1, join: { 1: 1, 2: 1 } }));
  // Boss 9 means 8 fallen. Rewards 1 and 2 are claimed, and the next one waits at 14, so there is
  // nothing to get for now.
  expect([panel.lbNum.text, panel.bnGet.visible, panel.imState.visible]).toEqual(['8/14', false, true]);
});

test('fifty visits leave nothing behind, and each ends with the channel', () => {
  const visit = () => {
    const panel = meet({ hp: 500 });
    panel.onBroadCast(['other', 'Zilong', 400]);
    panel.close();
    screen.game.settle();
    const turns = askedFor(route.switchChannel) as { switch: number }[];
    // Opening switches the channel on and closing switches it off, once each and in this order.
    expect(turns.map((turn) => turn.switch)).toEqual([1, 0]);
    // Unanswered questions hold on to their callbacks and would also be counted in the next visit.
    screen.asked = [];
  };
  watchLive(true);
  visit();
  // Counted after a first visit, so that what is made once and kept does not look like a leak.
  const before = countLive();
  for (let i = 0; i < 50; i++) visit();
  expect(countLive()).toEqual(before);
});
