/*
 * Puts the source panel, the counted purchase, the box panel and the cost cells on a fake screen
 * and reads back their texts, toasts and requests. The tests share the variable screen: it is
 * opened anew before each of them with the same small inventory, and closed after it. A test
 * changes table rows or held counts first, then opens or pushes a view, taps or types, and
 * compares what can be seen. Views that open or close through the scene are given time by settle
 * or frames before they are looked for.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { HoverItem, openHeroDetail } from '#ui/tooltips/hoverItem';
import { Inventory } from '../bag/inventory.ts';
import { PanelPackage } from '../boxes/panelPackage.ts';
import { WidgetCost3, WidgetCost5, WidgetCostHas } from '../cells/costCells.ts';
import { PanelItemFrom } from './panelItemFrom.ts';
import { PanelItemFrom2 } from './panelItemFrom2.ts';
import type { WidgetFrom } from './widgetFrom.ts';

const { ITEM_DIAMOND, ITEM_GOLD, ITEM_HORN } = itemIds;
const CHOICE_BOX = 800005;

let screen: FakeScreen;
beforeEach(async () => {
  // The sums below rest on these counts: 25 diamonds pay for two things at 10 but for none at 30,
  // and two boxes fall short of three. The key of a stack is its sid, so the box is sent as sid
  // '2'.
  const inventory = {
    1: { cid: ITEM_DIAMOND, cnt: 25 },
    2: { cid: CHOICE_BOX, cnt: 2 },
    3: { cid: ITEM_GOLD, cnt: 5 },
  };
  screen = await FakeScreen.open({ level: 20, vip: 2, inventory }, { 'inventory.Inventory': Inventory });
});
afterEach(() => screen.close());

/**
 * Goes through the event as the game does, and settles so that the panel is in the scene before it
 * is looked up.
 */
function openSources(): PanelItemFrom {
  dispatchEvent(evtd.SHOW_ITEM_FROM, ITEM_GOLD);
  screen.game.settle();
  return director.scene.findLastView(PanelItemFrom) as PanelItemFrom;
}
const rows = (panel: PanelItemFrom) => panel.lsFrom.rows as WidgetFrom[];

test('only ways that are there are listed, each with what the player lacks for it', () => {
  const opened = vi.fn();
  addEventListener('somewhere', opened);
  // Six ways go in and three come out: 1003, 1004 and 999_999 must drop out without leaving a gap
  // in the list.
  changeRow('item', ITEM_GOLD, { from: [1001, 1002, 1003, 1004, 1005, 999_999] });
  // The player has level 20 and privilege 2, so this way lacks both; lockOf asks for the level
  // first, hence the text about level 30.
  changeRow('forward', 1001, { event: 'somewhere', vip: 5, level: 30 });
  changeRow('forward', 1002, { event: 'somewhere', vip: 5 });
  changeRow('forward', 1003, { event: 'somewhere', open: 'nothing' });
  changeRow('forward', 1004, { event: 'nowhere' });
  changeRow('forward', 1005, { event: 'somewhere', actIds: [7, 8], close: true });
  // Only activity 8 is in state 2, so of [7, 8] the second is the running one and becomes the sole
  // argument of the event.
  Object.assign(kuser.activityMan, { getActivity: (id: number) => ({ state: id === 8 ? 2 : 1 }) });
  const panel = openSources();
  expect(rows(panel).map(({ data }) => data.from)).toEqual([1001, 1002, 1005]);
  expect(rows(panel).map(({ lbLock, bnGo }) => [lbLock.text, bnGo.visible])).toEqual([
    ['30级开放', false],
    ['至尊5级开放', false],
    ['', true],
  ]);
  screen.tap(rows(panel)[2].bnGo);
  expect(opened.mock.calls).toEqual([[8]]);
  // The row has close set, so the view goes after its event has been sent; the scene must settle
  // before it is gone.
  screen.game.settle();
  expect(director.scene.findViews(PanelItemFrom)).toEqual([]);
});

test('whatever is typed, the price is that of a number that can be paid', () => {
  const buyCall = vi.fn();
  const panel = screen.push(new PanelItemFrom2({ cid: ITEM_HORN, costid: ITEM_DIAMOND, costn: 10, buyCall }));
  // Plays the part of the keyboard: sets the text, emits the change, and returns the count and the
  // price as the handler left them.
  const type = (text: string) => {
    panel.tpCount.text = text;
    panel.tpCount.emit('change');
    return [panel.tpCount.text, panel.lbCost.text];
  };
  // 0 and the NaN from 'many' fall back to 1, -3 is raised to 1, and 1.5 is cut to 1, so each
  // costs 10.
  expect(['0', '-3', '1.5', 'many'].map(type)).toEqual(Array(4).fill(['1', '10']));
  expect(type('')).toEqual(['', '10']); // he goes on typing
  expect(screen.toasts()).toEqual([]);
  // 25 diamonds at 10 each give floor(2.5) = 2, so the count drops to 2, the price is 20 and one
  // toast tells why.
  expect(type('999999999999')).toEqual(['2', '20']);
  expect(screen.toasts()).toHaveLength(1);
  screen.tap(panel.bnBuy);
  expect(buyCall.mock.calls).toEqual([[2]]);
});

test('who cannot pay for one buys nothing', () => {
  const buyCall = vi.fn();
  const panel = screen.push(new PanelItemFrom2({ cid: ITEM_HORN, costid: ITEM_DIAMOND, costn: 30, buyCall }));
  // floor(25 / 30) is 0, and the count may fall below one only in this way.
  expect(panel.tpCount.text).toBe('0');
  // With a count of 0 the panel skips the cost check and closes without calling buyCall.
  screen.tap(panel.bnBuy);
  screen.game.settle();
  expect([buyCall.mock.calls, director.scene.findViews(PanelItemFrom2)]).toEqual([[], []]);
});

test('a box opens once, with a choice that the player may have', () => {
  const panel = screen.push(new PanelPackage(CHOICE_BOX));
  screen.tap(panel.bnOk);
  expect(screen.toasts()).toEqual(['13001']);
  panel.lsItem.tapItem(2);
  screen.tap(panel.bnOk);
  // The second toast shows that this choice is refused too, and still nothing has been asked of
  // the server.
  expect([screen.toasts().length, screen.asked]).toEqual([2, []]);
  panel.lsItem.tapItem(1);
  screen.tap(panel.bnOk);
  // The second tap must not send another request: after the one answer the queue is empty.
  screen.tap(panel.bnOk);
  expect(screen.answer()).toEqual([route.useItem, { sid: '2', count: 1, args: 1 }]);
  expect(screen.asked).toEqual([]);
  expect(director.scene.findViews(PanelPackage)).toEqual([]);
});

test('what lies in a box is told above it: the screen of a hero would open behind', () => {
  openHeroDetail.fill(() => true);
  const panel = screen.push(new PanelPackage(CHOICE_BOX));
  panel.lsItem.tapItem(2);
  screen.game.frames(1);
  openHeroDetail.fill();
  expect(director.scene.findViews(HoverItem)).toHaveLength(1);
});

test('prices follow what the player holds, and only that of their own item', () => {
  const cost = Object.assign(new WidgetCost3(), { data: [CHOICE_BOX, 3] });
  const empty = Object.assign(new WidgetCost5(), { data: null });
  const held = Object.assign(new WidgetCostHas(), { data: ITEM_HORN });
  director.scene.baseView.addChild(cost, empty, held);
  // A frame passes before the first reading; later changes of a count are expected in the text at
  // once.
  screen.game.frames(1);
  expect([cost.lbCount.text, cost.lbCount.textColor]).toEqual(['2/3', 0xff0000]);
  kuser.inventory.getItemClass(CHOICE_BOX).cntSrc.value = 3;
  expect([cost.lbCount.text, cost.lbCount.textColor]).toEqual(['3/3', 0xffffff]);
  cost.data = [ITEM_DIAMOND, 30];
  // The cell has moved on to diamonds, so a new count of boxes must leave it at '30', in red
  // because 25 are held.
  kuser.inventory.getItemClass(CHOICE_BOX).cntSrc.value = 9;
  expect([cost.lbCount.text, cost.lbCount.textColor]).toEqual(['30', 0xff0000]);
  expect([empty.lbCount.visible, held.bnAdd.visible]).toEqual([false, false]);
});
