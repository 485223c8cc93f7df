/** What players are entitled to: by VIP level, by level, by card. Each row of a ladder states the whole amount. */
import { enhanceLuck, taxesPerDay, vipSpent } from './curves.ts';
import { lanterns } from './modes/lanterns.ts';
import { table } from './table.ts';

const HOUR = 3600;

/** Loot gathers for so many hours while the player is away. */
const AWAY = 8;

/** Challenges that may be bought in a day, for each of the daily dungeons. */
const dungeonPurchases = (vip: number) =>
  Object.fromEntries(lanterns.map((_, i) => [`dailyDungeonBuyAdd${i + 1}`, Math.min(5, 1 + Math.floor(vip / 3))]));

/** From this level on he may beat the great drum of the roulette. */
const BIG_DRUM = 5;

const vipRow = (vip: number) => ({
  id: vip + 1,
  check: ['vip', vip] as const,
  fame: vip < 2 ? 200 : 400,
  moppingFree: 1,
  moppingBuy: vip < 4 ? 0 : vip < 6 ? 1 : 2,
  offlineReward: [[HOUR, AWAY + Math.floor(vip / 2)]],
  stageCoinPlus: vip / 50,
  enhanceLuck: enhanceLuck(vip),
  newacerShopRefreshCount: 3 + Math.floor(vip / 3),
  abyssDungeonShopRefreshCount: 1 + Math.floor(vip / 5),
  levyBuyTimes: 2 + vip,
  levyOneClick: vip >= 4,
  talkFreeCount: 40 + 5 * vip,
  friendAdd: 2 * vip,
  createLegion: vip >= 3,
  ...dungeonPurchases(vip),
  wishRecruit: 1 + Math.floor(vip / 3),
  // exchanges of a day, the free ones among them
  coinBuy: 15 + 2 * vip,
  heroBuy: 15 + 2 * vip,
  coinPlus: vip / 50,
  heroPlus: vip / 50,
  exchange1keyN: 5,
  CaptureOneClick: vip >= 4,
  commonSkip: vip >= 2,
  abattoirSkip: vip >= 2,
  abattoirBuy: Math.min(5, 1 + Math.floor(vip / 3)),
  revoltBuy: Math.min(5, 1 + Math.floor(vip / 3)),
  abattoirBuy2: Math.min(5, 1 + Math.floor(vip / 3)),
  bt4TreasureBuyTime: Math.min(5, 1 + Math.floor(vip / 3)),
  // more fights on the training ladders: whoever is in a hurry pays more and more for them
  traingTime_1: 999,
  traingTime_2: 999,
  traingTime_3: 999,
  adventureSkip: vip >= 4,
  // on the war table: further battles, and balm
  warBuy: Math.min(5, 1 + Math.floor(vip / 3)),
  battlefieldHpPotionBuyCountAdd: Math.min(5, 1 + Math.floor(vip / 3)),
  killGeneralSweepFree: 1 + Math.floor(vip / 5),
  killGeneralSweepPay: Math.min(5, 1 + Math.floor(vip / 3)),
  wintreasureSkip: vip >= 4,
  revoltSkip: vip >= 6,
  turntable: vip >= BIG_DRUM,
});

/** From this level of the player on he can make many better heroes at once. */
const BATCHES = 25;

/** Only the highest row that he has reached counts. */
const levels = [...new Set([BATCHES, ...taxesPerDay.map(([level]) => level)])].sort((a, b) => a - b);
const levelRow = (level: number, i: number) => ({
  id: 301 + i,
  check: ['lv>=', level] as const,
  levy: taxesPerDay.findLast(([from]) => from <= level)?.[1],
  ...(level >= BATCHES && { compoundOpen: 1 }),
});

export default table('benifit', [
  ...levels.map(levelRow),
  ...vipSpent.map((_spent, vip) => vipRow(vip)),
  { id: 31, check: ['nvip', 10], CaptureOneClick: true },
  { id: 67, check: ['month', 3], stageExpPlus: 0.1, stageCoinPlus: 0.1 },
  { id: 77, check: ['month', 7], moppingBuy: 3, moppingFree: 2 },
  { id: 214, check: ['month', 14], stageExpPlus: 0.2, stageHeroPlus: 0.1 },
]);
