/** The treasury. */
export default {
  征税次数: 'Tax collections',
  '每日清晨补满。': 'Refilled every morning.',
  '盖着官印的一纸文书。用掉一张，立刻征得一大笔税银。': 'A sealed writ. Use it to collect taxes at once.',
  '用去税令{1}张': 'Tax orders used: {1}',
  '可征税 {0}/{1}': 'Taxes {0}/{1}',
  '{0} +{1}': '{0} +{1}',
  '至尊等级不足，一次征完须至尊4级': 'SVIP level too low: collecting all at once takes SVIP 4',
  '征得{0}金币': 'You collected {0} gold',
  今日加征次数已用完: 'No extra collections left today',
  '今日加征次数已用完，至尊等级越高，次数越多': 'None left today. Higher SVIP levels get more.',
  税银加倍: 'Double taxes',
  '看完一段影戏，刚征得的税银再得一份': 'Watch an ad to double what you have just collected',
};
