/** Who somebody is in the war, as its panels say it. */
import { kuser } from '#framework/kuser';
import { dbUserBasic, type UserBasic } from '#player/records/playerRecords';
import type { BattlefieldAct } from './battlefieldAct.ts';
import { CAMP } from './records.ts';

export const campColor = (camp: number): number | undefined => ({ [CAMP.BLUE]: 0x1f83fa, [CAMP.RED]: 0xff4b2c })[camp];

export const actOf = (id: number): BattlefieldAct | undefined =>
  kuser.activityMan?.getActivity(id) as BattlefieldAct | undefined;

/** The cards of players, once they are there. Below 0 any age will do. */
export function fetchCards(uids: readonly string[], maxAgeSec: number, show: (cards: UserBasic[]) => unknown): void {
  dbUserBasic.request([...uids], maxAgeSec, () => show(uids.map((uid) => dbUserBasic.get(uid))));
}
