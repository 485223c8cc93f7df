/**
 * A player in the friends' lists, with what can be done about him.
 *
 * @namespace friend
 */
import type { Container } from 'pixi.js';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import type { Parts } from '#engine/skins/parts';
import { skinned } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { tellOutcome } from '#player/friendship';
import { fetchGuildName } from '#player/profile/guildName';
import { PanelPlayer } from '#player/profile/panelPlayer';
import { dbUserBasic, type UserBasic } from '#player/records/playerRecords';
import { showMessage } from '#ui/messages/prompts';
import { getItemRendererBg } from '#ui/pictures/listImages';
import { getSubNameSource } from '#ui/pictures/playerImages';
import { getPower, shortName } from '#ui/rows/players';
import { change, tap } from '#ui/tap';
import { setLabelOnlineState } from '#ui/texts/onlineState';
import { View } from '#ui/view';
import { couldGive } from './friend.ts';
import { challenge } from './friendlyFight.ts';
import { type FriendRow, RowType } from './rows.ts';

const MAX_AGE_SEC = 100;
/** Styles for who is here, and for who is not. */
const PRESENCE = [1041, 1042] as const;
/**
 * Found by the platform number of the player: 1 gives the Android picture, 2 the Apple one.
 */
const PLATFORMS = ['', 'android_user_png', 'apple_user_png'];

/** What both layouts have. */
type Common = Pick<Parts<'WidgetFriend1'>, keyof Parts<'WidgetFriend1'> & keyof Parts<'WidgetFriend2'>>;

/**
 * Merges with the class of the same name below. The shared parts get their types this way without
 * becoming fields of the class, and the skin provides them.
 */
export interface WidgetFriend extends Common {}

/** @namespace global */
export abstract class WidgetFriend extends ItemRenderer<FriendRow> {
  /**
   * Whoever is shown now. Answers that come late are compared with him, and the button for a fight
   * challenges him.
   */
  protected user: UserBasic = dbUserBasic.get('');

  constructor(skin: string) {
    super(skin);
    tap(this.widgetAvatar, this.openCard, this);
  }

  /**
   * Draws what is known at once: the record in the row, or else what the store has. Only rows
   * without a record of their own send a request and are drawn a second time.
   */
  override dataChanged(): void {
    const { userId, friendData } = this.data;
    this.imBg.source = getItemRendererBg(this.itemIndex);
    this.showUser(friendData.user ?? dbUserBasic.get(userId));
    if (friendData.user) return;
    dbUserBasic.request([userId], MAX_AGE_SEC, () => {
      // The list may have given this widget another row while the request ran, so the id from
      // before is compared with the present one.
      if (!this.destroyed && this.data.userId === userId) this.showUser(dbUserBasic.get(userId));
    });
  }

  private showUser(user: UserBasic): void {
    const { guildId, level = 1, platform = 0 } = user;
    // Has to be set before the guild's name is fetched, as the callback compares its guild with
    // this one.
    this.user = user;
    this.widgetAvatar.setUserBasic(user);
    this.lbName.text = shortName(user.nickName);
    this.imSubName.source = getSubNameSource(user) || undefined;
    this.lbLevel.text = str('lbLevel', level);
    this.lbPower.text = str('lbPower', num2str(getPower(user)));
    this.imPlatform.source = PLATFORMS[platform];
    // A number beyond the list, such as 3, finds no picture, and the image is hidden.
    this.imPlatform.showing = !!PLATFORMS[platform];
    setLabelOnlineState(user, this.lbOnline, PRESENCE);
    fetchGuildName(guildId, (name) => {
      // A name that arrives after the widget has moved on to a player of another guild is dropped.
      if (!this.destroyed && this.user.guildId === guildId)
        this.lbGuild.text = guildId ? str('friendGuild', name) : name;
    });
  }

  private openCard(): void {
    const { userId, type } = this.data;
    // In the list of friends to part with, the avatar opens no card.
    if (type === RowType.leaving) return;
    const card = new PanelPlayer(userId);
    // The card remembers the view it was opened from. The guild code compares this with its list
    // of members to decide whether the card has to close.
    card.initiator = viewAround(this);
    director.scene.push(card);
  }
}

/**
 * Climbs from the box through its parents and gives the nearest View, or undefined if the box is
 * in none.
 */
function viewAround(box: Container): View | undefined {
  for (let at: Container | null = box; at; at = at.parent) if (at instanceof View) return at;
  return undefined;
}

/** Friends, applicants and players who are blocked. */
export class WidgetFriend1 extends skinned(WidgetFriend, 'WidgetFriend1') {
  /**
   * The handlers are bound once and read the row or the player at the time of the tap, so they
   * stay right when the widget gets another row.
   */
  constructor() {
    super();
    tap(this.bnFight, () => challenge(this.user, this.lbName.text));
    tap(this.bnGive, this.giveHeart, this);
    tap(this.bnClaim, this.claimHeart, this);
    tap(this.bnYes, this.accept, this);
    tap(this.bnNo, this.refuse, this);
    tap(this.bnUnblock, this.unblock, this);
  }

  /**
   * Each part is switched both on and off by the type of the row, because the widget may have
   * shown a row of another type before.
   */
  override dataChanged(): void {
    super.dataChanged();
    const { type, friendData } = this.data;
    this.gpHeart.visible = type === RowType.friend;
    this.gpApply.visible = type === RowType.applicant;
    this.bnUnblock.visible = type === RowType.blocked;
    this.imReal.visible = type === RowType.friend && !!friendData.real;
    if (type === RowType.friend) this.showHearts(friendData.state);
  }

  /**
   * Without a state there is nothing to claim. Whether a heart can be given is left to couldGive.
   */
  private showHearts(state: FriendRow['friendData']['state']): void {
    const [gives, claims] = [couldGive(state), (state?.receiveHeart ?? 0) > 0];
    this.bnGive.enabled = gives;
    this.bnGive.icon = gives ? 'icon_friend_send_png' : 'icon_friend_send_grey_png';
    this.bnClaim.enabled = claims;
    this.bnClaim.icon = claims ? 'icon_friend_receive_png' : 'icon_friend_receive_grey_png';
  }

  private giveHeart(): void {
    kuser.friend.doGiveHeart([this.data.userId], (reply) => {
      if (reply.code) return;
      // Drawing the whole row again also reads the state of the hearts anew, which turns the
      // button grey once the heart is given.
      if (!this.destroyed) this.dataChanged();
      showMessage(code.FRIEND_GIVE_YES);
    });
  }

  /**
   * At the day's limit only a message appears and no request is sent. After a reply the row is
   * drawn again, whatever the reply says.
   */
  private claimHeart(): void {
    const { userId } = this.data;
    if (kuser.friend.couldClaimHeart) kuser.friend.doClaimHeart([userId], () => this.destroyed || this.dataChanged());
    else showMessage(code.FRIEND_TODAY_LIMIT);
  }

  private accept(): void {
    const { friend } = kuser;
    // The limit itself counts as full: with 50 friends of at most 50 the request is not sent.
    if (friend.friendCount.value >= friend.friendMax) showMessage(code.FRIEND_FULL);
    else friend.doFriendYes([this.data.userId], (reply) => tellOutcome(reply, code.FRIEND_APPLY_YES));
  }

  private refuse(): void {
    kuser.friend.doFriendNo([this.data.userId], (reply) => {
      if (!reply.code) showMessage(code.FRIEND_APPLY_NO);
    });
  }

  private unblock(): void {
    kuser.friend.doRemoveBlack(this.data.userId);
    dispatchEvent(evtd.FRIEND_BLACKLIST_CHANGE);
  }
}

/** Players to meet, and friends to part with. */
export class WidgetFriend2 extends skinned(WidgetFriend, 'WidgetFriend2') {
  /**
   * Button and box both call act, and the panel that built the row decides what it means: an
   * application among the recommended, a changed choice among those leaving. A row without act
   * does nothing.
   */
  constructor() {
    super();
    tap(this.bnApply, () => this.data.act?.(this.data));
    change(this.cbSelect, () => this.data.act?.(this.data));
  }

  override dataChanged(): void {
    super.dataChanged();
    const { type, select } = this.data;
    this.imReal.visible = false;
    this.bnApply.visible = type === RowType.recommended;
    this.cbSelect.visible = type === RowType.leaving;
    // An absent choice clears the box, which may still be ticked from an earlier row.
    this.cbSelect.selected = !!select;
  }
}
