/*
 * Prepares views of the abyss, its board and a fight. Since the panel reads its state from the
 * remote data, each panel sample writes that state first.
 */
import { simulated } from '#battle/fakeSimulation';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { PanelAbyssDungeon } from './panelAbyssDungeon.ts';
import { PanelAbyssDungeonRank } from './panelAbyssDungeonRank.ts';
import { stagesOf } from './records.ts';
import { SceneAbyssDungeonBattle } from './sceneAbyssDungeonBattle.ts';

const abyss =
  (type: number, stage: number, ...freed: number[]) =>
  () => {
    // Turns stages into the claims captiveOf reads: 3 and 6 become { 3: true, 6: true }.
    const claims = Object.fromEntries(freed.map((at) => [at, true]));
    kuser.remote.apply({ [`abyssDungeon.${type}`]: { stage, claims } });
    return new PanelAbyssDungeon(type);
  };

export const abyssFrost = abyss(1, 3, 3, 6);
/**
 * Nothing is won here, though two captives are free.
 */
export const abyssEmber = abyss(2, 0, 3, 6);
export const abyssShades = abyss(3, 5, 3, 6);
/** All captives are free, and the last stage is won. */
export const abyssEmpty = abyss(1, 10, 3, 6, 10);
export const abyssBoard = () => new PanelAbyssDungeonRank();

/**
 * Changes the scene itself instead of returning a view.
 */
export const abyssFight = () => {
  const { army, stageReward } = stagesOf(1)[4];
  director.changeScene(new SceneAbyssDungeonBattle(simulated([1], [army]), stageReward, 1, army), true);
};

// The fight is given twice as long as the panels before it is looked at.
Object.assign(abyssFight, { seenAfter: 5000 });
for (const sample of [abyssFrost, abyssEmber, abyssShades, abyssEmpty, abyssBoard]) {
  Object.assign(sample, { seenAfter: 2500 });
}
