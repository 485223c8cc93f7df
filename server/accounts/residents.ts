/** Whom a player meets in every realm. What they say is in `server/town/talk`. */

export interface Resident {
  nickName: string;
  /** in a realm that has been open for a year; in younger ones nobody has come that far */
  level: number;
  /** his figure, and the first of his heroes */
  hero: string;
  /** from and to, on the clocks of the realm; the last may end after midnight */
  hours: readonly (readonly [from: number, to: number])[];
  manner: Manner;
  /** he has not been here for so many days */
  daysAway?: number;
}

/** How somebody speaks. */
export type Manner = 'warm' | 'dry' | 'proud' | 'curious' | 'wise';

export const residents: readonly Resident[] = [
  {
    nickName: '听雨楼',
    level: 52,
    hero: 'zhenji',
    hours: [
      [7, 10],
      [19, 25],
    ],
    manner: 'warm',
  },
  {
    nickName: '观沧海',
    level: 78,
    hero: 'caocao',
    hours: [
      [5, 9],
      [12, 14],
      [20, 23],
    ],
    manner: 'wise',
  },
  {
    nickName: '小桥流水',
    level: 8,
    hero: 'xiaoqiao',
    hours: [
      [8, 12],
      [17, 22],
    ],
    manner: 'curious',
  },
  {
    nickName: '老黄忠',
    level: 88,
    hero: 'huangzhong',
    hours: [
      [4, 8],
      [14, 18],
    ],
    manner: 'dry',
  },
  {
    nickName: '白马银枪',
    level: 95,
    hero: 'zhaoyun',
    hours: [
      [11, 14],
      [18, 24],
    ],
    manner: 'proud',
  },
  {
    nickName: '三碗不过岗',
    level: 33,
    hero: 'zhangfei',
    hours: [
      [12, 16],
      [21, 27],
    ],
    manner: 'warm',
  },
  {
    nickName: '卧龙先生',
    level: 64,
    hero: 'zhugeliang',
    hours: [
      [9, 13],
      [22, 28],
    ],
    manner: 'wise',
  },
  {
    nickName: '阿斗',
    level: 17,
    hero: 'liubei',
    hours: [
      [10, 15],
      [19, 22],
    ],
    manner: 'curious',
  },
  {
    nickName: '江东夜行人',
    level: 41,
    hero: 'ganning',
    hours: [
      [0, 7],
      [23, 24],
    ],
    manner: 'dry',
  },
  {
    nickName: '火神',
    level: 25,
    hero: 'zhurong',
    hours: [
      [6, 9],
      [15, 20],
    ],
    manner: 'proud',
  },
  { nickName: '云游客', level: 36, hero: 'zuoci', hours: [[8, 9]], manner: 'warm', daysAway: 3 },
];
