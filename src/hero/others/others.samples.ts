/*
 * Builds ready-made panels for looking at heroes out of the logged-in player's own data. A record
 * in the shape the server would send is put together from his formation, and each sample varies
 * which team was last selected or empties the teams. The functions read kuser when called, so a
 * player with a formation has to be there by then.
 */
import { kuser } from '#framework/kuser';
import type { MyHero } from '../own/myHero.ts';
import type { UserEmbattleRecord } from '../records.ts';
import { PanelHeroOther } from './panelHeroOther.ts';
import { PanelHeroUpRank } from './panelHeroUpRank.ts';

/** The player's own formation, as others see it; the second team fights and lacks its first hero. */
function record(): UserEmbattleRecord {
  const { otherEmbattles, otherAssist } = kuser.embattle;
  const slots = kuser.remote.fetch('embattleSlot.main_1', {});
  // The own slots hold sids, but a record names heroes by cid, so each one is translated.
  const cids = (team: number) =>
    Object.fromEntries(Object.entries(slots[team]).map(([slot, sid]) => [slot, kuser.heroManage.heroes[sid].cid]));
  // Taking slot 0 out leaves a team whose first place is free.
  const { 0: _, ...second } = cids(1);
  return {
    ...{ level: 10, title: 4, fetter: kuser.remote.fetch('fettEn', {}), talent: {} },
    assist: structuredClone(otherAssist),
    embattle: { main_1: Object.fromEntries(structuredClone(otherEmbattles).entries()) },
    embattleSlot: { main_1: { 0: cids(0), 1: second } },
    embattleLastSelect: { main: ['main_1', 1] },
  } as UserEmbattleRecord;
}

export const ownTeam = () => new PanelHeroOther({ ...record(), embattleLastSelect: { main: ['main_1', 0] } });
export const secondTeam = () => new PanelHeroOther(record());
export const nobody = () => new PanelHeroOther({ ...record(), embattle: {}, embattleSlot: {} });

/**
 * The first assisting hero is used, so there has to be one.
 */
export const upRank = () => new PanelHeroUpRank(kuser.heroManage.heroes[kuser.embattle.assistHeroSids[0]] as MyHero);

for (const sample of [ownTeam, secondTeam, nobody, upRank]) Object.assign(sample, { seenAfter: 6000 });
