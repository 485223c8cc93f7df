/** @namespace kui */
import type { Container } from 'pixi.js';
import { port } from '#engine/port';
import { error } from '#framework/log';

/** The finger with which the tutorial points at something now. */
export const tutorialFinger = port((): Container | undefined => undefined);

/** Moves the tutorial's finger, to find the right place for a step. */
export function offsetFinger(x: number, y: number): void {
  const finger = tutorialFinger();
  if (finger) finger.position.set(x, y);
  else error('找不到手指');
}
