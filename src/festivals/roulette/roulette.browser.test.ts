/*
 * Plays the roulette on a fake screen against a fake server: a tap leaves a request in the screen,
 * the test answers it by hand and then reads the views. The open helper starts a new session and
 * fills the shared screen and panel, which the other helpers read, so it has to run first in each
 * test. The tests follow a beat from tap to pop-up, then refusals, the privilege, the free beats
 * and the mall. After each one the screen is closed, so nothing of a session reaches the next.
 */
import { afterEach, expect, test } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { rouletteId } from '#content/tables/ids';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getServerTime, OneHour } from '#framework/time/serverTime';
import { Inventory } from '#items/bag/inventory';
import { PanelAlertReward } from '#items/rewards/panelAlertReward';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { PanelRouletteMall } from './mall/panelRouletteMall.ts';
import type { TabRouletteScore } from './mall/tabRouletteScore.ts';
import { PanelRoulette } from './panelRoulette.ts';
import { ROULETTE_COIN, ROULETTE_SCORE, ROULETTE_TYPE } from './records.ts';
import './rouletteManage.ts';

let screen: FakeScreen;
let panel: PanelRoulette;
afterEach(() => screen.close());

/**
 * The keys are only places in the bag; cid says which item lies there. The coins stay at 90, the
 * points vary.
 */
const things = (score: number) => ({ 1: { cid: ROULETTE_SCORE, cnt: score }, 2: { cid: ROULETTE_COIN, cnt: 90 } });

/**
 * Record and bag are handed over before the panel opens, and the view can be found only after
 * settle has let it appear.
 */
async function open(record: object = {}, score = 60): Promise<void> {
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  const activity = { [rouletteId]: { b: 1, e: -1, record } };
  screen = await FakeScreen.open({ activity, inventory: things(score) }, managers);
  kuser.activityMan.getActivity(rouletteId)?.openPanel();
  screen.game.settle();
  [panel] = director.scene.findViews(PanelRoulette);
}

const beat = [route.claimActivity, { actId: rouletteId, args: { action: 'turn', arg: ROULETTE_TYPE.NORMAL } }];
/**
 * Takes the chest from the panel's own list, so no reward is written down here. An index behind
 * the end gives an empty reward.
 */
const won = (index: number) => ({
  reward: [...panel.rewardList.slice(index, index + 1)].map(({ reward }) => reward),
  index,
});
const popUps = () => {
  screen.game.settle();
  return director.scene.findViews(PanelAlertReward).map(({ reward }) => reward);
};
/**
 * Only a full light counts: a cell that is still fading has an alpha below 1 and drops out through
 * the empty list.
 */
const lit = () => panel.offeredAward.flatMap(({ imLight }, i) => (imLight.alpha === 1 ? i : []));

test('two taps are one beat; the light rests on what the pop-up shows', async () => {
  await open();
  screen.tap(panel.bnLucky);
  screen.tap(panel.bnLucky);
  // The reply also brings 12 points and 3 coins; the pop-up at the end must show the chest alone.
  const reply = { ...won(7), reward: [...won(7).reward, [ROULETTE_SCORE, 12], [ROULETTE_COIN, 3]] };
  // One request is answered and none is left, so the second tap asked for nothing.
  expect([screen.answer(reply), screen.asked]).toEqual([beat, []]);
  expect([popUps(), panel.bnMall.enabled]).toEqual([[], false]);
  // Stops as soon as the button is free again. The limit of 400 turns makes a light that never
  // rests fail the test instead of hanging it.
  for (let i = 0; i < 400 && !panel.bnLucky.enabled; i++) screen.game.frames();
  screen.game.frames(4);
  expect([lit(), popUps(), panel.bnLucky.enabled]).toEqual([[7], [won(7).reward], true]);
});

test('whoever skips sees it at once, and each pop-up shows its own', async () => {
  await open();
  panel.cbSkip.selected = true;
  screen.tap(panel.bnLucky);
  screen.answer(won(3));
  expect([lit(), popUps(), panel.bnLucky.enabled]).toEqual([[3], [won(3).reward], true]);
});

test('a refusal says nothing and frees the buttons; who lacks coins is asked whether he wants some', async () => {
  await open();
  // The second refusal can only be reached if the first one has freed the button, as both are
  // played on one panel.
  for (const refusal of [code.FAIL, code.NETWORK_CLOSED]) {
    screen.tap(panel.bnLucky);
    screen.answer({ code: refusal });
    expect([panel.bnLucky.enabled, screen.toasts()]).toEqual([true, []]);
  }
  const views = director.scene.findViews(PanelRoulette).length;
  screen.tap(panel.bnLucky);
  screen.answer({ code: code.LACKS_DIAMONDS });
  screen.game.settle();
  expect([panel.bnLucky.enabled, director.scene.topView === panel, views]).toEqual([true, false, 1]);
});

test('the great drum is closed without its privilege', async () => {
  await open();
  screen.tap(panel.tab1);
  screen.tap(panel.bnLucky);
  expect([screen.asked, screen.toasts().length]).toEqual([[], 1]);
});

test('free beats by time and number', async () => {
  const later = () => getServerTime() + OneHour;
  await open();
  const change = (record: object) => kuser.remote.receive({ [`activity.${rouletteId}.record`]: record });
  // Two free beats a day are assumed. One used and no time set: free. One used and the next an
  // hour away: 30 and a countdown. Two used: 30 without a countdown, though the time has passed.
  // An empty record: free again.
  const texts = [{ idx: 1 }, { idx: 1, ts: later() }, { idx: 2, ts: 1 }, {}].map((record) => {
    change(record);
    panel.timerFunc();
    panel.updateUI();
    return [panel.lbCost.text, !!panel.lbFreeTime.text];
  });
  expect(texts).toEqual([
    ['免费', false],
    ['30', true],
    ['30', false],
    ['免费', false],
  ]);
});

test('the mall opens once for each call; what is exchanged lies behind the others', async () => {
  await open({ 50: 1 }, 300);
  const activity = kuser.activityMan.getActivity(rouletteId);
  // Both calls run the manager's begin again. If it listened anew each time, the one event below
  // would open several malls.
  activity?.show();
  activity?.active();
  dispatchEvent('openRouletteMall');
  screen.game.settle();
  const malls = director.scene.findViews(PanelRouletteMall);
  expect(malls).toHaveLength(1);
  const page = malls[0].viewStack.contentOf(0) as TabRouletteScore;
  // An exchanged entry is written as a negative number, so one list shows order and state
  // together.
  const rows = () =>
    (page.lsCon.data as { id: number; isEmpty: boolean }[]).map(({ id, isEmpty }) => (isEmpty ? -id : id));
  expect(rows()).toEqual([120, 250, 500, 1000, 1800, 3000, 5000, -50]);
  dispatchEvent('claimRouletteScore', 120);
  dispatchEvent('claimRouletteScore', 120);
  kuser.remote.receive({ [`activity.${rouletteId}.record`]: { 50: 1, 120: 1 } });
  // The record has arrived but the answer has not: the row is marked at once and keeps its place.
  // It moves behind 50 only after the answer.
  expect(rows()[0]).toBe(-120);
  const asked = { actId: rouletteId, args: { action: 'claim', arg: 120 } };
  expect([screen.answer(), screen.asked]).toEqual([[route.claimActivity, asked], []]);
  expect(rows()).toEqual([250, 500, 1000, 1800, 3000, 5000, -50, -120]);
});
