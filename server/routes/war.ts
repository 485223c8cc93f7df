/** What a player does in the camp war. */
import { StateEnum, stateAt } from '#activity/model/activityTimes';
import type { ActivityRecord } from '#activity/records';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { sum } from '#framework/helpers/lists';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { OneSecond } from '#framework/time/serverTime';
import { type Place, TileType, type WarPushes } from '#modes/war/records';
import { campAt, hasWay, isAt, leastHealth, protectedUntil, tileAt } from '#modes/war/rules';
import { answerActivity, answerAlways } from '#server/activities';
import type { Call } from '#server/answer';
import { countOf, grant, type ItemPair, spend } from '#server/bag';
import { joinChannel } from '#server/channels';
import { type Check, either, fields, oneOf, optional, text, whole } from '#server/checks';
import { did } from '#server/deeds';
import { type FightResult, fightFor } from '#server/fight/fightFor';
import { isFeatureOpen } from '#server/opening';
import { privilegesOf } from '#server/privileges';
import { tell } from '#server/telling';
import { todayOf } from '#server/today';
import { INSPIRATION } from '#server/war/rivals';
import {
  beatDefender,
  beatGarrison,
  beginClash,
  canBeAttacked,
  defendersOf,
  garrisonAt,
  inspire,
  isReached,
  type Member,
  moveTo,
  ownState,
  placeOf,
  ranksOf,
  type War,
  waysFor,
} from '#server/war/war';
import {
  channelOf,
  healthOf,
  isTruce,
  lastWarOf,
  letGoOn,
  memberOf,
  partyOf,
  stateOfWar,
  tellNews,
  warOf,
  watch,
} from '#server/war/wars';
import { costOfPurchases } from '#ui/common/steppedCost';
import { addInCost, type Cost } from '#ui/costs/costLists';
import type { ItemCount } from '#ui/rows/items';

/**
 * The handlers below all register under this family; their last argument tells them apart.
 */
const FAMILY = 'battleField';
const { ITEM_BATTLEFIELD_BATTLE, ITEM_BATTLEFIELD_HP_POTION, ITEM_EXPLOIT } = itemIds;

/** Codes of replies. */
const NOTHING_TO_HEAL = 21_711;
const TOO_FAR = 21_712;
const CUT_OFF = 21_713;
const IS_FULL = 21_714;
const IS_FIGHTING = 21_715;
const IS_THERE = 21_716;
const HAS_CHANGED = 21_717;
const TRUCE = 21_718;
const IS_PROTECTED = 21_719;
const TOO_WEAK = 21_720;
const NO_LAST_STAND = 21_721;
const MOST_COURAGE = 21_722;
const NONE_FOR_SALE = 1403;

/** So long a fight is watched: nobody else disturbs who fights there. */
const WATCHED = 30 * OneSecond;
/**
 * Only the top list is cut at this length; a player's own rank is sent wherever he stands.
 */
const TOP = 20;

type Asked = Pick<Call, 'player' | 'document' | 'world'> & { row: { id: number }; activity: ActivityRecord };

/**
 * The record holds its begin and end in seconds, while the clock of the world counts in the unit
 * of OneSecond.
 */
const timesOf = ({ b = 0, e = 0 }: ActivityRecord): [number, number] => [b * OneSecond, e * OneSecond];

/**
 * While the activity runs the player gets his war through warOf, if the feature is open to him;
 * afterwards the last one he was in. Either is first brought up to the present by letGoOn, so
 * callers see no stale state. Undefined means that there is no war for him.
 */
function findWar({ player, document, world, row, activity }: Asked): War | undefined {
  const isRunning = stateAt(activity, world.now()).state === StateEnum.ACTIVE;
  const war = isRunning
    ? isFeatureOpen('battlefield', document) && warOf(world, player, row.id, ...timesOf(activity))
    : lastWarOf(world, player, row.id);
  return war ? letGoOn(world, war) : undefined;
}

/** For what only counts while it goes on. */
function takesPart<Args>(
  takes: Check<Args>,
  name: string,
  answer: (war: War, member: Member, args: Args, call: Call & Asked) => object,
): void {
  answerActivity(
    FAMILY,
    takes,
    (claim) => {
      const war = findWar(claim);
      // A war that has just ended is answered differently from none at all, so both cases must be
      // told apart here.
      if (!war || war.over) return { code: war ? HAS_CHANGED : code.FAIL };
      const call = claim as unknown as Call & Asked;
      const reply = answer(war, memberOf(war, claim.player), claim.payload.args, call);
      // Sent even when the act was refused, because findWar may have moved the war on before it.
      tellNews(claim.world, war);
      return { ...reply };
    },
    name,
  );
}

/**
 * Keeps the act as a literal type, so that only this one word passes the check.
 */
const ask = <const Act extends string>(act: Act) => ({ act: oneOf(act) });
const place = { row: whole, col: whole };
/**
 * Rows run from 1 to 13 and columns from 1 to 7: row 13 with column 7 is a tile, row 0 or column 8
 * is not. Handlers ask this before they look a tile up.
 */
const isTile = ({ row, col }: Place): boolean => row >= 1 && row <= 13 && col >= 1 && col <= 7;

answerAlways(
  FAMILY,
  fields({ ...ask('warQueryMap'), enterChannel: optional(oneOf(1)) }),
  (claim) => {
    const war = findWar(claim);
    if (!war) return { code: code.ACTIVITY_END };
    const { connection, world, player, payload } = claim;
    // Following is a wish of the client, and a war that is over has no more news to follow.
    if (payload.args.enterChannel && !war.over) {
      joinChannel(connection, channelOf(war));
      watch(world, war);
    }
    const { season, grade, map, over } = war;
    // The outcome is spread last and adds its fields only after the end; before that it is
    // undefined and adds nothing.
    return { season, grade, state: stateOfWar(war), map, mine: ownState(memberOf(war, player)), ...over };
  },
  'map',
);

answerAlways(
  FAMILY,
  either(oneOf('warQueryLog'), fields({ ...ask('warRanking'), grade: whole })),
  (claim) => {
    const war = findWar(claim);
    if (!war) return { code: code.ACTIVITY_END };
    // The log is asked for with a bare word and the ranking with an object, so the type of args
    // tells which it is.
    if (typeof claim.payload.args === 'string') return { logDict: war.log };
    // Merit can have a fraction and is shown rounded down: 12.7 becomes 12. Equal merits still get
    // different positions.
    const ranks = ranksOf(war).map(({ id, merit }, i) => ({ pos: i + 1, uid: id, val: Math.floor(merit) }));
    // Taken from the full list, so somebody at position 35 finds himself although the top ends at
    // 20. Without a rank the list is empty.
    const mine = ranks.filter(({ uid }) => uid === claim.document.userId);
    return { mine, top: ranks.slice(0, TOP) };
  },
  'news',
);

takesPart(fields({ ...ask('warQueryTile'), ...place }), 'tile', (war, _member, { row, col }, { world }) => {
  if (!isTile({ row, col })) return { code: code.FAIL };
  const { left, damage } = garrisonAt(war, { row, col });
  // A defender whose player is not in the world is left out. One without health for each hero gets
  // a dictionary made from his single value.
  const defenders = defendersOf(war, { row, col }).flatMap(({ id, heroes, health, attackTime }) => {
    const player = world.players.get(id);
    return player ? { uid: id, heroDict: heroes ?? healthOf(player, health), attackTime } : [];
  });
  return { tile: { defenders, monsterDict: left, damageDict: damage } };
});

// The checks go from the tile itself to the war around it, and the first that fails names the
// reason. Nothing is changed before all of them have passed.
takesPart(fields({ ...ask('warOccupy'), ...place }), 'move', (war, member, { row, col }, { world }) => {
  const goal = { row, col };
  if (!isTile(goal) || tileAt(goal).type !== TileType.FIELD) return { code: code.FAIL };
  if (isTruce(world)) return { code: TRUCE };
  if (campAt(war.map.mapDict, goal) !== member.camp) return { code: HAS_CHANGED };
  if (member.place && isAt(member.place, goal)) return { code: IS_THERE };
  // He needs an open way from where he stands now, through the ways that his camp has.
  if (!hasWay(waysFor(war, member.camp), placeOf(member), goal)) return { code: CUT_OFF };
  // A tile without defendNum has room for nobody.
  if (defendersOf(war, goal).length >= (tileAt(goal).defendNum ?? 0)) return { code: IS_FULL };
  moveTo(war, member, goal);
  return {};
});

// Fights

const countsOf = (document: PlayerDocument) => {
  // Made on first use and returned as the live object, so writing to it writes to the document.
  // The handlers for fights and purchases call todayOf before they get here.
  document.counter.today.war ??= {};
  return document.counter.today.war;
};

/**
 * Free fights go first, then the item. With 3 free ones, battleTimes climbs to 3 and stays there,
 * while the fourth fight costs an item.
 */
function takeFight(document: PlayerDocument): { code: number } | undefined {
  const today = countsOf(document);
  const { battleTimes = 0 } = today;
  if (battleTimes < getConst('WAR_FREE_COUNT', 0)) today.battleTimes = battleTimes + 1;
  else if (spend(document, [[ITEM_BATTLEFIELD_BATTLE, 1]])) return { code: code.DONT_HAVE_GLADIATORCOUNT };
  return undefined;
}

/**
 * Asks what takeFight would do without taking anything. Keep both in step: the battle handler asks
 * here before the fight and pays only after it.
 */
const hasFight = (document: PlayerDocument): boolean =>
  (countsOf(document).battleTimes ?? 0) < getConst('WAR_FREE_COUNT', 0) ||
  countOf(document, ITEM_BATTLEFIELD_BATTLE) > 0;

/**
 * Returns the reason as a code, or code.OK, which has to be 0 since the caller goes on only when
 * the result is falsy. The order of the checks decides which reason is told when several hold.
 */
function refuseFight(war: War, member: Member, goal: Place, { player, document, world }: Call): number {
  const isYoung = tileAt(goal).protect && world.now() < protectedUntil(war.begin);
  // Only the keys of healthOf matter here. A hero without an entry in the member's own dictionary
  // counts as 100.
  const own = Object.keys(healthOf(player, 0)).map((cid) => member.heroes?.[cid] ?? 100);
  if (isTruce(world)) return TRUCE;
  if (!canBeAttacked(war, member.camp, goal)) return HAS_CHANGED;
  if (!isReached(member, goal)) return TOO_FAR;
  if (isYoung) return IS_PROTECTED;
  // One hero below the least health is enough to refuse the whole party.
  if (own.some((health) => health < leastHealth())) return TOO_WEAK;
  return hasFight(document) ? code.OK : code.DONT_HAVE_GLADIATORCOUNT;
}

/**
 * Healths of 80, 40 and 0 give 40. The divisor is at least 1, so an empty record gives 0 and not
 * NaN.
 */
const average = (health: Readonly<Record<string, number>>): number =>
  sum(Object.values(health)) / Math.max(1, Object.keys(health).length);

function fightPlayer(war: War, member: Member, rival: Member, { player, world }: Call) {
  const other = world.players.get(rival.id);
  // The rival is in the war but not in the world, so there is no party to build for him.
  if (!other) return { code: HAS_CHANGED };
  const now = world.now();
  const fight = fightFor(partyOf(war, member, player, now), partyOf(war, rival, other, now));
  // A fight that could not be held leaves here, before anything is written to the rival.
  if ('code' in fight) return fight;
  // Starts the time during which the battle handler turns away further attacks on him.
  rival.attackTime = now;
  // A member with health for each hero keeps it so, and heroes who did not fight keep theirs. One
  // with a single value gets the average of what is left.
  if (rival.heroes) Object.assign(rival.heroes, fight.left.defend);
  else rival.health = average(fight.left.defend);
  if (fight.win) beatDefender(war, member, rival, now);
  if (!rival.heroes) return fight;
  // Sent after beatDefender, so that the state he receives already includes his defeat.
  tell(other, { warBfMine: ownState(rival) } satisfies Partial<WarPushes>);
  return fight;
}

function fightGarrison(war: War, member: Member, goal: Place, { player, world }: Call) {
  const now = world.now();
  const { army = 0, worldPropId = 0 } = tileAt(goal);
  // What earlier attackers left standing is what this one meets, so a garrison can be worn down
  // over several fights.
  const garrison = garrisonAt(war, goal);
  const enemy = {
    armies: [army],
    world: [worldPropId, war.map.monsterLevel] as [number, number],
    left: garrison.left,
  };
  const fight = fightFor(partyOf(war, member, player, now), enemy);
  if ('code' in fight) return fight;
  garrison.left = fight.left.defend;
  // Damage adds up for each member over his fights: 30 and then 50 make 80. It is noted before
  // beatGarrison runs, so the last blow is included.
  garrison.damage[member.id] ??= { damage: 0, camp: member.camp };
  garrison.damage[member.id].damage += fight.damage;
  if (fight.win) beatGarrison(war, member, goal, now);
  return fight;
}

/**
 * Against a player the gifts come from a constant and are counted twice for a win, so 5 become 10.
 * Against a garrison the tile gives joinReward for coming, and its reward on top for a win.
 */
function spoilsOf({ win }: FightResult, goal: Place, isPlayer: boolean): ItemPair[] {
  const { reward = [], joinReward = [] } = tileAt(goal);
  const gifts = isPlayer ? getConst<ItemCount[]>('WAR_FIGHT_REWARD', []) : joinReward;
  const spoils: Cost[] = [];
  addInCost(spoils, gifts);
  // whoever beats somebody earns as much again
  if (win) addInCost(spoils, isPlayer ? gifts : reward);
  return spoils;
}

takesPart(fields({ ...ask('warBattle'), ...place, tarUid: optional(text) }), 'fight', (war, member, args, call) => {
  const { row, col, tarUid } = args;
  const goal = { row, col };
  const { document, world } = call;
  if (!isTile(goal)) return { code: code.FAIL };
  // Must come before refuseFight, which reads today's count of fights.
  todayOf(call.player, document, world.now());
  const refused = refuseFight(war, member, goal, call);
  if (refused) return { code: refused };
  const defenders = defendersOf(war, goal);
  const rival = defenders.find(({ id }) => id === tarUid);
  // A named target must still defend the tile. Without a name the attack is meant for the
  // garrison, which can be fought only while nobody defends.
  if (tarUid ? !rival : defenders.length) return { code: HAS_CHANGED };
  // If he was attacked 10 seconds ago this refuses; after the full 30 he can be attacked again.
  if (rival && world.now() - (rival.attackTime ?? 0) < WATCHED) return { code: IS_FIGHTING };
  const fight = rival ? fightPlayer(war, member, rival, call) : fightGarrison(war, member, goal, call);
  if ('code' in fight) return fight;
  // Paid only once the fight has taken place, so one that was refused or could not be held costs
  // nothing.
  takeFight(document);
  beginClash(war, { place: goal, camp: member.camp, until: world.now() + WATCHED });
  // The attackers' remaining health is laid over the old, and heroes who were not in the fight
  // keep what they had.
  member.heroes = { ...member.heroes, ...fight.left.attack };
  // Only a defeat moves him, and moveTo then gets no goal. A winner stays where he stood and
  // enters the tile by asking for warOccupy.
  if (!fight.win) moveTo(war, member);
  const reward = spoilsOf(fight, goal, !!rival);
  // Merit grows by the exploits alone: a reward of 5 exploits and 2 of something else adds 5.
  member.merit += sum(reward.map(([id, count]) => (id === ITEM_EXPLOIT ? count : 0)));
  grant(document, reward);
  did(document, 'war');
  return { data: fight.battle, reward };
});

// Purchases, healing, courage

type Prices = [item: number, prices: number[]];

/**
 * The number already bought tells costOfPurchases at which step of the prices to begin. The result
 * is undefined when paid, otherwise the reply to send back.
 */
const payFor = (document: PlayerDocument, key: string, bought: number, count: number): object | undefined => {
  const [item, prices] = getConst<Prices>(key, [itemIds.ITEM_DIAMOND, []]);
  return spend(document, [costOfPurchases(item, prices, bought)(count)[0]]);
};

/** Prices grow with what he has bought today. */
function buy(
  { document, world }: Call,
  {
    count,
    cost,
    privilege,
    counter,
  }: { count: number; cost: string; privilege: string; counter: 'buyTimes' | 'recoverBuyTimes' },
  thing: number,
): object {
  const today = countsOf(document);
  const bought = today[counter] ?? 0;
  // What is left for today: an allowance of 5 with 3 bought leaves 2, so asking for 3 is refused
  // as a whole. An unknown privilege allows nothing.
  const most = (privilegesOf(document, world.now())(privilege) ?? 0) - bought;
  if (count < 1) return { code: code.FAIL };
  if (count > most) return { code: NONE_FOR_SALE };
  const short = payFor(document, cost, bought, count);
  if (short) return short;
  // Counted only after payment, since this number sets both the next price and what may still be
  // bought.
  today[counter] = bought + count;
  grant(document, [[thing, count]]);
  return {};
}

takesPart(fields({ ...ask('warBuyTimes'), num: whole }), 'buy fights', (_war, _member, { num }, call) => {
  // Has to run before buy, which reads and raises today's counters.
  todayOf(call.player, call.document, call.world.now());
  const what = { count: num, cost: 'WAR_BUY_COST', privilege: 'warBuy', counter: 'buyTimes' } as const;
  return buy(call, what, ITEM_BATTLEFIELD_BATTLE);
});

takesPart(fields({ ...ask('warBuyRecover'), count: whole }), 'buy potions', (_war, _member, { count }, call) => {
  // Potions have a counter of their own, so buying fights does not make them dearer.
  todayOf(call.player, call.document, call.world.now());
  const privilege = 'battlefieldHpPotionBuyCountAdd';
  const what = { count, cost: 'WAR_RECOVERY_COST', privilege, counter: 'recoverBuyTimes' } as const;
  return buy(call, what, ITEM_BATTLEFIELD_HP_POTION);
});

/** Some come with the war, and go with it: these first. */
function takePotion(document: PlayerDocument, activity: ActivityRecord): object | undefined {
  // Potions given with the war are counted in the activity's record and not in the bag.
  const record = (activity.record ?? {}) as { inveTimes?: Record<string, number> };
  const given = record.inveTimes?.[ITEM_BATTLEFIELD_HP_POTION] ?? 0;
  if (!given) return spend(document, [[ITEM_BATTLEFIELD_HP_POTION, 1]]);
  // With 2 given, 1 remains and the bag is untouched. The record is replaced by a new object, and
  // its other fields are carried over.
  activity.record = { ...record, inveTimes: { ...record.inveTimes, [ITEM_BATTLEFIELD_HP_POTION]: given - 1 } };
  return undefined;
}

takesPart(oneOf('warRecover'), 'heal', (_war, member, _args, { document, activity }) => {
  // An empty or missing dictionary passes this test too, so a party without a scratch does not
  // waste a potion.
  if (Object.values(member.heroes ?? {}).every((health) => health >= 100)) return { code: NOTHING_TO_HEAL };
  const short = takePotion(document, activity);
  if (short) return short;
  // One potion heals everybody at once, as a hero without an entry counts as whole.
  member.heroes = {};
  return {};
});

// Courage belongs to the camp: one member pays, and the state changed is that of his whole side.
takesPart(oneOf('warInspire'), 'inspire', (war, { camp }, _args, { document, world }) => {
  const now = world.now();
  const { revenge, inspireNum = 0, inspireTime = 0 } = war.map.campDict[camp];
  // Courage whose time has run out counts as 0, so the price starts again from its first step.
  const held = now < inspireTime ? inspireNum : 0;
  if (!revenge) return { code: NO_LAST_STAND };
  if (held >= getConst('WAR_INSPIRE_MAX', 20)) return { code: MOST_COURAGE };
  // The courage still held stands in for the number bought: with 4 held, the fifth step is paid.
  const short = payFor(document, 'WAR_INSPIRE_COST', held, 1);
  if (short) return short;
  inspire(war, camp, now, INSPIRATION);
  return {};
});
