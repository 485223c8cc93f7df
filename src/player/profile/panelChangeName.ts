/** @namespace player */
import { port } from '#engine/port';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { above, kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { IS_CENSOR } from '#framework/plat/edition';
import { table } from '#framework/table';
import { getLoginAgent } from '#net/loginAgent';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkItemCost } from '#ui/costs/checkCost';
import { getIcon } from '#ui/icons';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { nameFault } from './nameFault.ts';

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.changeName': { ask: { nickName: string }; reply: object };
  }
}

/** A name to begin with: `guide.NamePlugin`. */
export const randomName = port((): string => '');

/** The name that the player gave himself at first, and one change of it. */
const FREE_NAMES = 2;

/**
 * A function and not a constant, so the table is read when the price is needed and not while the
 * module loads.
 */
const price = () => getConst('CHANGE_NAME_COST', 0);

export class PanelChangeName extends panel('PanelChangeName') {
  private isFree = false;

  override onCreate(): void {
    // A counter of 0 or 1 still gives a free change; from 2 on, a ticket or diamonds are needed.
    this.isFree = kuser.remote.fetch('counter.changeName', 0) < FREE_NAMES;
    // The present name goes into the prompt and not into the text, so confirming an untouched
    // field does not submit the old name.
    this.txNickName.prompt = kuser.remote.fetch('nickName', '');
    if (this.isFree && IS_CENSOR()) this.txNickName.text = randomName();
    this.lbFree.visible = this.isFree;
    this.gpCost.visible = !this.isFree;
    this.showCost();
    tap(this.bnOk, this.onOk, this);
  }

  private get hasTicket(): boolean {
    return above.inventory.countItem(def.ITEM_UPDATE_USERNAME) > 0;
  }

  /**
   * A ticket goes before diamonds: with one in the bag the label reads 1 beside the ticket's icon,
   * otherwise it shows the price, such as 200.
   */
  private showCost(): void {
    const { hasTicket } = this;
    this.imCost.source = hasTicket ? getIcon(table.get('item', def.ITEM_UPDATE_USERNAME).mIcon) : 'icon_cost_gold_png';
    this.lbCost.text = `${hasTicket ? 1 : price()}`;
  }

  /**
   * A faulty name leaves the panel open with its text, so it can be corrected. The conditions stop
   * at the first that holds, so diamonds are checked only when the change is not free and no
   * ticket is held. With 199 diamonds for a price of 200 the panel closes and nothing is sent.
   */
  private onOk(): void {
    const nickName = this.txNickName.text;
    const fault = nameFault(nickName);
    if (fault) showMessage(fault);
    else if (this.isFree || this.hasTicket || checkItemCost(def.ITEM_DIAMOND, price())) this.rename(nickName);
    else this.close();
  }

  /**
   * Sends the name alone, without saying whether it is free or paid by ticket or diamonds. The
   * panel closes on a refusal too; only code 0 brings the success message and the report to the
   * login agent.
   */
  private rename(nickName: string): void {
    requestOnce(route.changeName, { nickName }, (reply) => {
      if (!reply.code) {
        getLoginAgent().recordUserUpdate('sdkEventNameChange');
        showMessage(code.REVISE_SUCCESS);
      }
      this.close();
    });
  }
}
