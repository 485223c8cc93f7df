/** Texts that screens of all kinds show. */
import { texts } from '../table.ts';

/**
 * Hands one flat set of keyed texts to `texts`, with {0}, {1} and {2} as places for values. Markup
 * such as {401|+{1}} points to style 401 of the font table, so in `propertyAdd2` the increase is
 * coloured and the name before it is not.
 */
export default texts({
  lbTenThousand: '万',
  lbBillion: '亿',
  lbOnline: '在线',
  lbOutlineTime: '离线{0}',
  lbNewYearAgio1: '{0}折',
  lbUnlockStar0: '{0}星',
  lbUnlockSkillLevel: '主公{0}级',
  starNumber: '品质{0}',
  unlockSkillStar: '{0}解锁',

  // a property and its value
  setHeroProperty: '{0}：{1}',
  propertyAdd: '{0} +{1}',
  propertyAdd2: '{0} {401|+{1}}',
  usSetHeroProperty: '{0}：{401|{1}}',
  usHeroPropertyHover: '{0}：{1}{401|（+{2}）}',

  // payment
  toastNoReplaceDollar: '代金券不足',
  lbCensorPayNoAge: '完成实名认证后才能充值。',
  lbCensorPayAge8: '未满八周岁的玩家不能充值。',
  lbCensorPayAge16once: '未满十六周岁的玩家，每次充值不能超过50元。',
  lbCensorPayAge16sum: '未满十六周岁的玩家，每月充值不能超过200元。',
  lbCensorPayAge18once: '未满十八周岁的玩家，每次充值不能超过100元。',
  lbCensorPayAge18sum: '未满十八周岁的玩家，每月充值不能超过400元。',
});
