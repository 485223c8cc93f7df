/**
 * Who fights or assists. A hero does it once, in whatever form: heroes are known by their first form here.
 */
import { kuser } from '#framework/kuser';
import { getOrginCid } from '../origin.ts';
import { TYPE_MAIN_1 } from './constants.ts';

/** The assists beside the teams 0 and 1. */
export const ASSISTS = -1;

type Dict = Record<number, true | undefined>;

export interface Engaged {
  sids: string[];
  cids: number[];
  assistSids: string[];
  assistCids: number[];
  /** base heroes by team */
  byTeam: Record<number, Dict>;
  all: Dict;
}

const cidOf = (sid: string): number | undefined => kuser.remote.fetch(`inventory.${sid}.cid`);

export function findEngaged(): Engaged {
  const engaged: Engaged = { sids: [], cids: [], assistSids: [], assistCids: [], byTeam: {}, all: {} };
  const add = (sid: string, team: number) => {
    const cid = cidOf(sid);
    if (cid === undefined) return;
    engaged.sids.push(sid);
    engaged.cids.push(cid);
    if (team === ASSISTS) {
      engaged.assistSids.push(sid);
      engaged.assistCids.push(cid);
    }
    engaged.byTeam[team][getOrginCid(cid)] = true;
    engaged.all[getOrginCid(cid)] = true;
  };
  const teams = kuser.remote.fetch(`embattle.${TYPE_MAIN_1}`, {});
  for (const team of [0, 1]) {
    engaged.byTeam[team] = {};
    for (const sid of Object.keys(teams[team] ?? {})) add(sid, team);
  }
  engaged.byTeam[ASSISTS] = {};
  for (const sid of Object.keys(kuser.remote.fetch(`assist.${TYPE_MAIN_1}`, {}))) add(sid, ASSISTS);
  return engaged;
}
