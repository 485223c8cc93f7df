/** Words on the page of skills. */
import { color } from '../../art/kit/tints.ts';
import { table, texts } from '../table.ts';

const umber = Number.parseInt(color.umber.slice(1), 16);

export default [
  texts({ skillMaxLv: '技能已达主公等级上限' }),
  // numbers in what a skill does, and descriptions in pop-ups
  table('font', { 1220: { textColor: umber }, 2480: { textColor: umber } }),
];
