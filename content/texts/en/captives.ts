/** What captives say, and what is said about them. */
export default {
  '要打便打，啰嗦什么！先给俺来三斤牛肉。': 'Fight or feed me! Three pounds of beef, to begin with.',
  '败给你，是我的马没吃饱。': 'I only lost because my horse had no breakfast.',
  '劝降？先说说，你家伙食如何？': 'Join you? Tell me about the food first.',
  '忠臣不事二主。不过……第三个可以商量。': 'No man serves two lords. A third one, though...',
  '绳子松一松，胳膊麻了。': 'Loosen that rope. My arm has gone to sleep.',
  '我不是被擒，我是来看看你们的军营。': 'Captured? I came to inspect your camp.',
  '你方才那阵法，能不能再摆一次？我没看清。': 'That formation of yours... do it again, slowly?',
  '要我归顺？容我再骂三天。': 'Give in? Let me curse for three more days.',
  '听说你军中发饷从不拖欠？': 'Is it true that you pay on time?',
  '宁死不降！……这酒是谁酿的？': 'Death before surrender! ...Who made this wine?',
  '营中空空，一个降将也没有。': 'The camp is empty. No captives to recruit.',
  '闯关时擒下的武将，花些声望便能劝他归顺': 'Spend prestige to recruit heroes captured on the stages',
  [`在征战中获胜、领取战利品时，有机会擒下敌将。
被擒的武将只留一日，过时便离去。
每劝一次耗费声望，成与不成都不退还。他若不肯，稍等片刻可以再劝。
声望随时间恢复，直到上限。
越是名将，越看重劝降者的官职。`]: `Victories on the stages and the loot you collect may bring captives.
A captive stays for a day.
Each try costs prestige, whether the hero agrees or not. After a refusal, wait a moment and ask again.
Prestige recovers over time, up to its limit.
Famous heroes only listen to lords of high office.`,
  '{0} 后恢复': 'Next in {0}',
  '归顺把握 {0}': 'Chance {0}',
  '官至{0}，方可劝降': 'Needs office: {0}',
  稍后再劝: 'Not now',
  '{0} 后离去': '{0} left',
  他不肯归顺: 'Refused',
  '至尊达到4级，方可一劝到底': 'Reach SVIP 4 to insist until he agrees',
  '{0}  {1} 劝降了 {2@item}': '{0}  {1} recruited {2@item}',
};
