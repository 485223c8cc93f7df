/**
 * One conversation with customer service, and the player's next words in it.
 *
 * @namespace setting
 */
import { ItemRenderer } from '#engine/lists/itemRenderer';
import type { Parts } from '#engine/skins/parts';
import { str } from '#framework/strings';
import { time2minutes } from '#framework/time/dates';
import { ScaleMode, Z } from '#ui/layers';
import { toastRaw } from '#ui/messages/toast';
import { tap } from '#ui/tap';
import { View } from '#ui/view';
import type { Conversation, SuggestReplyEntry } from './conversation.ts';
import { colorOf } from './replyColor.ts';
import { SuggestMessage } from './suggestMessage.ts';

export interface WidgetSuggestList extends Parts<'WidgetSuggestList'> {}

export class WidgetSuggestList extends ItemRenderer<SuggestReplyEntry> {
  constructor() {
    super('WidgetSuggestList');
  }

  override dataChanged(): void {
    const { content, date } = this.data;
    this.imgBg.visible = this.itemIndex % 2 === 1;
    this.lbReplyContent.text = content;
    this.lbReplyTime.text = time2minutes(Date.parse(date));
    this.lbReplyContent.textColor = this.lbReplyTime.textColor = colorOf(this.data);
  }
}

export interface SuggestReply extends Parts<'SuggestReply'> {}

export class SuggestReply extends View {
  constructor(private readonly conversation: Conversation) {
    // above the list of conversations, from which it is opened
    super({ skin: 'SuggestReply', zOrder: Z.POP, mask: true, scaleMode: ScaleMode.AUTO });
  }

  override onCreate(): void {
    const { userId, date, content, list } = this.conversation;
    this.lsSuggest.itemRenderer = WidgetSuggestList;
    this.lsSuggest.data = [{ userId, date, content, isLast: false, asker: userId }, ...list];
    tap(this.bnClose, this.close, this);
    tap(this.btnClose, this.close, this);
    tap(this.bnSend, this.send, this);
  }

  private send(): void {
    const { text } = this.etContent;
    if (!text) {
      toastRaw(str('lbSugguestInput'));
      return;
    }
    SuggestMessage.getInstance().doSuggestReply(text, this.conversation._id, '', '', () => {
      this.etContent.text = '';
      toastRaw(str('toastSuggustSuccess'));
      this.close();
    });
  }
}
