/**
 * The vote on a leader who has gone silent.
 *
 * @namespace corps
 */

import { row } from '#engine/skins/skinned';
import type { Label } from '#engine/text/label';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { duration2dhms, duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneHour, OneSecond } from '#framework/time/serverTime';
import { POS_LEADER } from '#player/profile/positions';
import type { WidgetUserHead } from '#ui/heads/widgetUserHead';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { shortName } from '#ui/rows/players';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { getPosImg } from '../emblems/emblems.ts';
import type { GuildMember } from '../guild/records.ts';

const CONFIG = { zOrder: Z.PANEL, tapOutsideClose: true };

const showRules = (): void => director.scene.push(new PanelRule('lbImpeachRule'));

/**
 * Both panels have these three parts under the same names, so each can pass itself as the seat.
 */
interface Seat {
  widgetAvatar: WidgetUserHead;
  lbName: Label;
  lbPower: Label;
}

/**
 * Empty until the guild has been told of; leader then finds nobody, and its callers must cope with
 * undefined.
 */
const members = (): [id: string, member: GuildMember][] => Object.entries(kuser.corps.cda?.members ?? {});
const leader = () => members().find(([, { pos }]) => pos === POS_LEADER);

/** Whose seat it is, and since when it has been empty. */
function showLeader({ widgetAvatar, lbName, lbPower }: Seat, since: Label): void {
  const [id, member] = leader() ?? [];
  if (!id || !member) return;
  widgetAvatar.setUserId(id);
  lbName.text = shortName(member.nickName);
  lbPower.text = str('embattlePower', num2str(member.power, true));
  since.text = duration2dhms(getServerTime() - member.offlineTime);
}

export class PanelImpeachConfirm extends panel('PanelImpeachConfirm', CONFIG) {
  /**
   * Opens only if somebody else leads and has been silent long enough: with the default limit 47
   * hours lead to the rules, 48 to the panel. Without a known leader the silence is 0, so that
   * ends at the rules too.
   */
  override onCreate(): void {
    const [id, member] = leader() ?? [];
    const silence = getServerTime() - (member?.offlineTime ?? getServerTime());
    if (id === kuser.remote.data.userId || silence < getConst('CORPS_DELATE_TIME', 48) * OneHour) {
      // Hidden before it closes, so that it does not show for a moment, and closed before the
      // rules are pushed, so that they come out on top.
      this.visible = false;
      this.close();
      showRules();
      return;
    }
    showLeader(this, this.lbTime);
    tap(this.bnCancel, () => this.close());
    tap(this.bnInfo, showRules);
    // The callback runs only when the server has agreed; after a refusal this panel stays open.
    tap(this.bnImpeach, () =>
      kuser.corps.impeachLeader(() => {
        this.close();
        director.scene.push(new PanelImpeachVote());
      }),
    );
  }
}

/**
 * Shows the running vote and follows it: CorpsChange redraws the votes, a timer counts down each
 * second, and the end of the time closes the panel.
 */
export class PanelImpeachVote extends panel('PanelImpeachVote', CONFIG) {
  private ticking?: number;

  override onCreate(): void {
    tap(this.bnInfo, showRules);
    tap(this.bnLog, () => director.scene.push(new PanelImpeachVoteLog()));
    // Neither button changes the panel itself. The new vote shows once the guild's data has
    // changed and CorpsChange is heard.
    tap(this.bnImpeach, () => kuser.corps.tanheVote(true));
    tap(this.bnCancel, () => kuser.corps.tanheVote(false));
    showLeader(this, this.lbOutTime);
    // Must be set before tick is called below: if the time is already over, that first tick clears
    // the timer by this handle. The direct call also fills in the time at once instead of a second
    // later.
    this.ticking = this.setInterval(this.tick, this, OneSecond);
    addEventListener(def.events.CorpsChange, this.showVotes, this);
    this.showVotes();
    this.tick();
  }

  /**
   * Read afresh at each use, since the guild's data may change while the panel is open.
   */
  private get vote() {
    return kuser.corps.cda?.tanhe ?? {};
  }

  /**
   * A vote without endTime counts as over, so the panel closes on its first tick. At the end the
   * guild is asked for again, because the outcome is known to the server.
   */
  private tick(): void {
    const left = (this.vote.endTime ?? 0) - getServerTime();
    if (left >= 1) {
      this.lbTime.text = str('lbImpeachVoteTimeLimit', duration2hhmmss(left));
      return;
    }
    this.clearInterval(this.ticking);
    kuser.corps.updateMyCorps();
    this.close();
  }

  private showVotes(): void {
    const { need = 0, vote = {}, nextLeaderId = '' } = this.vote;
    const heir = kuser.corps.cda?.members[nextLeaderId];
    this.lbAmNum.text = str('lbImpeachActiveNum', need);
    // The heir's head needs only his id, while name, power and office need his record among the
    // members, which may be lacking.
    if (nextLeaderId) this.widgetAvatarNew.setUserId(nextLeaderId);
    if (heir) {
      this.lbNameNew.text = shortName(heir.nickName);
      this.lbPowerNew.text = str('embattlePower', num2str(heir.power, true));
      this.imPosNew.source = getPosImg(heir.pos);
    }
    const agreed = Object.values(vote).filter(Boolean).length;
    // With 11 active members and the default share of 0.3, 3.3 is rounded up and 4 must agree.
    this.lbAgreeNum.text = `${agreed}/${Math.ceil(need * getConst('CORPS_AGREE_SCALE', 0.3))}`;
    // Looks for the entry, not its value: a no is stored as false and must hide the buttons as
    // well.
    const hasVoted = Object.hasOwn(vote, kuser.remote.data.userId);
    this.bnImpeach.visible = this.bnCancel.visible = !hasVoted;
    this.lbVoted.visible = hasVoted;
  }
}

interface Voter extends Pick<GuildMember, 'power' | 'pos'> {
  uid: string;
  vote: boolean;
  name: string;
}

/**
 * Who has left the guild is left out.
 *
 * @namespace global
 */
export class PanelImpeachVoteLog extends panel('PanelImpeachVoteLog', CONFIG) {
  /**
   * The list is made once, when the panel opens; votes that come later do not appear in it. The
   * votes hold only ids, so name, power and office are taken from the member records.
   */
  override onCreate(): void {
    const { tanhe, members = {} } = kuser.corps.cda ?? {};
    this.lsCom.itemRenderer = WidgetMember3;
    this.lsCom.data = Object.entries(tanhe?.vote ?? {}).flatMap(([uid, vote]): Voter[] => {
      const member = members[uid];
      return member ? [{ uid, vote, name: member.nickName, power: member.power, pos: member.pos }] : [];
    });
  }
}

/** @namespace global */
export class WidgetMember3 extends row<Voter>()('WidgetMember3') {
  override dataChanged(): void {
    const { uid, vote, name, power, pos } = this.data;
    const isEven = this.itemIndex % 2 === 0;
    this.imBg1.visible = isEven;
    this.imBg2.visible = !isEven;
    this.widgetAvatar.setUserId(uid);
    this.imPos.source = getPosImg(pos);
    this.lbName.text = shortName(name);
    this.lbPower.text = num2str(power, true);
    this.lbVote.text = str(vote ? 'lbAgree' : 'lbOppose');
  }
}
