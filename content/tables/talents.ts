/** Talents lift the player's whole army. The altar turns into points for them what he no longer needs. */
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import type { TalentRow } from '#hero/rows';
import type {} from '#progress/talent/talents';
import { cast } from './cast.ts';
import { apartGold, apartYield, talentPoints } from './curves.ts';
import { equipId, runicId } from './ids.ts';
import { grouped, table, texts } from './table.ts';
import { parentsOf, talentIds } from './talentTree.ts';
import { pieces, runicSets, runicSlots, series } from './things/names.ts';

const { ITEM_GOLD, ITEM_TALENT } = itemIds;

const LEVELS = 10;
/** Which a talent needs before the next ones open. */
const OPENS_NEXT = 3;
/** row of "forward" */
const ALTAR = 7;

const ALL = 0;
const EVERYTHING = 4;
const FRONT = 5;
const ASSASSINS = 6;
const RANGED = 7;
const PRIESTS = 8;

type Lift = Pick<TalentRow, 'type' | 'desc' | 'allProp' | 'effect'>;

const hp = (type: number, desc: string, hpMax: number): Lift => ({ type, desc, effect: { hpMax } });
const attack = (type: number, desc: string, value: number): Lift => ({
  type,
  desc,
  effect: { phyAtk: value, magAtk: value },
});
const defence = (type: number, desc: string, value: number): Lift => ({
  type,
  desc,
  effect: { phyDef: value, magDef: value },
});
const everything = (allProp: number): Lift => ({ type: EVERYTHING, desc: 'lbTalentAll', allProp });

/** The left branch is for those who stand in front, the right one for those behind them, the middle one for everybody. */
const talents: [name: string, icon: string, lift: Lift][] = [
  ['紫微', 'crown', everything(0.005)],
  ['武曲', 'heart', hp(ALL, 'lbTalentHp', 400)],
  ['文曲', 'sword', attack(ALL, 'lbTalentAttack', 30)],
  ['巨门', 'shield', hp(FRONT, 'lbTalentFrontHp', 800)],
  ['天相', 'armour', defence(ALL, 'lbTalentDefence', 20)],
  ['天机', 'eye', attack(RANGED, 'lbTalentRangedAttack', 50)],
  ['太阴', 'potion', attack(PRIESTS, 'lbTalentPriestAttack', 60)],
  ['破军', 'battle', attack(ASSASSINS, 'lbTalentAssassinAttack', 80)],
  ['天府', 'summon', everything(0.01)],
  ['天同', 'worship', hp(PRIESTS, 'lbTalentPriestHp', 800)],
  ['七杀', 'helmet', defence(FRONT, 'lbTalentFrontDefence', 40)],
  ['天梁', 'hero', hp(ALL, 'lbTalentHp', 800)],
  ['贪狼', 'weapon', attack(RANGED, 'lbTalentRangedAttack', 80)],
  ['左辅', 'flag', everything(0.015)],
  ['右弼', 'honour', everything(0.015)],
];

/** How many steps lie before it. */
const depthOf = (id: number): number => Math.max(0, ...parentsOf(id).map((parent) => depthOf(parent) + 1));

const offer = (id: number, quality: number) => ({
  id,
  cost: [[ITEM_GOLD, apartGold(quality)]] as const,
  fixedReward: [[ITEM_TALENT, apartYield(quality)]] as const,
});

export default [
  table(
    'talent',
    talents.map(([name, icon, lift], i) => {
      const parents = parentsOf(i + 1);
      const lockList = parents.map((parent) => [parent, OPENS_NEXT] as const);
      return { id: i + 1, name, icon: `icon-${icon}_png`, ...lift, ...(parents.length && { lockList }) };
    }),
  ),
  grouped(
    'talentCost',
    Object.fromEntries(
      talentIds.map((talent) => [
        talent,
        Array.from({ length: LEVELS - 1 }, (_, i) => ({
          id: i + 2,
          cost: [[ITEM_TALENT, talentPoints(depthOf(talent), i + 2)]] as const,
        })),
      ]),
    ),
  ),
  /** For each unit: as much as it gives when it is taken apart. */
  table('talentAltar', [
    ...cast.filter(({ quality, form }) => quality < 7 && !form).map(({ id, quality }) => offer(id, quality)),
    ...series.flatMap(({ quality, number }) =>
      quality < 4 || quality > 7 ? [] : pieces.map((_, i) => offer(equipId(quality, number, i + 1), quality)),
    ),
    ...[4, 5, 6].flatMap((quality) =>
      runicSets.flatMap((_, set) => runicSlots.map((_, slot) => offer(runicId(quality, set + 1, slot + 1), quality))),
    ),
  ]),
  table('item', [
    {
      id: ITEM_TALENT,
      name: '星芒',
      desc: '祭坛上凝成的星光，可点亮天赋。',
      class: ITEM_CLASS.Currency,
      quality: 5,
      icon: 'icon-starlight_png',
      mIcon: 'icon-starlight_png',
      from: [ALTAR],
    },
  ]),
  texts({
    lbTalentAll: '全军所有属性 +{0}%',
    lbTalentHp: '全军生命 +{0}',
    lbTalentAttack: '全军攻击 +{0}',
    lbTalentDefence: '全军防御 +{0}',
    lbTalentFrontHp: '战士与坦克生命 +{0}',
    lbTalentFrontDefence: '战士与坦克防御 +{0}',
    lbTalentAssassinAttack: '刺客攻击 +{0}',
    lbTalentRangedAttack: '游侠与法师攻击 +{0}',
    lbTalentPriestAttack: '牧师攻击 +{0}',
    lbTalentPriestHp: '牧师生命 +{0}',
    lbTalentLockTitle: '需要：',
    lbTalentNextLevelStr: '下一级：',
    lbTalentNotUp1: '请先提升「{0}」',
    lbTalentRule: `点亮天赋，全军受益，无论谁上阵。
前面的天赋升到3级，后面的便会亮起。
天赋的等级不能超过它前面的天赋。
升级要用星芒，祭坛可将多余的武将、装备与符文化为星芒。`,
    lbTalentAltarRule: `献上不再需要的武将、装备与符文，换取星芒。
他们会永远离去。升级、强化的花费返还八成，升星、精炼、突破与进阶所得全部返还。
上阵、助战或锁定的武将，以及穿戴中的物品不能献祭。`,
  }),
];
