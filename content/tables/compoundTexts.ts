/** What is said where spare heroes and pieces become better ones. */
import { texts } from './table.ts';

/**
 * Figures in the prose are plain words and don't follow the constants: 八成 repeats the reset rates
 * of 0.8 in compound.ts, and 五 the five that make one better. Change either there and these
 * sentences must be changed by hand. The longer rules start their further lines at the margin
 * because spaces inside the backticks would become part of the text.
 */
export default texts({
  lbHero: '武将',
  lbEgg: '灵蛋',
  lbEquip: '装备',
  lbRune: '符文',
  lbCompoundOpen: '{0}级后可批量合成',
  lbEquipCompose: '装备合成',
  lbRReborn: '重生',
  lbBless: '祈福',
  lbRDecompose: '分解',
  lbTalentAltarTitle: '献祭',
  lbHeroRecycle: '武将',
  lbArmorRecycle: '装备',
  lbRunicRecycle: '符文',
  lbSelectHeroLevel: '选择{0}的品质与次数：每次用去五份，得到更高一品的一份。',
  lbSelectRuneLevel: '选择{0}的品质与次数：每次用去五份，得到更高一品的一份。',
  lbRuneMaterial: '符文材料',
  lbUncutJade: '璞玉',
  lbHetianJade: '和田玉',
  lbLantianJade: '蓝田玉',
  armorSelectText2: '装备',
  lbDecomposeDesc: '武将离去，留下武魂；他身上的培养，按八成返还。',
  lbRebornFreeLv: '{0}级前免费重生',
  lbUpQuality: '升品成功',
  lbUpQualityTips: '升品后化为更高一品的形态，等级与星级不变。',
  compoundRule0: `放入五名同品质的武将，合成一名更高一品的武将。
上阵、助战、升过星或觉醒过的武将不能放入。
一键放入时，不会选中锁定的武将。`,
  compoundRule1: `放入五枚同品质的灵蛋，合成一枚更高一品的灵蛋。
武将升品时，灵蛋可替代同品质的任意武将。`,
  compoundRule2: `放入五件同品质的装备，合成一件更高一品的装备。
穿戴中、精炼过或突破过的装备不能放入。`,
  lbRebornRule1: `重生后，武将回到初始状态，返还升级与技能花费的八成，以及升星所得的全部返还。
他会留在你的队伍里。`,
  lbRebornRule2: `重生后，装备回到初始状态，返还强化花费的八成，以及精炼与突破的全部返还。
穿戴中的装备仍由原主穿着。`,
  lbDecomposeRule: `分解后，武将离去，返还武魂与培养花费的八成。
上阵、助战或锁定的武将不能分解。`,
  lbHeroUpQualityRule: `升品需要武将本人、同伴与材料。
主将可以正在上阵，也可以升过星；他的位置与等级都会保留。
作为材料的武将会离去，他们的培养按八成返还。`,
});
