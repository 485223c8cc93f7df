/** What can be bought back when it was missed. */
import { table, texts } from './table.ts';

export default [
  table('recall', {
    1: { name: '征税' },
    2: { name: '速战' },
    3: { name: '免费兑换' },
    4: { name: '千层塔扫荡' },
    5: { name: '每日副本' },
  }),
  texts({ lbDayTimes: '错过{0}天，共{1}次' }),
];
