/*
 * Builds filled chat panels and one-line strips out of invented lines, one exported factory for
 * each view. The panel factories go through `open`, which empties the lists that `kuser.chat`
 * shares, pushes one channel's lines and only then creates the panel, so a later factory replaces
 * what an earlier one had put there. The strips leave those lists alone and hand a single record
 * to a new `Danmaku`. Times count back from the server's clock at the moment a factory runs.
 */
import { heroNamed } from '#content/tables/cast';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getServerTime, OneDay, OneMinute } from '#framework/time/serverTime';
import { Danmaku } from './danmaku.ts';
import { PanelChat } from './panelChat.ts';
import {
  CHAT_CHANNEL,
  type Channel,
  type ChatRecord,
  MessageType,
  SUB_CORPS_RECRUIT,
  SUB_FRIEND_RECRUIT,
  SUB_LOOKFOR,
  SUB_NORMAL,
} from './records.ts';
import { ownId } from './speakers.ts';

/**
 * `private` is a reserved word and cannot name a constant, hence `toOne`.
 */
const { system, world, guild, private: toOne } = MessageType;
const OTHER = '100001';

/** So many minutes ago. */
const line = (
  type: number,
  message: ChatRecord['message'],
  minutes = 0,
  more: Partial<ChatRecord> = {},
): ChatRecord => ({
  ...{ type, message, sub: SUB_NORMAL, from: OTHER },
  time: getServerTime() - minutes * OneMinute,
  ...more,
});
/**
 * `more` is spread last in both helpers, so a `from` given there would win over the player's own
 * id.
 */
const mine = (type: number, message: string, minutes = 0, more = {}) =>
  line(type, message, minutes, { from: ownId(), ...more });

const news = (message: ChatRecord['message'], minutes = 0): ChatRecord => ({
  type: system,
  message,
  time: getServerTime() - minutes * OneMinute,
});

const zhaoYun = (): string => table.get('item', heroNamed('zhaoyun')).name;

/**
 * Functions, so that times, names and the own id are read on opening and not on import. Lines
 * stand oldest first, because `onPush` appends without sorting.
 */
const talks: Readonly<Record<Channel, () => ChatRecord[]>> = {
  [CHAT_CHANNEL.SYSTEM]: () => [
    news(['chatWelcome'], (3 * OneDay) / OneMinute),
    news(['BroadRecruit', '常山子龙', zhaoYun()], OneDay / OneMinute),
    news(['BroadHeroStarUp', '常山子龙', 5, zhaoYun()], 1),
    news('今晚亥时修桥，诸位早归。'),
  ],
  [CHAT_CHANNEL.WORLD]: () => [
    line(world, '谁有多的招贤令？', OneDay / OneMinute),
    line(world, '寻几位好友，天天互送红心！', 20, { sub: SUB_FRIEND_RECRUIT }),
    mine(world, '@#item_1_name {0} 三国第一阵容求指教！昨天打到第五十八关，守军太硬，换了三次阵位才过。', 19),
    line(world, 'lbCorpsRecruitChatMessage', 3, { sub: SUB_CORPS_RECRUIT }),
    line(world, '在呢，今天打到哪儿了？'),
    mine(world, '刚过一关。'),
  ],
  [CHAT_CHANNEL.LookFor]: () => [
    line(world, '', 12, { sub: SUB_LOOKFOR, id: 1 }),
    line(world, '', 0, { sub: SUB_LOOKFOR, id: 2 }),
    mine(world, '', 0, { sub: SUB_LOOKFOR, id: 3 }),
  ],
  [CHAT_CHANNEL.CORPS]: () => [line(guild, '今晚戌时打白虎，谁来？', 9), mine(guild, '我来！酒也带上了。')],
  [CHAT_CHANNEL.PRIVATE]: () => [
    line(toOne, '谢谢你的红心！', 9, { to: ownId() }),
    mine(toOne, '客气什么。', 0, { to: OTHER }),
  ],
};

function open(channel: Channel): PanelChat {
  const { chat } = kuser;
  // Shortens the arrays in place and tells no watcher; the push below tells those of the opened
  // channel.
  for (const { value } of chat.dsSmsArr) value.length = 0;
  chat.onPush(talks[channel](), true);
  // Matches the first line of `LookFor` by owner and id, so one of the three calls is already
  // over.
  if (channel === CHAT_CHANNEL.LookFor) chat.setThingsComplete([OTHER, 1]);
  return new PanelChat(channel);
}

export const chatSystem = () => open(CHAT_CHANNEL.SYSTEM);
export const chatWorld = () => open(CHAT_CHANNEL.WORLD);
export const chatVisits = () => open(CHAT_CHANNEL.LookFor);
export const chatGuild = () => open(CHAT_CHANNEL.CORPS);
export const chatPrivate = () => open(CHAT_CHANNEL.PRIVATE);

/** No free line is left, and new ones come below what is read. */
export const chatNews = () => {
  // `dsFreeTalk` subtracts this from the allowance: with 5 free lines it would stand at -994.
  kuser.remote.receive({ useFreeChatWorld: 999 });
  const panel = open(CHAT_CHANNEL.WORLD);
  kuser.chat.onPush(
    Array.from({ length: 20 }, (_, i) => line(world, `第${i + 1}句`)),
    true,
  );
  // The scrolling at 300 ms has to come before the push at 400 ms, as lines count as unread only
  // while the panel does not show the last one.
  panel.setTimeout(() => Object.assign(panel.scMessage, { scrollV: 100 }), null, 300);
  panel.setTimeout(() => kuser.chat.onPush([line(world, '有人吗？'), line(world, '在不在？')]), null, 400);
  return panel;
};

export const chatFriends = () => {
  const panel = open(CHAT_CHANNEL.PRIVATE);
  panel.byCreate(() => panel.showFriends(true));
  return panel;
};

const strip = (record: ChatRecord) => {
  const bullet = new Danmaku();
  bullet.setData(record);
  return bullet;
};

export const danmakuSystem = () => strip(news(['BroadRecruit', '常山子龙', zhaoYun()]));
export const danmakuWorld = () => strip(line(world, '谁有多的招贤令？'));
export const danmakuVisit = () => strip(line(world, '', 0, { sub: SUB_LOOKFOR, id: 2 }));
export const danmakuPrivate = () => strip(line(toOne, '谢谢你的红心！', 0, { to: ownId() }));
export const danmakuPrivateTo = () => strip(mine(toOne, '客气什么。', 0, { to: OTHER }));
