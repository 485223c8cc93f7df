/** The hubs of the festivals and what lies in them. */
import { festivalAsks, festivalSums } from '../../tables/festivals.ts';
import { goalName } from '../../tables/goals.ts';

export default {
  ...Object.fromEntries(festivalAsks.map(goalName)),
  ...Object.fromEntries(festivalSums),
  节庆神将: 'Guest',
  节日签到: 'Lanterns',
  每日累充: 'Each Day',
  每日红包: 'Red Packets',
  端午签到: 'Lanterns',
  月下任务: 'Quests',
  累计签到: 'Check-in',
  单笔充值: 'Packs',
  月下恩赐: 'Moon Gifts',
  '月下恩赐\n今日有心，今日有礼': 'Moon Gifts\nFor those who give today',
  '一日一灯，灯下有礼': 'A lantern a day, and a gift below it',
  '摇一摇，落下的都归主公': 'Shake it: whatever falls is yours',
  '完成目标，拼出群贤夜游图': 'Reach your aims, and piece by piece the picture appears',
  '擂鼓添彩，日日有红包': 'Beat the drums: red packets every day',
  '一日之事，月下一叙': 'Tell the moon what you have done today',
  '月圆之前，日日有饼': 'A moon cake each day until the moon is full',
  '今日有心，今日有礼': 'For those who give today',
  '每充一笔，为兔儿爷添彩': 'Each purchase paints a clay hare',
  '聚宝盆中，越聚越多': 'The more lies in the bowl, the more it brings',
  关羽信物: 'Token of Guan Yu',
  '新春签到，关公的信物日日相赠': 'Check in at New Year: tokens of Guan Yu each day',
  '春节招福，关公显圣': 'He brings luck for the New Year',
  '累计签到{0}天': 'Check in on {0} days',
  每档每日可领三次: 'Each gift three times a day',
  '每日充值达到所列数额，便可领取那一档的礼物。数额每夜归零；未领的礼物随信送到。':
    'Each day, the sums listed here bring gifts. They begin anew at midnight, and what you have not claimed comes by letter.',
  '每日有九件事，做成一件，揭开一块拼图。\n拼成一行、一列、一整幅，各得一份礼物：点礼物即可领取。\n子时换上新的一幅，未领的礼物不留。':
    'Nine things are to be done each day, and each uncovers a piece.\nEvery row, every column and the whole picture bring a gift: tap it.\nAt midnight a new picture comes, and gifts you have not taken are gone.',
};
