/*
 * Plays the tournament's hall, its ring and its panels in a fake screen, with the server's part
 * taken by the tests. enter opens the game with a record, and visitHall and visitRing go on from
 * there to the place under test. A test then taps, reads from screen.asked what the client wanted,
 * changes the record with write and replies with answer. That order matters: the record must be
 * new before the reply arrives, because the client works out the result from it. Time passes only
 * as frames are run.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { duel } from '#battle/fakeDuel';
import { tournamentIds } from '#content/tables/ids';
import { nameClass } from '#engine/registry';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay, OneMinute, OneSecond } from '#framework/time/serverTime';
import { modelManagers } from '#hero/fakeHeroes';
import { network } from '#net/network';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { dbUserEmbattle } from '#player/records/playerRecords';
import { readyAccounts } from '#server/accounts/ready';
import { FakeBase } from '#ui/fakeGame';
import { PanelRule } from '#ui/rules/panelRule';
import type { TournamentRecord } from './grades.ts';
import { PanelTournament } from './panelTournament.ts';
import { PanelTournamentDefensReport } from './panelTournamentDefensReport.ts';
import { PanelTournamentNotice } from './panelTournamentNotice.ts';
import { PanelTournamentResult } from './panelTournamentResult.ts';
import { SceneTournamentBattle } from './sceneTournamentBattle.ts';
import { getAct, type TournamentAct } from './tournamentAct.ts';
import { WidgetTournamentBox } from './widgetTournamentBox.ts';

const { gems } = tournamentIds;
/** Made beforehand: it takes a while, and matches that end in two seconds are on their way by then. */
const { document } = readyAccounts(Date.now()).midway;
/** in frames */
const SECOND = 50;
/**
 * Opened anew by enter in each test and closed after it, so no state of the screen passes from one
 * test to the next.
 */
let screen: FakeScreen;
afterEach(() => screen.close());

/**
 * Looked up at each use, so that a test sees the activity as it is after the latest change.
 */
const act = () => kuser.activityMan.getActivity(gems) as TournamentAct;
/** The server says what has become of him. */
const write = (record: TournamentRecord) =>
  kuser.remote.apply({ [`activity.${gems}.record`]: { ...act().record, ...record } });
/**
 * Payloads of the claims that are still in the list of questions; others, such as requests for
 * player records, are left out.
 */
const claims = () => screen.asked.filter(([name]) => name === route.claimActivity).map(([, payload]) => payload);
const asked = (args: unknown) => ({ actId: gems, args });
/**
 * Forgets what was asked on the way in, so that later expectations see just the requests of the
 * step under test.
 */
const drop = () => {
  screen.asked = [];
};
/** Whatever else is asked stays unanswered. */
function answer(args: unknown, reply: object = {}): void {
  // Questions are compared as JSON text, so the keys in args must stand in the same order as in
  // the client's call: act, id, type for a ranking.
  const wanted = JSON.stringify(args);
  const at = screen.asked.findIndex(([, payload]) => JSON.stringify((payload as { args?: unknown }).args) === wanted);
  const [question] = screen.asked.splice(at, 1);
  // screen.answer takes no hint as to which question is meant, so the wanted one is moved to the
  // front first.
  screen.asked.unshift(question);
  screen.answer(reply);
}

const FORMATION = { nickName: '江东碧眼', level: 40, mainPower: 9000, embattleLastSelect: { main: ['main_1', 0] } };

/**
 * The given record is laid over a default one with the opponent foe, and userData over a flag that
 * says the hall was opened before. Passing undefined for that flag brings the rules back.
 */
async function enter(record: TournamentRecord, userData: Record<string, unknown> = {}): Promise<void> {
  nameClass('main.SceneMainTower', FakeBase);
  const now = Date.now() / OneSecond;
  // Begin and end are in seconds: the tournament started a minute ago and lasts another day.
  const activity = { [gems]: { b: now - 60, e: now + OneDay / OneSecond, record: { enemy: 'foe', ...record } } };
  // The shared document is cloned, so that what one test changes does not reach the next.
  screen = await FakeScreen.open(
    { ...structuredClone(document), activity },
    { ...modelManagers, 'campaign.ActivityMan': ActivityMan },
  );
  Object.assign(kuser.userData, { TOURNAMENT_FIRST_OPEN: 1, ...userData });
  const team = { 0: { cid: 630_001, level: 30, star: 1 } };
  // Both opponents are put into the local records, so meeting them needs no request. Any other id
  // has to be fetched, which the test of the lost answer makes use of.
  for (const id of ['foe', 'next']) {
    dbUserEmbattle.setData(id, { ...FORMATION, embattle: { main_1: { 0: structuredClone(team) } } } as never);
  }
  screen.game.frames(5);
}

async function visitHall(record: TournamentRecord, userData?: Record<string, unknown>): Promise<PanelTournament> {
  await enter(record, userData);
  const hall = screen.push(new PanelTournament(act()));
  screen.game.frames(2);
  return hall;
}

/**
 * State and text of each result panel on the screen; an empty list means that nothing has been
 * told yet.
 */
const results = () =>
  director.scene.findViews(PanelTournamentResult).map(({ currentState, lbTx }) => [currentState, lbTx.text]);

test('the hall shows a grade and its neighbours, and only in his own one may he begin', async () => {
  const hall = await visitHall({ seg: 3, score: 150, claim: { 1: 0, 2: 1 } });
  const boxes = () => hall.gpBox.children.filter((child) => child instanceof WidgetTournamentBox);
  const places = () => boxes().map(({ horizontalCenter }) => horizontalCenter);
  // Chests stand 250 apart, and the third, of the player's own grade 3, is in the middle at 0.
  expect(places()).toEqual([-500, -250, 0, 250, 500, 750]);
  screen.tap(hall.bnRight);
  screen.game.frames(SECOND);
  // One step to the right moves each chest by -250, so grade 4 is in the middle. The buttons for
  // the match are gone, since it is not his grade.
  expect([places(), hall.gpBns.visible]).toEqual([[-750, -500, -250, 0, 250, 500], false]);

  // an answer that comes late belongs to another grade
  const top = [{ uid: 'a', pos: 1, val: 999 }];
  // The reply for grade 3 comes while grade 4 is shown: his own place, 12, is kept, but the list
  // stays empty.
  answer({ act: 'query', id: 3, type: 'lb' }, { mine: [{ pos: 12 }], top });
  expect([hall.wgtRank.ls.data?.length ?? 0, act().dsRank.value]).toEqual([0, 12]);
  // A single place is filled up to ten rows.
  answer({ act: 'query', id: 4, type: 'lb' }, { mine: [], top });
  expect(hall.wgtRank.ls.data).toHaveLength(10);

  screen.tap(hall.bnLeft);
  screen.game.frames(SECOND);
  drop();
  // Back at grade 3, the second chest is that of grade 2, whose claim of 1 says it is waiting. Two
  // quick taps must send one request.
  const [, second] = boxes();
  for (let taps = 0; taps < 2; taps++) screen.tap(second);
  expect(claims()).toEqual([asked({ act: 'claim', id: 2 })]);
});

test('rules come by themselves once, and a grade that he has lost since is told once', async () => {
  await visitHall({ seg: 2 }, { TOURNAMENT_FIRST_OPEN: undefined, [`UD_GRADE${gems}`]: 3 });
  // A second call stands for opening the hall again; neither the rules nor the result may come
  // twice.
  act().onOpenPanel();
  screen.game.settle();
  expect([director.scene.findViews(PanelRule).length, results().length]).toEqual([1, 1]);
  expect(results()[0]).toEqual(['down', expect.stringContaining('校尉')]);
});

test.each([
  ['stays', { seg: 2, score: 100, win: 2 }, 'win'],
  ['falls', { seg: 1, score: 50, win: 0 }, 'down'],
  ['rises by his score', { seg: 3, score: 140, win: 4 }, 'winUp'],
  ['rises by his victories', { seg: 3, score: 120, win: 5 }, 'upScore'],
])('whoever looks on in the hall as his time runs out is told once that he %s', async (_, after, state) => {
  // Each case starts from the same match in grade 2 with two seconds left. They differ in the
  // record that the server writes afterwards, and the state of the panel must follow from that
  // alone.
  const now = getServerTime();
  const hall = await visitHall({ seg: 2, score: 76, win: 2, bts: 4, ts: now + 2 * OneSecond });
  expect(hall.bnContinue.visible).toBe(true);
  drop();
  screen.game.frames(3 * SECOND);
  // Three seconds on, the time is up: the client has asked for the timeout, but shows no result
  // before the server has replied.
  expect([claims(), results()]).toEqual([[asked('timeout')], []]);
  // A ts of 0 says that the match is over.
  write({ ...after, ts: 0 });
  answer('timeout');
  screen.game.frames(3 * SECOND);
  expect(results()).toEqual([[state, expect.any(String)]]);
  // With the match closed, the three seconds that have passed must not lead to another timeout
  // request.
  expect(claims().filter((payload) => JSON.stringify(payload).includes('timeout'))).toEqual([]);
});

test('as the tournament closes nobody is told that he has fallen', async () => {
  const hall = await visitHall({ seg: 4, score: 250 });
  // Without the activity there is no record, which must not be taken for a fall from grade 4; the
  // mask covers the hall instead.
  kuser.remote.apply({ activity: {} });
  screen.game.frames(3 * SECOND);
  expect([results(), hall.gpMask.visible]).toEqual([[], true]);
});

/**
 * Ends with the ring ready for a fight: the notices about the match are closed, ten seconds have
 * let both armies walk in, and the requests of the way there are forgotten. A test that sets ts
 * must count these ten seconds in.
 */
async function visitRing(record: TournamentRecord): Promise<SceneTournamentBattle> {
  await enter({ seg: 2, score: 76, ts: getServerTime() + 20 * OneMinute, ...record });
  const scene = new SceneTournamentBattle(dbUserEmbattle.get('foe') as never, act());
  director.changeScene(scene);
  screen.game.frames(5);
  for (const notice of director.scene.findViews(PanelTournamentNotice)) notice.doClose();
  screen.game.frames(10 * SECOND);
  drop();
  return scene;
}

/**
 * The same made-up duel with the outcome set by the test, whatever happens on the field.
 */
const record = (win: boolean) => ({ ...duel(), win, decode: true });

test('the last fight brings the result that the server had found by then', async () => {
  const { panel } = await visitRing({ win: 4, bts: 5 });
  // Five of six fights are done, so the coming one is the sixth.
  expect([panel.lbRoundNum.text, panel.blRound.text]).toEqual(['5/6', '6']);
  screen.tap(panel.bnStart);
  // While the battle request is open, none of the buttons may send another.
  for (const button of [panel.bnStart, panel.bnSkip, panel.bnBack]) screen.tap(button);
  expect(claims()).toEqual([asked('battle')]);
  write({ seg: 3, score: 136 - 12, win: 5, bts: 6, ts: 0 });
  answer('battle', { data: record(true) });
  write({ score: 132 }); // a look at the server comes before the end
  screen.game.frames(40 * SECOND);
  // The score rises to 132 while the fight is still being shown. The result must stay the one
  // found when the reply came, with 124 points: a rise by victories and +8, which is 132 - 124.
  expect(results()).toEqual([['upScore', expect.stringContaining('偏将')]]);
  expect(director.scene.findViews(PanelTournamentResult)[0].lbScore.text).toBe('+8');
});

test('a lost fight leads to the next opponent; a report waits until the field is clear', async () => {
  const { panel } = await visitRing({ win: 1, bts: 1 });
  screen.tap(panel.bnStart);
  // The attack on his team is logged while the fight is on. Its report may not cover the field, so
  // the panel is expected only after the fight.
  write({ bts: 2, enemy: 'next', logs: { [getServerTime() + 1]: { uid: 'foe', win: 1 } } });
  expect(director.scene.findViews(PanelTournamentDefensReport)).toHaveLength(0);
  answer('battle', { data: record(false) });
  expect(panel.gpStart.visible).toBe(false);
  screen.game.frames(60 * SECOND);
  // One fight more is counted, the start button is back for the next opponent, and no result
  // appears, since two of six fights do not end a match.
  expect([panel.gpStart.visible, panel.lbRoundNum.text, results()]).toEqual([true, '2/6', []]);
  expect(director.scene.findViews(PanelTournamentDefensReport)).toHaveLength(1);
});

test('another opponent costs what the record says, and refusals give the buttons back', async () => {
  const { panel } = await visitRing({ fresh: 7 });
  expect(panel.lbCost.text).toBe('30');
  // The request for another opponent holds back the start button as well, so just the first tap
  // gets through.
  screen.tap(panel.bnSkip);
  screen.tap(panel.bnStart);
  expect(claims()).toEqual([asked('refresh')]);
  // A refusal by code gives the buttons back, and the same tap now starts a fight.
  answer('refresh', { code: 1 });
  screen.tap(panel.bnStart);
  expect(claims()).toEqual([asked('battle')]);
  // A reply without a battle record counts as a refusal too: the player gets a toast and can tap
  // again.
  answer('battle');
  expect(screen.toasts()).toEqual(['活动已结束']);
  screen.tap(panel.bnStart);
  expect(claims()).toEqual([asked('battle')]);
});

test('who has paid for another opponent may meet the same one', async () => {
  const { panel } = await visitRing({});
  screen.tap(panel.bnSkip);
  // Only the count of refreshes changes; the enemy stays foe. The panel must not wait for a
  // different id before it lets him fight.
  write({ fresh: 1 });
  answer('refresh');
  screen.game.frames(10 * SECOND);
  screen.tap(panel.bnStart);
  expect(claims()).toEqual([asked('battle')]);
});

test('a lost answer about the next opponent does not end the match', async () => {
  const { panel } = await visitRing({});
  // Each post fails from here on, so the record of the stranger, who is not stored locally, cannot
  // be had.
  const post = vi.spyOn(network, 'httpPost').mockImplementation((_url, _payload, done) => done({ code: 1 }));
  screen.tap(panel.bnStart);
  write({ bts: 1, enemy: 'stranger' });
  answer('battle', { data: record(false) });
  screen.game.frames(60 * SECOND);
  // After a minute the fight is long over, but without an opponent the start button must stay
  // away, and the match must not be ended.
  expect(panel.gpStart.visible).toBe(false);
  // Now the network replies, and the client has to ask again by itself: the test taps nothing
  // more.
  post.mockImplementation((_url, _payload, done) => done({ users: [structuredClone(dbUserEmbattle.get('foe'))] }));
  screen.game.frames(20 * SECOND);
  expect(panel.gpStart.visible).toBe(true);
  post.mockRestore();
});

test('the bell ends a match in the ring, with the answer and once', async () => {
  // Of the 16 seconds about ten are gone on arrival, so the clock already has its warning colour,
  // and ten more seconds run past the end.
  const { panel } = await visitRing({ win: 1, bts: 2, ts: getServerTime() + 16 * OneSecond });
  expect(panel.lbTime.textColor).toBe(0xff4923);
  screen.game.frames(10 * SECOND);
  // One timeout request, and no result until the reply.
  expect([claims(), results()]).toEqual([[asked('timeout')], []]);
  write({ seg: 1, score: 50, ts: 0 });
  answer('timeout');
  screen.game.frames(3 * SECOND);
  expect(results()).toEqual([['down', expect.stringContaining('时辰已到')]]);
});

test('a ticket lights the dot while a tournament runs; of two activities the one that goes on counts', async () => {
  await enter({});
  const dot = kuser.redot.tournamentGem;
  const tickets = kuser.inventory.countItem(itemIds.ITEM_TOURNAMENT_TICKET_GEM);
  // The dot carries the number of tickets, not just on or off.
  expect([tickets > 0, dot?.value]).toEqual([true, tickets]);
  // An end time of 1 lies long in the past: getAct must pass over an activity that has ended even
  // though it is still in the list.
  vi.spyOn(act(), 'endTime', 'get').mockReturnValue(1);
  expect(getAct('tournamentGem')).toBeUndefined();
  kuser.remote.apply({ activity: {} });
  screen.game.frames(5);
  // The tickets are still there, but with no tournament the dot goes out.
  expect(dot?.value).toBe(0);
});
