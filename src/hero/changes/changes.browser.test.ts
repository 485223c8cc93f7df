/*
 * Drives the power notifications on a fake screen and reads the labels of the open panels: no
 * change shows nothing, a gain opens a panel, and a later loss reuses it.
 */
import { afterEach, expect, test } from 'vitest';
import { director } from '#framework/director';
import { FakeScreen } from '#player/fakeScreen';
import { initPowerChange, notifyPowerChange } from '../formation/powerChange.ts';
import { PanelPowerChange } from './panelPowerChange.ts';
import './powerChange.ts';

let screen: FakeScreen;
afterEach(() => screen.close());

const shown = () => director.scene.findViews(PanelPowerChange).map(({ blAdd }) => blAdd.text);

test('one number tells what the power has become since, and goes by itself', async () => {
  screen = await FakeScreen.open();
  let gone = 0;
  initPowerChange(1000);
  notifyPowerChange(1000);
  screen.game.frames(2);
  expect(shown()).toEqual([]);
  notifyPowerChange(1150, () => gone++);
  screen.game.frames(2);
  expect(shown()).toEqual(['+150']);
  screen.game.frames(30); // 600 ms
  notifyPowerChange(1000);
  // A frame is 20 ms, so 1200 ms have passed since the gain but only 600 since the loss; a timer
  // of 800 ms that had not begun again would have closed the panel.
  screen.game.frames(30); // its time has begun again
  expect([shown(), gone]).toEqual([['-150'], 0]);
  screen.game.frames(20);
  expect([shown(), gone]).toEqual([[], 1]);
});
