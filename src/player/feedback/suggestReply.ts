/**
 * One conversation with customer service, and the player's next words in it.
 *
 * @namespace setting
 */
import { row } from '#engine/skins/skinned';
import { str } from '#framework/strings';
import { time2minutes } from '#framework/time/dates';
import { Z } from '#ui/layers';
import { toastRaw } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import type { Conversation, SuggestReplyEntry } from './conversation.ts';
import { colorOf } from './replyColor.ts';
import { SuggestMessage } from './suggestMessage.ts';

export class WidgetSuggestList extends row<SuggestReplyEntry>()('WidgetSuggestList') {
  override dataChanged(): void {
    const { content, date } = this.data;
    // Row 0, the opening message, has no background; rows 1, 3 and so on have one.
    this.imgBg.visible = this.itemIndex % 2 === 1;
    this.lbReplyContent.text = content;
    this.lbReplyTime.text = time2minutes(Date.parse(date));
    this.lbReplyContent.textColor = this.lbReplyTime.textColor = colorOf(this.data);
  }
}

export class SuggestReply extends panel('SuggestReply', { zOrder: Z.POP }) {
  constructor(private readonly conversation: Conversation) {
    // above the list of conversations, from which it is opened
    super();
  }

  override onCreate(): void {
    const { userId, date, content, list } = this.conversation;
    this.lsSuggest.itemRenderer = WidgetSuggestList;
    // The opening message is not part of `list`, so it goes in front as an entry of its own. With
    // `asker` equal to `userId` it gets the colour of the player's words.
    this.lsSuggest.data = [{ userId, date, content, isLast: false, asker: userId }, ...list];
    tap(this.bnSend, this.send, this);
  }

  private send(): void {
    const { text } = this.etContent;
    if (!text) {
      toastRaw(str('lbSugguestInput'));
      return;
    }
    // The callback runs only once the server has taken the reply and, if the client still holds
    // the conversation, the reply has been added to it. After a failure the text stays and the
    // panel remains open, so the player can send again.
    SuggestMessage.getInstance().doSuggestReply(text, this.conversation._id, '', '', () => {
      this.etContent.text = '';
      toastRaw(str('toastSuggustSuccess'));
      this.close();
    });
  }
}
