/*
 * Plays through the abyss on a fake screen whose player comes from a ready account, with the real
 * manager of the dot at work. Tests push state into the remote data or set the day, open the panel
 * by its event, and compare tabs, buttons, toasts and requests. The day must be set before the
 * panel opens, as the tabs are chosen while it is created.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { PanelEmbattleStage } from '#battle/prelude/panelEmbattleStage';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { modelManagers } from '#hero/fakeHeroes';
import { PanelAlertReward } from '#items/rewards/panelAlertReward';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { AbyssDungeonMgr } from './abyssDungeonMgr.ts';
import type { IrAbyssDungeonStage } from './irAbyssDungeonStage.ts';
import { PanelAbyssDungeon } from './panelAbyssDungeon.ts';
import { NO_FIGHT_LEFT, opensOn, stagesOf } from './records.ts';

let screen: FakeScreen;
beforeEach(async () => {
  const { document } = readyAccounts(Date.now()).midway;
  const managers = { ...modelManagers, 'abyssDungeon.AbyssDungeonMgr': AbyssDungeonMgr };
  screen = await FakeScreen.open(document, managers);
});
afterEach(() => screen.close());

const open = (type?: number) => {
  dispatchEvent(def.OPEN_ABYSS_DUNGEON, type);
  screen.game.settle();
  const [panel] = [...director.scene.findViews(PanelAbyssDungeon)];
  return panel;
};
const rowsOf = ({ lsStage }: PanelAbyssDungeon) => lsStage.rows as IrAbyssDungeonStage[];

// The day before the second abyss opens, a wish for the third finds only one tab and falls back to
// the first.
test.each([
  [opensOn(2) - 1, 3, 1],
  [opensOn(2), 2, 2],
  [opensOn(3), 3, 3],
])('on day %i of the realm, who asks for abyss %i sees the %ith of as many tabs', (day, wished, shown) => {
  kuser.openDay = day;
  const panel = open(wished);
  expect([panel.lsTab.items.length, panel.imBg.source]).toEqual([shown, `SYDL-BJ0${shown}_png`]);
});

test('only the next stage can be fought for, as long as the day has fights left', () => {
  const panel = open();
  const [next, after] = rowsOf(panel);
  expect([next.lbStage.text, next.bnFight.visible, after.bnFight.visible]).toEqual(['第8关', true, false]);
  // All ten fights are used up; the button stays, but a tap brings only a toast and no line-up
  // panel.
  kuser.remote.receive({ 'counter.today.abyssDungeon': { challengeTimes: 10 } });
  screen.tap(next.bnFight);
  expect([screen.toasts(), kuser.redot.abyssDungeon?.value]).toEqual([[`${NO_FIGHT_LEFT}`], 0]);
  expect([...director.scene.findViews(PanelEmbattleStage)]).toEqual([]);
});

test('no light calls him down when nobody is left to fight', () => {
  const light = () => kuser.redot.abyssDungeon?.value;
  const lights = [light()];
  // With all three at stage 10 nobody is left and the dot is 0; one of them back at 9 brings the
  // full 10 again.
  for (const stage of [10, 9]) {
    kuser.remote.receive({ abyssDungeon: { 1: { stage }, 2: { stage: 10 }, 3: { stage: 10 } } });
    lights.push(light());
  }
  expect(lights).toEqual([10, 0, 10]);
});

test('a captive is paid for once, and is shown when his chains have burst', () => {
  const panel = open();
  // Forgets what opening the panel has asked, so that only the release is counted.
  screen.asked = [];
  screen.tap(panel.bnUnlock);
  screen.tap(panel.bnUnlock);
  // The claim arrives before the answer, so the captive looked up afterwards is the next one.
  kuser.remote.receive({ 'abyssDungeon.1.claims': { 3: true, 6: true } });
  const asked = screen.answer({ reward: [...(stagesOf(1)[5].prisonerReward ?? [])] });
  expect([asked, screen.asked]).toEqual([[route.abyssDungeonClaim, { type: 1, stage: 6 }], []]);
  expect([...director.scene.findViews(PanelAlertReward)].length).toBe(0);
  // Long enough for the chains to burst, after which the panel turns to the next captive, whose
  // price of 600 exceeds the 340 held.
  screen.game.frames(600);
  expect([panel.lbCost.text, panel.bnUnlock.enabled]).toEqual(['340/600', false]);
});
