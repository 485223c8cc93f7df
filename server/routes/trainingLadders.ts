/** Raids on the training ladders: fights, cards, boxes, and more fights for diamonds. */
import { hourly } from '#content/tables/curves';
import { trainingLadders } from '#content/tables/modes/trainingLadders';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { PRICE_EDITIONS } from '#framework/plat/editions';
import type { PlayerDocument } from '#framework/protocol';
import { LADDERS, type LadderKind, rowOf, seasonOf, stepsOf, TREASURE } from '#modes/training/ladders';
import { route } from '#net/route';
import { sameCards } from '#player/secondCards';
import { answer, type Call, type Routes } from '#server/answer';
import { grant, type ItemPair, spend } from '#server/bag';
import { filled, oneOf, whole } from '#server/checks';
import { fightFor } from '#server/fight/fightFor';
import { privilegesOf } from '#server/privileges';
import { todayOf } from '#server/today';
import { deal, mayClimb } from '#server/trainingSeasons';
import { type Player, stateOf } from '#server/world';
import { costOfPurchases } from '#ui/common/steppedCost';
import '#server/trainingLadders';

const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_GOLD, ITEM_HERO_EXP } = itemIds;

/**
 * Lets through only the kinds listed in LADDERS, so the handlers can use type as a key without
 * checking it again.
 */
const ladderKind = oneOf<LadderKind>(...LADDERS);

/** Parts of an hour of loot. */
const CARD = 0.04;
/**
 * Shares of an hour's gold: a lost raid still pays, but a quarter of what a won one does.
 */
const SPOILS = { won: 0.04, lost: 0.01 };

/** What lies on the table of whoever was beaten last: each card once, until the next raid. */
const tables = stateOf('spoils', (_player: Player) => new Map<LadderKind, { cards: ItemPair[]; turned: number }>());

/**
 * Removes the card from the list it is given, so callers that need the list afterwards pass a
 * copy. With three cards a chance of 0.7 picks index 2; an empty list gives an empty result.
 */
const takeOne = (cards: ItemPair[], chance: () => number): ItemPair[] =>
  cards.splice(Math.floor(chance() * cards.length), 1);

/** Whose line was lost before he could turn the free card finds it among what the next raid brings. */
function clearTable(player: Player, type: LadderKind, chance: () => number): ItemPair[] {
  const { cards, turned } = tables(player).get(type) ?? { cards: [], turned: 0 };
  // The table goes whatever its state, so cards that were left to be bought are gone with the next
  // raid.
  tables(player).delete(type);
  // One turned card means that the free one has been had, and then nothing more is due.
  return turned ? [] : takeOne(cards, chance);
}

/** In some editions the player turns one card, and what it shows is settled with the fight. */
const decidesSpoils = ({ connection }: Player): boolean =>
  PRICE_EDITIONS.some((edition) => edition === connection?.edition);

/**
 * Rounds up, so 1010 an hour at a share of 0.04 gives 41 and not 40.4.
 */
const gold = ({ level }: PlayerDocument, share: number): ItemPair => [ITEM_GOLD, Math.ceil(hourly(level).gold * share)];

const seasonIn = (document: PlayerDocument, type: LadderKind): number => seasonOf(document.training?.[type], type);

function cardsFor(document: PlayerDocument, type: LadderKind, chance: () => number): ItemPair[] {
  const { spoils, luck } = trainingLadders[type];
  // Only the first entry of the season's spoils is put on a card.
  const [[item, count]] = spoils(seasonIn(document, type));
  return [
    chance() < luck ? [item, count] : [ITEM_ARMOR_STUFF, 1],
    gold(document, CARD),
    [ITEM_HERO_EXP, Math.ceil(hourly(document.level).heroExp * CARD)],
  ];
}

const todayIn = ({ counter }: PlayerDocument, type: LadderKind) => {
  // Missing levels are created in the document itself, so the callers' changes to the returned
  // object are kept there.
  counter.today.training ??= {};
  counter.today.training[type] ??= {};
  return counter.today.training[type] as { battleNum?: number; buyNum?: number };
};

/** A free fight, or else a ticket. */
function payFight(document: PlayerDocument, type: LadderKind, now: number): { code: number } | undefined {
  const { freeTimes, useItemId } = rowOf(seasonIn(document, type), type);
  const free = freeTimes + (privilegesOf(document, now)(`traingFree_${type}`) ?? 0);
  const today = todayIn(document, type);
  const { battleNum = 0 } = today;
  // Only free fights are counted. With three of them, battleNum goes from 0 to 3 and then stays,
  // and each further fight takes a ticket.
  if (battleNum < free) today.battleNum = battleNum + 1;
  else if (spend(document, [[useItemId, 1]])) return { code: code.DONT_HAVE_GLADIATORCOUNT };
  return undefined;
}

/** Empties a box of the road. */
function claim(
  { document, payload: { type, id } }: Call<{ type: LadderKind; id: number }>,
  dict: 'freeCliamsDict' | 'privilegeCliamsDict',
) {
  const record = document.training?.[type];
  const step = stepsOf(seasonIn(document, type), type).find((row) => row.id === id);
  const things = dict === 'freeCliamsDict' ? step?.rewards : step?.fundRewards;
  // A box without contents is refused like an unknown one, so it is never marked as opened; having
  // exactly the victories asked for is enough.
  if (!record || !step || !things?.length || record.winNum < step.progress) return { code: code.FAIL };
  record[dict] ??= {};
  if (record[dict][id]) return { code: code.FAIL };
  // The mark under the step's id is what refuses a second claim; the free and the paid boxes have
  // separate dicts, so one does not close the other.
  record[dict][id] = 1;
  // Makes new pairs, so that the reward does not share its arrays with the rows of the table.
  const reward = things.map(([item, count]): ItemPair => [item, count]);
  grant(document, reward);
  return { reward };
}

export default {
  [route.trainingBattle]: answer({ type: ladderKind, userId: filled }, ({ payload, player, document, world }) => {
    const { type, userId } = payload;
    const now = world.now();
    // Comes before payFight, which reads and raises the counter of the day.
    todayOf(player, document, now);
    const record = document.training?.[type];
    // The rival must be one of those dealt to this player and not yet beaten; hasOwn keeps
    // inherited names from counting as rivals.
    const isDealt = !!record && Object.hasOwn(record.enemyDict, userId) && !record.enemyDict[userId].dead;
    // Looked up only after that check, because fetching a player can bring him into being.
    const rival = isDealt && world.players.get(userId);
    if (!rival || !mayClimb(document, type)) return { code: code.FAIL };
    // Runs before payment, so a fight that cannot take place costs neither a free fight nor a
    // ticket.
    const fight = fightFor({ player }, { player: rival });
    if ('code' in fight) return fight;
    const short = payFight(document, type, now);
    if (short) return short;
    const { chance } = world;
    // The old table is cleared before a new one is laid further down; the other way round, the new
    // cards would be deleted. This happens after a defeat too.
    const reward = [gold(document, fight.win ? SPOILS.won : SPOILS.lost), ...clearTable(player, type, chance)];
    const cards = fight.win ? cardsFor(document, type, chance) : [];
    // a boat has no table: its cargo comes at once
    if (type === TREASURE) reward.push(...takeOne([...cards], chance));
    grant(document, reward);
    // After a defeat the rival stays open to another raid, and winNum does not move.
    if (!fight.win) return { data: fight.battle, reward };
    record.enemyDict[userId].dead = 1;
    record.winNum++;
    const isSettled = type !== TREASURE && decidesSpoils(player);
    // The settled card is granted apart from reward and reported in selectRewardDict, so reward
    // holds only the loot.
    const robbed = isSettled ? takeOne([...cards], chance) : [];
    grant(document, robbed);
    // A turned of 0 marks the free card as still due, which clearTable looks at in the next raid.
    if (type !== TREASURE && !isSettled) tables(player).set(type, { cards: [...cards], turned: 0 });
    const showRewardDict = Object.fromEntries(
      cards.map((card, i) => [i, isSettled ? [card] : { fixedReward: [card] }]),
    );
    return { data: fight.battle, reward, showRewardDict, ...(isSettled && { selectRewardDict: { 0: robbed } }) };
  }),

  [route.trainingSelectReward]: answer({ type: ladderKind }, ({ payload: { type }, player, document, world }) => {
    const table = tables(player).get(type);
    // Refuses when there was no victory to lay a table, and when the last card has been taken.
    if (!table?.cards.length) return { code: code.FAIL };
    // The number of cards already turned selects the price of the next one; where there is no
    // entry the card is free.
    const price = rowOf(seasonIn(document, type), type).selectCost?.[table.turned] ?? [];
    const short = spend(document, price);
    if (short) return short as { code: number };
    // Draws from the stored list itself and not from a copy, so a card that was had cannot come up
    // again.
    const reward = takeOne(table.cards, world.chance);
    // Moves on to the next price, and also tells clearTable that no free card is owed.
    table.turned++;
    grant(document, reward);
    return { reward };
  }),

  [route.trainingRefresh]: answer({ type: ladderKind }, ({ payload: { type }, document, world }) => {
    const record = document.training?.[type];
    if (!record || !mayClimb(document, type)) return { code: code.FAIL };
    // The new rivals replace the old dict as a whole, with the old one handed to deal; winNum is
    // not touched.
    record.enemyDict = deal(document, type, world.now(), world.chance, record.enemyDict);
    return {};
  }),

  [route.trainingBuyTimes]: answer({ type: ladderKind, num: whole }, ({ payload, player, document, world }) => {
    const { type, num } = payload;
    const now = world.now();
    todayOf(player, document, now);
    const most = privilegesOf(document, now)(`traingTime_${type}`) ?? 0;
    if (num < 1 || num > most || !mayClimb(document, type)) return { code: code.FAIL };
    const { cost, useItemId } = rowOf(seasonIn(document, type), type);
    const today = todayIn(document, type);
    const { buyNum = 0 } = today;
    // Prices go on from what was bought earlier in the day. Two tickets after none cost 12 and 14,
    // so 26 in all, where those are the first two prices.
    const [[item, total]] = costOfPurchases(ITEM_DIAMOND, cost, buyNum)(num);
    const short = spend(document, [[item, total]]);
    if (short) return short as { code: number };
    // Raised only after payment, so a purchase that fails does not make the next one dearer.
    today.buyNum = buyNum + num;
    grant(document, [[useItemId, num]]);
    return {};
  }),

  [route.trainingClaimFree]: answer({ type: ladderKind, id: whole }, (call) => claim(call, 'freeCliamsDict')),

  [route.trainingClaimPrivilege]: answer({ type: ladderKind, id: whole }, (call) => {
    const { document, payload, world } = call;
    const { fund } = rowOf(seasonIn(document, payload.type), payload.type);
    const now = world.now();
    // A card with the same standing as the ladder's own will do, as long as it runs beyond this
    // moment; one that ends exactly now no longer counts.
    const isHeld = !!fund && sameCards(fund).some((card) => (document.card[card]?.endTime ?? 0) > now);
    // Only the card is checked here; claim still checks the victories and whether the box was
    // opened before.
    return isHeld ? claim(call, 'privilegeCliamsDict') : { code: code.FAIL };
  }),
} satisfies Routes;
