import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import type { ItemCount } from '#ui/util/items';
import { PanelEmbattleStage } from './panelEmbattleStage.ts';

const SPOILS: ItemCount[] = [
  [itemIds.ITEM_DIAMOND, 300],
  [itemIds.ITEM_GOLD, 120_000],
  [itemIds.ITEM_HERO_EXP, 8600],
  [itemIds.ITEM_HERO_RECRUIT, 3],
];

function stage(armies: number[]): void {
  const panel = new PanelEmbattleStage(() => {});
  director.scene.push(panel);
  panel.setStageContent('官渡 · 乌巢', SPOILS, armies);
}

export const beforeStage = () => stage([1]);
export const beforeStageOfTwo = () => stage([1, 2]);
for (const sample of [beforeStage, beforeStageOfTwo]) Object.assign(sample, { seenAfter: 1500 });
