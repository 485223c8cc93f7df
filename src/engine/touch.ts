/** Touches, the same for finger and mouse. `box.on(TOUCH.tap, …)` needs a box with `touchEnabled`. */
import type { Container, FederatedPointerEvent } from 'pixi.js';
import { port } from './port.ts';

export type Touch = FederatedPointerEvent;

/** A button that is switched off keeps its taps from everybody, except whoever wants to know of every tap. */
export const tapIgnored = port((_touch: Touch): void => {});

export const TOUCH = {
  begin: 'pointerdown',
  /** any finger movement on the stage, wherever it began */
  move: 'globalpointermove',
  end: 'pointerup',
  /** the finger was lifted elsewhere, or the system took the touch away */
  outside: 'pointerupoutside',
  /** a scroller has taken the touch over: it ends here, without a tap */
  cancel: 'pointercancel',
  tap: 'pointertap',
} as const;

/**
 * Puts right what the drawing library does otherwise:
 * - other buttons than the first never touch anything;
 * - a touch that the system cancels ends outside, instead of hanging for ever;
 * - a press on one thing and a release on another is no tap on what holds both.
 */
export function repairTouches(canvas: HTMLCanvasElement, root: Container): void {
  for (const type of ['pointerdown', 'pointerup'] as const) {
    canvas.addEventListener(type, (event) => event.button > 0 && event.stopImmediatePropagation(), { capture: true });
  }
  canvas.addEventListener('pointercancel', ({ pointerId, pointerType, clientX, clientY }) => {
    window.dispatchEvent(new PointerEvent('pointerup', { pointerId, pointerType, button: 0, clientX, clientY }));
  });

  const pressed = new Map<number, unknown>();
  const capture = { capture: true };
  root.addEventListener('pointerdown', (event) => void pressed.set(event.pointerId, event.target), capture);
  root.addEventListener(
    'pointertap',
    (event) => {
      if (pressed.get(event.pointerId) !== event.target) event.stopImmediatePropagation();
    },
    capture,
  );
}

/** Two fingers are as many as the game knows what to do with. */
const MOST_TOUCHES = 2;

/**
 * Keeps further fingers on the element from being heard at all. It has to listen before the drawing library does. Returns
 * the undoing.
 */
export function limitTouches(element: HTMLElement): () => void {
  const heard = new Set<number>();
  const ignored = new Set<number>();
  const begin = (event: PointerEvent) => {
    if (!element.contains(event.target as Node)) return;
    if (event.isPrimary) heard.clear(); // the first finger: if another one seems to be down, its end was lost
    if (heard.size < MOST_TOUCHES) heard.add(event.pointerId);
    else ignored.add(event.pointerId);
  };
  const listen = (event: PointerEvent) => {
    const { type, pointerId } = event;
    if (type === 'pointerdown') begin(event);
    if (ignored.has(pointerId)) event.stopImmediatePropagation();
    if (type !== 'pointerup' && type !== 'pointercancel') return;
    heard.delete(pointerId);
    ignored.delete(pointerId);
  };
  const types = ['pointerdown', 'pointermove', 'pointerup', 'pointercancel'] as const;
  for (const type of types) window.addEventListener(type, listen, { capture: true });
  return () => {
    for (const type of types) window.removeEventListener(type, listen, { capture: true });
  };
}
