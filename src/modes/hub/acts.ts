/** Modes that are there for some days only. Their features fill these ports. */
import { port } from '#engine/port';
import type { AnySource } from '#framework/values/dataSource';

export interface ModeAct {
  open: AnySource;
  readonly beginTime: number;
  readonly endTime: number;
  /** the player has done what there is to do */
  dsFinish?: AnySource;
  readonly isCrossServer: boolean;
  openPanel(): unknown;
}

export interface BattlefieldAct extends ModeAct {
  /** Answers when the server has told in which grade the player fights. */
  getGrade(callback: (grade: number) => unknown): void;
}

export const getTournament = port((_type: string): ModeAct | undefined => undefined);
export const getBattlefield = port((): BattlefieldAct | undefined => undefined);

/** Their types, which also open them. */
export const TOURNAMENT_GEM = 'tournamentGem';
export const TOURNAMENT_RUNE = 'tournamentRune';
export const BATTLEFIELD = 'battlefield';

export const TOURNAMENTS: readonly unknown[] = [TOURNAMENT_GEM, TOURNAMENT_RUNE];

export function actOf(type = ''): ModeAct | undefined {
  if (TOURNAMENTS.includes(type)) return getTournament(type);
  return type === BATTLEFIELD ? getBattlefield() : undefined;
}
