/** Skills, bonds, equipment, gems and runes: their names are put together as in the tables. */
import { bonds, weaponBond } from '../../tables/growth/bonds.ts';
import { allPassives } from '../../tables/growth/passives.ts';
import { propName } from '../../tables/growth/properties.ts';
import type { Pair } from '../../tables/names.ts';
import { gemName, gems, pieces, runicName, runicSets, runicSlots, series } from '../../tables/things/names.ts';
import { bonuses } from '../../tables/things/runes.ts';
import shared from './shared.ts';

const properties: Record<string, string> = shared;

/** What a skill lifts. */
const lifts = (id: number, prop: string): Pair => [
  `${propName(prop)}提高{prop:${id}:${prop}}`,
  `${properties[propName(prop)]} +{prop:${id}:${prop}}`,
];

const names: Pair[] = [
  ...allPassives.flatMap(({ id, name, prop }) => [name, lifts(id, prop)]),
  ...bonuses.map(({ id, prop }) => lifts(id, prop)),
  ...bonds.map(({ name }) => name),
  weaponBond,
  ...series.flatMap(({ name }) => [
    name,
    ...pieces.map((piece): Pair => [name[0] + piece.name[0], `${name[1]} ${piece.name[1]}`]),
  ]),
  ...gems.flatMap(({ name }) => Array.from({ length: 10 }, (_, i) => gemName(name, i + 1))),
  ...runicSets.flatMap((set) => [set, ...runicSlots.map(({ name }) => runicName(set, name))]),
];

export default {
  ...Object.fromEntries(names),

  升品: 'Promote',
  符文养成: 'Rune Growth',
  重生: 'Rebirth',
  钱袋: 'Purse',
  '沉甸甸的一袋金币，约为一个时辰的收成。': 'Heavy with Gold: about two hours of loot.',
  兵法残卷: 'War Book',
  '前人行军的心得，武将读后大有长进。': 'Lessons of old campaigns. Heroes learn a lot from it.',
  军械箱: 'Arms Chest',
  '箱中是军中匠人打造的兵器与铠甲。': "Blades and armour from the army's own smiths.",
  元宵灯盒: 'Lantern Box',
  '元宵佳节点亮，可得贺礼。': 'Light it at the Lantern Festival and receive a gift.',

  武魂: 'Hero Soul',
  '百战之魂凝成，武将升星、觉醒要用到它。': 'Used for hero stars and awakening.',
  玄铁: 'Star Iron',
  任意装备: 'Any Gear',
  没有可以回退的了: 'Nothing left to undo',
  '武将六处装备，件件都能提升战力。': 'Heroes wear six pieces of gear, and each adds to their power.',
  '天外陨铁，精炼、突破装备要用到它。': 'Iron from the sky. Refines and ascends gear.',

  神·: 'Divine ',
  圣·: 'Saintly ',
  仙·: 'Immortal ',
  帝·: 'Imperial ',
  '·觉醒+': ' Awakened +',
  队中没有可以觉醒的武将: 'No hero in this team can be awakened',
  这位武将不能觉醒: "This hero can't be awakened",
  这位武将尚未培养: 'Nothing has been put into this hero yet',
  这位武将已经上阵: 'This hero is already in your team',
  这件装备不能突破: "This item can't ascend",
  没有穿着可以突破的装备: 'No equipped item can ascend',
  没有穿着可以精炼的装备: 'No equipped item can be refined',
  同一位武将不能重复上阵: "You can't field the same hero twice",
};
