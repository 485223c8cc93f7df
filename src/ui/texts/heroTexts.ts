/**
 * Words for what heroes are and need.
 *
 * @namespace util
 */
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getUnitConfig } from '../rows/items.ts';

/** A step of a hero's stars. */
export interface HeroStarRow {
  id: number;
  /** 0 to 4 */
  star: number;
  rank: number;
  name1?: string;
}

declare module '#framework/tables' {
  interface Tables {
    heroStar: HeroStarRow;
  }
}

const JOBS = ['', '战士', '刺客', '牧师', '游侠', '法师', '坦克'];
const FACTIONS = ['', '蛮兽', '光明', '恶魔', '自然'];

export function getJobText(job: number): string {
  return getConst('JOB_NAMES', JOBS)[job] ?? '';
}

export function getContryText(faction: number): string {
  return getConst('CONTRY_NAMES', FACTIONS)[faction] ?? '';
}

export function getContryTextByHid(id: number): string {
  return getContryText(getUnitConfig(id, 'country') || 0);
}

/** What opens a skill: a star, on a hero that may have to reach a higher quality first, or a player level. */
export function getSkillUnlockDesc(
  baseQuality: number,
  { star, playerLevel }: { star?: number; playerLevel?: number },
  quality = baseQuality,
): string {
  const form = quality > baseQuality ? [str('starNumber', quality)] : [];
  const need = star ? [starText(quality, star)] : playerLevel ? [str('lbUnlockSkillLevel', playerLevel)] : [];
  return str('unlockSkillStar', [...form, ...need].join(' '));
}

function starText(quality: number, step: number): string {
  const { star, rank, name1 } = table.getFromGroup('heroStar', quality, step);
  return star ? `${name1 ?? ''}${rank || ''}` : str('lbUnlockStar0', rank);
}
