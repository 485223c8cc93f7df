/*
 * Runs the hub against a fake screen with real managers: which list a mode falls into, what its
 * dot and counter show, where a tap leads and how far the tutorial scrolls. Each test first sets
 * locks, dots, constants or ports and then pushes a panel, because a panel sorts its modes and
 * binds its sources when it is made. Later changes go through the same sources or through received
 * data, and the banners are read again. Screen and ports are shared by the tests and are renewed
 * or emptied around each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { campsId } from '#content/tables/ids';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent } from '#framework/events';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { DataSource } from '#framework/values/dataSource';
import { Inventory } from '#items/bag/inventory';
import { FakeScreen } from '#player/fakeScreen';
import { Gladiator } from '../arena/gladiator.ts';
import { HistoryDungeon } from '../campaign/historyDungeon.ts';
import { Dungeon } from '../dungeon/dungeon.ts';
import { Training } from '../training/training.ts';
import { type BattlefieldAct, getBattlefield, getTournament } from './acts.ts';
import { PanelAbattoir } from './panelAbattoir.ts';
import { PanelPlayWay } from './panelPlayWay.ts';
import { PlayWayManage } from './playWayManage.ts';
import type { ClassId } from './rows.ts';
import type { WidgetPlayWay } from './widgetPlayWay.ts';

let screen: FakeScreen;
/** Modes that are open; all others are not. */
const open = (...keys: string[]) => {
  // Each key gets a new source, so a panel made earlier would still watch the old one: call this
  // before the panel is shown.
  for (const key of [
    'playWay',
    'dungeon',
    'historyDungeon',
    'killGeneral',
    'maze',
    'abyssDungeon',
    'heroesCome',
    `activity-${campsId}`,
  ]) {
    kuser.open[key] = new DataSource<unknown>(keys.includes(key));
  }
  for (const key of ['legion', 'gladiator', 'gladiator2', 'rob', 'rob2', 'trail', 'revolt', 'battlefield']) {
    kuser.open[key] = new DataSource<unknown>(keys.includes(key));
  }
};
beforeEach(async () => {
  const managers = {
    'inventory.Inventory': Inventory,
    'dungeon.Dungeon': Dungeon,
    'hdun.HistoryDungeon': HistoryDungeon,
    'gladiator.Gladiator': Gladiator,
    'ktrain.Training': Training,
    'playWay.PlayWayManage': PlayWayManage,
  };
  screen = await FakeScreen.open({ level: 30 }, managers);
});
afterEach(() => {
  // The ports belong to their module and not to the screen, so an act filled in by one test would
  // otherwise reach the next.
  getBattlefield.fill();
  getTournament.fill();
  screen.close();
});

const show = (classId: ClassId) => screen.push(new PanelPlayWay(classId));
/**
 * Two lists of banners: the open modes first, then the closed ones.
 */
const entriesOf = ({ lsEntry, lsEntry1 }: PanelPlayWay) =>
  [lsEntry, lsEntry1].map((list) => [...list.children] as WidgetPlayWay[]);
/**
 * False for a hidden dot, the text for a dot with a number, 'plain' for a dot without one.
 */
const dotOf = ({ gpDot, lbCnt }: WidgetPlayWay) => gpDot.showing && (lbCnt.showing ? lbCnt.text : 'plain');

test('open modes come first, and a tap leads to theirs or says when it opens', () => {
  open('dungeon', 'maze');
  const heard = vi.fn();
  addEventListener(def.OPEN_MAZE, heard);
  const panel = show(1);
  const [there, coming] = entriesOf(panel);
  expect([there.length, coming.length, coming[0].lbLevel.showing]).toEqual([2, 7, true]);
  screen.tap(there[1]);
  expect(heard).toHaveBeenCalledOnce();
  // Places count within a mode's own list: 2 is first among the open ones, 8 is sixth among the
  // closed ones, and 10 is in neither.
  expect([2, 8, 10].map((id) => panel.getGuideIndex(id))).toEqual([0, 5, -1]);
});

test('the line between open and closed modes goes with the last closed one', () => {
  // With these five open the class has no closed mode left, so the line has nothing to part.
  open('gladiator', 'gladiator2', 'rob', 'rob2', 'trail');
  const { imSplit, lsEntry1 } = show(3);
  expect([imSplit.showing, lsEntry1.showing]).toEqual([false, false]);
});

// Above 99 the number is capped, a negative one gives a dot without number, and 0 hides the dot.
test.each([
  [3, '3'],
  [150, '99'],
  [-1, 'plain'],
  [0, false],
])('a red dot of %i shows %s', (value, shown) => {
  open('dungeon');
  // The source has to be there before the banner is made; starting from 5 makes each value of the
  // table a real change.
  kuser.redot.dungeon = new DataSource<unknown>(5);
  const [[entry]] = entriesOf(show(1));
  kuser.redot.dungeon.value = value;
  expect(dotOf(entry)).toBe(shown);
});

test('the arena counts what was stored, and what has been fought', () => {
  open('gladiator');
  changeRow('const', 'ABATTOIR_BEGIN_TIMES', { value: 5 });
  const [[entry]] = entriesOf(show(3));
  const { text } = entry.lbCount;
  // 5 + 1 + 2 - 3 is 5 again, so the text stays. The next fight makes it 5 + 1 + 2 - 4 = 4.
  kuser.remote.receive({ 'counter.today.gladiator': { useCount: 3, storeCount: 1 }, gladiator: { storeCount: 2 } });
  expect([text, entry.lbCount.text]).toEqual(['剩余 5/5', '剩余 5/5']);
  kuser.remote.receive({ 'counter.today.gladiator.useCount': 4 });
  expect(entry.lbCount.text).toBe('剩余 4/5');
});

test('the boss of the guild is for members', () => {
  open('legion');
  // The row is given the guild's event, and the player has no guild: the tap ends in a message and
  // the event is not sent.
  changeRow('playWay', [1, 9], { event: def.OPEN_CORPSPVEMAP });
  const heard = vi.fn();
  addEventListener(def.OPEN_CORPSPVEMAP, heard);
  const [[entry]] = entriesOf(show(1));
  screen.tap(entry);
  expect([screen.toasts(), heard.mock.calls]).toEqual([[`${code.CORPS_HAVE_NO}`], []]);
});

test('a mode of some days stands below while it does not run', () => {
  open('battlefield');
  const places = () => entriesOf(show(4)).map((entries) => entries.filter(({ data }) => data.type === 'battlefield'));
  // The feature is unlocked but its port is empty, so the banner stands in the second list.
  const [, [entry]] = places();
  screen.tap(entry);
  expect(screen.toasts()).toEqual(['4209']);
  const act: BattlefieldAct = {
    open: new DataSource<unknown>(true),
    beginTime: 0,
    endTime: Date.now() + 3_600_000,
    isCrossServer: false,
    openPanel: () => {},
    // Answers at once, so the name of grade 2 is there when the banner is read.
    getGrade: (tell) => tell(2),
  };
  getBattlefield.fill(() => act);
  // A new panel is shown, since filling the port does not sort the banners of the old one.
  const [[running]] = places();
  expect([running.imHot.showing, running.lbDesc.text, running.lbRank.text]).toEqual([
    true,
    '骁骑',
    expect.stringMatching(/^距结束 (01:00|00:59):/),
  ]);
});

test('a standard leads to its contest, and a locked one says when it opens', () => {
  open('battlefield');
  kuser.open.tournamentRune = new DataSource<unknown>(false);
  const openPanel = vi.fn();
  const times = { beginTime: Date.now() + 3_600_000, endTime: Date.now() + 7_200_000 };
  // Both contests are still an hour from their beginning, so the label counts down to that and not
  // to the end.
  getTournament.fill(() => ({ ...times, open: new DataSource<unknown>(false), isCrossServer: false, openPanel }));
  const { bnTournamentGem, bnTournamentRune, bnBattlefield } = screen.push(new PanelAbattoir());
  expect(bnTournamentGem.lbTime.text).toMatch(/^距开始 \n(01:00|00:59):/);
  expect([bnTournamentGem, bnTournamentRune].map(({ gpLock }) => gpLock.visible)).toEqual([false, true]);
  for (const { bnEntry } of [bnTournamentRune, bnTournamentGem, bnBattlefield]) screen.tap(bnEntry);
  // The gem contest opens its panel though it has not begun, because enterAct asks for a running
  // act just in the battlefield. The rune is locked and stops before its act; the battlefield has
  // no act and gives the message.
  expect([openPanel.mock.calls.length, screen.toasts()]).toEqual([1, ['4209']]);
});

test('the button of a class adds up what waits in its open modes', () => {
  open('gladiator', 'rob');
  const dots = { gladiator: 3, gladiator2: 9, rob1: -1 };
  for (const [key, count] of Object.entries(dots)) kuser.redot[key] = new DataSource<unknown>(count);
  const { up3 } = new PlayWayManage();
  screen.game.settle();
  // 3 for the gladiator and 1 for the dot of -1. The 9 of gladiator2 is left out because that mode
  // is closed.
  expect(up3.value).toBe(4);
});

test('the tutorial scrolls to a banner as far as the list goes, and never above its top', () => {
  // All are closed, so the nine banners of class 1 end at 9 * 194 + 80 - 12 = 1814 less the height
  // of the view. The list of class 2 fits, and its end is held at 0.
  open();
  const positions = ([1, 2] as const).map((classId) => {
    const panel = show(classId);
    panel.toScrollIndex(7);
    screen.game.settle();
    return [panel.sc.scrollV, panel.sc.endV];
  });
  const [[longest, end], [short]] = positions;
  expect([longest, short]).toEqual([end, 0]);
  expect(end).toBeGreaterThan(0);
});

test('the hub opens with its class once the player may use it', () => {
  // The same event is sent twice: with the lock on no panel comes, without it the one of class 2.
  const shown = [[], ['playWay']].map((keys) => {
    open(...keys);
    dispatchEvent(def.OPEN_PLAYWAY, 2);
    screen.game.settle();
    return [...director.scene.findViews(PanelPlayWay)].map(({ classId }) => classId);
  });
  expect(shown).toEqual([[], [2]]);
});
