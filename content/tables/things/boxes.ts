/** Things that are used from the bag, and what they hold. */
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { heroNamed } from '../cast.ts';
import { boxId, boxRewardId, equipId } from '../ids.ts';
import { table } from '../table.ts';
import { pieces } from './names.ts';

/**
 * Describes six boxes twice: as items in the bag and as the rewards that opening them gives. The
 * two tables meet only in the reward ids, which both sides build from the box's number. Most boxes
 * are plain; the others replace single fields of the common row.
 */
const {
  ITEM_ARMOR_STUFF,
  ITEM_DIAMOND,
  ITEM_EQUIP_RECRUIT,
  ITEM_GOLD,
  ITEM_HERO_EXP,
  ITEM_HERO_RECRUIT,
  ITEM_HERO_SOUL,
  ITEM_MOPPINGUP,
} = itemIds;
const WITH_BUTTONS = 2;

/**
 * One number gives the id, the order and the reward. The cast lets a row put several rewards, or
 * one bound to a level, in place of the single one.
 */
const box = (number: number, name: string, icon: string, quality: number, desc: string) => ({
  id: boxId(number),
  name,
  class: ITEM_CLASS.ITEM,
  quality,
  icon: `icon-${icon}_png`,
  mIcon: `icon-${icon}_png`,
  desc,
  usage: WITH_BUTTONS,
  isUses: true,
  order: number,
  maxStack: 99,
  tags: 'box',
  args: [boxRewardId(number)] as (number | { cid: number; level: number })[],
});

/** The player takes one of these home; the last has to know that he is worth it. */
const guests = ['pangtong', 'ganning', 'jiangwei'].map((figure) => heroNamed(figure));
/**
 * Gift lists elsewhere write this number out as boxId(5), so it cannot change here alone.
 */
const GUEST_BOX = 5;
/** All of what lies in it is told before it is opened. */
const PIRATE_BOX = 6;
/**
 * Bound to the third reward, thus to whoever stands last among the guests.
 */
const TRUSTED_LEVEL = 50;

/**
 * The guests' rewards are numbered from 0, so boxRewardId without a second argument has to mean
 * the first guest.
 */
export default [
  table('item', [
    box(1, '钱袋', 'bag', 3, '沉甸甸的一袋金币，约为一个时辰的收成。'),
    box(2, '兵法残卷', 'scroll', 4, '前人行军的心得，武将读后大有长进。'),
    box(3, '军械箱', 'chest-2', 5, '箱中是军中匠人打造的兵器与铠甲。'),
    { ...box(4, '元宵灯盒', 'lantern', 5, '元宵佳节点亮，可得贺礼。'), openTime: ['2027-02-20', '2027-02-27'] },
    {
      ...box(GUEST_BOX, '求贤匣', 'chest-4', 5, '匣中有三封荐书，可请其中一位豪杰出山。'),
      isUses: false,
      func: 'Reward',
      args: [
        boxRewardId(GUEST_BOX),
        boxRewardId(GUEST_BOX, 1),
        { cid: boxRewardId(GUEST_BOX, 2), level: TRUSTED_LEVEL },
      ],
    },
    {
      ...box(PIRATE_BOX, '锦帆箱', 'chest-3', 5, '锦帆贼从船上卸下的箱子，里面样样都是好货。'),
      func: 'FixedReward',
    },
  ]),
  table('reward', [
    { id: boxRewardId(1), type: 4, award: [[ITEM_GOLD, 2]] },
    { id: boxRewardId(2), type: 4, award: [[ITEM_HERO_EXP, 2]] },
    { id: boxRewardId(3), type: 2, award: pieces.map((_, i) => [[equipId(5, 1, i + 1), 1]] as const) },
    {
      id: boxRewardId(4),
      type: 1,
      award: [
        [ITEM_DIAMOND, 100],
        [ITEM_HERO_RECRUIT, 1],
      ],
    },
    {
      id: boxRewardId(PIRATE_BOX),
      type: 1,
      award: [
        [ITEM_HERO_RECRUIT, 1],
        [ITEM_EQUIP_RECRUIT, 1],
        [ITEM_HERO_SOUL, 20],
        [ITEM_ARMOR_STUFF, 20],
        [ITEM_MOPPINGUP, 1],
      ],
    },
    ...guests.map((hero, i) => ({ id: boxRewardId(GUEST_BOX, i), type: 1 as const, award: [[hero, 1]] as const })),
  ]),
];
