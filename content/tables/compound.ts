/** What becomes of spare heroes, eggs and pieces: five make a better one, and each can be taken apart. */

import type {} from '#compound/compound';
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import type { UnitRow } from '#ui/rows/items';
import { apartGold, apartYield, compoundGold } from './curves.ts';
import { ENVOY } from './envoy.ts';
import { go } from './forward.ts';
import { EGG_QUALITIES, eggId } from './ids.ts';
import { grouped, table, toast } from './table.ts';
import unit from './unit.ts';

const { ITEM_DIAMOND, ITEM_GOLD } = itemIds;

const row = (id: number, gold: number) => ({ id, cost: [[ITEM_GOLD, gold]] as const });
const rows = (qualities: number[], price: (quality: number) => number) =>
  qualities.map((quality) => row(quality, price(quality)));

const EGG_NAMES = ['青玉灵蛋', '碧霞灵蛋', '紫云灵蛋', '金乌灵蛋'];
const eggs = EGG_QUALITIES.map((quality, i) => ({
  id: eggId(quality),
  name: EGG_NAMES[i],
  quality,
  icon: 'icon-egg_png',
}));
const envoy = (unit.content as Record<number, UnitRow>)[ENVOY.row.id];

export default [
  table(
    'item',
    eggs.map((egg) => ({
      ...egg,
      desc: '孕育将星之蛋。武将升品时，可替代同品质的任意武将。',
      class: ITEM_CLASS.Hero,
      mIcon: egg.icon,
      tags: 'heroUpStar',
      from: [go.shop],
      apart: [[itemIds.ITEM_HERO_SOUL, apartYield(egg.quality)]] as const,
      noShow: true,
    })),
  ),
  table(
    'unit',
    eggs.map((egg) => ({ ...envoy, ...egg, skills: [] as number[] })),
  ),

  /** 1 heroes and eggs, 2 equipment */
  grouped('makeConf', { 1: rows([2, 3, 4, 5], compoundGold), 2: rows([2, 3, 4, 5, 6], compoundGold) }),
  grouped('apartConf', {
    [ITEM_CLASS.Hero]: rows([2, 3, 4, 5, 6, 7, 8, 9, 10], apartGold),
    [ITEM_CLASS.EQUIP]: rows([2, 3, 4, 5, 6, 7, 8, 9, 10], apartGold),
    [ITEM_CLASS.Runic]: rows([2, 3, 4, 5, 6, 7, 8], apartGold),
  }),
  table('const', {
    MAKE_EGG_IDLIST: { value: eggs.map(({ id }) => id) },
    /** From these qualities on nothing is made. */
    MAX_EGG_QUALITY: { value: 6 },
    /** The player's levels at which better ones can be made by the dozen. */
    COMPOUND_FIVE_LOCKLEVEL: { value: 45 },
    COMPOUND_SIX_LOCKLEVEL: { value: 60 },

    HERO_REGRESS_COST: { value: [[ITEM_DIAMOND, 20]] },
    EQUIP_REGRESS_COST: { value: [[ITEM_DIAMOND, 10]] },
    TREASURE_REGRESS_COST: { value: [[ITEM_DIAMOND, 10]] },
    /** the share of what growth has cost that comes back */
    HERO_RESET_RATE: { value: 0.8 },
    EQUIP_RESET_RATE: { value: 0.8 },
    TREASURE_RESET_RATE: { value: 0.8 },
    ONE_KEY_FREE_LEVEL: { value: 50 },

    /** qualities that are taken apart, the lowest first */
    QUALITY_RECYEED: { value: [3, 4, 5, 6] },
    EQU_RECYNEED: { value: [2, 3, 4, 5, 6] },
    RUNIC_RECYNEED: { value: [3, 4, 5, 6] },
  }),
  table('msg', [
    toast(360, '时候未到，尚未开放'),
    toast(27041, '请先放入材料'),
    toast(32251, '正在上阵、助战或已培养的武将不能消耗'),
    toast(32252, '穿戴中或已培养的装备不能消耗'),
  ]),
];
