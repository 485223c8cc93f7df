/*
 * Sends raw pointer events to the canvas and lists what the root of the stage hears, to show that
 * two fingers count at a time and a lifted one makes room for another.
 */
import { expect, test } from 'vitest';
import { TestStage } from './testStage.ts';
import { TOUCH, type Touch } from './touch.ts';

test('two fingers are heard; a third one neither begins, moves nor ends anything', async () => {
  const screen = await TestStage.open();
  const { stage } = screen;
  const heard: string[] = [];
  for (const name of ['begin', 'move', 'end', 'tap'] as const)
    stage.root.on(TOUCH[name], ({ pointerId }: Touch) => heard.push(`${name} ${pointerId}`));
  stage.draw();
  const send = (type: string, pointerId: number) => {
    const finger = { pointerId, isPrimary: pointerId === 1, pointerType: 'touch', clientX: 50, clientY: 50 };
    stage.renderer.canvas.dispatchEvent(new PointerEvent(type, { ...finger, bubbles: true }));
  };
  for (const finger of [1, 2, 3]) send('pointerdown', finger);
  for (const finger of [1, 2, 3]) send('pointermove', finger);
  expect(heard).toEqual(['begin 1', 'begin 2', 'move 1', 'move 2']);
  heard.length = 0;
  for (const finger of [3, 2]) send('pointerup', finger);
  send('pointerdown', 4);
  expect(heard).toEqual(['end 2', 'tap 2', 'begin 4']);
  // a finger whose end the page never heard of
  send('pointerdown', 1);
  // Finger 1 is the primary one, so its new press has cleared 1 and 4 from the count. That leaves
  // the second place to 5, which would otherwise be ignored.
  send('pointerdown', 5);
  expect(heard.slice(-2)).toEqual(['begin 1', 'begin 5']);
  screen.close();
});
