/** What the workshop says, where equipment is enhanced, refined and broken through, and the panel of masters. */
import { enhanceLuck, vipSpent } from './curves.ts';
import { box, table, texts, toast } from './table.ts';

/** The master of refining who has rage at the start. */
const WITH_RAGE = 3;

/** Each VIP level reads its own luck. */
export const lucks = vipSpent.map((_spent, vip) => ({
  vip,
  percent: Math.round(enhanceLuck(vip) * 100),
}));

export default [
  texts({
    lbEnhance: '强化',
    lbRefine: '精炼',
    lbBreach: '突破',
    lbAdvance: '进阶',
    lbLevel4: '等级 ',
    armorCostText: '强化{0}次',
    equipBreachTip: '这件装备不能突破',
    ...Object.fromEntries(
      lucks.map(({ vip, percent }) => [`lbArmorVipPrompt${vip}`, `至尊${vip}级：强化时有${percent}%机会连升两级`]),
    ),

    armorTitleMasterMain1: '强化大师 {0}级',
    armorTitleMasterMain2: '精炼大师 {0}级',
    armorTitle1Master1: '大师{0}级',
    armorTitle1Master2: '大师{0}级',
    armorTitle2Master1: '六件装备强化{0}级',
    armorTitle2Master2: '六件装备精炼{0}级',
    lbArmorMasterSpTextYes: '开战时怒气提升',
    lbArmorMasterSpTextNo: `大师${WITH_RAGE}级起，开战时怒气提升`,
  }),
  table('const', { ARMORMASTER_SP_LEVEL: { value: WITH_RAGE } }),
  table('msg', [
    toast(21006, '已强化至最高等级'),
    toast(21007, '强化等级不能超过主公等级'),
    toast(21008, '金币不足，无法强化'),
    toast(21009, '请先放入所需的装备'),
    toast(21010, '没有可以用作材料的装备'),
    toast(21013, '同名装备不足'),
    box(27043, '{0}十分珍贵，确定要用来{1}吗？', { LBNO: '' }),
  ]),
];
