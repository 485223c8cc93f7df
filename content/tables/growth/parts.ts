/** Words on the small parts that tell of equipment, bonds and skills. */
import { color } from '../../art/kit/tints.ts';
import { table, texts } from '../table.ts';

const number = (tint: string) => Number.parseInt(tint.slice(1), 16);

export default [
  texts({
    armorSuitText1: '{0}件',
    detailFetterText: '与{0}',
    detailFetterLockText: '需{0}阶',
    heroProperty: '武将属性',
    uqTip0: '下一星级：',
    uqTip2: '所有属性随之提升',
    heroUpTip: '升至{0}，所有属性提升',
    lbVar: '{0}',
  }),
  table('font', {
    // a skill that is locked, and the level of one that is known
    1215: { textColor: number(color.mist) },
    1216: { textColor: number(color.lamp) },
  }),
];
