/** @namespace hover */
import { Rectangle } from 'pixi.js';
import type { Box } from '#engine/display/box';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { getGlobalBounds } from '../placing.ts';
import type { HoverPanel } from './hoverPanel.ts';
import { placeHover } from './placeHover.ts';

/** the one that was shown last, until it is gone */
let current: HoverPanel | undefined;

/** Shows a tooltip beside the target, in the middle of the screen when there is none. It closes the one before. */
export function setHover(target: Box | null | undefined, panel: HoverPanel, noPointer = false): void {
  closeCurrent();
  current = panel;
  panel.byDestroy(() => {
    if (current === panel) current = undefined;
  });

  const { width, height } = director;
  const bounds = target ? getGlobalBounds(target) : new Rectangle(width / 2, height / 2);
  const size = { width: panel.width * panel.scaleX, height: panel.height * panel.scaleY };
  const place = placeHover(bounds, size, director);
  Object.assign(panel, { horizontalCenter: undefined, verticalCenter: undefined }, place.panel);
  if (noPointer || !target) panel.pointerRes = null;
  panel.addPointer(place);
  director.scene.push(panel);
}

/** One that was asked for a moment ago stays: the tap that opened it is still on its way. */
function closeCurrent(): void {
  if (!current?.ready) return;
  current.close();
  current = undefined;
}

when(evtd.TAP, closeCurrent);
