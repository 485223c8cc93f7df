/** Two banks of cloud that close over the screen, rest, and part again. The client draws them larger. */
import { disc, down, line, mix, random, svg, times } from '../scenes/paint.ts';
import { gold } from '../scenes/palette.ts';
import { type Rig, smooth } from './rig.ts';

const [WIDTH, HEIGHT] = [360, 1120];
/** where the edge of a bank stands while it is closed, and open */
const CLOSED = 92;
const OPEN = -480;
const ROW = 58;
const CLOSING = 14;
const RESTING = 8;

/** Rows of round heaps, the lower ones before the upper ones; the right edge is ragged. */
const bank = (top: string, foot: string, seed: string): string => {
  const rnd = random(seed);
  const rows = Math.ceil(HEIGHT / ROW) + 1;
  const row = (i: number): string => {
    const tone = mix(top, foot, i / rows);
    const edge = WIDTH - rnd(102, 126);
    return times(5, (k) => {
      const r = rnd(62, 78);
      const [x, y] = [edge - k * 84 + (i % 2) * 20, i * ROW];
      const rim = (share: number) => `M${x - r * share} ${y}a${r * share} ${r * share} 0 0 1 ${2 * r * share} 0`;
      return (
        disc(x, y, r, down(mix(tone, '#d5dde4', 0.16), tone)) +
        line(k ? rim(0.99) : `${rim(0.99)}a${r * 0.99} ${r * 0.99} 0 0 1 ${-1.98 * r} 0`, gold, 2, 'opacity=".55"') +
        line(rim(0.68) + rim(0.4), mix(tone, '#e8ecec', 0.4), 2, 'opacity=".5"')
      );
    });
  };
  return svg(WIDTH, HEIGHT, times(rows, row));
};

const far = bank('#4a6188', '#2b3f66', 'far');
const near = bank('#7d92ad', '#3d5479', 'near');

const sides = [
  { side: 'left', flip: 1 },
  { side: 'right', flip: -1 },
];
const layers = ['far', 'near'] as const;
const slots = layers.flatMap((layer) => sides.map(({ side, flip }) => ({ name: `${layer}-${side}`, layer, flip })));

/** The nearer bank comes later and leaves earlier. */
const moves = (from: number, to: number, wait: (layer: string) => number) =>
  slots.map(({ name, layer, flip }) => ({
    name,
    translateFrame: [
      { duration: wait(layer), x: from * flip },
      { duration: CLOSING, ...smooth, x: from * flip },
      { duration: 0, x: to * flip },
    ].filter(({ duration }, i) => duration || i === 2),
  }));

export const cloud: Rig = {
  pictures: { far, near },
  skeleton: {
    bone: slots.map(({ name }) => ({ name })),
    slot: slots.map(({ name }) => ({ name, parent: name })),
    skin: [
      {
        slot: slots.map(({ name, layer, flip }) => ({
          name,
          display: [{ name: layer, transform: { x: (-WIDTH / 2) * flip, scX: flip } }],
        })),
      },
    ],
    animation: [
      { name: 'close', duration: CLOSING + 4, bone: moves(OPEN, CLOSED, (layer) => (layer === 'near' ? 4 : 0)) },
      { name: 'idle', duration: RESTING, bone: moves(CLOSED, CLOSED, () => 0) },
      { name: 'open', duration: CLOSING + 4, bone: moves(CLOSED, OPEN, (layer) => (layer === 'far' ? 4 : 0)) },
    ].map((animation) => ({ ...animation, playTimes: 1 })),
  },
};
