/**
 * When a feature opens, and what the player is told until then.
 *
 * @namespace guide
 */
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { toastRaw } from '#framework/toasts';
import { getMilitaryName } from '#ui/pictures/playerImages';
import { type FunctionOpenRow, getFuncOpenByKey } from '#ui/rows/findRow';
import type { ItemCount } from '#ui/rows/items';

declare module '#ui/rows/findRow' {
  interface FunctionOpenRow {
    /** not before this day of the realm's life */
    zoneOpenTime?: number;
    /** not before this day of the role's life */
    createTime?: number;
    /** it is announced */
    show?: boolean | number;
    /** announced features with a reward are claimed in a panel of their own */
    fixedReward?: readonly ItemCount[];
    /** of the announcements; without one the last */
    order?: number;
    /** on top of which views it may be announced */
    views?: readonly string[];
    /** where its widget is, from such a view on */
    widget?: string;
  }
}

/** How far the player is, by the kind of the condition, and the text that tells him how far he has to be. */
const conditions: Record<number, { reached(): number; text(count: number): string } | undefined> = {
  1: { reached: () => kuser.remote.fetch('level', 1), text: (count) => str('dungeonLevel', count) },
  2: { reached: () => kuser.remote.fetch('vip', 0), text: (count) => str('vipOpenLv', count) },
  35: {
    reached: () => kuser.remote.fetch('title', 0),
    text: (count) => str('toastTitleUnlock', getMilitaryName(count)),
  },
  36: { reached: stagesPassed, text: (count) => str('prestigeMissionOpenNeed2', count) },
};

function stagesPassed(): number {
  const { remote } = kuser;
  return remote.fetch('stage.stageId', 1) - (remote.fetch('stage.isPassLast', false) ? 0 : 1);
}

export function isMet(row: FunctionOpenRow): boolean {
  const condition = conditions[row.type];
  return !!condition && condition.reached() >= row.count && !missingDay(row);
}

/** The text of what is still missing; empty when nothing is. */
export function getUnlockTx(key: string, toast = false): string {
  const row = getFuncOpenByKey(key);
  const text = row ? (missingProgress(row) ?? missingDay(row) ?? '') : '';
  if (toast) toastRaw(text);
  return text;
}

function missingProgress({ type, count }: FunctionOpenRow): string | undefined {
  const condition = conditions[type];
  return condition && condition.reached() < count ? condition.text(count) : undefined;
}

function missingDay({ zoneOpenTime = 0, createTime = 0 }: FunctionOpenRow): string | undefined {
  if (kuser.openDay < zoneOpenTime) return str('lbOpenServerNdayAfter', zoneOpenTime);
  if (kuser.dsCreateDay.value < createTime) return str('lbCreateNdayAfter', createTime);
  return undefined;
}
