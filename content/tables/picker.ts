/** Choosing one out of many. */
import { table, texts, toast } from './table.ts';

export default [texts({ lbSelectHero: '选择武将' }), table('msg', [toast(32250, '武将已锁定')])];
