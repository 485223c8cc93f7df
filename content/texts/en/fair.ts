/** The fair of the new year. */
import { fairAsks, fairSums } from '../../tables/fair.ts';
import { goalName } from '../../tables/goals.ts';

export default {
  ...Object.fromEntries(fairAsks.map(goalName)),
  ...Object.fromEntries(fairSums),
  '新春庙会\n张飞摆摊，美酒换好价': 'Temple Fair\nWine softens every price',
  累充: 'Top up',
  '每日揭一张红纸，张张有礼': 'Take down a red paper each day. Each brings a gift',
  '做完今日的事，点响一串鞭炮': 'Do what today asks, and light the crackers',
  '张飞摆摊，见酒让价': 'Zhang Fei sells cheaply to whoever brings wine',
  '庙会期间累计充值，另有谢礼': 'More gifts for what you top up during the fair',
  '递上屠苏酒，他便让一步\n最低让到六折': 'Wine lowers his prices,\ndown to 60%',
  屠苏酒: 'New Year Wine',
  '张飞见了它，价钱好商量。': 'Zhang Fei has only to see it, and the price comes down.',
  '庙会上做任务，便有美酒': 'Do the quests of the fair, and wine is yours',
};
