/**
 * Both kinds of gifts behind one button.
 *
 * @namespace campaign
 */
import { def } from '#framework/def';
import { dispatchEvent, when } from '#framework/events';
import { kuser } from '#framework/kuser';
import { Compose } from '#framework/values/compose';
import type { AnySource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';

declare module '#framework/kuser' {
  interface User {
    timeLimitTotal: TimeLimitTotal;
  }
}

const KEY = def.OpenKey.timeLimitTotal;
/** Where the hub of the offers shows them. */
const [HUB, PAGE] = [4, 1];

/**
 * Has to be built after both TimeLimit objects, whose sources it combines. It keeps no values of
 * its own, so the button follows whatever they report.
 */
export class TimeLimitTotal {
  constructor() {
    const { timeLimit: own, eventTimeLimit: event } = kuser;
    const sources = {
      own: { open: own.open, dot: own.mainUp, timer: own.timer },
      event: { open: event.open, dot: event.mainUp, timer: event.timer },
    };
    kuser.open[KEY] = lasting(
      new Compose<number, typeof sources>(sources, ({ own, event }) => (own.open || event.open ? 1 : 0)),
    ) as AnySource;
    // The dots are counts, so they add up: two waiting gifts of one kind and one of the other give
    // 3.
    kuser.redot[KEY] = lasting(
      new Compose<number, typeof sources>(sources, ({ own, event }) => own.dot + event.dot),
    ) as AnySource;
    kuser.timer[KEY] = lasting(
      new Compose<number, typeof sources>(sources, ({ own, event }) => {
        // A closed kind may still hold 0 or a past time in its timer, which would win the minimum;
        // so its timer counts only while it is open. With both open, ends of 5000 and 3000 give
        // 3000.
        if (!own.open) return event.timer;
        return event.open ? Math.min(own.timer, event.timer) : own.timer;
      }),
    ) as AnySource;
  }
}

// Registered as soon as the module is loaded, without waiting for a TimeLimitTotal.
when(KEY, () => dispatchEvent(def.OPEN_COCERAL, HUB, PAGE));
