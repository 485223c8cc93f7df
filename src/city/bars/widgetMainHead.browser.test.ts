/*
 * Drives a real title bar on a fake screen through one sequence: two full-screen views, the upper
 * one closing, then a pop-up. The picture of the title is compared with the table, so new artwork
 * does not break the test.
 */
import { afterEach, expect, test } from 'vitest';
import { Inventory } from '#items/bag/inventory';
import { FakeScreen } from '#player/fakeScreen';
import { ScaleMode } from '#ui/layers';
import { View } from '#ui/view';
import { TitleConfig } from './titleConfig.ts';
import { WidgetMainHead } from './widgetMainHead.ts';

/** Each has a name of its own, as screens have. */
class Bag extends View {}
class Market extends View {}
class Workshop extends View {}

let screen: FakeScreen;
afterEach(() => screen.close());

test('a pop-up that comes as a screen goes stands under the title of the screen below', async () => {
  screen = await FakeScreen.open({}, { 'inventory.Inventory': Inventory });
  const head = screen.push(new WidgetMainHead());
  const full = { scaleMode: ScaleMode.FULL_SCREEN };
  screen.push(new Market({ ...full, title: 'store' }));
  const bag = screen.push(new Bag({ ...full, title: 'inventory' }));
  expect(head.imTitle.source).toBe(TitleConfig.inventory.res);
  bag.close();
  // Neither a title nor a full-screen mode: the bar has to fall back on the market's `store`.
  screen.push(new Workshop({}));
  expect(head.imTitle.source).toBe(TitleConfig.store.res);
});
