/** For samples and tests: a war in its second day, as the server would tell of it. */
import { warIds } from '#content/tables/ids';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay, OneHour, OneMinute, OneSecond } from '#framework/time/serverTime';
import { CAMP, type MapDict, type MapReply, type Place, TileType, WarState } from './records.ts';
import { tilesOf } from './rules.ts';

export const [warId] = warIds;

const LEVELS = [40, 41, 42, 44, 46, 47, 49, 51, 52, 54];
/** People of the realm. */
export const people = LEVELS.map((level) => `${1_100_040 + 100 * level}`);

/** So many hours old, of three days. */
export function beginWar(hours = 30): void {
  // whole hours, so that the next sample changes nothing
  const begin = Math.floor(getServerTime() / OneHour - hours) * OneHour;
  const [b, e] = [begin, begin + 3 * OneDay].map((time) => Math.floor(time / OneSecond));
  kuser.remote.apply({ activity: { [warId]: { b, e, state: 1 } } });
}

/** The last row of red land in each column. */
const FRONT = [6, 7, 5, 6, 7, 8, 6];
const CAMPS = [5, 19, 24, 37, 44, 50, 58];
const FIGHTS: Record<number, readonly number[]> = { 36: [1], 40: [2], 45: [1, 2], 50: [1], 38: [2] };

function mapOf(front: readonly number[]): MapDict {
  const map: MapDict = {};
  for (const [i, { row, col, type }] of tilesOf().entries()) {
    const isField = type === TileType.FIELD;
    map[row] ??= {};
    map[row][col] = {
      camp: row <= front[col - 1] ? CAMP.RED : CAMP.BLUE,
      ...(isField && CAMPS.includes(i) && { isDefend: true }),
      ...(FIGHTS[i] && { attackBelongs: FIGHTS[i] }),
    };
  }
  return map;
}

export function warMap(camp: number, place: Place = { row: camp === CAMP.BLUE ? 9 : 5, col: 4 }): MapReply {
  const now = getServerTime();
  const member = { topUids: people, menberNum: 21 };
  const heroes = kuser.embattle?.embattleHeroCids ?? [];
  return {
    ...{ season: 1, grade: 1, state: WarState.RUNNING },
    map: {
      mapDict: mapOf(FRONT),
      campDict: {
        1: { ...member, inspireNum: 3, inspireTime: now + 12 * OneMinute + 40 * OneSecond, revenge: true },
        2: member,
      },
      monsterLevel: 28,
      recoverTime: now - 20 * OneSecond,
    },
    mine: { camp, ...place, heroDict: Object.fromEntries(heroes.map((cid, i) => [cid, [100, 62, 88, 24, 45][i]])) },
  };
}
