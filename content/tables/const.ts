/** Constants of the game's rules. */
import { table } from './table.ts';

export default table('const', {
  /** row of "sound" */
  DEFAULT_MUSIC: { value: 1 },
  /** by number, from 1 */
  CONTRY_NAMES: { value: ['', '魏', '蜀', '吴', '群'] },
  JOB_NAMES: { value: ['', '战士', '刺客', '牧师', '游侠', '法师', '坦克'] },
  /** the pages of a hero */
  lbHeroInterfaceFunction: { value: ['总览', '等级', '进阶', '技能', '宝石', '符文'] },
});
