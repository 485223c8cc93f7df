/** What a hero gives the others when he assists, by his quality and stars. */
import { grouped } from '../table.ts';
import { topStars } from './stars.ts';

/** At its last step a quality gives so many times what it gives without stars; between these it lies between. */
const RISES = [
  { top: 3, phyAtk: 63 / 34, phyDef: 32 / 17, hpMax: 566 / 295 },
  { top: 10, phyAtk: 701 / 182, phyDef: 350 / 91, hpMax: 6915 / 1573 },
  { top: 25, phyAtk: 5616 / 410, phyDef: 2808 / 205, hpMax: 80_080 / 3540 },
] as const;

/** From this quality on he lifts the others by a part of what they have; they are told of so many times that part. */
const LOWEST_WITH_RATE = 6;
const SHOWN = 9;

/** They rise in turn. */
const PROPS = ['phyAtk', 'phyDef', 'hpMax'] as const;
type AssistProp = (typeof PROPS)[number];

function rise(top: number, of: AssistProp): number {
  const next = Math.max(
    1,
    RISES.findIndex((point) => point.top >= top),
  );
  const [a, b] = [RISES[next - 1], RISES[next]];
  return a[of] * (b[of] / a[of]) ** ((top - a.top) / (b.top - a.top));
}

/** Each time by a little more. */
const grown = (times: number): number => times + 0.084 * times * (times - 1);
const timesOf = (step: number, turn: number): number => Math.floor((step + 2 - turn) / 3);

function row(quality: number, step: number, top: number) {
  const attack = 2.5 * quality ** 2 + 17 * quality - 10;
  const starts = {
    phyAtk: attack,
    phyDef: attack / 2,
    hpMax: Math.round(21.53 * quality ** 2 + 147.25 * quality - 85.6),
  };
  const amounts = PROPS.map((prop, turn) => {
    const share = grown(timesOf(step, turn)) / grown(timesOf(top, turn));
    return [prop, Math.round(starts[prop] * (1 + (rise(top, prop) - 1) * share))];
  });
  const rate = quality < LOWEST_WITH_RATE ? 0 : (quality - 4) / 1200 + ((quality - 4) * step) / 6000;
  return {
    id: step,
    effect: { ...Object.fromEntries(amounts), ...(rate && { phyDef_R: Number((SHOWN * rate).toFixed(4)) }) },
    effectRate: Number(rate.toFixed(6)),
  };
}

export default grouped(
  'assistEffect',
  Object.fromEntries(
    Object.entries(topStars).map(([quality, top]) => [
      quality,
      Array.from({ length: top + 1 }, (_, step) => row(Number(quality), step, top)),
    ]),
  ),
);
