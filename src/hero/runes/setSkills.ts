/**
 * What the sets of worn runes do, or would do with a few more of them.
 *
 * @namespace runic
 */
import { when } from '#framework/events';
import { loginSteps } from '#framework/loginSteps';
import { getCStr } from '#framework/lookups';
import { table } from '#framework/table';
import type { TreasureSeriesRow } from '../rows.ts';

/** `cnt` runes count for it, `need` are needed; the higher `hash`, the sooner it is shown. */
export interface SetSkill {
  setId: number;
  /** row of "treasureSeries" in the group of the set */
  id: number;
  cnt: number;
  need: number;
  qua: number;
  hash: number;
}

/** By quality, how many runes of a set have exactly this one, and how many at least this one. */
export interface SetRecord {
  eq: Record<number, number>;
  le: Record<number, number>;
}

const SHOWN = 3;

/** How a step of a set looks while it is at work, and while it is not. */
export const DISPLAY_CFG = {
  true: {
    head: 'W-DiaoW-JiaoBH02_png',
    textColor: 4204053,
    detailColor: 4204053,
    img: 'ZBXQ-JHD01_png',
    img2: 'Activate_png',
    detailBG: 'W-YXZZ-YJHUI_png',
    text: '已激活',
  },
  false: {
    head: 'W-DiaoW-JiaoBH_png',
    textColor: 8620436,
    detailColor: 4204053,
    img: 'ZBXQ-JHD02_png',
    img2: 'Activate_g_png',
    detailBG: 'W-YXZZ-WJHUI_png',
    text: '未激活',
  },
};

when(loginSteps.END, () => {
  DISPLAY_CFG.true.text = getCStr('lbActived', DISPLAY_CFG.true.text);
  DISPLAY_CFG.false.text = getCStr('lbNoActive', DISPLAY_CFG.false.text);
});

export const lookOf = (isActive: boolean) => DISPLAY_CFG[isActive ? 'true' : 'false'];

function recordOf(runes: readonly { cid: number }[]): Record<number, SetRecord> {
  const record: Record<number, SetRecord> = {};
  for (const { cid } of runes) {
    const { setId, quality = 0 } = table.get('item', cid, null) ?? {};
    if (!setId) continue;
    record[setId] ??= { eq: {}, le: {} };
    const { eq, le } = record[setId];
    eq[quality] = (eq[quality] ?? 0) + 1;
    for (let lower = 1; lower <= quality; lower++) le[lower] = (le[lower] ?? 0) + 1;
  }
  return record;
}

function skillsOf(setId: number, { eq, le }: SetRecord): SetSkill[] {
  const rows = Object.values(table.getGroup('treasureSeries', setId) ?? {}).sort((a, b) => a.id - b.id);
  const entryOf = ({ id, count, quality }: TreasureSeriesRow, cnt: number): SetSkill => {
    return { setId, id, cnt, need: count, qua: quality, hash: 0 };
  };
  const skills: SetSkill[] = [];
  const counts = [...new Set(rows.map(({ count }) => count))].sort((a, b) => a - b);
  for (const count of counts) {
    const reached = rows.filter((row) => row.count === count && (le[row.quality] ?? 0) >= count);
    const best = reached.sort((a, b) => b.quality - a.quality)[0];
    if (best) skills.push(entryOf(best, count));
  }
  const active = new Set(skills.map(({ need }) => need));
  for (const row of rows) {
    if (eq[row.quality] && !active.has(row.count)) skills.push(entryOf(row, le[row.quality]));
  }
  return skills;
}

/** What works comes first, then what lacks the fewest runes. `entriesOfSet`: how many of its set are in question. */
export function scoreRunicSkill({ cnt, need, qua }: SetSkill, entriesOfSet: number): number {
  if (cnt >= need) return 10_000 + 1000 * entriesOfSet + 100 * (8 - need);
  return 1000 * (10 - (need - cnt)) + 100 * need + 10 * qua;
}

export function getRunicSetSkills(runes: readonly { cid: number }[]): {
  skills: SetSkill[];
  record: Record<number, SetRecord>;
} {
  const record = recordOf(runes);
  const skills = Object.entries(record).flatMap(([set, counted]) => {
    const ofSet = skillsOf(Number(set), counted);
    return ofSet.map((skill) => ({ ...skill, hash: scoreRunicSkill(skill, ofSet.length) }));
  });
  return { skills: skills.sort((a, b) => b.hash - a.hash).slice(0, SHOWN), record };
}
