/** What is said in the maze. */
import { code } from '#framework/code';
import { MazeCode } from '#modes/maze/codes';
import { table, texts, toast } from '../../table.ts';

/**
 * The toasts take their numbers from shared codes, so that a refusal finds its words. Placeholders
 * are filled by place, and a reworded line must keep them: the three lines about blessings take
 * none, one and two. The line breaks in the long rule are part of the text, so indenting its lines
 * would put the spaces into it.
 */
export default [
  texts({
    lbCorpsDungeonCount: '今日剩余 {0}次',
    lbCount1: '剩余 {0}次',
    lbMazeLayers: '共{0}层',
    lbRecommendPower: '推荐战力 {0}',
    lbMazeCloseTx: '离阵之后，此行便告结束，未开的宝箱也会随灯熄灭。确定离去？',
    lbMazeSecretName: '幽冥秘境',
    lbMazeSecretBoxTitle: '秘境宝箱',
    lbMazeSecretBoxOpen: '开启宝箱，以下尽归你有',
    lbMazeSecretBoxDesc: '支付后即可开启',
    svipClaimLimit: '至尊{0}级可开启',
    lbMazeBuff1: '全军得此灯火相助',
    lbMazeBuff2: '{0}武将得此灯火相助',
    lbMazeBuff3: '{0}{1}武将得此灯火相助',
    lbGotoClearMission: '前去完成',
    lbMazeRule: `两块石板的桥相接，方可通行。点石板一角的圆钮，可将它转动四分之一圈；脚下的石板、楼梯与阵主所在之处转不动。
击败守军才能站上他们的石板。败了退回原处，可重整再战。
灯火会为武将添力，直到离阵为止；货郎与高人只等一会儿。
到达最后一层，击败阵主，来时的石板便化为出口。从那里离阵，此关便可扫荡。`,
  }),
  table('msg', [
    toast(MazeCode.STAGE_LOCKED, '通过第{0}关后，此门方开'),
    toast(MazeCode.NO_ATTEMPT, '今日入阵次数已用完'),
    toast(MazeCode.OTHER_RUN, '你的灯还在另一座迷阵里亮着'),
    toast(MazeCode.TOO_FAR, '太远了，只能走到相邻的石板'),
    toast(MazeCode.NO_DOORS, '桥未相接，先转动石板'),
    toast(MazeCode.BOX_LOCKED, '开箱的条件尚未达成'),
    toast(MazeCode.SHOP_GONE, '货郎已经走了'),
    toast(code.WORLDBOSS_BUY_TIME_NO_CHANCE, '今日购买次数已用完'),
  ]),
];
