/** Matches on the lantern bridge. */
export default {
  '灯桥会\n三盏灯，十六胜': 'Lantern Bridge\nThree lights, sixteen victories',
  灯桥会: 'Lantern Bridge',
  花灯币: 'Lantern Coin',
  '灯桥会上赢来的灯币，可在灯市里换礼物。': 'Won on the Lantern Bridge. The Market there takes it.',
  '已胜{0}场': '{0} won',
  '再胜{0}场': '{0} more',
  '兑换剩余{0}': 'Shop open {0}',
  '胜{0}场可领': 'For {0} victories',
  '胜{0}场，并累计充值{1}元可领': 'For {0} victories and ¥{1} topped up',
  '在灯桥上与其他主公切磋。每胜一场，灯路向前一步，路上的礼物可以领取；累计充值到数，另有一份。\n每败一场熄一盏灯，三盏全熄便不能再战；花费元宝可以重新点亮。\n切磋结束后，灯市再开两日。':
    'Meet other lords on the bridge. Each victory leads you on to the next gifts; who has topped up enough gets a second one.\nEach defeat puts out a lantern. When all three are dark, ingots light them again.\nAfter the matches the shop stays open for two more days.',
  三盏灯都还亮着: 'All three lanterns are burning',
  '三盏灯都已熄灭，请先重燃': 'All lanterns are out: light them again first',
  '切磋已经结束，灯市还开着': 'The matches are over, the shop is still open',
  找到对手了: 'An opponent is found',
};
