/** What each awakening adds, and how it is told. */
import { toPercent2 } from '#framework/helpers/numbers';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { ALL_PROPS } from '#items/propertyKeys';
import { getPropName, getPropStr } from '#ui/texts/propertyTexts';
import { getOrginCid } from '../origin.ts';
import { deltaProp, type Vector } from '../properties/vectors.ts';

export interface AwakenLevel {
  /** from 0 */
  index: number;
  /** from 1 */
  level: number;
  /** more than on the level before */
  prop: Vector;
  allProp: number;
  /** he has reached it */
  isAwaken: boolean;
}

/** Rows tell what all levels up to theirs bring together. */
export function awakenLevels(cid: number, reached: number): AwakenLevel[] {
  const levels: AwakenLevel[] = [];
  let before: { effect: Vector; allEffect?: number } = { effect: {} };
  // Levels are read from 1 upwards until a row is missing, so a gap would end the list early, and
  // a hero without rows gets an empty list.
  for (let level = 1; ; level++) {
    const row = table.getFromGroup('heroAwaken', getOrginCid(cid), level, null);
    if (!row) return levels;
    const effect: Vector = { ...row.effect };
    const prop = { ...effect, ...deltaProp(before.effect, effect, ALL_PROPS) };
    // Rows hold totals: 0.08 after 0.05 adds about 0.03. A missing total counts as 0.
    const allProp = (row.allEffect ?? 0) - (before.allEffect ?? 0);
    levels.push({ index: level - 1, level, prop, allProp, isAwaken: level <= reached });
    before = { effect, allEffect: row.allEffect };
  }
}

const ATTACKS = ['phyAtk', 'magAtk'];

export function awakenText({ level, prop, allProp }: AwakenLevel): string {
  const gains = Object.entries(prop).filter(([, value]) => value);
  // The first attack that changes speaks for both: whoever gains phyAtk and magAtk is told of one.
  // Unchanged values are already gone, so a zero phyAtk does not hide magAtk.
  const attack = gains.find(([key]) => ATTACKS.includes(key));
  // The sign is written here and the value passed without it, so that a loss does not show two
  // minus signs.
  const told = gains
    .filter((gain) => gain === attack || !ATTACKS.includes(gain[0]))
    .map(([key, value = 0]) => `${getPropName(key)}${value < 0 ? '-' : '+'}${getPropStr(key, Math.abs(value))}`);
  // Unlike the single properties, a total that falls or stays is not told.
  if (allProp > 0) told.push(`${str('armorAllAddText')}+${toPercent2(allProp)}`);
  return `${str('lbAwaken')}+${level}: ${told.join(pub.language === 'en' ? ', ' : ';')}`;
}
