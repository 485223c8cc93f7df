/*
 * Plays the ladders and camps through a fake screen, from the tap on a challenge to the page that
 * is open after the fight. Each test writes records into the player's remote data, opens a page
 * and taps it, and fight then stands in for the server: it finds the request, sends the new record
 * and answers with a duel. The screen is opened afresh before each test and closed after it, so
 * requests and views do not carry over. The last test counts live objects instead, to show that
 * changing tabs does not pile them up.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { duel } from '#battle/fakeDuel';
import { PanelEmbattleStage } from '#battle/prelude/panelEmbattleStage';
import { PanelBattleResult } from '#battle/results/panelBattleResult';
import type { SceneBattleCommon } from '#battle/scenes/sceneBattleCommon';
import { campsId, ladderIds } from '#content/tables/ids';
import { lvbu } from '#content/tables/shards';
import { countLive, watchLive } from '#engine/live';
import { nameClass } from '#engine/registry';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { modelManagers } from '#hero/fakeHeroes';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { FakeBase } from '#ui/fakeGame';
import { WidgetCountryTraining } from '../camps/widgetCountryTraining.ts';
import '../camps/countryTraining.ts';
import { HeroesComeManager } from './heroesComeManager.ts';
import { PanelHeroesCome } from './panelHeroesCome.ts';
import type { WidgetHeroesCome } from './widgetHeroesCome.ts';

let screen: FakeScreen;
beforeEach(async () => {
  // Registered under this name to serve as the base view; fight checks that it is back after the
  // result is closed.
  nameClass('main.SceneMainTower', FakeBase);
  const { document } = readyAccounts(Date.now()).midway;
  const managers = { 'campaign.ActivityMan': ActivityMan, 'campaign.HeroesComeManager': HeroesComeManager };
  screen = await FakeScreen.open(document, { ...modelManagers, ...managers });
});
afterEach(() => screen.close());

/** Lines up, fights, and closes the result. */
function fight(args: unknown, remote: object): void {
  const [cards] = director.scene.findViews(PanelEmbattleStage);
  screen.tap(cards.btnFight);
  // Payloads are matched by strict equality on args: a ladder sends 'battle', a camp its number.
  const asked = screen.asked.filter(([, payload]) => 'args' in payload && payload.args === args);
  // Exactly one request, so a fight that is sent twice fails here.
  expect(asked).toHaveLength(1);
  // The new record comes before the answer, so the stage has already moved on when the page is
  // shown again.
  kuser.remote.receive(remote);
  const [[, , answer]] = asked;
  answer({ code: 0, data: { ...duel(), decode: true }, reward: [[1, 50]] });
  screen.game.settle();
  // Ends the battle by hand instead of playing the duel through.
  (director.scene.baseView as unknown as SceneBattleCommon).onBattleEnd();
  screen.game.settle();
  [...director.scene.findViews(PanelBattleResult)][0].close();
  screen.game.settle();
  screen.game.frames(5);
  expect(director.scene.baseView).toBeInstanceOf(FakeBase);
}

/**
 * Reads the selected page at the time of the call, so it has to be called again after a tab or the
 * hall has changed.
 */
const pageOf = (hall: PanelHeroesCome) => hall.viewStack.contentOf(hall.viewStack.selectedIndex) as WidgetHeroesCome;

test('after a fight the hall is open again at the same hero, one stage further', () => {
  kuser.remote.receive({ [`activity.${ladderIds.lvbu}.record`]: { stage: 2 } });
  dispatchEvent(def.OPEN_HEROES_COME, 1, lvbu.id);
  screen.game.settle();
  const [hall] = director.scene.findViews(PanelHeroesCome);
  // Seven rows are listed at stage 2 and six at stage 3, so the count further down shows that the
  // page follows the new record.
  expect(pageOf(hall).ls.items).toHaveLength(7);
  screen.tap(pageOf(hall).bnChallenge);
  screen.game.settle();
  fight('battle', { [`activity.${ladderIds.lvbu}.record`]: { stage: 3 } });
  const [again] = director.scene.findViews(PanelHeroesCome);
  expect([pageOf(again).imTitle.source, pageOf(again).ls.items.length]).toEqual(['ladder_lvbu_png', 6]);
});

test('without a hero the hall opens with its first ladder', () => {
  const hall = screen.push(new PanelHeroesCome(2));
  expect(pageOf(hall).imTitle.source).toBe('ladder_arms_png');
});

test('the same for a camp, and behind its last stage nobody is challenged', () => {
  // The first camp, at 8, has its last stage behind it; the second, at 6, still has a stage to
  // fight and goes to 7.
  kuser.remote.apply({ activity: { [campsId]: { b: 1, e: -1, record: { stage: { 1: 8, 2: 6 } } } } });
  kuser.activityMan.getActivity(campsId)?.openPanel(1);
  screen.game.settle();
  // A function, not a constant, because the widget on top after the fight need not be the one from
  // before.
  const camps = () => {
    const view = director.getTopView();
    return view?.children.find((child) => child instanceof WidgetCountryTraining) as WidgetCountryTraining;
  };
  screen.tap(camps().bnChallenge);
  screen.game.settle();
  fight(2, { [`activity.${campsId}.record.stage.2`]: 7 });
  // Index 1 is camp 2, as the list counts from 0; one stage is left for it.
  expect([camps().lsCountry.selectedIndex, camps().ls.items.length]).toEqual([1, 1]);
  camps().lsCountry.tapItem(0);
  expect([camps().bnChallenge.visible, camps().gpOver.visible, camps().lbName.text]).toEqual([false, true, '曹操']);
});

test('two quick taps fight once, and after a cut line he may try again', () => {
  kuser.remote.receive({ [`activity.${ladderIds.lvbu}.record`]: { stage: 2 } });
  const hall = screen.push(new PanelHeroesCome(1, lvbu.id));
  const challenge = () => {
    screen.tap(pageOf(hall).bnChallenge);
    screen.game.settle();
    const { btnFight } = [...director.scene.findViews(PanelEmbattleStage)][0];
    // Emptied just before the taps, so that what is returned comes from these two alone.
    screen.asked = [];
    screen.tap(btnFight);
    screen.tap(btnFight);
    return screen.asked.map(([, payload]) => payload);
  };
  const asked = [{ actId: ladderIds.lvbu, args: 'battle' }];
  expect(challenge()).toEqual(asked);
  screen.answer({ code: code.NETWORK_CLOSED });
  for (const cards of [...director.scene.findViews(PanelEmbattleStage)]) cards.close();
  screen.game.settle();
  // The same single request again shows that the failed one no longer holds back a new fight.
  expect(challenge()).toEqual(asked);
});

test('leafing through the ladders leaves nothing behind', () => {
  const hall = screen.push(new PanelHeroesCome(1));
  const leaf = () => {
    for (const row of hall.tab.rows) {
      screen.tap(row);
      screen.game.settle();
    }
  };
  // The first round is not counted: what is created once and then kept would otherwise look like
  // something left behind.
  leaf();
  watchLive(true);
  leaf();
  const once = countLive();
  for (let i = 0; i < 20; i++) leaf();
  // Twenty more rounds must leave exactly as much as one did; even one object kept per round would
  // show as 20 more.
  expect(countLive()).toEqual(once);
  watchLive(false);
});
