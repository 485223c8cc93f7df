/**
 * The people in a guild, and those who would like to be.
 *
 * @namespace corps
 */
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

type Person = Pick<
  Parts<'WidgetApply'>,
  'imBg1' | 'imBg2' | 'imSubName' | 'widgetAvatar' | 'lbLevel' | 'lbName' | 'blPower'
>;

function clear(row: Person, index: number): void {
  row.imBg1.visible = index % 2 === 1;
  row.imBg2.visible = index % 2 === 0;
  for (const label of [row.lbName, row.lbLevel, row.blPower]) label.text = '';
  row.imSubName.source = undefined;
  row.widgetAvatar.setEmpty();
}

function show(row: Person, user: UserBasic): void {
  row.imSubName.source = getSubNameSource(user) || undefined;
  row.widgetAvatar.setUserBasic(user);
  row.lbLevel.text = str('lbLevel', user.level);
  row.lbName.text = shortName(user.nickName);
  row.blPower.text = str('lbPower', num2str(getPower(user)));
}

export class WidgetMember extends row<MemberRow>()('WidgetMember') {
  override dataChanged(): void {
    const { data } = this;
    clear(this, this.itemIndex);
    this.lbOnline.text = '';
    this.lbBuildTotal.text = `${data.build}`;
    this.lbBuildToday.text = str('lbCorpsBuildToday', data.todayBuild);
    this.imPos.source = getPosImg(data.pos);
    dbUserBasic.request([data.uid], MEMBER_AGE, () => {
      const user = dbUserBasic.get(data.uid, false);
      if (!user || this.destroyed || this.data.uid !== data.uid) return;
      show(this, user);
      setLabelOnlineState(user, this.lbOnline, PRESENCE);
    });
  }
}

export class WidgetApply extends row<ApplicantRow>()('WidgetApply') {
  private isKnown = false;

  protected override skinned(): void {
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
    if (this.isKnown) kuser.corps.allowJoin(this.data.uid, () => panelManage()?.requestUpdateApply(true));
  }
}

/** Why a list is empty. */
export class NoPeoNum extends widget('NoPeoNum') {
  constructor(text: string) {
    super();
    this.lbText.text = text;
    this.touchEnabled = false;
  }
}
