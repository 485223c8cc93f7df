/**
 * Red packets that people of the realm hand out: each falls from the top of the screen for a moment, and lies in the list
 * until it is empty.
 *
 * @namespace campaign
 */
import { NoopActivity } from '#activity/model/activity';
import { clock } from '#engine/clock';
import { code as codes } from '#framework/code';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent, removeEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import { postReward3 } from '#items/rewards/postReward';
import { network } from '#net/network';
import { lasting } from '#player/lasting';
import { fetchAhead } from '#ui/animation/fetchAhead';
import { toast } from '#ui/messages/toast';
import { PanelRedPacket } from './panelRedPacket.ts';
import { type PacketNews, type RedPacket, type ToldPacket, ZoneRedPacketState } from './records.ts';
import type { RedPacketDailyClaim } from './redPacketDailyClaim.ts';
import { WidgetZoneRedPacket } from './widgetZoneRedPacket.ts';

const PUSH = 'zr';
const SHEETS = ['draws_json'];
const ASKS_AFTER = 2 * OneSecond;

/** The line was cut: nobody has said that the packet is gone. */
const CUT: readonly number[] = [codes.BAD_NETWORK, codes.NETWORK_CLOSED];

/**
 * `query` replaces `datas` as a whole and `onNews` changes single entries; both end in
 * `updateList`, which expires, sorts and counts. New packets also join `showList`, from which one
 * widget at a time is fed. The packet objects are changed in place, so the list and the widget see
 * a new state without a copy.
 */
export class ZoneRedPacket extends NoopActivity {
  override readonly lazyIndex = 1;
  datas: Record<string, RedPacket> = {};
  /** as the panel lists them */
  readonly upList = new DataSource<readonly RedPacket[]>([]);
  /** those that can be claimed */
  readonly up1 = new DataSource(0);
  /** They wait for their turn to fall. */
  showList: RedPacket[] = [];
  /**
   * Set here when a widget is pushed and cleared by that widget in its `onDestroy`, which then
   * asks for the next one.
   */
  isShowingPacket = false;
  subActivity?: RedPacketDailyClaim;
  maxTimes = 0;
  /**
   * `lazyInit` puts another source in this place, so a binding made before that stays on the old
   * one.
   */
  canClaimCount: DataSource<number> = new DataSource(0);
  private asking?: number;

  override lazyInit(): void {
    const { relateActs = [], customCfg } = this.cdata;
    network.setPostHandler(PUSH, (news: PacketNews) => this.onNews(news));
    this.subActivity = kuser.activityMan.getActivity(relateActs[0]) as RedPacketDailyClaim | undefined;
    this.maxTimes = customCfg?.maxTimes ?? 0;
    // What is left of the allowance: with `maxTimes` 10 and 3 claims on record it is 7. `maxTimes`
    // is read first because the translation uses it.
    this.canClaimCount = lasting(new Translate(this.source('record.claimTimes', 0), (times) => this.maxTimes - times));
    const sources = { hours: this.subActivity?.up2 ?? 0, packets: this.up1, left: this.canClaimCount };
    // The hours outweigh the packets and show as 1. Without them the number of claimable packets
    // counts, but just while claims are left: 4 packets and 0 left give 0.
    const dot = new Compose<number, typeof sources>(sources, ({ hours, packets, left }) =>
      hours ? 1 : left > 0 ? packets : 0,
    );
    this.setUp(lasting(dot) as AnySource);
    // The first list is asked for two seconds after the start; the handle is kept so that
    // `onDestroy` can cancel it.
    this.asking = clock.setTimeout(this.query, this, ASKS_AFTER);
    addEventListener(evtd.RECONN_SUCCESS, this.onReturn, this);
  }

  override onDestroy(): void {
    super.onDestroy();
    clock.clearTimer(this.asking);
    removeEventListener(evtd.RECONN_SUCCESS, this.onReturn, this);
    network.removePostHandler(PUSH);
    // A widget still on screen calls `getShowNextItem` when it closes; with the queue emptied it
    // finds nothing to push.
    this.showList = [];
  }

  override onOpenPanel(): void {
    fetchAhead(SHEETS);
    director.scene.push(new PanelRedPacket(this));
  }

  // Packets

  private packetOf(key: string, { ts, id, n, cu, t }: ToldPacket): RedPacket {
    // The player's own claim is tested before the count, so a packet that is used up still reads
    // as claimed for them. With `t` 10, nine other claimers leave it claimable, ten others make it
    // `noExist`, and ten with the player among them make it `claimed`.
    const isOwn = cu.includes(kuser.remote.data.userId);
    const state = isOwn
      ? ZoneRedPacketState.claimed
      : cu.length >= t
        ? ZoneRedPacketState.noExist
        : ZoneRedPacketState.canClaim;
    // `cu` is copied because `claim` later pushes the player's id onto it.
    return { key, id, n, t, cu: [...cu], ts, state, actId: this.id };
  }

  query(): void {
    this.requestOnce({ act: 'query' }, ({ code, act = {} }) => {
      // On an error the packets known so far stay as they are.
      if (code) return;
      const told = Object.entries(act as Record<string, ToldPacket>);
      // Nothing is merged: a packet that the reply does not name drops out of `datas`.
      this.datas = Object.fromEntries(told.map(([key, packet]) => [key, this.packetOf(key, packet)]));
      this.updateList();
    });
  }

  /** Nobody has told what happened while the line was cut. */
  private onReturn(): void {
    // A closed activity does not ask again.
    if (this.open.value) this.query();
  }

  /**
   * News of kind `new` with its data adds or replaces a packet and queues it to fall. Other news
   * about a known key means it is gone, unless the player is among its claimers: then it keeps its
   * state. An unknown key changes no packet.
   */
  private onNews([kind, key, told]: PacketNews): void {
    const known = this.datas[key] as RedPacket | undefined;
    if (kind === 'new' && told) {
      const packet = this.packetOf(key, told);
      this.datas[key] = packet;
      this.showList.push(packet);
      this.getShowNextItem();
    } else if (known && !known.cu.includes(kuser.remote.data.userId)) {
      known.state = ZoneRedPacketState.noExist;
      dispatchEvent(evtd.ZONE_REDPACKET_CHANGE, key);
    }
    this.updateList();
  }

  updateList(): void {
    const [now, all] = [getServerTime(), Object.values(this.datas)];
    for (const packet of all) {
      // Expiry touches claimable packets alone, so a claimed one stays claimed after its time. At
      // exactly `ts` it can still be claimed.
      if (packet.state === ZoneRedPacketState.canClaim && packet.ts < now) packet.state = ZoneRedPacketState.noExist;
    }
    // The higher state number comes first, and within one state the earlier `ts`. Sorting in place
    // is fine here, as `Object.values` has made a new array.
    this.upList.value = all.sort((a, b) => b.state - a.state || a.ts - b.ts);
    this.updateRedot();
  }

  updateRedot(): void {
    this.up1.value = Object.values(this.datas).filter(({ state }) => state === ZoneRedPacketState.canClaim).length;
  }

  /** One falls at a time. */
  getShowNextItem(): void {
    // Before login the queue is left untouched, so its packets wait for a later call.
    if (this.isShowingPacket || !kuser.isLoggedIn) return;
    const next = this.showList.shift();
    if (!next) return;
    this.isShowingPacket = true;
    director.scene.push(new WidgetZoneRedPacket(this, next));
  }

  /** Each packet once, from wherever it is asked. `done` runs when it is known what has become of it. */
  claim(packet: RedPacket, done: () => unknown = noop): void {
    // A packet already claimed sends no request, but `done` still runs so that the caller can go
    // on.
    if (packet.state === ZoneRedPacketState.claimed) {
      done();
      return;
    }
    this.requestOnce({ act: 'claim', key: packet.key }, (reply) => {
      if (!reply.code) {
        // The id has to be in `cu` as well as in the state: `onNews` looks there before it marks a
        // packet as gone.
        packet.cu.push(kuser.remote.data.userId);
        packet.state = ZoneRedPacketState.claimed;
        postReward3(reply.reward);
        delete reply.reward;
      } else if (!CUT.includes(reply.code)) {
        packet.state = ZoneRedPacketState.noExist;
        toast('lbRedPacketNoExist');
        // The message above has told the player about it, so the reply goes on as a success.
        reply.code = codes.OK;
      }
      // The count is renewed but not `upList`, so the list keeps its order after a claim; the
      // event tells which packet changed.
      this.updateRedot();
      dispatchEvent(evtd.ZONE_REDPACKET_CHANGE, packet.key);
      done();
    });
  }
}
