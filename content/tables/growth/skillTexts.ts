/** Words on the page of skills. */
import { color } from '../../art/kit/tints.ts';
import { table, texts } from '../table.ts';

export default [
  texts({ skillMaxLv: '技能已达主公等级上限' }),
  // numbers in what a skill does
  table('font', { 1220: { textColor: Number.parseInt(color.umber.slice(1), 16) } }),
];
