/** @namespace setting */
import type { CheckBox } from '#engine/display/toggleButton';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { i18n } from '#framework/i18n';
import type { Reply } from '#net/reply';
import { Z } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { toastRaw, WidgetToast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { change, tap } from '#ui/tap';
import { SuggestMessage } from './suggestMessage.ts';
import { WidgetSuggest } from './suggestRows.ts';

const LONGEST = 1000;

/** Lets the player write to customer service, and read what it has answered. */
export class PanelSuggest extends panel('PanelSuggest', { zOrder: Z.POP }) {
  /** what it is about, in the words of the chosen box */
  private type: string | undefined;

  override onCreate(): void {
    const client = SuggestMessage.getInstance();
    tap(this.bnSend, this.send, this);
    for (const box of this.boxes) change(box, () => this.choose(box));
    client.requestMessage(false);
    client.readSuggestMessage();
    // a letter may have reached the server though its reply was lost
    addEventListener(evtd.RECONN_SUCCESS, () => client.requestMessage(false), this);
    this.lsSuggest.itemRenderer = WidgetSuggest;
    this.bindWithFunc(client.messageList, (list) => {
      this.lsSuggest.data = list;
      this.lbEmpty.visible = !list?.length;
    });
  }

  private get boxes(): CheckBox[] {
    return [this.choiceTable1, this.choiceTable2, this.choiceTable3, this.choiceTable4];
  }

  /** At most one box is on. */
  private choose(chosen: CheckBox): void {
    const isOn = chosen.selected;
    this.type = isOn ? chosen.text : undefined;
    for (const box of this.boxes) box.selected = isOn && box === chosen;
  }

  private send(): void {
    const { text } = this.etContent;
    const { type } = this;
    if (!text) toastRaw(i18n.lbSugguestInput);
    else if (type === undefined) toastRaw(i18n.lbSugguestType);
    else if (text.length > LONGEST) toastRaw(i18n.lbSugguestCharLimit);
    else SuggestMessage.getInstance().doSuggestSend(text, type, (reply) => this.onReply(reply));
  }

  private onReply(reply: Reply): void {
    if (!reply.code) {
      this.etContent.text = '';
      toastRaw(i18n.toastSuggustSuccess);
    } else if (typeof reply.msg === 'string' && reply.msg) {
      reply.code = code.OK;
      director.scene.push(new WidgetToast(reply.msg));
    } else if (reply.code === code.BAD_NETWORK || reply.code === code.UNAUTH_STATE) {
      showMessage(reply.code); // the server's own failures are told without us
    }
  }
}
