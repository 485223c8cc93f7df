import { expect, test } from 'vitest';
import type { Instrument } from '../../sounds/sound.ts';
import { play, SAMPLE_RATE } from './synth.ts';

/** Times a second that the wave rises through zero. */
function pitchOf(samples: Float32Array): number {
  const part = samples.subarray(SAMPLE_RATE * 0.2, SAMPLE_RATE * 0.7);
  const rises = part.filter((sample, i) => i > 0 && part[i - 1] < 0 && sample >= 0);
  return rises.length * 2;
}

test.each<[string, Instrument, string, number]>([
  ['a step of the scale', 'flute', '5--', 440 * 1.4983],
  ['an octave lower', 'flute', '1,--', 220],
])('%s sounds at its pitch', (_, instrument, notes, pitch) => {
  const samples = play({ tempo: 60, key: 440, parts: [{ instrument, notes }] });
  expect(Math.abs(pitchOf(samples) - pitch)).toBeLessThan(6);
});

test('music keeps its length, and its last note rings on into the beginning', () => {
  const samples = play({ tempo: 120, beats: 4, parts: [{ instrument: 'bell', notes: '...1' }] });
  expect(samples.length).toBe(2 * SAMPLE_RATE);
  expect(samples.subarray(0, SAMPLE_RATE / 10).some((sample) => Math.abs(sample) > 0.05)).toBe(true);
});
