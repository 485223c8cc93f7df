/**
 * Which runes a hero could wear, and what happens when he puts one on.
 *
 * @namespace runic
 */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { table } from '#framework/table';
import { spareOfItem, spareOfQuality } from '#items/bag/spare';
import { type HeroRecord, type Listed, NOBODY, type RunicRecord } from '#items/records';
import type { Answer } from '#net/reply';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkIsOpen } from '#ui/locks';
import { checkInWearing, checkIsWear } from '#ui/rows/wearing';
import type { HeroData } from '../model/hero.ts';
import { Runic_Table } from '../properties/runicTable.ts';
import { openRunicDetail } from './panelRunicDetails.ts';
import { PanelRunicGrow } from './panelRunicGrow.ts';
import { PanelRunicSuit, type SuitStep } from './panelRunicSuit.ts';

declare module '#framework/kuser' {
  interface User {
    runicManager: RunicManager;
  }
}

declare module '#framework/protocol' {
  interface Requests {
    /** `pos`: the place of the hero */
    'game.handler.runicWear': { ask: { treasureId: string; heroId: string; pos: number }; reply: object };
  }
}

/** So many runes of a kind a hero wears. */
export let RUNIC_MAX_SAME_TYPE = Number.POSITIVE_INFINITY;

type Rune = Listed<RunicRecord>;
type Used = Readonly<Record<string, number>>;

const runes = (): readonly Rune[] => kuser.inventory.itemRunicList.value;

export const getCostSameQualityRunics = (quality: number, used?: Used, rare?: number | null): Rune[] =>
  spareOfQuality(runes(), quality, used, rare);
export const getCostSameIdRunics = (cid: number, used?: Used): Rune[] => spareOfItem(runes(), cid, used);

/** What a place holds, as the hero's model tells it; without a set it is -1. */
export interface SlotRune {
  quality: number;
  sid: string | null;
  order: number;
  level: number;
  setId: number;
}

/** A worn rune, as far as sets look at it. */
export interface OfSet {
  setId?: number;
  quality: number;
}

const bestFirst = (worn: readonly OfSet[], set: number): number[] =>
  worn
    .filter(({ setId }) => setId === set)
    .map(({ quality }) => quality)
    .sort((a, b) => b - a);

export class RunicManager {
  readonly slotIds: readonly number[] = Object.values(table.getAll('runicSlot') ?? {}).map(({ id }) => id);

  constructor() {
    RUNIC_MAX_SAME_TYPE = getConst('TREASURE_TYPE_COUNT', Number.POSITIVE_INFINITY);
    addEventListener(def.OPEN_RUNIC_DETAIL, openRunicDetail);
    addEventListener(def.OPEN_RUNICGROW, (sid: string) => {
      if (!checkIsOpen(def.OpenKey.RunicGrow, true)) return;
      const growth = new PanelRunicGrow(sid);
      growth.setRetCall(() => dispatchEvent(def.AFTER_RUNCITGROW));
      director.scene.push(growth);
    });
  }

  /** Of somebody else's hero it is the item. */
  getSlotSid({ treasure }: Pick<HeroData, 'treasure'>, slotId: number): string | number | null {
    const { sid, cid } = treasure?.[slotId] ?? {};
    if (sid === undefined || sid === null) return cid ?? null;
    return checkInWearing(sid) ? sid : null;
  }

  /** Also runes that others wear. `exceptSid` makes room for its kind. */
  getWearCandidates(slotId: number, heroData: Pick<HeroData, 'treasure'>, exceptSid: string | null = null): Rune[] {
    const counts: Record<string, number> = {};
    for (const id of this.slotIds) {
      const sid = this.getSlotSid(heroData, id);
      const kind = sid && sid !== exceptSid ? kuser.inventory.getItem(sid)?.cdata?.type : undefined;
      if (kind !== undefined) counts[kind] = (counts[kind] ?? 0) + 1;
    }
    const mayWear = (kind = 0) => (counts[kind] ?? 0) < RUNIC_MAX_SAME_TYPE;
    return runes().filter(({ cdata }) => cdata.slot === slotId && mayWear(cdata.type));
  }

  /** Whether something better lies in the bag: of the same set, if the worn one has any. */
  getRunicRedot(slotId: number, heroData: Pick<HeroData, 'treasure'>, slotRune: SlotRune): boolean {
    if (table.get('runicSlot', slotId).level > kuser.remote.fetch('level', 1)) return false;
    const { quality, sid, order, level, setId } = slotRune;
    return this.getWearCandidates(slotId, heroData, sid).some((rune) => {
      if (checkIsWear(rune) || (setId !== -1 && rune.cdata.setId !== setId)) return false;
      if (rune.cdata.quality !== quality) return rune.cdata.quality > quality;
      return rune.order > order || rune.level > level;
    });
  }

  wearRunic(runeSid: string, heroSid: string, slotId: number, callback: Answer): void {
    const before = this.wornBy(heroSid);
    requestOnce(route.runicWear, { treasureId: runeSid, heroId: heroSid, pos: slotId }, (reply) => {
      if (!reply.code) {
        sound.play(sounds.wear);
        this.checkRunicSuitActive(before, this.wornBy(heroSid));
      }
      callback(reply);
    });
  }

  /** Not by their sids: a displaced rune may since have joined a stack. */
  private wornBy(heroSid: string): OfSet[] {
    const { treasure = {} } = (kuser.heroManage.heroes[heroSid]?.data ?? {}) as Partial<HeroRecord>;
    return Object.values(treasure).flatMap(({ sid }) => {
      const row = sid === NOBODY ? null : kuser.inventory.getItem(sid)?.cdata;
      return row ? { setId: row.setId, quality: row.quality } : [];
    });
  }

  /** Tells of each step that has come alive, or risen in quality. */
  checkRunicSuitActive(before: readonly OfSet[], after: readonly OfSet[]): void {
    const steps: SuitStep[] = [];
    for (const set of new Set(after.flatMap(({ setId }) => setId || []))) {
      const [was, is] = [bestFirst(before, set), bestFirst(after, set)];
      for (const count of Object.keys(Runic_Table[set] ?? {}).map(Number)) {
        const quality = is[count - 1] ?? 0;
        if (quality > (was[count - 1] ?? 0)) steps.push({ setId: set, count, quality });
      }
    }
    if (steps.length) director.scene.push(new PanelRunicSuit(steps));
  }
}
