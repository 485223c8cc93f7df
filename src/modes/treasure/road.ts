/** From the button of a cave into the fight for what lies in it. */
import { duel } from '#battle/duels/duel';
import { decode } from '#battle/record/decode';
import { fetchScenery } from '#battle/view/tileWorld2';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { error } from '#framework/log';
import { getConst } from '#framework/lookups';
import { dbUserBasic } from '#player/records/playerRecords';
import { alert, showMessage } from '#ui/messages/prompts';
import { getAvatarSource } from '#ui/pictures/playerImages';
import { SceneWintreature } from '../training/sceneWintreature.ts';
import { PanelWintreasureCount } from './panelWintreasureCount.ts';

/** Of the offers for who has few fights. */
const OFFER = [6, 1] as const;

/**
 * Without a fight left the player gets a message and a way to more, and no request is sent.
 * Otherwise the duel opens first, and the server is asked only when it calls ask.
 */
export function raid(uid: string): void {
  const { wintreasure } = kuser;
  if (wintreasure.upCount.value < 1) {
    showMessage(code.DONT_HAVE_GLADIATORCOUNT);
    offerMore();
    return;
  }
  const user = dbUserBasic.get(uid);
  // The scenery fetched here and the scene built after the reply must use the same field, so it is
  // read once.
  const field = getConst('WINTREASURE_BATTLE_MAP', 1);
  fetchScenery(field);
  duel({
    enemy: { userId: uid, icon: getAvatarSource(user), name: user.nickName, lv: user.level },
    ask: (answer) =>
      wintreasure.onWintreasureFight(uid, (reply) => {
        // On failure answer() hands control back to the duel. On success it isn't called, because
        // the change of scene takes over.
        if (reply.code) {
          error('战斗请求失败 后端返回', reply.code);
          answer();
          return;
        }
        // The local reward survives the delete below and goes to the scene; a reply without one
        // gives an empty list.
        const { battle, reward = [] } = reply;
        delete reply.reward; // the result shows it
        // it leads on by itself
        director.changeScene(new SceneWintreature(field, user, reward, decode(battle)));
      }),
  });
}

function offerMore(): void {
  if (kuser.wintreasure.purchasesLeft !== 0) {
    director.scene.push(new PanelWintreasureCount());
    return;
  }
  const toRecharge = () => dispatchEvent(def.OPEN_RECHARGE);
  const toOffer = () => dispatchEvent(def.OPEN_REBATE35, ...OFFER);
  // Confirming leads to the recharge, cancelling to the offer, which receives 6 and 1 as separate
  // arguments.
  alert(toRecharge, toOffer, code.WINTREASURE_COUNT_VIP);
}
