/** Letters, announcements, and what the chat says by itself. */
export default {
  '欢迎来到砚海星图。说话和气些，灯下都是朋友。':
    'Welcome to the city. Speak kindly: under these lamps all are friends.',
  欢迎入城: 'Welcome to the city',
  城门令: 'The gatekeeper',
  '一路辛苦。灯已点上，房已备好，这点盘缠先收着，明日再来找我喝茶。':
    'You have come a long way. The lamp is lit and your room is ready. Take this for the road, and have tea with me tomorrow.',
  '{0}封未领，共{1}封': '{0} of {1} still hold gifts',
  驿使还在路上: 'The rider is still on his way',
  邮件内容模板找不到: 'The words of this letter are lost',
  没有可以清理的信: 'No letter to clear away',
  信已清理: 'Cleared away',
  没有可以领取的礼物: 'No gift to claim',
  '先取出礼物，再清理这封信': 'Take the gifts out first',
  修路赔礼: 'Sorry for the bridge',
  工部: 'Office of works',
  '昨夜修桥，耽误了诸位赶路，备下薄礼，请勿见怪。':
    'We mended the bridge last night and kept you all waiting. Please take this small gift, and bear us no grudge.',
  城中新闻: 'News of the city',
  '近来夜里多了不少灯，原来是各家都在练兵。诸位出门，记得早归。':
    'More lamps burn at night these days: everybody is drilling troops. If you go out, be home early.',
  排名赏赐: 'Reward for your rank',
  礼部: 'Office of rites',
  '你昨日名列第{0}，赏赐随信送到，请查收。': 'You took place {0} yesterday. Your reward comes with this letter.',
  未领之礼: 'Gifts you left behind',
  户部: 'Office of revenue',
  '你有几份厚礼，到期仍未领取。不必担心，如今随信送到，请查收。':
    'Some gifts of yours were still waiting when their time was up. Nothing is lost: they come with this letter.',
  '{1049|{0}}将{2}升到了{1}星！': '{1049|{0}} raised {2} to {1} stars!',
  '恭迎{1049|{0}}，至尊{1}级！': 'Hail {1049|{0}}, SVIP {1}!',
  '{1049|{0}}在观星台请来了{1}！': '{1049|{0}} summoned {1} at the observatory!',
  '{1049|{0}}打下了第{1}关。': '{1049|{0}} took stage {1}.',
};
