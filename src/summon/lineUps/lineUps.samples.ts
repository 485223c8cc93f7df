/*
 * Offers the line-ups by faction, the suits by stars, and the chest of line-up 21 as samples.
 */
import { table } from '#framework/table';
import { PanelBoxRecommend } from './panelBoxRecommend.ts';
import { PanelRecommend } from './panelRecommend.ts';

export const lineUps = () => new PanelRecommend();
export const suits = () => new PanelRecommend(2);
export const chest = () => new PanelBoxRecommend(table.get('comb', 21));

for (const sample of [lineUps, suits]) Object.assign(sample, { seenAfter: 5000 });
