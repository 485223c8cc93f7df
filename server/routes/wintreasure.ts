/** Fights for treasures. No door leads to them: whoever opens the caves from the gallery meets rivals as he asks for others. */
import { hourly } from '#content/tables/curves';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { TREASURE } from '#modes/training/ladders';
import { REFRESH_ID } from '#modes/treasure/records';
import { route } from '#net/route';
import { answerAdvert } from '#server/adverts';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair, spend } from '#server/bag';
import { filled, whole } from '#server/checks';
import { fightFor } from '#server/fight/fightFor';
import { privilegesOf } from '#server/privileges';
import { recovers, spendPoints } from '#server/recovery';
import { eachMorning, todayOf } from '#server/today';
import { deal } from '#server/trainingSeasons';
import type { World } from '#server/world';
import { costOfPurchases } from '#ui/common/steppedCost';

const { ITEM_DIAMOND, ITEM_GOLD, ITEM_WINTREASURE_TICKET } = itemIds;
const MINUTE = 60;

/** Parts of an hour of loot. */
const SPOILS = { won: 0.04, lost: 0.01 };

const shrines = () => Object.values(table.getAll('questTreasure') ?? {});
/**
 * Victories counted for a shrine: 0 without an entry, -1 once it has been emptied.
 */
const progressOf = ({ questTreasure }: PlayerDocument, id: number): number => questTreasure?.[id]?.[0] ?? 0;

// Both settings are functions, so the constants are looked up when asked for and not while the
// module loads. An interval constant of 1 gives 60.
recovers(REFRESH_ID, {
  interval: () => MINUTE * getConst('BT4TREASURE_CD_ADV', 1),
  most: () => getConst('BT4TREASURE_COUNT_ADV', 0),
});

// Clearing the shrines drops the victories and the -1 marks alike, so each can be filled and
// emptied again. Rivals and past fights are kept.
eachMorning('wintreasure', (document) => {
  if (document.questTreasure) document.questTreasure = {};
  if (document.adv?.wintreasure) document.adv.wintreasure = {};
});

/** Others than before. */
function meetRivals(document: PlayerDocument, world: World): void {
  const { enemy, history } = document.bt4Treasure ?? {};
  const dealt = Object.keys(deal(document, TREASURE, world.now(), world.chance, enemy));
  // Every rival starts as false, not yet beaten. The old ones are replaced, beaten or not, while
  // the history is carried over.
  document.bt4Treasure = { enemy: Object.fromEntries(dealt.map((uid) => [uid, false])), history };
}

answerAdvert('wintreasure', ({ document, player, world }) => {
  todayOf(player, document, world.now());
  const { cnt = 0 } = document.adv?.wintreasure ?? {};
  // An advert deals rivals without taking a point, so this daily count is its limit. Without the
  // constant the limit is 0 and each advert is refused.
  if (cnt >= getConst('BT4TREASURE_MAX_ADV', 0)) return { code: code.FAIL };
  document.adv = { ...document.adv, wintreasure: { cnt: cnt + 1 } };
  meetRivals(document, world);
  return {};
});

export default {
  [route.wintreasureRefresh]: answer({}, ({ document, world }) => {
    // A refusal is returned as it is, and the present rivals stay.
    const short = spendPoints(document, REFRESH_ID, 1, world.now());
    if (!short) meetRivals(document, world);
    return short ?? {};
  }),

  [route.wintreasureChanllenge]: answer({ uid: filled }, ({ payload: { uid }, player, document, world }) => {
    const now = world.now();
    const today = todayOf(player, document, now) as PlayerDocument['counter']['today'];
    const { enemy = {}, history } = document.bt4Treasure ?? {};
    // Only a uid dealt to this player and not yet beaten will do. Object.hasOwn keeps inherited
    // names such as "constructor" from passing as rivals.
    const rival = Object.hasOwn(enemy, uid) && !enemy[uid] && world.players.get(uid);
    if (!rival) return { code: code.FAIL };
    // The fight is worked out before anything is paid, so a refusal here uses up neither a free
    // fight nor a ticket.
    const fight = fightFor({ player }, { player: rival });
    if ('code' in fight) return fight;
    const { freeTimes = 0 } = today.battleForTreasure ?? {};
    // Free fights go first. With a limit of 3, freeTimes 0, 1 and 2 pass, and from 3 on each fight
    // takes a ticket, won or lost.
    if (freeTimes < getConst('BT4TREASURE_DAILY_TIMES', 0)) today.battleForTreasure = { freeTimes: freeTimes + 1 };
    else if (spend(document, [[ITEM_WINTREASURE_TICKET, 1]])) return { code: code.DONT_HAVE_GLADIATORCOUNT };
    const { battle, win } = fight;
    const entry = { uid, rid: now, ts: now, win };
    // A rival who wins stays false and can be challenged again; a beaten one is closed until
    // others are dealt.
    document.bt4Treasure = { enemy: { ...enemy, [uid]: win }, history: { ...history, [now]: entry } };
    if (win) {
      // One victory counts for all shrines at once, also for those without an entry. Emptied ones
      // keep their mark: -1 and 5 become -1 and 6.
      const counted = shrines().map(({ id }) => [id, progressOf(document, id)]);
      document.questTreasure = Object.fromEntries(counted.map(([id, won]) => [id, [won < 0 ? won : won + 1]]));
    }
    const share = win ? SPOILS.won : SPOILS.lost;
    // Rounded up, so small incomes still yield something: 30 gold an hour gives 2 for a victory
    // (1.2) and 1 for a defeat (0.3).
    const reward: ItemPair[] = [[ITEM_GOLD, Math.ceil(hourly(document.level).gold * share)]];
    grant(document, reward);
    return { battle, reward };
  }),

  [route.claimQuestTreasure]: answer({ id: whole }, ({ payload: { id }, document }) => {
    const shrine = shrines().find((row) => row.id === id);
    // The mark -1 is below the needed count too, so this one comparison refuses both a shrine not
    // yet full and one already emptied.
    if (!shrine || progressOf(document, id) < shrine.count) return { code: code.FAIL };
    document.questTreasure = { ...document.questTreasure, [id]: [-1] };
    const reward = shrine.fixedReward.map(([item, count]): ItemPair => [item, count]);
    grant(document, reward);
    return { reward };
  }),

  [route.wintreasureBuyChanllenge]: answer({ count: whole }, ({ payload: { count }, player, document, world }) => {
    const now = world.now();
    const today = todayOf(player, document, now) as PlayerDocument['counter']['today'];
    const { buyCount = 0 } = today.bt4Treasure ?? {};
    const most = privilegesOf(document, now)('bt4TreasureBuyTime') ?? 0;
    // A count below 1 must be stopped here, since a negative one would lower buyCount. With 3
    // bought and 5 allowed, 2 more pass and 3 do not.
    if (count < 1 || buyCount + count > most) return { code: code.ARENA_BUY_FAIL };
    const prices = getConst<number[]>('BT4TREASURE_COUNT_COST', []);
    // Prices go on from the tickets already bought today; buyCount rises only once this is paid.
    const short = spend(document, costOfPurchases(ITEM_DIAMOND, prices, buyCount)(count));
    if (short) return short;
    today.bt4Treasure = { buyCount: buyCount + count };
    grant(document, [[ITEM_WINTREASURE_TICKET, count]]);
    return {};
  }),
} satisfies Routes;
