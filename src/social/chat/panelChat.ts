/** @namespace chat */
import { Collection } from '#engine/lists/collection';
import type { ItemTap } from '#engine/lists/list';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import type { FriendRecord } from '#player/friendship';
import { dbUserBasic } from '#player/records/playerRecords';
import { attachEditInput } from '#ui/device/attachEditInput';
import { ScaleMode, Z } from '#ui/layers';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { shortName } from '#ui/rows/players';
import { change, itemTap, tap, tapAloud } from '#ui/tap';
import { FloodGuard } from './floodGuard.ts';
import { countHorns, openHornStore } from './horns.ts';
import { CHAT_CHANNEL, type Channel, type ChatRecord, LONGEST_LINE, SEEMS_SAID, SUB_NORMAL } from './records.ts';
import { isOwn } from './speakers.ts';
import type { ChannelTab } from './toggleTab.ts';

/**
 * The numbers double as indexes into the tab list and into chat.dsSmsArr, so a channel selects its
 * tab and its lines without translation.
 */
const { SYSTEM, WORLD, CORPS, PRIVATE } = CHAT_CHANNEL;

/** The newest line counts as seen when no more than this of the list is below the window. */
const NEARLY = 40;
/**
 * From this count on the horn label reads "99+"; 99 horns still read "x99".
 */
const MANY_HORNS = 100;
const ANY = -1;
/**
 * Equals no channel, so the first onSelect gets past its check for the tab that is already open.
 */
const NONE = -1;
/** So old may the list of friends be. */
const FRESH_SEC = 60;
/** The notice of new lines stands above the line that says to whom the player speaks. */
const NOTICE_BOTTOM = 244;
const RECEIVER_HEIGHT = 64;

/**
 * Shows one channel at a time in a single list and sends what is typed to that channel. onSelect
 * does the switching: it sets tabIndex, and the input line, the receiver's line, the horn and the
 * drawn lines follow from it. Lines that arrive later come through showNewLines, which scrolls
 * along only while showLast holds. The rows reach back into the panel through setPrivateTo when
 * the player answers a private line.
 */
export class PanelChat extends panel('PanelChat', {
  zOrder: Z.BASE2,
  scaleMode: ScaleMode.FIT_DESIGN,
  excludeKey: 'PanelChat',
  bottom: 0,
}) {
  /** the selected channel */
  override tabIndex: Channel | typeof NONE = NONE;
  private following = true;
  private lines = new Collection<ChatRecord>();
  private readonly guard = new FloodGuard();

  /**
   * The nickName is used only together with uidTo; without it setPrivateTo fetches the name by the
   * id.
   */
  constructor(
    private readonly channel: Channel = SYSTEM,
    /** to whom private lines go */
    private uidTo?: string,
    private readonly nickName?: string,
  ) {
    super();
  }

  /** As high as the screen. */
  override resize(): void {
    super.resize();
    this.height = director.height / director.UIFitDesign;
  }

  override onCreate(): void {
    const { chat, inventory } = kuser;
    this.bindWithFunc(chat.dsFreeTalk, () => this.updateHorn());
    this.bindWithFunc(inventory.getItemClass(def.ITEM_HORN).cntSrc, () => this.updateHorn());
    tap(this.imDanmaku, this.toggleDanmaku, this);
    tap(this.bnHorn, openHornStore);
    tap(this.bnSend, this.send, this);
    this.ti.maxChars = LONGEST_LINE;
    attachEditInput(this.ti, this.gpEdit);

    this.lsTab.data = tabs();
    itemTap(this.lsTab, ({ itemIndex }: ItemTap) => this.onSelect(itemIndex as Channel));
    this.lsMessage.data = this.lines;
    chat.dsSmsArr.forEach((lines, channel) => {
      // Each channel's list is watched, but only the open one is redrawn. The others need nothing,
      // as onSelect loads the whole list of a channel when it is opened.
      this.bindWithFunc(lines, () => channel === this.tabIndex && this.showNewLines(), false);
    });
    change(this.scMessage, this.onScroll, this);
    this.bindWithFunc(chat.dsNotReadMessageNum, (count) => this.showNotRead(count));
    tapAloud(this.gpNotRead, this.scrollToLast, this);

    this.wireFriends();
    this.onSelect(this.channel);
    // onSelect turns away a player without a guild from the guild's channel, which at this point
    // leaves tabIndex at NONE. The system channel opens instead, so that the panel does not stand
    // without one.
    if (this.tabIndex === NONE) this.onSelect(SYSTEM);
    // Only a panel opened for the private channel picks a receiver here. A later switch to that
    // tab picks nobody: the player does so in the list of friends or with the button of a line.
    if (this.channel === PRIVATE) this.chooseReceiver();
  }

  // Channels

  onSelect(channel: Channel): void {
    // Tapping the open tab again must not wipe the typed text or move the list, as the steps below
    // would.
    if (channel === this.tabIndex) return;
    const { chat, remote } = kuser;
    if (channel === CORPS && !remote.fetch('corps.corpId', '')) {
      toast('lbChatHasntCorps');
      // The channel that was open stays open, so the tab list has to point at it again.
      this.lsTab.selectedIndex = this.tabIndex;
      return;
    }
    this.tabIndex = channel;
    this.lsTab.selectedIndex = channel;
    this.ti.text = '';
    // These two counts drive the red dots that tabs() hands to the rows; opening the channel puts
    // its dot out.
    if (channel === CORPS) chat.upCorps.value = 0;
    if (channel === PRIVATE) chat.upPrivate.value = 0;
    this.gpInput.visible = channel !== SYSTEM;
    this.gpPrivate.visible = channel === PRIVATE;
    this.showFriends(false);
    // The lines have to be in place before scrollToLast, which takes the last row from their
    // number.
    this.lines.items = chat.dsSmsArr[channel].value;
    this.scrollToLast();
    this.updateHorn();
  }

  /** Only what has come or gone is drawn. */
  private showNewLines(): void {
    const { lines } = this;
    const records = kuser.chat.dsSmsArr[this.tabIndex].value;
    // The oldest line of the channel is looked up among the drawn ones, and its index is the
    // number of lines that have fallen off the front. Drawn a, b, c against records b, c, d gives
    // 1: a is removed, two lines stay, and slice(2) adds d.
    const dropped = lines.items.indexOf(records[0]);
    // Without a common line, as when the drawn list or the new one is empty, nothing can be kept
    // and the list is set anew.
    if (dropped < 0) lines.items = records;
    else {
      for (let i = 0; i < dropped; i++) lines.removeAt(0);
      // The slice is taken once, before the first add, so the growing length does not shift it.
      for (const record of records.slice(lines.length)) lines.add(record);
      if (dropped) lines.update(records[0]); // the first one always tells its time
    }
    if (this.showLast) this.scrollToLast();
  }

  // Scrolling

  /** The player sees the newest line, and those that come. */
  get showLast(): boolean {
    return this.following;
  }

  set showLast(shows: boolean) {
    // Only a change counts. Without this check each scroll among older lines would set the number
    // of unread lines back to 0.
    if (shows === this.following) return;
    this.following = shows;
    if (shows) this.gpNotRead.visible = false;
    else {
      // The private channel has the receiver's line as well, so there the notice stands at 244 +
      // 64 = 308.
      this.gpNotRead.bottom = NOTICE_BOTTOM + (this.tabIndex === PRIVATE ? RECEIVER_HEIGHT : 0);
      kuser.chat.dsNotReadMessageNum.value = 0;
    }
  }

  private onScroll(): void {
    const { scrollV, view, contentHeight } = this.scMessage;
    // With a window of 600 and content of 1000, the player follows once scrollV is above 360.
    this.showLast = scrollV + view.height > contentHeight - NEARLY;
  }

  scrollToLast(): void {
    this.showLast = true;
    if (this.lines.length) this.lsMessage.scrollToRow(this.lines.length - 1, 'end');
    else this.scMessage.scrollV = 0;
  }

  private showNotRead(count: number): void {
    this.gpNotRead.visible = !this.showLast && count > 0;
    this.lbNotRead.text = str('ChatNotReadMessageNum', count);
  }

  // To whom

  /** Whom the player's card named, or who is part of the last talk. */
  private chooseReceiver(): void {
    // The partner is the receiver of the newest private line if the player wrote it, else its
    // sender. With no private lines both are undefined, and unless uidTo was given, send will ask
    // for a receiver.
    const { from, to } = kuser.chat.dsSmsArr[PRIVATE].value.at(-1) ?? {};
    const last = isOwn(from) ? to : from;
    if (this.uidTo) this.setPrivateTo(this.uidTo, this.nickName);
    else if (last) this.setPrivateTo(last);
  }

  setPrivateTo(userId: string, nickName?: string): void {
    this.uidTo = userId;
    if (nickName) this.lbTo.text = str('lbChatTo', nickName);
    else {
      dbUserBasic.request([userId], ANY, () => {
        // The name may come after another receiver was chosen or the panel was closed; a late one
        // must not overwrite the label.
        if (this.uidTo === userId && !this.destroyed)
          this.lbTo.text = str('lbChatTo', shortName(dbUserBasic.get(userId).nickName));
      });
    }
  }

  private wireFriends(): void {
    this.lbFriendEmpty.text = str('friendEmpty');
    tap(this.bnFriend, () => this.showFriends(!this.gpFriends.visible));
    tap(this.bnCloseFriends, () => this.showFriends(false));
    itemTap(this.lsFriend, ({ item }: ItemTap<FriendRecord>) => {
      this.showFriends(false);
      if (item.user) this.setPrivateTo(item.userId, shortName(item.user.nickName));
    });
  }

  showFriends(isOpen: boolean): void {
    this.gpFriends.visible = isOpen;
    this.bnFriend.icon = `btn_friend_list_${isOpen ? 2 : 1}_png`;
    if (isOpen) kuser.friend.requestFriend(FRESH_SEC, () => this.destroyed || this.listFriends());
  }

  private listFriends(): void {
    const friends = Object.values(kuser.friend.friendDict);
    this.lsFriend.data = friends;
    this.lbFriendEmpty.visible = !friends.length;
  }

  // What the player says

  private send(): void {
    // Channel and receiver are held as they are now, so that the reply can tell whether the player
    // has since moved to another talk.
    const { ti, tabIndex, uidTo, guard } = this;
    if (tabIndex === NONE || tabIndex === SYSTEM) return;
    const { rest } = guard;
    if (rest) {
      toast('ChatShutupTime', rest);
      return;
    }
    if (tabIndex === PRIVATE && !uidTo) {
      dispatchEvent(evtd.ERROR, code.SELECT_CHAT_TO);
      return;
    }
    const { text } = ti;
    if (!text.trim()) {
      toast('PleaseInput');
      ti.focus();
      return;
    }
    const isSent = kuser.chat.send(tabIndex, text, SUB_NORMAL, uidTo, (reply) => {
      if (!reply.code || reply.code === SEEMS_SAID || this.destroyed) return;
      // nobody has heard it: he may try again, unless he is saying something else
      if (!ti.text && this.tabIndex === tabIndex && this.uidTo === uidTo) ti.text = text;
    });
    // A line that chat.send does not take stays in the field and does not count towards the flood
    // guard.
    if (!isSent) return;
    this.scrollToLast();
    ti.text = '';
    guard.spoke();
  }

  updateHorn(): void {
    const horns = countHorns();
    this.gpHorn.visible = this.tabIndex === WORLD && kuser.chat.dsFreeTalk.value <= 0;
    this.lbHorn.text = horns < MANY_HORNS ? `x${horns}` : `${MANY_HORNS - 1}+`;
  }

  /** The strips of city and map show what is said, or keep still. */
  private toggleDanmaku(): void {
    // The stored flag means off while dsOpen means on, so they are written as opposites. With
    // nothing stored, the first tap switches the strips off.
    const isOff = !kuser.getData('noDanmaku', false);
    kuser.setData('noDanmaku', isOff);
    kuser.chat.dsOpen.value = !isOff;
    this.imDanmaku.icon = isOff ? 'btn_danmu_off_png' : 'btn_danmu_on_png';
    toast(isOff ? 'ChatDanmakuOff' : 'ChatDanmakuOn');
  }
}

/**
 * The order must match CHAT_CHANNEL, as the index of a tapped tab is taken for the channel: the
 * fifth, index 4, is PRIVATE.
 */
function tabs(): ChannelTab[] {
  const { upCorps, upPrivate } = kuser.chat;
  const tab = (name: string, redot?: ChannelTab['redot']) => ({ up: `${name}_png`, down: `${name}1_png`, redot });
  return [tab('System'), tab('world'), tab('ZhuDiu'), tab('Guild', upCorps), tab('private', upPrivate)];
}
