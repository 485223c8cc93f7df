/** Where the ladder leads: states of five counties each, in the order in which they are won. */
import type { Pair } from '../names.ts';

interface State {
  name: Pair;
  counties: readonly Pair[];
}

export const states: readonly State[] = [
  {
    name: ['并州', 'Bingzhou'],
    counties: [
      ['壶关', 'Huguan'],
      ['长子', 'Zhangzi'],
      ['泫氏', 'Xuanshi'],
      ['高都', 'Gaodu'],
      ['上党', 'Shangdang'],
    ],
  },
  {
    name: ['冀州', 'Jizhou'],
    counties: [
      ['邯郸', 'Handan'],
      ['巨鹿', 'Julu'],
      ['中山', 'Zhongshan'],
      ['常山', 'Changshan'],
      ['邺城', 'Yecheng'],
    ],
  },
  {
    name: ['幽州', 'Youzhou'],
    counties: [
      ['涿郡', 'Zhuojun'],
      ['范阳', 'Fanyang'],
      ['渔阳', 'Yuyang'],
      ['右北平', 'Youbeiping'],
      ['蓟城', 'Jicheng'],
    ],
  },
  {
    name: ['青州', 'Qingzhou'],
    counties: [
      ['平原', 'Pingyuan'],
      ['历城', 'Licheng'],
      ['东莱', 'Donglai'],
      ['北海', 'Beihai'],
      ['临淄', 'Linzi'],
    ],
  },
  {
    name: ['兖州', 'Yanzhou'],
    counties: [
      ['东郡', 'Dongjun'],
      ['濮阳', 'Puyang'],
      ['鄄城', 'Juancheng'],
      ['泰山', 'Taishan'],
      ['陈留', 'Chenliu'],
    ],
  },
  {
    name: ['徐州', 'Xuzhou'],
    counties: [
      ['琅琊', 'Langya'],
      ['小沛', 'Xiaopei'],
      ['彭城', 'Pengcheng'],
      ['广陵', 'Guangling'],
      ['下邳', 'Xiapi'],
    ],
  },
  {
    name: ['豫州', 'Yuzhou'],
    counties: [
      ['谯郡', 'Qiaojun'],
      ['汝南', 'Runan'],
      ['颍川', 'Yingchuan'],
      ['官渡', 'Guandu'],
      ['许昌', 'Xuchang'],
    ],
  },
  {
    name: ['荆州', 'Jingzhou'],
    counties: [
      ['新野', 'Xinye'],
      ['宛城', 'Wancheng'],
      ['长沙', 'Changsha'],
      ['江陵', 'Jiangling'],
      ['襄阳', 'Xiangyang'],
    ],
  },
  {
    name: ['益州', 'Yizhou'],
    counties: [
      ['汉中', 'Hanzhong'],
      ['剑阁', 'Jiange'],
      ['梓潼', 'Zitong'],
      ['绵竹', 'Mianzhu'],
      ['成都', 'Chengdu'],
    ],
  },
];

export const counties = states.flatMap((state, i) => state.counties.map((name) => ({ name, state: i + 1 })));

export const STAGES_IN_COUNTY = 10;

/** Of the stages in a county. */
const NUMERALS = ['一', '二', '三', '四', '五', '六', '七', '八', '九', '十'];

export const stageName = ([zh, en]: Pair, place: number): Pair => [`${zh}${NUMERALS[place]}`, `${en} ${place + 1}`];
