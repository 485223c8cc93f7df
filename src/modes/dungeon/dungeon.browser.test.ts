/*
 * Plays the dungeons of the day through their panels and the fight scene, with taps on a fake
 * screen and a server whose replies each test gives by hand. A test first brings the player's
 * record into a state, then taps, and then compares the open requests, the toasts and the views on
 * the stage. What the server would write into the record is sent separately through receive,
 * before the reply where both matter. Many buttons are tapped twice on purpose, to prove that one
 * request goes out.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { simulated } from '#battle/fakeSimulation';
import { PanelBattleResult } from '#battle/results/panelBattleResult';
import { nameClass } from '#engine/registry';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { modelManagers } from '#hero/fakeHeroes';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { FakeBase } from '#ui/fakeGame';
import type { ItemCount } from '#ui/rows/items';
import { Dungeon } from './dungeon.ts';
import { newMergeReward, type Pile } from './loot.ts';
import { PanelDifficulty } from './panelDifficulty.ts';
import { PanelDungeon, type WidgetDungeon } from './panelDungeon.ts';
import { PanelDungeonBox } from './panelDungeonBox.ts';
import { PanelDungeonCount } from './panelDungeonCount.ts';
import { PanelDungeonResult2 } from './panelDungeonResult2.ts';
import { PanelSweep } from './panelSweep.ts';
import { SceneDungeon } from './sceneDungeon.ts';
import type { WidgetDifficulty } from './widgetDifficulty.ts';

const [GOLD, DRILL] = [1, 2];
/**
 * The degree whose chest waits for GOLD in the account that is used here. Degrees count from 1.
 */
const CHEST = 5;
const { ITEM_DIAMOND, ITEM_GOLD } = def;

let screen: FakeScreen;
beforeEach(async () => {
  // The sums expected below rest on these prices: the first purchase costs 10, the second 20, the
  // third 30.
  changeRow('const', 'DUNGEON_TIMES_PRICE1', { value: [ITEM_DIAMOND, [10, 20, 30]] });
  const { document } = readyAccounts(Date.now()).midway;
  screen = await FakeScreen.open({ ...document, vip: 6 }, { ...modelManagers, 'dungeon.Dungeon': Dungeon });
});
afterEach(() => screen.close());

/**
 * Changes single fields of a kind and leaves the others alone: receive(2, { count: 2 }) sends the
 * path "dailyDungeon.2.count". A field may itself be a path, as with the chests.
 */
const receive = (kind: number, more: object) => {
  const paths = Object.entries(more).map(([field, value]) => [`dailyDungeon.${kind}.${field}`, value]);
  kuser.remote.receive(Object.fromEntries(paths));
};
const grades = (kind: number) => {
  const panel = screen.push(new PanelDifficulty(kind));
  // The wanted row may lie outside the visible part of the list, so it is scrolled to and the game
  // settles before its renderer is fetched. Degree 5 is row 4.
  const row = (degree: number) => {
    panel.lsDifficulty.scrollToRow(degree - 1);
    screen.game.settle();
    return panel.lsDifficulty.rendererAt(degree - 1) as WidgetDifficulty;
  };
  return { panel, row };
};
const views = (View: new (...args: never[]) => object) => [...director.scene.findViews(View as never)];

test('chests come before fights that are left, and closed lanterns say what they wait for', () => {
  kuser.remote.receive({ level: 28 });
  kuser.dsOpenDay.value = 2;
  changeRow('dailyType', 3, { zoneOpenTime: 3 });
  // The manager watches the record, the level and the day, but not the tables. After changeRow it
  // has to be told to work out the states again.
  kuser.dailyDungeon.updateDungeonOpen();
  const { lsDungeon } = screen.push(new PanelDungeon());
  const rows = [...lsDungeon.children] as WidgetDungeon[];
  expect(rows.map(({ gpDot, lbDot, lbInfo }) => (gpDot.visible ? lbDot.text : lbInfo.text))).toEqual([
    ...['', '2', '开服第3天开放', '30级开启', '35级开启'],
  ]);
  // A chest that waits turns the dot into -1, a dot without a number. Once it is claimed, the free
  // challenges count: 2 for each of the first two kinds make 4. The third is closed until day 3,
  // and the last two need level 30 and 35.
  expect(kuser.redot.dungeon?.value).toBe(-1);
  receive(GOLD, { [`recordData.${CHEST}.isFirstClaim`]: true });
  expect(kuser.redot.dungeon?.value).toBe(4);
  // Two reasons for being closed, two messages: the third kind waits for the day, the fourth for
  // the level.
  for (const row of [rows[2], rows[3]]) screen.tap(row);
  expect(screen.toasts()).toEqual([`${code.DUNGEON_OPEN}`, `${code.DUNGEON_LOCK}`]);
  screen.tap(rows[0]);
  screen.game.settle();
  expect(views(PanelDifficulty)).toHaveLength(1);
});

test('a chest is asked for once, and afterwards shows what it held', () => {
  const { row } = grades(GOLD);
  const chest = row(CHEST);
  expect([chest.dot.visible, chest.bnSweep.visible, chest.bnFight.visible]).toEqual([true, true, false]);
  screen.tap(chest.gpChest);
  screen.tap(chest.gpChest);
  // The record changes before the reply is given, so that the row finds the chest already claimed
  // when it is answered.
  receive(GOLD, { [`recordData.${CHEST}.isFirstClaim`]: true });
  expect(screen.answer({ reward: [[ITEM_DIAMOND, 20]] })[0]).toBe(route.claimDailyDungeonFirstReward);
  // An empty list of requests after one answer shows that the second tap sent nothing.
  expect([screen.asked, chest.imDone.visible, chest.dot.visible]).toEqual([[], true, false]);
  // The same chest, tapped after the claim, opens the box with its contents instead of asking the
  // server.
  screen.tap(chest.gpChest);
  screen.game.settle();
  const [box] = views(PanelDungeonBox) as PanelDungeonBox[];
  expect(box.imClaimed.visible).toBe(true);
});

test('a fight is asked for once; without one left it offers more', () => {
  const { row } = grades(DRILL);
  const { bnFight } = row(CHEST);
  screen.tap(bnFight);
  screen.tap(bnFight);
  expect(screen.answer({ code: code.FAIL })).toEqual([
    route.challengeDailyDungeon,
    { id: DRILL, degree: CHEST, isClean: false },
  ]);
  expect(screen.asked).toEqual([]);
  // Both free challenges are used up now. The fight button then sends no request, and the panel of
  // purchases takes the place of the grades.
  receive(DRILL, { count: 2 });
  screen.tap(grades(DRILL).row(CHEST).bnFight);
  screen.game.frames(30);
  expect([screen.asked.length, views(PanelDifficulty).length, views(PanelDungeonCount).length]).toEqual([0, 0, 1]);
});

test('each further challenge has its price, and the last price goes on', () => {
  const panel = screen.push(new PanelDungeonCount(GOLD));
  const seen = () => [panel.tpUsedNum.text, panel.lbCost.text];
  const shown = [seen()];
  for (const button of [panel.bnMax, panel.bnReduce, panel.bnMIn, panel.bnReduce, panel.bnAdd]) {
    screen.tap(button);
    shown.push(seen());
  }
  // One costs 10, two 10 + 20 = 30, three 10 + 20 + 30 = 60. Reducing at 1 stays at 1, so the
  // fourth tap changes nothing.
  expect(shown).toEqual([
    ['1', '10'],
    ['3', '60'],
    ['2', '30'],
    ['1', '10'],
    ['1', '10'],
    ['2', '30'],
  ]);
  // With one bought already the prices start at the second: the two that are left cost 20 + 30 =
  // 50.
  receive(GOLD, { buyCount: 1 });
  // Typed by hand, since the buttons do not go below 1. Confirming 0 brings a toast and no
  // request.
  panel.tpUsedNum.text = '0';
  panel.tpUsedNum.emit('change');
  screen.tap(panel.bnOk);
  expect([screen.toasts(), screen.asked]).toEqual([[`${code.ARENA_BUY_FAIL}`], []]);
  screen.tap(panel.bnMax);
  expect(seen()).toEqual(['2', '50']);
  screen.tap(panel.bnOk);
  screen.tap(panel.bnOk);
  expect(screen.answer()).toEqual([route.dailyDungeonBuyCount, { id: GOLD, count: 2 }]);
  expect([screen.asked, screen.toasts()]).toEqual([[], [`${code.ARENA_BUY_SUCCESS}`]]);
});

test('a sweep buys its own challenge when none is left, one for each tap', () => {
  receive(GOLD, { count: 2 });
  const panel = screen.push(new PanelSweep(GOLD, 1, []));
  expect([panel.gpBuy.visible, panel.lbBuyCount.text, panel.lsSweep.data]).toEqual([true, '10', []]);
  screen.tap(panel.bnSweep);
  screen.tap(panel.bnSweep);
  // The purchase raises countPlus along with buyCount; that gives 2 + 1 - 2 = 1 challenge for the
  // sweep.
  receive(GOLD, { buyCount: 1, countPlus: 1 });
  expect(screen.answer()[0]).toBe(route.dailyDungeonBuyCount);
  screen.tap(panel.bnSweep);
  receive(GOLD, { count: 3 });
  expect(screen.answer({ reward: [[ITEM_GOLD, 5]] })[0]).toBe(route.challengeDailyDungeon);
  // Three taps have led to two requests, one purchase and one sweep. The loot is listed, and the
  // next challenge would cost the second price, 20.
  expect([screen.asked, panel.lsSweep.data, panel.lbBuyCount.text]).toEqual([[], [[[ITEM_GOLD, 5]]], '20']);
  // Three purchases are the most for this player. The last price stays on display, but a tap asks
  // for nothing.
  receive(GOLD, { buyCount: 3 });
  const later = screen.push(new PanelSweep(GOLD, 1, []));
  screen.tap(later.bnSweep); // a higher VIP level would have more
  expect([later.lbBuyCount.text, screen.asked]).toEqual(['30', []]);
});

// The fight

/** Every enemy carries some gold, and the boss a diamond as well. */
function begin(attack: string, defend: string): SceneDungeon {
  nameClass('main.SceneMainTower', FakeBase);
  const bossReward: Pile[] = [];
  // The first enemy carries 10 diamonds and each further one 10 gold, so "blade archer" gives two
  // piles. The boss pile stays empty.
  const soldierReward: Pile[] = defend.split(' ').map((_, i): ItemCount[] => [[i ? ITEM_GOLD : ITEM_DIAMOND, 10]]);
  // The list is copied, so that the merged reward and the scene's own loot do not share one array.
  const rewardDict = newMergeReward({ boss: bossReward, soldier: [...soldierReward] });
  const scene = new SceneDungeon(
    ...([1, simulated([attack], [defend]), { rewardDict, bossReward, soldierReward }, GOLD, 1] as const),
  );
  director.changeScene(scene, true);
  screen.game.settle();
  return scene;
}

function watchUntil(isSo: () => unknown): void {
  for (let frame = 0; frame < 3000 && !isSo(); frame++) screen.game.frames();
  // Asked once more after the loop, as the condition may have come true with the very last frame.
  // Throwing here names the cause, where the following expectations would fail less clearly.
  if (!isSo()) throw new Error('it did not happen within a minute');
}

const TRIO = 'guanyu zhaoyun zhugeliang';

test.each([false, true])('what falls lands in the tray, and the fight is settled once (skipped: %s)', (isSkipped) => {
  const scene = begin(TRIO, 'blade archer');
  watchUntil(() => scene.battle);
  // Skipping needs a battle that has begun, hence the wait before it.
  if (isSkipped) scene.onSkip();
  watchUntil(() => screen.asked.length);
  // By the time the reward is claimed, the tray must hold the whole loot, whether the fight was
  // watched or skipped.
  expect(scene.showRewards).toEqual(scene.loot.rewardDict.reward);
  // Ending the battle a second time and reconnecting after the answer are both tempting moments
  // for another claim. Neither may send one, nor open a second result panel.
  scene.onBattleEnd();
  screen.game.frames(30);
  expect(screen.answer({ reward: [[ITEM_GOLD, 10]] })).toEqual([route.claimDailyDungeon, { id: GOLD, degree: 1 }]);
  scene.onReconnect();
  screen.game.frames(30);
  const [panel] = views(PanelBattleResult) as PanelBattleResult[];
  expect([screen.asked, views(PanelBattleResult).length, panel.reward]).toEqual([
    ...[[], 1, scene.loot.rewardDict.reward],
  ]);
});

test('a lost line asks again, and after a refusal the player comes back to the grades', () => {
  const scene = begin('medic', TRIO);
  watchUntil(() => screen.asked.length);
  // A closed connection is no final answer: the claim goes out again after the reconnect.
  // CANT_CLAIM is final, so the scene is destroyed and the player stands before the grades without
  // a result panel.
  screen.answer({ code: code.NETWORK_CLOSED });
  dispatchEvent(evtd.RECONN_SUCCESS);
  watchUntil(() => screen.asked.length);
  screen.answer({ code: code.CANT_CLAIM });
  watchUntil(() => views(PanelDifficulty).length);
  expect([scene.destroyed, views(PanelDungeon).length, views(PanelDungeonResult2).length]).toEqual([true, 1, 0]);
});
