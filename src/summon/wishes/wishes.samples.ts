/*
 * Exported functions that each build a new panel per call; the wish panels take their row for a
 * day from the recruitWish table.
 */
import { wishActivityId } from '#content/tables/ids';
import { table } from '#framework/table';
import { PanelPreview, VIEW_TYPE } from './panelPreview.ts';
import { PanelRecruitExchangeHero } from './panelRecruitExchangeHero.ts';
import { PanelRecruitWish } from './panelRecruitWish.ts';

const ofDay = (day: number) => table.getFromGroup('recruitWish', wishActivityId, day);

export const wishes = () => new PanelRecruitWish(ofDay(1));
/**
 * The spread copies the day's row, so these overrides leave the table's own row alone.
 */
export const wishesWithoutBest = () => new PanelRecruitWish({ ...ofDay(2), num7: 0, num6: 3, pool7: undefined });
export const exchange = () => new PanelRecruitExchangeHero();
export const preview = () => new PanelPreview(VIEW_TYPE.HERO, 3);
export const previewOfEquipment = () => new PanelPreview(VIEW_TYPE.EQUIP, 10);

// The delay sits on the function itself, so it can be read before a panel is built.
for (const sample of [wishes, wishesWithoutBest, exchange, preview, previewOfEquipment])
  Object.assign(sample, { seenAfter: 5000 });
