/**
 * Who the player is: some editions have to know, and thank him for it.
 *
 * @namespace kexSDK
 */
import type { TextInput } from '#engine/text/textInput';
import { config } from '#framework/config';
import { kex } from '#framework/kex';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { ScaleMode, Z } from '#ui/layers';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';

declare module '#framework/kex' {
  interface Kex {
    /** False when the input cannot be right. `done` hears 0 when the identity is proven. */
    sendIDCard(idCard: string, name: string, done: (code: number) => unknown): boolean;
  }
}

interface Fields {
  edIDCard: TextInput;
  edName: TextInput;
}

/** Sends what was typed, once at a time. */
function submitter({ edIDCard, edName }: Fields, onProven: () => unknown): () => void {
  edIDCard.restrict = '0-9xX';
  edIDCard.maxChars = 18;
  let isSent = false;
  return () => {
    if (!config.useSdk || isSent) return;
    isSent = kex.sendIDCard(edIDCard.text, edName.text, (code) => {
      isSent = false;
      if (!code) onProven();
    });
  };
}

/** Stands before the login, which goes on when it is closed. */
export class PanelBindCard extends panel('PanelBindIdCard', { zOrder: Z.POP }) {
  constructor(closed?: () => unknown) {
    super();
    if (closed) this.byDestroy(closed);
  }

  override onCreate(): void {
    const submit = submitter(this, () => this.close());
    tap(this.btnSummit, submit);
  }
}

/** Who has proven it already need only take the reward. */
export class PanelBindIdCardReward extends panel('PanelBindIdCardReward', {
  zOrder: Z.POP,
  scaleMode: ScaleMode.SCALE,
}) {
  override onCreate(): void {
    this.lbDesc.text = str('lbBindCardDesc');
    this.lbTips.text = str('lbBinCardTips');
    this.lsClaim.itemRenderer = WidgetItemExReward2Tips;
    this.lsClaim.data = getConst<readonly ItemCount[]>('ID_CARD_REWARD', []);
    const isProven = config.useSdk && kex.userAge !== -1;
    this.gpInput.showing = !isProven;
    this.btnClaim.visible = isProven;
    this.btnSummit.visible = !isProven;
    tap(this.btnClaim, this.claim, this);
    tap(
      this.btnSummit,
      submitter(this, () => this.claim()),
    );
  }

  private claim(): void {
    requestOnce(route.claimIdReward, {}, () => this.close());
  }
}
