/** @namespace com */
import { kuser } from '#framework/kuser';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import { network } from '#net/network';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { lasting } from '#player/lasting';
import { modifyLanguageKey } from '#ui/texts/tableReferences';
import type { MailRecord } from './records.ts';

declare module '#framework/kuser' {
  interface User {
    mail: Mail;
  }
}

/** The server writes 1, the client true. */
const isSet = (flag: number | boolean | undefined): boolean => Number(flag) === 1;

export const isMailRead = ({ isRead }: MailRecord): boolean => isSet(isRead);

/** It still holds gifts. */
export const isMailClaim = ({ attach, isClaimed }: MailRecord): boolean => !!attach && !isSet(isClaimed);

/** New ones first, and among them those that hold something. */
const rank = (letter: MailRecord): number => 2 * Number(isMailRead(letter)) + Number(!isMailClaim(letter));

const byRank = (one: MailRecord, other: MailRecord): number => rank(one) - rank(other) || other.sendTime - one.sendTime;

/** The letters of the player. They come by push only, and none of them stands in his document. */
export class Mail {
  readonly mailDict: Record<string, MailRecord | null> = Object.create(null);
  /** always the same list */
  readonly mailList = new DataSource<MailRecord[]>([]);
  readonly newMailCount = new DataSource(0);
  readonly unclaimedMailCount = new DataSource(0);
  readonly mailCount = new DataSource(0);
  readonly up = lasting(
    new Compose(
      { unread: this.newMailCount, unclaimed: this.unclaimedMailCount },
      ({ unread, unclaimed }) => unread + unclaimed,
    ),
  );

  constructor() {
    kuser.redot.mail = this.up;
    network.setPostHandler('mail', this.onPostMail, this);
  }

  /** Null hides a letter. */
  onPostMail(letters: Readonly<Record<string, MailRecord | null>>): void {
    for (const [sid, letter] of Object.entries(letters)) {
      // references stand among the values that fill a template; a text of its own is shown as somebody typed it
      if (letter?.args) modifyLanguageKey(letter.args);
      this.mailDict[sid] = letter;
    }
    this.rebuild();
  }

  doReadMail(sids: string[], callback?: () => unknown): void {
    network.request(route.readMail, { sids }, ({ code }) => {
      if (!code) this.mark(sids, { isRead: true }, callback);
    });
  }

  doClaimMail(sids: string[], callback?: () => unknown): void {
    requestEachOnce(route.claimMail, { sids }, ({ code }) => {
      if (!code) this.mark(sids, { isClaimed: true }, callback);
    });
  }

  doDeleteMail(sids: string[], callback?: () => unknown): void {
    requestEachOnce(route.deleteMail, { sids }, ({ code }) => {
      if (code) return;
      for (const sid of sids) delete this.mailDict[sid];
      this.rebuild();
      callback?.();
    });
  }

  private mark(sids: readonly string[], change: Partial<MailRecord>, callback?: () => unknown): void {
    for (const sid of sids) {
      const letter = this.mailDict[sid];
      if (letter) Object.assign(letter, change);
    }
    this.rebuild();
    callback?.();
  }

  private rebuild(): void {
    const letters = Object.entries(this.mailDict).flatMap(([sid, letter]) =>
      letter ? Object.assign(letter, { sid }) : [],
    );
    const { mailList } = this;
    mailList.value.splice(0, Number.POSITIVE_INFINITY, ...letters.sort(byRank));
    this.newMailCount.value = letters.filter((letter) => !isMailRead(letter)).length;
    this.unclaimedMailCount.value = letters.filter(isMailClaim).length;
    this.mailCount.value = letters.length;
    mailList.dispatch();
  }
}
