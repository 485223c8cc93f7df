/** How a movement spreads over its time: takes the share of time that has passed, gives the share of the way. */
export type Ease = (t: number) => number;

const power =
  (exponent: number): Ease =>
  (t) =>
    t ** exponent;

/** Pulls back a little before it sets off. */
const back =
  (pull: number): Ease =>
  (t) =>
    t * t * ((pull + 1) * t - pull);

const elastic =
  (period: number): Ease =>
  (t) =>
    t === 0 || t === 1 ? t : -(2 ** (10 * t - 10)) * Math.sin(((t - 1) / period - 0.25) * 2 * Math.PI);

/** A ball that is thrown up in four ever higher bounces. */
const bounce: Ease = (t) => {
  const fallen = 1 - t;
  const bounces = [1, 2, 2.5, 2.75];
  const i = bounces.findIndex((end) => fallen <= end / 2.75);
  const middle = [0, 1.5, 2.25, 2.625][i];
  const top = [0, 0.75, 0.9375, 0.984375][i];
  return 1 - (7.5625 * (fallen - middle / 2.75) ** 2 + top);
};

/** Each way of setting off, and beside it the one for both ends where that is wilder. */
const begins = {
  quad: [power(2)],
  cubic: [power(3)],
  quart: [power(4)],
  quint: [power(5)],
  sine: [(t) => 1 - Math.cos((t * Math.PI) / 2)],
  circ: [(t) => 1 - Math.sqrt(1 - t * t)],
  back: [back(1.70158), back(1.70158 * 1.525)],
  elastic: [elastic(0.3), elastic(0.45)],
  bounce: [bounce],
} satisfies Record<string, [begin: Ease, atBothEnds?: Ease]>;

export type EaseName = 'linear' | `${keyof typeof begins}${'In' | 'Out' | 'InOut'}`;

/** The eases by name: `quadIn` gathers speed, `quadOut` brakes, `quadInOut` does both. */
export const eases: ReadonlyMap<string, Ease> = new Map<EaseName, Ease>([
  ['linear', (t) => t],
  ...Object.entries(begins).flatMap(([name, [begin, both = begin]]: [string, Ease[]]): [EaseName, Ease][] => [
    [`${name}In` as EaseName, begin],
    [`${name}Out` as EaseName, (t) => 1 - begin(1 - t)],
    [`${name}InOut` as EaseName, (t) => (t < 0.5 ? both(2 * t) / 2 : 1 - both(2 - 2 * t) / 2)],
  ]),
]);
