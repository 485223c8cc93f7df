/*
 * Rewards are sent in as server replies or posted directly, and the tests then look at which
 * pop-ups and notes stand in the scene. A new fake screen is opened before each test and closed
 * after it. Helpers let the game settle before anything is counted, while tests of short-lived
 * notes and flights step through single frames. The later tests cover rewards held back by
 * keepReward until a view is done with them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { nameClass } from '#engine/registry';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { sound } from '#framework/sound';
import { network } from '#net/network';
import type { ReplyRoad } from '#net/requests/replyRoad';
import { FakeScreen } from '#player/fakeScreen';
import { FakeBase } from '#ui/fakeGame';
import { PanelAlert } from '#ui/messages/alert';
import type { ItemCount } from '#ui/rows/items';
import { HoverItem, openHeroDetail } from '#ui/tooltips/hoverItem';
import { View } from '#ui/view';
import { Inventory } from '../bag/inventory.ts';
import { WidgetItemExReward3 } from '../cells/namedCells.ts';
import { IrWonThing } from './irWonThing.ts';
import { keepReward } from './keepReward.ts';
import { PanelAlertReward } from './panelAlertReward.ts';
import { postReward, postReward2 } from './postReward.ts';
import { ToastReward, ToastReward2 } from './toastReward.ts';

const { ITEM_GOLD, ITEM_DIAMOND, ITEM_USER_EXP } = itemIds;
/**
 * It stacks up to 99: 100 of it are shown as 99 and 1.
 */
const PURSE = 800001;
/**
 * An id that is expected to drop out of a reward without a trace.
 */
const NOTHING = 999_999;

let screen: FakeScreen;
beforeEach(async () => {
  screen = await FakeScreen.open({}, { 'inventory.Inventory': Inventory });
});
afterEach(() => {
  // The tap test puts its own answer into openHeroDetail; emptied here, it does not reach the next
  // test.
  openHeroDetail.fill();
  screen.close();
});

/**
 * The fields are copied, so that whatever is taken out of the reply on its way leaves the test's
 * own object as it was.
 */
const push = (fields: object) => {
  (Reflect.get(network, 'road') as ReplyRoad).travel({ ...fields });
  screen.game.settle();
};
const panels = () => director.scene.findViews(PanelAlertReward);
const notes = (cls = ToastReward) => director.scene.findViews(cls).map(({ cid, cnt }) => [cid, cnt]);

/** So many things, in the order in which they are shown. */
function things(count: number): ItemCount[] {
  for (let id = 1; id <= count; id++) changeRow('item', id, { maxStack: 0, class: 1, name: '', quality: 2 });
  return Array.from({ length: count }, (_, i) => [i + 1, 1]);
}

/**
 * The cast holds as long as the reward has something to show: postReward returns null for an empty
 * one or when star heroes are revealed instead.
 */
function open(reward: ItemCount[], flies = false): PanelAlertReward {
  const panel = postReward(reward, null, false, false, false, flies);
  screen.game.settle();
  return panel as PanelAlertReward;
}

const cellsOf = ({ list }: PanelAlertReward) =>
  list.children.filter((cell): cell is IrWonThing => cell instanceof IrWonThing);

test('what the server gives is shown once, each thing added up', () => {
  push({ reward: [[ITEM_GOLD, 1]] });
  push({
    reward: [
      [ITEM_DIAMOND, 30],
      [PURSE, 100],
      [NOTHING, 1],
      [ITEM_DIAMOND, 20],
      [ITEM_USER_EXP, 5],
    ],
  });
  // Just the second reward's pop-up is left. 30 and 20 diamonds have become 50, while NOTHING and
  // the user exp are gone.
  expect(panels().map(({ reward }) => reward)).toEqual([
    [
      [ITEM_DIAMOND, 50],
      [PURSE, 99],
      [PURSE, 1],
    ],
  ]);
  push({ onOfflinePay: 1 });
  expect(director.scene.findLastView(PanelAlert)?.lbContent.text).toBe('21500');
});

test('notes make room for those that come after them', () => {
  const play = vi.spyOn(sound, 'play');
  postReward2([[ITEM_GOLD, 120_000]]);
  push({ floatReward: [[ITEM_DIAMOND, 1]] });
  expect(notes()).toEqual([[ITEM_DIAMOND, 1]]);
  // Nothing of this reward can be shown, so postReward4 returns before resetReward, and the note
  // on screen stays.
  postReward([[ITEM_USER_EXP, 5]]);
  screen.game.settle();
  expect(notes()).toEqual([[ITEM_DIAMOND, 1]]);
  play.mockClear();
  // The same reward as notes behaves differently: postNotes does not check for an empty list, so
  // the old note is closed and the sound plays though no new note rises.
  push({ floatReward: [[ITEM_USER_EXP, 5]] });
  expect([notes(), play.mock.calls]).toEqual([[], [[200197]]]);

  postReward([[ITEM_GOLD, 1]], null, true);
  // Two frames and no more: these notes have a stay of 0 and begin to fade at once.
  screen.game.frames(2);
  expect(notes(ToastReward2)).toEqual([[ITEM_GOLD, 1]]);
  open([[ITEM_GOLD, 1]]);
  expect(notes(ToastReward2)).toEqual([]);
});

// Each case gives the count, the middles of the cells and the height of the panel. Cells are 160
// apart. Three things stand centred at -160, 0 and 160; of seven, five fill the first row and two
// start at the left of the next, 210 lower.
test.each([
  [1, [[0, 330]], 520],
  [
    3,
    [
      [-160, 330],
      [0, 330],
      [160, 330],
    ],
    520,
  ],
  [7, [...[-320, -160, 0, 160, 320].map((x) => [x, 263.5]), [-320, 473.5], [-160, 473.5]], 692],
])('%i things stand in their rows', (count, places, height) => {
  const panel = open(things(count));
  const middles = cellsOf(panel).map(({ widgetItem }) => {
    // The middle is carried from the cell's coordinates into the panel's. Then x is counted from
    // 400, and y is rounded to halves because 263.5 is expected.
    const { x, y } = panel.toLocal({ x: widgetItem.width / 2, y: widgetItem.height / 2 }, widgetItem);
    return [Math.round(x) - 400, Math.round(y * 2) / 2];
  });
  expect([middles, panel.height]).toEqual([places, height]);
});

test('a thousand things make no more cells than are in sight', () => {
  const panel = open([[PURSE, 99 * 1000]]);
  expect(cellsOf(panel).length).toBe(20);
  panel.scroller.scrollV = 20_000;
  screen.game.frames(2);
  expect(cellsOf(panel).length).toBeLessThanOrEqual(25);
  // 99,000 pieces make 1000 stacks, thus 200 rows of 210. Less the 662 in view, scrolling ends at
  // 41,338. Since 662 is a little more than three rows, it can touch five at most, hence the 25
  // cells above.
  expect([panel.scroller.endV, panel.height]).toEqual([200 * 210 - 662, 902]);
});

test('a tap tells of a thing, and leads to a hero', () => {
  const panel = open([
    [ITEM_GOLD, 1],
    [PURSE, 1],
  ]);
  const [gold, purse] = cellsOf(panel);
  screen.tap(gold);
  expect(director.scene.findViews(HoverItem).length).toBe(1);
  expect(panels().length).toBe(1);
  // From here on the purse passes for a hero, and the tap on it has to close the pop-up.
  openHeroDetail.fill((id) => id === PURSE);
  screen.tap(purse);
  screen.game.settle();
  expect(panels().length).toBe(0);
});

test('a tap beside the things goes on, wherever it is', () => {
  for (const y of [director.height / 2, director.height - 20]) {
    open([[ITEM_GOLD, 1]]);
    screen.game.tap(60, y);
    screen.game.settle();
    expect([y, panels().length]).toEqual([y, 0]);
  }
});

test('things for the bag fly there, and only once', () => {
  class WidgetMainBottom extends View {
    getBagFlyPos = () => ({ x: 300, y: 1400 });
  }
  nameClass('main.WidgetMainBottom', WidgetMainBottom);
  const flying = () => director.scene.layerFloat.children.filter((box) => box instanceof WidgetItemExReward3);
  const reward: ItemCount[] = [
    [ITEM_GOLD, 1],
    [PURSE, 3],
  ];
  open(reward, true).close();
  // No view on the scene can say yet where the bag is, so nothing flies.
  expect(flying()).toEqual([]);
  screen.push(new WidgetMainBottom({ permanent: true }));
  const panel = open(reward, true);
  panel.close();
  // The second close must not start a second flight. Of the two things just the purse is expected
  // to fly, not the gold.
  panel.close();
  expect(flying().map(({ data }) => data.slice(0, 2))).toEqual([[PURSE, 3]]);
  screen.game.frames(60);
  expect(flying()).toEqual([]);
});

/**
 * The numbers count the pop-ups after the reply has come, after the act, and after one more
 * show(), which must not add another.
 */
const kept: [string, number[], (view: View, show: () => unknown) => unknown][] = [
  ['the roll ends', [0, 1, 1], (_view, show) => show()],
  ['the view closes in the middle', [0, 1, 1], (view) => view.close()],
  ['the scene changes in the middle', [0, 1, 1], () => director.changeScene(new FakeBase(), true)],
  [
    'the player logs out in the middle',
    [0, 0, 0],
    (view) => {
      // The logout has to come before the close: closing the view while the player is still there
      // shows the reward, as an earlier case proves.
      kuser.destroy();
      view.close();
    },
  ],
];
test.each(kept)('a reward that is kept for later is shown once: %s', (_case, shown, act) => {
  const view = screen.push(new View({ skin: 'PanelRule' }));
  const reply: { reward?: ItemCount[] } = { reward: [[ITEM_GOLD, 5]] };
  // keepReward gets the reply before it travels; otherwise the reward handler would show it at
  // once and the first count would be 1.
  const show = keepReward(view, reply);
  push(reply);
  const counts = [[...panels()].length];
  act(view, show);
  screen.game.settle();
  counts.push([...panels()].length);
  show();
  screen.game.settle();
  expect([...counts, [...panels()].length]).toEqual(shown);
});

test('who has left before the answer came is shown it like everything else', () => {
  const view = screen.push(new View({ skin: 'PanelRule' }));
  view.close();
  screen.game.settle();
  const reply: { reward?: ItemCount[] } = { reward: [[ITEM_GOLD, 5]] };
  const show = keepReward(view, reply);
  push(reply);
  // The view was closed beforehand, so the reward stays in the reply, its pop-up comes with the
  // push, and show() has nothing left to give.
  expect([[...panels()].length, show()]).toEqual([1, null]);
});
