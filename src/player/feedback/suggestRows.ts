/**
 * A conversation with customer service in the list of all of them.
 *
 * @namespace setting
 */
import { row } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { time2minutes } from '#framework/time/dates';
import { findAncestor } from '#ui/placing';
import { tap } from '#ui/tap';
import type { Conversation, SuggestReplyEntry } from './conversation.ts';
import { colorOf } from './replyColor.ts';
import { SuggestReply } from './suggestReply.ts';

const UNREAD = 0;

/** Shows the last reply, or all of them once it is opened. */
export class WidgetSuggest extends row<Conversation>()('WidgetSuggest') {
  protected override skinned(): void {
    this.lsReply.itemRenderer = WidgetReply;
    tap(this.gpChatUp, this.toggle, this);
  }

  override dataChanged(): void {
    const { content, date, isRead, list } = this.data;
    this.lbSendContent.text = content;
    this.lbSendTime.text = time2minutes(Date.parse(date));
    this.imIsRead.visible = isRead === UNREAD;
    this.gpChatUp.showing = list.length > 1;
    this.lbCount.text = `${list.length}`;
    this.showReplies();
  }

  /** The conversation remembers it, since other rows will show it too. */
  private toggle(): void {
    this.data.state = this.data.state ? 0 : 1;
    this.showReplies();
  }

  private showReplies(): void {
    const { state, list } = this.data;
    this.lsReply.data = state ? list : list.slice(-1);
    this.gpCount.showing = !state && list.length > 1;
    this.imChatUp.scaleY = state ? 1 : -1;
  }
}

/** The player can answer when customer service has had the last word. */
export class WidgetReply extends row<SuggestReplyEntry>()('WidgetReply') {
  protected override skinned(): void {
    tap(this.btnAnswer, this.answer, this);
  }

  override dataChanged(): void {
    const { content, date, isLast, userId, asker } = this.data;
    this.lbReplyContent.text = content;
    this.lbReplyTime.text = time2minutes(Date.parse(date));
    this.lbReplyContent.textColor = this.lbReplyTime.textColor = colorOf(this.data);
    this.btnAnswer.showing = isLast && userId !== asker;
  }

  private answer(): void {
    const row = findAncestor(this, WidgetSuggest);
    if (row) director.scene.push(new SuggestReply(row.data));
  }
}
