/** Heroes who are stronger together, and with the weapon of their life. */
import { type Hero, heroNamed, originals } from '../cast.ts';
import { equipId } from '../ids.ts';
import type { Pair } from '../names.ts';
import { grouped } from '../table.ts';
import { isMagic } from './properties.ts';

/** Everybody's partner is the next one, and the last one's the originals. */
export const bonds: { name: Pair; heroes: string[] }[] = [
  { name: ['桃园结义', 'Peach Garden Oath'], heroes: ['liubei', 'guanyu', 'zhangfei'] },
  { name: ['五虎上将', 'Five Tiger Generals'], heroes: ['guanyu', 'zhangfei', 'zhaoyun', 'machao', 'huangzhong'] },
  { name: ['卧龙凤雏', 'Dragon and Phoenix'], heroes: ['zhugeliang', 'pangtong'] },
  { name: ['北伐遗志', 'The Northern Quest'], heroes: ['zhugeliang', 'jiangwei'] },
  { name: ['木牛流马', 'Wooden Oxen'], heroes: ['huangyueying', 'zhugeliang'] },
  { name: ['乱世奸雄', 'Heroes of Chaos'], heroes: ['caocao', 'simayi'] },
  { name: ['帐前虎卫', 'Tiger Guards'], heroes: ['dianwei', 'xuchu'] },
  { name: ['奇才鬼谋', 'Two Great Minds'], heroes: ['guojia', 'xunyu'] },
  { name: ['夏侯兄弟', 'The Xiahou Brothers'], heroes: ['xiahoudun', 'xiahouyuan'] },
  { name: ['合肥之战', 'The Battle of Hefei'], heroes: ['zhangliao', 'sunquan'] },
  { name: ['江东双璧', 'Twin Jades'], heroes: ['sunce', 'zhouyu'] },
  { name: ['苦肉之计', 'The Bitter Ruse'], heroes: ['huanggai', 'zhouyu'] },
  { name: ['琴瑟和鸣', 'Lute and Zither'], heroes: ['xiaoqiao', 'zhouyu'] },
  { name: ['白衣渡江', 'Crossing in White'], heroes: ['lvmeng', 'luxun'] },
  { name: ['联刘抗曹', 'Alliance against Cao'], heroes: ['lusu', 'liubei'] },
  { name: ['锦帆夜袭', 'Night Raid'], heroes: ['ganning', 'sunshangxiang'] },
  { name: ['凤仪亭', 'Phoenix Pavilion'], heroes: ['lvbu', 'diaochan'] },
  { name: ['洛阳之乱', 'The Fall of Luoyang'], heroes: ['dongzhuo', 'lvbu'] },
  { name: ['河北争雄', 'Rivals of Hebei'], heroes: ['yuanshao', 'gongsunzan'] },
  { name: ['方外之人', 'Beyond the World'], heroes: ['zhangjiao', 'zuoci', 'huatuo'] },
  { name: ['南中之王', 'Rulers of the South'], heroes: ['menghuo', 'zhurong'] },
];

/** With a divine hero and the first weapon that suits him. */
export const weaponBond: Pair = ['神兵相随', 'Born to Wield It'];
const DIVINE = 1;
const BEST_QUALITY = 7;

function bondsOf(hero: Hero) {
  const attack = isMagic(hero.figure.job) ? 'magAtk_R' : 'phyAtk_R';
  const own = bonds.filter(({ heroes }) => heroes.includes(hero.figure.id));
  const rows = own.map(({ name, heroes }, i) => {
    const partner = heroes[(heroes.indexOf(hero.figure.id) + 1) % heroes.length];
    const effect = i % 2 ? { hpMax_R: 0.05, subDmg: 0.01 } : { [attack]: 0.05, hpMax_R: 0.03 };
    return { id: i + 1, fid: i + 1, mid: hero.id, name: name[0], hids: [hero.id, heroNamed(partner)], effect };
  });
  if (hero.quality < BEST_QUALITY) return rows;
  const fid = rows.length + 1;
  const equip = [DIVINE, equipId(BEST_QUALITY, 1, 1)] as const;
  return [
    ...rows,
    { id: fid, fid, mid: hero.id, name: weaponBond[0], equip, effect: { [attack]: 0.08, crtRat: 0.02 } },
  ];
}

export default grouped('fetter', Object.fromEntries(originals.map((hero) => [hero.id, bondsOf(hero)])));
