/** @namespace corps */
import type { ItemTap } from '#engine/lists/list';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { callTwiceLater } from '#framework/plat/environment';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getServerTime } from '#framework/time/serverTime';
import {
  TYPE_CORPS_APPLY,
  TYPE_CORPS_MANAGE,
  TYPE_CORPS_MYSELF,
  TYPE_CORPS_VICE,
  TYPE_DEFAULT,
} from '#player/profile/cardTypes';
import { PanelPlayer } from '#player/profile/panelPlayer';
import { POS_LEADER } from '#player/profile/positions';
import { Z } from '#ui/layers';
import { alert } from '#ui/messages/alert';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { placeBelowHead } from '#ui/placing';
import { Redot } from '#ui/plugins/redot';
import { shortName } from '#ui/rows/players';
import { itemTap, tap } from '#ui/tap';
import type { View } from '#ui/view';
import { CHAT_CHANNEL, SUB_CORPS_RECRUIT } from '../chat/records.ts';
import { TYPE_APPLY, TYPE_MEMBER } from './corps.ts';
import { noticeNow, PanelEditCorps, PanelEditCorpsNotice, PanelEditCorpsSetting } from './editors.ts';
import { roomOf } from './limits.ts';
import { type ApplicantRow, type MemberRow, NoPeoNum, WidgetApply, WidgetMember } from './memberRows.ts';

const ATTRIBUTES = ['icon', 'level', 'setting', 'members', 'todayContri', 'apply', 'name', 'txt'];
/** What changes with the people in it: the hall below shows some of it. */
const OF_MEMBERS = ['members', 'todayContri', 'level', 'memberCount', 'leaderName', 'totalPower'];
const ASK_RECRUIT = code.SEND_CORPS_RECRUIT_MESSAGE;
/** In the middle of the empty list: below it stand buttons. */
const NOTICE_AT = 520;

/** Who belongs to the guild, who would like to, and what its officers do about it. */
export class PanelCorpsManage extends panel('PanelCorpsManage', {
  zOrder: Z.FRONT,
  excludeKey: 'corps.PanelCorpsManage',
  bottom: 0,
}) {
  /** the tab that it shows */
  index = TYPE_MEMBER;
  /**
   * True when the player's position may admit members. It decides which buttons he sees and which
   * card opens for another member; it is set anew with each update of the members.
   */
  isManager = false;
  /**
   * Empty while no member holds the leader's position.
   */
  leaderId = '';
  private members: MemberRow[] = [];
  private applys: ApplicantRow[] = [];
  /**
   * Made when the list of applicants is first found empty, then kept and only shown or hidden.
   */
  private emptyNotice?: NoPeoNum;

  override resize(): void {
    super.resize();
    placeBelowHead(this);
  }

  /**
   * The panel is filled at once from the record at hand and once more when the server has
   * answered, so setCorps has to cope with a record that is missing or partial.
   */
  override onCreate(): void {
    const { corps } = kuser;
    this.lsCom.itemRenderer = WidgetMember;
    // Rows of both tabs carry a uid, so one handler serves them and need not change with the tab.
    itemTap(this.lsCom, ({ item }: ItemTap<MemberRow | ApplicantRow>) => this.openCard(item.uid));
    const dot = new Redot();
    dot.install(this.bnApply);
    this.bindWithFunc(corps.upApply, (count) => {
      dot.value = count;
    });
    tap(this.bnMember, () => this.select(TYPE_MEMBER));
    tap(this.bnApply, () => this.select(TYPE_APPLY));
    tap(this.bnChangeName, () => this.edit(new PanelEditCorps()));
    tap(this.bnChangeNotice, () => this.edit(new PanelEditCorpsNotice()));
    tap(this.bnSetting, () => this.edit(new PanelEditCorpsSetting()));
    tap(this.bnRecruit, this.recruit, this);
    tap(this.bnClear, this.clear, this);
    tap(this.bnQuit, this.quit, this);
    this.showTab();
    this.setCorps();
    corps.updateMyCorps(ATTRIBUTES, () => this.destroyed || this.setCorps());
  }

  private get ownId(): string {
    return kuser.remote.data.userId;
  }

  // The guild

  private setCorps(): void {
    const { cda } = kuser.corps;
    const { icon = '1_1', name = '', level = 1 } = cda ?? {};
    this.widgetLog.data = { icon };
    this.lbName.text = name;
    this.lbLevel.text = str('lbLevel', level);
    this.lbNotice.text = noticeNow();
    this.updateMembers();
    this.updateApply();
  }

  /**
   * Every editor goes through here. None opens while the guild's state is falsy, and once an
   * editor is gone the panel is drawn again from the record, provided it still exists.
   */
  private edit(editor: View): void {
    if (!kuser.corps.state.value) return;
    editor.byDestroy(() => this.destroyed || this.setCorps());
    director.scene.push(Object.assign(editor, { initiator: this }));
  }

  // Members

  private updateMembers(): void {
    const { members = {}, todayContri = {}, level = 1 } = kuser.corps.cda ?? {};
    const entries = Object.entries(members);
    const position = table.get('corpsPosition', members[this.ownId]?.pos, null);
    this.isManager = !!position?.setJoin;
    for (const part of [this.bnChangeNotice, this.bnApply]) part.visible = this.isManager;
    this.bnChangeName.visible = position?.rename === 1;
    // If nobody leads, the fallback yields an empty id and no leader, instead of failing on the
    // destructuring.
    const [leaderId, leader] = entries.find(([, { pos }]) => pos === POS_LEADER) ?? [''];
    this.leaderId = leaderId;
    this.lbLeader.text = shortName(leader?.nickName);
    this.lbPeoNum.text = `${entries.length}/${roomOf(level)}`;
    // Members who have given nothing today have no entry of their own and count as 0.
    const rows = entries.map(([uid, { pos, contri, power }]) => {
      return { uid, pos, build: contri, todayBuild: todayContri[uid] ?? 0, power };
    });
    // Gives 0 for the player and 1 for the others, so that his own row sorts to the top.
    const isOther = ({ uid }: MemberRow) => Number(uid !== this.ownId);
    // After the player come the lower position numbers, and within a position those who have given
    // more: at position 3, a total of 500 stands above 300. Sorting in place is fine, as the rows
    // have just been made.
    this.members = rows.sort((a, b) => isOther(a) - isOther(b) || a.pos - b.pos || b.build - a.build);
    // The rows are kept up to date in any case, but reach the list only on their own tab.
    // Otherwise a late answer would put members into rows made for applicants.
    if (this.index === TYPE_MEMBER) this.lsCom.data = this.members;
  }

  requestUpdateMember(): void {
    const { corps } = kuser;
    if (corps.ownId) corps.updateMyCorps(OF_MEMBERS, () => this.destroyed || this.updateMembers());
  }

  // Applicants

  private updateApply(keepScroll = false): void {
    const now = getServerTime();
    const waiting = Object.entries(kuser.corps.cda?.apply ?? {}).filter(([, time]) => time > now);
    this.applys = waiting.map(([uid, time]) => ({ uid, time })).sort((a, b) => a.time - b.time);
    if (this.index !== TYPE_APPLY) return;
    // Read before the list gets its new data, to be put back afterwards when the caller wants the
    // position kept.
    const { scrollV } = this.scCom;
    this.lsCom.data = this.applys;
    this.showEmpty(!this.applys.length);
    if (!keepScroll) return;
    // The position is restored with a delay, not right after the data is set, and the panel may
    // have been closed by then.
    callTwiceLater(() => {
      if (!this.destroyed) this.scCom.scrollV = scrollV;
    });
  }

  requestUpdateApply(keepScroll = false): void {
    const { corps } = kuser;
    if (corps.ownId) corps.updateMyCorps(['apply'], () => this.destroyed || this.updateApply(keepScroll));
  }

  /**
   * The notice is created at the first need only. Hiding it before it was ever needed does
   * nothing.
   */
  private showEmpty(isEmpty: boolean): void {
    if (isEmpty && !this.emptyNotice) {
      this.emptyNotice = new NoPeoNum(str('lbCorpsApplyMsg'));
      this.addChild(Object.assign(this.emptyNotice, { horizontalCenter: 0, bottom: NOTICE_AT }));
    }
    if (this.emptyNotice) this.emptyNotice.visible = isEmpty;
  }

  private clear(): void {
    kuser.corps.cleanApplyList(() => {
      if (this.destroyed) return;
      // If the player is no longer in a guild when the answer comes, requestUpdateApply would
      // return without doing anything, so the list is emptied directly.
      if (kuser.corps.ownId) this.requestUpdateApply();
      else if (this.index === TYPE_APPLY) this.lsCom.data = [];
    });
  }

  // Tabs

  select(index: number): void {
    this.index = index;
    this.showTab();
    // The old rows are removed before the renderer changes, so that no applicant is drawn as a
    // member or the other way round. The new rows follow with the server's answer.
    this.lsCom.data = [];
    this.lsCom.itemRenderer = index === TYPE_APPLY ? WidgetApply : WidgetMember;
    if (index === TYPE_APPLY) {
      // Looking at the applicants settles the red dot on their tab, which is bound to this count.
      kuser.corps.upApply.value = 0;
      this.requestUpdateApply();
    } else {
      this.requestUpdateMember();
      this.showEmpty(false);
    }
  }

  private showTab(): void {
    const isApply = this.index === TYPE_APPLY;
    this.bnMember.currentState = isApply ? 'up' : 'selected';
    this.bnApply.currentState = isApply ? 'selected' : 'up';
    this.gpMember.visible = !isApply;
    this.gpApply.visible = isApply;
  }

  // What can be done

  /** What the card offers follows from who looks at whom. */
  private cardType(uid: string): number {
    if (this.index === TYPE_APPLY) return TYPE_CORPS_APPLY;
    if (uid === this.ownId) return TYPE_CORPS_MYSELF;
    if (this.leaderId === this.ownId) return TYPE_CORPS_MANAGE;
    return this.isManager ? TYPE_CORPS_VICE : TYPE_DEFAULT;
  }

  private openCard(uid: string): void {
    director.scene.push(Object.assign(new PanelPlayer(uid, this.cardType(uid)), { initiator: this }));
  }

  private recruit(): void {
    const { cda, ownId: corpId } = kuser.corps;
    // The message is built from the guild's record, so without one there is nothing to send.
    if (!cda) return;
    const { level, name, setting } = cda;
    const param = { corpId, level, name, applyLv: setting.applyLv };
    // The const assertion keeps the exact types of the three values, which would otherwise blur
    // into one array type.
    const [channel, message, sub] = [CHAT_CHANNEL.CORPS, 'lbCorpsRecruitChatMessage', SUB_CORPS_RECRUIT] as const;
    // Only a code of 0 brings the message of success; with any other value nothing is shown here.
    const tell = ({ code: failure }: { code: number }) => failure || toast('lbCorpsRecruitSendSuccess');
    const send = () => kuser.chat.send(channel, message, sub, undefined, tell, param);
    // Nothing is sent at this point: send is handed over as the action of the question, together
    // with the price.
    alert(send, null, ASK_RECRUIT, getConst('CORP_RECRUIT_COST', 0));
  }

  /**
   * The configured waiting times are spread into separate arguments for the question. The panels
   * are closed only after the exit has been answered.
   */
  private quit(): void {
    const waits = getConst<readonly number[]>('CORPS_QUIT_TIME', []);
    alert(() => kuser.corps.exit(() => this.destroyed || this.closeAll()), null, code.EXIT_CORPS, ...waits);
  }
}
