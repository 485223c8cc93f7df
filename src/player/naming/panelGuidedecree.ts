/**
 * The court's decree asks a new player for his name. The city shows it until he has one.
 *
 * @namespace guide
 */
import { classByName, createByName } from '#engine/registry';
import { code } from '#framework/code';
import { config } from '#framework/config';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { channelSdk, RecordStep } from '#net/channelSdk';
import { getLoginAgent } from '#net/loginAgent';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { attachEditInput } from '#ui/device/attachEditInput';
import { Z } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import type { View } from '#ui/view';
import { isTooLong, nameFault } from '../profile/nameFault.ts';
import { NamePlugin } from './namePlugin.ts';

/**
 * Found by name in the registry when the decree closes, so this panel needs no import of the gift
 * and works where it is not registered.
 */
const GIFT = 'campaign.PanelCreateRecruitVipGift';
const GIFT_SHOWN = 'createRecruitVipGift';

export class PanelGuidedecree extends panel('PanelGuideDecree', { zOrder: Z.POP, title: 'None' }) {
  private readonly names = new NamePlugin();

  override onCreate(): void {
    this.suggest();
    getLoginAgent().recordUserPreCreate();
    attachEditInput(this.txNickName, this.gpInput);
    this.gpInput.visible = true; // it holds the field itself
    tap(this.bnRandom, this.suggest, this);
    tap(this.bnOk, this.onOk, this);
    this.byClose(offerGift);
  }

  /**
   * Serves both the opening and the random button, and replaces whatever the player has typed so
   * far.
   */
  private suggest(): void {
    this.txNickName.text = this.names.randomName();
  }

  private onOk(): void {
    const nickName = this.txNickName.text;
    // Length is checked first, so `nameFault` sees only names that fit. Either way `fault` is a
    // message code, and nothing is sent while there is one.
    const fault = isTooLong(nickName) ? code.INPUT_OVER_MAXLENGTH : nameFault(nickName);
    if (fault) {
      showMessage(fault);
      // Only an empty field gets the focus. A faulty name stays as typed, so that the player can
      // correct it.
      if (!nickName) this.txNickName.focus();
      return;
    }
    requestOnce(route.changeName, { nickName }, (reply) => {
      // A reply with a code leaves the panel open with the name still in the field, so the player
      // can try another one.
      if (!reply.code) this.onNamed();
    });
  }

  /**
   * Runs only after the server has accepted the name. The button goes before the panel closes, so
   * the same name cannot be confirmed twice.
   */
  private onNamed(): void {
    getLoginAgent().recordUserRegister();
    this.bnOk.visible = false;
    if (config.useSdk) {
      channelSdk().recordStep(RecordStep.RoleCreateSuccuss);
      channelSdk().recordStep(RecordStep.LoginSuccess);
    }
    this.close();
  }
}

/** Once for each player, when there is something to offer. */
function offerGift(): void {
  if (kuser.getData(GIFT_SHOWN) || !classByName(GIFT)) return;
  // Reached only when the class is registered: a player who could not be offered the gift stays
  // unmarked and may still get it later.
  kuser.setData(GIFT_SHOWN, 1);
  director.scene.push(createByName<View>(GIFT));
}
