/*
 * Drives the panels before a fight on a fake screen, through taps and data from the server, and
 * checks who stands where, the odds and what a tap starts. Before each test a new screen is opened
 * and the player's own power read from it, so that enemies can be made stronger or equal in
 * proportion. Lineups are compared as lists of five ids, with 0 for an empty place. Answers of the
 * network and of the tower are held back, so that a test can look at a panel both before and after
 * them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Component } from '#engine/display/component';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { changeRow, replaceTable } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { num2str } from '#framework/text/shortNumber';
import { modelManagers } from '#hero/fakeHeroes';
import { network } from '#net/network';
import type { Answer } from '#net/reply';
import { FakeScreen } from '#player/fakeScreen';
import { dbUserEmbattle } from '#player/records/playerRecords';
import { readyAccounts } from '#server/accounts/ready';
import type { View } from '#ui/view';
import type { Comparison } from './comparison.ts';
import { PanelEmbattleKillGeneral } from './panelEmbattleKillGeneral.ts';
import { PanelEmbattlePvP } from './panelEmbattlePvP.ts';
import { PanelEmbattleStage } from './panelEmbattleStage.ts';
import type { WidgetEmBattleHeroList } from './widgetEmBattleHeroList.ts';

let screen: FakeScreen;
/**
 * Read anew once the screen is open, since the fake account decides it.
 */
let ownPower = 0;
beforeEach(async () => {
  // Fixed limits, so that the expected signs do not hang on the real table.
  changeRow('const', 'BATTLE_SIGN_POWER_RATIO', { value: [0.8, 1, 1.5] });
  screen = await FakeScreen.open(readyAccounts(Date.now()).midway.document, modelManagers);
  ownPower = kuser.embattle.dsEmbattlePower.value;
});
// No test may start with a player's record that an earlier one has left behind.
afterEach(() => {
  dbUserEmbattle.clear();
  screen.close();
});

const rowsOf = (rows: Component['children'][0]) => rows.children as unknown as WidgetEmBattleHeroList[];
/** Who stands where, in each row. */
const standing = (rows: Component['children'][0]) =>
  rowsOf(rows).map(({ cards }) => cards.map(({ data }) => data.heroData?.cid ?? data.enmey?.heroId ?? 0));
/**
 * The expected side, in the same form as `standing`: ids by position, 0 where nobody is.
 */
const own = (teams: (typeof kuser.embattle.otherEmbattle)[]) =>
  teams.map((team) => [0, 1, 2, 3, 4].map((pos) => team[pos]?.cid ?? 0));
/**
 * Looks for this very panel, not just for one of its class.
 */
const isOpen = (view: View) => [...director.scene.findViews(view.constructor as typeof View)].includes(view);

/** Twice, as fast as fingers are. */
function tapTwice(panel: Comparison): void {
  screen.tap(panel.btnFight);
  screen.tap(panel.btnFight);
}

/**
 * The content has to be set between the push and the settling, because the panel is created only
 * on the next frame.
 */
function openStage(armies: number | number[], fight = () => {}, twoTeams = false): PanelEmbattleStage {
  const panel = new PanelEmbattleStage(fight, twoTeams);
  director.scene.push(panel);
  panel.setStageContent('乌巢', [[1, 50]], armies);
  screen.game.settle();
  return panel;
}

test('a stage: both sides, the odds, and one fight for two taps', () => {
  const fight = vi.fn();
  // At 1.2 times the own power the enemy lies between the limits 1 and 1.5, which gives the sign
  // expected below. A single unit at position 2 leaves the other four places empty.
  replaceTable('army', { 1: { 1: { heroId: 630_012, pos: 2, power: ownPower * 1.2, isBoss: true } } });
  const panel = openStage(1, fight);
  expect(standing(panel.gpEmbattle1)).toEqual(own([kuser.embattle.otherEmbattle]));
  expect(standing(panel.gpEmbattle2)).toEqual([[0, 0, 630_012, 0, 0]]);
  // The boss in the middle has the wider card.
  expect(rowsOf(panel.gpEmbattle2)[0].cards.map(({ width }) => width)).toEqual([120, 120, 132, 120, 120]);
  expect([panel.imSign.source, panel.wgtChangeTeam.visible]).toEqual(['NDDJ-03_png', true]);
  tapTwice(panel);
  screen.game.settle();
  expect(fight).toHaveBeenCalledTimes(1);
  expect(isOpen(panel)).toBe(false);
});

// Each row gives the armies, the flag for two teams, the enemy rows and the own teams. A single
// number keeps the flag, so 1 with true shows two own teams against one row. A list overrules it
// by its length, so [1] with true ends with one team.
test.each([
  [[1, 2], false, 2, 2],
  [1, true, 1, 2],
  [[1], true, 1, 1],
])('armies %o, opened for two teams: %o', (armies, twoTeams, rows, teams) => {
  const panel = openStage(armies, undefined, twoTeams);
  const { otherEmbattle, otherEmbattles } = kuser.embattle;
  expect(standing(panel.gpEmbattle1)).toEqual(own(teams === 2 ? otherEmbattles : [otherEmbattle]));
  expect(rowsOf(panel.gpEmbattle2)).toHaveLength(rows);
  expect(panel.wgtChangeTeam.visible).toBe(teams === 1);
});

test('what changes in the formation is seen at once, and a hero leads to his own screen', () => {
  const panel = openStage(1);
  // The formation maps a hero's sid to his place. The first entry is the hero who will stay.
  const [[sid, place]] = Object.entries(kuser.remote.fetch('embattle.main_1.0', {}));
  const opened = vi.fn();
  addEventListener(def.OPEN_HERO, opened);
  // From here on he stands alone, which also makes every other place empty for the taps below.
  kuser.remote.receive({ 'embattle.main_1.0': { [sid]: place } });
  screen.game.frames(2);
  expect(standing(panel.gpEmbattle1)).toEqual(own([{ [place]: kuser.embattle.otherEmbattle[place] }]));
  expect(panel.blPower1.text).toBe(num2str(kuser.embattle.dsEmbattlePower.value));
  const [{ cards }] = rowsOf(panel.gpEmbattle1);
  // The next place, going round from 4 to 0, is empty, so this tap must open nothing. Only the
  // second tap may appear among the calls.
  screen.tap(cards[(place + 1) % 5]);
  screen.tap(cards[place]);
  expect(opened.mock.calls).toEqual([[sid, 1]]);
});

test('another player is shown when his answer comes, and told quickly when he is no match', () => {
  let answer = (_records: unknown) => {};
  // Keeps the callback instead of answering, so that the panel can be seen while it still waits.
  vi.spyOn(network, 'httpPost').mockImplementation((_url, _payload, done) => {
    answer = (users) => done({ users } as never);
  });
  const fight = vi.fn();
  const panel = screen.push(new PanelEmbattlePvP('somebody', fight, null, true));
  // Until the answer comes there is neither name nor power, and so no sign either.
  expect([panel.lbName2.text, panel.blPower2.text, panel.imSign.source]).toEqual(['', '', undefined]);
  const team = { 3: { cid: 630_012, level: 9, star: 0 } };
  const formation = { embattle: { main_1: { 1: team } }, embattleLastSelect: { main: ['main_1', 1] }, level: 31 };
  screen.game.settle();
  // With equal powers the ratio is exactly 1, which is the limit itself and still allows the quick
  // fight.
  answer([{ nickName: '听雨楼', mainPower: ownPower, ...formation }]);
  expect(standing(panel.gpEmbattle2)).toEqual([[0, 0, 0, 630_012, 0]]);
  expect([panel.lbName2.text, panel.imSign.source]).toEqual(['听雨楼', 'NDDJ-02_png']);
  tapTwice(panel);
  expect(fight.mock.calls).toEqual([[true]]);
});

test('a robot has the name and face of his leader, and may not be fought quickly', () => {
  const fight = vi.fn();
  // The leader is the hero at position 3, not the first in the list, so name and level must be
  // those of 630_012.
  const embattle = { 1: { cid: 630_031, level: 5, star: 0 }, 3: { cid: 630_012, level: 9, star: 0 } };
  const panel = screen.push(new PanelEmbattlePvP(null, fight, { embattle, power: 1 }));
  expect([panel.lbName2.text, panel.lbLevel2.text]).toEqual(['关羽', '9级']);
  tapTwice(panel);
  // A power of 1 is far below the limit, yet the fight is not quick, because the panel was made
  // without `mayQuick`.
  expect(fight.mock.calls).toEqual([[false]]);
});

test('the tower is asked once, and again after it has refused', () => {
  const answers: Answer[] = [];
  const doKillGeneralBattle = vi.fn((_tower, _layer, answer: Answer) => answers.push(answer));
  // The panel reaches this manager through `above`, so a fake one on kuser is enough to catch its
  // questions.
  Object.assign(kuser, { KillGeneralManager: { doKillGeneralBattle } });
  const panel = screen.push(new PanelEmbattleKillGeneral(1, 5));
  tapTwice(panel);
  expect(answers).toHaveLength(1);
  // Any code other than 0 is a refusal and frees the button, so the next two taps make one more
  // question.
  answers[0]({ code: 1 });
  tapTwice(panel);
  expect(answers).toHaveLength(2);
  // A lost line is a refusal too, and the panel stays until the floor count shows the victory: 6
  // is above its floor 5.
  answers[1]({ code: code.NETWORK_CLOSED });
  expect(isOpen(panel)).toBe(true);
  kuser.remote.receive({ 'killGeneral.1.layers': 6 }); // he had won when the line was lost
  screen.game.frames(30);
  expect(isOpen(panel)).toBe(false);
});
