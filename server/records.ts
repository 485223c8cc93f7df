/** A player as others see him: his card and his formation. */

import type { PlayerDocument } from '#framework/protocol';
import type { OtherAssist, OtherHeroData } from '#hero/records';
import type { BagRecord, HeroRecord } from '#items/records';
import { type Formation, powersOf } from './rating.ts';
import { isHere, lastSeen } from './town/people.ts';
import type { Player } from './world.ts';

/**
 * Keyed by formation, team, position or instance id, as the place of use says.
 */
type Slots<T> = Record<string, T>;

/** As the client's lists know somebody who is online: `lastLogout` is below 0. */
const ONLINE = -1;

/**
 * People of the town have no connection, so the time decides for them. For a player the open line
 * does.
 */
export const isOnline = ({ connection, person }: Player, now: number): boolean =>
  person ? isHere(person, now) : connection !== undefined;

const lastLogoutOf = ({ person, lastLogout }: Player, now: number): number =>
  person ? lastSeen(person, now) : lastLogout;

/**
 * The powers are worked out anew from the whole formation at each call, so a card costs as much as
 * the formation itself.
 */
export function basicRecord(player: Player, now: number): Record<string, unknown> {
  const { document } = player;
  const { userId, nickName, avatarId, headFrameId, level, vip, nvip, title, subName, zoneId } = document;
  // The hero in slot 0 of the selected team is the one on display. With an empty slot his `cid`
  // and `star` are undefined.
  const best = heroAt(document, 0);
  return {
    userId,
    nickName,
    avatarUrl: '',
    avatarId,
    headFrameId,
    level,
    vip,
    nvip,
    title,
    subName,
    zoneId,
    mergeId: zoneId,
    platform: 3,
    ...powersOf(formationRecord(player)),
    popular: {},
    displayHero: { cid: best?.cid, star: best?.star },
    lastLogout: isOnline(player, now) ? ONLINE : lastLogoutOf(player, now),
    isOnline: isOnline(player, now),
  };
}

/** His card comes along, for panels that show him beside his heroes. */
export const embattleRecord = (player: Player, now: number): Record<string, unknown> => ({
  ...basicRecord(player, now),
  ...formationRecord(player),
});

/** Heroes with everything that they wear, by formation, team and position. */
export function formationRecord({ document }: Player): Formation {
  const { level, title, embattle, embattleSlot, embattleLastSelect, inventory, fettEn, talent } = document;
  // The document keeps positions by hero, others see heroes by position: `{ a: 3 }` becomes `{ 3:
  // hero a }`.
  const positions = mapTeams(embattle, (team) =>
    Object.fromEntries(Object.entries(team).map(([sid, pos]) => [pos, dressed(inventory, sid, pos)])),
  );
  // Instance ids mean nothing outside this inventory, so item ids take their place. Slots whose
  // item is not in the bag are left out.
  const slots = mapTeams(embattleSlot, (team) => mapValues(team, (sid) => inventory[sid]?.cid));
  return {
    level,
    title,
    embattle: positions,
    embattleSlot: slots,
    embattleLastSelect,
    fetter: fettEn,
    talent,
    assist: assistsOf(document),
  };
}

function assistsOf({ assist, inventory }: PlayerDocument): OtherAssist {
  const heroes = Object.entries(assist.main_1 ?? {}).flatMap(([sid, slot]) => {
    const hero = inventory[sid] as HeroRecord | undefined;
    // Keyed by item id, so of two copies of one hero the later stays. The spread keeps `slot` out
    // of the inventory's own record.
    return hero ? [[hero.cid, { ...hero, slot }]] : [];
  });
  return Object.fromEntries(heroes);
}

function heroAt(document: PlayerDocument, slot: number): BagRecord | undefined {
  const [key, team] = document.embattleLastSelect.main;
  // A formation, team or slot that is missing leads to undefined, not to an error.
  return document.inventory[document.embattleSlot[key]?.[team]?.[slot]];
}

/** The hero with records in place of the instance ids of his equipment, gems and runes. */
function dressed(inventory: Slots<BagRecord>, sid: string, pos: number): OtherHeroData {
  const hero = inventory[sid] as HeroRecord | undefined;
  const worn = (slots: Slots<string> = {}) => mapValues(slots, (item) => inventory[item]);
  // Runes are kept as objects that hold a `sid`, unlike armors and gems, so they are first brought
  // down to ids.
  const runes = mapValues(hero?.treasure ?? {}, (rune) => rune.sid);
  const things = { armors: worn(hero?.armors), gem: worn(hero?.gem), treasure: worn(runes) };
  // `things` has to come last: the hero has the same three members with ids in them, and these
  // must be replaced.
  return { ...hero, pos, ...things } as OtherHeroData;
}

/**
 * `change` gets a whole team, two levels down. A team that becomes an empty object stays.
 */
function mapTeams<T, R>(formations: Slots<Slots<T>>, change: (team: T) => R): Slots<Slots<R>> {
  return mapValues(formations, (teams) => mapValues(teams, change));
}

/** Members that change to nothing are left out. */
function mapValues<T, R>(record: Slots<T>, change: (value: T) => R): Slots<NonNullable<R>> {
  const rows = Object.entries(record).map(([key, value]) => [key, change(value)]);
  // Only null and undefined go: `{ a: 0, b: null }` becomes `{ a: 0 }`.
  return Object.fromEntries(rows.filter(([, value]) => (value ?? undefined) !== undefined));
}
