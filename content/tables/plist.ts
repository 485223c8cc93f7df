/** The properties of heroes. `display`: 1 whole numbers, 2 percents, 3 two decimals. */
import { table } from './table.ts';

const whole = (name: string) => ({ name, display: 1 });
const percent = (name: string) => ({ name, display: 2 });

export default table('plist', {
  level: { name: '等级' },
  phyAtk: whole('物理攻击'),
  magAtk: whole('法术攻击'),
  phyDef: whole('物理防御'),
  magDef: whole('法术防御'),
  hpMax: whole('生命'),
  hitRat: percent('命中'),
  evdRat: percent('闪避'),
  crtRat: percent('暴击'),
  atcRat: percent('抗暴'),
  crtDmg: percent('暴击伤害'),
  addDmg: percent('伤害加成'),
  subDmg: percent('伤害减免'),
  atkSpd: { name: '攻击速度', display: 3 },
  intSp: { name: '初始怒气', display: 1 },

  // what each level adds
  hpMaxGrow: whole('生命成长'),
  phyAtkGrow: whole('攻击成长'),
  phyDefGrow: whole('防御成长'),

  // fractions of the first ones
  phyAtk_R: percent('物理攻击'),
  magAtk_R: percent('法术攻击'),
  phyDef_R: percent('物理防御'),
  magDef_R: percent('法术防御'),
  hpMax_R: percent('生命'),
});
