/** Funds. */
export default {
  宝库: 'Vault',
  征途宝库: 'Campaign Vault',
  步步高升: 'Rising Vault',
  通关至: 'Clear stage',
  升至: 'Reach level',
  征途基金: 'Campaign Fund',
  成长基金: 'Growth Fund',
  共返1500元宝: 'Returns 1,500',
  共返3000元宝: 'Returns 3,000',
  共返6000元宝: 'Returns 6,000',
  购买基金: 'Buy the fund',
  共可获得: 'Total rewards',
  立即可领: 'Available now',
  当前: 'Now',
  需要: 'Needs',
  白银: 'Silver',
  黄金: 'Gold',
  铂金: 'Platinum',
  '通关至第{0}关': 'Clear stage {0}',
  '升至{0}级': 'Reach level {0}',
  '需先拥有{0}': 'Needs {0}',
  已全部领取: 'All claimed',
  '每过一处险关，便有元宝入库': 'Clear stages to earn ingots',
  '主公高升，元宝源源不断': 'Level up to earn ingots',
  '通过标明的关卡，即可领取免费奖励。\n购买征途基金后，还可领取基金奖励，已通过的关卡立即可领。\n基金只需购买一次，长期有效。':
    'Clear the stages shown here for free rewards.\nThe Campaign Fund adds a second reward to each of them, including those you have already cleared.\nBuy it once, keep it forever.',
  '购买成长基金后，主公每到一个标明的等级，即可领取奖励。\n已达到的等级立即可领，基金长期有效。':
    'With the Growth Fund, each level shown here brings a reward, including those you have already reached.\nBuy it once, keep it forever.',
  '每通过一个标明的关卡，可领取免费奖励，同时有元宝存入宝库。\n一档关卡全部领取后，购买该档，即可取出存入的全部元宝。\n每档只需购买一次。':
    'Each stage shown here brings a free reward and adds ingots to the vault.\nOnce you have claimed every stage of a grade, buy it to take out its ingots.\nEach grade can be bought once.',
  '主公每到一个标明的等级，可领取免费奖励，同时有元宝存入宝库。\n一档等级全部领取后，即可取出存入的全部元宝。首档免费，其余各档购买后取出。':
    'Each level shown here brings a free reward and adds ingots to the vault.\nOnce you have claimed every level of a grade, you can take out its ingots. The first grade is free, the others must be bought.',
};
