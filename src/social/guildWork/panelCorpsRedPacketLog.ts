/** @namespace corps */
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { time2minute2 } from '#framework/time/dates';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { dbUserBasic } from '#player/records/playerRecords';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { shortName } from '#ui/rows/players';
import { SMALL_PACKET, smallPacketsADay } from '../guild/limits.ts';
import { type RedPacket, TYPE_OPTION } from '../guild/records.ts';

const ANY_AGE = -1;
/** Lines of a page, which then does not scroll. */
const PAGE = 9;

/** How a packet has ended for the player. */
export const Outcome = { grabbed: 1, noTime: 0, missed: -1 } as const;

/**
 * One row's worth of data: `linesOf` prepares it, and the panel puts null in its place where a row
 * stays blank.
 */
export interface PacketLine {
  nickName: string;
  /**
   * The name that the `corpsDonate` row gives the packet's type, or an empty text if it gives
   * none.
   */
  type: string;
  /** when it was left */
  timestamp: number;
  /**
   * Set just for a packet the player has claimed, which is also what makes `claimType` grabbed.
   */
  reward?: readonly ItemCount[];
  claimType: (typeof Outcome)[keyof typeof Outcome];
}

/** What can still be grabbed is left out. After the day's last small packet, all others were out of reach. */
export function linesOf(packets: Readonly<Record<string, RedPacket>>, userId: string, now: number): PacketLine[] {
  // Small packets the player has claimed so far. The count is carried from one packet to the next,
  // so the ids have to be sorted as numbers first: as text, 10 would come before 9.
  let small = 0;
  const lines = Object.keys(packets)
    .sort((a, b) => Number(a) - Number(b))
    .flatMap((id): PacketLine[] => {
      const { uid, type, endTime, claims } = packets[id];
      const { packet = 0, name = '', continuedTime = 0 } = table.get('corpsDonate', type);
      const reward = claims[userId];
      if (reward && type === SMALL_PACKET) small++;
      // Open means that time is left and claims are left. A table row without `packet` counts as 0
      // claims, so its packet is never open and does get a line.
      const isOpen = endTime > now && Object.keys(claims).length < packet;
      if (!reward && small < smallPacketsADay() && isOpen) return [];
      // With a limit of 2 and packets 1 and 2 claimed as small ones, packet 3 becomes `noTime`
      // even while it is open. With one claimed it would be left out while open, and `missed` once
      // it is over.
      const claimType = reward ? Outcome.grabbed : small >= smallPacketsADay() ? Outcome.noTime : Outcome.missed;
      const nickName = shortName(dbUserBasic.get(uid, false)?.nickName) || uid;
      return [{ nickName, type: name, timestamp: endTime - continuedTime * OneSecond, reward, claimType }];
    });
  // Sorting by time has to wait until here, since the counting above goes by id.
  return lines.sort((a, b) => a.timestamp - b.timestamp);
}

/** The guild's ledger of red packets. */
export class PanelCorpsRedPacketLog extends panel('PanelCorpsRedPacketLog', { zOrder: Z.FRONT }) {
  override onCreate(): void {
    const { corps, remote } = kuser;
    const { ownId } = corps;
    this.lsCom.itemRenderer = WidgetCorpsRedPacketLog;
    // What is left comes first: a stored count of 1 and a limit of 3 give 2/3. It is set before
    // the guild is looked at, so a player without one sees it too.
    this.lbTimes.text = `${smallPacketsADay() - remote.fetch('corps.build.packets.2', 0)}/${smallPacketsADay()}`;
    if (!ownId) return;
    const show = (packets: Readonly<Record<string, RedPacket>> = {}) => {
      const givers = new Set(Object.values(packets).map(({ uid }) => uid));
      // `linesOf` reads the givers' names from these records and falls back to the bare uid, so it
      // runs once they have been asked for. The panel may be gone by then.
      dbUserBasic.request([...givers], ANY_AGE, () => {
        if (!this.destroyed) this.list(linesOf(packets, remote.data.userId, getServerTime()));
      });
    };
    corps.queryCorps(ownId, ([guild]) => show(guild?.packets), TYPE_OPTION, 'packets');
  }

  private list(lines: readonly PacketLine[]): void {
    // Four lines get five nulls, which keeps the striped background going down the page. From nine
    // lines on nothing is added, and the list may scroll.
    const empty = Array.from({ length: Math.max(0, PAGE - lines.length) }, () => null);
    this.scCom.vertical = !empty.length;
    this.lsCom.data = [...lines, ...empty];
  }
}

/** @namespace global */
export class WidgetCorpsRedPacketLog extends row<PacketLine | null>()('WidgetCorpsRedPacketLog') {
  /**
   * A null row keeps its stripe and has its labels emptied, so that no text of earlier data stays
   * in it.
   */
  override dataChanged(): void {
    const { data } = this;
    this.imBg.visible = this.itemIndex % 2 === 0;
    this.lbTime.text = data ? time2minute2(data.timestamp) : '';
    this.lbPre.text = data ? str('lbCorpsRedPacketRecordTxPre', data.nickName, data.type) : '';
    this.lbTx.text = data ? outcomeOf(data) : '';
  }
}

function outcomeOf({ claimType, reward = [] }: PacketLine): string {
  if (claimType === Outcome.noTime) return str('lbCorpsRedPacketRecordNoTime');
  if (claimType === Outcome.missed) return str('lbCorpsRedPacketRecordDontGet');
  // Only English puts a space between count and name. Several rewards are joined by a bare comma.
  const gap = pub.language === pub.Language.en ? ' ' : '';
  const things = reward.map(([id, count]) => `${num2str(count)}${gap}${table.get('item', id).name}`);
  return str('lbCorpsRedPacketRecordTx', things.join(','));
}
