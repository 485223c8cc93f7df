/** Announcements to everybody: where they go, and how urgent they are. */
import { color } from '../../art/kit/tints.ts';
import { table } from '../table.ts';

export const CHAT_AND_BANNER = 1;
const BANNER = 2;
const CHAT = 3;

const number = (tint: string) => Number.parseInt(tint.slice(1), 16);

/** Names stand out. */
const NAME = 1049;
export const named = (place: number) => `{${NAME}|{${place}}}`;

export default [
  table('font', [
    { ID: 1040, textColor: number(color.paper) },
    { ID: NAME, textColor: number(color.gold) },
  ]),
  table('const', {
    NOTICE_MAXNUM: { value: 5 },
    NOTICE_DEF_LEVEL: { value: 6 },
    /** hours of absence after which somebody hears what he has missed */
    NOTICE_OFFLINE_TIME: { value: 10 },
    /** pixels in a second */
    BROADCOST_SPEED: { value: 120 },
  }),
  table('str', [
    // name, stars, hero
    { ID: 'BroadHeroStarUp', TEXT: `${named(0)}将{2}升到了{1}星！`, broadcast: CHAT_AND_BANNER, level: 4 },
    // name, VIP level
    { ID: 'BroadVip', TEXT: `恭迎${named(0)}，至尊{1}级！`, broadcast: BANNER, level: 2 },
    // name, hero
    { ID: 'BroadRecruit', TEXT: `${named(0)}在观星台请来了{1}！`, broadcast: CHAT_AND_BANNER, level: 5 },
    // name, stage
    { ID: 'BroadStage', TEXT: `${named(0)}打下了第{1}关。`, broadcast: CHAT },
  ]),
];
