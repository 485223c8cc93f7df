/** The league: its coins and its card, and what it says. */
export default {
  鼎纹钥: 'Tripod Key',
  群雄令: "Rivals' Token",
  '争锋宝箱里常有的铜钥，群雄铺用它换宝箱。': "A bronze key from the league's chests. Its shop gives chests for them.",
  '在群雄争锋中得胜的凭证，可在群雄铺换取货品。': 'Given for victories among the Rival Lords, and taken in their shop.',
  '得胜与开箱，皆有所获': 'For victories and from chests',

  先把宝箱的锁打开: 'Unlock the chest first',
  一路的礼物都在这里: 'Gifts wait on the way',

  你的好友: 'Your friend',
  '赛季余 {0}': 'Season: {0}',
  '{0} 后开放': 'Opens in {0}',
  排队中: 'In line',
  排队解锁: 'Line up',
  另一口宝箱正在解锁: 'Another chest is being unlocked',
  开始解锁: 'Unlock',
  打开: 'Open',
  '持问鼎令，多两格箱位，宝箱排队解锁': 'The Tripod Order: two more places, and chests queue up',
  '购买立得元宝{0}': '{0} ingots at once',
  '第{0}期': 'Week {0}',
  '开箱得其一；另有5%的机会，再得本周吉物': 'One of these, and with 5% the gift of the week',
  '开箱得其一；另有3%的机会，再得本周吉物': 'One of these, and with 3% the gift of the week',
  '开箱得其一；另有1%的机会，再得本周吉物': 'One of these, and with 1% the gift of the week',
  [`得胜涨积分，落败则减，但不会退回上一地。积分满一地之数，便进军下一地，对手也更强。
每日前十场胜利有赏。得胜且箱位有空，可得宝箱一口；宝箱同时只解锁一口，持问鼎令者可排队解锁。
沿途每走一步都有礼物，持问鼎令者再得一份。
每日可与同袍并战五场：请一位在线的好友，或由校场代为寻找。
最后两地属于当季。一季二十八日，季末按所至之地发赏，来季从头再战。`]: `Victories bring trophies, defeats cost some, but never the land you have reached. With enough of them you enter the next land, where stronger lords wait.
The first ten victories of a day are paid. Each brings a chest while there is room for it. One chest unlocks at a time; with the Tripod Order the others queue up.
Every step on the way holds a gift, and a second one with the Tripod Order.
Five times a day you may fight side by side with a friend who is online, or with an ally whom the barracks find.
The last two lands belong to the season. It takes 28 days; then they pay for how far you have come, and begin anew.`,
  [`宝箱用鼎纹钥换，寻常货品用群雄令换。
货品每七日一换，十四日一轮，轮满之后限购之数重新计算。
开宝箱时，偶尔还能得到本周吉物。`]: `Chests cost Tripod Keys, all other goods Rivals' Tokens.
The goods change every seven days. After fourteen they come again, and so do their limits.
Now and then a chest holds the gift of the week besides.`,

  此刻没有好友在线: 'None of your friends is online',
  积分还没到这一步: 'You have not come this far yet',
  '{0}没有应战': '{0} does not come',
  '{0}邀你同袍并战，可愿出手？': '{0} calls you to fight side by side. Will you come?',
  出战: 'Fight',
  婉拒: 'Not now',
  '开服第{0}天，{1}方才开放': "{1} opens on the realm's day {0}",
  邀请已经失效: 'The call is over',
  今日并战的次数已用完: 'No more fights in pairs today',
  '好友没有回音，改日再约吧。': 'Your friend does not answer. Try again another day.',
  群雄铺在开服第8天开张: "The shop opens on the realm's day 8",
  洛阳: 'Luoyang',
  江东: 'Jiangdong',
  西凉: 'Xiliang',
  雁门: 'Yanmen',
  南中: 'Nanzhong',
  云海: 'Cloud Sea',
  龙宫: 'Dragon Palace',
  昆仑: 'Kunlun',
  天阙: 'Sky Gate',
  蓬莱: 'Penglai',
  瀛洲: 'Yingzhou',
};
