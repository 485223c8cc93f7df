/*
 * Plays the stage screens in a browser against a pretended server: taps go in through `screen`,
 * requests are read from `screen.asked`, and `screen.answer` replies to one and returns what was
 * asked. Each test starts with a fresh account halfway through the game and the managers these
 * screens need. Time passes only as frames are asked for, so whatever comes after an animation is
 * awaited with `watchUntil`. Several tests end on an empty `screen.asked`, which shows that
 * nothing was asked twice.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { duel } from '#battle/fakeDuel';
import { UnlockManager } from '#city/unlock/unlockManager';
import { heroNamed } from '#content/tables/cast';
import type { Box } from '#engine/display/box';
import { countLive, watchLive } from '#engine/live';
import { firstRechargeManager } from '#festivals/firstRecharge/firstRechargeManager';
import { TimeLimit } from '#festivals/timedGifts/timeLimit';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent, once } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { modelManagers } from '#hero/fakeHeroes';
import { PanelAlertReward } from '#items/rewards/panelAlertReward';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { QuestTargetManager } from '#progress/target/questTargetManager';
import { Title } from '#progress/title/title';
import { readyAccounts } from '#server/accounts/ready';
import { chanceOf } from '#server/fight/chance';
import { Card } from '#shop/cards/card';
import { Chat } from '#social/chat/chat';
import { Friend } from '#social/friends/friend';
import { FakeBase } from '#ui/fakeGame';
import type { View } from '#ui/view';
import { FailHint } from '#ui/widgets/failHint';
import { InteriorManger } from '../chapel/interiorManger.ts';
import type { IrSecretMerchantItem } from '../merchant/irSecretMerchantItem.ts';
import { SHOWN } from '../merchant/offers.ts';
import { PanelSecretMerchant } from '../merchant/panelSecretMerchant.ts';
import { SecretMerchantManager } from '../merchant/secretMerchantManager.ts';
import { SceneAdvBattle } from './fight/bossScenes.ts';
import { PanelAdvBattleResult } from './fight/panelAdvBattleResult.ts';
import { PanelAdventureQuickChallenge } from './fight/panelAdventureQuickChallenge.ts';
import type { WidgetItemExReward2Act } from './fight/widgetItemExReward2Act.ts';
import { countyOf } from './lines.ts';
import { PanelAdvEvent } from './loot/panelAdvEvent.ts';
import { PanelAdvFast } from './loot/panelAdvFast.ts';
import { PanelAdvLootUp } from './loot/panelAdvLootUp.ts';
import { PanelAdvReward } from './loot/panelAdvReward.ts';
import { PanelAdvAward } from './panelAdvAward.ts';
import { PanelStageDiamond } from './panelStageDiamond.ts';
import { SceneAdventure } from './sceneAdventure.ts';
import { StageManager } from './stageManager.ts';
import { WidgetAdvHead } from './stageWidgets.ts';

/**
 * Opened anew before each test, so nothing may use it while the tests are being declared.
 */
let screen: FakeScreen;
beforeEach(async () => {
  const { document } = readyAccounts(Date.now()).midway;
  const managers = {
    ...modelManagers,
    'campaign.Card': Card,
    'chat.Chat': Chat,
    'friend.Friend': Friend,
    'guide.UnlockManager': UnlockManager,
    'quest.QuestTargetManager': QuestTargetManager,
    'world.StageManager': StageManager,
    'title.Title': Title,
    'interior.InteriorManger': InteriorManger,
    'battle.SecretMerchantManager': SecretMerchantManager,
    'firstRecharge.firstRechargeManager': firstRechargeManager,
    'campaign.TimeLimit': TimeLimit,
  };
  // The chest was last emptied two hours ago.
  screen = await FakeScreen.open({ ...document, claimLootTs: Date.now() - 7_200_000 }, managers);
});
afterEach(() => {
  // The counting is switched off here and not in its test, so it ends even when an expectation
  // there fails.
  watchLive(false);
  enter(new FakeBase()); // a scene ends before its player leaves
  screen.close();
  vi.restoreAllMocks();
});

/**
 * Replaces the whole scene and lets the game settle, so a test can go on with the returned scene
 * at once.
 */
function enter<V extends View>(scene: V): V {
  director.changeScene(scene, true);
  screen.game.settle();
  return scene;
}

/**
 * Gives up after 3000 rounds; the check after the loop then fails the test instead of letting it
 * hang.
 */
const watchUntil = (isSo: () => unknown) => {
  for (let frame = 0; frame < 3000 && !isSo(); frame++) screen.game.frames();
  expect(isSo()).toBeTruthy();
};

/**
 * The first open view of that class. Despite the type it is undefined when none is open, and some
 * tests rely on that.
 */
const viewOf = <V>(View: abstract new (...args: never[]) => V) => [...director.scene.findViews(View as never)][0] as V;

test('the skirmish goes on for ever and takes no more for it', () => {
  vi.spyOn(Math, 'random').mockImplementation(chanceOf(1)); // the same crowds in each run
  watchLive(true);
  enter(new SceneAdventure());
  // The highest count of each kind, looked at every 25 frames: 3000 frames give 120 looks. Peaks
  // between two looks are missed, one reason for the slack below.
  const mostWithin = (frames: number) => {
    const most: Record<string, number> = {};
    for (let frame = 0; frame < frames; frame += 25) {
      screen.game.frames(25);
      for (const [kind, count] of Object.entries(countLive())) most[kind] = Math.max(most[kind] ?? 0, count);
    }
    return most;
  };
  // The first stretch sets the measure and the second, four times as long, must keep to it. A leak
  // would grow with time and break the bound.
  const first = mostWithin(3000);
  for (const [kind, count] of Object.entries(mostWithin(12_000))) {
    // A third more and five on top are allowed: a peak of 10 may become 18, and a kind not seen
    // before may reach 5.
    expect(count, kind).toBeLessThanOrEqual((first[kind] ?? 0) * 1.3 + 5);
  }
});

test('a blow that comes too late leaves nothing on who has fallen in the skirmish', () => {
  const { battle } = enter(new SceneAdventure());
  if (!battle) throw new Error('nobody fights');
  // The enemy has to be started first, since `damage` ignores whoever is not.
  screen.game.frames(5);
  const [enemy] = battle.enemys;
  const { hero } = enemy;
  // Shows that the effect is accepted while he lives; otherwise the undefined below would prove
  // nothing.
  expect(hero.addVFX(1)).toBeDefined();
  // One life left, so a single blow fells him. Its value must not be 0, or it would not count.
  enemy.hpVal = 1;
  enemy.damage(1, 1, battle.heros[0]);
  screen.game.frames(2);
  expect([hero.isStart, hero.addVFX(1)]).toEqual([true, undefined]); // he is still seen
});

test.each([1, 5, 9, 10])('on stage %i of a county the player finds himself on the screen', (stage) => {
  // Stages 41, 45, 49 and 50: the first, middle and last places of one county.
  kuser.remote.receive({ stage: { stageId: 40 + stage } });
  const scene = enter(new SceneAdventure());
  const head = () => scene.gpContent.children.find((child) => child instanceof WidgetAdvHead) as WidgetAdvHead;
  screen.game.frames(10);
  const { x } = director.getTransformedBounds(head());
  expect(x).toBeGreaterThan(100); // the buttons stand at the edges
  expect(x).toBeLessThan(director.width - 150);
});

test('two taps on the chest open it once', () => {
  const scene = enter(new SceneAdventure());
  screen.tap(scene.gpChest);
  screen.tap(scene.gpChest);
  // Both taps came before the answer, so a second request would still be waiting in
  // `screen.asked`.
  expect(screen.answer({ reward: [[1, 500]], farmTime: 90_000 })).toEqual([
    route.claimFarmReward,
    { type: 1, boss: false },
  ]);
  expect(screen.asked).toEqual([]);
  watchUntil(() => viewOf(PanelAdvReward));
  // 90,000 seconds are 25 hours: the clock counts on past a day instead of starting again at zero.
  expect(viewOf(PanelAdvReward).lbTime.text).toBe('25:00:00');
});

test('the news of a richer stage waits until nothing stands before it', () => {
  const scene = new SceneAdventure();
  // Has to be set before the scene is entered.
  scene.needPlayNextCountyAni = true;
  enter(scene);
  const award = screen.push(new PanelAdvAward(1));
  // Long enough for the news to have come if the award did not hold it back.
  screen.game.frames(300);
  expect(viewOf(PanelAdvLootUp)).toBeUndefined();
  award.close();
  watchUntil(() => viewOf(PanelAdvLootUp));
});

const offer = { lifeTs: Date.now() + 3_600_000, st: 58, bidx: 0, buyHis: {} };

// The buttons are made inside functions, because this table is built before any screen exists.
test.each<[string, () => Box, string]>([
  ['fast loot', () => screen.push(new PanelAdvFast()).btnFast, route.moppingUp],
  ['an award', () => screen.push(new PanelAdvAward(1)).btnAward0, route.claimStageAward],
  ['a sweep', () => screen.push(new PanelAdventureQuickChallenge(1)).bnSweep, route.farmBossFast],
  ['the pot', () => screen.push(new PanelStageDiamond()).btnRecharge, route.claimCountStageDiamond],
  [
    'goods of the merchant',
    () => (screen.push(new PanelSecretMerchant()).ls.children[0] as IrSecretMerchantItem).bnBuy,
    route.buyHideShop,
  ],
])('two taps ask once: %s', (_, button, asked) => {
  // Must arrive before the button is made, as the panels are built from this state.
  kuser.remote.receive({
    hideShop: offer,
    stage: { stageId: 30, stageDiamondCount: 50, stageClaimed: {} },
  });
  kuser.localData.set(SHOWN, offer.lifeTs); // he has made his entrance
  // Hides the imported `once` within this test.
  const once = button();
  screen.tap(once);
  screen.tap(once);
  // The request fails on purpose: even then the second tap must not have sent another.
  expect(screen.answer({ code: code.FAIL })[0]).toBe(asked);
  expect(screen.asked).toEqual([]);
});

// In turn: nothing bought yet, bought but already refreshed twice, bought and refreshed once. Only
// the last sends a request; the others get a message instead.
test.each([
  [{}, [], ['先买一件，再换新货']],
  [{ buyHis: { 1: { 13: 1 } }, refresh: 2 }, [], ['今日已无新货可换']],
  [{ buyHis: { 1: { 13: 1 } }, refresh: 1 }, [route.refreshHideShop], []],
])('the merchant has other goods for who buys, twice: %o', (more, asked, toasts) => {
  kuser.remote.receive({ hideShop: { ...offer, ...more } });
  screen.push(new PanelSecretMerchant()).refresh();
  expect(screen.asked.map(([wish]) => wish)).toEqual(asked);
  expect(screen.toasts()).toEqual(toasts);
});

test('of what happened on the way, that is told which the tables know', () => {
  // The unknown id stands in both lists, and only the hero known to the tables gets a row.
  const event = screen.push(new PanelAdvEvent([999_999], [999_999, heroNamed('guanyu')]));
  expect(event.lsHero1.rows).toHaveLength(1);
});

test('who leaves while the lid opens still hears what was below it', () => {
  const scene = enter(new SceneAdventure());
  screen.tap(scene.gpChest);
  screen.answer({ reward: [[1, 500]] });
  // The scene is left right after the answer, before its own reward panel can open, so the reward
  // has to reach the player in another panel.
  enter(new SceneAdventure());
  watchUntil(() => viewOf(PanelAlertReward));
  expect(viewOf(PanelAlertReward).reward).toEqual([[1, 500]]);
});

test('a victory is claimed again when the line was lost', () => {
  const stage = table.getFromGroup('stage', 1, kuser.remote.data.stage.stageId);
  const scene = enter(new SceneAdvBattle(countyOf(stage).mapId, { ...duel(), init: {} }, false, stage));
  const claim = [route.claimFarmReward, { type: 1, boss: true }];
  // The claim goes out on entering the scene. After the lost line the scene must stay, or there
  // would be nobody to repeat it.
  expect(screen.answer({ code: code.BAD_NETWORK })).toEqual(claim);
  expect(director.scene.baseView).toBe(scene);
  const reconnect = () => {
    dispatchEvent(evtd.RECONN_SUCCESS);
    screen.asked = screen.asked.filter(([asked]) => !/\.friend|queryPoachHero/.test(asked)); // friends and captives are asked for anew
  };
  reconnect();
  expect(screen.answer({ reward: [[1, 500]] })).toEqual(claim);
  // The claim has been answered by now, so a second reconnection must not send it a third time.
  reconnect();
  expect(screen.answer()).toEqual([route.queryGlobalInfo, { type: 'stage', path: stage.id }]);
  expect(screen.asked).toEqual([]);
  expect(viewOf(PanelAdvBattleResult).reward).toEqual([[1, 500]]);
});

test('who has lost an early fight is offered help on his way', () => {
  const stage = table.getFromGroup('stage', 1, 10);
  const invokeDisplay = vi.fn(() => true);
  // Stands in for whichever activity is asked for, so the test sees only whether help is shown,
  // not which.
  vi.spyOn(kuser.activityMan, 'getOpenActivityByClientType').mockReturnValue({ invokeDisplay } as never);
  kuser.localData.set('firstRechargePop', 1);
  enter(new SceneAdvBattle(countyOf(stage).mapId, { ...duel(), win: false, init: {} }, false, stage));
  screen.answer();
  // The result panel is closed only once it accepts taps.
  watchUntil(() => viewOf(PanelAdvBattleResult)?.tapAble);
  viewOf(PanelAdvBattleResult).close();
  watchUntil(() => director.scene.baseView instanceof SceneAdventure);
  expect(invokeDisplay).toHaveBeenCalledOnce();
});

test('whoever has lost finds the way to what makes him stronger', () => {
  const opened = vi.fn();
  // Listens before the panel is opened and tapped, so the event cannot be missed.
  once(def.OPEN_STRONGER, opened);
  const panel = screen.push(new PanelAdvBattleResult({ ...duel(), win: false, init: {} }));
  const hint = panel.gpLose.children.find((part) => part instanceof FailHint);
  screen.tap(hint?.bnGoto as Box);
  expect(opened).toHaveBeenCalledOnce();
});

test('a thing from the pot keeps its mark, and shows the way to who cannot have it yet', () => {
  kuser.remote.receive({ vip: 0 });
  const spoils = [
    [1, 80],
    [10, 30],
    [2, 5],
    [2, 1, 2],
  ] as const;
  const panel = screen.push(new PanelAdvBattleResult({ ...duel(), win: true, init: {} }, spoils));
  const cells = panel.lsReward.children as WidgetItemExReward2Act[];
  // Of four spoils two get a cell: ids 1 and 10 are left out. The third number of an entry must
  // survive in the cell's data, and it makes the button visible for a player with vip 0.
  expect(cells.map(({ data, btnGo }) => [data, btnGo.visible])).toEqual([
    [[2, 5], false],
    [[2, 1, 2], true],
  ]);
});
