/*
 * Builds a sample conversation for the reply panel and for list rows, with a new one from
 * answered() for each use, because a row that is toggled writes `state` into the conversation it
 * shows.
 */
import { Group } from '#engine/display/group';
import { Image } from '#engine/display/image';
import { List } from '#engine/lists/list';
import { conversationOf } from './conversation.ts';
import { PanelSuggest } from './panelSuggest.ts';
import { SuggestReply } from './suggestReply.ts';
import { WidgetSuggest } from './suggestRows.ts';

const answered = () => {
  // The index decides author and hour: reply 1 is the player's at 11:30, replies 0 and 2 are the
  // service's, so the last one can be answered.
  const replies = ['请问是哪一天充值的？', '昨天晚上八点，六元。', '已经补发，请查收邮件。给你添麻烦了！'];
  return conversationOf({
    _id: '1',
    content: '充值以后没有收到元宝，订单号是 2021122109，麻烦看一下。',
    mType: '充值问题',
    date: '2021-12-21T09:05:00Z',
    userId: '100002',
    isRead: 0,
    list: replies.map((content, i) => ({
      content,
      userId: i === 1 ? '100002' : 'service',
      date: `2021-12-22T1${i}:30:00Z`,
    })),
  });
};

export const panel = () => new PanelSuggest();
export const conversation = () => new SuggestReply(answered());

export const rows = () => {
  const list = new List();
  const waiting = { ...answered(), list: [], isRead: 1, content: '希望能多开一些活动' };
  // `state` 1 opens the second row to all three replies; the third has none, so it offers no
  // toggle.
  Object.assign(list, {
    gap: 16,
    itemRenderer: WidgetSuggest,
    data: [answered(), { ...answered(), state: 1 }, waiting],
  });
  const paper = Object.assign(new Image(), { source: 'window-lit_png', left: -56, right: -56, top: -80, bottom: -80 });
  const page = new Group();
  page.addChild(paper, list);
  return page;
};
