/** Visits in the land: where the player can go, and what he meets there. */
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { boxId, gemId, runeSandId } from './ids.ts';
import type { Pair } from './names.ts';
import { table, texts, toast } from './table.ts';

const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL } = itemIds;
const [GOLD, LORE, GEAR] = [boxId(1), boxId(2), boxId(3)];
const FIRST_OFFICE = 7;

interface Meeting {
  title: Pair;
  desc: Pair;
  item: ItemCount[];
  /** of a bargain, in diamonds */
  cost?: number;
}

interface Place {
  titleLv: number;
  /** what can be found there; the first of it comes with each visit */
  preview: ItemCount[];
  stories: Meeting[];
  bargain: Meeting;
  box: Meeting;
}

const places: Place[] = [
  {
    titleLv: FIRST_OFFICE,
    preview: [
      [ITEM_HERO_SOUL, 4],
      [LORE, 1],
    ],
    stories: [
      {
        title: ['柴门听琴', 'The Broken String'],
        desc: [
          '竹林深处琴声忽断，隐士推门笑道：“弦断有贵客。”临别赠你一卷兵书。',
          '"A string breaks when a guest comes," laughs the hermit, and parts with a scroll on war.',
        ],
        item: [
          [LORE, 1],
          [ITEM_HERO_SOUL, 4],
        ],
      },
      {
        title: ['与鹤对弈', 'Chess with a Crane'],
        desc: [
          '石桌上一局残棋，对面只站着一只白鹤。你落下一子，它衔来一只布包，算是认输。',
          'A game half played, and only a crane across the board. You move. It drops a pouch before you and resigns.',
        ],
        item: [[ITEM_HERO_SOUL, 10]],
      },
    ],
    bargain: {
      title: ['药篓里的宝贝', 'The Herb Basket'],
      desc: [
        '采药人倒出一篓杂物：“山里捡的，我也叫不出名字。摸着哪件算哪件。”',
        'The herb picker empties his basket. "Found in the hills. Whatever you grab is yours."',
      ],
      item: [
        [ITEM_HERO_SOUL, 30],
        [LORE, 2],
        [ITEM_HERO_RECRUIT, 1],
      ],
      cost: 80,
    },
    box: {
      title: ['井底铁匣', 'The Box in the Well'],
      desc: [
        '古井旁的铁匣上有三道锁，一个人怎么也打不开。',
        'An iron box beside an old well. It has three locks, and nobody has three hands.',
      ],
      item: [[ITEM_DIAMOND, 60]],
    },
  },
  {
    titleLv: FIRST_OFFICE,
    preview: [
      [LORE, 1],
      [runeSandId(1), 1],
    ],
    stories: [
      {
        title: ['替夫子代课', 'A Lesson in War'],
        desc: [
          '夫子睡着了，满堂学童望着你。你讲了半日排兵布阵，散学时人人都想从军。',
          'The master sleeps, and thirty pupils look at you. You teach them formations. Now all of them want to enlist.',
        ],
        item: [
          [LORE, 1],
          [runeSandId(1), 1],
        ],
      },
      {
        title: ['书中夹物', 'Between the Pages'],
        desc: [
          '借来的书里夹着一片金叶，旁边写道：“读到此处的，都是有耐心的人。”',
          'A gold leaf lies in the book you borrowed. "Whoever reads this far," says a note, "has patience."',
        ],
        item: [[GOLD, 1]],
      },
    ],
    bargain: {
      title: ['赶考人的行李', "The Scholar's Luggage"],
      desc: [
        '书生盘缠用尽，要把行李卖了。他闭着眼递，你闭着眼接。',
        'A scholar has run out of money and sells his luggage: he gives with his eyes closed, you take with yours closed.',
      ],
      item: [
        [LORE, 2],
        [runeSandId(1), 4],
        [runeSandId(2), 1],
        [ITEM_HERO_RECRUIT, 1],
      ],
      cost: 70,
    },
    box: {
      title: ['三人成师', 'Three Make a School'],
      desc: [
        '院长的书箱要三个人一同背出口诀才肯开。',
        "The dean's chest only opens when three people recite its rhyme together.",
      ],
      item: [[runeSandId(2), 1]],
    },
  },
  {
    titleLv: FIRST_OFFICE + 1,
    preview: [
      [GOLD, 1],
      [gemId(1, 3), 1],
    ],
    stories: [
      {
        title: ['糖人摊前', 'The Sugar Hero'],
        desc: [
          '摊主捏了一个你，捏得太威风，围观的人把糖人和你一起抬着走了半条街。',
          'He blew you out of sugar, far too handsome. The crowd carried both of you down the street.',
        ],
        item: [
          [GOLD, 1],
          [ITEM_DIAMOND, 10],
        ],
      },
      {
        title: ['追贼三条街', 'Stop, Thief!'],
        desc: [
          '你替布商追回了钱袋，才发现追的是他舅舅。布商还是谢了你。',
          "You caught the draper's thief, who was his uncle. He thanked you all the same.",
        ],
        item: [[gemId(2, 3), 1]],
      },
    ],
    bargain: {
      title: ['夜市奇货', 'Night Market Oddities'],
      desc: [
        '灯下摆着四件旧物，摊主眯着眼：“客官，出价吧，拿到哪件看你造化。”',
        'Four old things lie in the lamplight. "Name no favourite," says the owner. "They choose you."',
      ],
      item: [
        [gemId(3, 4), 1],
        [GEAR, 1],
        [ITEM_HERO_RECRUIT, 1],
        [GOLD, 2],
      ],
      cost: 88,
    },
    box: {
      title: ['醉仙楼的赌约', 'The Inn of Three Cups'],
      desc: [
        '掌柜说，凑齐三位英雄同饮，柜上的宝匣就归大家。',
        'Three heroes at one table, says the innkeeper, and the box on his shelf is theirs.',
      ],
      item: [[gemId(4, 4), 1]],
    },
  },
  {
    titleLv: FIRST_OFFICE + 3,
    preview: [
      [ITEM_ARMOR_STUFF, 5],
      [ITEM_DIAMOND, 20],
    ],
    stories: [
      {
        title: ['江心失剑', 'The Marked Boat'],
        desc: [
          '船客的剑掉进江里，他在船边刻了记号。你陪他等到天黑，等来了一网好东西。',
          'His sword fell overboard, so he marked the boat. You waited with him till dark. The net brought better things.',
        ],
        item: [[ITEM_ARMOR_STUFF, 12]],
      },
      {
        title: ['采莲人的歌', 'The Lotus Song'],
        desc: [
          '歌声绕船三圈，你听得忘了付船钱。船家说，会听的人，不收钱。',
          'The song went round the boat three times, and you forgot to pay. "Those who listen ride free," said the ferryman.',
        ],
        item: [
          [ITEM_DIAMOND, 20],
          [ITEM_ARMOR_STUFF, 5],
        ],
      },
    ],
    bargain: {
      title: ['沉船打捞', 'Salvage'],
      desc: [
        '渔夫捞起六只泥罐，每只都封着口。开一只，价钱一样。',
        'Six sealed jars from the bottom of the river. One price, whichever you open.',
      ],
      item: [
        [ITEM_ARMOR_STUFF, 30],
        [GEAR, 1],
        [gemId(1, 4), 1],
        [ITEM_HERO_RECRUIT, 1],
        [GOLD, 3],
        [ITEM_DIAMOND, 200],
      ],
      cost: 98,
    },
    box: {
      title: ['逆水行舟', 'Against the Stream'],
      desc: [
        '江上漂着一口箱子，一人划船，一人掌舵，还得有一人去捞。',
        'A chest drifts by. One must row, one must steer, and one must lean out to catch it.',
      ],
      item: [[ITEM_HERO_RECRUIT, 1]],
    },
  },
];

/** As the client knows them. */
const [BARGAIN, BOX, STORY] = [1, 2, 3];

const kinds = ({ stories, bargain, box }: Place) => [
  ...stories.map((story) => ({ ...story, type: STORY, mIcon: 'icon-scroll_png' })),
  { ...bargain, type: BARGAIN, mIcon: 'icon-shop_png' },
  { ...box, type: BOX, mIcon: 'icon-chest-4_png' },
];

export const visitTexts = places.flatMap((place) => kinds(place).flatMap(({ title, desc }) => [title, desc]));

export default [
  table(
    'visitArea',
    places.map(({ titleLv, preview }, i) => ({ id: i + 1, titleLv, preview })),
  ),
  table(
    'visitEvent',
    places.flatMap((place, i) =>
      kinds(place).map(({ title, desc, ...event }, n) => ({
        ...event,
        id: 100 * (i + 1) + n + 1,
        area: i + 1,
        title: title[0],
        desc: desc[0],
      })),
    ),
  ),
  table('const', {
    /** boxes of others that a player may help to open on a day */
    lookforHelpCount: { value: 5 },
  }),
  table('msg', [
    toast(31046, '这桩奇遇已经结束了'),
    toast(31047, '你已经在这里了'),
    toast(31048, '喊得太急了，{0}秒后再试'),
    toast(31049, '官职还不够高'),
    toast(31050, '寻访次数已用完，歇一会儿再来'),
    toast(31055, '已经喊人来帮忙了'),
  ]),
  texts({
    lookforRule: `每次寻访用去一次机会，机会随时间恢复。
途中或听得一段故事，或遇上一桩买卖，或找到一只要三人同开的宝匣。
买卖和宝匣会留在下方，过时不候。
宝匣凑齐三位主公便会打开，人人有份。一人不够，可以喊人帮忙。`,
    VisitLog: '{0}  {1} 花{3}元宝换得 {2@item}',
    lbVisitCdTime: '{0} 后恢复一次',
    lbLookCount: '剩余 {0}/{1}',
    lbChapelLookUnlock: '官至{0}开放',
    lbChapelLookTips: '凑齐三位主公，匣子自会打开，人人有份',
    lbChapelLookLeftCount: '今日还可帮 {0} 次',
  }),
];
