/**
 * Bonds between heroes, and between a hero and a piece of equipment.
 *
 * @namespace hero
 */
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import type { DataSource } from '#framework/values/dataSource';
import { getOrginCid } from '../origin.ts';
import type { AssistHero, OtherAssist } from '../records.ts';
import type { FetterRow } from '../rows.ts';

/** One of the player's heroes. */
interface Bonding {
  readonly sid: string;
  readonly cid: number;
  readonly dsEmbattleTeam: DataSource<number>;
}

export const FetterState = { missing: -1, ready: 0, on: 1 } as const;

type Team = Readonly<Record<number, Readonly<Record<number, true | undefined>>>>;
const ASSISTS = -1;

/**
 * Whether he stands in the team or assists, in whatever form.
 *
 * @namespace hero2
 */
export function checkFetterHeroFromEngagedHero(cid: number, team: number, engaged: Team): boolean {
  const origin = getOrginCid(cid);
  return !!engaged[team]?.[origin] || !!engaged[ASSISTS]?.[origin];
}

/** @namespace hero2 */
export function findFetterHeroDataFromOtherAssist(cid: number, assist: OtherAssist): AssistHero | null {
  return Object.values(assist).find((hero) => getOrginCid(hero.cid) === getOrginCid(cid)) ?? null;
}

/** Whether a piece that he wears and his stars satisfy the bond. */
export function hasFetterEquip(
  { sid, cid }: Pick<Bonding, 'sid' | 'cid'>,
  [tier, equipment]: readonly [number, number],
): boolean {
  const { star = 0, armors = {} } = kuser.remote.fetch(`inventory.${sid}`) ?? {};
  const step = table.getFromGroup('heroStar', table.get('item', cid).quality, star, null);
  const pieces = kuser.armorManager?.armorData ?? {};
  return (step?.star ?? 0) >= tier && Object.values(armors).some((worn) => pieces[worn]?.cid === equipment);
}

export function getFetterState(hero: Bonding, { mid, fid, hids, equip }: FetterRow): -1 | 0 | 1 {
  if (kuser.remote.fetch(`fettEn.${mid}.${fid}`)) return FetterState.on;
  const { engagedHeroOrginCidTeamDict, otherAssist } = kuser.embattle;
  const stands = (partner: number) =>
    checkFetterHeroFromEngagedHero(partner, hero.dsEmbattleTeam.value, engagedHeroOrginCidTeamDict) ||
    !!findFetterHeroDataFromOtherAssist(partner, otherAssist);
  const isReady = (hids?.length && stands(hids[1])) || (equip?.length && hasFetterEquip(hero, equip));
  return isReady ? FetterState.ready : FetterState.missing;
}
