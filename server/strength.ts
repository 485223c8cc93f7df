/** How strong a player is, for boards and opponents. */
import { powersOf, propertiesOf } from './rating.ts';
import { formationRecord } from './records.ts';
import { type Player, stateOf } from './world.ts';

export interface Strength {
  mainPower: number;
  power10: number;
  /** of all who fight */
  best?: { power: number; cid: number; star: number };
}

function rate(player: Player): Strength {
  const formation = formationRecord(player);
  const teams = Object.values(formation.embattle.main_1 ?? {});
  const heroes = teams.flatMap((team) =>
    Object.entries(propertiesOf(formation, team)).map(([pos, { power }]) => {
      const { cid, star } = team[Number(pos)];
      return { power, cid, star };
    }),
  );
  const [best] = heroes.sort((a, b) => b.power - a.power);
  return { ...powersOf(formation), best };
}

/** What people of the realm have never changes, so they are rated once. */
const lasting = stateOf('strength', rate);

export const strengthOf = (player: Player): Strength => (player.person ? lasting(player) : rate(player));
