/**
 * What the chapel knows of the player: points that come back with time, heroes who could be won over, and how much there
 * is to do.
 *
 * @namespace interior
 */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { sound } from '#framework/sound';
import { table } from '#framework/table';
import { getServerTime, OneHour } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import { network } from '#net/network';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { lasting } from '#player/lasting';
import { getPrivilegeSource } from '#player/privilege';
import { TimedCounter } from '#ui/common/timedCounter';
import { checkIsOpen } from '#ui/locks';
import type { ItemCount, ItemRow } from '#ui/rows/items';
import { PanelChapel } from './panelChapel.ts';

/** Seconds until a point of prestige comes back, and until a visit does: keys of "const". */
export const SD_CD_TIME = 'FAME_INTERVAL';
export const VISITTIME = 'lookforTime';
/** Milliseconds for which a hero who has refused hears nobody. */
export const SD_CD_POACH_TIME = 'SD_CD_POACH_TIME';

/** A hero who could be won over. */
export interface PoachEntry {
  /** when he leaves, in server time; the server lists him under it */
  id: number;
  cid: number;
  cdata: ItemRow;
  /** the first one of all, whom the server keeps apart */
  special?: boolean;
  /** until then he hears nobody */
  cdTime?: number;
  /** he is ours, and listed until the next list has come */
  hasCome?: boolean;
}

export interface PoachHeroRow {
  /** the office that may ask him */
  titleLv: number;
}

declare module '#framework/tables' {
  interface Tables {
    poachHero: PoachHeroRow;
  }
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** how often the first hero was asked, since when he is there, and who he is */
    firstNPoach?: { times: number; ctime: number; cid: number };
  }
  interface Requests {
    'game.handler.queryPoachHero': { ask: object; reply: { poachHeroInfo?: Record<string, { cid: number }> } };
    /** `capture`: whoever was there is asked for anew */
    'game.handler.poachHero': {
      ask: { key: number; onekey: number };
      reply: { reward?: ItemCount[]; capture?: number[] };
    };
    'game.handler.queryHistoryPoach': {
      ask: object;
      reply: { historyPoachInfo?: Record<string, { nickName: string; cid: number }> };
    };
  }
}

declare module '#framework/kuser' {
  interface User {
    interiorManger: InteriorManger;
  }
}

/** The first hero is asked so often at most. */
const FIRST_CALLS = 2;
const CALL_SOUND = 200203;
/** The office at which visits begin. */
const VISIT_TITLE = 7;

/** What leads into the chapel names a page. */
const pages: Readonly<Record<string, { tab: number; open: string } | undefined>> = {
  title: { tab: 0, open: def.OpenKey.Interior },
  capture: { tab: 1, open: def.OpenKey.Capture },
  visit: { tab: 2, open: def.OpenKey.visit },
};

export class InteriorManger {
  readonly upPrestige: TimedCounter;
  readonly upLookForCount: TimedCounter;
  readonly upReadCount: TimedCounter;
  /** so much prestige comes back */
  readonly upMaxCount = new DataSource(0);
  /** heroes who could be won over, the best first */
  readonly upSd = new DataSource<PoachEntry[]>([]);

  /** all prestige is there, and somebody who listens */
  readonly upCapture: Compose<number>;
  readonly upVisit: Compose<number>;
  readonly upOutSide: Compose<number>;
  readonly upMain: Compose<number>;

  constructor() {
    const { remote, redot, title } = kuser;
    const privilege = getPrivilegeSource();
    const most = () => privilege.value.get('fame') ?? 0;
    this.upPrestige = recovering(def.ITEM_PERSTIGE, getConst(SD_CD_TIME, 60), most());
    this.upLookForCount = recovering(def.LOOKFOR, getConst(VISITTIME, 3600), getConst('lookforCount', 5));
    this.upReadCount = recovering(def.ITEM_READCNT, getConst('READTIME', 3600));
    addEventListener(def.OPEN_INTERIOR, open);

    privilege.addWatch(() => {
      this.upPrestige.maxCount = most();
      this.upMaxCount.value = most();
    });

    const office = remote.source('title', 1);
    const prestige = this.upPrestige.dsCounter;
    this.upCapture = lasting(
      new Compose({ prestige, heroes: this.upSd, office, most: this.upMaxCount }, ({ heroes, ...now }) => {
        const listens = heroes.some(
          ({ cid }) => (table.get('poachHero', cid, null)?.titleLv ?? Infinity) <= now.office,
        );
        return Number(listens && now.prestige >= now.most);
      }),
    );
    const visits = { level: remote.source('level', 1), office, count: this.upLookForCount.dsCounter };
    this.upVisit = lasting(
      new Compose(visits, ({ count, ...now }) =>
        now.office >= VISIT_TITLE && checkIsOpen(def.OpenKey.visit) ? count : 0,
      ),
    );
    const { upCapture, upVisit } = this;
    this.upOutSide = lasting(new Compose({ up: title.upTitle, upCapture }, (now) => now.up + now.upCapture));
    this.upMain = lasting(new Compose({ out: this.upOutSide, upVisit }, (now) => now.out + now.upVisit));
    redot.interior = this.upMain;

    this.queryPoachHero();
    network.setPostHandler('capture', () => this.queryPoachHero());
    // the line may have been cut before the list came, or while somebody was won over
    addEventListener(evtd.RECONN_SUCCESS, () => this.queryPoachHero());
  }

  queryPoachHero(): void {
    network.request(route.queryPoachHero, {}, ({ code, poachHeroInfo }) => {
      if (!code) this.upSd.value = listed(poachHeroInfo ?? {});
    });
  }

  /**
   * Asks a hero to stay. `won` hears whether he does, `done` that there is an answer. With `onekey` he is asked until he
   * does, or until the prestige ends.
   */
  poachHero(
    key: number,
    index: number,
    onekey = 0,
    won: (hasCome: boolean) => unknown = () => {},
    done: () => unknown = () => {},
  ): boolean {
    const asked = this.upSd.value[index];
    if (asked?.hasCome) return false;
    return requestOnce(route.poachHero, { key, onekey }, ({ code, reward }) => {
      sound.play(CALL_SOUND);
      const hasCome = !code && !!reward?.length;
      if (asked) asked.hasCome = hasCome;
      if (code)
        this.queryPoachHero(); // when the line was cut, he may have come unheard
      else if (!hasCome && asked) this.rest(asked);
      won(hasCome);
      done();
    });
  }

  /** The list may have been renewed since he was asked. */
  private rest({ id, special }: PoachEntry): void {
    const entry = this.upSd.value.find((entry) => (special ? entry.special : entry.id === id && !entry.special));
    if (!entry) return;
    entry.cdTime = getServerTime() + getConst(SD_CD_POACH_TIME, 5000);
    this.upSd.dispatch();
  }
}

function recovering(item: number, interval: number, most?: number): TimedCounter {
  const count = kuser.inventory.getItemClass(item).cntSrc;
  const counter = new TimedCounter(count, kuser.remote.source(`timer.itemRecovery_${item}`, 0), interval, most);
  kuser.collector.byDestroy(() => counter.destroy());
  return counter;
}

/** Whom the tables do not know yet stays away. */
function listed(heroes: Readonly<Record<string, { cid: number }>>): PoachEntry[] {
  const isKnown = ({ cid }: { cid: number }) =>
    (['item', 'unit', 'poachHero'] as const).every((name) => table.get(name, cid, null));
  const row = (cid: number) => table.get('item', cid);
  const entries = Object.entries(heroes)
    .filter(([, hero]) => isKnown(hero))
    .map(([id, { cid }]) => ({ id: Number(id), cid, cdata: row(cid) }));
  entries.sort((a, b) => b.cdata.quality - a.cdata.quality || b.id - a.id);
  const first = kuser.remote.fetch('firstNPoach');
  if (!first || first.times >= FIRST_CALLS || !isKnown(first)) return entries;
  const now = getServerTime();
  const id = now + ((now - first.ctime) % OneHour) + OneHour;
  return [{ id, cid: first.cid, cdata: row(first.cid), special: true }, ...entries];
}

/** Without a page the first one opens. */
function open(page?: string): void {
  const { tab, open: key } = pages[page ?? ''] ?? { tab: 0, open: '' };
  if (checkIsOpen(key, true)) director.scene.push(new PanelChapel(tab));
}
