/** What the line-ups of heroes are good at, who leads them, and how they are played: by their ids. */
import type { Pair } from '../names.ts';

export interface Advice {
  effect: Pair;
  leader: Pair;
  play: Pair;
}

const advice = (effect: Pair, leader: Pair, play: Pair): Advice => ({ effect, leader, play });

export const lineUpAdvice: Record<number, Advice> = {
  11: advice(
    ['两面铁壁并肩而立，敌人难近后排半步。', 'Two walls side by side: nobody gets past them.'],
    ['典韦', 'Dian Wei'],
    ['两人都站前排，后排留给谋士与弓手。', 'Both stand in front; mages and archers go behind.'],
  ),
  12: advice(
    ['兄在前冲，弟在后射，开战不久便能减员。', 'One charges, one shoots: somebody falls early.'],
    ['夏侯惇', 'Xiahou Dun'],
    ['惇居前排，渊居后排，再添一位肉盾更稳。', 'Dun in front, Yuan behind, and a tank beside them.'],
  ),
  13: advice(
    ['两位谋士法攻惊人，荀彧为众人疗伤。', 'Two minds burn the field, and Xun Yu heals.'],
    ['司马懿、郭嘉', 'Sima Yi, Guo Jia'],
    ['三人都站后排，前排务必有人顶住。', 'All three stand behind: somebody strong must hold the front.'],
  ),
  21: advice(
    ['有攻有守，有人疗伤，处处都用得上。', 'Blows, a shield and healing: good anywhere.'],
    ['关羽', 'Guan Yu'],
    ['关张在前，刘备居后，先把张飞练壮。', 'Guan and Zhang in front, Liu Bei behind. Raise Zhang Fei first.'],
  ),
  22: advice(
    ['双计齐发，专破人多势众的阵。', 'Two spells at once break a crowd.'],
    ['诸葛亮', 'Zhuge Liang'],
    ['两人居后排，把增怒的装备留给诸葛亮。', 'Both stand behind. Zhuge Liang gets the best gear.'],
  ),
  23: advice(
    ['五人皆能战，同为蜀将，加成最高。', 'Five fighters of one faction: the highest bonus.'],
    ['赵云、关羽', 'Zhao Yun, Guan Yu'],
    ['张飞在前扛住开局，黄忠居后收尾。', 'Zhang Fei holds the front, Huang Zhong ends it from behind.'],
  ),
  31: advice(
    ['周瑜放火，小乔疗伤，越久越占上风。', 'He burns, she heals: time is on their side.'],
    ['周瑜', 'Zhou Yu'],
    ['两人都站后排，前面配孙权、黄盖最好。', 'Both stand behind; Sun Quan and Huang Gai suit the front.'],
  ),
  32: advice(
    ['孙策撕开缺口，周瑜一把火烧尽。', 'Sun Ce opens the gap, Zhou Yu sets it on fire.'],
    ['孙策、周瑜', 'Sun Ce, Zhou Yu'],
    ['孙策在前，周瑜在后，等级一起提。', 'One in front, one behind; raise both alike.'],
  ),
  33: advice(
    ['两位法师、一位刺客、一位医者，各有所长。', 'Two mages, an assassin and a healer.'],
    ['周瑜、陆逊', 'Zhou Yu, Lu Xun'],
    ['还空一位，请肉盾来站前排。', 'One place is left: put a tank in front.'],
  ),
  41: advice(
    ['孟获皮糙肉厚，祝融专挑后排。', 'He takes the blows, she hunts the back row.'],
    ['孟获', 'Meng Huo'],
    ['两人容易招到，起步时就能用。', 'Both are easy to win over: a team for the first weeks.'],
  ),
  42: advice(
    ['吕布无双，貂蝉绕后，董卓挡在前头。', 'Lü Bu strikes, Diaochan slips behind, Dong Zhuo holds.'],
    ['吕布', 'Lü Bu'],
    ['好装备先给吕布，他活着就能赢。', 'Lü Bu gets the best gear: while he lives, you win.'],
  ),
  43: advice(
    ['两位法师轮番施法，华佗保众人平安。', 'Two mages in turn, and Hua Tuo keeps all alive.'],
    ['张角', 'Zhang Jiao'],
    ['三人都怕近身，前排要有两面盾。', 'None of them likes it close: put two shields in front.'],
  ),
};
