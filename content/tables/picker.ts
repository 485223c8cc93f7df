/** Choosing one out of many. */
import { table, texts, toast } from './table.ts';

/**
 * Captions for four kinds of choice, and two notices; {0} is the limit.
 */
export default [
  texts({
    lbSelectHero: '选择武将',
    lbSelectEquip: '选择装备',
    lbSelectRune: '选择符文',
    lbSelectGemstone: '选择宝石',
  }),
  table('msg', [toast(32250, '武将已锁定'), toast(22011, '最多选择{0}名')]),
];
