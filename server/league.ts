/** The league of a realm: seasons, places for boxes, and what a fight changes. */
import { along, teamPower } from '#content/tables/curves';
import { levelsOnTheWay, SEASONS } from '#content/tables/modes/league/lands';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { OneDay, OneMinute } from '#framework/time/serverTime';
import {
  type BoxSlot,
  baseOf,
  boxOf,
  FIRST_OF_SEASON,
  type LeagueRecord,
  landOf,
  PRIVILEGE_CARD_ID,
  seasonOf,
} from '#modes/league/records';
import { leaguePast } from './accounts/league.ts';
import { grant, type ItemPair } from './bag.ts';
import type { Chance } from './fight/chance.ts';
import { roundAt } from './seasons.ts';
import { eachSale } from './selling.ts';
import { whenSeen } from './today.ts';
import { eachMidnight } from './town/clock.ts';

const SEASON = 28 * OneDay;

function seasonAt({ openTime }: PlayerDocument, now: number): Pick<LeagueRecord, 'season' | 'endTime'> {
  const { passed, end } = roundAt(openTime, SEASON, now);
  return { season: SEASONS[passed % SEASONS.length], endTime: end };
}

// Places for boxes

const [PLACES, WITH_CARD] = [4, 6];

export const hasLeagueCard = ({ card }: PlayerDocument, now: number): boolean =>
  (card[PRIVILEGE_CARD_ID]?.endTime ?? 0) > now;

/** Two more as long as the card runs. What lies there by then stays. */
function fitPlaces(document: PlayerDocument, boxDict: LeagueRecord['boxDict'], now: number): void {
  const count = hasLeagueCard(document, now) ? WITH_CARD : PLACES;
  for (let place = 1; place <= WITH_CARD; place++) {
    if (place <= count) boxDict[place] ??= {};
    else if (boxDict[place] && !boxDict[place].box) delete boxDict[place];
  }
}

/** When all that unlock by now are done. */
export const unlocksUntil = ({ boxDict }: LeagueRecord, now: number): number =>
  Math.max(now, ...Object.values(boxDict).map(({ time = 0 }) => time));

/** Takes the box out. Those that wait for its place in the queue move up. */
export function emptyPlace(document: PlayerDocument, league: LeagueRecord, idx: number, now: number): void {
  const { boxDict } = league;
  const box = boxOf(boxDict[idx]);
  const { time } = boxDict[idx];
  boxDict[idx] = {};
  fitPlaces(document, boxDict, now);
  if (!box || !time || time <= now) return;
  const saved = time - Math.max(now, time - box.unlockTime * OneMinute);
  for (const slot of Object.values(boxDict)) if (slot.time && slot.time > time) slot.time -= saved;
}

// Seasons

const prizeFor = (area: number): ItemPair[] => [
  [itemIds.ITEM_DIAMOND, 50 * (area - FIRST_OF_SEASON + 1)],
  [itemIds.ITEM_HEGEMONY_LEAGUE_COIN, 50],
];

/** Who fights for the lands of the season begins anew at their border, and is paid for how far he has come. */
function followSeason(document: PlayerDocument, league: LeagueRecord, now: number): void {
  if (league.endTime > now) return;
  const { area, endFixedReward = [] } = league;
  Object.assign(league, seasonAt(document, now));
  if (area < FIRST_OF_SEASON) return;
  const score = baseOf(FIRST_OF_SEASON, league.season);
  Object.assign(league, { area: FIRST_OF_SEASON, score, topScore: score });
  league.endFixedReward = [...endFixedReward, ...prizeFor(area)];
  for (const claims of [league.scoreClaimedFree, league.scoreClaimedPay]) {
    for (const key of Object.keys(claims)) if (!key.startsWith('0_')) delete claims[key];
  }
}

/** As he has it now; it begins when somebody asks for the first time. */
export function leagueOf(document: PlayerDocument, now: number): LeagueRecord {
  if (!document.hegemony) {
    const season = seasonAt(document, now);
    document.hegemony = {
      ...{ area: 1, ...season, score: 0, topScore: 0, boxDict: {} },
      ...{ scoreClaimedFree: {}, scoreClaimedPay: {}, buyDict: {} },
      ...leaguePast(document.userId, season.season, now),
    };
  }
  const league = document.hegemony;
  followSeason(document, league, now);
  fitPlaces(document, league.boxDict, now);
  return league;
}

whenSeen('league', leagueOf);
eachSale('league', ({ document, now }) => leagueOf(document, now));

eachMidnight('league', ({ world, time }) => {
  for (const player of world.players.values()) {
    if (player.document.hegemony) world.change(player, (document) => leagueOf(document, time));
  }
});

// Fights

/** How strong somebody is who stays where this score is. */
export const powerAtScore = (score: number): number => teamPower(along(levelsOnTheWay, score));

const [WON, LOST] = [30, 20];
/** Of a day. */
const PAID_VICTORIES = 10;
/** What is paid by the hour of loot beside the coin. */
const coin: ItemPair = [itemIds.ITEM_HEGEMONY_LEAGUE_COIN, 1];

export interface Settled {
  hegemonyFixedReward: ItemPair[];
  hegemonyNewBoxIdx?: number;
  reward: ItemPair[];
}

/** The victor goes on, as far as into the next land; the loser falls back to the border of his own at most. */
function move(league: LeagueRecord, win: boolean): void {
  const { area, season, score } = league;
  league.score = win ? score + WON : Math.max(baseOf(area, season), score - LOST);
  league.topScore = Math.max(league.topScore, league.score);
  const land = landOf(area, season);
  if (land && league.score >= land.upgradeScore && landOf(area + 1, season)) league.area = area + 1;
}

/** What a fight changes for one who has fought it. */
export function settle(document: PlayerDocument, win: boolean, now: number, chance: Chance): Settled {
  const league = leagueOf(document, now);
  const { area, season } = league;
  const { today } = document.counter;
  const boxes = landOf(area, season)?.boxes ?? [];
  move(league, win);
  if (!win) return { hegemonyFixedReward: [], reward: [] };
  today.hegemonyWins = (today.hegemonyWins ?? 0) + 1;
  const reward = today.hegemonyWins > PAID_VICTORIES ? [] : [coin];
  grant(document, reward);
  const free = Object.entries(league.boxDict).find(([, { box }]) => !box);
  if (!free || !boxes.length) return { hegemonyFixedReward: reward, reward };
  const won: BoxSlot = { box: boxes[Math.floor(chance() * boxes.length)], season: seasonOf(area, season), area };
  league.boxDict[free[0]] = won;
  return { hegemonyFixedReward: reward, hegemonyNewBoxIdx: Number(free[0]), reward };
}
