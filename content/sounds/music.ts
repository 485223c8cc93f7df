/** Music that goes round: for the login, the city, the road, battles and the dark places. */
import type { Sound } from './sound.ts';

/**
 * Each piece is plain data: parts that sound together over a round of 32 beats. The length of a
 * part is its number of notes, holds and rests, times its step, times its repeats, counted from
 * the beat where it enters. The wood of the city has 4 signs of half a beat, played 16 times: 32
 * beats. Whoever changes the notes of a part must keep this sum in mind, or it shifts against the
 * others. The export at the end gives each piece its name.
 */
const login: Sound = {
  tempo: 66,
  key: 294,
  beats: 32,
  parts: [
    {
      instrument: 'guzheng',
      step: 0.5,
      volume: 0.5,
      times: 2,
      notes: '1,5,1351 35. | 6,3,6,135 1.. | 2,6,2356 5.. | 5,2,5,2356 2..'.replaceAll(' ', ''),
    },
    { instrument: 'flute', volume: 0.42, from: 0, notes: "5--6 | 1'-6- | 5-3- | 2--- | 3--5 | 6-5- | 3-2- | 1---" },
    { instrument: 'bell', step: 2, volume: 0.3, notes: "1'... | 6.5. | 3'... | 5.1'." },
  ],
};

/**
 * The second guzheng repeats the melody more softly, 16 beats behind the first, so the two overlap
 * like an echo. The melody is 64 signs of half a beat, 32 beats, so this voice reaches beat 48 and
 * needs the run into the beginning that `beats` describes.
 */
const city: Sound = {
  tempo: 92,
  key: 294,
  beats: 32,
  parts: [
    {
      instrument: 'guzheng',
      step: 0.5,
      volume: 0.62,
      notes: "3'.5'3'2'.1'. | 6.1'65... | 1'.2'1'6.5. | 3.563... | 3'.5'3'2'.1'. | 6.1'65.6. | 5.356.1'. | 2'.1'.1'...",
    },
    {
      instrument: 'guzheng',
      step: 0.5,
      volume: 0.4,
      notes: "3'.5'3'2'.1'. | 6.1'65... | 1'.2'1'6.5. | 3.563... | 3'.5'3'2'.1'. | 6.1'65.6. | 5.356.1'. | 2'.1'.1'...",
      from: 16,
      times: 1,
    },
    { instrument: 'guzheng', volume: 0.42, times: 4, notes: '(1,5,).5,. | (6,,3,).3,.' },
    { instrument: 'wood', step: 0.5, volume: 0.16, times: 16, notes: '1.1.' },
    { instrument: 'drum', volume: 0.4, times: 8, notes: '1...' },
    { instrument: 'flute', volume: 0.3, from: 16, notes: "5--3 | 2--- | 1'--6 | 5---" },
  ],
};

/** For the halls of the city, where one reads and reckons. */
const halls: Sound = {
  tempo: 76,
  key: 294,
  beats: 32,
  parts: [
    {
      instrument: 'guzheng',
      step: 0.5,
      volume: 0.5,
      times: 2,
      notes: "3.5.6... | 5.3.2... | 3.5.1'.6. | 5.2.1...",
    },
    { instrument: 'guzheng', volume: 0.34, times: 4, notes: '1,.5,. | 6,,.3,.' },
    { instrument: 'flute', volume: 0.24, from: 16, notes: '3--- | 5-6- | 2--3 | 1---' },
    { instrument: 'bell', step: 2, volume: 0.2, times: 4, notes: "1'.5." },
  ],
};

/**
 * A round takes 32 × 60 / 104, about 18.5 seconds. The flute's 16 beats enter at beat 16, so the
 * second pass of the guzheng melody sounds fuller than the first.
 */
const road: Sound = {
  tempo: 104,
  key: 262,
  beats: 32,
  parts: [
    { instrument: 'drum', step: 0.5, volume: 0.6, times: 8, notes: '1..1.1..' },
    { instrument: 'guzheng', step: 0.5, volume: 0.6, times: 2, notes: "6.61'6.5. | 3.356... | 6.61'2'.1'. | 6.563..." },
    { instrument: 'guzheng', volume: 0.42, times: 4, notes: '6,,.3,. | 2,.3,.' },
    { instrument: 'flute', volume: 0.34, from: 16, notes: "6--- | 3'-2'- | 1'--6 | 5-6-" },
  ],
};

/**
 * The wood starts with a rest, so it clicks half a beat after the beat, between the strokes that
 * fall on it. Spaces within the bars of the melody only group its notes, and are taken out before
 * the string is stored.
 */
const battle: Sound = {
  tempo: 132,
  key: 262,
  beats: 32,
  parts: [
    { instrument: 'drum', step: 0.5, volume: 0.85, times: 8, notes: '1.11.11.' },
    { instrument: 'wood', step: 0.5, volume: 0.2, times: 16, notes: '.1.1' },
    {
      instrument: 'guzheng',
      step: 0.5,
      volume: 0.7,
      times: 2,
      notes: "6663 5.66 | 6661' 2'1'66 | 3'3'2'1' 6.56 | 1'65 3 6...".replaceAll(' ', ''),
    },
    { instrument: 'guzheng', step: 0.5, volume: 0.4, times: 4, notes: '6,,6,6,,6,5,,5,5,,5, | 3,,3,3,,3,6,,6,6,,6,' },
    { instrument: 'flute', volume: 0.36, from: 16, notes: "6'--5' | 3'--- | 2'-3'- | 6---" },
  ],
};

/**
 * Two drums share the bar: one beats the rhythm in half beats, the other adds a single low stroke
 * every 4 beats.
 */
const boss: Sound = {
  tempo: 120,
  key: 220,
  beats: 32,
  parts: [
    { instrument: 'drum', step: 0.5, volume: 1, times: 8, notes: '1.1,1..1.' },
    { instrument: 'drum', volume: 0.7, times: 8, notes: '1,...' },
    {
      instrument: 'guzheng',
      step: 0.5,
      volume: 0.7,
      times: 2,
      notes: "6.6.3'.2'. | 1'.2'.6... | 5.5.3'.2'. | 1'.6.6...",
    },
    { instrument: 'bell', step: 4, volume: 0.3, times: 2, notes: '6,3,5,6,' },
    { instrument: 'wind', step: 8, volume: 0.2, notes: '1111' },
  ],
};

/**
 * The flute plays from beat 8 to beat 24, which leaves the seam of the round to the quieter parts.
 */
const shadows: Sound = {
  tempo: 60,
  key: 220,
  beats: 32,
  parts: [
    { instrument: 'bell', step: 2, volume: 0.4, notes: "6.3'. | 2'.1'. | 6.5. | 3..." },
    { instrument: 'guzheng', step: 0.5, volume: 0.36, times: 4, notes: '6,,..3,..6,. | 5,,..3,..2,.' },
    { instrument: 'flute', volume: 0.26, from: 8, notes: '6--- | 5-3- | 2--3 | 6,---' },
    { instrument: 'drum', volume: 0.4, times: 4, notes: '1,.......' },
    { instrument: 'wind', step: 8, volume: 0.16, notes: '1111' },
  ],
};

/**
 * The keys are the names of the pieces; a piece that is not listed here stays local to this
 * module.
 */
export default {
  'music-login': login,
  'music-city': city,
  'music-halls': halls,
  'music-road': road,
  'music-battle': battle,
  'music-boss': boss,
  'music-shadows': shadows,
};
