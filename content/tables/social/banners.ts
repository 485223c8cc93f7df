/** Announcements to everybody: where they go, and how urgent they are. */
import { table } from '../table.ts';

const CHAT_AND_BANNER = 1;
const BANNER = 2;
const CHAT = 3;

export default [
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
    { ID: 'BroadHeroStarUp', TEXT: '{0}将{2}升到了{1}星！', broadcast: CHAT_AND_BANNER, level: 4 },
    // name, VIP level
    { ID: 'BroadVip', TEXT: '恭迎{0}，贵宾{1}级！', broadcast: BANNER, level: 2 },
    // name, hero
    { ID: 'BroadRecruit', TEXT: '{0}在观星台请来了{1}！', broadcast: CHAT_AND_BANNER, level: 5 },
    // name, stage
    { ID: 'BroadStage', TEXT: '{0}打下了第{1}关。', broadcast: CHAT },
  ]),
];
