/** The carnival under the autumn moon. */
import { goalName } from '../../tables/goals.ts';
import { lionAsks } from '../../tables/masquerade.ts';

export default {
  ...Object.fromEntries(lionAsks.map(goalName)),
  狂欢: 'Carnival',
  头车大礼: 'First Float',
  宝灯大礼: 'Jewel Lantern',
  花灯一盏: 'A Lantern',
  彩绸一匹: 'A Roll of Silk',
  糖人一串: 'Sugar Figures',
  青狐: 'Green Fox',
  火凤: 'Fire Phoenix',
  白鹤: 'White Crane',
  黑熊: 'Black Bear',
  玉兔: 'Jade Hare',
  雪狼: 'Snow Wolf',
  雷豹: 'Thunder Leopard',
  金龙: 'Gold Dragon',
  [`月下擂台，八位蒙面高手依次守擂，败了可再来，次数不限。
胜者得彩，再会下一位。`]: `Eight masked masters hold the ring, one after the other. Lose as often as you like, and come back.
Who wins gets a prize, and meets the next.`,
};
