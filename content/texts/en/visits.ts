/** What is met on visits. */
import { visitTexts } from '../../tables/visits.ts';

/**
 * Joins the pairs of visitTexts, Chinese first and English second, with the fixed lines of the
 * visits. The table is spread first, so a line written here wins over one with the same key.
 * Placeholders go by number, not by place: the English line on a bargain names {2@item} before
 * {3}, the Chinese one after it.
 */
export default {
  ...Object.fromEntries(visitTexts),
  这桩奇遇已经结束了: 'This encounter has ended',
  你已经在这里了: 'You are here already',
  '喊得太急了，{0}秒后再试': 'Not so fast. Call again in {0} s',
  官职还不够高: 'Your office is not high enough',
  '寻访次数已用完，歇一会儿再来': 'No visits left. Rest a while',
  已经喊人来帮忙了: 'You have already called for help',
  [`每次寻访用去一次机会，机会随时间恢复。
途中或听得一段故事，或遇上一桩买卖，或找到一只要三人同开的宝匣。
买卖和宝匣会留在下方，过时不候。
宝匣凑齐三位主公便会打开，人人有份。一人不够，可以喊人帮忙。`]: `Each visit uses one chance. Chances recover over time.
You may hear a story, meet a bargain, or find a box that takes three lords to open.
Bargains and boxes wait below for a limited time.
When three lords have joined, the box opens and each gets a share. You can call for help.`,
  '{0}  {1} 花{3}元宝换得 {2@item}': '{0}  {1} got {2@item} for {3} ingots',
  '{0} 后恢复一次': 'Next in {0}',
  '剩余 {0}/{1}': 'Left: {0}/{1}',
  '官至{0}开放': 'Needs office: {0}',
  '凑齐三位主公，匣子自会打开，人人有份': 'Opens once three lords have joined. Each gets a share',
  '今日还可帮 {0} 次': 'Assists left today: {0}',
};
