/** The heroes in all their forms, with the ids that their items and units share: 630001 and so on. */
import type { Figure } from '../art/figures/figure.ts';
import { heroes } from '../art/figures/heroes.ts';
import { heroId } from './ids.ts';

/** What they are known for. */
const deeds: Record<string, string> = {
  caocao: '挟天子以令诸侯，治世能臣，乱世奸雄。',
  simayi: '隐忍数十载，一朝而得天下。',
  xiahoudun: '拔矢啖睛，勇冠三军。',
  zhangliao: '八百破十万，威震逍遥津。',
  dianwei: '手持双戟，死守宛城寨门。',
  xuchu: '赤膊上阵，人称虎痴。',
  guojia: '算无遗策，可惜天不假年。',
  xunyu: '王佐之才，为曹公荐尽贤士。',
  zhenji: '翩若惊鸿，婉若游龙。',
  xiahouyuan: '行军如风，三日五百里。',
  liubei: '仁德布于四海，桃园义结兄弟。',
  guanyu: '千里走单骑，过五关斩六将。',
  zhangfei: '当阳桥头一声吼，喝退百万兵。',
  zhugeliang: '未出茅庐，已知三分天下。',
  zhaoyun: '长坂坡七进七出，一身是胆。',
  machao: '西凉锦马超，杀得曹操割须弃袍。',
  huangzhong: '年近古稀，犹能百步穿杨。',
  pangtong: '凤雏先生，一计连环锁战船。',
  jiangwei: '九伐中原，不负丞相所托。',
  huangyueying: '巧手造木牛流马，军粮不绝。',
  sunquan: '坐断东南，生子当如孙仲谋。',
  zhouyu: '谈笑间，樯橹灰飞烟灭。',
  sunce: '江东小霸王，数年平定六郡。',
  sunshangxiang: '闺房列刀枪，巾帼不让须眉。',
  ganning: '百骑劫营，铃声响处敌胆寒。',
  huanggai: '一出苦肉计，烧尽赤壁曹军。',
  luxun: '火烧连营七百里，书生拜大将。',
  lusu: '联刘抗曹，江东柱石。',
  lvmeng: '士别三日，白衣渡江取荆州。',
  xiaoqiao: '国色天香，琴音可慰三军。',
  lvbu: '人中吕布，马中赤兔。',
  diaochan: '一支舞，离间了董卓与吕布。',
  dongzhuo: '火焚洛阳，权倾朝野。',
  yuanshao: '四世三公，十八路诸侯盟主。',
  zhangjiao: '苍天已死，黄天当立。',
  huatuo: '刮骨疗毒，妙手回春。',
  zuoci: '掷杯戏曹操，来去无踪。',
  gongsunzan: '白马义从，塞外胡骑闻风丧胆。',
  menghuo: '七擒七纵，方服诸葛丞相。',
  zhurong: '火神之后，飞刀百发百中。',
};

/** How rare the heroes of a quality are. */
const RARITIES: Record<number, number> = { 5: 1, 6: 2, 7: 3 };

/** From this quality on a hero has three more forms, each a quality higher. */
const LOWEST_TO_RISE = 5;
const FORMS = 4;

export interface Hero {
  id: number;
  figure: Figure;
  /** the first form, which is himself as a rule */
  base: number;
  /** the next form */
  next?: number;
  quality: number;
  /** 0 the first */
  form: number;
}

const formsOf = ({ quality }: Figure): number => (quality < LOWEST_TO_RISE ? 1 : FORMS);

const forms = (figure: Figure, index: number): Hero[] =>
  Array.from({ length: formsOf(figure) }, (_, form) => ({
    id: heroId(index, form),
    figure,
    base: heroId(index),
    next: form + 1 < formsOf(figure) ? heroId(index, form + 1) : undefined,
    quality: figure.quality + form,
    form,
  }));

export const cast: Hero[] = heroes.flatMap(forms);
/** Everybody once: a hero's forms share his skills, bonds and awakening. */
export const originals = cast.filter(({ form }) => form === 0);

/** The item of a figure: `heroNamed('caocao')`. */
export function heroNamed(figure: string, form = 0): number {
  const hero = cast.find((hero) => hero.figure.id === figure && hero.form === form);
  if (!hero) throw new Error(`There is no hero ${figure} in his form ${form}`);
  return hero.id;
}

/** What both the item and the unit of a hero say. */
export const portrait = ({ id, figure, quality }: Hero) => ({
  id,
  name: figure.name,
  desc: deeds[figure.id],
  icon: `head-${figure.id}_png`,
  quality,
  rare: RARITIES[figure.quality],
});
