/**
 * Frames and badges of items, by quality, rarity or type. What has no picture gives nothing.
 *
 * @namespace util
 */
import { numbered } from './numbered.ts';

const EMPTY_FRAME = 'item_frame_empty_png';
const BEST_RIM = 'Kuannew-06_png';

/** By kind of the frame, from 1, and quality, from 0. */
const FRAMES = [
  [],
  [EMPTY_FRAME, ...numbered('Kuang-', 0, 9)],
  [EMPTY_FRAME, 'Kuan-00_png', ...numbered('Kuannew-', 1, 6), BEST_RIM, BEST_RIM, BEST_RIM],
  ['', ...numbered('W-DiaoW-ZBS', 1, 10)],
];

export function getItemQualityFrame(quality: number, kind = 1): string | undefined {
  return FRAMES[kind]?.[quality];
}

const RARE_FRAMES = numbered('TXK-XiYD', 2, 4);

export function getItemRareFrame(rare = 0): string | undefined {
  return RARE_FRAMES[rare - 1];
}

// The lowest two qualities have no badge.
const EQUIP_BADGES = ['', '', ...numbered('item_00', 90, 95)];
const RUNE_BADGES = ['', '', ...numbered('item_040', 39, 44)];
const GEM_BADGES = ['', '', ...numbered('item_040', 33, 38)];

export const getEquipQualityIcon = (quality: number): string | undefined => EQUIP_BADGES[quality];
export const getRunicQualityIcon = (quality: number): string | undefined => RUNE_BADGES[quality];
export const getGemQualityIcon = (quality: number): string | undefined => GEM_BADGES[quality];

const TREASURES = [
  numbered('wp_type_s_', 1, 5),
  [...numbered('wp_type_', 1, 3), 'wp_type_4_png', 'wp_type_5_png'],
  numbered('wp_type_text_', 1, 5),
];

/** A small or a large sign of a treasure's type, or its name. */
export function getTreasureType(type: number, kind = 0): string | undefined {
  return TREASURES[kind]?.[type - 1];
}
