/** Things that are used from the bag. */
import { ITEM_CLASS } from '#framework/def/items';
import { boxId } from '../ids.ts';
import { table } from '../table.ts';

const WITH_BUTTONS = 2;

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
});

export default table('item', [
  box(1, '钱袋', 'bag', 3, '沉甸甸的一袋铜钱，约为一个时辰的收成。'),
  box(2, '兵法残卷', 'scroll', 4, '前人行军的心得，武将读后大有长进。'),
  box(3, '军械箱', 'chest-2', 5, '箱中是军中匠人打造的兵器与铠甲。'),
  { ...box(4, '元宵灯盒', 'lantern', 5, '元宵佳节点亮，可得贺礼。'), openTime: ['2027-02-20', '2027-02-27'] },
]);
