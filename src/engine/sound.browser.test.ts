/*
 * Plays generated silence through the browser's real audio, so no sound file is needed, and times
 * the playback by the wall clock. The two channels of the first test share one audio context: one
 * ends by itself, the other only when it is stopped.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { describeLive, watchLive } from './live.ts';
import { closeAudio, Sound } from './sound.ts';

/** A file of silence. */
function wave(seconds: number): ArrayBuffer {
  const rate = 8000;
  const size = seconds * rate;
  // Samples of 8 bits are unsigned, so their rest position is 128, not 0; the 44 bytes in front
  // are the header, filled in below.
  const bytes = new Uint8Array(44 + size).fill(128);
  const view = new DataView(bytes.buffer);
  const text = (at: number, letters: string) => bytes.set(new TextEncoder().encode(letters), at);
  text(0, 'RIFF');
  view.setUint32(4, 36 + size, true);
  text(8, 'WAVEfmt ');
  // plain samples, one channel, 8 bits each
  for (const [i, value] of [16, 0x10001, rate, rate, 0x80001].entries()) view.setUint32(16 + i * 4, value, true);
  text(36, 'data');
  view.setUint32(40, size, true);
  return bytes.buffer;
}

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

// The next test opens a context of its own.
afterEach(closeAudio);

test('a sound waits for the first touch, ends by itself after its rounds, and goes on from where it was left', async () => {
  watchLive(true);
  const sound = await Sound.decode(wave(0.2));
  expect(sound.length).toBeCloseTo(0.2, 2);
  const heard: string[] = [];
  const began = performance.now();
  // From 0.1 s, two rounds of 0.2 s leave 0.4 - 0.1 = 0.3 s to hear, hence the 290 ms further
  // down, with a little leeway.
  const twice = sound.play(0.1, 2);
  twice.onComplete = () => heard.push('twice');
  const stopped = sound.play();
  stopped.onComplete = () => heard.push('stopped');
  await wait(100);
  const waiting = !parent.navigator.userActivation.hasBeenActive; // another test may have touched the page before
  expect([twice.position === 0.1, stopped.position === 0]).toEqual([waiting, waiting]);
  await userEvent.click(document.body);
  await vi.waitFor(() => expect(heard).toEqual(['twice']));
  expect(performance.now() - began).toBeGreaterThan(290);
  stopped.volume = 0.5;
  expect(stopped.volume).toBe(0.5);
  await vi.waitFor(() => expect(stopped.position).toBeGreaterThan(0)); // each of its rounds begins there
  expect(stopped.position).toBeLessThan(0.21);
  stopped.stop();
  // Time for a late ended event, which stop() must have unhooked.
  await wait(50);
  expect(heard).toEqual(['twice']);
  expect(describeLive()).toEqual([]);
  watchLive(false);
});

test('a broken file is refused', async () => {
  await expect(Sound.decode(new ArrayBuffer(8))).rejects.toThrow();
});
