/*
 * Runs lists on a real stage and compares which rows exist, where they stand and what they were
 * told. Rows write each new item and each entering or leaving of the stage to one shared record,
 * so the order of events can be checked too. A test builds its list alone or inside a scroller,
 * lets a frame pass so that the rows are laid out, then changes data, position or selection and
 * looks again. Many tests empty the record just before the step they care about. After each test
 * the stage is cleared, and nothing may be left alive.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Box, layOutAll } from '../display/box.ts';
import { describeLive, watchLive } from '../live.ts';
import { TestStage } from '../testStage.ts';
import { Collection } from './collection.ts';
import { ItemRenderer } from './itemRenderer.ts';
import { type ItemTap, List } from './list.ts';
import { Scroller } from './scroller.ts';

let screen: TestStage;
/** what the rows did, in order */
const heard: string[] = [];

beforeAll(async () => {
  screen = await TestStage.open();
});
afterAll(() => screen.close());
beforeEach(() => {
  heard.length = 0;
  watchLive(true);
});
afterEach(() => {
  // Goes through a copy, because destroying a child takes it out of the array that is being
  // walked.
  for (const child of [...screen.stage.root.children]) child.destroy({ children: true });
  // Counts for every test: a list that a test keeps off the stage must be destroyed by that test
  // itself.
  expect(describeLive()).toEqual([]);
  watchLive(false);
});

/** A row 40 high that can be 'selected'. */
class Row extends ItemRenderer<string | number> {
  declare mark: Box;
  constructor() {
    // The box is visible only in the state 'selected', so its visibility shows whether the row was
    // really marked.
    const mark = { tag: 'box', id: 'mark', only: ['selected'] };
    super({ tag: 'skin', props: { width: 100, height: 40 }, children: [mark] });
  }
  override dataChanged(): void {
    // Item 4 at place 4 gives '4=4', with ' off' while the row is not yet on the stage. No test
    // expects ' lost': a row has its parent before it gets its data.
    heard.push(`${this.itemIndex}=${this.data}${this.onStage ? '' : ' off'}${this.parent ? '' : ' lost'}`);
  }
  protected override enterStage(): void {
    heard.push(`+${this.data}`);
  }
  protected override leaveStage(): void {
    heard.push(`-${this.data}`);
  }
}

const numbers = (count: number): number[] => Array.from({ length: count }, (_, i) => i);

/**
 * The list stands directly on the stage, so all its rows exist; the frame puts them in place
 * before the test looks.
 */
function show(options: Partial<List>): List {
  const list = Object.assign(new List(), { itemRenderer: Row, ...options });
  screen.stage.root.addChild(list);
  screen.frames(1);
  return list;
}

/** The list in a window of 200 × 200. */
function scroll(options: Partial<List>): { list: List; scroller: Scroller } {
  const list = Object.assign(new List(), { itemRenderer: Row, ...options });
  const scroller = Object.assign(new Scroller(), { width: 200, height: 200 });
  scroller.addChild(list);
  screen.stage.root.addChild(scroller);
  screen.frames(1);
  return { list, scroller };
}

/**
 * In the order of the children, which the tests expect to be the order of the items.
 */
const shown = (list: List): unknown[] => list.children.map((row) => (row as ItemRenderer).data);
const places = (list: List): number[][] => list.children.map(({ x, y }) => [x, y]);

test('in a scroller only the rows in view exist; one that leaves it leaves the stage and comes back with another item', () => {
  const { list, scroller } = scroll({ data: numbers(1000), gap: 10 });
  expect(shown(list)).toEqual([0, 1, 2, 3]);
  // Each row takes 40 and a gap of 10, but no gap follows the last one: 49990 long, less the
  // window of 200.
  expect(scroller.endV).toBe(1000 * 50 - 10 - 200);
  expect(heard.slice(0, 2)).toEqual(['0=0 off', '+0']);
  const first = list.rendererAt(0);
  heard.length = 0;
  // The view is now 60 to 260. Row 0 ended at 40 and is free for item 4 at 200; item 5 at 250
  // needs one more renderer. Row 1 reaches to 90 and stays.
  scroller.scrollV = 60;
  screen.frames(1);
  expect(heard).toEqual(['-0', '4=4 off', '+4', '5=5 off', '+5']);
  expect(list.rendererAt(4)).toBe(first);
  expect([list.rendererAt(0), list.rendererAt(4)?.y]).toEqual([undefined, 200]);
  // Held at 49790, exactly where row 995 ends. A row that only touches the edge is not in view, so
  // 996 is the first.
  scroller.scrollV = 99999;
  screen.frames(1);
  expect(shown(list)).toEqual([996, 997, 998, 999]);
  expect(layOutAll()).toBe(0);
});

test('without a scroller, or with virtual off, every item has its row as soon as it is asked for', () => {
  const { list } = scroll({ data: numbers(30), virtual: false });
  expect(list.children.length).toBe(30);
  // Never comes to the stage: its rows have to be made by the question itself, without waiting for
  // a frame.
  const alone = Object.assign(new List(), { data: numbers(20), itemRenderer: Row, flow: 'tiles', columns: 7 });
  expect(alone.rendererAt(19)?.data).toBe(19);
  // 20 tiles in 7 columns make 3 lines of 40; in 10 columns they make 2.
  expect([alone.width, alone.height]).toEqual([700, 120]);
  alone.columns = 10;
  expect([alone.width, alone.height]).toEqual([1000, 80]);
  alone.destroy({ children: true });
});

test('tiles in a scroller break by its width, and stand where they would if all of them existed', () => {
  const { list, scroller } = scroll({ data: numbers(101), flow: 'tiles', justify: 'center' });
  // Two tiles of 100 fit into the width of 200, so 101 items need 51 lines.
  expect(scroller.endV).toBe(51 * 40 - 200);
  scroller.scrollV = 99999;
  screen.frames(1);
  // Item 100 is alone in its line and still starts at 0, under the first column, rather than being
  // centred by itself.
  expect([list.rendererAt(99)?.x, list.rendererAt(100)?.x, list.rendererAt(100)?.y]).toEqual([100, 0, 2000]);
  // In one column item 50 is at 50 × 40 = 2000. The view still starts at 1840, so that row is
  // among those that exist.
  list.columns = 1;
  screen.frames(1);
  expect(list.rendererAt(50)?.y).toBe(2000);
});

test('a change of the collection draws the rows that it concerns, and the selection goes with its item', () => {
  const items = new Collection(['a', 'b', 'c', 'd']);
  const list = show({ data: items });
  list.selectedIndex = 2;
  // Returns the shared record itself, not a copy: compare it before the next change empties it.
  const change = (make: () => void): string[] => {
    heard.length = 0;
    make();
    screen.frames(1);
    return heard;
  };
  expect(change(() => items.update('b'))).toEqual(['1=b']);
  expect(change(() => items.replaceAt(3, 'D'))).toEqual(['3=D']);
  expect(change(() => items.add('e'))).toEqual(['4=e off', '+e']);
  // The row at the end is given up, not the one that showed 'a'; the four that remain stay in
  // place and each takes the next item.
  expect(change(() => items.remove('a'))).toEqual(['-e', '0=b', '1=c', '2=D', '3=e']);
  // The mark was at 2; with one item gone before it, it moves to 1 and still means 'c'.
  expect([list.selectedIndex, list.selectedItem, list.rendererAt(1)?.selected]).toEqual([1, 'c', true]);
  expect(change(() => items.refresh())).toEqual(['0=b', '1=c', '2=D', '3=e']);
  items.items = ['x'];
  screen.frames(1);
  expect([shown(list), list.selectedIndex]).toEqual([['x'], -1]);
});

test('a list that returns to the stage draws its rows anew, with what changed meanwhile', () => {
  const items = new Collection(['a']);
  const list = show({ data: items });
  list.removeFromParent();
  // Off the stage the list must have let go of the collection, or the collection would keep it
  // alive.
  expect(describeLive()).toEqual([]); // the collection may live on
  items.add('b');
  heard.length = 0;
  screen.stage.root.addChild(list);
  screen.frames(1);
  // The old row enters before it is drawn again, hence no ' off'; the new one gets its item first
  // and then enters.
  expect(heard).toEqual(['+a', '0=a', '1=b off', '+b']);
});

test('a tap selects its row and tells the item; a handler can set the selection back, at once or later', () => {
  const list = show({ data: numbers(5) });
  const taps: unknown[] = [];
  let refuse = false;
  list.on('itemTap', ({ item, itemIndex, itemRenderer }: ItemTap) => {
    // Also notes the selection as the handler finds it: the tapped row is already selected when
    // the event comes.
    taps.push([item, itemIndex, itemRenderer === list.rendererAt(itemIndex), list.selectedIndex]);
    if (refuse) list.selectedIndex = 1;
  });
  const marked = (): unknown[] =>
    list.children.filter((row) => (row as Row).mark.visible).map((row) => (row as Row).data);
  screen.tap(50, 60);
  expect([taps, marked()]).toEqual([[[1, 1, true, 1]], [1]]);
  refuse = true;
  screen.tap(50, 100);
  // The handler saw 2 selected and set it back to 1; the mark must follow although the tap was
  // still being handled.
  expect([taps[1], marked()]).toEqual([[2, 2, true, 2], [1]]);
  refuse = false;
  screen.tap(50, 100);
  screen.frames(1);
  list.selectedIndex = 1;
  expect(marked()).toEqual([1]);
});

test('the row of an item that has just gone hears no tap', () => {
  const list = show({ data: numbers(3) });
  list.on('itemTap', ({ item }: ItemTap) => heard.push(`tap ${item}`));
  heard.length = 0;
  screen.press(50, 100);
  // Between press and lift item 2 disappears, but its row stands until the next frame. The list
  // compares the row's index with the number of items and ignores the tap.
  list.data = ['a'];
  screen.lift();
  screen.tap(50, 20);
  expect([heard.filter((line) => line.startsWith('tap')), list.selectedIndex]).toEqual([['tap a'], 0]);
});

test('several rows can be selected: the handler sees the new marks and can restore the old ones', () => {
  const list = show({ data: numbers(5), multiple: true });
  let accepted: readonly number[] = [];
  list.on('itemTap', () => {
    // The third tap makes [3, 0, 1], one too many, so the handler puts back [3, 0].
    if (list.selectedIndices.length > 2) list.selectedIndices = accepted;
    accepted = list.selectedIndices;
  });
  for (const y of [140, 20, 60]) screen.tap(50, y);
  expect([accepted, list.selectedIndex]).toEqual([[3, 0], 3]);
  // A second tap on row 3 takes its mark away and leaves [0]; the tap on row 1 then adds to that.
  screen.tap(50, 140);
  screen.tap(50, 60);
  expect(accepted).toEqual([0, 1]);
});

test('a tap inside a row is the row’s too, unless a list inside the row hears it', () => {
  class Outer extends ItemRenderer {
    readonly inner = new List();
    constructor() {
      super({ tag: 'skin', props: { width: 200, height: 100 } });
      const button = Object.assign(new Box(), { x: 120, width: 40, height: 40, touchEnabled: true });
      // The rows of the inner list are 100 wide, so the button at 120 is outside them but inside
      // the outer row.
      this.addChild(this.inner, button);
      this.inner.itemRenderer = Row;
    }
    override dataChanged(): void {
      this.inner.data = this.data as string[];
      this.inner.on('itemTap', ({ item }: ItemTap) => heard.push(`inner ${item}`));
    }
  }
  const list = show({ data: [['a', 'b']], itemRenderer: Outer });
  list.on('itemTap', ({ itemIndex }: ItemTap) => heard.push(`outer ${itemIndex}`));
  heard.length = 0;
  // Hits 'b' of the inner list. On the way up from the touched box the outer list meets a list
  // that has a listener for itemTap, and stops there.
  screen.tap(50, 60);
  screen.tap(140, 20);
  expect(heard).toEqual(['inner b', 'outer 0']);
});

test('items choose their renderers, whose lengths count before they have been seen', () => {
  class Tall extends ItemRenderer {
    constructor() {
      super({ tag: 'skin', props: { width: 100, height: 300 } });
    }
  }
  const rendererOf = (item: number): typeof Tall | typeof Row => (item % 10 ? Row : Tall);
  const { list, scroller } = scroll({ data: numbers(100), rendererOf });
  // One row of each kind tells the length of all the others: 3000 + 3600, less the window.
  expect(scroller.endV).toBe(10 * 300 + 90 * 40 - 200);
  // Ten items take 300 + 9 × 40 = 660, so item 50 starts at 3300 and ends at 3600. The view from
  // 3550 to 3750 holds its last part and items 51 to 54.
  scroller.scrollV = 5 * 660 + 250;
  screen.frames(1);
  expect(shown(list)).toEqual([50, 51, 52, 53, 54]);
  expect(list.rendererAt(50)?.y).toBe(5 * 660);
});

test('rows as long as their text: what is in view does not jump while those above it are met, and any row can be reached', () => {
  class Message extends ItemRenderer<number> {
    override dataChanged(): void {
      // From 30 to 150 high, and known only once the row has its data; until then the list has to
      // work with an estimate.
      this.height = 30 + (this.data % 7) * 20;
    }
  }
  const { list, scroller } = scroll({ data: numbers(200), itemRenderer: Message });
  // The lower edge as seen in the window. It stays comparable when the scroll position is
  // corrected for rows that turn out longer or shorter than estimated.
  const bottom = (index: number): number => {
    const row = list.rendererAt(index);
    return row ? row.y + row.height - scroller.scrollV : Number.NaN;
  };
  list.scrollToRow(199, 'end');
  screen.frames(1);
  expect(bottom(199)).toBe(200);
  expect(scroller.scrollV).toBe(scroller.endV);
  for (let i = 0; i < 100; i++) {
    const index = (list.children[1] as ItemRenderer).itemIndex;
    const before = bottom(index);
    scroller.scrollV -= 15;
    screen.frames(1);
    // Scrolling up by 15 must move a visible row down by exactly 15, whatever the newly met rows
    // above it measure.
    expect(bottom(index)).toBe(before + 15);
  }
  list.scrollToRow(50, 'center');
  screen.frames(1);
  const row = list.rendererAt(50) as ItemRenderer;
  // The middle of row 50 is at the middle of the window, 100 of 200.
  expect(row.y + row.height / 2 - scroller.scrollV).toBe(100);
  expect(places(list).every(([, y], i, all) => !i || y > all[i - 1][1])).toBe(true);
});

test('a row that fails is reported and leaves the others alone', () => {
  // The error is thrown again in a microtask. Holding that back keeps it from failing the run as
  // an uncaught error, and lets the test call it.
  const later = vi.spyOn(window, 'queueMicrotask').mockImplementation(() => undefined);
  class Bad extends Row {
    override dataChanged(): void {
      if (this.data === 1) throw new Error('no such item');
    }
  }
  const list = show({ data: numbers(3), itemRenderer: Bad });
  expect(later.mock.calls[0][0]).toThrow('no such item');
  later.mockRestore();
  // The failed row keeps its place and its length.
  expect(places(list).map(([, y]) => y)).toEqual([0, 40, 80]);
});

test('a late reply to a closed panel changes nothing', () => {
  const { list, scroller } = scroll({ data: new Collection(numbers(9)) });
  // Destroys the list along with the scroller; none of the calls below may throw, make a row or
  // leave the new collection observed.
  scroller.destroy({ children: true });
  heard.length = 0;
  list.data = new Collection([1]);
  list.selectedIndex = 0;
  list.scrollToRow(5);
  scroller.scrollV = 50;
  screen.frames(1);
  expect([list.rendererAt(0), heard]).toEqual([undefined, []]);
});
