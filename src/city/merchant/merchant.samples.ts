/*
 * Samples of the travelling merchant's panel and of the fight with his guard. The panel samples
 * write an offer into the player's document and then build the panel, which reads its state from
 * there. The fight sample simulates a battle against the first guard and changes to its scene.
 */
import { simulated } from '#battle/fakeSimulation';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { getServerTime, OneHour } from '#framework/time/serverTime';
import { SHOWN } from './offers.ts';
import { PanelSecretMerchant } from './panelSecretMerchant.ts';
import { SceneSecretMerchantBattle } from './sceneSecretMerchantBattle.ts';

function merchant(more: object): PanelSecretMerchant {
  const lifeTs = getServerTime() + OneHour;
  kuser.remote.receive({ hideShop: { lifeTs, st: 58, bidx: 1, discount: 1, bsucc: 0, cuts: 0, buyHis: {}, ...more } });
  // The same lifeTs as in the offer marks his arrival as already seen, so the panel skips the
  // entrance and shows the goods at once.
  kuser.localData.set(SHOWN, lifeTs);
  return new PanelSecretMerchant();
}

export const merchantOpen = () => merchant({});
export const merchantCross = () => merchant({ cuts: 3, buyHis: { 1: { 13: 1 } } });
export const merchantBeaten = () => merchant({ cuts: 3, bsucc: 1, discount: 0.7 });
for (const sample of [merchantOpen, merchantCross, merchantBeaten]) Object.assign(sample, { seenAfter: 2500 });

/** His guard stands in the way. */
export const merchantFight = () => {
  const [guard] = getConst<readonly number[]>('STAGE_MISTORY_BOSSIDS', []);
  const fight = simulated([1], [table.get('hideNpc', guard).Army]);
  director.changeScene(new SceneSecretMerchantBattle(getConst('STAGE_MISTORY_BATTLE_SCENE', 1), fight, guard), true);
};
merchantFight.seenAfter = 6000;
