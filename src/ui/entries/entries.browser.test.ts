/*
 * Puts strips of buttons on a test stage and uses them as a player would: rows go into a fake
 * table, a fake player supplies the flags and values, setEntry or setEntrys builds the buttons,
 * and taps and frames drive them. The fake player and the table have to be there before a strip is
 * built, because rows and sources are looked up while building. After each test nothing may be
 * left alive.
 */
import { Texture } from 'pixi.js';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Box } from '#engine/display/box';
import { Group } from '#engine/display/group';
import { findTexture } from '#engine/display/image';
import { describeLive, watchLive } from '#engine/live';
import { addTheme, clearTheme } from '#engine/skins/theme';
import { TestStage } from '#engine/testStage';
import { addEventListener, clearEventListener, dispatchEvent } from '#framework/events';
import { replaceTable } from '#framework/fakeTables';
import { loginSteps } from '#framework/loginSteps';
import { getServerTime } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { fakePlayer } from '../fakePlayer.ts';
import { getPlugin } from '../plugins/plugin.ts';
import { Redot } from '../plugins/redot.ts';
import type { BtnScale } from '../widgets/btnScale.ts';
import type { EntryButton } from './bindEntry.ts';
import type { EntryRow } from './entryRow.ts';
import { findEntry, setEntry, setEntrys } from './setEntry.ts';

let screen: TestStage;

beforeAll(async () => {
  screen = await TestStage.open();
  // Pictures are answered at once with a white texture, so no test waits for files.
  findTexture.fill((_, done) => done(Texture.WHITE));
  // The fixed size gives the buttons an area that the taps at (10, 10) can hit.
  const icon = { tag: 'image', id: 'iconDisplay', props: { width: 30, height: 30 } };
  const words = { tag: 'label', id: 'lbText' };
  const bubble = { tag: 'skin', props: { width: 100, height: 50 }, children: [words] };
  addTheme({ skins: { BtnScale: { tag: 'skin', children: [icon] }, WidgetEntryHover: bubble } });
});
afterAll(() => {
  screen.close();
  findTexture.fill();
  clearTheme();
});

beforeEach(() => watchLive(true));
afterEach(() => {
  // A copy is walked, because destroying a child takes it out of the list.
  for (const child of [...screen.stage.root.children]) child.destroy({ children: true });
  clearEventListener();
  // Stops and forgets the shared lists. They are kept by group name, so the next test would
  // otherwise get the list of this one for its group "a".
  dispatchEvent(loginSteps.BEGIN);
  // Comes last: buttons, listeners and lists must have been let go before the count means
  // anything.
  expect(describeLive()).toEqual([]);
  watchLive(false);
});

/**
 * Ids count from 1 and orders from 0, so both give the same sequence unless the given row
 * overrides them.
 */
const rows = (count: number, row: Partial<EntryRow> = {}): EntryRow[] =>
  Array.from({ length: count }, (_, i) => ({ id: i + 1, order: i, icon: 'any', ...row }));

function bind(groups: Record<string, EntryRow[]>): void {
  const byId = (rows: EntryRow[]) => Object.fromEntries(rows.map((row) => [row.id, row]));
  replaceTable('entry', Object.fromEntries(Object.entries(groups).map(([name, rows]) => [name, byId(rows)])));
}

const strip = (): Group => screen.stage.root.addChild(Object.assign(new Group(), { flow: 'row' }));
const buttons = (strip: Box) => strip.children as EntryButton[];
const ids = (strip: Box) => buttons(strip).map(({ ord }) => ord);

// What exceeds seven moves to the next strip, behind that strip's own first seven. With 10 and 8
// rows the second strip shows its own 1 to 7, then 8, 9 and 10 of the first group, then its own 8,
// since no further strip could take that one.
test.each<[own: number, next: number, first: number[], second: number[]]>([
  [9, 3, [1, 2, 3, 4, 5, 6, 7], [1, 2, 3, 8, 9]],
  [10, 8, [1, 2, 3, 4, 5, 6, 7], [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 8]],
  [2, 1, [1, 2], [1]],
])('%i and %i buttons in strips of seven', (own, next, first, second) => {
  fakePlayer({});
  bind({ a: rows(own), b: rows(next) });
  const strips = [strip(), strip()] as (Group & { __dic?: object })[];
  setEntrys(strips, ['a', 'b'], 7);
  expect(strips.map(ids)).toEqual([first, second]);
  // The dictionary of a strip counts the buttons of its own group, wherever they stand: 9 and 3,
  // though 7 and 5 are shown.
  expect(strips.map(({ __dic = {} }) => Object.keys(__dic).length)).toEqual([own, next]);
});

test('strips of which one group is missing stay as they are', () => {
  fakePlayer({});
  bind({ a: rows(2) });
  const strips = [strip(), strip()];
  setEntrys(strips, ['a', 'gone'], 7);
  // The first group exists and still gets no buttons: it is all of the groups or none.
  expect(strips.map(ids)).toEqual([[], []]);
});

test('a tap raises the event of the row, or does what the strip says', () => {
  fakePlayer({});
  bind({ a: rows(1, { event: 'openIt', args: [7, 'x'] }) });
  const heard = vi.fn();
  addEventListener('openIt', heard);
  setEntry(strip(), 'a');
  screen.tap(10, 10);
  expect(heard.mock.calls).toEqual([[7, 'x']]);
  // The first strip has to go, or it would lie at the same place as the second.
  screen.stage.root.removeChildren();
  const onTap = vi.fn();
  setEntry(strip(), 'a', onTap);
  screen.tap(10, 10);
  // The event count stays at 1, so the strip's own action replaced the event and was not added to
  // it.
  expect([onTap.mock.calls[0][0].id, heard.mock.calls.length]).toEqual([1, 1]);
});

test('a tap on what a button says is one on the button', () => {
  const hint = new DataSource('有宝箱可开');
  fakePlayer({}, { hover: { hint } });
  bind({ a: rows(1, { event: 'openIt', hover: 'hint', hoverOff: [200, 200] }) });
  const heard = vi.fn();
  addEventListener('openIt', heard);
  const top = strip();
  setEntry(top, 'a');
  screen.frames(2);
  const [{ width, height }] = buttons(top);
  // An offset of 200 both ways puts the bubble well away from the 30 by 30 icon, so this tap can
  // only reach the button through the bubble.
  screen.tap(width / 2 + 200, height / 2 + 200);
  expect(heard).toHaveBeenCalledOnce();
});

test('a button may take itself away', () => {
  const shop = new DataSource(true);
  fakePlayer({}, { open: { shop } });
  bind({ a: rows(2, { open: 'shop' }) });
  const top = strip();
  setEntry(top, 'a', () => {
    // Closing the flag removes both buttons, including the one whose tap is still being handled.
    shop.value = false;
  });
  const [button] = buttons(top);
  // The button is named after its flag, and the search finds the numeric id 2 by the text "2".
  expect([button.name, findEntry(top, 'id', '2')?.ord]).toEqual(['shop', 2]);
  screen.tap(10, 10);
  screen.frames(10);
  expect([ids(top), button.destroyed]).toEqual([[], true]);
});

test('a red dot waits for the level of the player and for a stage', () => {
  const news = new DataSource(3);
  const player = fakePlayer({ level: 9 }, { redot: { news } });
  const passStage1 = new DataSource(4);
  // Has to precede setEntry: the source of the stage is picked when the button is bound.
  Object.assign(player, { stageManager: { passStage1 } });
  bind({ a: rows(1, { redot: 'news', redotLevel: 10, redotStage: 5, redType: Redot.TYPE_DOT_NUM }) });
  const top = strip();
  setEntry(top, 'a');
  const dot = getPlugin(buttons(top)[0], Redot);
  const values = [
    () => {},
    () => player.remote.apply({ level: 10 }),
    () => Object.assign(passStage1, { value: 5 }),
    () => Object.assign(news, { value: 8 }),
  ].map((change) => {
    change();
    return dot?.value;
  });
  // Level 9 with stage 4 fails both limits, level 10 only the first of them no longer, and stage 5
  // lets the waiting 3 through; from then on the dot follows its source.
  expect(values).toEqual([0, 0, 3, 8]);
});

test('of several pictures the flag chooses one', () => {
  const stage = new DataSource<number | boolean>(2);
  fakePlayer({}, { open: { stage } });
  bind({ a: rows(1, { icon: ['young', 'old'], open: 'stage' }) });
  const top = strip();
  setEntry(top, 'a');
  const shown = () => (buttons(top)[0] as unknown as BtnScale).icon;
  // The flag counts from 1, so 2 takes the second picture; true counts as 1 and takes the first.
  expect(shown()).toBe('old_png');
  stage.value = true;
  expect(shown()).toBe('young_png');
});

test('forty buttons at rest cost nothing, and a countdown one line of text a second', () => {
  const count = new DataSource(7);
  const end = new DataSource(getServerTime() + 100_000);
  fakePlayer({}, { redot: { count }, hover: {}, timer: { end } });
  const plain = rows(40, { redot: 'count', redType: Redot.TYPE_DOT_NUM });
  // Only the fortieth button has a countdown, so the text drawn below is its alone.
  bind({ a: plain.map((row) => (row.id === 40 ? { ...row, btnEff: { type: 'timer3', src: 'end' } } : row)) });
  setEntry(strip(), 'a');
  // Spying on the prototypes catches every box and every canvas, whichever button they belong to.
  const layouts = vi.spyOn(Box.prototype, 'layOut');
  const texts = vi.spyOn(CanvasRenderingContext2D.prototype, 'fillText');
  const pass = (seconds: number) => {
    layouts.mockClear();
    texts.mockClear();
    // Fifty frames make one second.
    screen.frames(seconds * 50);
    return [layouts.mock.calls.length, texts.mock.calls.length];
  };
  pass(2); // the countdown appears
  // Five seconds redraw the text five times, and the new digits cause no layout.
  expect(pass(5)).toEqual([0, 5]);
  end.value = 0;
  // The end of the countdown may itself cost layout and drawing, so this second is left out of the
  // measurement.
  pass(1);
  expect(pass(5)).toEqual([0, 0]);
  layouts.mockRestore();
  texts.mockRestore();
});
