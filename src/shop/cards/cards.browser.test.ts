/*
 * Opens card pages on a fake screen with given records and checks them as a player would see them:
 * which parts are visible, what a tap requests and which toasts appear. A test calls open first,
 * since show pushes its page onto the shared screen. Answering a request and changing a record are
 * separate steps: screen.answer yields the request that was sent, and kuser.remote.receive brings
 * the new record. After a record arrives, screen.game.settle lets the page catch up before it is
 * looked at or tapped again.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { PrivilegeCardMgr } from '#activity/sign/privilegeCardMgr';
import { collegeActivityId, learningId } from '#content/tables/ids';
import type { Component } from '#engine/display/component';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { localTimeZone, OneDay, OneHour, OneSecond, setServerTime } from '#framework/time/serverTime';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { View } from '#ui/view';
import { Recharge } from '../recharge/recharge.ts';
import { Card } from './card.ts';
import { WidgetCollegeCard } from './collegeCard.ts';
import { WidgetCompExploreCard2 } from './exploreCard.ts';
import { WidgetCompCard3, WidgetCompCardForever3 } from './heroCards.ts';
import { WidgetCompCardForever } from './plainCards.ts';
import { PanelPrivilegeCard2 } from './privilegeFund.ts';
import { WidgetFundRebateCombine } from './privilegeTrio.ts';
import { WidgetCrownWeekCard } from './weekCards.ts';
import { WidgetCompCardCombine } from './widgetCompCardCombine.ts';

const NOON = Date.UTC(2027, 4, 3, 12);
/**
 * The managers that the pages reach through kuser, under the names by which the login creates
 * them.
 */
const managers = {
  'recharge.Recharge': Recharge,
  'campaign.Card': Card,
  'campaign.ActivityMan': ActivityMan,
  'campaign.PrivilegeCardMgr': PrivilegeCardMgr,
};

let screen: FakeScreen;
beforeEach(() => setServerTime(NOON, 0));
// The screen is closed while the clock still stands in the test's time; only then does the real
// time return.
afterEach(() => {
  screen.close();
  setServerTime(Date.now(), localTimeZone);
});
const open = async (remote: object = {}) => {
  screen = await FakeScreen.open(remote, managers);
};

/**
 * Wraps the page in a view of its own and gives it a fixed size, then hands back the same page so
 * that its parts can be tapped and read.
 */
function show<Page extends Component>(page: Page): Page {
  const view = new View({});
  view.addChild(Object.assign(page, { width: 800, height: 1132 }));
  screen.push(view);
  return page;
}
/**
 * Names those of the given parts whose own visible flag is set, in the order asked. A hidden
 * parent is not taken into account.
 */
const seen = <Page extends object>(page: Page, ...parts: (keyof Page)[]) =>
  parts.filter((part) => (page[part] as { visible: boolean }).visible);

/**
 * Ten days left and no claim on record, so a gift waits.
 */
const active = { endTime: NOON + 10 * OneDay };
/**
 * Claimed an hour before noon, thus on the same day of the server.
 */
const claimed = { ...active, last: NOON - OneHour };

// Besides the record, each case lists the visible parts and the number of items in the list, which
// is two only for the card never bought.
test.each([
  ['never bought', {}, ['bnBuy'], 2],
  ['run out', { endTime: NOON - 1 }, ['bnBuy'], 1],
  ['with a gift that waits', active, ['bnClaim', 'gpDay'], 1],
  ['claimed today, to be renewed', claimed, ['bnBuy', 'imClaim', 'gpDay'], 1],
])('a month card %s', async (_, record, parts, gifts) => {
  await open({ card: { 14: record } });
  const page = show(new WidgetCompCard3());
  expect(seen(page, 'bnBuy', 'bnClaim', 'imClaim', 'gpDay')).toEqual(parts);
  expect(page.ls.items.length).toBe(gifts);
  // Without the page the dot of an unbought card would be lit. It is 0 here because opening the
  // page counts as looking at the offer, which leaves only a waiting gift to light it.
  expect([page.lbName.text, kuser.redot.monthCard3?.value]).toEqual(['小乔', Number(parts.includes('bnClaim'))]);
});

test('two quick taps buy once and claim once', async () => {
  await open();
  const page = show(new WidgetCompCardForever3());
  // Both taps come before any answer, so the second meets a request still under way.
  for (let i = 0; i < 2; i++) screen.tap(page.bnBuy);
  // The payment is asked for by the first id of the card's rid, not by the card's own number.
  const [id] = table.get('card', 3).rid;
  expect(screen.answer()).toEqual([route.pay, expect.objectContaining({ id, entry: 'moonCard3' })]);
  kuser.remote.receive({ 'card.3': { endTime: NOON + 99_999 * OneDay } });
  screen.game.settle();
  expect(seen(page, 'bnBuy', 'bnClaim')).toEqual(['bnClaim']);
  for (let i = 0; i < 2; i++) screen.tap(page.bnClaim);
  expect(screen.answer()).toEqual([route.claimCard, { id: 3 }]);
  // Nothing is left unanswered, so the second tap of each pair sent no request of its own.
  expect([screen.asked, screen.toasts()]).toEqual([[], ['1108']]);
});

test('both cards on one page, and each alone with one button', async () => {
  // On the combined page the parts ending in 0 belong to card 14 and those ending in 1 to card 3.
  // Card 14 has a gift waiting and card 3 was claimed today.
  await open({ card: { 3: { endTime: NOON + 99_998 * OneDay, last: NOON }, 14: { endTime: NOON + 2 * OneDay } } });
  const both = show(new WidgetCompCardCombine());
  expect(seen(both, 'bnBuy0', 'btnClaim0', 'imClaim0', 'bnBuy1', 'btnClaim1', 'imClaim1')).toEqual([
    'btnClaim0',
    'imClaim1',
  ]);
  expect([both.lbTotalReward1.text, both.lbLeftDay0.text, both.lbLeftDay1.text]).toEqual([
    '99999+',
    '剩余2天',
    '永久有效',
  ]);
  // one that is for good has no days to count
  expect(seen(show(new WidgetCompCardForever()), 'gpBtn', 'gpEta1')).toEqual([]);
});

test('the days of a week card: only the gift of today can be claimed', async () => {
  // With 4.5 days left of seven, 2.5 are gone and today is day 3. Days 1 and 2 show as claimed,
  // day 3 has button and dot, and day 4 has the button without the dot.
  await open({ card: { 11: { endTime: NOON + 4.5 * OneDay } } });
  const page = show(new WidgetCrownWeekCard());
  // the list has come to today by itself
  type Row = Record<'bnClaim' | 'imClaimed' | 'imDot', Component>;
  // Looked up by itemIndex, so the result does not depend on the order in which the list keeps its
  // rows.
  const rowOf = (day: number) => page.ls.rows.find(({ itemIndex }) => itemIndex === day) as unknown as Row;
  const states = () => [1, 2, 3, 4].map((day) => seen(rowOf(day), 'bnClaim', 'imClaimed', 'imDot').join(' '));
  expect(states()).toEqual(['imClaimed', 'imClaimed', 'bnClaim imDot', 'bnClaim']);
  screen.tap(rowOf(3).bnClaim);
  expect(screen.answer()).toEqual([route.claimCard, { id: 11 }]);
  // Only the time of the claim changes; the end stays, so day 3 is still today and turns to
  // claimed.
  kuser.remote.receive({ 'card.11.last': NOON });
  screen.game.settle();
  expect(states()[2]).toBe('imClaimed');
});

test('the explore card runs out while its page is open: it can be bought again, and nothing is claimed without it', async () => {
  // One gift waits, so the row of the card comes first. Quest 2 is reached and stands before quest
  // 1, whose -1 means claimed; that makes rows[1] quest 2.
  await open({
    card: { 7: { endTime: NOON + 10 * OneSecond } },
    counter: { today: {}, cardRwardNum: { 7: 1 } },
    questExplore: { 1: [-1], 2: [10] },
  });
  const page = show(new WidgetCompExploreCard2());
  const rows = page.ls.rows as unknown as { bnClaim: Component; lbDesc: { text: string } }[];
  expect(seen(page, 'bnBuy', 'imActived', 'lbTime')).toEqual(['imActived', 'lbTime']);
  screen.tap(rows[1].bnClaim);
  expect(screen.answer()).toEqual([route.claimQuestByExplore, { id: 2 }]);
  // Moving the clock does not redraw the page. The frames let its interval of one second come
  // round, which finds that no time is left.
  setServerTime(NOON + 11 * OneSecond, 0);
  screen.game.frames(60);
  expect(seen(page, 'bnBuy', 'imActived', 'lbTime')).toEqual(['bnBuy']);
  // The button is still there without the card, but a tap now names the missing card instead of
  // sending a request.
  screen.tap(rows[0].bnClaim);
  expect([screen.asked, screen.toasts()]).toEqual([[], ['32310 远行卡']]);
});

test('a goal of the college: what is free, then what the card brings', async () => {
  const [first, second] = Object.values(table.getGroup('fundNew', 1) ?? {}).map(({ cnt }) => cnt);
  // A quarter of the way from the first goal to the second, taken from the table so that the test
  // holds for other numbers there.
  const count = first + (second - first) / 4;
  await open({
    activity: { [collegeActivityId]: { b: 1, e: NOON / 1000 + 3600, record: { claim: { 1: 1 } } } },
    inventory: { 1: { cid: learningId, cnt: count } },
  });
  vi.spyOn(kuser.inventory, 'countItem').mockReturnValue(count);
  const activity = kuser.activityMan.getActivity(collegeActivityId);
  if (!activity) throw new Error('there is no college');
  const page = show(new WidgetCollegeCard(activity));
  const rows = page.ls.rows as unknown as Record<'bnClaim' | 'imDot' | 'impd' | 'impu', Component>[];
  screen.tap(rows[1].bnClaim);
  expect([screen.asked, screen.toasts()]).toEqual([[], ['32310 书院卡']]);
  // A part without a clipRect counts as full. The gap between two goals is split into two half
  // bars, so a quarter of it fills half of the first goal's lower bar and none of the next goal's
  // upper bar.
  const filled = [rows[1].impd, rows[2].impu].map(({ clipRect, height }) => (clipRect?.height ?? height) / height);
  expect(filled).toEqual([0.5, 0]);
  // With the card the second gift of goal 1 becomes due, and the same button that showed a message
  // now claims.
  kuser.remote.receive({ 'card.16': active });
  screen.game.settle();
  screen.tap(rows[1].bnClaim);
  expect(screen.answer()).toEqual([route.claimActivity, { actId: collegeActivityId, args: 1 }]);
});

test('the privilege fund sells its card where only that is missing', async () => {
  // Day 1 has a first claim on record, day 2 has none, and day 3 is still to come, so its row
  // shows imNot instead of a button.
  await open({ fundPrivilege: { 1: { day: 2, round: 1, cliam: { 1: 1 } } } });
  const page = show(new PanelPrivilegeCard2(undefined, 1));
  const rows = page.ls.rows as unknown as { bnClaim: Component & { text: string }; imNot: Component }[];
  expect(rows.slice(0, 3).map(({ bnClaim, imNot }) => (imNot.visible ? '' : bnClaim.text))).toEqual([
    '再领',
    '领取',
    '',
  ]);
  // The tap leads to the payment while card 20 is missing; once the card is there, the same tap
  // claims.
  screen.tap(rows[0].bnClaim);
  expect(screen.answer()).toEqual([route.pay, expect.objectContaining({ entry: 'moonCard20' })]);
  kuser.remote.receive({ 'card.20': active });
  screen.game.settle();
  screen.tap(rows[0].bnClaim);
  expect(screen.answer()).toEqual([route.fundPrivilegeCliam, { type: 1, id: 1 }]);
});

test('a card for a ladder that is locked is not sold', async () => {
  await open();
  // Replaces two of the open flags before the page is built: the first row is locked, the second
  // can be bought.
  Object.assign(kuser.open, { trail: { value: 0 }, rob2: { value: 1 } });
  const { rows } = show(new WidgetFundRebateCombine()).lsItem;
  const buttons = (rows as unknown as Record<'btnBuy' | 'lbLock', Component>[]).map((row) =>
    seen(row, 'btnBuy', 'lbLock'),
  );
  expect(buttons.slice(0, 2)).toEqual([['lbLock'], ['btnBuy']]);
});
