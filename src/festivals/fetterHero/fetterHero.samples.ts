/*
 * Shows the panel of the bound heroes at two recharge counts, 268 and 400; each sample is a
 * function, so its activity starts only when called.
 */
import { runOffer } from '#activity/offers/offerSample';
import { choiceIds } from '#content/tables/ids';
import type { FetterHeroAct } from './fetterHero.ts';
import { PanelFetterHero } from './panelFetterHero.ts';

const bonds = (count: number) => () => new PanelFetterHero(runOffer<FetterHeroAct>(choiceIds.bonds, { count }));
export const bondsMissing = bonds(268);
export const bondsReached = bonds(400);

for (const sample of [bondsMissing, bondsReached]) Object.assign(sample, { seenAfter: 1000 });
