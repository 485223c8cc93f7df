/** @namespace com */
import { row } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str_ts } from '#framework/strings';
import { table } from '#framework/table';
import { time2text } from '#framework/time/dates';
import { WidgetItem } from '#items/cells/widgetItem';
import { awardToItem } from '#ui/costs/awards';
import { showMessage } from '#ui/messages/prompts';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { isMailClaim, isMailRead } from './mail.ts';
import type { MailRecord } from './records.ts';

/**
 * Draws one letter as a row of the mail list and lets the player claim or delete that letter
 * alone. Each new letter passes through dataChanged, which picks the state, writes the words,
 * fills the gifts and sets the row's height last. The words come from a table row or from the
 * letter itself.
 */
const PLAIN_ICON = 'icon_ach60_png';

/** Heights with and without gifts, and what lies below the words. A long letter takes more. */
const WITH_GIFTS = { height: 350, foot: 164 };
const WORDS_ONLY = { height: 230, foot: 24 };

export class WidgetMail extends row<MailRecord>()('WidgetMail') {
  protected override skinned(): void {
    this.lsAttach.itemRenderer = WidgetItem;
    tellOfItems(this.lsAttach);
    tap(this.bnDelete, this.throwAway, this);
    // The letter is looked up at the tap, so a row that has since been given another letter claims
    // the one it now shows.
    tap(this.bnClaim, () => kuser.mail.doClaimMail([this.data.sid]));
  }

  override dataChanged(): void {
    const { data } = this;
    const { attach, sendTime } = data;
    const holdsGifts = isMailClaim(data);
    const isRead = isMailRead(data);
    // A read letter with gifts still to claim stays 'up'.
    this.currentState = isRead && !holdsGifts ? 'read' : 'up';
    this.imNew.visible = !isRead;
    this.lbTime.text = time2text(sendTime);
    this.showWords();
    this.gpAttach.visible = !!attach;
    this.lsAttach.data = awardToItem(attach ?? []);
    this.bnClaim.visible = holdsGifts;
    this.imClaimed.visible = !holdsGifts;
    const { height, foot } = attach ? WITH_GIFTS : WORDS_ONLY;
    // Measured after showWords, as the content's height depends on its text. Words alone at y 80
    // and 200 high need 80 + 200 + 24 = 304, which beats 230.
    this.height = Math.max(height, this.lbContent.y + this.lbContent.height + foot);
  }

  private showWords(): void {
    const { template, args = [], title = '', subTitle = '', content = '' } = this.data;
    const { lbTitle, lbSubTitle, lbContent } = this;
    const letter = template ? table.get('mail', template, null) : null;
    this.imIcon.source = letter?.ICON ?? PLAIN_ICON;
    if (letter) {
      str_ts(lbTitle, null, letter.TITLE, args);
      str_ts(lbSubTitle, null, letter.SUBTITLE, args);
      str_ts(lbContent, null, letter.CONTENT, args);
      return;
    }
    // A template id without a table row, say 57, shows as [57] with no subtitle and a stock text.
    lbTitle.text = template ? `[${template}]` : title;
    lbSubTitle.text = template ? '' : subTitle;
    lbContent.text = template ? getCStr('lbEaimlContent', '邮件内容模板找不到') : content;
  }

  private throwAway(): void {
    const { data } = this;
    if (isMailClaim(data)) showMessage(code.NO_DELETE_WITH_ATTACH);
    else kuser.mail.doDeleteMail([data.sid], () => showMessage(code.MAIL_DELETED));
  }
}
