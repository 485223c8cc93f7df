/**
 * Listeners of controls. A part that a skin lacks is logged and passed over.
 *
 *     tap(this.btnClaim, this.claim, this);   // a method needs its object: otherwise `this` is the button
 *     tapAloud(this.gpPlace, this.choose, this); // no button, and sounds like one
 *     itemTap(this.lsMail, ({ item }: ItemTap<Mail>) => this.open(item));
 *
 * @namespace kui
 */
import type { Box } from '#engine/display/box';
import type { ItemTap, List } from '#engine/lists/list';
import { TOUCH, type Touch } from '#engine/touch';
import { error, info } from '#framework/log';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';

type Handler<E, T> = (this: T, event: E) => unknown;

const playTap = () => sound.play(sounds.tap);

/** A handler is kept once, since some components wire their controls at each visit to the stage. */
function listen<E, T>(comp: Box, event: string, handler: Handler<E, T>, self?: T): void {
  comp.off(event, handler, self ?? comp);
  comp.on(event, handler, self);
}

export function tap<T>(comp: Box | null | undefined, handler: Handler<Touch, T>, self?: T): void {
  if (!comp) {
    info('kui.tap: comp is null');
    return;
  }
  comp.touchEnabled = true;
  listen(comp, TOUCH.tap, handler, self);
}

/** For places, ticks and tabs that are no buttons, and are heard as if they were. */
export function tapAloud<T>(comp: Box | null | undefined, handler: Handler<Touch, T>, self?: T): void {
  if (comp) listen(comp, TOUCH.tap, playTap);
  tap(comp, handler, self);
}

export function tapOnce<T>(comp: Box | null | undefined, handler: Handler<Touch, T>, self?: T): void {
  if (!comp) {
    info('kui.tapOnce: comp is null');
    return;
  }
  comp.touchEnabled = true;
  comp.once(TOUCH.tap, handler, self);
}

export function removeTap<T>(comp: Box | null | undefined, handler: Handler<Touch, T>, self?: T): void {
  comp?.off(TOUCH.tap, handler, self);
}

export function itemTap<T, I>(list: List | null | undefined, handler: Handler<ItemTap<I>, T>, self?: T): void {
  if (!list) {
    info('kui.itemTap: comp is null');
    return;
  }
  if (!list.listeners('itemTap').includes(playTap)) list.on('itemTap', playTap);
  listen(list, 'itemTap', handler, self);
}

export function change<T>(comp: Box | null | undefined, handler: Handler<unknown, T>, self?: T): void {
  if (comp) listen(comp, 'change', handler, self);
  else error('kui.change: comp is null');
}

export function removedFromStage<T>(comp: Box, handler: (this: T) => unknown, self?: T): void {
  comp.on('leaveStage', handler, self);
}
