/** Fights that developers ask for, to watch them or to count who wins. */
import { code } from '#framework/code';
import { table } from '#framework/table';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { listOf, optional, text, whole } from '#server/checks';
import { sideOf, unitsOf } from '#server/fight/armies';
import { anySeed } from '#server/fight/chance';
import { fightFor } from '#server/fight/fightFor';
import { simulate } from '#server/fight/simulate';

const LEVEL = 40;
const TIME_LIMIT = 60;
const MOST_FIGHTS = 200;

export default {
  [route.toBattle]: answer({ attack: listOf(whole), defend: listOf(whole) }, ({ payload: { attack, defend } }) => {
    if ([...attack, ...defend].some((id) => !table.get('unit', id, null))) return { code: code.FAIL };
    const [attackers, defenders] = [attack, defend].map((ids, side) => sideOf([unitsOf(ids, LEVEL)], side as 0 | 1));
    const fight = simulate(attackers, defenders, { seed: anySeed(), timeLimit: TIME_LIMIT });
    return 'code' in fight ? fight : { data: fight.battle };
  }),

  [route.testBattle]: answer(
    { attId: whole, defId: whole, times: whole, tp: optional(text) },
    ({ payload: { attId, defId, times } }) => {
      const fight = () => fightFor({ armies: [attId] }, { armies: [defId] });
      const first = fight();
      if ('code' in first) return first;
      if (times <= 1) return { battle: first.battle };
      if (times > MOST_FIGHTS) return { code: code.FAIL };
      const others = Array.from({ length: times - 1 }, fight);
      return { win: [first, ...others].filter((fight) => 'win' in fight && fight.win).length / times };
    },
  ),
} satisfies Routes;
