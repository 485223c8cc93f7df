/** What people answer to a player, by what he says. The first topic that fits is taken. */
import type { Words } from '#server/chat';
import type { Manner } from '../../accounts/residents.ts';

/**
 * One subject that people recognise, with what they say to it. answerTo in talk.ts takes the first
 * topic whose pattern fits and goes through its answers in turn.
 */
interface Topic {
  /**
   * Tested against the whole message, wherever the word stands. Keep the g and y flags away: these
   * patterns are shared by all calls, and with such a flag test() would go on from where the last
   * match ended. Short English words need \b, or "hi" would be heard in "this".
   */
  hears: RegExp;
  /**
   * Chinese first, then English, as speak takes them apart in that order. The list must not be
   * empty, because the answer is picked by a count modulo its length. That count is kept per topic
   * for the whole world: with three answers, the fourth thanks gets the first answer again,
   * whoever says it.
   */
  answers: readonly Words[];
}

export const topics: readonly Topic[] = [
  {
    hears: /谢|thank|thx/i,
    answers: [
      ['客气什么，都是同城人。', 'No need to thank me. We share a city.'],
      ['小事，下次你请茶。', 'It was nothing. The next tea is yours.'],
      ['不谢，祝你今天手气好。', 'You are welcome. May luck be with you today.'],
    ],
  },
  {
    hears: /再见|晚安|下线|睡|\bbye\b|good ?night/i,
    answers: [
      ['早些歇息，记得先收宝箱。', 'Rest well, and empty your chest first.'],
      ['明日见，灯给你留着。', 'See you tomorrow. We leave a lamp on.'],
      ['好梦，梦里也别输。', 'Sweet dreams. Win there too.'],
    ],
  },
  {
    hears: /关|打不过|卡|输|stage|stuck|lost|boss|beat/i,
    answers: [
      ['看看谁先倒下，先让他换身装备。', 'See who falls first, and give that one better gear.'],
      ['主力多升几级再去，差一点就过。', 'A few levels for your best heroes, and you are through.'],
      ['换个阵位，我上次就是这么过的。', 'Change their places. That is how I got past.'],
    ],
  },
  {
    hears: /招|抽|武将|hero|summon|recruit/i,
    answers: [
      ['观星台晚上人少，我总是晚上去。', 'Few people go to the observatory at night. That is when I go.'],
      ['攒够十次一起来，心里踏实。', 'I save up for ten at once. It calms me.'],
      ['来谁都好，多的还能合成。', 'Everybody is welcome: spare ones become somebody better.'],
    ],
  },
  {
    hears: /军团|公会|guild/i,
    answers: [
      ['找个每天都有人的军团，热闹。', 'Look for a guild where somebody is there every day.'],
      ['军团里人多，箱子也多。', 'More people, more chests: that is a guild.'],
      ['先看看他们的告示，再敲门。', 'Read their notice first, then knock.'],
    ],
  },
  {
    hears: /好友|朋友|friend|加我/i,
    answers: [
      ['点我头像就能结交，我不挑人。', 'Tap my picture and ask me. I am not choosy.'],
      ['朋友多了，每天的心就多。', 'More friends, more hearts a day.'],
      ['酒肆里坐着的，都是好说话的人。', 'Whoever sits in the tavern is easy to talk to.'],
    ],
  },
  {
    hears: /装备|宝石|符文|强化|gear|gem|rune|equip/i,
    answers: [
      ['先凑齐一套，再说高低。', 'First a whole suit, then better pieces.'],
      ['武器最先，靴子最后。', 'The weapon first, the boots last.'],
      ['别急着拆旧的，看清楚再点。', 'Do not break up old things in a hurry. Look twice.'],
    ],
  },
  {
    hears: /有人|在吗|你好|大家好|嗨|\b(hi|hello|hey|anybody|anyone|there)\b/i,
    answers: [
      ['在呢，今天打到哪儿了？', 'Here! How far did you get today?'],
      ['你好，刚泡了茶，坐。', 'Hello. The tea is fresh, sit down.'],
      ['有人，只是都在练兵。', 'We are here. Everybody is drilling troops, that is all.'],
    ],
  },
  {
    hears: /[?？吗呢]/,
    answers: [
      ['这个我也想知道，谁懂？', 'I wonder about that too. Does anybody know?'],
      ['书院里或许写着，我回头翻翻。', 'The academy may have a book on it. I will have a look.'],
      ['问得好，我得想想。', 'Good question. Let me think.'],
    ],
  },
];

/** To whatever else is said, each in his own manner. */
export const remarks: Readonly<Record<Manner, readonly Words[]>> = {
  warm: [
    ['听你说话，心里就亮堂。', 'It is good to hear you.'],
    ['说得是，我给你添点茶。', 'True. Let me fill your cup.'],
    ['有空常来，这儿总有座。', 'Come often. There is always a seat.'],
  ],
  dry: [
    ['嗯。', 'Hm.'],
    ['记下了。', 'Noted.'],
    ['我年轻时也这么说。', 'I said the same when I was young.'],
  ],
  proud: [
    ['等我再赢一场，和你细说。', 'Let me win one more fight, then I will tell you all about it.'],
    ['有意思，不过我见过更大的。', 'Nice. I have seen bigger.'],
    ['这话我爱听。', 'I like the sound of that.'],
  ],
  curious: [
    ['真的？后来呢？', 'Really? And then?'],
    ['我也想试试！', 'I want to try that too!'],
    ['多讲一点，我记着。', 'Tell me more, I am taking notes.'],
  ],
  wise: [
    ['慢慢来，江水也不急。', 'Take your time. The river does not hurry either.'],
    ['心里有数，脚下就稳。', 'Who knows his way walks steadily.'],
    ['一步一步，自然看得见城。', 'Step by step, and the city comes in sight.'],
  ],
};
