/*
 * Starts the preview scenes with fixed units and lets them play by themselves. Two samples put
 * their choice into local storage before they create the scene, then apply and play in the
 * callback of the scene change. The third shows a ready record of a duel instead.
 */
import { director } from '#framework/director';
import { noop } from '#framework/helpers/shared';
import { table } from '#framework/table';
import { setLocalStorage } from '#ui/device/deviceStore';
import { duel } from '../fakeDuel.ts';
import { ScenePreviewSkill } from './scenePreviewSkill.ts';
import { SceneSkill } from './sceneSkill.ts';
import { show, Test2Battle } from './test2Battle.ts';

/**
 * The order of the ids gives the positions, from 0, and each unit brings the skills of its row.
 */
const entries = (...heroes: number[]) =>
  heroes.map((heroId, pos) => ({ heroId, pos, skillIds: table.get('unit', heroId).skills }));

export const lineUps = () => {
  setLocalStorage('previewMine', entries(630001, 630004, 630007, 630011, 630012));
  setLocalStorage('previewEnemy', entries(630021, 630025));
  const scene = new ScenePreviewSkill();
  director.changeScene(scene, true, undefined, () => {
    scene.apply();
    scene.play();
  });
};
lineUps.seenAfter = 6000;

export const oneCast = () => {
  setLocalStorage('skillSrcId', '630012');
  setLocalStorage('skillTarId', '630021');
  // Storage holds text, so the first two skills are joined with a comma.
  setLocalStorage('skillList', table.get('unit', 630012).skills.slice(0, 2).join());
  const scene = new SceneSkill();
  director.changeScene(scene, true, undefined, () => {
    // Both positions have to be filled in before apply.
    scene.tpSrcPos.text = scene.tpTarPos.text = '0';
    scene.apply();
    scene.play();
  });
};
oneCast.seenAfter = 3000;

export const serversRecord = () => show(new Test2Battle(1), duel(), undefined, noop);
serversRecord.seenAfter = 4000;
