/*
 * Drives PanelSystemStore on a fake screen whose player owns 100 diamonds, with horns at 20 each,
 * so that five can be paid for. One table of cases steps the count by its buttons, the other types
 * an amount and buys. The game tables are changed before a panel is built, since the panel reads
 * price and limit while it is constructed. A recorder stands in for alert and is taken out after
 * each test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { def } from '#framework/def';
import { changeRow } from '#framework/fakeTables';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { alert } from '#ui/messages/prompts';
import { PanelSystemStore } from './panelSystemStore.ts';

const MOST = 999;
let screen: FakeScreen;
let asked: unknown[];

beforeEach(async () => {
  changeRow('const', 'MAX_BUY', { value: MOST });
  changeRow('item', def.ITEM_HORN, { cost: [[def.ITEM_DIAMOND, 20]] });
  screen = await FakeScreen.open({ inventory: { 1: { cid: def.ITEM_DIAMOND, cnt: 100 } } });
  asked = [];
  alert.fill((_yes, _no, id) => asked.push(id));
});
afterEach(() => {
  alert.fill();
  screen.close();
});

type Part = 'bn_minus50' | 'bnReduce' | 'bn_plus50' | 'bnAdd';

test.each<[from: string, Part, count: string, said: string[]]>([
  ['980', 'bn_plus50', '999', ['1401']],
  ['999', 'bnAdd', '999', ['1401']],
  ['30', 'bn_minus50', '1', []],
  ['51', 'bn_minus50', '1', []],
  ['1', 'bn_minus50', '1', ['1402']],
  ['1', 'bnReduce', '1', ['1402']],
])('from %s by %s to %s', (from, button, count, said) => {
  const panel = screen.push(new PanelSystemStore(def.ITEM_HORN));
  panel.lbBuyCnt.text = from;
  screen.tap(panel[button]);
  expect([panel.lbBuyCnt.text, panel.lbCost.text, screen.toasts()]).toEqual([count, `${20 * Number(count)}`, said]);
});

test.each([
  ['', undefined, ['1370']],
  ['0', undefined, ['1370']],
  ['7', undefined, []], // too dear
  ['5', 5, []],
])('who types "%s" buys %s', (typed, count, said) => {
  const panel = screen.push(new PanelSystemStore(def.ITEM_HORN));
  panel.lbBuyCnt.text = typed;
  // Tapped twice to show that one purchase is asked for; messages may then repeat, hence the
  // comparison as sets.
  screen.tap(panel.bnBuy);
  screen.tap(panel.bnBuy);
  expect(new Set(screen.toasts())).toEqual(new Set(said));
  expect(screen.asked.map(([name, payload]) => [name, payload])).toEqual(
    count ? [[route.purchase, { id: def.ITEM_HORN, count }]] : [],
  );
  // 7 times 20 is 140, more than the 100 held, so only this case raises the alert.
  expect(asked.includes(1360)).toBe(typed === '7');
});
