/** Which ids belong to what, so that nobody takes those of others. docs/content.md lists the ranges. */

/** A hero's item and unit. His next forms lie 1000 apart: 630001, 631001, 632001. */
export const heroId = (index: number, form = 0): number => 630_001 + index + 1000 * form;

/**
 * The skills of a hero and of all his forms: 1 the normal attack, 2 the rage skill, from 3 to 9 what lifts his properties.
 */
export const heroSkillId = (baseHero: number, place: number): number => 10 * baseHero + place;

/** What these lift: an effect for each class of heroes and place among their skills. */
export const passiveId = (job: number, place: number): number => 1000 + 10 * job + place;

/** Units of soldiers, by class from 1. */
export const soldierIds = [1, 2, 3, 4, 5, 6].map((job) => 660_000 + job);

/** Units of beasts, from 0. */
export const monsterId = (index: number): number => 660_101 + index;

/** A great blow that begins with a leap: the leap itself, an effect, and the skill that follows with the effect that calls it. */
export const leapId = (hero: number): number => heroSkillId(hero, 8);
export const afterLeapId = (hero: number): number => heroSkillId(hero, 9);

/** What heroes of a faction bring together, by tier from 1: its skill and its effect. */
export const factionSkillId = (faction: number, tier: number): number => 2000 + 10 * faction + tier;

/** What skills do in a fight: effects of each way to fight (fights/ways.ts), by its number and theirs. */
export const wayEffectId = (way: number, step: number): number => 5000 + 10 * way + step;

/** Effects by which somebody makes room for another one. */
export const sidestepId = (number: number): number => 4900 + number;

/** Who fights in the dungeons of the day, by kind and grade. */
export const dungeonArmyId = (kind: number, grade: number): number => 50_000 + 10 * kind + grade;

/** The camp war: two that take turns. */
export const warIds = [703, 704] as const;

/** The beasts that guilds hunt. */
export const guildArmyId = (boss: number): number => 50_900 + boss;

/** The beasts that a whole realm fights. */
export const revoltArmyId = (beast: number): number => 50_950 + beast;

/** The armies of the stage ladder: one on the first line, two on the second. */
export const stageArmyId = (line: number, stage: number, team: number): number =>
  10_000 * line + (line === 1 ? stage : 10 * stage + team);

/** The guards of a floor of the tower: one army on the first line, two on the second. */
export const towerArmyId = (line: number, floor: number, team: number): number =>
  40_000 + 1000 * line + (line === 1 ? floor : 2 * floor + team);

/** Who stands on a layer of the maze: its master is the first. */
export const mazeArmyId = (maze: number, stage: number, layer: number, place: number): number =>
  60_000 + 1000 * maze + 100 * stage + 20 * layer + place;

/** The armies of the campaign: one for each battle of the first line, two on the second. */
export const campaignArmyId = (line: number, battle: number, team: number): number =>
  64_000 + 100 * line + 2 * battle + team;

/** Who guards a stage of an abyss. */
export const abyssArmyId = (type: number, stage: number): number => 65_000 + 100 * type + stage;

/** Who holds the tiles of the camp war. */
export const warArmyId = (garrison: number): number => 66_000 + garrison;

/** Simple pieces are of series 0, those of suits from 1. The suit has the id of its pieces without the slot. */
export const equipId = (quality: number, series: number, slot: number): number =>
  700_000 + 1000 * quality + 10 * series + slot;
export const suitId = (quality: number, series: number): number => 100 * quality + series;

export const gemId = (type: number, level: number): number => 720_000 + 100 * type + level;

export const runicId = (quality: number, set: number, slot: number): number =>
  730_000 + 1000 * quality + 10 * set + slot;
/** What feeds runes, from 1. */
export const runeSandId = (size: number): number => 1_010_000 + size;

/** Skill and effect of so many runes of a set, all of this quality at least. */
export const runicSkillId = (set: number, count: number, quality: number): number =>
  10_000 + 1000 * set + 100 * count + quality;

/** What is used from the bag. */
export const boxId = (number: number): number => 800_000 + number;
/** What lies in it; boxes to choose from have several. */
export const boxRewardId = (number: number, choice = 0): number => 1000 + 10 * number + choice;

/** What the chest of a line-up holds; 0 is what each of its members brings. */
export const lineUpRewardId = (lineUp: number): number => 4000 + lineUp;

/** What the league brings: boxes, steps and goods of its shop, by a number of their own. */
export const leagueRewardId = (number: number): number => 8500 + number;

/** What a guild's red packet holds, by the donation that it comes from. */
export const packetRewardId = (donation: number): number => 5000 + donation;

/** Eggs stand in for any hero of their quality. */
export const EGG_QUALITIES = [3, 4, 5, 6];
export const eggId = (quality: number): number => 900_000 + quality;

/** The wishes of summoning, which are open every day. */
export const wishActivityId = 1801;
/** Ten pulls of the great pools are cheaper. */
export const recruitDiscountActivityId = 1802;
/** A few heroes answer more often. */
export const favouredId = 1803;
/** Guests of the observatory: in a realm's first week, and one kind in each week later on. */
export const guestIds = { all: 1804, first: 1805, heroes: 1806, arms: 1807, runes: 1808, gems: 1809 };
/** They leave one with each pull, and their inn takes it. */
export const guestTokenId = 20_511;

/** The college, and what is learned there. */
export const collegeActivityId = 1821;
export const learningId = 20_201;

/** The carnival of the first week. Its days follow, ten ids each. */
export const carnivalId = 1100;
export const carnivalChestId = 1101;

/** A week of signing from a player's first day on; seven lanterns at the festival, and what is sold below them. */
export const [weekSignId, lanternSignId, lanternShopId] = [1701, 1702, 1703];

/** Their manager comes after them. */
export const mealIds = [1711, 1712] as const;
export const mealsId = 1713;

/** The gallery of the second week, with a gift for each day. */
export const galleryId = 1190;

/** Ladders of stages: two of heroes, one of a blade, and those in the camps of the four factions. */
export const ladderIds = { zhaoyun: 1401, lvbu: 1402, blade: 1403 };
export const campsId = 1411;
/** Three quests, and the sage comes along. */
export const heroQuestId = 1421;

/** Festivals: the hub, and its activities in the order of their tabs. Whoever is not there yet has none. */
export const newYearIds = { hub: 1510, beast: 1511, hero: 1512, sign: 1513, recharge: 1514, ceremony: 1515 };
export const dragonBoatIds = { hub: 1520, puzzle: 1521, sign: 1522, recharge: 1523, ceremony: 1524 };
export const midAutumnIds = {
  ...{ hub: 1530, exchange: 1531, tasks: 1532, sign: 1533, taskShop: 1534, store: 1535, discounts: 1536 },
};
/** What the moon gives to those who pay, beside the same festival. */
export const moonGiftIds = { hub: 1540, daily: 1541, single: 1542, total: 1543, packs: 1544 };
/** Matches on the lantern bridge, and what their victors may choose from; the client names the shop. */
export const lanternMatchIds = { match: 1941, shop: 7002 };
export const lanternCoinId = 20_301;
/** Three reels, and the cauldron that the whole realm feeds. */
export const reelsId = 1965;
export const potId = 1966;
/** What pays for a draw: slips to scratch, cups for the reels, and coins for the cauldron. */
export const stakeIds = { slip: 20_591, cup: 20_592, coin: 20_593 };
/** What the hare of the mid-autumn barters for. */
export const moonCakeId = 20_901;
/** A pirate sells cheaply; on the race's days he has a stall. */
export const pirateId = 1581;
/** Gifts of a theme: in the hub of the offers, in the market, and those for growth. */
export const themeIds = { hub: 1582, market: 1583, growth: 1584 };
/** Offers that count what is paid: for the sum, for each day, for the same again. */
export const sumIds = { ship: 3001, altar: 1601, visits: 1602, moonlight: 1603, woodenOx: 1604, jewels: 1605 };
export const purchaseIds = { parcels: 10_000, lampTree: 1611, lamps: 1612, caravan: 1613, secondCaravan: 1614 };
/** Offers of a single day: packages with a hero, a gift for its sum, for each purchase, and a ladder. */
export const dayOfferIds = { recruits: 3061, laterRecruits: 3062, granary: 10_004, archery: 20, road: 1621 };
/** Caskets with a gem, by tier: they float above the stands of the three jewels. */
export const casketIds = [
  [70_006, 71_006, 72_006],
  [70_007, 71_007, 72_007],
];

/** What the beasts of a festival leave, and what one gets for wounding them: rows of "reward". */
export const beastRewardId = (beast: number): number => 8400 + beast;
export const woundRewardId = (tier: number): number => 8410 + tier;

/** What is in a timed gift: rows of "reward". */
export const giftRewardId = (gift: number): number => 7000 + gift;

/** Boxes of the cabinet for honoured guests. */
export const cabinetBoxId = (number: number): number => 20_820 + number;

/** Packages: three in the hub of the offers, those of the whole realm, and a cabinet of boxes. */
export const packageIds = { day: 1501, week: 1502, hero: 1503, realm: 1504, cabinet: 1505 };

/** Offers in which one chooses, and shops that last a short while. */
export const choiceIds = { chosen: 1551, cloths: 1552, clothSums: 1553, bonds: 1554, orders: 1555 };
/** What is chosen from on the page of `choiceIds.orders`. */
export const orderIds = [1556, 1557, 1558] as const;
export const giftShopIds = { series: 1561, toad: 1562, coupons: 1563, gourd: 1564, gong: 1565, granary: 1566 };

/** The fair of the new year: its tabs, what is sold on each of its days, and the tasks of these. */
export const fairIds = { hub: 1901, sign: 1902, gifts: 1903, tasks: 1904, haggle: 1905, recharge: 1906 };
export const fairTasksId = (day: number): number => 1910 + day;
/** Games of luck. Bubbles and dice come back in another week, with a record of its own. */
export const drawIds = {
  ...{ marks: [1881, 1882], dice: [1883, 1884], diceQuests: [1885, 1886], wheel: 1887, compass: 1888, globe: 1889 },
  eggs: 1880,
};
/** What a turn of two of them costs. */
export const [compassTicketId, globePearlId] = [20_501, 20_502];

/** What makes the butcher lower his prices. */
export const wineId = 20_401;

/** The carnival under the autumn moon. */
export const masqueradeIds = { all: 1921, ring: 1922, masks: 1923, lion: 1924, float: 1925 };

/** The eggs of the moon feast, and where their hammers come from. */
export const moonEggIds = { eggs: 1931, quests: 1932, packages: 1933 };
export const hammerId = 20_402;

/** Tournaments: a few days for gems, a few for runes. */
export const tournamentIds = { gems: 1951, runes: 1952 };

/** The lantern feast: a wheel of lanterns, red packets that people hand out, and those that come at fixed hours. */
export const lanternFeastIds = { wheel: 1971, packets: 1972, hours: 1973 };
/** The drum between chests; the city's button names it. */
export const rouletteId = 28;
/** On its last day points count twice. */
export const rouletteDoubleId = 1974;
