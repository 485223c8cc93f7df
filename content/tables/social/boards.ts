/** The boards of the palace, and what worshipping the first of one brings. */
import { itemIds } from '#framework/def/items';
import { table, texts, toast } from '../table.ts';

const reward = 5001;

/** One of them is written already when the player bows. */
const wishes = {
  worshipWish1: '星河长明，灯火不熄！',
  worshipWish2: '久闻大名，今日一拜！',
  worshipWish3: '沾沾您的福气！',
  worshipWish4: '他日与君并肩！',
  worshipWish5: '高山仰止，心向往之。',
};

export default [
  table('const', { WORSHIP_REWARD: { value: reward }, WORSHIP_TEXTC: { value: Object.keys(wishes) } }),
  table('reward', [{ id: reward, type: 1, award: [[itemIds.ITEM_GOLD, 800]] }]),
  table('msg', [toast(27030, '今日已经拜过了，明日再来')]),
  texts({
    ...wishes,
    lbLevelRank: '等级排行',
    lbPowerRank: '战力排行',
    lbTitleRank: '爵位排行',
    lbGladiatoreRank: '竞技场排行',
    lbGladiatoreRank2: '双队竞赛',
    lbStageRank: '关卡排行',
    lbStageType2: '镜像关卡',
    lbBestHero: '最强武将',
    lbRob1ScoreRank: '夺玉排行',
    lbRob2ScoreRank: '夺符排行',
    lbRob3ScoreRank: '夺宝排行',
    rankMyRank: '我的排名 {0}',
    lbNoRankRecord: '暂未上榜',
    rankMyLevel: '我的等级',
    rankMyPower: '我的战力{0}',
    rankPower: '战力{0}',
    rankMyVal: '{0}',
    crossbattleNotTopText: '虚位以待',
  }),
];
