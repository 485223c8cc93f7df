/** @namespace broadcast */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent, once } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { getServerTime, OneHour, OneSecond } from '#framework/time/serverTime';
import { network } from '#net/network';
import { route } from '#net/route';
import { getLoginChannel } from '#ui/device/channels';
import { removeSelf } from '#ui/placing';
import { MessageType } from '../chat/records.ts';
import { disposeSpecialMsg, resolveReferences } from '../chat/specialMessages.ts';
import { byUrgency, isPlayer, trimmed } from './queue.ts';
import type { Announcement } from './records.ts';
import { ScrollSceneNotice } from './scrollSceneNotice.ts';

declare module '#framework/kuser' {
  interface User {
    broadCast: BroadCast;
  }
}

/** Where an announcement goes: `broadcast` of its text. */
const EVERYWHERE = 1;
const ONLY_BANNER = 2;
const ONLY_CHAT = 3;

/** Who opens one of these after a long absence hears what he has missed. */
const FEATURES = [def.openGladiator, def.OPEN_DUNGEON, def.OPEN_CORPSPVEMAP, def.OPEN_BOUNTYWANTED];

/** This one waits until its fight has been seen. */
const LATE = 'DuoQuZhuaTeLe1';
const LATE_BY = 6 * OneSecond;

/** What is announced to everybody: it goes to the chat, across the screen, or both. */
export class BroadCast {
  /**
   * Waiting banners in the order of byUrgency; play() takes them from the front.
   */
  broadCastList: Announcement[] = [];
  /**
   * True from the moment an entry is taken until its banner is destroyed, including the wait of a
   * late one, when `notice` is still undefined.
   */
  playing = false;
  notice: ScrollSceneNotice | undefined;
  private late = 0;

  constructor() {
    network.setPostHandler('broadcast', this.onBroadCast, this);
    // One chance for each feature: it is used up by the first opening, even if the absence was too
    // short to ask.
    for (const feature of FEATURES) once(feature, () => this.requestOverdueBc(feature));
    once(evtd.LOGOUT, this.leave, this);
  }

  /**
   * Lists are copied because take() replaces references inside them, and the caller's entry must
   * stay as it was. play() comes after sorting, so the most urgent of the batch begins and not the
   * first to arrive.
   */
  onBroadCast(entries: readonly Announcement[]): void {
    for (const entry of entries) this.take(typeof entry === 'string' ? entry : [...entry]);
    this.broadCastList = trimmed(this.broadCastList.sort(byUrgency));
    this.play();
  }

  private take(entry: string | [key: string, ...values: unknown[]]): void {
    let destination = EVERYWHERE;
    if (typeof entry !== 'string') {
      const row = table.get('str', entry[0], null);
      // Dropped without a trace if the text has no row, belongs to another channel, or is refused
      // by disposeSpecialMsg. A plain string skips all this and goes everywhere.
      if (!row || (row.chn && row.chn !== getLoginChannel()) || !disposeSpecialMsg(entry)) return;
      destination = row.broadcast ?? EVERYWHERE;
      resolveReferences(entry);
    }
    if (destination === EVERYWHERE || destination === ONLY_CHAT) {
      // The chat gets its own copy, so its record and the waiting banner do not share one list.
      const message = typeof entry === 'string' ? entry : ([...entry] as const);
      kuser.chat?.onPush([{ type: MessageType.system, message, time: getServerTime() }]);
    }
    if (destination === EVERYWHERE || destination === ONLY_BANNER) this.broadCastList.push(entry);
    dispatchEvent('onBroadCastEvt', entry);
  }

  /** The next banner, when none is under way. */
  play(): void {
    if (this.playing) return;
    const entry = this.broadCastList.shift();
    if (!entry) return;
    this.playing = true;
    // `playing` is already set, so the others wait behind the late one. For a plain string
    // entry[0] is a single character and never matches.
    if (entry[0] === LATE) this.late = kuser.collector.setTimeout(this.show, this, LATE_BY, entry);
    else this.show(entry);
  }

  private show(entry: Announcement): void {
    const notice = new ScrollSceneNotice();
    this.notice = notice;
    notice.byCreate(() => notice.setText(entry));
    // The flag must be cleared before play(), which would otherwise return at once and leave the
    // rest waiting.
    notice.byDestroy(() => {
      this.notice = undefined;
      this.playing = false;
      this.play();
    });
    director.top.addChild(notice);
  }

  requestOverdueBc(type: string): void {
    const away = kuser.remote.fetch('offline.time', 0);
    // An absence of exactly the limit counts as long enough.
    if (away < getConst('NOTICE_OFFLINE_TIME', 10) * OneHour) return;
    network.request(route.getHistoryNotice, { type }, ({ historyNotice }) => {
      const missed = Object.values(historyNotice ?? {}).map(({ msg }) => msg);
      // Lists that name the player are left out; typed texts are kept whatever they say.
      const ofOthers = missed.filter((entry) => typeof entry === 'string' || !entry.some(isPlayer));
      if (ofOthers.length) this.onBroadCast(ofOthers);
    });
  }

  /**
   * The list is emptied before the banner is removed, because its destruction calls play(), which
   * would bring up the next one. The timer is stopped so that a late banner does not appear after
   * the logout.
   */
  private leave(): void {
    this.broadCastList = [];
    kuser.collector.clearTimeout(this.late);
    if (this.notice) removeSelf(this.notice);
    network.removePostHandler('broadcast');
  }
}
