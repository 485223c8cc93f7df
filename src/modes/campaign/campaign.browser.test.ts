/*
 * Drives the campaign's map, shop, fights and result panels on a fake screen, where each test
 * plays the server itself. A test sets the won battles with win(), opens a view with open() or
 * begin(), then lets frames pass and taps. Requests pile up in screen.asked until screen.answer()
 * takes the next one and returns its route and arguments, so the order of the answers is part of
 * what is checked. Battle numbers start at 1, while the rows of battlesOf() start at index 0.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { simulated } from '#battle/fakeSimulation';
import { BattleResultState } from '#battle/results/panelBattleResult';
import { countLive, describeLive, watchLive } from '#engine/live';
import { nameClass } from '#engine/registry';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { modelManagers } from '#hero/fakeHeroes';
import { route } from '#net/route';
import { LeaderBoard } from '#player/boards/leaderBoard';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { FakeBase } from '#ui/fakeGame';
import { SceneHdunBattle } from './campaignScenes.ts';
import { HistoryDungeon } from './historyDungeon.ts';
import { PanelHdShop, type WidgetHdShop } from './panelHdShop.ts';
import { PanelHdunResult } from './panelHdunResult.ts';
import { PanelHistoryDungeon } from './panelHistoryDungeon.ts';
import { battlesOf } from './rows.ts';
import { type WidgetHdnEnemy, WidgetHistoryDungeon } from './widgetHistoryDungeon.ts';

let screen: FakeScreen;
// Each test gets a fresh account and screen, so stars won in one do not count in the next.
beforeEach(async () => {
  const { document } = readyAccounts(Date.now()).midway;
  screen = await FakeScreen.open(document, { ...modelManagers, 'hdun.HistoryDungeon': HistoryDungeon });
  kuser.historyDungeonBoard1 = new LeaderBoard('star');
});
// This runs after a failed test too, so the watch on live objects does not stay switched on for
// the following ones.
afterEach(() => {
  watchLive(false);
  screen.close();
});

const views = <V extends object>(View: new (...args: never[]) => V) =>
  [...director.scene.findViews(View as never)] as unknown as V[];

/** The first battles have three stars, and the last of them so many. */
const win = (battles: number, last = 3) =>
  kuser.remote.receive({
    historyDungeon: Object.fromEntries(
      Array.from({ length: battles }, (_, i) => [i + 1, [i + 1 === battles ? last : 3]]),
    ),
  });

/**
 * The battle number is counted from 1 and its difficulty looked up, so that the map opens on the
 * part where the battle lies. Call win() first, since the panel shows the stars known at that
 * time.
 */
function open(battle: number, preStar?: number) {
  const { difficulty } = battlesOf(1)[battle - 1];
  const panel = screen.push(new PanelHistoryDungeon(1, difficulty, battle, preStar));
  const islands = () =>
    panel.lsContent.rows
      .filter((row): row is WidgetHistoryDungeon => row instanceof WidgetHistoryDungeon)
      .flatMap(({ enemy1, enemy2, enemy3, enemy4 }) => [enemy1, enemy2, enemy3, enemy4]);
  // A hidden island may still have its mark set, so both flags are needed. The cast hides the case
  // that none is chosen; a test then fails where it uses the result.
  const chosen = () => islands().find(({ imSelect, visible }) => visible && imSelect.visible) as WidgetHdnEnemy;
  return { panel, islands, chosen };
}

test.each([
  ['a tablet', 410, 590],
  ['a usual phone', 400, 711],
  ['a long phone', 400, 889],
])('on %s each battle comes to the middle, or as near as the map allows', (_, width, height) => {
  screen.game.resize(width, height);
  win(36);
  // Gathers every battle that is out of place instead of stopping at the first, so a failure lists
  // them all with their distances.
  const astray = battlesOf(1).flatMap(({ id }) => {
    const { panel, chosen } = open(id);
    const { y, height: size } = director.getTransformedBounds(chosen());
    // Distance of the island's centre from the middle of the stage: y 300 and height 40 on a stage
    // of 640 give 300 + 20 - 320 = 0. Negative means too high.
    const away = y + size / 2 - director.height / 2;
    const { scrollV, endV } = panel.scContent;
    // Two units of deviation pass. An island that is too high is excused only at the very top of
    // the scroll, one that is too low only at its end, since the map cannot move further there.
    const isThere = Math.abs(away) < 2 || (away < 0 && scrollV === 0) || (away > 0 && scrollV === endV);
    // The picture of the map has to scroll along with the islands, or they would stand beside
    // their places.
    const isBehind = panel.scMap.scrollV === scrollV;
    panel.close();
    screen.game.settle();
    return isThere && isBehind ? [] : [`${id}: ${away} at ${scrollV} of ${endV}`];
  });
  expect(astray).toEqual([]);
});

test('a map that was opened twenty times leaves nothing behind', () => {
  win(19);
  const openAndClose = () => {
    open(19, 0).panel.close(); // while its stars set off
    screen.game.settle();
  };
  watchLive(true);
  // Two rounds go first, so that what is made once and then kept is already in the count and does
  // not look like a leak.
  for (let i = 0; i < 2; i++) openAndClose();
  const before = countLive();
  for (let i = 0; i < 20; i++) openAndClose();
  expect(countLive(), describeLive().slice(-5).join('\n\n')).toEqual(before);
});

test('new stars fly to the sum, and the map goes on to the next battle', () => {
  win(5);
  const { panel, chosen } = open(5, 1);
  // Five battles with three stars make 15. The last had 1 before, so the sum starts at 13 and 2
  // stars are on their way; after the flight it reads 15 and index 5, the sixth battle, is chosen.
  expect([panel.lbStars.text, panel.gpBegin.children.length]).toEqual(['13', 2]);
  screen.game.frames(120);
  expect([panel.lbStars.text, panel.gpBegin.children.length, chosen().lbName.text]).toEqual([
    ...['15', 0, battlesOf(1)[5].name],
  ]);
});

test('the last star of a difficulty opens the next one, and a closed one says what it takes', () => {
  // Eleven battles with three stars and one with two make 35, one short of the 36 that the toast
  // asks for.
  win(12, 2);
  const { panel } = open(12);
  screen.tap(panel.bnChangeDf);
  screen.tap(panel.bnDf2);
  expect([screen.toasts(), panel.difficulty]).toEqual([['集齐36颗星后开启'], 1]);
  panel.close();
  // Now all 36 stars are there. The map is opened as after the fight that raised the last battle
  // from 2 to 3 stars, and it moves on to index 12, the thirteenth battle.
  win(12);
  const { panel: after, chosen } = open(12, 2);
  screen.game.frames(120);
  expect([after.difficulty, chosen().lbName.text]).toEqual([2, battlesOf(1)[12].name]);
});

test('whoever stands behind the next battle says why he waits', () => {
  kuser.remote.receive({ level: 20 });
  win(1);
  // With one battle won the second is next, so the third gives the toast and the second can be
  // chosen.
  const { panel, islands } = open(1);
  const islandOf = (battle: number) =>
    islands().find(({ lbName }) => lbName.text === battlesOf(1)[battle - 1].name) as WidgetHdnEnemy;
  // Moves the map towards its top, to bring the later islands within reach of a tap; the frames
  // after it let the rows follow.
  panel.scContent.scrollV -= 300;
  screen.game.frames(2);
  screen.tap(islandOf(3));
  expect(screen.toasts()).toEqual(['先赢下前一战']);
  screen.tap(islandOf(2));
  expect([panel.lbStageNum.text, panel.btnFight.visible, panel.imgPassed.visible]).toEqual(['2', true, false]);
});

// The fight

function begin(attack: string, defend: string): SceneHdunBattle {
  // Puts a simple base under the name of the real main scene, for code that looks it up by name.
  nameClass('main.SceneMainTower', FakeBase);
  // The fight is at index 2, the third battle, with the fourth as the one that follows.
  const scene = new SceneHdunBattle(simulated([attack], [defend]), battlesOf(1)[2], battlesOf(1)[3], 0);
  director.changeScene(scene, true);
  screen.game.settle();
  return scene;
}

/**
 * Lets the game run until the condition holds. The limit of 3000 frames makes a test fail instead
 * of hanging, and the last check also covers what the final frame brought.
 */
function watchUntil(isSo: () => unknown): void {
  for (let frame = 0; frame < 3000 && !isSo(); frame++) screen.game.frames();
  if (!isSo()) throw new Error('it did not happen within a minute');
}

const TRIO = 'guanyu zhaoyun zhugeliang';

test('a victory is claimed once, and another fight asked for once', () => {
  const scene = begin(TRIO, 'blade archer');
  watchUntil(() => scene.battle);
  scene.onSkip();
  watchUntil(() => screen.asked.length);
  expect(scene.lastStar).toBe(3);
  expect(screen.answer({ reward: [[def.ITEM_GOLD, 10]] })).toEqual([route.historyDungeonClaimStarReward, { type: 1 }]);
  expect(screen.answer()).toEqual([route.queryGlobalInfo, { type: 'hist', path: battlesOf(1)[2].stages[0] }]);
  // The claim has been answered, so a reconnection must not send it again. If it did, the next
  // answer below would go to the claim and not to the new challenge.
  scene.onReconnect();
  const [panel] = views(PanelHdunResult);
  watchUntil(() => panel.tapAble);
  screen.tap(panel.btnAgain);
  // The second tap comes before any answer. One answer has to empty the queue, which shows that
  // only one challenge was sent.
  screen.tap(panel.btnAgain);
  expect([screen.answer({ code: code.FAIL })[0], screen.asked]).toEqual([route.challengeHistoryDungeon, []]);
});

test('stars go out with those who fall', () => {
  const scene = begin('medic archer guanyu', TRIO);
  watchUntil(() => scene.battle);
  scene.onSkip();
  watchUntil(() => screen.asked.length);
  // Three fallen units leave one star, and the row of stars on the scene must agree with the
  // number.
  expect([scene.deadUnitNum, scene.lastStar]).toEqual([3, 1]);
  expect(scene.gpStar.children.map(({ visible }) => visible)).toEqual([true, false, false]);
});

test('the end shows the stars that were earned', () => {
  const [row, next] = battlesOf(1);
  const panel = screen.push(new PanelHdunResult(BattleResultState.Win, 2, [], row, next, 0, undefined));
  watchUntil(() => panel.tapAble);
  // Stars that were not earned are told by their alpha: two of three are opaque and the last is at
  // 0.
  expect(panel.gpStar.children.map(({ alpha }) => alpha)).toEqual([1, 1, 0]);
});

test('a lost line claims again, and after a refusal he comes back to the map without new stars', () => {
  const scene = begin(TRIO, 'blade archer');
  watchUntil(() => scene.battle);
  scene.onSkip();
  watchUntil(() => screen.asked.length);
  // The claim fails because the line is lost, not because it was refused, so the reconnection
  // below has to send it a second time.
  screen.answer({ code: code.NETWORK_CLOSED });
  dispatchEvent(evtd.RECONN_SUCCESS);
  watchUntil(() => screen.asked.length);
  // This refusal is final: the scene is left for the map, and no result panel may open on the way.
  screen.answer({ code: code.CANT_CLAIM });
  watchUntil(() => views(PanelHistoryDungeon).length);
  expect([scene.destroyed, views(PanelHdunResult).length]).toEqual([true, 0]);
});

test('the boat lists what can be bought, then what more stars open, and sells once for a double tap', () => {
  // Six battles with three stars make 18, enough for the goods that ask for 18 but not for those
  // at 27 and 36.
  win(6);
  const goods = [
    { group: 1, id: 2, count: 0 },
    { group: 1, id: 3, count: 1 },
  ];
  kuser.remote.receive({ 'shop.hdShop': { goods } });
  const panel = screen.push(new PanelHdShop(1));
  const rows = panel.lsShop.rows as WidgetHdShop[];
  expect(
    rows.slice(0, 3).map(({ bnBuy, gpLock, lbLockNum }) => [bnBuy.visible, gpLock.visible, lbLockNum.text]),
  ).toEqual([
    [true, false, '18'],
    [false, true, '27'],
    [false, true, '36'],
  ]);
  screen.tap(rows[0].bnBuy);
  // The answer is still outstanding at the second tap, so it must not add another request.
  screen.tap(rows[0].bnBuy);
  expect([screen.answer(), screen.asked]).toEqual([[route.shopBuy, { sid: 'hdShop', group: 1, id: 3 }], []]);
  // Closing the shop has to put the notice for its goods back to 0.
  screen.tap(panel.bnClose);
  expect(kuser.historyDungeon.shop1Up.value).toBe(0);
});
