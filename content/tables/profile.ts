/** What the profile of the player and the cards of others say, and what a new name costs. */
import { box, grouped, table, texts, toast } from './table.ts';

/**
 * Gathers the words of the profile with the questions, notices, limits and pictures that belong to
 * them. Numbers in braces are places to be filled in. Some conditions stand twice, as a number and
 * in words, such as `nvip: 3` beside its `desc`, and both have to be changed together.
 */
const words = {
  lbLevel: '{0}级',
  heroMaxLv: '已满级',
  lbGuildNull: '未加入军团',
  lbQueryUserInfoFail: '查不到这位主公的信息',

  lbPlayerInfoAddFriend: '加为好友',
  lbPlayerInfoDeleteFriend: '删除好友',
  lbPlayerInfoShield: '屏蔽',
  lbPlayerInfoCancelShield: '取消屏蔽',

  lbPlayerInfoCorpsManage: '管理',
  lbPlayerInfoExitCorps: '退出军团',
  lbPlayerInfoKickCorps: '请出军团',
  lbPlayerInfoImpeachCorps: '弹劾团长',
  lbPlayerInfoCorpsAllow: '同意加入',
  lbPlayerInfoAppointViceCorps: '任命副团长',
  lbPlayerInfoRecallViceCorps: '免去副团长',
  lbCorpsPromoteViceSuccess: '已任命为副团长',
  lbCorpsRecallViceSuccess: '已免去副团长之职',
  lbCorpsImpeachLeaderOuttimeNotReach: '团长离线满{0}小时后才能弹劾',

  lbChangeIconTitle: '头像',
  lbChangeFrameTitle: '头像框',
  lbChangeIconDesc: '拥有过的武将，都可以做头像',
  lbChangeFrameDesc: '有些头像框会随贵宾等级变化',
  lbChangeIconSuccess: '头像已更换',
  lbChangeFrameSuccess: '头像框已更换',
};

/**
 * Questions go through `box`, notices through `toast`. The questions below share this third
 * argument, so a change to `LBNO` here reaches all of them.
 */
const ask = (id: number, TEXT: string) => box(id, TEXT, { LBNO: '' });

/**
 * Question 305 speaks of two waits, {0} for another guild and {1} for the same one.
 * `CORPS_QUIT_TIME` keeps that order, 12 hours and then 24, so a change of order in one needs the
 * same in the other.
 */
export default [
  texts(words),
  table('msg', [
    ask(302, '要弹劾团长吗？'),
    ask(303, '要任命他为副团长吗？'),
    ask(304, '要免去他的副团长之职吗？'),
    ask(305, '退出后{0}小时内不能加入别的军团，{1}小时内不能回到本军团。确定退出吗？'),
    ask(306, '要把团长之位交给他吗？'),
    toast(1119, '好友申请已发出'),
    toast(1120, '屏蔽名单已满'),
    toast(1121, '你们已经是好友了'),
    toast(1135, '已取消屏蔽'),
    toast(1141, '已屏蔽'),
    toast(1142, '删除成功'),
    toast(1221, '拥有这位武将后才能使用'),
    toast(1222, '更名成功'),
    toast(1223, '名字里不能有空格'),
    toast(1224, '请输入名字'),
    toast(1225, '名字里有不能用的词'),
    toast(1226, '名字最多六个字'),
  ]),
  table('const', {
    CHANGE_NAME_COST: { value: 200 },
    /** portraits that everybody has: a hero of each faction */
    DEFAULT_AVATAR_ID: { value: [630_001, 630_005, 630_011] },
    BLACKLIST_MAX: { value: 50 },
    /** hours: to another guild, and back to the same one */
    CORPS_QUIT_TIME: { value: [12, 24] },
    /** hours */
    CORPS_DELATE_TIME: { value: 48 },
  }),
  grouped('headIcon', { 610002: [{ icon: 'head-whitetiger_png', nvip: 3, desc: '贵宾3级可用' }] }),
  grouped('headFrame', {
    4: [{ icon: 'rim-7_png', getByReward: 1, desc: '在节庆活动中获得' }],
    5: [{ icon: 'rim-4_png', nvip: 3, desc: '贵宾3级可用' }],
  }),
];
