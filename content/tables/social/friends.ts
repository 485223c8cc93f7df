/** Friendship: its rules, and what is said about it. */
import { fieldId } from '../fights/maps.ts';
import { table, texts, toast } from '../table.ts';

const rules = {
  FRIEND_MAX: { value: 30 },
  /** hearts that somebody may claim in a day, and what each brings: half of a call in the chapel */
  FRIEND_RECEIVE_HEART_MAX: { value: 10 },
  FRIEND_HEART: { value: 5 },
  /** seconds between two calls for friends, horns for one, and the level that it takes */
  FRIEND_RECRUIT_TIME: { value: 60 },
  FRIEND_RECRUIT_COST: { value: 1 },
  FRIEND_RECRUIT_LEVEL_MIN: { value: 13 },
  /** seconds between two friendly fights */
  FRIEND_CHALLENGE_CD: { value: 30 },
  /** where players meet for a friendly fight */
  ABATTOIR_BATTLE_MAP: { value: fieldId('court') },
};

const words = {
  lbFriend: '好友',
  lbFriendApply: '新朋友',
  lbFriendBlack: '黑名单',
  friendCount: '好友 {0}/{1}',
  blackCount: '已屏蔽 {0}/{1}',
  friendEmpty: '还没有好友，先结交几位主公吧',
  applyEmpty: '还没有人敲门',
  blackEmpty: '没有不想见的人，真好',
  friendGuild: '{0}',
  lbPower: '战力{0}',

  FriendinputText: '输入主公编号',
  friendRecruitTime: '{0}秒后可再招友',
  friendRecruitTip: '呔！谁来与俺家主公做个朋友？登楼一呼，要费{0}只号角！',
  recruitMessage: '独酌无味，谁来与我做个朋友？日日互赠红心。',

  friendChoose: '已选 {0}/{1}',
  RemoveEmpty: '河上没有要送的灯',
};

export default [
  table('const', rules),
  texts(words),
  table('msg', [
    toast(1113, '你还没有好友'),
    toast(1114, '桥上此刻无人，稍后再来'),
    toast(1116, '已与{0}位好友作别'),
    toast(1117, '{0}级后才能招友'),
    toast(1118, '话已传出，静候佳音'),
    toast(1122, '又多了一位好友'),
    toast(1123, '已谢绝'),
    toast(1124, '新添{0}位好友'),
    toast(1126, '没有要答复的申请'),
    toast(1127, '已全部谢绝'),
    toast(1128, '好友已满'),
    toast(1129, '今日收下的红心已满，明日再来'),
    toast(1130, '红心已送出'),
    toast(1133, '红心已送给每一位好友'),
    toast(1136, '已向{0}位主公发出申请'),
    toast(1137, '请输入正确的主公编号'),
    toast(1139, '今日的红心都送出去了'),
    toast(1140, '还没有等着你的红心'),
    toast(1143, '先选出要作别的好友'),
    toast(1144, '{0}秒后可再招友'),
    toast(4002, '你的好友已满'),
    toast(4013, '对方的好友已满'),
    toast(32270, '歇口气，{0}秒后再切磋'),
  ]),
];
