/** Names of equipment, gems and runes, in both languages. */
import type { Pair } from '../names.ts';

/**
 * Holds the words and icons from which other tables build their items. Position carries meaning:
 * those tables take the index plus 1 as slot, kind or set, so a list may grow at its end but not
 * be reordered. Only the series bring their own numbers. In every pair Chinese comes first and
 * English second, and the composing functions keep that order.
 */
export const pieces: { name: Pair; icon: string }[] = [
  { name: ['刀', 'Blade'], icon: 'weapon' },
  { name: ['盔', 'Helm'], icon: 'helmet' },
  { name: ['甲', 'Mail'], icon: 'armour' },
  { name: ['带', 'Belt'], icon: 'belt' },
  { name: ['靴', 'Boots'], icon: 'boots' },
  { name: ['戒', 'Ring'], icon: 'ring' },
];

/** Those with a number are suits: the first strengthens the attack, the second the defence. */
export const series: { quality: number; number: number; name: Pair }[] = [
  { quality: 2, number: 0, name: ['粗布', 'Hemp'] },
  { quality: 3, number: 0, name: ['生铁', 'Iron'] },
  { quality: 4, number: 0, name: ['精钢', 'Steel'] },
  { quality: 5, number: 1, name: ['虎贲', 'Tiger'] },
  { quality: 6, number: 1, name: ['白马', 'Steed'] },
  { quality: 6, number: 2, name: ['玄甲', 'Shadow'] },
  { quality: 7, number: 1, name: ['青龙', 'Dragon'] },
  { quality: 7, number: 2, name: ['玄武', 'Turtle'] },
  { quality: 8, number: 1, name: ['朱雀', 'Phoenix'] },
  { quality: 8, number: 2, name: ['麒麟', 'Qilin'] },
  { quality: 9, number: 1, name: ['破军', 'Havoc'] },
  { quality: 9, number: 2, name: ['九鼎', 'Tripod'] },
  { quality: 10, number: 1, name: ['天罡', 'Dipper'] },
  { quality: 10, number: 2, name: ['紫微', 'Polaris'] },
];

/** Gems by kind, from 1. */
export const gems: { name: Pair; icon: string }[] = [
  { name: ['赤玉', 'Ruby'], icon: 'gem-ruby' },
  { name: ['翠玉', 'Emerald'], icon: 'gem-emerald' },
  { name: ['金珀', 'Topaz'], icon: 'gem-topaz' },
  { name: ['碧玺', 'Sapphire'], icon: 'gem-sapphire' },
];

/**
 * The level leads in Chinese and follows in English: level 3 of the first gem gives 3级赤玉 and Ruby
 * 3.
 */
export const gemName = ([zh, en]: Pair, level: number): Pair => [`${level}级${zh}`, `${en} ${level}`];

/** Runes by set, and by slot, each from 1. */
export const runicSets: Pair[] = [
  ['烽火', 'Beacon'],
  ['磐石', 'Rock'],
  ['长生', 'Crane'],
];

/**
 * The runes' table matches its properties to these places by position, so both lists must keep the
 * same order and length.
 */
export const runicSlots: { name: Pair; icon: string }[] = [
  { name: ['天纹', 'Sky'], icon: 'rune-heaven' },
  { name: ['火纹', 'Fire'], icon: 'rune-fire' },
  { name: ['水纹', 'Water'], icon: 'rune-water' },
  { name: ['风纹', 'Wind'], icon: 'rune-wind' },
  { name: ['雷纹', 'Storm'], icon: 'rune-thunder' },
  { name: ['山纹', 'Hill'], icon: 'rune-mountain' },
];

/**
 * The set comes first, then the place: 烽火·天纹 and Beacon: Sky. Both are plain pairs, so the
 * compiler would not notice them swapped.
 */
export const runicName = ([set, english]: Pair, [slot, place]: Pair): Pair => [
  `${set}·${slot}`,
  `${english}: ${place}`,
];
