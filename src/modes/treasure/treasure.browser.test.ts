/*
 * Drives the treasure panels on a fake screen and checks what they show and which requests leave
 * the client. Requests collect in screen.asked and stay unanswered unless a test calls their
 * answer, which is how repeated taps can be shown to send one request. The tests share one
 * starting state, set anew before each: shrine 2 emptied, shrine 4 waiting, shrine 6 still short
 * of its victories, and no rival beaten. Tests that need something else feed it in through
 * kuser.remote.receive.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PanelEmbattlePvP } from '#battle/prelude/panelEmbattlePvP';
import { useBuild } from '#framework/build';
import { code } from '#framework/code';
import { config } from '#framework/config';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { setQuery } from '#framework/query';
import { getServerTime, OneDay } from '#framework/time/serverTime';
import { modelManagers } from '#hero/fakeHeroes';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { dbUserBasic, type UserBasic } from '#player/records/playerRecords';
import { readyAccounts } from '#server/accounts/ready';
import { fightFor } from '#server/fight/fightFor';
import { PanelAlert } from '#ui/messages/alert';
import { PanelAdvAlert } from '#ui/messages/panelAdvAlert';
import type { View } from '#ui/view';
import { SceneWintreature } from '../training/sceneWintreature.ts';
import { PanelWintreasure } from './panelWintreasure.ts';
import { PanelWintreasureAlert } from './panelWintreasureAlert.ts';
import { PanelWintreasureCount } from './panelWintreasureCount.ts';
import { PanelWintreasureLog, type WidgetWintreasureLog } from './panelWintreasureLog.ts';
import { REFRESH_ID } from './records.ts';
import type { WidgetWintreasureEnemy } from './widgetWintreasureEnemy.ts';
import type { WidgetWintreasureFlag } from './widgetWintreasureFlag.ts';
import { Wintreasure } from './wintreasure.ts';

/**
 * Six rivals by id, the first `count` of them beaten: beaten(3) gives true for 11 to 13 and false
 * for 14 to 16.
 */
const beaten = (count: number) => Object.fromEntries([11, 12, 13, 14, 15, 16].map((id, i) => [id, i < count]));

/**
 * A copy taken before a test calls useBuild, so that afterEach can put the same settings back.
 */
const shipped = { ...config };
let screen: FakeScreen;
beforeEach(async () => {
  const { document } = readyAccounts(Date.now()).midway;
  screen = await FakeScreen.open(
    {
      ...{ ...document, userId: 'me', bt4Treasure: { enemy: beaten(0) }, questTreasure: { 2: [-1], 4: [7], 6: [7] } },
      timer: { [`itemRecovery_${REFRESH_ID}`]: getServerTime() + OneDay },
    },
    { ...modelManagers, 'wintreasure.Wintreasure': Wintreasure },
  );
});
afterEach(() => {
  screen.close();
  useBuild(shipped);
  setQuery({});
});

const viewsOf = <V extends View>(Class: new (...args: never[]) => V): V[] => [...director.scene.findViews(Class)];
/**
 * An entry of screen.asked holds the name, the payload and the answer callback; only the payloads
 * of one request are kept.
 */
const askedFor = (name: string) => screen.asked.filter(([asked]) => asked === name).map(([, payload]) => payload);

/**
 * The list of requests is emptied after the push, so whatever opening the panel asks for doesn't
 * enter the counts. The frames then let the panel settle before its rows are read.
 */
function open() {
  const panel = screen.push(new PanelWintreasure());
  screen.asked = [];
  screen.game.frames(10);
  const rivals = panel.lsEnemy.rows as WidgetWintreasureEnemy[];
  return { panel, rivals, shrines: panel.gpProgress.children as WidgetWintreasureFlag[] };
}

// The shrines stand at thirds of 500, and the light moves between them in proportion. The figures
// fit shrines at 2 and 6 victories: 1 is halfway to the first, so 83, and 4 is halfway between the
// first two, so 250.
test.each([
  [{}, '0', 0],
  [{ 2: [1], 4: [1], 6: [1] }, '1', 83],
  [{ 2: [-1], 4: [4], 6: [4] }, '4', 250],
  [{ 2: [-1], 4: [-1], 6: [-1] }, '9', 500],
])('with %j the light reaches %s victories', (questTreasure, text, fill) => {
  kuser.remote.receive({ questTreasure });
  const { panel, shrines } = open();
  expect([panel.lbProgress.text, Math.round(panel.gpReached.x)]).toEqual([text, fill]);
  expect(shrines.map(({ x }) => Math.round(x))).toEqual([167, 333, 500]);
});

test('a shrine that waits is emptied once, and the others tell what lies in them', () => {
  const { shrines } = open();
  expect(shrines.map(({ imClaimed, imDot }) => [imClaimed.visible, imDot.visible])).toEqual([
    [true, false],
    [false, true],
    [false, false],
  ]);
  // Six calls, one request: shrines 2 and 6 don't wait and show a tooltip instead, and the second
  // claim of 4 is held back while the first is unanswered.
  for (const shrine of [...shrines, ...shrines]) shrine.onClaim();
  expect(askedFor(route.claimQuestTreasure)).toEqual([{ id: 4 }]);
});

test('rivals change once for a point, and the button shines when all six are beaten', () => {
  kuser.remote.receive({ 'inventory.9001': { cid: REFRESH_ID, cnt: 1 } });
  const { panel } = open();
  expect([panel.bnRefresh.visible, panel.gpRefresh.visible]).toEqual([true, false]);
  // Beating the sixth rival swaps the plain button for the shining one, through the bindings of
  // the panel that is already open.
  kuser.remote.receive({ 'bt4Treasure.enemy': beaten(6) });
  screen.game.frames(10);
  expect([panel.bnRefresh.visible, panel.gpRefresh.visible]).toEqual([false, true]);
  screen.tap(panel.gpRefresh);
  // Dropped, since the request of the first tap has no answer yet.
  screen.tap(panel.gpRefresh);
  expect(askedFor(route.wintreasureRefresh)).toEqual([{}]);
});

test('without a point an advert brings other rivals, so many times a day', () => {
  useBuild({ debug: true });
  setQuery({ adv: '1' });
  const { panel } = open();
  screen.tap(panel.bnRefresh);
  const [offer] = viewsOf(PanelAdvAlert);
  screen.tap(offer.btnAdv);
  // The entries are cut to name and payload because the answer callback can't be compared.
  expect(screen.asked.map(([name, payload]) => [name, payload])).toEqual([[route.watchAdv, { type: 'wintreasure' }]]);
  // With three adverts watched today the next tap brings only a toast, and no offer.
  kuser.remote.receive({ 'adv.wintreasure.cnt': 3 });
  screen.game.frames(30);
  screen.tap(panel.bnRefresh);
  expect([screen.toasts().length, viewsOf(PanelAdvAlert)]).toEqual([1, []]);
});

test('one fight at a time, whichever cave is tapped; its spoils come with the result', () => {
  const { rivals } = open();
  screen.tap(rivals[0].btnAttack);
  screen.game.frames(30);
  const [comparison] = viewsOf(PanelEmbattlePvP);
  screen.tap(comparison.btnFight);
  screen.tap(comparison.btnFight);
  // Neither the second tap on the fight button nor a tap on another cave may send anything while
  // the first fight is on its way.
  for (const { btnAttack } of rivals) screen.tap(btnAttack);
  expect(askedFor(route.wintreasureChanllenge)).toEqual([{ uid: '11' }]);
  // A real fight with a fixed seed, because raid decodes the battle before it builds the scene.
  const fight = fightFor({ armies: [2] }, { armies: [1] }, { seed: 1 });
  const [, , answer] = screen.asked.find(([name]) => name === route.wintreasureChanllenge) ?? [];
  // The change of scene is recorded but not carried out.
  const change = vi.spyOn(director, 'changeScene').mockImplementation(() => {});
  // Kept in a variable because raid deletes the reward from this very object, which the last check
  // looks for.
  const reply = { code: 0, battle: 'battle' in fight && fight.battle, reward: [[1, 500]] };
  answer?.(reply);
  screen.game.settle();
  expect([change.mock.lastCall?.[0] instanceof SceneWintreature, 'reward' in reply]).toEqual([true, false]);
});

test('who has no fights left may buy more, and is led to offers when he has bought them all', () => {
  const offers: unknown[] = [];
  addEventListener(def.OPEN_REBATE35, (...args: unknown[]) => offers.push(args));
  const { rivals } = open();
  kuser.remote.receive({ 'counter.today.battleForTreasure': { freeTimes: 10 } });
  screen.tap(rivals[0].btnAttack);
  screen.game.settle();
  expect(screen.toasts()).toEqual([`${code.DONT_HAVE_GLADIATORCOUNT}`]);
  viewsOf(PanelWintreasureCount)[0].close();
  // purchasesLeft is the allowance less what was bought. Nothing is bought yet, so setting the
  // count to the remainder brings it to exactly 0.
  kuser.remote.receive({ 'counter.today.bt4Treasure': { buyCount: kuser.wintreasure.purchasesLeft } });
  screen.game.frames(30);
  screen.tap(rivals[0].btnAttack);
  screen.game.settle();
  expect([viewsOf(PanelWintreasureCount), viewsOf(PanelAlert).length]).toEqual([[], 1]);
  viewsOf(PanelAlert)[0].onCancel();
  expect(offers).toEqual([[6, 1]]);
});

test('before rivals change, what waits can be taken', () => {
  const panel = screen.push(new PanelWintreasureAlert());
  screen.asked = [];
  screen.tap(panel.bnOk);
  // The order matters: the claim must leave before the rivals change. Only shrine 4 waits, so 2
  // and 6 aren't asked for.
  expect(screen.asked.map(([name, payload]) => [name, payload])).toEqual([
    [route.claimQuestTreasure, { id: 4 }],
    [route.wintreasureRefresh, {}],
  ]);
});

test('the newest fight comes first, and a late record stays off the row of somebody else', () => {
  const history = { a: { uid: '7', rid: 1, ts: 5, win: false }, b: { uid: '8', rid: 2, ts: 9, win: true } };
  kuser.remote.receive({ 'bt4Treasure.history': history });
  // Answers are held here so that the test decides when each one arrives.
  const answers: (() => void)[] = [];
  vi.spyOn(dbUserBasic, 'request').mockImplementation((_keys, _age, done) => {
    answers.push(() => done({ code: 0 }));
  });
  // A record exists for whichever uid is asked, so only the comparison of uids in the row can keep
  // a late answer out.
  vi.spyOn(dbUserBasic, 'get').mockImplementation(
    (uid) => ({ userId: `${uid}`, nickName: `player ${uid}`, level: 30, mainPower: 12_345 }) as UserBasic,
  );
  const panel = screen.push(new PanelWintreasureLog());
  const [row, other] = panel.lsLog.rows as WidgetWintreasureLog[];
  expect([panel.lbTips.visible, row.imResultBg.source, other.imResultBg.source]).toEqual([
    ...[false, 'atk_win_png', 'atk_lose_png'],
  ]);
  // The first answer belongs to the top row, which asked for '8'. Once that row holds '9', this
  // answer must leave the name blank, and the newest one fills it.
  const [late] = answers;
  row.data = { ...row.data, uid: '9' };
  late();
  expect(row.lbName.text).toBe('');
  answers.at(-1)?.();
  expect([row.lbName.text, row.lbLevel.text]).toEqual(['player 9', '30']);
});
