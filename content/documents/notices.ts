/** Notices and agreements that the login screen shows: lists of paragraphs. */

interface Paragraph {
  type: 'title' | 'p' | 'br';
  text?: string;
  font?: number;
}

/** A font that the client has before its tables. */
const BOLD = 12;

/** The panel names the document itself. */
const document = (...texts: string[]): Paragraph[] =>
  texts.flatMap((text, i): Paragraph[] => [...(i ? [{ type: 'br' } as const] : []), { type: 'p', text }]);

const news = (headline: string, ...texts: string[]): Paragraph[] => [
  { type: 'title', text: headline, font: BOLD },
  { type: 'br' },
  ...document(...texts),
];

const chinese = news(
  '开卷有星',
  '欢迎来到砚海星图的样例世界。',
  '这里的一切都是为了试玩与测试而画，武将、城池与星辰均可随意取用。',
  '礼包码：YANHAI666、TAOYUAN',
);

export default {
  'notice/zh_cn.notice.json': chinese,
  'notice/default.notice.json': chinese,
  'notice/en.notice.json': news(
    'Welcome',
    'This is the sample world of the star chart.',
    'Everything here was drawn to be played and tested with.',
    'Gift codes: YANHAI666, TAOYUAN',
  ),
  'notice/agreement.json': document('这是样例世界的协议：请友善游玩。'),
  'notice/policy2.json': document('样例世界只在本机保存游戏记录。'),
};
