/**
 * A copy of the formation in which the player moves his heroes; the server hears of it when he has done. Places are
 * numbered through: 0 to 4 are the first team's, 5 to 9 the second's.
 */
import { kuser } from '#framework/kuser';
import { EMBATTLE_NUM, TYPE_MAIN_1 } from '../formation/constants.ts';
import { getUnlockedEmbattleCount } from '../formation/unlocked.ts';
import type { Positions, Slots } from '../formation/upload.ts';

export interface Team {
  /** 0 or 1, in the document */
  index: number;
  /** by hero */
  positions: Positions;
  /** the order in which heroes are listed */
  slots: Slots;
}

/** Messages for a hero who has to stay where he is. */
const TEAM_IS_FULL = 32342;
const LAST_MAN = 32343;

const places = Array.from({ length: EMBATTLE_NUM }, (_, place) => place);
const slotOf = ({ slots }: Team, id: string) => Object.keys(slots).find((slot) => String(slots[slot]) === id);

/** A copy, since the document belongs to the server. */
export const ownTeam = (index: number): Team => ({
  index,
  positions: { ...kuser.remote.fetch(`embattle.${TYPE_MAIN_1}`, {})[index] },
  slots: { ...kuser.remote.fetch(`embattleSlot.${TYPE_MAIN_1}`, {})[index] },
});

/** Whether the document has it otherwise, or not at all. */
export function hasChanged({ index, positions }: Team): boolean {
  const kept = kuser.remote.fetch(`embattle.${TYPE_MAIN_1}`, {})[index];
  return !kept || Object.keys({ ...kept, ...positions }).some((id) => kept[id] !== positions[id]);
}

export class LineUp {
  /** `fighting`: the team that must never be empty */
  constructor(
    readonly teams: readonly Team[],
    private readonly fighting = 0,
  ) {}

  /** Who stands on each place. */
  get heroes(): Map<number, string> {
    return new Map(
      this.teams.flatMap(({ positions }, team) =>
        Object.entries(positions).map(([id, position]) => [team * EMBATTLE_NUM + position, id] as const),
      ),
    );
  }

  /** Whoever stands there already changes places with him. The answer is a message when he may not go. */
  move(from: number, to: number): number | undefined {
    const { heroes } = this;
    const [hero, other] = [heroes.get(from), heroes.get(to)];
    if (hero === undefined || from === to) return undefined;
    const [left, entered] = [from, to].map((place) => this.teams[Math.floor(place / EMBATTLE_NUM)]);
    if (left !== entered) {
      const refusal = other === undefined ? this.refusal(left, entered) : undefined;
      if (refusal) return refusal;
      this.passSlots(left, entered, hero, other);
    }
    delete left.positions[hero];
    if (other !== undefined) {
      delete entered.positions[other];
      left.positions[other] = from % EMBATTLE_NUM;
    }
    entered.positions[hero] = to % EMBATTLE_NUM;
    return undefined;
  }

  private refusal(left: Team, entered: Team): number | undefined {
    if (left === this.teams[this.fighting] && Object.keys(left.positions).length < 2) return LAST_MAN;
    return Object.keys(entered.positions).length >= getUnlockedEmbattleCount() ? TEAM_IS_FULL : undefined;
  }

  /** Within a team everybody keeps his own. */
  private passSlots(left: Team, entered: Team, hero: string, other: string | undefined): void {
    const old = slotOf(left, hero);
    const next =
      other === undefined ? places.find((slot) => entered.slots[slot] === undefined) : slotOf(entered, other);
    if (old !== undefined) {
      if (other === undefined) delete left.slots[old];
      else left.slots[old] = other;
    }
    if (next !== undefined) entered.slots[next] = hero;
  }
}
