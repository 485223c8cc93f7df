/**
 * The camp wars of a realm, one for each grade. They go on whether anybody comes or not: whoever looks finds them as they
 * have become by then, and hears of every change as long as he looks.
 */

import { teamPower } from '#content/tables/curves';
import { warLetters } from '#content/tables/modes/war';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { OneDay, OneHour, OneMinute, OneSecond } from '#framework/time/serverTime';
import { CAMP, TileType, type WarPushes, WarState } from '#modes/war/records';
import { campAt, tileAt } from '#modes/war/rules';
import type { ItemCount } from '#ui/rows/items';
import { warPasts } from '../accounts/war.ts';
import { guestsIn } from '../boards.ts';
import { isFollowed, tellChannel } from '../channels.ts';
import { fightFor, type Party } from '../fight/fightFor.ts';
import { sendLetter } from '../letters.ts';
import { strengthOf } from '../strength.ts';
import { tell } from '../telling.ts';
import { eachMidnight, later } from '../town/clock.ts';
import { type Rival, rivalsOf } from '../town/people.ts';
import { midnightBefore } from '../wallClock.ts';
import { type Player, stateOf, type World } from '../world.ts';
import { type Hands, letFight, PACE } from './rivals.ts';
import {
  beatDefender,
  beginWar,
  bonusesFor,
  countScores,
  finish,
  frontOf,
  join,
  type Member,
  moveTo,
  ownState,
  recover,
  settleClashes,
  targetsFrom,
  type War,
} from './war.ts';

interface Grade {
  /** the level of those for whom it is made */
  level: number;
  /** who is stronger than the usual player of this level fights in the next one */
  upTo: number;
  /** of the world, for its garrisons: whoever has just entered beats one in a field */
  garrisons: number;
}

const grades: readonly Grade[] = [
  { level: 45, upTo: 55, garrisons: 28 },
  { level: 62, upTo: 75, garrisons: 46 },
  { level: 82, upTo: Number.POSITIVE_INFINITY, garrisons: 72 },
];
const RIVALS = 40;
/** From a war to the next of its kind. */
const FORTNIGHT = 14 * OneDay;

const wars = stateOf('campWars', (_world: World) => new Map<string, War>());

/** The client leaves it by this name. */
export const channelOf = ({ grade }: War): string => `warBf${grade}`;
const isSeen = (world: World, war: War): boolean => isFollowed(world, war.zone, channelOf(war));

// The truce

const isTruceAt = (time: number): boolean => {
  const midnight = midnightBefore(time) + OneSecond;
  const [from = midnight, to = 0] = getConst<[number, number][]>('WAE_TRUCE_TIME', []).map(
    ([hours, minutes]) => midnight + hours * OneHour + minutes * OneMinute,
  );
  return from <= time && time <= to;
};

export const isTruce = (world: World): boolean => isTruceAt(world.now());

// Who fights

function gradeOf(power: number): number {
  return 1 + grades.findIndex(({ upTo }) => upTo === Number.POSITIVE_INFINITY || power < teamPower(upTo));
}

/** They join in turns, and each camp has the first choice as often: so both are as strong. The best one changes sides. */
export function rivalsNear(zone: number, level: number, isRedAhead: boolean): Rival[] {
  const near = [...rivalsOf(zone)].sort((a, b) => Math.abs(a.level - level) - Math.abs(b.level - level));
  const chosen = near.slice(0, RIVALS).sort((a, b) => b.level - a.level);
  return chosen.map((rival, i) => (i % 4 < 2 !== isRedAhead ? rival : (chosen[i % 2 ? i - 1 : i + 1] ?? rival)));
}

type Beginning = Pick<War, 'zone' | 'activity' | 'grade' | 'begin' | 'end'>;

function muster(about: Beginning, luck: number): War {
  const { zone, activity, grade, begin } = about;
  const { level, garrisons } = grades[grade - 1];
  const season = table.get('activity', activity).data ?? 1;
  const war = beginWar({ ...about, season, level: garrisons, seed: begin / OneSecond + 31 * grade + zone + luck });
  const isRedAhead = (Math.floor(begin / FORTNIGHT) + grade) % 2 > 0;
  for (const rival of rivalsNear(zone, level, isRedAhead)) {
    join(war, { id: rival.id, power: teamPower(rival.level), health: 100 });
  }
  return war;
}

const isEven = ({ over, map }: War): boolean => !over && !Object.values(map.campDict).some(({ revenge }) => revenge);
const TRIES = 6;

/** One that is older than this server is still open as it starts, and its front in the middle. */
function open(world: World, about: Beginning): War {
  const past = Math.min(world.started, about.end);
  for (let luck = 0; ; luck++) {
    const war = muster(about, luck);
    letFight(war, past, PACE.unseen, isTruceAt, handsFor(world, war));
    if (isEven(war) || luck === TRIES) return letGoOn(world, war);
  }
}

/** What the ready accounts have been through. */
function remember(war: War, member: Member, player: Player): void {
  const past = warPasts[member.id];
  if (!past) return;
  member.heroes = healthOf(player, past.health);
  member.merit = past.merit;
  const steps = member.camp === CAMP.BLUE ? past.behind : -past.behind;
  const [back] = frontOf(war, member.camp)
    .map(({ row, col }) => ({ row: row + steps, col }))
    .filter((place) => campAt(war.map.mapDict, place) === member.camp && tileAt(place).type === TileType.FIELD)
    .filter((place) => !targetsFrom(war, member.camp, place).length)
    .sort((a, b) => Math.abs(a.col - 4) - Math.abs(b.col - 4));
  if (back) moveTo(war, member, back);
}

/** Of each hero in his team: of one after the other, or of all the same. */
export function healthOf({ document }: Player, health: number | readonly number[]): Record<string, number> {
  const [key, team] = document.embattleLastSelect.main;
  const cids = Object.keys(document.embattle[key]?.[team] ?? {}).flatMap((sid) => document.inventory[sid]?.cid ?? []);
  return Object.fromEntries(cids.map((cid, i) => [cid, typeof health === 'number' ? health : (health[i] ?? 100)]));
}

/** Where he fights; who is not there yet joins the camp that has fewer. */
export function warOf(world: World, player: Player, activity: number, begin: number, end: number): War {
  const { userId, zoneId } = player.document;
  const key = (grade: number) => `${zoneId} ${activity} ${begin} ${grade}`;
  const known = grades.flatMap((_, i) => wars(world).get(key(i + 1)) ?? []).find(({ members }) => members.has(userId));
  if (known) return letGoOn(world, known);
  const { mainPower } = strengthOf(player);
  const grade = gradeOf(mainPower);
  const war = wars(world).get(key(grade)) ?? open(world, { zone: zoneId, activity, grade, begin, end });
  wars(world).set(key(grade), war);
  letGoOn(world, war);
  // rivals leave him alone at first, as they do after a fight with one of them
  const attackTime = world.now() - OneMinute;
  remember(war, join(war, { id: userId, power: mainPower, health: 100, heroes: {}, attackTime }), player);
  return war;
}

/** The last one in which he fought, for who comes after its end. */
export const lastWarOf = (world: World, { document }: Player, activity: number): War | undefined =>
  [...wars(world).values()]
    .filter((war) => war.activity === activity && war.zone === document.zoneId && war.members.has(document.userId))
    .at(-1);

export const memberOf = (war: War, { document }: Player): Member => war.members.get(document.userId) as Member;

export const stateOfWar = (war: War): number => (war.over ? WarState.ENDED : WarState.RUNNING);

// What happens meanwhile

/** A rival comes upon somebody who plays: that is fought. */
function challenge(world: World, war: War, rival: Member, member: Member, now: number): void {
  const [attacker, player] = [world.players.get(rival.id), world.players.get(member.id)];
  if (!attacker || !player) return;
  const wishes = { seed: Math.floor(war.chance() * 2 ** 31) };
  const fight = fightFor(partyOf(war, rival, attacker, now), partyOf(war, member, player, now), wishes);
  member.attackTime = now;
  if ('code' in fight) return;
  Object.assign(member.heroes ?? {}, fight.left.defend);
  rival.health = fight.win ? 40 : 10;
  if (fight.win) beatDefender(war, rival, member, now);
  else moveTo(war, rival);
  tell(player, { warBfMine: ownState(member) } satisfies Partial<WarPushes>);
}

/** With the health that is left, and what the camp adds. */
export function partyOf(war: War, member: Member, player: Player, now: number): Party {
  const { attack, defence, health } = bonusesFor(war, member.camp, now);
  return { player, left: member.heroes ?? healthOf(player, member.health), lift: () => ({ attack, defence, health }) };
}

const handsFor = (world: World, { grade }: War): Hands => ({
  usualPower: teamPower(grades[grade - 1].level),
  challenge: (war, rival, member, time) => challenge(world, war, rival, member, time),
});

/** Up to now. Without people who live by themselves nothing moves but what players do. */
export function letGoOn(world: World, war: War): War {
  const now = world.now();
  const until = Math.min(now, war.end);
  if (war.over) return war;
  if (world.isLively) {
    letFight(war, until, isSeen(world, war) ? PACE.seen : PACE.unseen, isTruceAt, handsFor(world, war));
  }
  endInspirations(war, now);
  recover(war, until);
  settleClashes(war, now);
  if (now >= war.end) finish(war, countScores(war));
  if (war.over) reward(world, war);
  return war;
}

function endInspirations(war: War, now: number): void {
  for (const state of Object.values(war.map.campDict)) {
    if (!state.inspireNum || now < (state.inspireTime ?? 0)) continue;
    state.inspireNum = 0;
    war.areCampsChanged = true;
    war.bonuses = {};
  }
}

// Telling

/** What has changed since the last time, to all who look. */
export function tellNews(world: World, war: War): void {
  const { changed, zone, map } = war;
  const tellAll = (fields: Partial<WarPushes>) => tellChannel(world, zone, channelOf(war), fields);
  if (isSeen(world, war)) {
    for (const { row, col, log } of changed.values()) {
      tellAll({ warBfMap: { md: map.mapDict[row][col], row, col, ...(log && { log }) } });
    }
    if (war.areCampsChanged) tellAll({ warBfCamp: { campDict: map.campDict } });
  }
  changed.clear();
  war.areCampsChanged = false;
}

/** As long as somebody looks. One habit for each war, however many look. */
const watched = stateOf('watchedWars', (_world: World) => new Set<War>());

export function watch(world: World, war: War): void {
  if (watched(world).has(war)) return;
  watched(world).add(war);
  const goOn = () => {
    letGoOn(world, war);
    tellNews(world, war);
    if (isSeen(world, war) && !war.over) later(world, PACE.seen, goOn);
    else watched(world).delete(war);
  };
  later(world, PACE.seen, goOn);
}

// The end

const LETTERS = {
  won: ['WAR_UNION_WIN_REWARD', warLetters.won],
  lost: ['WAR_UNION_LOSE_REWARD', warLetters.lost],
  drawn: ['WAR_UNION_DRAW_REWARD', warLetters.drawn],
} as const;

const pairs = (items: readonly ItemCount[]) => items.map(([id, count]): [number, number] => [id, count]);

const rewarded = stateOf('rewardedWars', (_world: World) => new WeakSet<War>());

/** To everybody who has fought; who has only looked gets nothing. */
function reward(world: World, war: War): void {
  if (rewarded(world).has(war)) return;
  rewarded(world).add(war);
  tellNews(world, war);
  const { winCamp = 0, reason } = war.over ?? {};
  for (const player of guestsIn(world, war.zone)) {
    const member = war.members.get(player.document.userId);
    if (!member) continue;
    tell(player, { warBFEnd: { actId: war.activity, winCamp, reason } } satisfies Partial<WarPushes>);
    if (!member.merit) continue;
    const [key, template] = LETTERS[winCamp ? (winCamp === member.camp ? 'won' : 'lost') : 'drawn'];
    sendLetter(player, { template, attach: pairs(getConst<ItemCount[]>(key, [])) }, world.now());
    const deeds = Object.values(table.getGroup('warRankReward', war.season) ?? {}).find(
      ({ score: [from, to = Number.POSITIVE_INFINITY] }) => from <= member.merit && member.merit <= to,
    );
    if (!deeds) continue;
    sendLetter(player, { template: warLetters.deeds, args: [member.merit], attach: pairs(deeds.reward) }, world.now());
  }
}

eachMidnight('campWars', ({ world }) => {
  for (const war of wars(world).values()) letGoOn(world, war);
});
