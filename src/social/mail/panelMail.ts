/** @namespace com */
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { kuser } from '#framework/kuser';
import { str_t } from '#framework/strings';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { isMailClaim, isMailRead } from './mail.ts';
import type { MailRecord } from './records.ts';
import { WidgetMail } from './widgetMail.ts';

/**
 * Shows the player's letters in a list and acts on all of them at once. A change in the shared
 * mail list redraws the panel, while the two buttons filter that list at the moment of the tap and
 * hand the ids to the mail service in a single call. When the filter leaves no id, nothing is sent
 * and a message says so.
 */
const idsOf = (letters: readonly MailRecord[]): string[] => letters.map(({ sid }) => sid);

/** The post station. Whoever leaves it has read what lies there. */
export class PanelMail extends panel('PanelMail', { excludeKey: def.EXCLUDE_PANEL }) {
  private readonly mail = kuser.mail;

  override onCreate(): void {
    this.lsMail.itemRenderer = WidgetMail;
    str_t(this.lbEmpty, 'MailEmpty');
    this.bindWithFunc(this.mail.mailList, () => this.show());
    tap(this.bnDeleteAll, this.deleteAll, this);
    tap(this.bnClaimAll, this.claimAll, this);
  }

  private show(): void {
    const { mailList, mailCount, unclaimedMailCount } = this.mail;
    this.lsMail.data = mailList.value;
    str_t(this.lbTip, 'lbMailUnclaimed', unclaimedMailCount.value, mailCount.value);
    this.imDot.visible = unclaimedMailCount.value > 0;
    this.gpEmpty.visible = !mailCount.value;
  }

  private deleteAll(): void {
    const { mail } = this;
    // Letters that still hold gifts are kept: of five letters with two claimable, three ids are
    // sent. The message waits for the callback.
    const sids = idsOf(mail.mailList.value.filter((letter) => !isMailClaim(letter)));
    if (sids.length) mail.doDeleteMail(sids, () => showMessage(code.MAIL_DELETED));
    else showMessage(code.NO_MAIL_DELETE);
  }

  private claimAll(): void {
    const { mail } = this;
    const sids = idsOf(mail.mailList.value.filter(isMailClaim));
    if (sids.length) mail.doClaimMail(sids);
    else showMessage(code.NO_MAIL_CLAIM);
  }

  override onDestroy(): void {
    const { mail } = this;
    // This panel reports reading only on leaving, so showing the list does not by itself mark the
    // letters as read.
    const sids = idsOf(mail.mailList.value.filter((letter) => !isMailRead(letter)));
    if (sids.length) mail.doReadMail(sids);
  }
}

when('openMail', () => director.scene.push(new PanelMail()));
