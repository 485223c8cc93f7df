/*
 * Drives the panels for choosing several heroes through a fake screen, by taps as a player would
 * make them. Before each test a screen opens on a fresh copy of a ready account, and four of its
 * hero records are made single and unlocked. `open` pushes a panel and stores its answer in the
 * shared `chosen`, which `confirm` reads after the game has settled.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Box } from '#engine/display/box';
import type { Collection } from '#engine/lists/collection';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import type { HeroRecord, Listed } from '#items/records';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { modelManagers } from '../fakeHeroes.ts';
import { Purpose } from './grown.ts';
import { PanelReborn } from './panelReborn.ts';
import { PanelSelectMutil, SelectType } from './panelSelectMutil.ts';
import { WidgetHeroSelect, WidgetItemSelect } from './severalCells.ts';
import type { SeveralPicker } from './severalPicker.ts';

let screen: FakeScreen;
let heroes: Listed<HeroRecord>[];

beforeEach(async () => {
  screen = await FakeScreen.open(structuredClone(readyAccounts(Date.now()).midway.document), modelManagers);
  heroes = kuser.inventory.itemHeroList.value.slice(0, 4);
  for (const hero of heroes) Object.assign(hero, { cnt: 1, isLock: false });
});
afterEach(() => screen.close());

const COLUMNS = 5;
let chosen: unknown;

/**
 * `chosen` is emptied first, so that undefined afterwards means that no value came back.
 */
function open(need: number, before: string[] = [], taken?: Record<string, number>) {
  chosen = undefined;
  const panel = new PanelSelectMutil(SelectType.hero, heroes, need, before, taken);
  panel.setRetCall((sids: unknown) => {
    chosen = sids;
  });
  return screen.push(panel);
}
/**
 * The empty cells stand behind the units, so a position in this list is also the index of the
 * cell.
 */
const sidsOf = ({ showDatas }: PanelSelectMutil) => showDatas.flatMap((unit) => unit?.sid ?? []);
const tapCell = (panel: PanelSelectMutil, index: number) => screen.tap(panel.lsItem.rendererAt(index) as Box);
function confirm(panel: PanelSelectMutil): unknown {
  screen.tap(panel.btnConfirm);
  screen.game.settle();
  return chosen;
}

// The third tap is refused and the list's own mark is taken back, hence [0, 1]. After the filter
// has come and gone the marks are drawn anew from the counts by sid. Freeing cell 0 then makes
// room for cell 2.
test('as many as are needed can be chosen, also those whom the filter hides', () => {
  const panel = open(2);
  const [first, second, third] = sidsOf(panel);
  for (const index of [0, 1, 2]) tapCell(panel, index);
  expect([screen.toasts(), panel.lsItem.selectedIndices]).toEqual([['22011 2'], [0, 1]]);
  panel.widgetFilter.onSelectHeroType(4);
  panel.widgetFilter.onSelectHeroType(0);
  expect(panel.lsItem.selectedIndices).toEqual([0, 1]);
  tapCell(panel, 0);
  tapCell(panel, 2);
  expect(new Set(confirm(panel) as string[])).toEqual(new Set([second, third]));
  // With equal sids the sets above would prove nothing.
  expect(first).not.toBe(second);
});

// Of three units one is chosen and one taken, which leaves 3 - 2 = 1 free; with the chosen one in
// front that makes two cells. The second hero has one unit, which is taken, so he has none.
test('each unit has a cell; the former choice comes first, and what others have taken is not there', () => {
  heroes[0].cnt = 3;
  const { sid } = heroes[0];
  const panel = open(2, [sid], { [sid]: 1, [heroes[1].sid]: 1 });
  const sids = sidsOf(panel);
  expect([sids[0], sids.filter((one) => one === sid).length, sids.includes(heroes[1].sid)]).toEqual([sid, 2, false]);
  expect([panel.lsItem.selectedIndices, (panel.lsSelect.data as Collection).items]).toMatchObject([
    [0],
    [{ sid }, null],
  ]);
  expect(confirm(panel)).toEqual([sid]);
});

test('nobody pays with a locked hero, and closing chooses nothing', () => {
  heroes[0].isLock = true;
  const panel = open(1);
  // It can be set after the panel is open, because `refuses` reads it at each tap.
  panel.selectAsCost = true;
  tapCell(panel, sidsOf(panel).indexOf(heroes[0].sid));
  expect([screen.toasts(), panel.lsItem.selectedIndices]).toEqual([['32250'], []]);
  screen.tap(panel.bnClose);
  screen.game.settle();
  expect(chosen).toBeUndefined();
});

test('heroes are still of the chosen faction when their tab is opened again', () => {
  const panel = screen.push(new PanelReborn([], SelectType.hero, Purpose.altar));
  const countries = () => panel.showDatas.flatMap((unit) => (unit ? (table.get('unit', unit.cid).country ?? 0) : []));
  const [country = 0] = countries();
  // With a single faction the filter would have nothing to hide, and the last check would pass by
  // itself.
  expect(new Set(countries()).size).toBeGreaterThan(1);
  panel.widgetFilter.onSelectHeroType(country);
  for (const tab of [1, 0]) panel.lsTab.tapItem(tab);
  expect(new Set(countries())).toEqual(new Set([country]));
});

test.each([
  { name: 'heroes who pay', make: () => new PanelSelectMutil(SelectType.hero, heroes, 2) },
  { name: 'heroes who begin anew', make: () => new PanelReborn() },
])('of a thousand $name only the cells in sight are made, and a tap draws only the chosen one', ({ make }) => {
  // One record of a thousand units is enough, as each unit gets a cell of its own.
  Object.assign(heroes[0], { cnt: 1000, level: 2 });
  const drawn = [WidgetItemSelect, WidgetHeroSelect].map((Cell) => vi.spyOn(Cell.prototype, 'dataChanged'));
  const { lsItem, scItem, showDatas } = screen.push<SeveralPicker>(make());
  expect(showDatas.length).toBeGreaterThanOrEqual(1000);
  const cells = lsItem.rows as Box[];
  const top = cells[0].y;
  // The height in sight, in the list's own scale and without the space above the first row, is
  // divided by the distance of two rows and rounded up. With 450 left and rows 100 apart that is 5
  // rows, so 25 cells.
  const inSight = COLUMNS * Math.ceil((scItem.height / lsItem.scaleY - top) / (cells[COLUMNS].y - top));
  const before = drawn.map(({ mock }) => mock.calls.length);
  expect([cells.length, before[0]]).toEqual([inSight, inSight]);
  screen.tap(cells[0]);
  // The tapped candidate is not drawn again. In the row of chosen ones a single empty place gives
  // way to the hero, so one cell is drawn.
  expect(drawn.map(({ mock }, i) => mock.calls.length - before[i])).toEqual([0, 1]);
  expect(lsItem.selectedIndices).toEqual([0]);
});
