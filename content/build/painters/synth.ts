/** Plays written sounds: plucked strings, bells, a flute, drums. The same notes always give the same samples. */
import type { Instrument, Part, Sound } from '../../sounds/sound.ts';

export const SAMPLE_RATE = 24000;

const STEPS = [0, 2, 4, 5, 7, 9, 11];
const TURN = 2 * Math.PI;

interface Note {
  /** beats from the start of the part, and how long it lasts */
  start: number;
  length: number;
  pitches: number[];
}

/** Reads notes such as "1'3-(15)."; pitches are factors of the key. */
function readNotes(notes: string): Note[] {
  const read: Note[] = [];
  let start = 0;
  for (const [token] of notes.matchAll(/\([^)]*\)|\d[',]*|[-.]/g)) {
    if (token === '-') read[read.length - 1].length++;
    else if (token !== '.') {
      const pitches = [...token.matchAll(/(\d)([',]*)/g)].map(([, step, octaves]) => {
        const octave = [...octaves].reduce((sum, mark) => sum + (mark === "'" ? 1 : -1), 0);
        return 2 ** (STEPS[+step - 1] / 12 + octave);
      });
      read.push({ start, length: 1, pitches });
    }
    start++;
  }
  return read;
}

function seededNoise(): () => number {
  let state = 1;
  return () => {
    state = (state * 16807) % 2147483647;
    return state / 1073741824 - 1;
  };
}

/** A voice gives the samples of one note: its pitch in Hz, and the seconds for which it is held. */
type Voice = (pitch: number, held: number) => Float32Array;

const render = (seconds: number, at: (t: number, i: number) => number): Float32Array =>
  Float32Array.from({ length: Math.ceil(seconds * SAMPLE_RATE) }, (_, i) => at(i / SAMPLE_RATE, i));

/** Fades in over `attack` seconds and out over the last `release`. */
const envelope = (t: number, seconds: number, attack: number, release: number) =>
  Math.min(1, t / attack, (seconds - t) / release);

/** Waves that fade at their own speed: Hz, strength, and how fast they fade. */
function ring(seconds: number, waves: [pitch: number, strength: number, fading: number][]): Float32Array {
  const samples = new Float32Array(Math.ceil(seconds * SAMPLE_RATE));
  for (const [pitch, strength, fading] of waves) {
    // a hand that turns by the same angle for each sample and grows shorter
    const shrink = Math.exp(-fading / SAMPLE_RATE);
    const [cos, sin] = [Math.cos, Math.sin].map((turn) => shrink * turn((TURN * pitch) / SAMPLE_RATE));
    let [x, y] = [strength, 0];
    for (let i = 0; i < samples.length; i++) {
      samples[i] += y;
      [x, y] = [x * cos - y * sin, x * sin + y * cos];
    }
  }
  const last = SAMPLE_RATE * 0.3;
  for (let i = 0; i < last; i++) samples[samples.length - 1 - i] *= i / last;
  return samples;
}

const voices: Record<Instrument, Voice> = {
  /** a string, plucked near its end: high overtones are strong at first and fade soon */
  guzheng(pitch) {
    const noise = seededNoise();
    const overtones = Array.from({ length: 10 }, (_, i) => i + 1).filter((n) => n * pitch < SAMPLE_RATE / 2);
    const string = ring(
      2.4,
      overtones.map((n) => [n * pitch, (1.2 * Math.sin(n * 0.45)) / n, 1.2 + 0.9 * n]),
    );
    for (let i = 0; i < SAMPLE_RATE * 0.05; i++) string[i] += 0.1 * noise() * Math.exp((-i / SAMPLE_RATE) * 90);
    return string;
  },
  bell: (pitch) =>
    ring(2, [
      [pitch, 0.4, 1.8],
      [pitch * 2.01, 0.2, 2.9],
      [pitch * 2.74, 0.12, 4.8],
      [pitch * 5.4, 0.05, 11],
    ]),
  flute(pitch, held) {
    const noise = seededNoise();
    const seconds = held + 0.15;
    let phase = 0;
    return render(seconds, (t) => {
      phase += (TURN * pitch * (1 + 0.006 * Math.min(1, t * 2) * Math.sin(TURN * 5 * t))) / SAMPLE_RATE;
      const breath = Math.sin(phase) + 0.25 * Math.sin(2 * phase) + 0.08 * Math.sin(3 * phase) + 0.03 * noise();
      return 0.35 * breath * envelope(t, seconds, 0.08, 0.15);
    });
  },
  drum(pitch) {
    const noise = seededNoise();
    return render(0.8, (t) => {
      const fall = pitch * 0.25 * (t + 0.06 * (1 - Math.exp(-t * 18)));
      return 0.9 * Math.sin(TURN * fall) * Math.exp(-t * 6) + 0.2 * noise() * Math.exp(-t * 60);
    });
  },
  wood(pitch) {
    return render(0.12, (t) => 0.6 * Math.sin(TURN * pitch * 2 * t) * Math.exp(-t * 55) * Math.min(1, t * 2000));
  },
  wind(pitch, held) {
    const noise = seededNoise();
    let [low, band] = [0, 0];
    return render(held, (t) => {
      // a filter that opens and closes once
      const swell = Math.sin((Math.PI * t) / held);
      const cut = 2 * Math.sin(Math.PI * Math.min(0.16, (pitch * (1 + 3 * swell)) / SAMPLE_RATE));
      low += cut * band;
      band += cut * (noise() - low - 0.5 * band);
      return 0.35 * band * swell;
    });
  },
};

const partBeats = ({ notes, step = 1, from = 0, times = 1 }: Part) =>
  from + times * step * [...notes.matchAll(/\([^)]*\)|\d[',]*|[-.]/g)].length;

/** The samples of a sound, as loud as it may be. */
export function play({ tempo, key = 294, beats, parts }: Sound): Float32Array {
  const beat = 60 / tempo;
  const length = beats ?? Math.max(...parts.map(partBeats));
  const tail = beats ? 0 : 1;
  const samples = new Float32Array(Math.ceil((length * beat + tail) * SAMPLE_RATE));
  const known = new Map<string, Float32Array>();

  for (const part of parts) {
    const { instrument, notes, step = 1, volume = 1, from = 0, times = 1 } = part;
    const read = readNotes(notes);
    const round = (partBeats(part) - from) / times;
    for (let time = 0; time < times; time++) {
      for (const { start, length: held, pitches } of read) {
        const first = Math.round((from + time * round + start * step) * beat * SAMPLE_RATE);
        for (const pitch of pitches) {
          const name = `${instrument} ${pitch} ${held * step}`;
          const note = known.get(name) ?? voices[instrument](key * pitch, held * step * beat);
          known.set(name, note);
          add(samples, note, first, volume, !!beats);
        }
      }
    }
  }
  return level(room(samples, !!beats));
}

/** In music, what does not fit before the end sounds on at the beginning. */
function add(samples: Float32Array, note: Float32Array, first: number, volume: number, around: boolean): void {
  for (let i = 0; i < note.length; i++) {
    const place = first + i;
    if (place < samples.length) samples[place] += note[i] * volume;
    else if (around) samples[place % samples.length] += note[i] * volume;
    else return;
  }
}

/** A little echo from the walls. */
function room(dry: Float32Array, around: boolean): Float32Array {
  const wet = dry.slice();
  for (const [delay, strength] of [
    [0.031, 0.22],
    [0.067, 0.16],
    [0.113, 0.12],
    [0.191, 0.08],
  ]) {
    const distance = Math.round(delay * SAMPLE_RATE);
    for (let i = 0; i < wet.length; i++) {
      const from = i - distance;
      if (from >= 0) wet[i] += dry[from] * strength;
      else if (around) wet[i] += dry[from + dry.length] * strength;
    }
  }
  return wet;
}

function level(samples: Float32Array): Float32Array {
  const peak = samples.reduce((highest, sample) => Math.max(highest, Math.abs(sample)), 1e-6);
  return samples.map((sample) => (sample / peak) * 0.85);
}
