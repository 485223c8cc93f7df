/** Short sounds of the interface and of events. */
import type { Instrument, Sound } from './sound.ts';

/** Notes of one instrument, quick one after the other. */
const run = (instrument: Instrument, notes: string, tempo = 480): Sound => ({ tempo, parts: [{ instrument, notes }] });

/** A run of strings that ends in a bell. */
const success = (notes: string, last: string): Sound => ({
  tempo: 540,
  parts: [
    { instrument: 'guzheng', notes },
    { instrument: 'bell', notes: last, from: notes.replace(/[',]/g, '').length, volume: 0.7 },
  ],
});

export default {
  click: {
    tempo: 600,
    parts: [
      { instrument: 'wood', notes: '5' },
      { instrument: 'guzheng', notes: "1'", volume: 0.25 },
    ],
  },
  close: { tempo: 600, parts: [{ instrument: 'wood', notes: '3.1' }] },
  open: {
    tempo: 400,
    parts: [
      { instrument: 'wind', notes: "1'-", volume: 0.7 },
      { instrument: 'guzheng', notes: '15', volume: 0.5 },
    ],
  },
  'level-up': success("1351'3'", "5'"),
  'star-up': success('5,1356', "(1'5')"),
  awaken: {
    tempo: 300,
    parts: [
      { instrument: 'drum', notes: '1..1.' },
      { instrument: 'guzheng', notes: "136 1'3'".replace(' ', '') },
      { instrument: 'bell', notes: "(1'3'5')", from: 5 },
    ],
  },
  strengthen: {
    tempo: 300,
    parts: [
      { instrument: 'wood', notes: '1.1' },
      { instrument: 'bell', notes: "5'.1'" },
    ],
  },
  skill: success('6,136', "2'"),
  wear: {
    tempo: 480,
    parts: [
      { instrument: 'wood', notes: "1.1'" },
      { instrument: 'bell', notes: '(15)', from: 2, volume: 0.6 },
    ],
  },
  'take-off': { tempo: 480, parts: [{ instrument: 'wood', notes: "1'.1" }] },
  suit: success('1356', "(1'3'5')"),
  lift: {
    tempo: 480,
    parts: [
      { instrument: 'wind', notes: "1'", volume: 0.5 },
      { instrument: 'wood', notes: "3'", volume: 0.6 },
    ],
  },
  place: {
    tempo: 480,
    parts: [
      { instrument: 'drum', notes: "1'", volume: 0.6 },
      { instrument: 'wood', notes: '1' },
    ],
  },
  reward: success("1'2'3'", "(5'1')"),
  use: run('bell', "53'"),
  reveal: {
    tempo: 240,
    parts: [
      { instrument: 'wind', notes: '1--', volume: 0.6 },
      { instrument: 'bell', notes: "(15)(3'5')", from: 2 },
    ],
  },
  purchase: run('bell', "3'5'1'", 520),
  coins: run('bell', "5'6'5'6'3'", 720),
  fly: { tempo: 300, parts: [{ instrument: 'wind', notes: "3'--" }] },
  stamp: {
    tempo: 300,
    parts: [
      { instrument: 'drum', notes: '1' },
      { instrument: 'wood', notes: '1', volume: 0.6 },
    ],
  },
  turn: {
    tempo: 300,
    parts: [
      { instrument: 'wood', notes: '1,1,' },
      { instrument: 'wind', notes: '5-', volume: 0.5 },
    ],
  },
  war: {
    tempo: 200,
    parts: [
      { instrument: 'drum', notes: '1.11' },
      { instrument: 'drum', notes: '1,..1,' },
    ],
  },
  win: {
    tempo: 260,
    parts: [
      { instrument: 'drum', notes: '1..1....' },
      { instrument: 'guzheng', notes: "(15)(15)(15)(1'3')-(2'5')-(3'5'1')" },
      { instrument: 'bell', notes: "1'", from: 7 },
    ],
  },
  lose: {
    tempo: 160,
    parts: [
      { instrument: 'guzheng', notes: '6532' },
      { instrument: 'drum', notes: '1,', from: 3 },
      { instrument: 'flute', notes: '6,--', from: 1, volume: 0.5 },
    ],
  },
  strike: {
    tempo: 600,
    parts: [
      { instrument: 'wind', notes: "5'-" },
      { instrument: 'drum', notes: "1'", from: 1 },
    ],
  },
  shot: {
    tempo: 600,
    parts: [
      { instrument: 'guzheng', notes: '1', volume: 0.6 },
      { instrument: 'wind', notes: "1''--" },
    ],
  },
  crush: {
    tempo: 600,
    parts: [
      { instrument: 'drum', notes: '(15,)' },
      { instrument: 'wood', notes: '1,.1,', volume: 0.5 },
      { instrument: 'wind', notes: '3-', volume: 0.5 },
    ],
  },
  sweep: {
    tempo: 540,
    parts: [
      { instrument: 'wind', notes: "1'5'1'-" },
      { instrument: 'drum', notes: '1', from: 2 },
      { instrument: 'bell', notes: "(1''5'')", from: 2, volume: 0.5 },
    ],
  },
  gust: { tempo: 480, parts: [{ instrument: 'wind', notes: "1'3'5'-", volume: 0.8 }] },
  roar: {
    tempo: 420,
    parts: [
      { instrument: 'drum', notes: '1,1,' },
      { instrument: 'flute', notes: '(1,2,)-', volume: 0.7 },
      { instrument: 'wind', notes: '1,--', volume: 0.8 },
    ],
  },
  great: {
    tempo: 360,
    parts: [
      { instrument: 'drum', notes: '1.111' },
      { instrument: 'guzheng', notes: "15(1'5')", from: 1 },
      { instrument: 'bell', notes: "(1'5')", from: 4 },
    ],
  },
  spell: {
    tempo: 400,
    parts: [
      { instrument: 'bell', notes: "6'3'6" },
      { instrument: 'wind', notes: '3---', volume: 0.6 },
    ],
  },
} satisfies Record<string, Sound>;
