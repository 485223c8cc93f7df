/** Gems of four kinds and ten levels. */
import { ITEM_CLASS } from '#framework/def/items';
import { gemId } from '../ids.ts';
import { table, texts, toast } from '../table.ts';
import { gemName, gems } from './names.ts';

const LEVELS = 10;
/** of the level below */
const NEEDED = 4;

/** At level 1; each level gives two thirds more. */
const amounts = [{ phyAtk: 20, magAtk: 20 }, { hpMax: 180 }, { phyDef: 16 }, { magDef: 16 }];

export const gemThings = gems.flatMap(({ name, icon }, i) =>
  Array.from({ length: LEVELS }, (_, k) => {
    const level = k + 1;
    const prop = Object.entries(amounts[i]).map(([key, amount]) => [key, Math.round(amount * 1.65 ** k)]);
    return {
      id: gemId(i + 1, level),
      name: gemName(name, level)[0],
      class: ITEM_CLASS.Gem,
      quality: Math.min(10, level + 1),
      icon: `icon-${icon}_png`,
      mIcon: `icon-${icon}_png`,
      dropIcon: `spoil-${icon}_png`,
      tags: 'gem',
      type: i + 1,
      level,
      prop: Object.fromEntries(prop),
      allProp: level > 5 ? (level - 5) / 500 : undefined,
      score: Math.round(20 * 1.65 ** k),
      compound: k ? [[gemId(i + 1, k), NEEDED] as const] : undefined,
    };
  }),
);

/** Of the player; he sees the next place one step ahead. */
const SLOT_LEVELS = [30, 30, 30, 34, 38, 42, 46, 50, 55];
const SHOWN_BEFORE = 6;

export default [
  table('item', gemThings),
  table(
    'gemSlot',
    SLOT_LEVELS.map((level, i) => ({ id: i + 1, level, show: level - SHOWN_BEFORE })),
  ),
  texts({
    lbGemType1: '赤玉',
    lbGemType2: '翠玉',
    lbGemType3: '金珀',
    lbGemType4: '碧玺',
    lbNotCompound: '宝石不足，无法合成',
    lbTotalGemScore: '宝石评分 {0}',
    lbGemDesc: '全属性提高 {0}',
    armorAllAddText: '全属性',
    fromLevelUnlock: '{0}级',
  }),
  table('msg', [toast(22020, '{0}级开放')]),
  table('const', {
    /** so many of a kind a hero wears */
    GEM_WEAR_TYPE_MAX: { value: 3 },
  }),
];
