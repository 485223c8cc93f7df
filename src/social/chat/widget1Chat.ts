/** @namespace chat */
import type { List } from '#engine/lists/list';
import { row } from '#engine/skins/skinned';
import type { Label } from '#engine/text/label';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { above, kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { OneSecond } from '#framework/time/serverTime';
import { PanelPlayer } from '#player/profile/panelPlayer';
import { getMilitaryName, getSubNameSource } from '#ui/pictures/playerImages';
import { findAncestor } from '#ui/placing';
import { tap, tapAloud } from '#ui/tap';
import { getFont } from '#ui/texts/textStyles';
import { ViewAgent } from '#ui/viewAgent';
import { PanelChat } from './panelChat.ts';
import '../emblems/emblems.ts';
import { CHAT_CHANNEL, type ChatRecord, SUB_LOOKFOR } from './records.ts';
import { answer, replyLabel, whenOpenToAll } from './replies.ts';
import { fetchMembers, fetchSpeakers, isOwn, nameOf, ownId, positionOf, speaker } from './speakers.ts';
import { spokenAt } from './spokenAt.ts';
import { showNews, wordsOf } from './words.ts';

const GAME_MASTER_FONT = 1024;

declare module '#net/above' {
  interface OwnGuild {
    icon?: string;
  }
}

/** A line of the chat: others speak at the left, the player at the right. */
export class Widget1Chat extends row<ChatRecord>()('Widget1Chat') {
  protected readonly agent = new ViewAgent(this);
  /** who can be answered */
  private userId?: string;

  constructor() {
    super();
    tap(this.bnReply, this.reply, this);
    // Without a userId the tap does nothing, which is so for news and for what the guild says by
    // itself.
    tapAloud(this.widgetAvatar, () => this.userId && director.scene.push(new PanelPlayer(this.userId)));
  }

  onCreate(): void {
    addEventListener('localThingOver', this.onThingOver, this);
  }

  private get channel(): number {
    return kuser.chat.getChannelType(this.data);
  }

  override dataChanged(): void {
    const { data: record } = this;
    const isMine = isOwn(record.from);
    // A row is used again for other records. The former speaker must not stay behind, and only
    // showSpeaker sets a new one.
    this.userId = undefined;
    this.showTime();
    this.gpLeft.showing = !isMine;
    this.gpRight.showing = isMine;
    if (isMine) this.showOwn(record);
    else this.showOther(record);
    // Has to follow showOwn or showOther, as it reads the label that they have filled. A line
    // without words, such as a call for help without param, gets no bubble.
    const [bubble, { text }] = isMine ? [this.gpSaid2, this.lbText2] : [this.gpSaid, this.lbText];
    bubble.showing = !!text;
  }

  /** Once in a while is enough. */
  private showTime(): void {
    const { data, itemIndex } = this;
    // The first row has no line before it and so shows its time. That is why the panel updates the
    // new first row after it has removed older ones.
    const before = (this.parent as List | null)?.items[itemIndex - 1] as ChatRecord | undefined;
    const pause = getConst('CHAT_SHOW_TIME_DURATION', 0) * OneSecond;
    // With a constant of 300, a line that comes 299 seconds after the one before shows no time,
    // and one after 300 seconds does.
    this.gpTime.showing = !before || data.time - before.time >= pause;
    this.lbTime.text = spokenAt(data.time);
  }

  private showOwn(record: ChatRecord): void {
    const { widgetAvatar2, lbName2, lbTitle2, imSubName2, lbText2, lbPosition2 } = this;
    // The player's own card is read from the client's data, so this side needs no request for it.
    const self = speaker(ownId());
    widgetAvatar2.setUserBasic(self);
    lbName2.text = nameOf(ownId());
    lbTitle2.text = getMilitaryName(self.title ?? 0);
    imSubName2.source = getSubNameSource(self) || undefined;
    this.showPosition(lbPosition2, ownId());
    const { to } = record;
    if (this.channel !== CHAT_CHANNEL.PRIVATE || !to) {
      lbText2.text = wordsOf(record);
      return;
    }
    // The words appear at once with the name left blank and are written again when the receiver's
    // card has come.
    lbText2.text = str('ChatToContent', '', wordsOf(record));
    fetchSpeakers([to], () => {
      if (this.isStill(record)) lbText2.text = str('ChatToContent', nameOf(to), wordsOf(record));
    });
  }

  private showOther(record: ChatRecord): void {
    const { widgetAvatar, gpGuild, imGm, lbName, lbTitle, imSubName, lbPosition, lbText } = this;
    const isNews = this.channel === CHAT_CHANNEL.SYSTEM;
    // From here to showReply whatever a former record may have left is reset. Name, title and
    // pictures of a speaker come later, and until then the row would show those of somebody else.
    widgetAvatar.visible = !record.system;
    gpGuild.showing = !!record.system;
    imGm.showing = isNews;
    lbPosition.showing = false;
    lbTitle.text = '';
    imSubName.source = undefined;
    lbName.text = record.system ? str('lbCorpsChatName') : '';
    this.showReply();
    if (isNews) {
      widgetAvatar.setSystem();
      lbName.runs = [{ text: str('lbGM'), style: getFont(GAME_MASTER_FONT) }];
      showNews(lbText, record.message, true);
      return;
    }
    lbText.text = wordsOf(record);
    if (record.system) this.showGuild();
    else if (record.from) {
      const { from } = record;
      // Needed besides the call below: fetchMembers does not call back when the members are
      // already known. This call covers that case, and the one below covers members that have yet
      // to come.
      this.showPosition(lbPosition, from);
      if (this.channel === CHAT_CHANNEL.CORPS)
        fetchMembers(() => this.isStill(record) && this.showPosition(lbPosition, from));
      this.showSpeaker(record, from);
    }
  }

  private showGuild(): void {
    const { icon } = above.corps?.cda ?? {};
    if (icon) this.corpsIcon.setCorps({ icon });
  }

  private showSpeaker(record: ChatRecord, userId: string): void {
    // Set before the card is there, so the avatar and the reply button work while the name is
    // still on its way.
    this.userId = userId;
    this.widgetAvatar.setEmpty();
    fetchSpeakers([userId], () => {
      if (!this.isStill(record)) return;
      const user = speaker(userId);
      this.widgetAvatar.setUserBasic(user);
      this.lbName.text = nameOf(userId);
      this.lbTitle.text = getMilitaryName(user.title ?? 0);
      this.imSubName.source = getSubNameSource(user) || undefined;
    });
  }

  /**
   * To be asked in each late callback: by then the row may show another record or be gone. Records
   * are compared by identity, so an equal copy would not pass.
   */
  private isStill(record: ChatRecord): boolean {
    return this.data === record && !this.destroyed;
  }

  /** Among members it matters what somebody is. */
  private showPosition(label: Label, userId: string): void {
    // Outside the guild's channel the position is empty, which hides the label.
    const position = this.channel === CHAT_CHANNEL.CORPS ? positionOf(userId) : '';
    label.showing = !!position;
    label.text = str('corpsRecruitPosition', position);
  }

  private showReply(): void {
    const { data, bnReply } = this;
    // A private line can be answered whatever its kind; in the other channels the kind of the line
    // decides whether there is a button.
    const label = this.channel === CHAT_CHANNEL.PRIVATE ? str('ChatReply') : replyLabel(data);
    bnReply.showing = !!label;
    bnReply.text = label ?? '';
    // A guild that admits without asking is known only after its record has come, so the label for
    // applying may stand first and then change.
    whenOpenToAll(data, () => {
      if (this.isStill(data)) bnReply.text = str('ChatJoin');
    });
  }

  private reply(): void {
    const { userId, data } = this;
    // In private talk the button sends nothing; it makes the speaker the receiver in the panel
    // around this row. If there is no such panel, nothing happens.
    if (this.channel !== CHAT_CHANNEL.PRIVATE) answer(data);
    else if (userId) findAncestor(this, PanelChat)?.setPrivateTo(userId, nameOf(userId));
  }

  private onThingOver(id: number, owner: string): void {
    const { data } = this;
    // A box is known by owner and id together, so a box with the same id in another player's land
    // keeps its button.
    if (data.sub === SUB_LOOKFOR && data.id === id && data.from === owner) this.bnReply.showing = false;
  }
}
