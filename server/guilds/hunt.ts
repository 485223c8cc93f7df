/**
 * The beasts that a guild hunts, one after the other. What a member does to them is a few percent of a life, whoever he
 * is: the strongest lead, and the others cheer for whoever is weak.
 */
import { table } from '#framework/table';
import type { GuildBoss } from '#social/guild/records';
import { roughPower } from '../strength.ts';
import { stateOf, type World } from '../world.ts';
import type { Guild } from './guilds.ts';

interface Hunt {
  bosses: Record<string, GuildBoss>;
  /** by boss and member */
  damage: Record<string, Record<string, number>>;
  /** of the strongest member as they were raised */
  best: number;
}

const hunts = stateOf('hunt', (_guild: Guild): { current?: Hunt } => ({}));

/** Half a minute takes so many times a team's power. */
const BLOWS = 5;
/** What the strongest takes of the first one, what the weakest takes at least, and how much more the later ones have. */
const [MOST, LEAST] = [0.08, 0.03];
const GROWS = 0.15;

function raised(world: World, { members }: Guild): Hunt {
  const best = Math.max(1, ...Object.keys(members).map((id) => roughPower(world, id)));
  const life = (i: number) => Math.round((best * BLOWS * (1 + GROWS * i)) / MOST);
  const ids = Object.keys(table.getAll('corpsDungeon') ?? {});
  return { best, damage: {}, bosses: Object.fromEntries(ids.map((id, i) => [id, { hp: life(i), hpMax: life(i) }])) };
}

/** They stand up when somebody looks for them. */
function huntOf(world: World, guild: Guild): Hunt {
  const state = hunts(guild);
  state.current ??= raised(world, guild);
  return state.current;
}

export const bossesOf = (world: World, guild: Guild): Record<string, GuildBoss> => huntOf(world, guild).bosses;

export const endHunt = (guild: Guild): void => {
  hunts(guild).current = undefined;
};

/** The first one who lives. */
export const nextBoss = (world: World, guild: Guild): string | undefined =>
  Object.entries(bossesOf(world, guild)).find(([, { hp }]) => hp > 0)?.[0];

/** What somebody as strong as he is should do to them. */
export function expectedDamage(world: World, guild: Guild, id: string): number {
  const { best } = huntOf(world, guild);
  const share = LEAST + (MOST - LEAST) * Math.min(1, roughPower(world, id) / best) ** 0.5;
  return (share * best * BLOWS) / MOST;
}

/** Fights that nobody watches are reckoned: a real one would cost the server a tenth of a second. */
export const reckoned = (world: World, guild: Guild, id: string, luck: number): number =>
  Math.round(expectedDamage(world, guild, id) * (0.8 + 0.4 * luck));

/** What everybody hears of a boss. */
export function standing(world: World, guild: Guild, boss: string) {
  const { bosses, damage } = huntOf(world, guild);
  const ranking = Object.entries(damage[boss] ?? {}).sort(([, a], [, b]) => b - a);
  return {
    ...{ id: Number(boss), hp: bosses[boss]?.hp ?? 0, hpMax: bosses[boss]?.hpMax ?? 0 },
    dmRank: ranking.slice(0, 3).map(([uid, dm]) => ({ uid, dm })),
  };
}

/** True when it was the last blow. */
export function strike(world: World, guild: Guild, boss: string, id: string, damage: number): boolean {
  const hunt = huntOf(world, guild);
  const { hp, hpMax } = hunt.bosses[boss];
  const done = Math.min(hp, damage);
  hunt.damage[boss] = { ...hunt.damage[boss], [id]: (hunt.damage[boss]?.[id] ?? 0) + done };
  const isDead = done === hp;
  hunt.bosses[boss] = { hp: hp - done, hpMax, ...(isDead && { topKiller: id }) };
  return isDead;
}
