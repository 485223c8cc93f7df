/**
 * Heroes who are caught on the stages, and wait in the chapel to be won over:
 *
 *     return { reward, ...catchHeroes(player, document, hours, now) };   // where somebody has fought for so long
 */
import { heroNamed, originals } from '#content/tables/cast';
import { OpenKey } from '#framework/def/openKeys';
import type { PlayerDocument } from '#framework/protocol';
import { OneHour } from '#framework/time/serverTime';
import { getFuncOpenByKey } from '#ui/rows/findRow';
import { waiting } from './accounts/chapel.ts';
import { isOpen } from './opening.ts';
import { type Player, stateOf } from './world.ts';

/** So long a captive stays. */
const STAY = 24 * OneHour;
const MOST = 30;
/** An hour of fights catches somebody so often. */
const CHANCE = 0.1;

/** By quality, from which part of all on. */
const shares = [
  [3, 0],
  [4, 0.28],
  [5, 0.63],
  [6, 0.85],
  [7, 0.97],
];

type Captives = Map<number, number>;

const states = stateOf('captives', ({ document, lastLogin }: Player): Captives => {
  const figures = waiting[document.userId]?.captives ?? [];
  return new Map(figures.map((figure, i) => [lastLogin + (i + 1) * 5 * OneHour, heroNamed(figure)]));
});

/** Their items, by the time at which they leave. */
export function captivesOf(player: Player, now: number): Captives {
  const captives = states(player);
  for (const leaves of captives.keys()) if (leaves <= now) captives.delete(leaves);
  return captives;
}

function anybody(): number {
  const chance = Math.random();
  const [quality] = shares.findLast(([, from]) => chance >= from) ?? shares[0];
  const heroes = originals.filter((hero) => hero.quality === quality);
  return heroes[Math.floor(Math.random() * heroes.length)].id;
}

/** The field of the reply, if somebody was caught. The first captive of all is kept apart: he is easy to win over. */
export function catchHeroes(
  player: Player,
  document: PlayerDocument,
  hours: number,
  now: number,
): { capture?: number[] } {
  const rule = getFuncOpenByKey(OpenKey.Capture);
  const captives = captivesOf(player, now);
  if (!rule || !isOpen(rule, document) || captives.size >= MOST || Math.random() >= hours * CHANCE) return {};
  const hero = anybody();
  if (document.firstNPoach) {
    let leaves = now + STAY;
    while (captives.has(leaves)) leaves++;
    captives.set(leaves, hero);
  } else document.firstNPoach = { times: 0, ctime: now, cid: hero };
  return { capture: [hero] };
}
