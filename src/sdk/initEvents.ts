/**
 * Signals that are raised once, such as that the SDK is ready. Who comes later is answered at once.
 *
 * @namespace kexSDK
 */
import { attempt } from '#net/attempt';

type Call = (data: unknown) => unknown;

interface Signal {
  counter: number;
  isRaised: boolean;
  data?: unknown;
  waiting: Map<number, Call>;
}

export const SDK_READY_KEY = '__sdk__ready';

const signals = new Map<string, Signal>();

export function on_init_event_get(key: string): Signal {
  const signal = signals.get(key) ?? { counter: 0, isRaised: false, waiting: new Map() };
  signals.set(key, signal);
  return signal;
}

export function on_init_event_add(key: string, call: Call): void {
  const signal = on_init_event_get(key);
  if (signal.isRaised) call(signal.data);
  else signal.waiting.set(++signal.counter, call);
}

export function on_init_event_init(key: string, data?: unknown): void {
  const signal = on_init_event_get(key);
  Object.assign(signal, { isRaised: true, data });
  for (const [number, call] of signal.waiting) {
    signal.waiting.delete(number);
    attempt(() => call(data));
  }
}

export const sdkReady = (call: Call): void => on_init_event_add(SDK_READY_KEY, call);

/** Begins anew, for tests. */
export const resetInitEvents = (): void => signals.clear();
