/** The league: its way in, its coins and its card, and what it says. */
import { def } from '#framework/def';
import { itemIds } from '#framework/def/items';
import { entry } from '../../doors.ts';
import { go } from '../../forward.ts';
import { box, table, texts, toast } from '../../table.ts';

const { ITEM_BOX_EXCHANGE_COIN, ITEM_HEGEMONY_LEAGUE_COIN } = itemIds;

/**
 * Makes one item row for a league coin. The same picture serves both sizes of icon, and `from`
 * names the jump `go.league`, whose own row stands in the 'forward' table below, so the two must
 * keep the same id.
 */
const coin = (id: number, name: string, icon: string, desc: string) => ({
  ...{ id, name, class: 1, quality: 5, desc, from: [go.league] },
  ...{ icon: `icon-${icon}_png`, mIcon: `icon-${icon}_png` },
});

/**
 * Both entries below spread this after their own `id` and `order`, so they share picture, event
 * and red dot. An `id` or `order` put in here would override theirs.
 */
const card = { icon: 'hub_tripod_card', event: 'hegemonyPrivilege', open: 'hegemony', redot: 'hegemonyPrivilegeDaily' };

/**
 * The rules text repeats numbers that are kept elsewhere. Seven days and fourteen come from `WEEK`
 * and the two weeks of goods in shop.ts, and the five fights with a friend match
 * HEGEMONY_TEAM_COUNT. Whoever changes one of these has to change the sentence too, for nothing
 * computes it.
 */
export default [
  entry('cards', { id: 6, order: 6, ...card }),
  entry('privilege', { id: 3, order: 3, ...card }),
  table('item', [
    coin(ITEM_BOX_EXCHANGE_COIN, '鼎纹钥', 'key', '争锋宝箱里常有的铜钥，群雄铺用它换宝箱。'),
    coin(ITEM_HEGEMONY_LEAGUE_COIN, '群雄令', 'honour', '在群雄争锋中得胜的凭证，可在群雄铺换取货品。'),
  ]),
  table('forward', [
    {
      ...{ id: go.league, event: def.OPEN_HEGEMONY, icon: 'icon-achievement_png', title: '群雄争锋' },
      ...{ desc: '得胜与开箱，皆有所获', functionOpen: 64 },
    },
  ]),
  table('const', { HEGEMONY_INVITE_TIME: { value: 30 }, HEGEMONY_TEAM_COUNT: { value: 5 } }),
  texts({
    lbYourFriend: '你的好友',
    lbSeasonFinishTime: '赛季余 {0}',
    lbOpenTime1: '{0} 后开放',
    lbQueuing: '排队中',
    lbJoinQueue: '排队解锁',
    lbAnotherBoxLocking: '另一口宝箱正在解锁',
    lbStartUnlock: '开始解锁',
    lbOpenNow: '打开',
    lbHegemonyPrivilege: '持问鼎令，多两格箱位，宝箱排队解锁',
    lbBuyRewardNow: '购买立得元宝{0}',
    lbLeagueShopSeason: '第{0}期',
    lbBoxProbabilityReward1: '开箱得其一；另有5%的机会，再得本周吉物',
    lbBoxProbabilityReward2: '开箱得其一；另有3%的机会，再得本周吉物',
    lbBoxProbabilityReward3: '开箱得其一；另有1%的机会，再得本周吉物',
    lbHegemonyRule: `得胜涨积分，落败则减，但不会退回上一地。积分满一地之数，便进军下一地，对手也更强。
每日前十场胜利有赏。得胜且箱位有空，可得宝箱一口；宝箱同时只解锁一口，持问鼎令者可排队解锁。
沿途每走一步都有礼物，持问鼎令者再得一份。
每日可与同袍并战五场：请一位在线的好友，或由校场代为寻找。
最后两地属于当季。一季二十八日，季末按所至之地发赏，来季从头再战。`,
    lbHegemonyLeagueRule: `宝箱用鼎纹钥换，寻常货品用群雄令换。
货品每七日一换，十四日一轮，轮满之后限购之数重新计算。
开宝箱时，偶尔还能得到本周吉物。`,
  }),
  table('msg', [
    toast(1145, '此刻没有好友在线'),
    toast(21950, '积分还没到这一步'),
    toast(21952, '{0}没有应战'),
    box(21953, '{0}邀你同袍并战，可愿出手？', { LBYES: '出战', LBNO: '婉拒' }),
    toast(21954, '开服第{0}天，{1}方才开放'),
    toast(21955, '邀请已经失效'),
    toast(21960, '今日并战的次数已用完'),
    box(21961, '好友没有回音，改日再约吧。'),
    toast(21963, '群雄铺在开服第8天开张'),
  ]),
];
