/** Offers in which one chooses, and shops that last a short while. */
import { threads } from '../../tables/heroGifts.ts';

const spent = [500, 1500, 3000, 6000, 12_000];
const charged = [6, 30, 68, 98];

export default {
  // signs and tabs
  '飞笺献礼\n演武得笺，凭笺换礼': 'Gift Slips\nWin them in duels',
  '随心宝匣\n匣中宝物，任您挑选': 'Your Choice\nYou say what lies in it',
  '指仓相赠\n花费越多，所赠越厚': 'Open Granary\nSpend, and get some back',
  '锦绣三重礼\n一层更比一层厚': 'Brocade Gifts\nEach more than the last',
  '红线牵将\n迎来一位神将': 'Red Threads\nWin a great hero',
  '鸣锣特卖\n锣声一落，摊位即收': 'Gong Sale\nHalf price till it fades',
  '南中双雄，一同来投': 'The two rulers of the south',
  锦绣三重礼: 'Brocade Gifts',
  锦绣累充: 'Brocade sums',

  // put together
  竹编小匣: 'Bamboo Casket',
  漆绘宝匣: 'Lacquer Casket',
  嵌玉宝匣: 'Jade Casket',
  名将宝匣: 'Hero Casket',
  '重宝任选，小礼随心': 'One treasure and three gifts, as you like',
  '每只宝匣可任选一件重宝，再搭配三件小礼。\n点匣中空位即可挑选，选好后再购买。\n每只宝匣可购次数有限，活动结束即止。':
    'Each casket holds one treasure and three smaller gifts of your choice.\nTap an empty place to choose, then buy it.\nEach can be bought a few times, as long as the event lasts.',
  '可购 {0}/{1}': '{0}/{1} left',
  已经售罄: 'Sold out',
  宝物还没有选齐: 'Choose all of its contents first',
  '最多只能选{0}件': 'You can choose {0} at most',

  // wrapped in cloth
  '翠锦包裹，行路之资': 'Jade brocade: for the road',
  '紫绡包裹，练兵之物': 'Violet silk: for the drill',
  '赤罗包裹，招贤之礼': 'Crimson gauze: for new heroes',
  '翠锦裹玉，内有乾坤': 'Jade in brocade: a world inside',
  '紫绡裹金，价值连城': 'Gold in silk: worth a city',
  '赤罗裹神兵，一层厚过一层': 'Arms in gauze: richer and richer',
  '整套 {0}': 'All for {0}',
  至尊等级不足: 'Your SVIP level is too low',
  '活动期间充值{0}元': '¥{0} topped up meanwhile',

  // heroes
  ...Object.fromEntries(threads),
  '令箭在手，请主公点将': 'The order is yours: choose',
  每次充值都会增长至尊经验: 'Each top-up brings SVIP XP',
  '只能迎一位武将，选定之后不可更换。就迎这一位入营吗？':
    'You can welcome only one hero, and not change your mind later. Is it this one?',
  '充值{0}元可得': 'Yours for ¥{0} more',

  // days, slips, shops
  '一日一充，日日有礼\n天数不必相连': 'A gift a day when you top up.\nDays may lie between',
  '累计{0}天': 'Days: {0}',
  '当日充值{0}元': '¥{0} on that day',
  元宝笺: 'Ingot Slip',
  将魂笺: 'Soul Slip',
  将魂小笺: 'Small Soul Slip',
  玉匣笺: 'Jade Box Slip',
  招贤笺: 'Hero Slip',
  神兵笺: 'Arms Slip',
  '无需充值，凭笺即领': 'Yours for the slip alone',
  ...Object.fromEntries(charged.map((sum) => [`持笺充值${sum}元可得`, `With a top-up of ¥${sum}`])),
  前往演武赢取飞笺: 'Win slips in the arena',
  去赢取: 'Win one',
  '可换 {0}': '{0} left',
  '已换完 {0}': 'Sold out {0}',
  '原价{0}': 'Was {0}',
  金蟾已尽数献宝: 'The toad has given all it had',
  ...Object.fromEntries(spent.map((sum) => [`花费${sum}元宝`, `Spend ${sum} ingots`])),
};
