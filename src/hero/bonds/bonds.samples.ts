/*
 * Samples of the bond panel for the player's own team, opened at the first hero or at index 3.
 */
import { kuser } from '#framework/kuser';
import { PanelHeroFetter } from './panelHeroFetter.ts';

/**
 * Read when a sample is called, not on import.
 */
const team = () => kuser.embattle.embattleHeroSids.map((sid) => kuser.heroManage.heroes[sid].data);

export const bonds = () => new PanelHeroFetter(0, team());

/** Somebody between two others. */
export const between = () => new PanelHeroFetter(3, team());

for (const sample of [bonds, between]) Object.assign(sample, { seenAfter: 5000 });
