/** What publishers' editions ask of a player, and how he is thanked. */
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { EDITION_OFFERS, waitsFlag } from '#player/model/editionOffers';
import { InputType, type Question, VERSION } from '#social/channel/questions';
import type { EntryRow } from '#ui/entries/entryRow';
import { entry } from '../doors.ts';
import { grouped, table, texts, toast } from '../table.ts';

/**
 * Turns the list of offers into entries and exports them with rewards, limits, a questionnaire and
 * texts. The name of an offer does most of the work: it serves as the event, the opening flag and
 * the red dot of its entry, and `looks` adds the icon or overrides one of these.
 */
const { ITEM_DIAMOND, ITEM_GOLD } = itemIds;

/** Behind the settings. */
const PLACE = 2;

/**
 * Keyed by the names in EDITION_OFFERS; an offer without a line would come out with no icon. A
 * field given as undefined counts too: it clears the red dot of `fbShare`.
 */
const looks: Record<(typeof EDITION_OFFERS)[number], Partial<EntryRow>> = {
  idCardOpen: { icon: 'entry_identity' },
  follow: { icon: 'entry_follow' },
  color_sign: { icon: 'entry_ribbon' },
  share: { icon: 'entry_share' },
  fbShare: { icon: 'entry_share', redot: undefined },
  sendDesktop: { icon: 'entry_desktop' },
  questionnaire: { icon: 'entry_questions' },
  assess: { icon: 'entry_assess' },
  chatGroup: { icon: 'entry_group' },
  canInvite: { icon: 'entry_invite', event: 'openInvite' },
};

/**
 * Ids run from 2 upwards by position, while `order` is 2 for all of them. Changing the sequence of
 * the offers therefore renumbers the entries.
 */
const entries = EDITION_OFFERS.map((offer, i) => {
  const flags = { event: offer, open: offer, redot: offer, exOpen: waitsFlag(offer) };
  // `looks` must be spread after the flags, or `canInvite` would keep its own name as the event
  // instead of 'openInvite'.
  return entry('bottomExtend', { id: PLACE + i, order: PLACE, ...flags, ...looks[offer] });
});

/**
 * Ids are left out because the export numbers the questions from 1 by position. `selectNum` must
 * agree with the wording, as with the 3 for at most three heroes. The first two questions alone
 * are marked `must`.
 */
const questions: Omit<Question, 'id'>[] = [
  { desc: '最想先去哪里？', inputType: InputType.one, select: ['观星台', '演武场', '海港'], selectNum: 1, must: 1 },
  {
    desc: '喜欢哪些武将？至多选三位',
    ...{ inputType: InputType.several, selectNum: 3, must: 1 },
    select: ['赵云', '关羽', '张飞', '诸葛亮', '黄月英', '曹操', '司马懿', '孙尚香', '周瑜', '吕布', '貂蝉', '华佗'],
  },
  { desc: '每天什么时候来？', inputType: InputType.several, select: ['清晨', '午间', '夜里'], selectNum: -1 },
  { desc: '还想看到什么？', inputType: InputType.text, selectNum: 60 },
  { desc: '怎样联系你？', inputType: InputType.phone, selectNum: 11 },
];

export default [
  ...entries,
  table('const', {
    ID_CARD_REWARD: { value: [[ITEM_DIAMOND, 50]] },
    FOLLOW_REWARD: { value: [[ITEM_DIAMOND, 50]] },
    DESKTOP_REWARD: { value: [[ITEM_DIAMOND, 50]] },
    SHARE_COUNT_LIMIT: { value: 3 },
    SHARE_COUNT_TIME: { value: 1 },
  }),
  table('shareReward', [
    { id: 1, fixReward: [[ITEM_DIAMOND, 10]] },
    { id: 2, fixReward: [[ITEM_GOLD, 2000]] },
    { id: 3, fixReward: [[ITEM_DIAMOND, 10]] },
  ]),
  grouped('questionnaire', { [VERSION]: questions.map((question, i) => ({ id: i + 1, ...question })) }),
  table('msg', [
    toast(code.SHARE_REWARD_LIMIT, '今日的分享奖励已领完'),
    toast(code.SHARE_TIME_LIMIT, '稍后再分享，可再得奖励'),
    toast(code.SHARE_REWARD_CLAIM, '这份奖励已领取'),
  ]),
  texts({
    lbBindCardDesc: '实名认证后，即可领取见面礼',
    lbBinCardTips: '信息只用于身份核验',
    lbShareCounts: '今日还可分享 {0} 次',
    lbShareTime: '{0} 后可再得奖励',
    lbPleaseCheck: '请先勾选两份文书',
  }),
];
