/** What people say to each other: the first line begins, others answer it. Each in both languages. */

/** Each line has another speaker, unless it names one: 0 is who has begun. */
type Talk = readonly (readonly [chinese: string, english: string, speaker?: number])[];

/**
 * converse in talk.ts steps through this list by seven, starting at eleven times the realm's
 * number: realm 1 takes index 11, then 18, then 25. Everything comes up before anything returns
 * only while the length is no multiple of seven; with 42 entries a realm would hear just six of
 * them. Lines follow each other by seven seconds. A third element of 0 gives the line back to
 * whoever began, as with the umbrella. The talk test wants Chinese characters in every first text,
 * none in the second, and no line twice within an hour.
 */
export const talks: readonly Talk[] = [
  [
    ['有人在吗？', 'Anybody there?'],
    ['在，正给战马喂草。', 'Here, feeding the horses.'],
    ['刚进城，喝口茶先。', 'Just came through the gate. Tea first.'],
  ],
  [
    ['卡在关口三天了，守将太硬。', 'Three days before this fortress. Their captain is made of iron.'],
    ['把最强的那个再升几级，别平均分。', 'Raise your best hero a few more levels. Do not share it out evenly.'],
    ['换个阵位试试，前排放能挨打的。', 'Try other places. Whoever can take a beating goes to the front.'],
  ],
  [
    ['演武场又被人挤下来一名。', 'Somebody has taken my rank in the arena again.'],
    ['看看战报，打回去！', 'Look at the log, and take it back!'],
    ['先把阵位换一换，他是冲着后排来的。', 'Change your line-up first. He goes for your back row.'],
  ],
  [
    ['昨夜夺玉，翻牌翻到什么了？', 'What was on the card that you turned last night?'],
    ['一块赤玉，没白熬夜。', 'A ruby. Worth staying up for.'],
    ['我三张全翻了，心疼元宝。', 'I turned all three. My poor diamonds.'],
  ],
  [
    ['今天的税收了没有？', 'Has everybody collected the taxes today?'],
    ['差点忘了，多谢提醒！', 'Nearly forgot. Thanks!'],
  ],
  [
    ['求问，魂玉该攒着还是用掉？', 'Souls: save them or spend them?'],
    ['给主力升星，别留着生灰。', 'Stars for your main team. They only gather dust in a bag.'],
  ],
  [
    ['昨晚梦见赵云来投，醒来真招到了黄忠。', 'Dreamt that Zhao Yun joined me. Woke up and got Huang Zhong.'],
    ['黄忠也好，老当益壮。', 'Huang Zhong is fine. He gets better with age.'],
    ['下次梦大一点。', 'Dream bigger next time.'],
  ],
  [
    ['宝箱满了会不会浪费？', 'Is anything lost when the chest of loot is full?'],
    ['满了就不再长，睡前收一次。', 'It stops filling. Empty it before you sleep.'],
  ],
  [
    ['六件装备凑齐一套，力气大了不少。', 'Six pieces of one suit at last. What a difference.'],
    ['恭喜！先强化武器，见效最快。', 'Well done! Enhance the weapon first, it shows soonest.'],
  ],
  [
    ['铁匠铺的炉子是不是又热了？', 'Is the smithy hot again?'],
    ['我刚打坏一锤子，别笑。', 'I just bent a hammer there. Do not laugh.'],
  ],
  [
    ['太庙里那位将军怎么都不肯归顺。', 'The general in the temple will not join me, whatever I say.'],
    ['先升官职，名将都看这个。', 'Get a higher office. The famous ones care about that.'],
    ['声望够了就再劝，他嘴硬心软。', 'Ask again when you have the prestige. He is softer than he sounds.'],
  ],
  [
    ['出门拜访，遇到一个开不动的箱子。', 'I was out visiting and found a box I could not lift.'],
    ['在世界里喊一声，三个人就抬得开。', 'Call for help in the city. Three can open it.'],
  ],
  [
    ['羁绊要两个人都上阵才算吗？', 'Do both heroes have to fight for their bond?'],
    ['助阵也算，我就是这么凑的。', 'Assisting counts too. That is how I did it.'],
  ],
  [
    ['迷阵里那块石板，怎么转都接不上。', 'That slab in the maze: I turn and turn it, and the bridges never meet.'],
    ['脚下的转不动，先走开，从别处再进来。', 'Nobody turns the one he stands on. Step off, and come back another way.'],
    [
      '阵主倒了别急着走，看看暗处有没有门。',
      'And when the master has fallen, look for a door in the dark before you leave.',
    ],
  ],
  [
    ['赤壁打赢了，可倒了一个人，少一颗星。', 'I won at Red Cliffs, but one of mine fell, and there went a star.'],
    ['回头再打一次，补上的星照样有赏。', 'Fight it again later. The missing star still pays.'],
  ],
  [
    ['深渊底下锁着马超，谁去救救他？', 'Ma Chao is in chains at the bottom of the abyss. Will nobody help him?'],
    ['攒够深渊晶就能解开，我还差一半。', 'Crystals open his chains. I have half of them.'],
  ],
  [
    ['塔上那位名将守着第十层，怎么打？', 'A famous general holds the tenth floor of the Pagoda. How do you beat him?'],
    ['先过前九层，奖励够你再升几级。', 'Take the nine below him. What they pay is worth a few levels.'],
    ['上不去就扫荡，魂玉不嫌少。', 'And if you are stuck, sweep. Nobody has too many souls.'],
  ],
  [
    ['庙会上张飞的价钱，怎么才肯让？', 'That butcher at the Temple Fair: what makes him come down?'],
    ['拿酒去。做完庙会的任务就有。', 'Wine. The tasks of the fair bring it.'],
    ['挑一样砍到底，别每样都砍一刀。', 'Choose one thing and go to the end. Do not waste a jug on each.'],
  ],
  [
    ['夜里的灯真好看。', 'The lamps are beautiful tonight.'],
    ['登高看，能看见江上的船。', 'Climb higher and you can see the boats on the river.'],
    ['我在桥上，风有点凉。', 'I am on the bridge. The wind is cold.'],
  ],
  [
    ['商铺里那件东西，该不该买？', 'That thing in the market: buy it or not?'],
    ['看折扣，五折以下闭眼买。', 'Look at the discount. Below half the price I do not think twice.'],
  ],
  [
    ['宝石是先凑四颗，还是先养一颗？', 'Gems: four small ones first, or one great one?'],
    ['先凑四颗，空着才是亏。', 'Four first. An empty place is the real loss.'],
  ],
  [
    ['谁知道符文怎么配？', 'Does anyone know which runes go together?'],
    ['同一套的放一起，两件四件都有好处。', 'Those of one set. Two help, and four help more.'],
  ],
  [
    ['今天手气差，十连全是兵。', 'No luck today. Ten summons, and nobody I know by name.'],
    ['多出来的拿去合成，也是一条路。', 'Turn the spare ones into somebody better. That is a way too.'],
    ['我上回也这样，第二天就来了个紫的。', 'I had a day like that. The next one brought me a purple one.'],
  ],
  [
    ['刚通过五十关，手还在抖。', 'Just passed stage 50. My hands are still shaking.'],
    ['厉害！后面有一段好走的。', 'Great! The road is easier for a while now.'],
  ],
  [
    ['新人报到，先做什么好？', 'New here. What should I do first?'],
    ['跟着目标走，有礼拿。', 'Follow the targets at the bottom. They pay.'],
    ['每日的差事别漏，宝箱很实在。', 'Do not skip the daily tasks. Their chests are worth it.'],
  ],
  [
    ['武将等级高了，技能忘了点。', 'My heroes have all the levels, and I forgot their skills.'],
    ['怪不得打不动！快去补。', 'That is why you hit like a feather! Go and learn them.'],
  ],
  [
    ['排行榜第一那位是不是不睡觉？', 'Does whoever leads the board ever sleep?'],
    ['我去拜了一拜，得了金币。', 'I paid my respects there, and got gold for it.'],
  ],
  [
    ['好友送的心收了没？能换声望。', 'Did you take the hearts of your friends? They bring prestige.'],
    ['收了，正好够再劝一次。', 'I did. Just enough to ask a captive once more.'],
  ],
  [
    ['天赋那棵树，走左边还是右边？', 'The tree of talents: left or right?'],
    ['先走一边到底，再回头。', 'One side to its end, then the other.'],
  ],
  [
    ['战报里我方军师一直在补刀。', 'In the replay my adviser keeps stealing the last blow.'],
    ['军师也要面子。', 'Advisers have their pride too.'],
  ],
  [
    ['有人拿错了我的伞吗？', 'Did somebody take my umbrella by mistake?'],
    ['在茶楼门口，红色那把吧？', 'It stands at the door of the tea house. The red one?'],
    ['是它，多谢！', 'That is it, thank you!', 0],
  ],
  [
    ['重生武将，东西都退吗？', 'If I let a hero begin again, do I get everything back?'],
    ['退，先看清单再点。', 'You do. Read the list before you tap.'],
  ],
  [
    ['前排老是先倒，怎么办？', 'My front row always falls first. What now?'],
    ['给他们换防御的套装。', 'Give them a suit for defence.'],
    ['或者带个会治伤的，华佗就不错。', 'Or bring a healer. Hua Tuo is good at it.'],
  ],
  [
    ['今天的签到送什么？', 'What does the sign-in bring today?'],
    ['自己去看，拆开才有意思。', 'Go and see. Opening it is the fun.'],
  ],
  [
    ['守着火炉写信，墨都冻住了。', 'Writing letters by the stove, and still the ink freezes.'],
    ['驿站有新信，先去领了礼再写。', 'There may be letters for you at the post station. Take the gifts, then write.'],
  ],
  [
    ['吕布和貂蝉，放一队好不好？', 'Lü Bu and Diaochan in one team: a good idea?'],
    ['有情分的放一起，力气更大。', 'Those who are bound to each other fight better together.'],
  ],
  [
    ['速战一天能打几次？', 'How many Blitz runs are there in a day?'],
    ['头一次不要钱，先用掉。', 'The first time is free. Take that one.'],
  ],
  [
    ['校场那头凶兽又换了，比上一头还横。', 'There is a new beast in the pit, and it is worse than the last.'],
    ['别光看，上去砍一刀，伤了它就有赏。', 'Do not just watch. Strike it: every wound is paid.'],
    ['倒一头，大家都有份。', 'And when one falls, we all get something.'],
  ],
  [
    ['沙场上我们又丢了两块地。', 'We have lost two more fields on the war table.'],
    ['先疗伤，再去拔中间那座岗哨。', 'Heal first, then go for the outpost in the middle.'],
    ['收兵前别松手，积分咬得紧。', 'Hold on until the end. The scores are close.'],
  ],
];
