/**
 * What time brings and what growth costs, from the first hour to the last day. Prices and rewards are worked out from
 * these, never written by hand: docs/content.md tells how.
 */

/** The player's last level. */
export const LEVELS = 120;

const round = (value: number): number => {
  const step = 10 ** Math.max(0, Math.floor(Math.log10(Math.max(1, value))) - 1);
  return Math.max(1, Math.round(value / step) * step);
};

/** What an hour of loot brings at a level of the player. */
export const hourly = (level: number) => ({
  gold: round(500 + 120 * level ** 1.3),
  heroExp: round(200 + 60 * level ** 1.3),
  lordExp: round(40 + 8 * level ** 1.2),
});

/** Souls for stars and iron for refining, the same at every level. */
export const HOURLY_SOULS = 4;
export const HOURLY_IRON = 4;

/**
 * How many hours of loot a level takes. A day brings forty of them, loot and play together. Up to level 20 a level takes
 * so few that a newcomer's first evening moves him on while his heroes gather; from 30 on it takes a day or more.
 */
export const hoursOf = (level: number): number =>
  growing(
    [
      [1, 0.25],
      [10, 0.9],
      [20, 2.2],
      [30, 30],
      [42, 68],
      [60, 154],
      [100, 500],
      [120, 760],
    ],
    level,
  );

type Curve = readonly (readonly [at: number, value: number])[];

/** Straight from point to point, and on beyond the last one. */
export function along(curve: Curve, at: number): number {
  const after = curve.findIndex(([x]) => x > at);
  const end = after < 0 ? curve.length - 1 : Math.max(1, after);
  const [[x0, y0], [x1, y1]] = [curve[end - 1], curve[end]];
  return y0 + ((at - x0) / (x1 - x0)) * (y1 - y0);
}

/** By the same share at each level between two points. */
function growing(curve: Curve, at: number): number {
  const logarithms = curve.map(([x, y]) => [x, Math.log(y)] as const);
  return Math.exp(along(logarithms, at));
}

/** The level of the player for whom a stage of the ladder is made, fractions of it included. */
export const levelAtStage = (stage: number): number =>
  along(
    [
      [1, 1],
      [11, 10],
      [21, 14],
      [31, 18],
      [41, 22.5],
      [58, 39],
      [150, 64],
      [400, 99],
      [450, 106],
    ],
    stage,
  );

/** The level of the player for whom a floor of the tower is made. The second line is for those who have two teams. */
export const levelAtFloor = (line: 1 | 2, floor: number): number =>
  along(
    line === 1
      ? [
          [1, 13],
          [23, 24],
          [65, 42],
          [185, 99],
          [200, 107],
        ]
      : [
          [1, 42],
          [25, 50],
          [185, 99],
          [200, 107],
        ],
    floor,
  );

/** Combat power of the first team of somebody who spends what he gets. */
export const teamPower = (level: number): number =>
  growing(
    [
      [1, 1100],
      [10, 8000],
      [20, 34_000],
      [30, 85_000],
      [42, 134_000],
      [60, 420_000],
      [99, 2_490_000],
      [120, 4_500_000],
    ],
    level,
  );

/** Experience from this level of the player to the next. */
export const lordExp = (level: number): number => round(hourly(level).lordExp * hoursOf(level));

/** A part of all the gold that comes in while the player has this level. */
export const goldOf = (level: number, part: number): number => round(hourly(level).gold * hoursOf(level) * part);

/** Better things cost more: 1 for the quality 7. */
const worth = (quality: number): number => quality / 7;

/** Experience from this level of a hero to the next: five heroes keep up with the player, and a few others follow. */
export const heroExp = (quality: number, level: number): number =>
  round(hourly(level).heroExp * hoursOf(level) * 0.12 * worth(quality));

/** A level of one of thirty worn pieces. Together they take two fifths of the gold. */
export const enhanceGold = (quality: number, level: number): number =>
  round(20 * quality + goldOf(Math.max(1, level), 0.4 / 30) * worth(quality));

/** What the levels of the super VIP take, in all; there are as many as stand here, from 0. */
export const vipSpent = [0, 6, 30, 98, 198, 328, 648, 1288, 1998, 3288, 6480, 9980, 14_980, 19_980, 29_980, 49_980];

/** How often a step gains two levels at once, by VIP level. */
export const enhanceLuck = (vip: number): number => (5 + 2 * vip) / 100;

/** A level of one of twenty skills. Together they take a fifth of the gold. */
export const skillGold = (level: number): number => round(80 + goldOf(level, 0.2 / 20));

/** Hours of loot that a step of the stars is worth, when five heroes share it. */
const starHours = (quality: number, step: number): number => 3 * (step + 1) ** 1.5 * worth(quality);
export const starSouls = (quality: number, step: number): number => round(HOURLY_SOULS * starHours(quality, step));
/** `step` 0 is usual at level 8, each further one five levels later. */
export const starGold = (quality: number, step: number): number =>
  round(hourly(8 + 5 * step).gold * starHours(quality, step) * 0.2);

/** The same for one of thirty worn pieces, from refine level 1. */
const refineHours = (quality: number, level: number): number => 1.5 * level ** 1.6 * worth(quality);
export const refineIron = (quality: number, level: number): number => round(HOURLY_IRON * refineHours(quality, level));
export const refineGold = (quality: number, level: number): number =>
  round(hourly(20 + 6 * level).gold * refineHours(quality, level) * 0.2);

/** How much stronger a hero or a piece is than one of quality 5. */
export const strength = (quality: number): number => 1.12 ** (quality - 5);

/** What an hour of loot is worth in diamonds, for shops and quick buys. A day gives about 200 for play. */
export const HOUR_IN_DIAMONDS = 25;

/** Hours of loot in the things that a hero's next form takes. The heroes whom it takes are worth more. */
const formHours = (quality: number): number => 8 * 2.2 ** (quality - 5);
export const formSouls = (quality: number): number => round(HOURLY_SOULS * formHours(quality));
/** In pulls, each of which brings one: with those whom it takes, the form above quality 6 is worth a hero of 7. */
export const formCoins = (quality: number): number => 30 * 2 ** (quality - 6);
/** The form above quality 5 is usual at level 30, each further one fifteen levels later. */
export const formGold = (quality: number): number =>
  round(hourly(30 + 15 * (quality - 5)).gold * formHours(quality) * 0.3);

/** What a rune gives to another that it is fed to. */
export const runeWorth = (quality: number): number => 50 * 2 ** (quality - 3);
/** A level of one of thirty worn runes. */
export const runeExp = (quality: number, level: number): number => round(60 * worth(quality) * (level + 1) ** 1.2);
/** Hours of gold that a rank of a rune takes, beside another rune. */
export const runeRankGold = (quality: number, rank: number): number =>
  round(hourly(45 + 5 * rank).gold * 4 * (rank + 1) * worth(quality));

/** How often taxes can be collected in a day, from these levels on. */
export const taxesPerDay = [
  [1, 20],
  [35, 25],
  [55, 30],
  [75, 35],
  [95, 40],
] as const;

/** When things and heroes of a quality have become spare. */
const spareAt = (quality: number): number => 10 * (quality - 1);
/** Five of a quality become one of the next: half an hour of gold. */
export const compoundGold = (quality: number): number => round(hourly(spareAt(quality)).gold / 2);
/** One of them is taken apart for a tenth of that, and gives souls or iron: five give less than the one they could become. */
export const apartGold = (quality: number): number => round(hourly(spareAt(quality)).gold / 20);
export const apartYield = (quality: number): number => round(5.5 ** (quality - 3) * 2 ** (3 - quality));

/**
 * Points for a level of a talent that has so many before it. Two spare heroes a day light the first three within a
 * fortnight; all of them take more than a year.
 */
export const talentPoints = (depth: number, level: number): number => 3 * (depth + 1) * level;
