/**
 * The head of a player: portrait, frame and VIP badge.
 *
 * @namespace common
 */
import type { Image } from '#engine/display/image';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import { port } from '#engine/port';
import type { Parts } from '#engine/skins/parts';
import type { Label } from '#engine/text/label';
import { kuser } from '#framework/kuser';
import { getIcon } from '../icons.ts';
import { getAvatarSource, getNvipImage, getVipImage } from '../pictures/playerImages.ts';
import { type PlayerCard, serverNameShort, shortName } from '../rows/players.ts';
import { findHeadFrame } from './headFrame.ts';

/** What is known of a player, no older than so many seconds; below 0 whatever is there. It may come later, or never. */
export const fetchUserBasic = port(
  (_userId: string, _maxAgeSec: number, _done: (user: PlayerCard) => unknown): void => {},
);

const PLAIN_FRAME = 'headframe01_png';
const GAME_MASTER = 'char_head_gm_png';

export interface WidgetUserHead extends Omit<Parts<'WidgetUserHead'>, 'imgVipBg'> {}

export class WidgetUserHead extends ItemRenderer {
  declare imgVipBg?: Image;
  declare lbServer?: Label;
  declare lbName?: Label;
  /** whose head it is */
  userId?: string;

  constructor(skin = 'WidgetUserHead') {
    super(skin);
  }

  /** A seat that nobody has taken. */
  setEmpty(): void {
    this.setNobody();
    this.gpHas.visible = false;
    if (this.lbServer) this.lbServer.text = '';
    if (this.lbName) this.lbName.text = '';
  }

  /** The game itself, and opponents that are no players. */
  setSystem(): void {
    this.setNobody();
    this.gpHas.visible = true;
    this.imgAvatar.source = GAME_MASTER;
  }

  private setNobody(): void {
    this.userId = undefined;
    this.imgEmpty.visible = true;
    this.gpVip.visible = false;
    this.imgFrame.source = PLAIN_FRAME;
  }

  setUserId(userId: string, maxAgeSec = -1): void {
    this.userId = userId;
    this.gpHas.visible = true;
    fetchUserBasic(userId, maxAgeSec, (user) => {
      if (this.userId === userId) this.setUserBasic(user); // else it shows somebody else by now
    });
  }

  setUserBasic(user: PlayerCard | null | undefined, avatarId?: number): void {
    this.imgEmpty.visible = false;
    this.setUserHeadExtra(user, avatarId);
  }

  /** With another portrait or frame than the player's own, to choose from. */
  setUserHeadExtra(user: PlayerCard | null | undefined, avatarId?: number, frameId?: number): void {
    this.gpHas.visible = true;
    if (!user) return;
    this.userId = user.userId;
    this.imgAvatar.source = getAvatarSource(user, avatarId);
    const frame = findHeadFrame(user, frameId);
    this.imgFrame.source = getIcon(frame.icon);
    if (this.imgVipBg) this.imgVipBg.visible = !frame.hide;
    this.showVip(user);
    if (this.lbServer) this.lbServer.text = serverNameShort(user.zoneId ?? (kuser.remote.data as PlayerCard).zoneId);
    if (this.lbName) this.lbName.text = shortName(user.nickName);
  }

  private showVip({ vip = 0, nvip = 0 }: PlayerCard): void {
    this.gpVip.visible = vip > 0 || nvip > 0;
    if (this.gpVip.visible) this.imgVip.source = vip > 0 ? getVipImage(vip) : getNvipImage(nvip);
  }
}

/** With the player's realm and name. */
export class WidgetUserHead1 extends WidgetUserHead {
  constructor() {
    super('WidgetUserHead1');
  }
}

const FRESH_SEC = 600;

/** A row of players, whose items are their ids. */
export class WidgetUserHead2 extends WidgetUserHead {
  constructor() {
    super('WidgetUserHead2');
  }

  override dataChanged(): void {
    this.setUserId(this.data as string, FRESH_SEC);
  }
}
