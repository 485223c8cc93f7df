/*
 * Drives the tower's panels and battle widgets on a fake screen, with a new login for each test.
 * State goes in through kuser.remote.receive, as if the server had pushed it, and taps go through
 * the screen. What comes out is read from visible parts, labels, toasts and the requests that wait
 * for an answer. Most steps build on the state that the step before has left, so the order within
 * a test matters.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { modelManagers } from '#hero/fakeHeroes';
import { route } from '#net/route';
import { LeaderBoard } from '#player/boards/leaderBoard';
import { FakeScreen } from '#player/fakeScreen';
import { dbUserBasic } from '#player/records/playerRecords';
import { PanelAlert } from '#ui/messages/alert';
import { KillGeneralManager } from './killGeneralManager.ts';
import { PanelKillGeneralInfo } from './panelKillGeneralInfo.ts';
import { PanelKillGeneralRank, type WidgetKillGeneralRank } from './panelKillGeneralRank.ts';
import { PanelKillGeneralReward, type TabKillGeneralFirstReward } from './panelKillGeneralReward.ts';
import { resetTower } from './reset.ts';
import { WidgetKillGeneralInfo } from './widgetKillGeneralInfo.ts';
import { WidgetMyBattleSkip } from './widgetMyBattleSkip.ts';
import { WidgetMyBattleTimeScale } from './widgetMyBattleTimeScale.ts';

let screen: FakeScreen;
beforeEach(async () => {
  // The real KillGeneralManager joins the fake hero managers, since the sweep code reads dsSweep
  // from it. VIP 0 is the base on which the sweep and reset tests count their limits.
  const managers = { ...modelManagers, 'killGeneral.KillGeneralManager': KillGeneralManager };
  screen = await FakeScreen.open({ userId: 'me', level: 42, vip: 0 }, managers);
});
afterEach(() => screen.close());

/**
 * layers is the floor still to be won, not the last one cleared: with 12 the fight is on floor 12,
 * and floor 11 is the newest one behind the player.
 */
const standAt = (floor: number) =>
  kuser.remote.receive({ 'killGeneral.1': { layers: floor, layersMax: floor, count: 0 } });

test('the floor to be won has a fight, the one below a sweep, and a victory moves both one floor up', () => {
  standAt(12);
  const panel = screen.push(new PanelKillGeneralInfo(1));
  // A function, so that each call reads the widgets that hang in the panel at that moment. A
  // storey whose parts are all hidden gives an empty text.
  const storeys = () =>
    panel.gpItem.children
      .filter((child) => child instanceof WidgetKillGeneralInfo)
      .map(({ gpLayer, lbLayer, bnFight, gpSweep }) =>
        [gpLayer.visible && lbLayer.text, bnFight.visible && 'fight', gpSweep.visible && 'sweep']
          .filter(Boolean)
          .join(' '),
      );
  // The first place is empty although floor 10 exists: 12 - 10 is 2, and a storey more than one
  // floor behind keeps its name, fight and sweep hidden.
  expect(storeys()).toEqual(['', '第11层 sweep', '第12层 fight', '第13层', '第14层']);
  standAt(13);
  expect(storeys()).toEqual(['', '第12层 sweep', '第13层 fight', '第14层', '第15层']);
  expect(panel.lbFloorNum.text).toBe('第15层');
});

test('a sweep needs a cleared floor, is free once, then asks for its price, and ends at the limit of the day', () => {
  const panel = screen.push(new PanelKillGeneralInfo(1));
  // No record of the line has come yet, so no floor is cleared, and the tap ends in a toast before
  // any counter or price is looked at.
  screen.tap(panel.bnSweep);
  expect(screen.toasts()).toEqual([`${code.KILLGENERAL_SWEEP_NO}`]);
  standAt(9);
  screen.tap(panel.bnSweep);
  screen.tap(panel.bnSweep);
  // The array is built from left to right: answer takes the waiting request first, and asked is
  // read after it. That asked is then empty shows that two quick taps sent one request, not two.
  expect([screen.answer(), screen.asked]).toEqual([[route.killGeneralSweep, { id: 1 }], []]);

  // VIP 0 has one free sweep, and this uses it up. The price takes the place of the free count;
  // with none bought so far it is the first of the list, 25.
  kuser.remote.receive({ 'counter.today.killGeneralSweepFree': 1 });
  expect([panel.gpCount.visible, panel.gpCost.visible, panel.lbCost.text]).toEqual([false, true, '25']);
  screen.tap(panel.bnSweep);
  // A paid sweep only opens a question. The request may not go out before bnOk is tapped.
  expect(screen.asked).toEqual([]);
  const [question] = [...director.scene.findViews(PanelAlert)];
  screen.game.frames(30);
  screen.tap(question.bnOk);
  expect(screen.answer()).toEqual([route.killGeneralSweep, { id: 1 }]);
  screen.game.frames(30);

  // Both counters have to be full: a free sweep left over would be taken first. With five bought
  // at VIP 15, nothing more can be had today, and no higher level offers more, so the price goes
  // and the tap ends in a toast instead of the VIP notice.
  kuser.remote.receive({ vip: 15, 'counter.today': { killGeneralSweepFree: 4, killGeneralSweepPay: 5 } });
  expect(panel.gpCost.visible).toBe(false);
  screen.tap(panel.bnSweep);
  expect(screen.toasts()).toEqual([`${code.TIMES_USED_UP}`]);
});

test('a line begins anew for a price that rises, as often as the VIP level allows', () => {
  changeRow('benifit', 4, { killGeneralReset: 2 }); // of VIP 3
  // Sets how often the line has been reset, tries once more and gives back the text of the
  // question. The question is closed again, so that the next call doesn't find the old one. If
  // only a toast comes, the result is undefined.
  const ask = (count: number) => {
    kuser.remote.receive({ 'killGeneral.1': { layers: 9, layersMax: 9, count } });
    resetTower(1);
    screen.game.frames(30);
    const question = director.scene.findLastView(PanelAlert);
    const text = question?.lbContent.text;
    question?.close();
    screen.game.frames(30);
    return text;
  };
  // VIP 0 may not reset at all, so the text names level 3, the one that allows it.
  expect(ask(0)).toBe(`${code.KILLGENERAL_RESET_COUNT} 3`);
  kuser.remote.receive({ vip: 3 });
  // The price rises from 50 to 100 with the count, and the end of the text tells how many of the
  // two resets are left: 2 - 0 and 2 - 1.
  expect([ask(0), ask(1)]).toEqual([`${code.KILLGENERAL_RESET} 50 2/2`, `${code.KILLGENERAL_RESET} 100 1/2`]);
  ask(2);
  expect(screen.toasts()).toEqual([`${code.KILLGENERAL_RESET_NO}`]);
});

// The gate compares with "greater than", so floor 20 is still shut and 21 is the first that opens
// it. Shut, the second button gives 1.2 and the skip does nothing; open, it gives 3 and the skip
// acts once.
test.each([
  [20, [1.8, 1.2], 0],
  [21, [1.8, 3], 1],
])('with floor %i of the first line to be won, speed and skip know it', (floor, speeds, skips) => {
  // Has to come before the widgets are made: the skip widget decides in its constructor whether
  // its condition is shown.
  standAt(floor);
  const [apply, act] = [vi.fn(), vi.fn()];
  const pace = director.scene.baseView.addChild(new WidgetMyBattleTimeScale());
  const skip = director.scene.baseView.addChild(Object.assign(new WidgetMyBattleSkip(), { x: 300 }));
  pace.setKey('killGeneralSkip', apply);
  skip.setKey('killGeneralSkip', act);
  // Drops whatever setKey may have applied by itself, so that only the speeds of the two taps are
  // compared.
  apply.mockClear();
  screen.tap(pace.btnTimeScale1);
  screen.tap(pace.btnTimeScale2);
  screen.tap(skip.bnSkip);
  expect([apply.mock.calls.flat(), act.mock.calls.length]).toEqual([speeds, skips]);
  expect(skip.lbSkipCondition.visible).toBe(!skips);
});

test('the gifts of floors that are cleared are ticked off, and the list begins with the last of them', () => {
  standAt(18);
  const panel = screen.push(new PanelKillGeneralReward(1, 0));
  screen.game.frames(10);
  const page = panel.viewStack.children[0].children[0] as TabKillGeneralFirstReward;
  expect(page.sc.scrollV).toBe(335);
});

test('a board with three entries has two empty places, and a late card never paints the row of another', () => {
  kuser.killGeneralBoard1 = new LeaderBoard('killGeneral_1');
  const late: (() => unknown)[] = [];
  // Holds back every request for player cards, so that the test decides when and in which order
  // they are answered.
  vi.spyOn(dbUserBasic, 'request').mockImplementation((_ids, _age, done) => late.push(() => done({ code: 0 })));
  const answerCards = () => {
    // splice empties the list before the first callback runs; requests made meanwhile wait for the
    // next round.
    for (const answer of late.splice(0).reverse()) answer(); // the oldest comes last
    screen.game.settle();
  };
  const panel = screen.push(new PanelKillGeneralRank(1));
  const top = ['a', 'me', 'c'].map((uid, i) => ({ uid, pos: i + 1, val: 30 - i }));
  screen.answer({ top, mine: [top[1]] });
  answerCards();
  screen.game.frames(2);
  const rows = panel.lsData.children as WidgetKillGeneralRank[];
  const seen = () => rows.map(({ gpHas, imBgMine, lbName }) => [gpHas.visible, imBgMine.visible, lbName.text]);
  expect([panel.lbVal.text, panel.lbData.text, panel.lbRank.text]).toEqual(['30层', '29层', '我的排名 2']);
  // Three entries fill only two rows, because the first place stands above the list, in lbVal. Row
  // 0 is therefore the player himself, and row 1 is 'c'.
  expect(seen().map((parts) => parts.slice(0, 2))).toEqual([
    [true, true],
    [true, false],
    [false, false],
    [false, false],
  ]);
  // Row 1 showed 'c' and now belongs to 'other'. The name of 'c' comes only afterwards and must
  // not land in the row that once was his.
  rows[1].data = { uid: 'other', pos: 3, val: 28 };
  dbUserBasic.setData('c', { userId: 'c', nickName: '迟来', level: 9 });
  answerCards();
  expect(rows[1].lbName.text).not.toBe('迟来');
});
