/** What the members of a guild do together. */
export default {
  '军团捐献\n\n每人每天可捐一次，为军团添经验，为自己积贡献。\n\n众人所捐汇成一条，到了刻度，人人可开对应的宝箱。\n\n捐红包的人，还会给团友留下一个红包，先到先得。':
    'Donations\n\nEach member can donate once a day. The guild gains experience, and you gain merit.\n\nAll donations fill one bar. Whenever it reaches a box, every member can open it.\n\nA red packet is also a gift to the others: whoever is quick gets a share.',
  '经验 +{0}': 'XP +{0}',
  '进度 +{0}': 'Bar +{0}',
  '贡献 +{0}': 'Merit +{0}',
  '{0}位团友可抢': 'For {0} members',
  '今日进度 {0}': 'Today: {0}',
  '今日捐献 {0}人': 'Donors today: {0}',
  '今天已经捐过了，明天再来': 'You have donated today. Come back tomorrow',
  今天捐献的人已满: 'Nobody else can donate today',
  贵宾等级不足: 'Your VIP level is too low',
  '好运！收获翻倍': 'Lucky! Everything counts twice',
  '进度达到{0}可开': 'Opens at {0}',

  '已抢 {0}': 'Taken: {0}',
  '{0}的小红包': 'Small packet from {0}',
  '{0}的大红包': 'Big packet from {0}',
  '多谢老板！': 'Thank you!',
  '手快有，手慢无': 'The quick ones win',
  '今晚加菜！': 'A feast tonight!',
  沾沾喜气: 'Some luck for me',
  下次我来发: 'The next one is mine',
  '{0}发了{1}': '{0}: {1}',
  '抢到{0}': 'You got {0}',
  没抢到: 'Missed',

  '灯谜福袋\n\n袋中藏着一个数。每人每天猜一次，猜错了，范围就缩小一点。\n\n猜中者得双份，其他团友也人人有份。福袋一开，下一个更大的就来了。':
    'Lucky bag\n\nA number is hidden in the bag. Everybody has one guess a day, and each wrong guess narrows it down.\n\nWho finds it gets twice as much, and all others get their share. Then a bigger bag comes.',
  '大于{0}，小于{1}': 'Above {0}, below {1}',
  '第{0}个福袋': 'Bag {0}',
  '第{0}个福袋之礼': 'Gifts of bag {0}',
  今天已经猜过了: 'You have guessed today',
  '猜中了！': 'You found it!',
  '谜底大于{0}，小于{1}': 'It is above {0} and below {1}',
  上下拨动数字: 'Turn the numbers',
  '福袋{0}': 'Bag {0}',
  猜中: 'Found',

  '弹劾团长\n\n团长离开满两天，团员便可发起弹劾。\n\n投票进行半天。赞成的人达到活跃团员的三成，拟接任者便成为新团长。\n\n入团满两天的团员才能投票。':
    'A new leader\n\nWhen the leader has been away for two days, any member can call a vote.\n\nIt lasts half a day. If three in ten of the active members agree, the candidate leads the guild.\n\nYou can vote when you have been a member for two days.',
  '活跃团员 {0}人': 'Active members: {0}',
  '投票剩余 {0}': 'Time left: {0}',

  '军团围猎\n\n猛兽的血量由全团一起消磨，每人每天可出战两次。势弱的人有全团助威，打得更狠。\n\n击破之后，人人可领击破之礼，下一头也会现身。\n\n每周一，猛兽卷土重来。':
    'The hunt\n\nAll members wear the beast down together. You can fight twice a day. The others cheer for whoever is weak, so that he strikes harder.\n\nWhen it is beaten, everybody can claim the gifts, and the next one appears.\n\nThey all come back on Monday.',
  先击破前一头: 'Beat the one before',

  '{0} 捐了一囊铜钱': '{0} donated coins',
  '{0} 捐献，给大家留了小红包': '{0} donated and left a small red packet',
  '{0} 捐献，给大家留了大红包': '{0} donated and left a big red packet',
  '{0} 猜中了第{1}个福袋，谜底是{2}': '{0} opened bag {1}: it was {2}',
  '{0} 给了第{1}头猛兽致命一击': '{0} struck down beast {1}',
  '{0} 发起弹劾，请大家表态': '{0} called a vote on the leader',
  '赞成的人不够，团长留任': 'Too few agreed: the leader stays',

  先击破前一头猛兽: 'Beat the beast before it first',
  这头猛兽已被击破: 'This beast has been beaten',
  '手慢了，红包已被抢完，或今日次数已用完': 'Too late: it is empty, or you have no attempts left today',
  这个福袋猜的人已满: 'This bag takes no more guesses',
};
