import { countEventListener } from './events.ts';

/** Whether some feature opens its screen on this event: a button that leads nowhere is better not there. */
export const isAnswered = (event: string): boolean => Object.values(countEventListener(event)).some(Boolean);
