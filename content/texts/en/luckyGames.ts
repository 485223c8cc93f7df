/** Games of luck: bubbles, dice, the compass, the celestial globe and golden eggs. */
import { goalName } from '../../tables/goals.ts';
import { diceAsks } from '../../tables/luck/dice.ts';

export default {
  ...Object.fromEntries([...diceAsks, ['recharge', 1] as const].map(goalName)),

  // bubbles
  秘卷: 'Secret Scroll',
  '六合灵珠认得卷上的字：一卷在手，可请灵兽吞珠。':
    'The bubbles know its words: with it, the beast swallows one for you.',
  次数已尽: 'Used up',
  '进度：{0}/{1}': '¥{0}/{1}',
  [`瓶中十六枚灵珠，每抽一枚少一枚，抽中即得珠中之礼。
用元宝可抽十次，用秘卷可抽六次，越往后越贵。
活动期间累计充值，可在“累充礼”领取秘卷，未领取的随信送到。
“奖池”中列有每枚灵珠的概率。`]: `Sixteen bubbles tumble in the globe. Each draw takes one out, and what is in it is yours.
Ten draws cost ingots and six cost scrolls. The later, the dearer.
What you top up meanwhile brings scrolls: claim them under "Bonus", or they come by letter.
"Prizes" shows the odds of each bubble.`,
  '{0}抽得{1}x{2}': '{0} drew {1} x{2}',
  '{0}抽得头彩{1}x{2}': '{0} drew a first prize: {1} x{2}',
  元宝抽珠的次数已用完: 'No draws for ingots left',
  秘卷抽珠的次数已用完: 'No draws for scrolls left',

  // dice
  檀木骰: 'Rosewood Die',
  '掷出几点，就走几步。': 'As many steps as it shows.',
  '每日登录送{0}次，完成以下事项再得檀木骰': '{0} free roll a day. These bring dice:',
  [`掷出几点，最强的武将就走几步，停在哪格，便得哪格的礼。
停在回旋格上，可免费再掷一次。
每层终点必停，另有层奖。共三层，一层更比一层好。
每日登录送一次，完成任务可得檀木骰。`]: `Your strongest hero walks as far as the die says, and what lies there is yours.
On a whirl you roll once more, for nothing.
He always stops at the end of a floor. There are three floors, each better than the last.
One roll a day is free, and quests bring dice.`,
  武将还在路上: 'Your hero is still on his way',
  三层已走完: 'All three floors are done',

  // the compass
  '司南问宝\n勺柄所指，即是所得': 'Lucky Compass\nIt points at what you get',
  司南令: 'Compass Token',
  '持令可转动一次司南，勺柄所指，即是所得。': 'One spin of the compass. It points at what you get.',
  端阳令: 'Boat Feast Token',
  '端午时节，持令可转动一次司南。': 'One spin of the compass, at the Dragon Boat Festival.',
  '每格只中一次，八格皆空再添新礼': 'Each gift comes once; after all eight, new ones',
  [`一枚司南令转动一次，勺柄停在哪格，便得哪格的礼。
每格只中一次，八格皆空后，八件礼物重新摆上。
没用完的司南令留在行囊里，下回仍可使用。`]: `A token is good for one spin. What the handle points at is yours.
Each gift comes once. After all eight, new ones lie there.
Tokens that are left stay in your bag until next time.`,
  [`先用免费的三次，再用端阳令，每令转动一次。
每格只中一次，中过的在概率表中划去；八格皆空后，八件礼物重新摆上。
没用完的端阳令留在行囊里，下回仍可使用。`]: `Three spins are free. Each other one takes a token.
Each gift comes once, and is struck out of the list. After all eight, new ones lie there.
Tokens that are left stay in your bag until next time.`,
  '{0}转得{1@item}': '{0} won {1@item}',
  司南还在转动: 'It is still turning',
  令牌用完了: 'No tokens left',

  // the celestial globe
  星珠: 'Star Pearl',
  '投入浑天仪，群星便随它转动一次。': 'Drop it into the globe, and the stars turn once.',
  [`每日可免费转一次，其余每次用一颗星珠。
每转一次得一分，积分可开宝箱，未开的随信送到。
十连只见第一次转动，十件礼物一并得到。`]: `One turn a day is free. Each other one takes a star pearl.
Each turn gives a point, and points open chests. What you leave comes by letter.
Of ten turns you see the first one, and get all ten gifts.`,
  '每转一次得一分，积分可开宝箱': 'Points open chests',
  '{0}分': '{0}',
  '{0}转得{1@itemQ2}': '{0} won {1@itemQ2}',

  // golden eggs
  金锤: 'Gold Hammer',
  '新春砸金蛋，一锤一枚。每日任务可得。': 'Breaks a golden egg of the new year. Daily quests bring it.',
  [`一把金锤敲开一枚金蛋，蛋中必有一礼。
三枚之中有一枚藏着大奖，敲中后三枚重新摆上；只剩最后一枚时，大奖必在其中。
每完成一件每日任务得一把金锤，每日最多三把。`]: `A gold hammer breaks one egg, and each egg holds a gift.
One of the three has the great one. When you find it, all are laid anew; the last whole egg always has it.
Each daily quest brings a hammer, three a day at most.`,
  '{0}砸金蛋，得了{1}x{2}': '{0} found {1} x{2} in a golden egg',
};
