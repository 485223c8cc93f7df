/** A player as others see him: his card and his formation. */

import type { PlayerDocument } from '#framework/protocol';
import type { BagRecord, HeroRecord } from '#items/records';
import type { Player } from './world.ts';

type Slots<T> = Record<string, T>;

export function basicRecord({ document, power, lastLogout, connection }: Player): Record<string, unknown> {
  const { userId, nickName, avatarId, headFrameId, level, vip, nvip, title, subName, zoneId } = document;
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
    mainPower: power,
    popular: {},
    displayHero: { cid: best?.cid, star: best?.star },
    guildId: document.corps?.corpId,
    lastLogout,
    isOnline: connection !== undefined,
  };
}

/** Heroes with everything that they wear, by formation, team and position. */
export function formationRecord({ document }: Player): Record<string, unknown> {
  const { level, title, embattle, embattleSlot, embattleLastSelect, inventory, fettEn, talent, assist } = document;
  const positions = mapTeams(embattle, (team) =>
    Object.fromEntries(Object.entries(team).map(([sid, pos]) => [pos, dressed(inventory, sid, pos)])),
  );
  const slots = mapTeams(embattleSlot, (team) => mapValues(team, (sid) => inventory[sid]?.cid));
  return {
    level,
    title,
    embattle: positions,
    embattleSlot: slots,
    embattleLastSelect,
    fetter: fettEn,
    talent,
    assist: Object.fromEntries(
      Object.entries(assist.main_1 ?? {}).map(([sid, slot]) => [inventory[sid]?.cid, { ...inventory[sid], slot }]),
    ),
  };
}

function heroAt(document: PlayerDocument, slot: number): BagRecord | undefined {
  const [key, team] = document.embattleLastSelect.main;
  return document.inventory[document.embattleSlot[key]?.[team]?.[slot]];
}

/** The hero with records in place of the instance ids of his equipment, gems and runes. */
function dressed(inventory: Slots<BagRecord>, sid: string, pos: number): object {
  const hero = inventory[sid] as HeroRecord | undefined;
  const worn = (slots: Slots<string> = {}) => mapValues(slots, (item) => inventory[item]);
  const runes = mapValues(hero?.treasure ?? {}, (rune) => rune.sid);
  return { ...hero, pos, armors: worn(hero?.armors), gem: worn(hero?.gem), treasure: worn(runes) };
}

function mapTeams<T, R>(formations: Slots<Slots<T>>, change: (team: T) => R): Slots<Slots<R>> {
  return mapValues(formations, (teams) => mapValues(teams, change));
}

/** Members that change to nothing are left out. */
function mapValues<T, R>(record: Slots<T>, change: (value: T) => R): Slots<NonNullable<R>> {
  const rows = Object.entries(record).map(([key, value]) => [key, change(value)]);
  return Object.fromEntries(rows.filter(([, value]) => (value ?? undefined) !== undefined));
}
