/**
 * The people in a guild, and those who would like to be.
 *
 * @namespace corps
 */
import type { ItemRenderer } from '#engine/lists/itemRenderer';
import type { Parts } from '#engine/skins/parts';
import { row, widget } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { panelManage } from '#player/profile/guild';
import { dbUserBasic, type UserBasic } from '#player/records/playerRecords';
import { getSubNameSource } from '#ui/pictures/playerImages';
import { getPower, shortName } from '#ui/rows/players';
import { tap } from '#ui/tap';
import { setLabelOnlineState } from '#ui/texts/onlineState';
import { getPosImg } from '../emblems/emblems.ts';

export interface MemberRow {
  /**
   * Besides naming the person, it tells a late answer whether the row still shows him.
   */
  uid: string;
  /** all that he has given */
  build: number;
  pos: number;
  /** of that today */
  todayBuild: number;
  power: number;
}

export interface ApplicantRow {
  uid: string;
  /** until when he waits */
  time: number;
}

/** Seconds for which a card will do. */
const [MEMBER_AGE, APPLICANT_AGE] = [300, 1800];
const PRESENCE = [1231, 1230] as const;

/** Not every row tells his title and power. */
type Person = Pick<Parts<'WidgetMember2'>, 'imBg1' | 'imBg2' | 'widgetAvatar' | 'lbLevel' | 'lbName'> &
  Partial<Pick<Parts<'WidgetApply'>, 'imSubName' | 'blPower'>>;

/**
 * Lists reuse their rows, so the last person's traces must go before the new card is asked for;
 * otherwise they would stay until the answer comes.
 */
function clear(row: Person, index: number): void {
  row.imBg1.visible = index % 2 !== 0; // also of one that stands alone
  row.imBg2.visible = index % 2 === 0;
  for (const label of [row.lbName, row.lbLevel, row.blPower]) if (label) label.text = '';
  if (row.imSubName) row.imSubName.source = undefined;
  row.widgetAvatar.setEmpty();
}

function show(row: Person, user: UserBasic): void {
  if (row.imSubName) row.imSubName.source = getSubNameSource(user) || undefined;
  row.widgetAvatar.setUserBasic(user);
  row.lbLevel.text = str('lbLevel', user.level);
  row.lbName.text = shortName(user.nickName);
  if (row.blPower) row.blPower.text = str('lbPower', num2str(getPower(user)));
}

type Member = Person &
  Pick<Parts<'WidgetMember2'>, 'lbOnline' | 'lbBuildTotal' | 'lbBuildToday' | 'imPos'> &
  ItemRenderer<MemberRow>;

/**
 * Works in two steps: what the guild knows (gifts, position) is shown at once, what belongs to the
 * player's card follows when that has come. Both member widgets share it.
 */
function showMember(row: Member): void {
  const { data } = row;
  clear(row, row.itemIndex);
  row.lbOnline.text = '';
  row.lbBuildTotal.text = `${data.build}`;
  row.lbBuildToday.text = str('lbCorpsBuildToday', data.todayBuild);
  row.imPos.source = getPosImg(data.pos);
  dbUserBasic.request([data.uid], MEMBER_AGE, () => {
    const user = dbUserBasic.get(data.uid, false);
    // The row may have been given to somebody else meanwhile: asked for 100 and then scrolled on
    // to 112, it must not show the card of 100. Uids are compared, so new data about the same
    // person does no harm.
    if (!user || row.destroyed || row.data.uid !== data.uid) return;
    show(row, user);
    setLabelOnlineState(user, row.lbOnline, PRESENCE);
  });
}

export class WidgetMember extends row<MemberRow>()('WidgetMember') {
  override dataChanged(): void {
    showMember(this);
  }
}

/** The one whom a panel is about. */
export class WidgetMember2 extends row<MemberRow>()('WidgetMember2') {
  /**
   * Setting data is enough: dataChanged then fills the widget as it does in a list.
   */
  setContent(member: MemberRow): void {
    this.data = member;
  }

  override dataChanged(): void {
    showMember(this);
  }
}

export class WidgetApply extends row<ApplicantRow>()('WidgetApply') {
  /**
   * True only while the card of the present applicant is shown, so nobody is admitted unseen. It
   * falls back to false whenever the row changes hands.
   */
  private isKnown = false;

  protected override skinned(): void {
    // Bound once for the life of the row. The uid is read at the tap, so a reused row admits the
    // one it shows then.
    tap(this.bnAllow, (touch) => {
      touch.stopPropagation(); // the row around it leads to his card
      this.admit();
    });
  }

  override dataChanged(): void {
    const { data } = this;
    clear(this, this.itemIndex);
    this.isKnown = false;
    dbUserBasic.request([data.uid], APPLICANT_AGE, () => {
      const user = dbUserBasic.get(data.uid, false);
      if (!user || this.destroyed || this.data.uid !== data.uid) return;
      show(this, user);
      this.isKnown = true;
    });
  }

  private admit(): void {
    // The member panel may be closed before the answer comes; then there is no list to renew.
    if (this.isKnown) kuser.corps.allowJoin(this.data.uid, () => panelManage()?.requestUpdateApply(true));
  }
}

/** Why a list is empty. */
export class NoPeoNum extends widget('NoPeoNum') {
  constructor(text: string) {
    super();
    this.lbText.text = text;
    // Mere text, which should not catch any touches.
    this.touchEnabled = false;
  }
}
