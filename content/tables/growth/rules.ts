/** Constants and texts of heroes and formations. */
import { table, texts, toast } from '../table.ts';

export default [
  table('const', {
    /** weights of the combat power: attack per second, health, defence, fractions, skills */
    CALC_POWER_a: { value: 2 },
    CALC_POWER_b: { value: 0.15 },
    CALC_POWER_c: { value: 1 },
    CALC_POWER_d: { value: 0.8 },
    CALC_POWER_e: { value: 0.8 },
    CALC_POWER_f: { value: 1.2 },
    CALC_POWER_g: { value: 0.001 },
    CALC_POWER_m: { value: 10 },
    /** how much health grows faster than the level, by class */
    JOB_HP_RATIO: { value: [0, 0.00395, 0.00395, 0.00395, 0.00395, 0.00395, 0.00395] },
    /** levels of the player that open the places of a team, and those of the assists */
    EMBATTLE_LOCK: { value: [1, 1, 1, 6, 12] },
    Assist_Lock_Level: { value: [20, 22, 24, 27, 30, 33, 36, 40, 44, 48, 52, 56, 60, 65, 70, 75] },
    REDOT_HERO_MIN_QUALITY: { value: 4 },
    /** heroes from this quality on are celebrated */
    NewHeroQuality: { value: 6 },
    /** Up to this level the bag calls when so many things wait to be used. From the next one on captives call from there. */
    ENTRY_HOVER_LEVEL: { value: 23 },
    ENTRY_HOVER_CHEST: { value: 3 },
    /** and the hall where heroes are made of others, when so many heroes or pieces are to spare */
    ENTRY_HOVER_HERO: { value: 4 },
    ENTRY_HOVER_ARMOR: { value: 4 },
    /** the best heroes are not made of others */
    MAX_HERO_QUALITY_COMPOUND: { value: 6 },
  }),
  texts({
    lbHeroStarPrefix1: '神·',
    lbHeroStarPrefix2: '圣·',
    lbHeroStarPrefix3: '仙·',
    lbHeroStarPrefix4: '帝·',
    lbHeroStarPrefix21: '神',
    lbHeroStarPrefix22: '圣',
    lbHeroStarPrefix23: '仙',
    lbHeroStarPrefix24: '帝',
    lbHeroAwakenFix: '·觉醒+',
    lbPropAtk: '攻击',
    lbIsHeroNotAwaken: '队中没有可以觉醒的武将',
    lbIsHeroNotAwaken2: '这位武将不能觉醒',
    lbHeroCanotReborn1: '这位武将尚未培养',
    embattleHeroBeEmbattled: '这位武将已经上阵',
    errorBreach1: '这件装备不能突破',
    errorBreach2: '没有穿着可以突破的装备',
    errorRefine1: '没有穿着可以精炼的装备',
  }),
  table('const', {
    HERO_REBORN_COST: {
      value: [
        [0, 20],
        [100_000, 50],
        [1_000_000, 100],
      ],
    },
  }),
  table('msg', [toast(1154, '同一位武将不能重复上阵')]),
];
