/** How strong a player is, for boards and opponents. */
import { teamPower } from '#content/tables/curves';
import { powersOf, propertiesOf } from './rating.ts';
import { formationRecord } from './records.ts';
import { personOf } from './town/people.ts';
import { type Player, stateOf, type World } from './world.ts';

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

/** Of people their level tells enough: whoever lists a guild would have to arm them all. */
export function roughPower(world: World, id: string): number {
  const person = personOf(id);
  if (person) return Math.round(teamPower(person.level));
  const player = world.players.get(id);
  return player ? strengthOf(player).mainPower : 0;
}
