/** Fights that developers ask for, to watch them or to count who wins. */
import { code } from '#framework/code';
import type { Ask } from '#framework/protocol';
import { table } from '#framework/table';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { type Check, filled, listOf, optional, text, whole } from '#server/checks';
import { sideOf, unitsOf } from '#server/fight/armies';
import { anySeed } from '#server/fight/chance';
import { fightFor, type Party } from '#server/fight/fightFor';
import { simulate } from '#server/fight/simulate';
import type { Player } from '#server/world';

/**
 * Units asked for by id alone belong to no player, so they all fight at this level.
 */
const LEVEL = 40;
const TIME_LIMIT = 60;
/**
 * The most fights that one request may have counted, since they run one after the other before the
 * reply goes out.
 */
const MOST_FIGHTS = 200;

type Team = Ask<typeof route.testTeam>['att'];

/** Players who fight side by side: one brings both his teams, two bring one each. */
const team: Check<Team> = (value): value is Team => {
  // Nothing is known about the value yet, not even that it is an object, so each step down to the
  // uids may find nothing.
  const uids = (value as Partial<Team> | null)?.team?.uids;
  return listOf(filled)(uids) && uids.length > 0 && uids.length <= 2;
};

/**
 * An id that no player has gives undefined in the list. The guard also tells the compiler that the
 * rest of the handler deals with real players.
 */
const areKnown = (players: (Player | undefined)[]): players is Player[] => !players.includes(undefined);

export default {
  [route.toBattle]: answer({ attack: listOf(whole), defend: listOf(whole) }, ({ payload: { attack, defend } }) => {
    // Ids are looked up before the sides are built, so one unknown unit refuses the whole fight.
    if ([...attack, ...defend].some((id) => !table.get('unit', id, null))) return { code: code.FAIL };
    // The place in the pair is the side: attackers become 0 and defenders 1.
    const [attackers, defenders] = [attack, defend].map((ids, side) => sideOf([unitsOf(ids, LEVEL)], side as 0 | 1));
    const fight = simulate(attackers, defenders, { seed: anySeed(), timeLimit: TIME_LIMIT });
    return 'code' in fight ? fight : { data: fight.battle };
  }),

  [route.testTeam]: answer({ att: team, def: team }, ({ payload: { att, def }, world }) => {
    const sides = [att, def].map(({ team: { uids } }) => uids.map((id) => world.players.get(id)));
    if (!sides.every(areKnown)) return { code: code.FAIL };
    const [attackers, defenders] = sides.map(
      (players): Party => (players.length > 1 ? { players } : { player: players[0], both: true }),
    );
    const fight = fightFor(attackers, defenders);
    return 'code' in fight ? fight : { data: fight.battle };
  }),

  [route.testBattle]: answer(
    { attId: whole, defId: whole, times: whole, tp: optional(text) },
    ({ payload: { attId, defId, times } }) => {
      const fight = () => fightFor({ armies: [attId] }, { armies: [defId] });
      // One fight comes first, as it shows whether both armies can fight at all; its refusal is
      // passed on before the others are run.
      const first = fight();
      if ('code' in first) return first;
      // A single fight is there to be watched, so its record is returned instead of a share. Zero
      // and negative times end here, too, and never reach the division.
      if (times <= 1) return { battle: first.battle };
      if (times > MOST_FIGHTS) return { code: code.FAIL };
      const others = Array.from({ length: times - 1 }, fight);
      // The first fight counts as well: for 20 times, 19 more are run, and 13 wins in all give
      // 0.65. A fight that was refused has no win and counts as not won.
      return { win: [first, ...others].filter((fight) => 'win' in fight && fight.win).length / times };
    },
  ),
} satisfies Routes;
