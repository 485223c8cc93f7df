/*
 * Tests the bag on a fake screen: what the cells hold, what taps ask of the server, and what late
 * answers do. Before each test the screen opens with a fresh copy of one small inventory. A test
 * then pushes a panel, taps cells and buttons, feeds changed records in through kuser.remote, and
 * calls screen.answer, which delivers the reply and returns the request it belongs to. Where a
 * record changes along with a request, receive comes before answer, so the reply's callback meets
 * the new data.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { equipId, heroId } from '#content/tables/ids';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { DataSource } from '#framework/values/dataSource';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { modelManagers } from '../fakeHeroes.ts';
import { InventoryPage } from './pages.ts';
import { PanelInventory } from './panelInventory.ts';

const PURSE = 800001;
const SCROLL = 800002;
/** five rows of five on the screen of tests */
const CELLS_IN_SIGHT = 25;

/**
 * A heroSid of '-1' means that nobody wears the piece.
 */
const piece = (slot: number, heroSid = '-1') => ({
  ...{ cid: equipId(5, 1, slot), cnt: 1, heroSid },
  ...{ enhanceLevel: 0, refineLevel: 0, breachLv: 0 },
});
const hero = (index: number) => ({
  ...{ cid: heroId(index), cnt: 1, level: 1, exp: 0, star: 0, awakenLv: 0, isLock: false },
  ...{ skills: {}, armors: {}, gem: {}, treasure: {} },
});
/**
 * The keys are the sids. Piece 5 is worn by hero 3 and piece 6 by nobody, which the test of hidden
 * pieces needs.
 */
const inventory = {
  1: { cid: PURSE, cnt: 250 },
  2: { cid: SCROLL, cnt: 1 },
  3: hero(0),
  4: hero(1),
  5: piece(1, '3'),
  6: piece(2),
};

let screen: FakeScreen;
beforeEach(async () => {
  // Cloned, so that what one test changes does not reach the next.
  screen = await FakeScreen.open({ level: 20, inventory: structuredClone(inventory) }, modelManagers);
});
afterEach(() => screen.close());

const open = (page?: InventoryPage) => screen.push(new PanelInventory(page));
/**
 * Drops the empty cells: a null becomes an empty array, which flatMap leaves out.
 */
const shown = ({ lsItem }: PanelInventory) =>
  (lsItem.data as ({ sid: string; cid: number; cnt: number } | null)[]).flatMap((thing) => thing ?? []);

test('large stacks fill several cells, which act on one record: fifty at once, and once for two taps', () => {
  const panel = open();
  expect(panel.lsItem.data).toHaveLength(35);
  // The purse of 250 splits into 99, 99 and 52, all with sid '1'.
  expect(shown(panel).map(({ sid, cnt }) => [sid, cnt])).toEqual([
    ['1', 99],
    ['1', 99],
    ['1', 52],
    ['2', 1],
  ]);
  // The cell with the 52 left over; the request must still name the whole record.
  panel.lsItem.tapItem(2);
  screen.tap(panel.widgetDetail.btnBottom);
  screen.tap(panel.widgetDetail.btnBottom);
  expect(screen.answer()).toEqual([route.useItem, { sid: '1', count: 50 }]);
  // The second tap came while the first was unanswered, so it left no request.
  expect(screen.asked).toEqual([]);
});

test('a page is as long as what belongs there', () => {
  // These fill 35 cells and the scroll takes a 36th, which rounds up to 8 rows of 5.
  kuser.remote.receive({ 'inventory.1.cnt': 35 * 99 });
  expect(open().lsItem.data).toHaveLength(40);
});

test('the last one of a thing gives way to the first cell', () => {
  const panel = open();
  panel.lsItem.tapItem(3);
  screen.tap(panel.widgetDetail.btnTop);
  // The last scroll goes, so the sid that was selected is in no cell any more.
  kuser.remote.receive({ 'inventory.2': null });
  screen.answer();
  expect([panel.lsItem.selectedIndex, panel.widgetDetail.selected?.sid]).toEqual([0, '1']);
});

test('an answer that comes late changes neither another page nor a bag that has closed', () => {
  const panel = open();
  const useLast = () => {
    panel.lsItem.tapItem(3);
    screen.tap(panel.widgetDetail.btnTop);
  };
  useLast();
  screen.tap(panel.tabHero);
  // A hero is selected when the answer for the scroll arrives; since the sids differ, the
  // selection must not jump to the first cell.
  panel.lsItem.tapItem(1);
  kuser.remote.receive({ 'inventory.2': null });
  screen.answer();
  expect(panel.lsItem.selectedIndex).toBe(1);
  // The scroll comes back for the second case, in which the bag closes before the answer.
  kuser.remote.receive({ 'inventory.2': inventory[2] });
  screen.tap(panel.tabItem);
  useLast();
  panel.close();
  screen.game.settle();
  kuser.remote.receive({ 'inventory.2': null });
  expect(() => screen.answer()).not.toThrow();
});

test('a bag of a thousand things has no more cells than are in sight, and keeps them', () => {
  // Sids start at 100, clear of the six above, and the slots run from 1 to 6 in turn.
  const pieces = Array.from({ length: 1000 }, (_, i) => [`inventory.${100 + i}`, piece(1 + (i % 6))]);
  kuser.remote.receive(Object.fromEntries(pieces));
  const panel = open(InventoryPage.armor);
  // The thousand new pieces and the two from the start.
  expect(shown(panel)).toHaveLength(1002);
  const cells = new Set(panel.lsItem.rows);
  expect(cells.size).toBe(CELLS_IN_SIGHT);
  kuser.remote.receive({ 'inventory.100.cnt': 2, 'inventory.1.cnt': 3 });
  screen.game.frames(2);
  // A cell outside the first set would mean that the change had built new ones instead of filling
  // the old.
  expect(panel.lsItem.rows.filter((cell) => !cells.has(cell))).toEqual([]);
});

test('what heroes wear is hidden on request', () => {
  const panel = open(InventoryPage.armor);
  expect(shown(panel).map(({ sid }) => sid)).toEqual(['5', '6']);
  screen.tap(panel.widgetDetail.gpShowWear);
  expect(shown(panel).map(({ sid }) => sid)).toEqual(['6']);
  // The hidden piece leaves the length of the page unchanged.
  expect(panel.lsItem.data).toHaveLength(35);
  // Now the one piece left is hidden and the page looks empty, yet the toggle must still take a
  // tap.
  kuser.remote.receive({ 'inventory.6': null });
  screen.tap(panel.widgetDetail.gpShowWear);
  expect(shown(panel).map(({ sid }) => sid)).toEqual(['5']);
});

test('a hero is locked, whatever page is shown when the answer comes', () => {
  const panel = open(InventoryPage.hero);
  // The sids are read from the page, since its sorting decides who comes first.
  const [first, second] = shown(panel).map(({ sid }) => sid);
  panel.lsItem.tapItem(1);
  screen.tap(panel.widgetDetail.bnLock);
  kuser.remote.receive({ [`inventory.${second}.isLock`]: true });
  expect(screen.answer()).toEqual([route.heroLock, { opt: 1, sid: second }]);
  expect(panel.widgetDetail.selected).toMatchObject({ sid: second, isLock: true });

  panel.lsItem.tapItem(0);
  screen.tap(panel.widgetDetail.bnLock);
  // The page changes before the answer, which must not put heroes among the armour.
  screen.tap(panel.tabArmor);
  expect(screen.answer()).toEqual([route.heroLock, { opt: 1, sid: first }]);
  expect(shown(panel).map(({ sid }) => sid)).toEqual(['5', '6']);
});

test('a faction shows its own heroes, and the first of them beside the cells', () => {
  const panel = open(InventoryPage.hero);
  const [first, second] = shown(panel);
  const { country = 0 } = table.get('unit', second.cid);
  // Moves the first hero to another country than the second's, so that the filter leaves the
  // second alone.
  changeRow('unit', first.cid, { country: country === 1 ? 2 : 1 });
  panel.widgetFilter.onSelectHeroType(country);
  expect(shown(panel).map(({ sid }) => sid)).toEqual([second.sid]);
  expect([panel.lsItem.selectedIndex, panel.widgetDetail.selected?.sid]).toEqual([0, second.sid]);
});

test('a locked page stays shut', () => {
  kuser.open.runic = new DataSource(false);
  const panel = open();
  screen.tap(panel.tabRunic);
  expect(panel.widgetDetail.page).toBe(InventoryPage.item);
});
