/** @namespace corps */
import { row } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { randomInt } from '#framework/helpers/random';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { showOthersEmbattle } from '#hero/lists/otherPlayer';
import { dbUserBasic, type UserBasic } from '#player/records/playerRecords';
import { whenLoaded } from '#ui/animation/whenLoaded';
import { ScaleMode, Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { getAvatarSource, getVipImage } from '#ui/pictures/playerImages';
import type { ItemCount } from '#ui/rows/items';
import { shortName } from '#ui/rows/players';
import { tap, tapOnce } from '#ui/tap';
import { SMALL_PACKET } from '../guild/limits.ts';
import { type RedPacket, TYPE_OPTION } from '../guild/records.ts';

/** What a packet is made of: it would come in pieces. */
const PICTURES = ['gifts_json', 'words-people_json'];
/** Any card will do. */
const ANY_AGE = -1;
/** Words of those who were quick. */
const REMARKS = 5;

/** The next one that waits; the one behind it is first then. */
export function takePacket(): string | undefined {
  // Sets a new list instead of shortening the old one. With nothing waiting it returns undefined
  // and leaves an empty list.
  const { packets } = kuser.corps;
  const [first, ...rest] = packets.value;
  packets.value = rest;
  return first;
}

export function openPacket(id: string): void {
  // Loading takes time, and the player may have logged out before it ends.
  whenLoaded(PICTURES, () => {
    if (kuser.isLoggedIn) director.scene.push(new PanelCorpsRedPacket(id));
  });
}

interface Guest {
  /** his card, when it has come */
  ub?: UserBasic;
  id: string;
  reward: ItemCount;
  /** row of table "corpsDonate" */
  tid: number;
  /** nobody got more */
  isLucky: boolean;
}

/** A red packet that has been torn open: what was in it for the player, and who else was quick. */
export class PanelCorpsRedPacket extends panel('PanelCorpsRedPacket', {
  zOrder: Z.FRONT,
  scaleMode: ScaleMode.SCALE,
  excludeKey: 'PanelCorpsRedPacket',
}) {
  /**
   * The item the player got. It stays unset without a share, and then a tap on its picture does
   * nothing.
   */
  private item?: number;

  constructor(private readonly id: string) {
    super();
  }

  override onCreate(): void {
    const { corps } = kuser;
    const { ownId } = corps;
    this.lsCom.itemRenderer = WidgetCorpsRedPacketMember;
    // Both outcomes stay hidden until the answer tells which of them is true.
    for (const part of [this.gpDontGet, this.imDontGetNo]) part.visible = false;
    if (!ownId) return;
    corps.queryCorps(
      ownId,
      ([guild]) => {
        // A packet that the answer does not contain leaves the panel as it is.
        const packet = guild?.packets?.[this.id];
        if (packet && !this.destroyed) this.show(packet);
      },
      TYPE_OPTION,
      'packets',
    );
  }

  private show(packet: RedPacket): void {
    const { type, claims, uid } = packet;
    // The row says how many shares a packet has; the keys of claims are the players who took one.
    const { packet: places = 0 } = table.get('corpsDonate', type);
    const guests = Object.keys(claims);
    this.imShare.visible = type === SMALL_PACKET;
    this.imRich.visible = type !== SMALL_PACKET;
    this.lbClaimNum.text = str('lbCorpsRedPacketClaimNum', `${guests.length}/${places}`);
    // The player's own result needs no card and is shown right away. Giver and list wait for the
    // cards requested below.
    this.showOwn(claims[kuser.remote.data.userId]?.[0]);
    dbUserBasic.request([uid, ...guests], ANY_AGE, () => {
      if (this.destroyed) return;
      const giver = dbUserBasic.get(uid, false);
      if (giver) this.showGiver(giver, type);
      this.lsCom.data = guestsOf(packet);
    });
  }

  private showOwn(share?: ItemCount): void {
    // The names mislead: gpDontGet is shown when the player did get a share, imDontGetNo when he
    // did not.
    this.gpDontGet.visible = !!share;
    this.imDontGetNo.visible = !share;
    if (!share) return;
    const [id, count] = share;
    this.item = id;
    this.wi.setData(id, count);
    this.lbNum.text = num2str(count);
    this.imNumIcon.source = table.get('item', id).mIcon;
  }

  private showGiver(giver: UserBasic, type: number): void {
    this.imIcon.source = getAvatarSource(giver);
    this.imVip.source = getVipImage(giver.vip ?? 0);
    this.lbAuthor.text = str(`lbCorpsRedPacketAuthor${type}`, shortName(giver.nickName));
  }

  override onOpenFinish(): void {
    tap(this.wi, () => this.item && dispatchEvent(evtd.SHOW_ITEM_FROM, this.item));
    // Without another packet waiting, neither the notice nor the tap that leads on is set up.
    if (!kuser.corps.packets.value.length) return;
    this.lbTapNotice.visible = true;
    // Once only, since each call takes another packet off the list.
    tapOnce(this.rect, this.takeNext, this);
  }

  /** It opens whether he was quick enough or not. */
  private takeNext(): void {
    this.close();
    // The list is read anew, as it may have changed since the notice appeared. If it is empty by
    // now, the panel just closes.
    const next = takePacket();
    if (next) kuser.corps.robPackets(next, () => openPacket(next));
  }
}

/**
 * Reads the cards as they are held now, so it must run after the request in show. A guest whose
 * card is still missing goes without one.
 */
function guestsOf({ claims, type }: RedPacket): Guest[] {
  // Claims that hold no reward are left out, though the count of claims in show includes them.
  const shares = Object.entries(claims).flatMap(([id, [reward]]) => (reward ? [{ id, reward }] : []));
  const most = Math.max(...shares.map(({ reward }) => reward[1]));
  // Of several equal shares the first found is the lucky one, so there is never more than one: 30,
  // 50, 50 marks the second. With no shares at all the result is an empty list.
  const luckiest = shares.find(({ reward }) => reward[1] === most);
  return shares.map((share) => ({
    ...share,
    ub: dbUserBasic.get(share.id, false) ?? undefined,
    tid: type,
    isLucky: share === luckiest,
  }));
}

/** @namespace global */
export class WidgetCorpsRedPacketMember extends row<Guest>()('WidgetCorpsRedPacketMember') {
  protected override skinned(): void {
    // The data is read at the moment of the tap, so the handler suits whatever guest the row shows
    // by then. A tap on the player himself does nothing.
    tap(this.gpUserIcon, () => {
      if (this.data.id !== kuser.remote.data.userId) showOthersEmbattle(this.data.id);
    });
  }

  override dataChanged(): void {
    const { ub, reward, isLucky } = this.data;
    const [id, count] = reward;
    // A row may have shown another guest before, so a missing card must clear the avatar, and the
    // level too.
    if (ub) this.widgetAvatar.setUserBasic(ub);
    else this.widgetAvatar.setEmpty();
    this.lbLevel.text = ub ? str('lbLevel', ub.level) : '';
    this.lbName.text = shortName(ub?.nickName);
    this.lbNum.text = num2str(count);
    this.imItemIcon.source = table.get('item', id).mIcon;
    // Drawn anew each time the row gets data, so a guest's words are not fixed.
    this.lbTx.text = str(`lbCorpsRedPacketRandomTx${randomInt(0, REMARKS)}`);
    this.imLucky.visible = isLucky;
  }
}
