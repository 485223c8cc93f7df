/** The boards of the palace. */
export default {
  '天下英雄，谁居榜首': 'Who leads the realm?',
  '各路主公的名次都挂在帅府。榜首受众人一拜，拜者也有赏。':
    'The places of all lords hang here. Salute whoever leads a board, and be rewarded.',
  '今日已经拜过了，明日再来': 'You have saluted here today. Come back tomorrow',

  等级排行: 'Level',
  战力排行: 'Power',
  爵位排行: 'Title',
  竞技场排行: 'Arena',
  双队竞赛: 'Double Drill',
  关卡排行: 'Stages',
  镜像关卡: 'Duo stages',
  最强武将: 'Best hero',
  雕文试炼: 'Trials',
  夺玉排行: 'Jade hunt',
  夺符排行: 'Rune hunt',
  夺宝排行: 'Treasure hunt',

  '我的排名 {0}': 'My rank: {0}',
  暂未上榜: 'Not ranked',
  我的等级: 'My level',
  '我的战力{0}': 'My power {0}',
  '战力{0}': 'Power {0}',

  '星河长明，灯火不熄！': 'May your lamp never go out!',
  '久闻大名，今日一拜！': 'Your name came here before you!',
  '沾沾您的福气！': 'May some of your luck rub off!',
  '他日与君并肩！': 'One day I shall stand beside you!',
  '高山仰止，心向往之。': 'I look up, and keep climbing.',
};
