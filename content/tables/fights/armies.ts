/** Armies to fight with at any time; those of a mode stand beside its tables. */
import { heroNamed } from '../cast.ts';
import { grouped } from '../table.ts';

const army = (level: number, star: number, names: string[]) =>
  names.map((name, pos) => ({ heroId: heroNamed(name), level, star, pos }));

export default grouped('army', {
  1: army(42, 5, ['guanyu', 'zhangfei', 'huangzhong', 'zhugeliang', 'zhaoyun']),
  2: army(42, 5, ['lvbu', 'dongzhuo', 'diaochan', 'zhangjiao', 'huatuo']),
});
