/*
 * Runs `get` against a stubbed `fetch` and a fake clock.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { get } from './get.ts';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a silent server is given up, a slow answer is not', async () => {
  vi.useFakeTimers();
  const signals: AbortSignal[] = [];
  vi.stubGlobal('fetch', (url: string, { signal }: { signal: AbortSignal }) => {
    signals.push(signal);
    if (url === 'slow') return Promise.resolve(new Response('…'));
    // Settles only through the abort, handing on its reason.
    return new Promise((_, fail) => signal.addEventListener('abort', () => fail(signal.reason)));
  });
  await get('slow');
  // Listens before the clock moves, so the rejection never goes unhandled.
  const silent = expect(get('silent')).rejects.toThrow('silent does not answer');
  await vi.advanceTimersByTimeAsync(60_000);
  await silent;
  // A timer left running would have aborted `slow` too.
  expect(signals.map((signal) => signal.aborted)).toEqual([false, true]);
});
