/** What the pages say on which heroes rise to their next star or awaken. */
import { ENVOY } from '../envoy.ts';
import { EGG_QUALITIES, eggId } from '../ids.ts';
import { box, table, texts, toast } from '../table.ts';

export default [
  texts({
    lbHeroRankUpTips: '每突破一次，三项属性都会提升；此阶圆满便可进阶。',
    lbButtonRankUp: '进阶',
    lbButtonBreach: '突破',
    lbUpRankHeroStarTips: '已到最高星级',
    lbUpRankAssist: '助战防御+{0}',
    lbAutoClose: '{0}秒后自动关闭',
    lbAwaken: '觉醒',
    toastAwakenRegress: '还没有觉醒过，无可回退',
  }),
  /** Nobody is replaced by him, or by an egg. */
  table('const', { NO_CHANGE_HERO: { value: [ENVOY.row.id, ...EGG_QUALITIES.map(eggId)] } }),
  table('msg', [
    toast(350, '还缺少可以消耗的武将'),
    box(21014, '选中的武将里有稀世之才，真的要舍弃吗？', { LBYES: '舍弃', LBNO: '再想想' }),
  ]),
];
