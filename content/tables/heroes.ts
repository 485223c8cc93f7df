/** What the screen of the player's heroes says. */
import { table, texts, toast } from './table.ts';

export default [
  texts({
    needUpUserLv: '武将等级不能超过主公等级',
    toastRedHeroAwaken: '这位武将还不能觉醒',
    toastRedHeroAwaken2: '这位武将不能觉醒，先看看总览吧',
    toastWearsBest: '已穿上最好的装备',
    lbNumOneScore: '评分 {0}',
    lbHeroScoreRule: '品质、稀有度和星级越高，评分越高',
    lbNoUnit: '无名之辈',
    lbPropHp: '生命',
    lbPropDef: '防御',
  }),
  /** by rarity */
  table('const', { HERO_QUALITY_RATE: { value: [1, 1.1, 1.2, 1.3] } }),
  table('msg', [toast(1155, '{0}级后开放'), toast(21011, '没有可以穿戴的装备'), toast(21012, '没有可以上阵的武将')]),
];
