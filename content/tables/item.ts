/** Everything that a player can hold. */
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { cast } from './cast.ts';
import { table } from './table.ts';

/** Rows of "forward". */
const STAGES = 1;
const SUMMONING = 2;
const SHOP = 3;

const currency = (id: number, name: string, icon: string, quality: number, from?: number[]) => ({
  id,
  name,
  class: ITEM_CLASS.Currency,
  quality,
  icon: `icon-${icon}_png`,
  mIcon: `icon-${icon}_png`,
  from,
});

const thing = (id: number, name: string, icon: string, quality: number, price?: number) => ({
  id,
  name,
  class: ITEM_CLASS.ITEM,
  quality,
  icon: `icon-${icon}_png`,
  mIcon: `icon-${icon}_png`,
  cost: price ? ([[itemIds.ITEM_DIAMOND, price]] as const) : undefined,
  from: price ? undefined : [SHOP],
});

export default table('item', [
  currency(itemIds.ITEM_GOLD, '金币', 'gold', 2, [STAGES]),
  currency(itemIds.ITEM_DIAMOND, '元宝', 'diamond', 6),
  currency(itemIds.ITEM_TROOP, '兵力', 'flag', 2, [STAGES]),
  currency(itemIds.ITEM_HERO_EXP, '武将经验', 'hero-exp', 3, [STAGES]),
  currency(itemIds.ITEM_FRIEND_HEART, '友情点', 'heart', 3),
  currency(itemIds.ITEM_CORPSCONTRI, '军团贡献', 'guild-coin', 4),
  { ...currency(itemIds.ITEM_USER_EXP, '主公经验', 'power', 3), class: ITEM_CLASS.Hide, func: 'NExp' },
  thing(itemIds.ITEM_HORN, '传令号角', 'bell', 3, 20),
  thing(itemIds.ITEM_SKIP_BATTLE, '速战令', 'skip', 3, 10),
  thing(itemIds.ITEM_UPDATE_USERNAME, '更名帖', 'edit', 4, 200),
  thing(itemIds.ITEM_UPDATE_CORPSNAME, '军团更名帖', 'scroll', 4, 500),
  { ...thing(itemIds.ITEM_HERO_RECRUIT, '招贤令', 'ticket', 5), from: [SUMMONING, SHOP] },
  { ...thing(itemIds.ITEM_EQUIP_RECRUIT, '神兵令', 'hammer', 5), from: [SUMMONING, SHOP] },
  thing(itemIds.ITEM_REPLACE_DOLLAR, '代金券', 'red-packet', 6),
  ...cast.map(({ country: _, job: __, ...hero }) => ({ ...hero, class: ITEM_CLASS.Hero, from: [SUMMONING] })),
]);
