/*
 * Plays the arena panels on a fake screen, where taps and frames are driven by hand and the tests
 * themselves give the server's answers. A fresh screen with a real `Gladiator` is opened before
 * each test and closed after it. Most tests begin with `enter`, which pushes the ladder, answers
 * its query and hands back the rows; a tap on a row's button then leads on to the next panel.
 * `screen.asked` holds the requests still open, each as route, question and callback, so a test
 * can also call the callback itself.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { PanelEmbattlePvP } from '#battle/prelude/panelEmbattlePvP';
import { PanelBattleResult } from '#battle/results/panelBattleResult';
import type { Box } from '#engine/display/box';
import { nameClass } from '#engine/registry';
import { useBuild } from '#framework/build';
import { code } from '#framework/code';
import { config } from '#framework/config';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { setQuery } from '#framework/query';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { modelManagers } from '#hero/fakeHeroes';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { fightFor } from '#server/fight/fightFor';
import { FakeBase } from '#ui/fakeGame';
import type { View } from '#ui/view';
import { Gladiator } from './gladiator.ts';
import { PanelGladiator2 } from './panelGladiator2.ts';
import { PanelGladiatorAdv } from './panelGladiatorAdv.ts';
import { PanelGladiatorCount } from './panelGladiatorCount.ts';
import { PanelGladiatorReward } from './panelGladiatorReward.ts';
import { PanelgladiatorSub } from './panelgladiatorSub.ts';
import type { WidgetGladiatorRankNar } from './widgetGladiatorRankNar.ts';

/** Nothing waits in the shops. */
class Store {
  /**
   * The ladder panel looks up its shop in here. The object may be empty, but without it that
   * lookup would throw.
   */
  readonly shopCanBuy = {};
}

/**
 * Copied while the module loads, before a test changes the build, so that `afterEach` can put it
 * back.
 */
const shipped = { ...config };
let screen: FakeScreen;
beforeEach(async () => {
  const { document } = readyAccounts(Date.now()).midway;
  screen = await FakeScreen.open(
    { ...document, userId: 'me' },
    { ...modelManagers, 'gladiator.Gladiator': Gladiator, 'store.StoreManager': Store },
  );
});
afterEach(() => {
  screen.close();
  useBuild(shipped);
  setQuery({});
});

const viewsOf = <V extends View>(Class: new (...args: never[]) => V): V[] => [...director.scene.findViews(Class)];

/** Those of the list stand at these ranks, and are called after them. */
function enter(myRank: number, ...ranks: number[]): WidgetGladiatorRankNar[] {
  // Rank 17 becomes `{ rank: '17', uid: 'at17' }`, so a request shows by its id which row was
  // tapped.
  const at = (rank: number) => ({ rank: `${rank}`, uid: `at${rank}` });
  const panel = screen.push(new PanelGladiator2());
  expect(screen.answer({ gladiatorQuery: { myRank, showList: [at(1)], opponentList: ranks.map(at) } })).toEqual([
    route.gladiatorQuery,
    { type: 1 },
  ]);
  screen.game.frames(10);
  return panel.lsRank.children as WidgetGladiatorRankNar[];
}

/**
 * Sums up a row in one string: rank 25 with a visible fight button and `isFast` gives "25 fast".
 * Hidden buttons yield false and are filtered out.
 */
const tell = ({ btnFight, btnEmbattle, data }: WidgetGladiatorRankNar) =>
  [data.rank, btnFight.visible && (data.isFast ? 'fast' : 'fight'), btnEmbattle.visible && 'own']
    .filter(Boolean)
    .join(' ');

test('who stands above is fought in front of everybody, who stands below quickly; without a rank all are below', () => {
  // the list begins with who stands right above him
  expect(enter(20, 12, 25, 17).map(tell)).toEqual(['17 fight', '20 own', '25 fast']);
  // An opponent of rank 0 is placed ten behind the player, so with the player at 0 he is shown at
  // 10.
  expect(enter(0, 0, 300).map(tell)).toEqual(['0 own', '10 fast', '300 fast']);
});

/**
 * The frames give the panel that the tap opens time to appear.
 */
function attack(row: Box): void {
  screen.tap(row);
  screen.game.frames(30);
}

test('one fight at a time, until the server has answered; a refusal gives the rows back', () => {
  // The rows are 17, 20 and 25; the one skipped is the player's own.
  const [first, , below] = enter(20, 17, 25);
  attack(first.btnFight);
  const [panel] = viewsOf(PanelEmbattlePvP);
  screen.tap(panel.btnFight);
  screen.game.frames(30);
  // The challenge is still unanswered, so this tap must open nothing. After the refusal below the
  // same tap works again.
  attack(below.btnFight);
  expect(viewsOf(PanelEmbattlePvP)).toEqual([]);
  expect(screen.answer({ code: code.FAIL })).toEqual([route.gladiatorChallenge, { type: 1, id: 'at17', count: null }]);
  attack(below.btnFight);
  expect(viewsOf(PanelEmbattlePvP)).toHaveLength(1);
});

// Starting rank, new best rank, and what is expected of the reward panel: whether the old rank is
// visible, and the text of the new one. Who starts without a rank has no old one to show.
test.each([
  [0, 288, [false, '288']],
  [300, 288, [true, '288']],
])('a quick fight from rank %i tells of the best rank ever, too', (from, to, shown) => {
  kuser.remote.receive({ gladiator: {} });
  // The opponent at 310 stands below the player in both cases, so `rows[1]` is his row and the
  // fight is a quick one.
  const rows = enter(from, 310);
  attack(rows[1].btnFight);
  screen.tap(viewsOf(PanelEmbattlePvP)[0].btnFight);
  // The new best rank arrives before the answer to the challenge, so the code under test must cope
  // with a record that has already changed.
  kuser.remote.receive({ 'gladiator.topRank': to });
  nameClass('main.SceneMainTower', FakeBase);
  const fight = fightFor({ armies: [2] }, { armies: [1] }, { seed: 1 });
  // `fightFor` may return something without a battle; the check narrows the type.
  const battle = 'battle' in fight && fight.battle;
  // Calls the callback of the oldest open request, which is the challenge.
  screen.asked[0][2]({
    code: 0,
    battle,
    reward: [
      [1101, 3],
      [2, 9],
    ],
    breakReward: [[2, 9]],
  });
  screen.game.settle();
  const [result] = viewsOf(PanelBattleResult);
  // `breakReward` is part of `reward`, so the result leaves the `[2, 9]` out and keeps only the
  // rest.
  expect(result.reward).toEqual([[1101, 3]]);
  result.close();
  // The panel with the best rank is looked for only after the result has been closed.
  screen.game.frames(60);
  const [rise] = viewsOf(PanelGladiatorReward);
  expect([rise.gpOld.visible, rise.lbNew.text]).toEqual(shown);
});

test('without attempts the player is offered more of them, and a double tap buys once', () => {
  const [first] = enter(20, 17);
  // Seven used and none bought: the free attempts less 7 leave nothing, and the red dot's value
  // stops at 0.
  kuser.remote.receive({ 'counter.today.gladiator': { useCount: 7, buyCount: 1, storeCount: 0 } });
  expect(kuser.redot.gladiator?.value).toBe(0);
  attack(first.btnFight);
  expect(screen.toasts()).toEqual([`${code.DONT_HAVE_GLADIATORCOUNT}`]);
  const [panel] = viewsOf(PanelGladiatorCount);
  // More than can be bought is typed in; the field falls back to 1 and the cost follows it.
  panel.tpUsedNum.text = '99';
  panel.tpUsedNum.emit('change');
  expect([panel.tpUsedNum.text, panel.lbCost.text]).toEqual(['1', '12']);
  screen.tap(panel.bnOk);
  screen.tap(panel.bnOk);
  // The one answer takes the only request away. A second purchase would still be in `asked`.
  expect([screen.answer(), screen.asked]).toEqual([[route.gladiatorBuyChanllenge, { type: 1, count: 1 }], []]);
});

test('defences that nobody has read are counted until the log is seen', () => {
  const entry = { uid: 'at30', diffRank: -2, isAttaker: 0, isWin: false, noRead: 1 };
  const { gladiator } = kuser;
  gladiator.onPush(entry);
  // The same fight seen from the attacker's side is not a defence and must not raise the count.
  gladiator.onPush({ ...entry, isAttaker: 1 });
  // The third value is the stored setting, which has to move together with the counter.
  expect([gladiator.defCount1.value, gladiator.defCount2.value, kuser.getData('defCount')]).toEqual([1, 0, 1]);
  screen.asked = [];
  const panel = screen.push(new PanelgladiatorSub(1, 1));
  // Found by name, as the panel may ask for other things as well.
  const log = screen.asked.find(([name]) => name === route.gladiatorQueryLog);
  log?.[2]({ code: 0, gladiatorQueryLog: [entry, { ...entry, uid: 'at31' }] });
  screen.game.settle();
  // The answer had `at30` first; the list shows the entries in reverse.
  expect(panel.lsLog.data).toMatchObject([{ uid: 'at31' }, { uid: 'at30' }]);
  expect([gladiator.defCount1.value, kuser.getData('defCount')]).toEqual([0, 0]);
});

test('who is beaten while he looks at the ladder sees where he stands now', () => {
  enter(20, 17, 25);
  // The push raises the unread count, and the open ladder, which is bound to it, asks for the
  // standings again.
  kuser.gladiator.onPush({ uid: 'at25', diffRank: -5, isAttaker: 0, isWin: false, noRead: 1 });
  const asked = screen.asked.find(([name]) => name === route.gladiatorQuery);
  asked?.[2]({ code: 0, gladiatorQuery: { myRank: 25, showList: [], opponentList: [] } });
  expect(viewsOf(PanelGladiator2)[0].lbRankMine.text).toContain('25');
});

test('one more fight for an advert, as long as the offer stands', () => {
  useBuild({ debug: true });
  setQuery({ adv: '1' });
  // The offer ends in three seconds, which leaves time to watch the advert and then see it run
  // out.
  kuser.remote.receive({ 'adv.gladiator.ts': getServerTime() + 3 * OneSecond });
  // With `offersMore` the panel opens the offer by itself.
  const arena = screen.push(new PanelGladiator2(true));
  const offers = () => viewsOf(PanelGladiatorAdv);
  const [offer] = offers();
  expect([arena.gpAdv.visible, offer.lbTimes.text]).toEqual([true, arena.lbEndTimes.text]);
  screen.asked = [];
  screen.tap(offer.btnAdv);
  expect(screen.answer()).toEqual([route.watchAdv, { type: 'gladiator', args: {} }]);
  // Watching closes the offer, but the button stays as long as the time runs.
  expect([offers(), arena.gpAdv.visible]).toEqual([[], true]);
  screen.tap(arena.btnAdv);
  expect(offers()).toHaveLength(1);
  // These frames outlast the three seconds, so the countdown removes the offer and the button.
  screen.game.frames(300);
  expect([offers(), arena.gpAdv.visible]).toEqual([[], false]);
});
