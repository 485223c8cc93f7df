/** Guilds: how they grow, who may do what in them, and what they tell of themselves. */
import { itemIds } from '#framework/def/items';
import { box, type TableSource, table, texts, toast } from '../table.ts';

/**
 * Computes how guilds grow from level to level, and gathers this with positions, log lines, texts,
 * messages and limits into one list of tables. It is plain data, built once at loading. Words and
 * numbers are tied by ids and keys alone, so a limit that is also spelled out in a sentence has to
 * be changed in both places.
 */
const { ITEM_CORPSCONTRI, ITEM_DIAMOND } = itemIds;

const LEVELS = 20;
/** What a dozen members give in a day. */
const DAILY = 1500;

/**
 * The rows carry neither id nor level, so their order alone tells them apart: the first is level
 * 1, and none may be moved or left out.
 */
const levels = Array.from({ length: LEVELS }, (_, i) => {
  const level = i + 1;
  // Level 1 has 28 places and needs 1500 experience; level 20 has 66 and needs 30000. The diamonds
  // in the bag rise by one at levels 6, 12 and 18, from 1 to 4.
  return {
    memberCount: 26 + 2 * level,
    // a day for the first level, three weeks for the last one
    groupExp: DAILY * level,
    bagReward: [
      [ITEM_DIAMOND, 1 + Math.floor(level / 6)],
      [ITEM_CORPSCONTRI, 2],
    ] as const,
  };
});

/**
 * Box for a question before something is done, here the call for recruits and the new name. It
 * gives no LBYES, so that label is left to `box`.
 */
const ask = (id: number, TEXT: string) => box(id, TEXT, { LBNO: '' });

/**
 * The order of the values matters: the recruiting line takes the guild's level, its name and then
 * the lowest level of a player. Some texts are a bare {0}, which shows the value as it is.
 * `lbBelongLegionRank` and `lbLegionRank` hold the same words, so a new wording belongs in both,
 * and the VIP level 3 for founding is written into its sentence.
 */
const words = {
  // among other guilds
  lbCorpsLevel: '{0}级',
  lbCorpsManifesto: '{0}',
  lbCorpsApplyLevel: '{0}级可入',
  lbCorpsPeoNum: '{0}/{1}人',
  lbCorpsAutoJoin: '加入',
  lbCorpsSubmitApply: '申请',
  lbCorpsApplyLevelNotReach: '主公等级不足，还不能加入这个军团',
  lbNoQuickJoinCorps: '暂时没有可以直接加入的军团',
  joinCorpsFailHasCorps: '你已有军团',
  lbCorpsApplyCding: '还要等{0}才能加入',
  lbJoinCorpsNeedTimeDef: '片刻',
  toastNoJoinCorps: '先加入一个军团',
  lbCorpsDismissed: '已解散',
  lbCorpsDismissedDecl: '此军团已解散',

  // founding and renaming
  lbFoundCorpsVipNeed: '贵宾3级可创建军团',
  lbCorpsEditName: '旗号一换，人人可见',
  corpsNameTooShort: '团名太短了',
  corpsNameTooLong: '团名太长了',
  corpsNameHasBanTx: '团名里有不能用的词',
  createCorpsSuccess: '军团已创建',
  updateCorpsSuccess: '军团已更名',

  // what officers write
  corpsNoticeHasBanTx: '公告是空的，或有不能用的词',
  editCorpsNoticeSuccess: '公告已张贴',
  corpsManifestoHasBanTx: '告示是空的，或有不能用的词',
  lbCorpsEditSuccess: '规矩已立下',
  lbCorpsApplyMode1: '须经准许',
  lbCorpsApplyMode2: '来者不拒',

  // the hall
  lbCorpsFunctionNoOpen: '此处尚未开放',
  lbCorpsLevelInfo:
    '军团等级\n\n团员每日捐献，为军团积攒经验。经验满了，军团便升一级。\n\n等级越高，能容纳的团员越多，福袋与捐献宝箱里的东西也越好，军团商店也会添新货。',

  // members
  lbCorpsBuildToday: '今日 +{0}',
  lbCorpsApplyMsg: '还没有人申请加入',
  lbCorpsLearderText: '{0}愿为军团之首，诸位意下如何？',
  lbCorpsPosChange1: '你成了军团的团长',
  lbCorpsPosChange2: '你升任副团长',
  lbCorpsPosChange3: '你把团长之位交给了别人',
  lbCorpsPosChange4: '你现在是普通团员',
  lbCorpsRecruitChatMessage: '{0}级军团「{1}」招募团员，{2}级以上的主公都可申请！',
  lbCorpsRecruitSendSuccess: '招募已传遍全城',
  lbCannotVoteNotice: '入团满{0}小时后才能投票',

  // in the chat
  corpsRecruitPosition: '{0}',
  DanmakuChannelName: '[{0}]',
  ChatApply: '申请',
  ChatJoin: '加入',
  lbUnlockCorpsLevel: '军团在{0}级开放',
  toastNotUnlockCorps: '军团尚未开放',
  joinCorpsSuccess: '已加入军团',
  joinApplySuccess: '申请已送到，静候佳音',

  // rankings
  lbCorpsPowerRank: '军团战力',
  lbCorpsLevelRank: '军团等级',
  lbBelongLegionRank: '本团名次 {0}',
  lbLegionRank: '本团名次 {0}',
  lbLegionLevel: '军团等级 {0}',
  lbRegimentalCommander: '团长 {0}',
};

const sources: TableSource[] = [
  table('corps', levels),
  table('corpsPosition', {
    1: { status: '团长', setJoin: 1, rename: 1 },
    2: { status: '副团长', setJoin: 1 },
    4: { status: '团员' },
  }),
  table('corpsLog', {
    1: { text: '{0} 举旗建团' },
    2: { text: '{0} 加入军团，大家多多关照' },
    3: { text: '{0} 离开了军团' },
    4: { text: '{0} 被请出军团' },
    5: { text: '{0} 成为新团长' },
    6: { text: '{0} 升任副团长' },
    7: { text: '{0} 卸任副团长' },
    8: { text: '{0} 将军团更名为「{1}」' },
    9: { text: '{0} 改了军团公告' },
    10: { text: '军团升到{0}级，可容{1}人' },
  }),
  texts(words),
  table('msg', [
    ask(307, '花费{0}元宝，把招募传遍全城吗？'),
    toast(4301, '这个团名已有人用了'),
    toast(4310, '军团已满员'),
    toast(4311, '对方已加入别的军团'),
    toast(4312, '你的职位不够'),
    toast(4313, '副团长的位子已满'),
    toast(4314, '晚了一步，已经不在了'),
    toast(4325, '团名太短或太长'),
    ask(4344, '确定更改军团的名字吗？'),
  ]),
  table('const', {
    /** least and most letters */
    CORPS_NAME_LENGTH: { value: [2, 8] },
    CORPS_CREATE_COST: { value: 500 },
    CORPS_UPDATE_NAME: { value: 200 },
    CORP_RECRUIT_COST: { value: 20 },
    CORPS_APPLY_LEVELS: { value: [17, 20, 25, 30, 40, 50, 60, 70, 80] },
    CORPS_MANIFESTO_NUMBER_LIMIT: { value: 18 },
    CORPS_NOTICE_NUMBER_LIMIT: { value: 40 },
    CORPS_DEFAULT_DECLARATION: { value: '四海之内皆兄弟' },
    CORPS_DEFAULT_NOTICE: { value: '每日一捐，同猎猛兽' },
    /** for guilds whose name has no Chinese letter */
    CORPS_LOGO_DEF_NAME: { value: '天' },
  }),
];

/**
 * The list is named first so that its annotation checks each entry as a `TableSource`.
 */
export default sources;
