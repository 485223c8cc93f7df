/*
 * Plays the captives' page, the visits' page and the panels a visit can open on a fake screen. A
 * test taps a button, reads from screen.asked what was requested, hands in the reply with
 * screen.answer() and lets frames pass before it looks at the views. Requests pile up in
 * screen.asked until they are answered, so tests empty or filter it before they count. Screen and
 * account are made anew for each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PanelCloud } from '#city/clouds/panelCloud';
import { heroNamed } from '#content/tables/cast';
import type { List } from '#engine/lists/list';
import { Label } from '#engine/text/label';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getServerTime } from '#framework/time/serverTime';
import { modelManagers } from '#hero/fakeHeroes';
import { PanelAlertReward } from '#items/rewards/panelAlertReward';
import { ToastReward } from '#items/rewards/toastReward';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { Title } from '#progress/title/title';
import { readyAccounts } from '#server/accounts/ready';
import type { View } from '#ui/view';
import { TabChapelCallUp } from './callUp/tabChapelCallUp.ts';
import { WidgetChapelCallUpItem } from './callUp/widgetChapelCallUpItem.ts';
import { InteriorManger } from './interiorManger.ts';
import { PanelChapel } from './panelChapel.ts';
import { ownId } from './visits/encounters.ts';
import { PanelChapelLookEvent1 } from './visits/panelChapelLookEvent1.ts';
import { PanelChapelLookEvent2 } from './visits/panelChapelLookEvent2.ts';
import { PanelChapelLookEvent3 } from './visits/panelChapelLookEvent3.ts';
import { TabChapelLook } from './visits/tabChapelLook.ts';
import './visits/widgetChapelLookIcon.ts';
import { WidgetChapelLookItem } from './visits/widgetChapelLookItem.ts';

const HOUR = 3_600_000;
const [GANNING, HUANGGAI] = ['ganning', 'huanggai'].map((figure) => heroNamed(figure));

let screen: FakeScreen;
beforeEach(async () => {
  const { document } = readyAccounts(Date.now()).midway;
  const managers = { ...modelManagers, 'title.Title': Title, 'interior.InteriorManger': InteriorManger };
  // Office 12 lies above the 7 at which visits begin, and lets the tests reach the call buttons of
  // their captives.
  screen = await FakeScreen.open({ ...document, title: 12 }, managers);
});
afterEach(() => screen.close());

/**
 * Gives the first open view of the class, or undefined when there is none; the tests use both
 * outcomes.
 */
const viewOf = <V extends View>(View: abstract new (...args: never[]) => V) =>
  [...director.scene.findViews(View as never)][0] as unknown as V | undefined;

function openPage<P>(tab: number, Page: new () => P): P {
  const { viewStack } = screen.push(new PanelChapel(tab));
  // The content is checked against the class, so a wrong tab number fails here with the page's
  // name and not later at some absent button.
  const page = viewStack.contentOf(viewStack.selectedIndex);
  if (!(page instanceof Page)) throw new Error(`${Page.name} has not opened`);
  return page;
}

/**
 * These are the rows the list has really built, which can be fewer than its data.
 */
function rowsOf<R>({ lsContent }: { lsContent: List }, Row: new () => R): R[] {
  return lsContent.rows.filter((row) => row instanceof Row) as R[];
}

function captives(...cids: number[]): WidgetChapelCallUpItem[] {
  const { upSd } = kuser.interiorManger;
  const now = getServerTime();
  // Set directly, past the server's list and its sorting. Each id is one millisecond below the one
  // before, so the keys differ and the order is that of a list sorted by id.
  upSd.value = cids.map((cid, i) => ({ id: now + 9 * HOUR - i, cid, cdata: { quality: 5 } as never }));
  const page = openPage(1, TabChapelCallUp);
  // Opening the page sends requests of its own, which must not count in the tests.
  screen.asked = [];
  return rowsOf(page, WidgetChapelCallUpItem);
}

test('two taps ask a captive once; who refuses rests, and can still be asked on and on', () => {
  const [first, second] = captives(GANNING, HUANGGAI);
  screen.tap(first.btnCall);
  screen.tap(first.btnCall);
  // An empty reward without a code is a refusal: the captive gets a cdTime, and his call button is
  // off while the other captive's stays on. The second tap has left no request behind.
  expect(screen.answer({ reward: [] })).toEqual([route.poachHero, { key: first.data?.id, onekey: 0 }]);
  expect(screen.asked).toEqual([]);
  expect([first, second].map(({ btnCall, btnCallAll }) => [btnCall.enabled, btnCallAll.enabled])).toEqual([
    [false, true],
    [true, true],
  ]);
  // These frames outlast the rest, and the row's own tick has switched the button on again.
  screen.game.frames(300);
  expect(first.btnCall.enabled).toBe(true);

  screen.tap(first.btnCall);
  // An error code is no refusal. He might have come unheard, so the list is asked for again and no
  // rest begins.
  screen.answer({ code: 104 });
  expect(screen.asked.map(([route]) => route)).toEqual([route.queryPoachHero]);
});

test('who has come is not asked again while the new list is on its way', () => {
  const [row] = captives(GANNING);
  screen.tap(row.btnCall);
  // The reward marks him as hasCome, and capture makes the manager ask for a new list, which stays
  // unanswered here. Until it comes, the mark alone has to stop both buttons.
  screen.answer({ reward: [[GANNING, 1]], capture: [] });
  screen.tap(row.btnCallAll);
  screen.tap(row.btnCall);
  expect(screen.asked.map(([route]) => route)).not.toContain(route.poachHero);
});

test('what time has brought back can be spent, though the bag does not know of it', () => {
  const [first] = captives(GANNING);
  // The bag holds none, yet the tap goes straight to the server, because the price is compared
  // with upPrestige.dsCounter.
  expect(kuser.inventory.countItem(itemIds.ITEM_PERSTIGE)).toBe(0);
  screen.tap(first.btnCall);
  expect(screen.asked).toHaveLength(1);
});

test('thirty captives, left alone, lay nothing out, and draw only the texts that have changed', () => {
  const rows = captives(...Array.from({ length: 30 }, (_, i) => (i % 2 ? GANNING : HUANGGAI)));
  screen.game.frames(50); // somebody has stepped forward
  const layouts = vi.spyOn(screen.game.screen.stage.root, 'layOut');
  const texts = vi.spyOn(Label.prototype as unknown as { draw(): void }, 'draw');
  screen.game.frames(110);
  // Two ticks fall into these frames, and each changes one text per row, the time left. The button
  // gets the same text again, which must not cause a draw.
  expect([layouts.mock.calls.length, texts.mock.calls.length]).toEqual([0, 2 * rows.length]);
  // The list builds rows for what can be seen, not for all thirty.
  expect(rows.length).toBeLessThan(10);
});

test('a visit shows what was met, and then what it has brought', () => {
  const page = openPage(2, TabChapelLook);
  screen.asked = [];
  const [{ btnFind }] = rowsOf(page, WidgetChapelLookItem);
  const reward = [[1, 500]];
  const notes = () => [...director.scene.findViews(ToastReward as never)].length;
  // Taps twice and expects one request, then lets at most 100 × 20 = 2000 frames pass until the
  // cloud has gone or a reward shows.
  const visit = (reply: object) => {
    screen.tap(btnFind);
    screen.tap(btnFind);
    expect(screen.asked).toHaveLength(1);
    screen.answer({ reward, ...reply });
    for (let i = 0; i < 100 && viewOf(PanelCloud) && !notes(); i++) screen.game.frames(20);
  };

  visit({ evtId: 101 });
  const story = viewOf(PanelChapelLookEvent3);
  // The reward waits while the story is open and comes once it is closed.
  expect([!!story, notes()]).toEqual([true, 0]);
  story?.close();
  screen.game.settle();
  expect(notes()).toBeGreaterThan(0);
  // Lets the toasts go: one left over would end the waiting loop of the next visit too early and
  // be counted as its own.
  screen.game.frames(300);

  visit({ result: { evts: { 7: { ts: getServerTime() + HOUR, id: 303, uids: {} } } } });
  viewOf(PanelChapelLookEvent1)?.close();
  screen.game.settle();
  // An encounter that stays in evts opens another panel, and the list of visits is asked for
  // afterwards.
  expect([notes() > 0, screen.asked.at(-1)?.[0]]).toEqual([true, route.visitQuery]);
  screen.asked = [];
  screen.game.frames(300);

  visit({}); // nothing to tell
  expect([viewOf(PanelChapelLookEvent3), notes() > 0]).toEqual([undefined, true]);
});

// The waits are frames: 700 let the light run to its end, after 30 the panel is closed by hand,
// and index 9 needs none. The panel is gone in every case, but its own reward panel opens only for
// an index it knows.
test.each([
  { name: 'the light ends', index: 2, wait: 700, own: true },
  { name: 'nobody waits for the light', index: 2, wait: 30, own: true },
  // the reward stays in the reply, and is shown as any other
  { name: 'there is no such thing', index: 9, wait: 0, own: false },
])('a bargain shows what it has brought when $name', ({ index, wait, own }) => {
  const panel = screen.push(new PanelChapelLookEvent1(303, 7));
  screen.tap(panel.btnBuy);
  screen.tap(panel.btnBuy);
  expect(screen.answer({ index, reward: [[1, 500]] })).toEqual([route.visitOp, { id: 7 }]);
  expect(screen.asked).toEqual([]);
  screen.game.frames(wait);
  if (wait === 30) panel.close();
  screen.game.settle();
  expect([panel.destroyed, !!viewOf(PanelAlertReward)]).toEqual([true, own]);
});

test('who has called for help sees the others come, and the box open', () => {
  const box = { id: 104, ts: getServerTime() + HOUR };
  const panel = screen.push(new PanelChapelLookEvent2(104, ownId(), 3));
  // Answers the oldest visitQuery with these helpers and gives the number of places taken. Without
  // uids the event is missing from the reply, which means that it is over.
  const seen = (uids?: object) => {
    screen.asked = screen.asked.filter(([asked]) => asked === route.visitQuery); // his settings are stored as well
    screen.answer({ result: { evts: uids ? { 3: { ...box, uids } } : {}, count: 0 } });
    return panel.players.filter(Boolean).length;
  };
  // The caller takes a place himself, though uids is empty.
  expect(seen({})).toBe(1);
  screen.game.frames(150);
  // Before anyone is invited, the panel does not ask again by itself; after the invitation it
  // does.
  expect(screen.asked).toEqual([]);

  screen.tap(panel.btnInvite);
  screen.answer();
  screen.game.frames(110);
  expect(seen({ 9: 1 })).toBe(2);
  screen.game.frames(110);
  // Takes away the toasts shown so far, so that the last check sees just those that come with the
  // end of the event.
  screen.toasts();
  seen();
  for (let i = 0; i < 100 && !panel.destroyed; i++) screen.game.frames(20);
  expect([panel.destroyed, screen.toasts()]).toEqual([true, []]);
});

test('the arrows go on from where a finger has left the strip', () => {
  const page = openPage(2, TabChapelLook);
  const thing = { id: 104, ts: getServerTime() + HOUR };
  const evts = Object.fromEntries(Array.from({ length: 9 }, (_, i) => [i + 1, thing]));
  // Opening the page asks for other things first, and answer() takes the oldest request.
  while (screen.asked[0][0] !== route.visitQuery) screen.asked.shift();
  screen.answer({ result: { evts, count: 0 } });
  // Moves the strip as a finger would. One tap then adds 120 to these 240; counted from the start
  // of the strip it would end at 120.
  page.slThing.scrollH = 240;
  screen.game.settle();
  screen.tap(page.btnRight);
  screen.game.frames(60);
  expect(page.slThing.scrollH).toBe(360);
});
