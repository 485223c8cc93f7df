/** The hub of the play modes: the banners of its four classes, and what they say. */
import { def } from '#framework/def';
import type { PlayWayRow } from '#modes/hub/rows';
import { campsId } from './ids.ts';
import { grouped, table, texts, toast } from './table.ts';

/**
 * Lists the modes by class and lets `banners` add the id and the two pictures. Ids start again at
 * 1 with each call, so an id is unique only within its class, and a mode put in the middle moves
 * the ids after it. Where two modes share an event, such as `def.OPEN_ROB`, `args` tells them
 * apart.
 */
const { OpenKey } = def;

/**
 * `id` and both pictures are left out because `banners` fills them in. It makes the pictures from
 * `sign`, which does not reach the row itself: `tower` gives `mode_tower_png` and
 * `mode_tower_closed_png`.
 */
type Mode = Omit<PlayWayRow, 'id' | 'banner' | 'unopenedBanner'> & { sign: string };

/** From the first banner down. */
const banners = (...modes: Mode[]): PlayWayRow[] =>
  modes.map(({ sign, ...mode }, i) => ({
    ...mode,
    id: i + 1,
    banner: `mode_${sign}_png`,
    unopenedBanner: `mode_${sign}_closed_png`,
  }));

/** The type of most modes is the name of their dot too. */
const counted = (type: string, content = '剩余 ') => ({ type, redot: type, content });

/**
 * Order matters where `counted` is spread. Both modes of `OPEN_ROB` take the type `rob` from it,
 * and the `redot` written after it replaces the dot's name with `rob1` or `rob2`; written before
 * it, both would end up as `rob`. For `camps`, the key to open, the dot and the argument all come
 * from `campsId`, so they change together.
 */
export default [
  grouped('playWay', {
    1: banners(
      { sign: 'dungeon', open: OpenKey.Dungeon, event: def.OPEN_DUNGEON, ...counted('dungeon') },
      {
        sign: 'chronicle',
        open: OpenKey.HistoryDungeon,
        event: 'openHistoryDungeon',
        ...counted('historyDungeon', '星数 '),
      },
      { sign: 'tower', open: OpenKey.KillGeneral, event: def.OPEN_KILLGENERAL, redot: 'killGeneral' },
      { sign: 'maze', open: 'maze', event: def.OPEN_MAZE, redot: 'maze' },
      { sign: 'abyss', open: 'abyssDungeon', event: def.OPEN_ABYSS_DUNGEON, redot: 'abyssDungeon' },
      { sign: 'heroes', open: 'heroesCome', event: def.OPEN_HEROES_COME, args: [1], redot: 'heroesCome1' },
      { sign: 'blade', open: 'heroesCome', event: def.OPEN_HEROES_COME, args: [2], redot: 'heroesCome2' },
      {
        ...{ sign: 'camps', open: `activity-${campsId}`, redot: `activity-${campsId}` },
        ...{ event: def.OPEN_ACTIVITY, args: [campsId] },
      },
      { sign: 'guild', open: OpenKey.Legion, event: def.openCorpsDungeon, redot: OpenKey.corps },
    ),
    // nothing opens it
    2: [],
    3: banners(
      { sign: 'arena', open: OpenKey.Gladiator, event: def.openGladiator, args: [1], ...counted('gladiator') },
      { sign: 'arenaOfTwo', open: OpenKey.Gladiator2, event: def.openGladiator, args: [2], ...counted('gladiator2') },
      { sign: 'jade', open: OpenKey.Rob, event: def.OPEN_ROB, args: [1], ...counted('rob'), redot: 'rob1' },
      { sign: 'signs', open: OpenKey.Rob2, event: def.OPEN_ROB, args: [2], ...counted('rob'), redot: 'rob2' },
      { sign: 'hoard', open: 'trail', event: def.OPEN_WINTREASURE, ...counted('wintreasure') },
    ),
    // the barracks: each opens with its own row of "functionOpen"
    4: banners(
      { sign: 'league', open: 'hegemony', event: def.OPEN_HEGEMONY, redot: 'hegemony' },
      { sign: 'boss', open: OpenKey.Revolt, event: def.OPEN_REVOLT, redot: 'revolt' },
      { sign: 'campaign', open: 'battlefield', type: 'battlefield', redot: 'battleField' },
      { sign: 'gems', open: 'tournamentGem', type: 'tournamentGem', redot: 'tournamentGem' },
      { sign: 'runes', open: 'tournamentRune', type: 'tournamentRune', redot: 'tournamentRune' },
    ),
  }),
  table('const', {
    WORLD_BOSS_CHALLENGE_TIMES: { value: 3 },
    ABATTOIR_BEGIN_TIMES: { value: 5 },
    ABATTOIR_COUNT: { value: 5 },
    ABATTOIR_BEGIN_TIMES2: { value: 5 },
    ABATTOIR_COUNT2: { value: 5 },
    GGZJ_FREE_TIMES: { value: [3] },
  }),
  texts({
    lbRanking: '名次',
    dungeonRank3: '未上榜',
    lbBfFGrade1: '锐士',
    lbBfFGrade2: '骁骑',
    lbBfFGrade3: '王师',
    lbEndCountdown: '距结束 ',
    numOneStartCountDown: '距开始 ',
  }),
  table('msg', [toast(4341, '加入军团后才能参加')]),
];
