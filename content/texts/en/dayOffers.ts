/** Offers of a single day. */
import { BARN, milestones } from '../../tables/dayOffers.ts';

export default {
  ...Object.fromEntries(milestones.map(([yuan]) => [`今日累计充值${yuan}元`, `¥${yuan} today`])),
  [`今日累计充值${BARN}元可领`]: `Yours for ¥${BARN} today`,
  '单笔充值{0}元': 'One purchase of ¥{0}',
  '单笔充值，箭箭有赏': 'One purchase, one gift',
  '今日充得越多，跑得越远，里里有赏': 'The more you pay today, the farther they ride',
  这一天还没有到: 'That day is still to come',
};
