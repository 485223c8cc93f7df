import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PanelEmbattlePvP } from '#battle/prelude/panelEmbattlePvP';
import { PanelBattleResult } from '#battle/results/panelBattleResult';
import { nameClass } from '#engine/registry';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay } from '#framework/time/serverTime';
import { modelManagers } from '#hero/fakeHeroes';
import { network } from '#net/network';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { fightFor } from '#server/fight/fightFor';
import { FakeBase } from '#ui/fakeGame';
import type { ItemCount } from '#ui/rows/items';
import type { View } from '#ui/view';
import { type LadderRecord, prizeAt, prizesOf, rowOf } from './ladders.ts';
import { PanelRunicRobSuccess, PanelRunicRobSuccess2 } from './panelRunicRobSuccess.ts';
import { PanelTraining } from './panelTraining.ts';
import { PanelTraining3 } from './panelTraining3.ts';
import { PanelTraining3Win } from './panelTraining3Win.ts';
import { PanelTraningBuyCount } from './panelTraningBuyCount.ts';
import { Training } from './training.ts';
import type { WidgetTraining3Enemy } from './widgetTraining3Enemy.ts';
import type { WidgetTrainingEnemy } from './widgetTrainingEnemy.ts';

const CARD = 19;
const TICKET = rowOf(1, 1).useItemId;
const record = (more: Partial<LadderRecord> = {}): LadderRecord => ({
  ...{ season: 1, winNum: 12, endTime: Date.now() + OneDay, freeCliamsDict: {}, privilegeCliamsDict: {} },
  enemyDict: { 11: { score: 1030 }, 12: { score: 1060 }, 13: { score: 1090, dead: 1 }, 14: { score: 1000 } },
  ...more,
});

let screen: FakeScreen;
beforeEach(async () => {
  const { document } = readyAccounts(Date.now()).midway;
  const training = { 1: record(), 3: record() };
  const bag = Object.entries(document.inventory).filter(([, { cid }]) => cid !== TICKET);
  screen = await FakeScreen.open(
    { ...document, userId: 'me', card: {}, inventory: Object.fromEntries(bag), training },
    { ...modelManagers, 'ktrain.Training': Training },
  );
  nameClass('main.SceneMainTower', FakeBase);
});
afterEach(() => screen.close());

const viewsOf = <V extends View>(Class: new (...args: never[]) => V): V[] => [...director.scene.findViews(Class)];

test('the dot tells of a box that waits, and else of the fights that are left; the lower boxes wait for the card', () => {
  const { ups, dsCounters, upMaxs } = kuser.training;
  const emptied = { 1: 1, 2: 1, 3: 1 };
  const dot = () => kuser.redot.rob1?.value;
  expect([dot(), dsCounters[1].value, upMaxs[1].value]).toEqual([-1, 3, 3]);
  kuser.remote.receive({ 'training.1.freeCliamsDict': emptied, 'counter.today.training.1.battleNum': 1 });
  expect(dot()).toBe(2);
  kuser.remote.receive({ 'inventory.9001': { cid: TICKET, cnt: 4 } });
  expect([dot(), upMaxs[1].value]).toEqual([6, 3]);
  // the same card of another edition
  kuser.remote.receive({ [`card.${CARD + 4}`]: { endTime: getServerTime() + OneDay } });
  expect(dot()).toBe(-1);
  kuser.remote.receive({ 'training.1.privilegeCliamsDict': emptied });
  expect(dot()).toBeGreaterThan(0);
  expect(ups[2].value).toBe(0);
  kuser.remote.receive({ 'training.1.freeCliamsDict': null }); // nothing was claimed yet
  expect(dot()).toBe(-1);
});

test.each([
  [[1], 1],
  [[], 1],
  [[3], 0],
])('the event with %j opens %i ladder', (args, count) => {
  dispatchEvent(def.OPEN_ROB, ...args);
  screen.game.settle();
  expect(viewsOf(PanelTraining)).toHaveLength(count);
});

test('a season that has no rows is played as the last one', () => {
  kuser.remote.receive({ 'training.1.season': 9 });
  dispatchEvent(def.OPEN_ROB, 1);
  screen.game.settle();
  expect(viewsOf(PanelTraining)[0].season).toBe(3);
});

test.each([
  [7, 4],
  [300, undefined],
  [0, undefined],
])('place %i has the prize of those from %s on', (place, from) => {
  const prizes = prizesOf(1, 1);
  expect(prizeAt(prizes, place)).toBe(from ? prizes.find((row) => row.from === from) : prizes.at(-1));
});

function openRaid(): WidgetTrainingEnemy[] {
  const panel = screen.push(new PanelTraining(rowOf(1, 1)));
  screen.asked = [];
  screen.game.frames(10);
  return [panel.widgetPlayer0, panel.widgetPlayer1, panel.widgetPlayer2];
}

test('three rivals stand there, and who is beaten has no button; the boats have all of them', () => {
  expect(openRaid().map(({ btnFight, imgFought }) => [btnFight.visible, imgFought.visible])).toEqual([
    [true, false],
    [true, false],
    [false, true],
  ]);
  expect(screen.push(new PanelTraining3(1, 3)).lsEnemy.data).toHaveLength(4);
});

const shown: ItemCount[] = [
  [720101, 1],
  [1, 100],
  [3, 50],
];

function fight(rival: WidgetTrainingEnemy, isWon: boolean): void {
  screen.tap(rival.btnFight);
  screen.game.frames(30);
  const [panel] = viewsOf(PanelEmbattlePvP);
  Object.assign(panel, { isQuick: true });
  screen.tap(panel.btnFight);
  const [one, other] = [{ armies: [2] }, { armies: [1] }];
  const record = isWon ? fightFor(one, other, { seed: 1 }) : fightFor(other, one, { seed: 1 });
  const asked = screen.asked.findIndex(([name]) => name === route.trainingBattle);
  const [[, , answer]] = screen.asked.splice(asked, 1);
  answer({
    ...{ code: 0, data: 'battle' in record && record.battle, reward: [[1, 500]] },
    ...(isWon && { showRewardDict: Object.fromEntries(shown.map((card, i) => [i, { fixedReward: [card] }])) }),
  });
  screen.game.settle();
}

test('a won raid leads to the cards and back to the ladder, a lost one to its result', () => {
  const [first] = openRaid();
  fight(first, true);
  const [spoils] = viewsOf(PanelRunicRobSuccess2);
  expect(spoils.lsRewad.data).toEqual([[1, 500]]);
  spoils.close();
  screen.game.frames(60);
  expect(viewsOf(PanelTraining)).toHaveLength(1);
  fight(viewsOf(PanelTraining)[0].widgetPlayer1, false);
  expect(viewsOf(PanelBattleResult)[0].reward).toEqual([[1, 500]]);
});

test('without fights the player is offered more of them, and a double tap buys once', () => {
  const [first] = openRaid();
  kuser.remote.receive({ 'counter.today.training.1': { battleNum: 3, buyNum: 3 } });
  screen.tap(first.btnFight);
  screen.game.settle();
  expect(screen.toasts()).toEqual([`${code.DONT_HAVE_GLADIATORCOUNT}`]);
  const [panel] = viewsOf(PanelTraningBuyCount);
  screen.tap(panel.bnAdd);
  screen.tap(panel.bnAdd);
  expect(panel.lbCost.text).toBe(`${20 + 24 + 24}`);
  screen.tap(panel.bn_minus10);
  expect(panel.tpUsedNum.text).toBe('1');
  screen.tap(panel.bnOk);
  screen.tap(panel.bnOk);
  const bought = screen.asked.filter(([name]) => name === route.trainingBuyTimes);
  expect(bought.map(([, payload]) => payload)).toEqual([{ type: 1, num: 1 }]);
});

function spread(prices?: ItemCount[][]): PanelRunicRobSuccess2 {
  const panel = screen.push(new PanelRunicRobSuccess2(structuredClone(shown), [[1, 500]], 30, 1, prices));
  for (let i = 0; i < 20 && !panel.gpCards.touchChildren; i++) screen.game.frames(60);
  screen.game.frames(60);
  return panel;
}

test('cards are turned one at a time; the way out comes with the first one', () => {
  const panel = spread([[], [[2, 6]], [[2, 10]]]);
  const [one, two] = panel.cards;
  expect([panel.gpTips.visible, panel.btnClose.visible]).toEqual([false, false]);
  screen.tap(one);
  screen.tap(two);
  expect(screen.asked).toHaveLength(1);
  expect(screen.answer({ reward: [shown[1]] })).toEqual([route.trainingSelectReward, { type: 1 }]);
  screen.game.frames(90);
  expect([one.widgetReward.data, two.selected, panel.btnClose.visible]).toEqual([shown[1], false, true]);
  expect([panel.gpTips.visible, panel.lbTips.text]).toEqual([true, '再翻一张 6']);
});

test.each([
  ['who cannot pay', [[[2, 99_999_999]]] as ItemCount[][], undefined],
  ['who is refused', undefined, code.FAIL],
])('%s may leave the cards', (_, prices, refusal) => {
  const panel = spread(prices);
  screen.tap(panel.cards[0]);
  if (refusal) screen.answer({ code: refusal });
  expect([panel.btnClose.visible, panel.gpCards.touchChildren]).toEqual([true, true]);
});

test.each([
  ['nobody has heard of stays closed, and is still free', false, false],
  ['was turned lies open, and the next one has its price', true, true],
])('after a lost line, a card that %s', (_, isTurned, hasPrice) => {
  const panel = spread([[], [[2, 6]]]);
  const [card] = panel.cards;
  screen.tap(card);
  screen.answer({ code: code.BAD_NETWORK });
  expect([panel.btnClose.visible, panel.gpCards.touchChildren]).toEqual([true, false]);
  const [item, count] = shown[1];
  const gold = kuser.inventory.countItem(item);
  const [sid] = Object.entries(kuser.remote.data.inventory).find(([, { cid }]) => cid === item) ?? [];
  if (isTurned) kuser.remote.receive({ [`inventory.${sid}.cnt`]: gold + count });
  dispatchEvent(evtd.RECONN_SUCCESS);
  expect([panel.gpCards.touchChildren, card.selected, panel.gpTips.visible]).toEqual([true, isTurned, hasPrice]);
  if (isTurned) expect(card.widgetReward.data).toEqual(shown[1]);
});

test('in other editions one card is turned, or all turn by themselves', () => {
  const open = (robbed: ItemCount[]) => screen.push(new PanelRunicRobSuccess(structuredClone(shown), robbed, [], 30));
  const panel = open(shown.slice(0, 1));
  for (let i = 0; i < 20 && !panel.gpCards.touchChildren; i++) screen.game.frames(60);
  screen.game.frames(60);
  screen.tap(panel.cards[2]);
  screen.game.frames(90);
  expect([panel.btnClose.visible, panel.gpCards.touchChildren]).toEqual([true, false]);
  const all = open(shown);
  screen.game.frames(1200);
  expect(all.btnClose.visible).toBe(true);
});

test('a box is claimed once it is reached, and the lower one leads to its card', () => {
  const panel = screen.push(new PanelTraining(rowOf(1, 1)));
  screen.asked = [];
  screen.game.frames(10);
  const boxes = panel.widgetProgress.boxes;
  const [free, paid] = boxes;
  expect(boxes.slice(0, 8).map(({ imDot }) => imDot.visible)).toEqual([
    true,
    false,
    true,
    false,
    true,
    false,
    false,
    false,
  ]);
  free.onClaim();
  free.onClaim();
  expect(screen.answer()).toEqual([route.trainingClaimFree, { type: 1, id: 1 }]);
  expect(screen.asked).toEqual([]);
  class Offer extends FakeBase {}
  nameClass('campaign.PanelBuyFundRebateTips', Offer);
  paid.onClaim();
  screen.game.settle();
  expect([viewsOf(Offer as never).length, screen.asked]).toEqual([1, []]);
  kuser.remote.receive({ [`card.${CARD}`]: { endTime: getServerTime() + OneDay } });
  expect(paid.imDot.visible).toBe(true);
  paid.onClaim();
  expect(screen.answer()).toEqual([route.trainingClaimPrivilege, { type: 1, id: 1 }]);
});

test('whoever wins without leaving the river sees his new place', () => {
  vi.spyOn(network, 'httpPost').mockImplementation((_url, _cards, hear) => hear({}));
  const river = screen.push(new PanelTraining3(1, 3));
  const scores = [1000, 1030].map((val, i) => {
    kuser.remote.receive({ 'training.3.winNum': 12 + i });
    while (screen.asked.length) screen.answer({ mine: [{ uid: 'me', pos: 299 - i, val }] });
    screen.game.frames(30);
    return river.lbScore.text;
  });
  expect(scores).toEqual([expect.stringContaining('1000'), expect.stringContaining('1030')]);
});

test('who comes from a boat that he has taken sees its lamps go out, once', () => {
  kuser.remote.receive({ 'training.3.enemyDict': { 11: { score: 1030, dead: 1 }, 12: { score: 1060, dead: 1 } } });
  dispatchEvent(def.OPEN_WINTREASURE, (river: PanelTraining3) => river.showTaken('12'));
  screen.game.frames(10);
  const [river] = viewsOf(PanelTraining3);
  const lights = () => (river.lsEnemy.children as WidgetTraining3Enemy[]).map(({ imYijibai }) => imYijibai.alpha);
  expect(lights()).toEqual([1, 0]);
  screen.game.frames(90);
  expect(lights()).toEqual([1, 1]);
  river.updateEnemy();
  expect(lights()).toEqual([1, 1]);
});

test.each([
  [true, true],
  [false, false],
])('a fight for treasure that ends with %s shows points: %s', (win, hasScore) => {
  const panel = screen.push(new PanelTraining3Win(win ? 1 : 3, [[1, 5]]));
  if (win) panel.setScore(30);
  expect(panel.gpScore.visible).toBe(hasScore);
});
