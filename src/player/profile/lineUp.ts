/** The heroes that a player leads, as his card shows them. */
import { table } from '#framework/table';
import type { UserEmbattle } from '../records/playerRecords.ts';

/** A hero as others see it. */
export interface ShownHero {
  cid: number;
  level?: number;
  star?: number;
}

type Team = Readonly<Record<number, ShownHero | null | undefined>>;

declare module '../records/playerRecords.ts' {
  interface UserEmbattle {
    /** the heroes by place, of each team of each formation */
    embattle?: Readonly<Record<string, Readonly<Record<number, Team | undefined>> | undefined>>;
    /** formation and team that the player chose last, by kind of battle */
    embattleLastSelect?: { main?: readonly [formation: string, team: number] };
  }
}

/** What the icon of a place shows: a hero, or that there is none. */
export interface LineUpPlace {
  hd?: ShownHero;
  emptyType?: number;
}

const PLACES = [0, 1, 2, 3, 4];
const EMPTY = 1;

export function lineUpOf({ embattle = {}, embattleLastSelect }: UserEmbattle): LineUpPlace[] {
  const [formation, team] = embattleLastSelect?.main ?? [];
  const heroes: Team | undefined = formation && team !== undefined ? embattle[formation]?.[team] : undefined;
  return PLACES.map((place) => {
    const hd = heroes?.[place];
    const isKnown = hd && table.get('unit', hd.cid, null); // a newer server may have others
    return isKnown ? { hd } : { emptyType: EMPTY };
  });
}
