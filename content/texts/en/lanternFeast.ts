/** The lantern feast: its wheel and its red packets. */
export default {
  已抢光: 'All gone',
  '元宵灯会\n一日一灯，灯灯有礼': 'Lantern Feast\nA free lantern every day',
  '红包雨\n手快有，手慢无': 'Red Packets\nBe quick, or they are gone',
  '{0} 得 {1@item}': '{0}: {1@item}',
  [`每日可免费点一盏灯，其余每盏需要元宝。
灯光停在哪盏灯上，灯中之物便归你。
每点一盏得一分，积分够了就能打开灯下的宝箱。
活动结束时没有打开的宝箱，会以书信送达。`]: `You light one lantern a day for free, and all others for ingots.
What hangs where the light comes to rest is yours.
Each lantern is a point, and points open the chests below.
Chests that you have reached and not opened come by letter when the feast ends.`,
  '各灯点亮的机会：\n{0}': 'How likely each lantern is:\n{0}',
  '有人充值，全服就下红包雨': 'Whenever somebody tops up, packets fall',
  '{0} 喜气洋洋，撒下红包': '{0} is happy and shares',
  '{0} 与诸位同乐，撒下红包': '{0} treats everybody',
  '{0} 祝各位灯节安康': '{0} wishes you a bright feast',
  '共{0}份，先到先得': '{0} shares, first come first served',
  活动期间可抢的次数已用完: 'You have opened as many as you may in this event',
  这个红包已经抢过了: 'You have had your share of this one',
  '手慢了，红包已经抢光': 'Too late, it is empty',
  '下次开启：{0}': 'Next: {0}',
};
