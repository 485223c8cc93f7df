/** @namespace friend */
import { TimerControl } from '#activity/model/timerControl';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent, when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import type { DataSource } from '#framework/values/dataSource';
import { dbUserBasic } from '#player/records/playerRecords';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { placeBelowHead } from '#ui/placing';
import type { ComTabData } from '#ui/tabs/comTab';
import { itemTap, tap } from '#ui/tap';
import { PanelFriendRecommend } from './panelFriendRecommend.ts';
import { PanelFriendRemove } from './panelFriendRemove.ts';
import { type FriendRow, RowType, sortApplyList, sortBlackList, sortFetchList } from './rows.ts';
import { WidgetFriend1 } from './widgetFriend.ts';

/**
 * Player records up to this age are shown without asking for them again.
 */
const MAX_AGE_SEC = 60;
const MIDNIGHT = 0;

/**
 * One tab with all that differs between the three lists, so that the panel can treat them alike.
 */
interface Tab {
  title: ComTabData;
  type: FriendRow['type'];
  /**
   * A function, because the lists change while the panel is open and must be read afresh each
   * time.
   */
  ids(): readonly string[];
  count: DataSource<number>;
  order: typeof sortFetchList;
  /** text for a list without rows */
  empty: string;
}

/** Friends, whoever wants to be one, and players who are blocked. */
export class PanelFriend extends panel('PanelFriend', { excludeKey: def.EXCLUDE_PANEL, bottom: 0 }) {
  /**
   * Read once, when the panel is made. A limit that rises meanwhile shows only when the panel is
   * opened again.
   */
  private readonly friendMax = kuser.friend.friendMax;
  private readonly tabs = tabs();
  /**
   * Needs `tabs` above it, as fields are filled in order.
   */
  private tab = this.tabs[0];
  /** hearts can be given again */
  private readonly newDay = new TimerControl([MIDNIGHT], () => kuser.syncServer());

  override resize(): void {
    super.resize();
    placeBelowHead(this);
  }

  override onCreate(): void {
    this.newDay.start();
    this.lsFriend.itemRenderer = WidgetFriend1;
    this.showCounts();
    this.tabBar.data = this.tabs.map(({ title }) => title);
    itemTap(this.tabBar, ({ itemIndex }) => this.show(this.tabs[itemIndex]));
    for (const [event, type] of [
      [evtd.FRIEND_LIST_CHANGE, RowType.friend],
      [evtd.FRIEND_APPLY_CHANGE, RowType.applicant],
      [evtd.FRIEND_BLACKLIST_CHANGE, RowType.blocked],
    ] as const) {
      // Only the open tab fetches again. The others need no note of the change, since `show`
      // fetches whenever a tab is opened.
      addEventListener(event, () => this.tab.type === type && this.fetch(), this);
    }
    tap(this.bnClose, () => this.close());
    tap(this.bnRecommend, this.recommend, this);
    tap(this.bnRemove, this.remove, this);
    tap(this.bnGiveAll, this.giveAll, this);
    tap(this.bnClaimAll, this.claimAll, this);
    tap(this.bnNoAll, this.refuseAll, this);
    tap(this.bnYesAll, this.acceptAll, this);
    this.tabBar.selectedIndex = 0;
    // `itemTap` answers the player's taps, so the first tab is shown by hand.
    this.show(this.tab);
  }

  override onDestroy(): void {
    // Otherwise the timer would go on syncing with the server after the panel is gone.
    this.newDay.stop();
  }

  private showCounts(): void {
    const { friend } = kuser;
    this.bind(friend.heartCount, this.lbHeart, 'text', num2str);
    this.bind(friend.friendCount, this.lbFriendCount, 'text', (count) => str('friendCount', count, this.friendMax));
    const most = getConst('BLACKLIST_MAX', 0);
    this.bind(friend.blackCount, this.lbBlackCount, 'text', (count) => str('blackCount', count, most));
    this.bind(friend.upGive, this.imDotGive, 'visible', (count) => count > 0);
    this.bind(friend.upReceive, this.imDotClaim, 'visible', (count) => count > 0);
    // Each tab's count is watched, but showEmpty looks only at the open one.
    for (const { count } of this.tabs) this.bindWithFunc(count, () => this.showEmpty(), false);
  }

  private show(tab: Tab): void {
    const { type } = tab;
    // Set before showEmpty and fetch, which both read `this.tab`.
    this.tab = tab;
    this.lbFriendCount.visible = type !== RowType.blocked;
    this.lbBlackCount.visible = type === RowType.blocked;
    this.gpHearts.visible = type === RowType.friend;
    this.gpApplys.visible = type === RowType.applicant;
    // Emptied at once, so that the last tab's rows do not stay under the new title while records
    // load.
    this.lsFriend.data = [];
    this.lbEmpty.text = str(tab.empty);
    this.showEmpty();
    this.fetch();
  }

  private showEmpty(): void {
    // Goes by the count and not by the rows, so a list whose cards are still loading is not called
    // empty.
    this.gpEmpty.visible = !this.tab.count.value;
  }

  private fetch(): void {
    // Friends are asked of the server first, since age 0 accepts no earlier list; applicants and
    // blocked players are already at hand. The callback runs after a failure as well, and then the
    // old list is drawn.
    if (this.tab.type === RowType.friend) kuser.friend.requestFriend(0, () => this.fetchCards());
    else this.fetchCards();
  }

  private fetchCards(): void {
    const { tab } = this;
    dbUserBasic.request(tab.ids(), MAX_AGE_SEC, () => {
      // A late answer is dropped when the panel is closed or another tab is open, or it would put
      // the wrong rows there.
      if (this.destroyed || this.tab !== tab) return;
      // The ids are read a second time, as the list may have changed since the records were asked
      // for.
      this.lsFriend.data = tab
        .ids()
        .map((userId) => rowOf(userId, tab.type))
        .sort(tab.order);
    });
  }

  private recommend(): void {
    const pop = new PanelFriendRecommend();
    pop.initiator = this;
    director.scene.push(pop);
  }

  private remove(): void {
    if (kuser.friend.friendCount.value) director.scene.push(new PanelFriendRemove());
    else showMessage(code.FRIEND_NO);
  }

  private giveAll(): void {
    const { friend } = kuser;
    // `null` stands for all friends. A reply with code 0 is falsy, so only success shows the
    // message.
    if (friend.upGive.value) friend.doGiveHeart(null, (reply) => reply.code || showMessage(code.FRIEND_ONEKEY_GIVE));
    else showMessage(code.FRIEND_GIVE_NO);
  }

  private claimAll(): void {
    const { friend } = kuser;
    // `upReceive` would not do here: it is 0 both when no heart waits and when the day's limit is
    // reached, and the two have different messages.
    const waits = friend.friendList.some(({ friendData }) => friendData.state?.receiveHeart);
    if (!waits) showMessage(code.FRIEND_RECEIVE_NO);
    else if (!friend.couldClaimHeart) showMessage(code.FRIEND_TODAY_LIMIT);
    else friend.doClaimHeart(null, noop);
  }

  private refuseAll(): void {
    const { friend } = kuser;
    if (!friend.applyCount.value) showMessage(code.FRIEND_APPLY_NO_HANDLE);
    else
      friend.doFriendNo(Object.keys(friend.applyDict), (reply) => reply.code || showMessage(code.FRIEND_APPLY_NO_ALL));
  }

  private acceptAll(): void {
    const { friend } = kuser;
    const ids = Object.keys(friend.applyDict);
    // Kept from before the request, because friendCount has grown by the time the reply is
    // handled.
    const before = friend.friendCount.value;
    if (!ids.length) showMessage(code.FRIEND_APPLY_NO_HANDLE);
    else if (before >= this.friendMax) showMessage(code.FRIEND_FULL);
    else {
      friend.doFriendYes(ids, ({ code: failure, result }, accepted) => {
        if (failure) return;
        const full = friend.applyCode(result);
        // With 1 friend before, 1 accepted and room for 2, the success is told with the number 1.
        // If nobody was accepted, a code for a full list is passed on as an error; with neither,
        // nothing is told.
        if (accepted && before + accepted <= this.friendMax) showMessage(code.FRIEND_APPLY_YES_ALL, accepted);
        else if (full) dispatchEvent(evtd.ERROR, full);
      });
    }
  }
}

/**
 * Called while a panel is being made, so it takes the manager of the player who is logged in then.
 */
function tabs(): Tab[] {
  const { friend } = kuser;
  return [
    {
      title: { name: str('lbFriend'), redotSrc: friend.upFetch },
      type: RowType.friend,
      // Looks up `friendDict` at each call, so a dictionary replaced as a whole is seen too.
      ids: () => Object.keys(friend.friendDict),
      count: friend.friendCount,
      order: sortFetchList,
      empty: 'friendEmpty',
    },
    {
      title: { name: str('lbFriendApply'), redotSrc: friend.applyCount },
      type: RowType.applicant,
      ids: () => Object.keys(friend.applyDict),
      count: friend.applyCount,
      order: sortApplyList,
      empty: 'applyEmpty',
    },
    {
      title: { name: str('lbFriendBlack') },
      type: RowType.blocked,
      ids: () => friend.blackList,
      count: friend.blackCount,
      order: sortBlackList,
      empty: 'blackEmpty',
    },
  ];
}

/**
 * A friend's id must be a key of friendDict, because Object.assign throws on undefined. It writes
 * the user into the manager's own entry, so friendList sees it too; the other types get a new
 * object.
 */
function rowOf(userId: string, type: FriendRow['type']): FriendRow {
  const record = type === RowType.friend ? kuser.friend.friendDict[userId] : {};
  return { userId, type, friendData: Object.assign(record, { user: dbUserBasic.get(userId, false) }) };
}

// Registered when this module loads, so whoever sends the event, such as a finished friendly
// fight, needs no import of the panel.
when(def.OPEN_FRIEND, () => director.scene.push(new PanelFriend()));
