/** Touches, the same for finger and mouse. `box.on(TOUCH.tap, …)` needs a box with `touchEnabled`. */
import type { Container, FederatedPointerEvent } from 'pixi.js';

export type Touch = FederatedPointerEvent;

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
