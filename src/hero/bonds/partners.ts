/**
 * Who is bound to whom.
 *
 * @namespace embattle
 */
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getOrginCid } from '../origin.ts';
import type { OtherEmbattle } from '../records.ts';

const bondsOf = (cid: number) => table.getGroup('fetter', getOrginCid(cid)) ?? {};

/** Whether all whom the bond names are among these; without a list, among those who fight or assist. */
export function checkAssistCid(cid: number, fid: number, cids?: readonly number[]): boolean {
  const present = cids ?? cidsOf([...kuser.embattle.embattleHeroSids, ...kuser.embattle.assistHeroSids]);
  return (bondsOf(cid)[fid]?.hids ?? []).every((hid) => present.includes(hid));
}

const cidsOf = (sids: readonly string[]) => sids.flatMap((sid) => kuser.heroManage.heroes[sid]?.cid ?? []);

/** How many bonds of the team's heroes are with this one. */
export function getAssistActiveFetterNum(sid: string, team: OtherEmbattle): number {
  const { cid } = kuser.heroManage.heroes[sid] ?? {};
  if (cid === undefined) return 0;
  const hero = getOrginCid(cid);
  return Object.values(team).reduce((sum, member) => {
    const other = getOrginCid(member.cid);
    const shared = Object.values(bondsOf(member.cid)).filter(({ hids = [] }) => {
      const [one, partner] = hids;
      return (one === other && partner === hero) || (one === hero && partner === other);
    });
    return sum + shared.length;
  }, 0);
}
