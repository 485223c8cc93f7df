/*
 * Plays fights on a fake screen and checks what the player sees, what his taps do and what is
 * asked of the server. A scene comes in through begin or straight through the director; then
 * frames are run until a condition holds, and the tests read the scene, the panels lying on it and
 * the list of requests. The screen, the clock's speed and the table rows are shared state:
 * beforeEach opens a fresh screen and sets the skip level again, afterEach undoes the spies and
 * closes the screen.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { soldierIds } from '#content/tables/ids';
import { clock } from '#engine/clock';
import { countLive, watchLive } from '#engine/live';
import { nameClass } from '#engine/registry';
import { resources } from '#engine/resources/resources';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { modelManagers } from '#hero/fakeHeroes';
import { route } from '#net/route';
import '#player/battleSkip';
import { FakeScreen } from '#player/fakeScreen';
import { dbUserBasic } from '#player/records/playerRecords';
import { readyAccounts } from '#server/accounts/ready';
import { chanceOf } from '#server/fight/chance';
import { FakeBase } from '#ui/fakeGame';
import { duel } from '../fakeDuel.ts';
import { armiesOf } from '../record/record.ts';
import type { IrBattleStatisticsRole } from '../results/irBattleStatisticsRole.ts';
import { BattleResultState, getBattleResult, PanelBattleResult } from '../results/panelBattleResult.ts';
import { PanelBattleStatistics } from '../results/panelBattleStatistics.ts';
import { toCity } from '../view/toCity.ts';
import { NUMBER_FONTS } from '../vis/floatText.ts';
import { SceneBattle10V10pve } from './multiplayer.ts';
import { SceneBattleCommon } from './sceneBattleCommon.ts';
import { ScenePVPBattle } from './scenePVPBattle.ts';
import { WidgetBattle10V10Head } from './widgetBattle10V10Head.ts';

/** The smallest mode. */
class Mode extends SceneBattleCommon {
  ends = 0;

  constructor(record = duel()) {
    super('SceneAdvBattle', 1, record);
  }

  override onBattleEnd(): void {
    super.onBattleEnd();
    this.ends++;
    // A later end is still counted but brings no second panel, so a test can tell a repeated end
    // by the number alone.
    if (this.ends > 1) return;
    const panel = new PanelBattleResult(getBattleResult(this.battleData, true, false), [[1, 50]]);
    panel.ibsd = { battleData: this.battleData, win: this.battleData.win, def: { name: '吕布', hid: 630_031 } };
    director.scene.push(panel);
  }
}

let screen: FakeScreen;
beforeEach(async () => {
  // The player opened below has level 29, one short of this 30, so what the row guards stays
  // closed to him. It is set before every test because one of them lowers it to 29.
  changeRow('const', 'BtnSkipLevel_commonSkip', { value: 30 });
  const { document } = readyAccounts(Date.now()).midway;
  screen = await FakeScreen.open({ ...document, level: 29, vip: 0 }, modelManagers);
});
afterEach(() => {
  vi.restoreAllMocks();
  screen.close();
});

/**
 * The scene is set up when this returns. With a record that has nobody to fight, it has even ended
 * by then.
 */
function begin(record = duel()): Mode {
  const scene = new Mode(record);
  director.changeScene(scene, true);
  screen.game.settle();
  return scene;
}

/**
 * Asks before each frame, so a condition that already holds costs none, and gives up after 3000
 * frames. It is asked once more after the loop and so must not change anything itself.
 */
function watchUntil(isSo: () => unknown): void {
  for (let frame = 0; frame < 3000 && !isSo(); frame++) screen.game.frames();
  if (!isSo()) throw new Error('it did not happen within a minute');
}

const giveTickets = (count: number) => kuser.remote.receive({ 'inventory.73': { cid: 73, cnt: count } });

test('a fight is watched to its end, and the player hears how it went', () => {
  const scene = begin();
  const { btnTimeScale1, btnTimeScale2, btnTimeScale4 } = scene.widgetTimeScale;
  expect([btnTimeScale1.visible, clock.speed]).toEqual([true, 1.2]);
  watchUntil(() => scene.battle);
  expect(scene.lbTimes.text).toBe('01:00');
  screen.tap(btnTimeScale1);
  expect([btnTimeScale2.visible, clock.speed]).toEqual([true, 1.8]);
  screen.tap(btnTimeScale2); // too soon for the fastest
  expect(clock.speed).toBe(1.2);
  // Now level 29 is enough. The key is set again before the two taps, which lead from 1.2 over 1.8
  // to 3, where the second tap fell back to 1.2 before.
  changeRow('const', 'BtnSkipLevel_commonSkip', { value: 29 });
  scene.widgetTimeScale.setKey('commonSkip', (speed) => Object.assign(clock, { speed }));
  screen.tap(btnTimeScale1);
  screen.tap(btnTimeScale2);
  expect([btnTimeScale4.visible, clock.speed]).toEqual([true, 3]);

  watchUntil(() => scene.ends);
  // The label is written once a second and keeps its text when the clock stops, so the last time
  // shown can still be read after the end.
  expect(scene.lbTimes.text).not.toBe('01:00');
  expect(clock.speed).toBe(1);
  screen.game.settle();
  const [panel] = director.scene.findViews(PanelBattleResult);
  expect(panel.result).toBe(BattleResultState.Win);
  screen.tap(panel.imBg); // in a hurry
  expect(panel.tapAble).toBe(false);
  watchUntil(() => panel.tapAble);
  screen.game.frames(30);
  screen.tap(panel.bnBattleInfo);
  screen.game.settle();
  expect([...director.scene.findViews(PanelBattleStatistics)]).toHaveLength(1);
});

test('a slow line brings what both armies wait for before what their skills show', () => {
  // Everything counts as there, and no request is ever answered, so the calls show nothing but the
  // order of asking.
  vi.spyOn(resources, 'has').mockReturnValue(true);
  const asked = vi.spyOn(resources, 'getAsync').mockReturnValue(new Promise(() => {}));
  begin();
  screen.game.frames();
  const names = asked.mock.calls.map(([name]) => name);
  expect(names).toContain('sweep_json');
  expect(names.indexOf(NUMBER_FONTS[3])).toBeLessThan(names.indexOf('sweep_json'));
});

test('the end comes over the field, which is seen until its ground lies there', () => {
  const scene = begin();
  watchUntil(() => scene.ends);
  screen.game.frames(2);
  const [panel] = director.scene.findViews(PanelBattleResult);
  // Two frames after the end the field is still drawn, no mask lies in the scene, and the panel's
  // ground is less than half opaque.
  expect([scene.visible, director.scene.mask.parent, panel.imBg.alpha < 0.5]).toEqual([true, null, true]);
  watchUntil(() => !scene.visible);
  // The field may go only when the ground hides it completely; taps have to wait longer still.
  expect([panel.imBg.alpha, panel.tapAble]).toEqual([1, false]);
});

test('the statistics tell of soldiers too', () => {
  const battleData = duel();
  // Changed before the panel gets the record. The test covers soldiers only as long as armiesOf
  // hands out the record's own units and not copies.
  Object.assign(armiesOf(battleData)[1][0], { hid: soldierIds[0] });
  const panel = new PanelBattleStatistics({ battleData, win: true, def: { name: '斥候' } });
  begin();
  director.scene.push(panel);
  screen.game.settle();
  const [row] = panel.wgtEnemy.ls.children as IrBattleStatisticsRole[];
  expect([row.lba.text, row.lbd.text]).toEqual(['420', '1000']);
});

test('five taps on skip spend one ticket, and what is over cannot be skipped', () => {
  giveTickets(3);
  const scene = begin();
  const { bnSkip, gpCost, lbSkipCondition } = scene.widgetSkip;
  expect([gpCost.visible, lbSkipCondition.visible]).toEqual([true, false]);
  // The button's mayAct wants a battle in fight mode, and there is none before the armies have
  // met, so this tap must send nothing.
  screen.tap(bnSkip); // they are still on their way
  expect(screen.asked).toEqual([]);
  watchUntil(() => scene.battle);
  screen.game.frames(5);
  for (let tap = 0; tap < 5; tap++) screen.tap(bnSkip);
  // One request is answered, and the empty list after it proves that the other four taps sent
  // none.
  expect(screen.answer()).toEqual([route.skipBattle, {}]);
  expect(screen.asked).toEqual([]);
  watchUntil(() => scene.ends);
  screen.game.settle();
  expect([...director.scene.findViews(PanelBattleResult)][0].result).toBe(BattleResultState.Win);
  scene.widgetSkip.onSkip();
  expect(screen.asked).toEqual([]);
});

test('a broken record has an outcome and nothing to see', () => {
  const scene = begin({ ...duel(), init: {} });
  // The end comes while the scene is being set up, so there is nothing to wait for; the 200 frames
  // below make sure that no second one follows.
  expect([scene.ends, scene.isBattleEnd]).toEqual([1, true]);
  screen.game.frames(200);
  expect(scene.ends).toBe(1);
});

test('after a cut line only who has still to report the fight ends it again', () => {
  const ended = vi.fn();
  const broken = { ...duel(), init: {} };
  const scenes = [
    new ScenePVPBattle(1, broken, 'somebody', ended),
    new SceneBattle10V10pve(101, broken, { armys: [1] }, ended),
    Object.assign(new SceneBattle10V10pve(101, broken, { armys: [1] }, ended), { reportResult: false }),
  ];
  // Each broken record ends its scene once on entry. The first reconnect ends only the third scene
  // again, whose reportResult is false; once that is true, the second reconnect adds nothing. That
  // makes 1, 1 and 2.
  const ends = scenes.map((scene) => {
    // One mock serves all three scenes, so its count has to start anew for each.
    ended.mockClear();
    director.changeScene(scene, true);
    screen.game.settle();
    dispatchEvent(evtd.RECONN_SUCCESS);
    scene.reportResult = true;
    dispatchEvent(evtd.RECONN_SUCCESS);
    return ended.mock.calls.length;
  });
  expect(ends).toEqual([1, 1, 2]);
});

test('a player is fought under his own name, and the way back leads through the city to a panel', () => {
  nameClass('main.SceneMainTower', FakeBase);
  // Stored before the scene opens: showEnemyPlayer reads name and level at once and does not wait
  // for its request.
  dbUserBasic.setData('rival', { userId: 'rival', nickName: '温侯', level: 63 });
  const back = () =>
    toCity(() => director.scene.push(new PanelBattleStatistics({ battleData: duel(), win: true, def: {} })));
  const scene = new ScenePVPBattle(1, duel(), 'rival', back);
  director.changeScene(scene, true);
  screen.game.settle();
  expect([scene.lbName2.text, scene.lbLv2.text]).toEqual(['温侯', '63']);
  watchUntil(() => scene.battle);
  screen.game.frames(5);
  // Goes straight to the battle's own skip, past the button with its level and tickets. Without a
  // battle it would do nothing, hence the wait above.
  scene.onSkip();
  watchUntil(() => director.scene.baseView instanceof FakeBase);
  screen.game.settle();
  expect(director.getTopView()).toBeInstanceOf(PanelBattleStatistics);
});

test('who leaves in the middle finds the game at its own pace', () => {
  const scene = begin();
  watchUntil(() => scene.battle);
  expect(clock.speed).toBeGreaterThan(1);
  // The next scene has nobody to fight and ends at once, so no new fight runs at a higher speed
  // when the clock is read.
  begin({ ...duel(), init: {} });
  screen.game.settle();
  expect(clock.speed).toBe(1);
});

test('twenty fights one after another leave nothing behind', () => {
  vi.spyOn(Math, 'random').mockImplementation(chanceOf(1)); // the first one has seen what the others show
  const fight = () => {
    const scene = begin();
    watchUntil(() => scene.battle);
    screen.game.frames(60);
    scene.onSkip();
    watchUntil(() => scene.ends);
    screen.game.settle();
    director.changeScene(new FakeBase(), true);
    screen.game.frames(200); // what flies up may fade
  };
  watchLive(true);
  fight(); // pools fill once
  // The baseline is taken after one whole fight and the change to another scene, so the twenty
  // that follow must give back as much as they make.
  const before = countLive();
  for (let i = 0; i < 20; i++) fight();
  expect(countLive()).toEqual(before);
  watchLive(false);
});

// Places below 5 are the first team, those from 5 on the second. 0 and 1, or 6 and 7, lie within
// one team and give mainPower, 2000; 0 and 6 touch both, which gives power10, 4000.
test.each([
  [[0, 1], '2000'],
  [[6, 7], '2000'],
  [[0, 6], '4000'],
])('whoever stands at %j of two teams is as strong as what he leads: %s', (places, power) => {
  // The request never calls back, so the head has to fill itself from what get returns at once.
  vi.spyOn(dbUserBasic, 'request').mockReturnValue();
  vi.spyOn(dbUserBasic, 'get').mockReturnValue({ userId: 'foe', level: 50, mainPower: 2000, power10: 4000 });
  const head = new WidgetBattle10V10Head();
  const units = armiesOf(duel())[1];
  head.setData(
    'foe',
    places.map((pos) => ({ ...units[0], pos })),
  );
  expect(head.blPower.text).toBe(power);
});
