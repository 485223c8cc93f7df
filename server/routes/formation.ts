/** Who fights, where he stands, and which bonds between heroes count. */
import { code } from '#framework/code';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import type { EmbattleSlot } from '#hero/records';
import { route } from '#net/route';
import { recordOf } from '#net/wire/body';
import { answer, type Routes } from '#server/answer';
import { type Check, oneOf, whole } from '#server/checks';
import { personOf } from '#server/people';

const MAIN = 'main_1';
const TEAMS = ['0', '1'];
const TEAM_SIZE = 5;

type Teams<T> = Record<string, Record<string, T>>;

/** For each team named: records whose values pass. */
const teamsOf =
  <T>(check: (value: unknown) => value is T): Check<Teams<T>> =>
  (value): value is Teams<T> => {
    // A value that is no record is put under the key none, which is no team, so it fails without a
    // check of its own. A record without teams passes.
    const teams = Object.entries(recordOf(value) ?? { none: value });
    return teams.every(
      ([team, members]) => TEAMS.includes(team) && Object.values(recordOf(members) ?? [0]).every(check),
    );
  };

const isPlace = (value: unknown): value is number => whole(value) && value >= 0 && value < TEAM_SIZE;
const isSid = (value: unknown): value is string => typeof value === 'string';

const differ = (values: readonly unknown[]): boolean => new Set(values).size === values.length;

/** Positions and slots name the same heroes, and no place is taken twice. */
function fits(positions: Record<string, number>, slots: Record<string, string>): boolean {
  // Positions lead from a hero to his place, slots from a slot to the hero. Equal numbers, no
  // repetition and each listed hero among the positions together make the two sets the same: { a:
  // 0, b: 3 } fits { 0: 'a', 1: 'b' }, but not { 0: 'a', 1: 'a' }. Slot and place need not be
  // equal.
  const listed = Object.values(slots);
  return (
    listed.length === Object.keys(positions).length &&
    differ(listed) &&
    differ(Object.values(positions)) &&
    Object.keys(slots).every((slot) => isPlace(Number(slot))) &&
    listed.every((sid) => Object.hasOwn(positions, sid))
  );
}

/** What speaks against these teams. */
function refusal(document: PlayerDocument, teams: EmbattleSlot[string]): number | undefined {
  // Each entry is a level that opens one more place: with [1, 5, 10], a player of level 7 has two
  // places in each team.
  const places = getConst<number[]>('EMBATTLE_LOCK', []).filter((level) => level <= document.level).length;
  const members = TEAMS.map((team) => Object.values(teams[team] ?? {}));
  if (members.some(({ length }) => length > places)) return code.EMBATTLE_HERO_NUM_LIMIT;
  // Both teams and the assisting heroes are compared at once, and as persons, because two
  // different sids may be the same person. An unknown sid gives undefined, which has to be caught
  // before the comparison.
  const people = [...members.flat(), ...Object.keys(document.assist[MAIN] ?? {})].map((sid) => personOf(document, sid));
  if (people.includes(undefined)) return code.FAIL;
  return differ(people) ? undefined : code.EMBATTLE_DUMPLICATE_HERO;
}

export default {
  [route.setEmbattle]: answer(
    { module: oneOf(MAIN), embattle: teamsOf(isPlace), slot: teamsOf(isSid) },
    ({ payload: { embattle, slot }, document }) => {
      const changed = Object.keys(embattle);
      // Equal numbers here and a slot entry for each changed team below mean that both parts name
      // the same teams.
      if (changed.length !== Object.keys(slot).length) return { code: code.FAIL };
      if (!changed.every((team) => slot[team] && fits(embattle[team], slot[team]))) return { code: code.FAIL };
      // A team that is not sent counts as it is stored, so a hero who still stands there cannot be
      // put into the other one as well.
      const refused = refusal(document, { ...document.embattleSlot[MAIN], ...slot });
      if (refused) return { code: refused };
      // Writing starts only when all checks have passed, so a refusal changes nothing. Positions
      // and slots are replaced together, as each must name the heroes of the other.
      for (const team of changed) {
        document.embattle[MAIN][team] = embattle[team];
        document.embattleSlot[MAIN][team] = slot[team];
      }
      return {};
    },
  ),

  [route.lastSelectEmbattle]: answer(
    { type: oneOf('main'), key: oneOf(MAIN), idx: oneOf(0, 1) },
    ({ payload, document }) => {
      document.embattleLastSelect.main = [payload.key, payload.idx];
      return {};
    },
  ),
} satisfies Routes;
