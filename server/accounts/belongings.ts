/** What somebody of a level has who plays every day: heroes, gear, office, the stage before which he stands. */
import type { TowerLine } from '#battle/prelude/tower';
import { originals } from '#content/tables/cast';
import { levelAtFloor, levelAtStage } from '#content/tables/curves';
import type { Climb } from '#modes/tower/records';
import type { Chance } from '#server/fight/chance';
import type { Member } from './household.ts';

const TEAM = 5;
/** From here on a second team fights. */
const SECOND_TEAM = 45;
const LAST_STAGE = 450;
const TOWER = 18;
const BEST_FORM = 2;

/** Whoever has played for long fights with the best. */
const figuresAt = (level: number): string[] =>
  originals.filter(({ quality }) => quality >= (level < 50 ? 5 : level < 70 ? 6 : 7)).map(({ figure }) => figure.id);

/** Others join the one whom he is known for, each once. */
function choose(first: string, count: number, level: number, chance: Chance): string[] {
  const rest = figuresAt(level).filter((figure) => figure !== first);
  const chosen = [first];
  while (chosen.length < count) chosen.push(...rest.splice(Math.floor(chance() * rest.length), 1));
  return chosen;
}

export function anyFigure(level: number, chance: Chance): string {
  const figures = figuresAt(level);
  return figures[Math.floor(chance() * figures.length)];
}

const atMost = (most: number, value: number): number => Math.max(0, Math.min(most, Math.floor(value)));

function gearOf(level: number): Omit<Member, 'hero'> {
  const quality = Math.max(2, atMost(10, 1.5 + level / 12));
  return {
    equipment: {
      quality,
      series: Number(quality > 4),
      count: atMost(6, level / 4 - 1),
      enhanceLevel: Math.floor(level * (level < 50 ? 0.7 : 0.95)),
      refineLevel: atMost(7, (level - 24) / 10),
    },
    ...(level >= 30 && { gems: Math.max(1, atMost(9, (level - 15) / 8)) }),
    ...(level >= 36 && {
      runes: { quality: atMost(8, 2 + level / 15), set: 1, count: 6, level: Math.floor(level / 4) },
    }),
  };
}

export function heroesOf(level: number, first: string, chance: Chance): Member[] {
  const inTeam = Math.min(TEAM, 2 + Math.floor(level / 4));
  const fighters = choose(first, level < SECOND_TEAM ? inTeam : 2 * TEAM, level, chance);
  return fighters.map((hero, i) => {
    const team = i < inTeam ? 0 : 1;
    const own = Math.max(1, level - (i % TEAM) - 10 * team);
    const growth = { level: own, star: atMost(18, own / 5 - 2), skillLevel: Math.max(1, Math.floor(own * 0.8)) };
    const form = atMost(BEST_FORM, (own - 20) / 25);
    return { hero, form, ...growth, awakenLv: atMost(4, (own - 40) / 12), ...gearOf(own), team };
  });
}

/** Talents follow one another, and those that came first have grown most. */
export const talentsAt = (level: number): Record<string, number> =>
  Object.fromEntries(
    [9, 7, 7, 5, 5, 4, 3, 3, 3, 1, 1, 1].flatMap((most, i) => {
      const grown = atMost(most, (level - 30 - 4 * i) / 5);
      return grown ? [[i + 1, grown]] : [];
    }),
  );

export const titleAt = (level: number): number => Math.max(1, Math.round(level / 10 + Math.max(0, (level - 60) / 20)));

export function stageAt(level: number): number {
  let stage = 1;
  while (stage < LAST_STAGE && levelAtStage(stage + 1) <= level) stage++;
  return stage;
}

/** Of what his level could win, somebody has climbed most. */
const CLIMBED = 0.95;
const LAST_FLOOR = 200;

function climbAt(line: TowerLine, level: number): Climb {
  let floor = 1;
  while (floor < LAST_FLOOR && levelAtFloor(line, floor + 1) <= CLIMBED * level) floor++;
  return { layers: floor, layersMax: floor, count: 0 };
}

/** How far he is on both lines of the tower. */
export const climbsAt = (level: number): Partial<Record<TowerLine, Climb>> => ({
  ...(level >= TOWER && { 1: climbAt(1, level) }),
  ...(level >= SECOND_TEAM && { 2: climbAt(2, level) }),
});
