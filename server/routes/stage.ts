/** The stage ladder: fights with its bosses, what they leave, and the loot that gathers meanwhile. */

import type {} from '#city/merchant/offers';
import { LINE_PATHS, type StageLine } from '#city/stage/lines';
import { mayPass } from '#city/stage/quickChallenge';
import type {} from '#city/stage/requests';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { exact } from '#framework/helpers/numbers';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneHour } from '#framework/time/serverTime';
import { route } from '#net/route';
import type { StageRow } from '#player/records/stages';
import type {} from '#progress/guide/rows';
import { boast } from '#server/announcements';
import { answer, type Routes } from '#server/answer';
import { countOf, grant, type ItemPair, spend } from '#server/bag';
import { catchHeroes } from '#server/captives';
import { either, flag, number, oneOf, optional, text, whole } from '#server/checks';
import { did } from '#server/deeds';
import { fightFor } from '#server/fight/fightFor';
import { findGlobally, tellGlobally, weakestWinner } from '#server/globalInfo';
import { findOffers } from '#server/offers';
import { privilegesOf } from '#server/privileges';
import { powersOf } from '#server/rating';
import { formationRecord } from '#server/records';
import { todayOf } from '#server/today';
import { type Player, stateOf } from '#server/world';
import { addInCost } from '#ui/costs/costLists';
import type { ItemCount } from '#ui/rows/items';

/**
 * Lets through only 1 and 2, so that the handlers can use the value as a key of LINE_PATHS
 * unchecked.
 */
const line = oneOf<StageLine>(1, 2);

/** hours of loot in a fast run */
const FAST_HOURS = 2;
/** diamonds that each stage adds to the pot */
const POT = 2;
/**
 * From this level on, gathered loot counts the second line as well as the first.
 */
const TWO_TEAMS = 45;

/** Won, and not paid for: the player is watching the fight. */
const victories = stateOf('stageVictories', (_player: Player) => new Set<StageLine>());

/**
 * Gives null for an id that has no row, which callers use to notice the end of the ladder.
 */
const stageAt = (type: StageLine, id: number): StageRow | null => table.getFromGroup('stage', type, id, null);

/** The next one to fight; nothing when the player waits before the next county, or has won them all. */
function nextStage(document: PlayerDocument, type: StageLine): StageRow | null {
  const { stageId, isPassLast } = document[LINE_PATHS[type]];
  return isPassLast ? null : stageAt(type, stageId);
}

/** Beaten bosses bring the merchant, who stays for a while. */
const MERCHANT_STAYS = 2 * OneHour;
/** Stages from which on he travels with another guard. */
const GUARDS = [41, 151];

function callMerchant(document: PlayerDocument, { id, bossType }: StageRow, now: number): void {
  // A merchant who is still here is left alone: a further victory neither prolongs his stay nor
  // changes his stage.
  if (bossType === 1 || document.hideShop.lifeTs > now) return;
  // The guard's number is how many limits the stage has reached: stage 40 gives 0, stage 41 gives
  // 1 and stage 151 gives 2.
  document.hideShop = { lifeTs: now + MERCHANT_STAYS, st: id, bidx: GUARDS.filter((first) => id >= first).length };
}

/** The player stands one stage further, or at the end of the county. */
function advance(document: PlayerDocument, stage: StageRow, now: number): void {
  callMerchant(document, stage, now);
  const progress = document[LINE_PATHS[stage.type]];
  const next = stageAt(stage.type, stage.id + 1);
  // At the end of a county, or of the ladder, stageId stays on the beaten stage and only the flag
  // changes. If stage 40 closes its county, the player remains at 40 with isPassLast set until
  // passLastStage moves him to 41.
  if (next?.county === stage.county) progress.stageId = next.id;
  else progress.isPassLast = true;
  // Both lines fill the one pot, which is kept with the first line.
  document.stage.stageDiamondCount = (document.stage.stageDiamondCount ?? 0) + POT;
  did(document, 'stage');
}

/**
 * Makes new pairs, so that later changes to a reward cannot reach the table row it came from.
 */
const paid = (items: readonly ItemCount[]): ItemPair[] => items.map(([id, count]) => [id, count]);

/** What some hours bring where the player stands, with what his privileges add. */
function lootOf(document: PlayerDocument, hours: number, now: number): ItemPair[] {
  const privilege = privilegesOf(document, now);
  const plus = new Map<number, string>([
    [itemIds.ITEM_GOLD, 'stageCoinPlus'],
    [itemIds.ITEM_HERO_EXP, 'stageHeroPlus'],
    [itemIds.ITEM_USER_EXP, 'stageExpPlus'],
  ]);
  const lines: StageLine[] = document.level >= TWO_TEAMS ? [1, 2] : [1];
  const hourly: ItemPair[] = [];
  // Reads the stage where the player stands, beaten or not, so loot goes on at the end of a
  // county. Both lines are gathered in the same list.
  for (const type of lines) addInCost(hourly, stageAt(type, document[LINE_PATHS[type]].stageId)?.fixedReward);
  return hourly.flatMap(([id, count]): ItemPair[] => {
    // 100 an hour for 1.5 hours with a bonus of 0.2 gives 180. The product is put through exact
    // before rounding down, because 100 * 0.29 comes out as 28.999999999999996 and would lose a
    // whole piece.
    const total = Math.floor(exact(count * hours * (1 + (privilege(plus.get(id) ?? '') ?? 0))));
    // Items that do not reach one whole piece drop out, so short spans can give an empty list.
    return total > 0 ? [[id, total]] : [];
  });
}

/** Whom the heroes catch meanwhile, and who has something to offer. */
const findOnTheWay = (...fought: Parameters<typeof catchHeroes>) => ({
  ...catchHeroes(...fought),
  ...findOffers(...fought),
});

/** For how long loot gathers while nobody looks. */
function longest(document: PlayerDocument, now: number): number {
  const pairs = privilegesOf(document, now)<[number, number][]>('offlineReward') ?? [];
  // Each pair is multiplied into seconds and the sum turned into milliseconds: [[3600, 10]] gives
  // 36,000,000, ten hours. Pairs with a part that is not positive add nothing.
  return 1000 * pairs.reduce((sum, [a, b]) => (a > 0 && b > 0 ? sum + a * b : sum), 0);
}

/** Who else has won here with the least. */
tellGlobally('stage', (world, path, asker) => {
  const armies = stageAt(1, Number(path))?.Army ?? [0];
  // A player counts as a winner here once his stageId is beyond the stage asked about.
  return weakestWinner(world, asker, armies, ({ document }) => document.stage.stageId > Number(path));
});

/** A step of the tutorial sets this army in the place of the boss. */
function isInStory(army: number): boolean {
  const steps = Object.values(table.getAllGroup('guide') ?? {}).flatMap((group) => Object.values(group));
  const actions = steps.flatMap(({ preAction, doneAction }) => [preAction, doneAction]);
  // Looks through the actions before and after every step of every guide group; steps without an
  // action are passed over.
  return actions.some((action) => action?.[0] === 'toGuideAdvBattle' && action[1] === army);
}

export default {
  [route.farmBoss]: answer({ type: line, aid: optional(number) }, ({ payload, player, document }) => {
    const { type, aid } = payload;
    const stage = nextStage(document, type);
    if (!stage) return { code: code.FAIL };
    if (document.level < (stage.openLv ?? 0)) return { code: code.FAIL };
    // The army comes from the client, so it is accepted only if the guide names it. Otherwise a
    // player could pick a weak one and claim the boss's reward.
    if (aid && !isInStory(aid)) return { code: code.FAIL };
    const armies = aid ? [aid] : stage.Army;
    const fight = fightFor({ player, both: armies.length > 1 }, { armies });
    // A fight that could not take place is answered with its own code, and neither counts as a
    // deed nor touches an earlier victory.
    if ('code' in fight) return fight;
    did(document, 'fight');
    // Nothing is paid yet; claimFarmReward does that. Winning twice before claiming still leaves
    // one victory, and a defeat takes back one not yet claimed.
    if (fight.win) victories(player).add(type);
    else victories(player).delete(type);
    return { data: fight.battle };
  }),

  [route.claimFarmReward]: answer({ type: line, boss: flag }, ({ payload, player, document, world }) => {
    const { type, boss } = payload;
    if (boss) {
      const stage = nextStage(document, type);
      // delete both checks and uses up the victory, so a repeated claim finds nothing and is
      // refused.
      if (!stage || !victories(player).delete(type)) return { code: code.CANT_CLAIM };
      const reward = paid(stage.bossReward);
      advance(document, stage, world.now());
      // nextStage gives nothing while the flag is set, so finding it set here means that this very
      // victory closed the county.
      if (type === 1 && document.stage.isPassLast) boast(world, document, 'BroadStage', stage.id);
      grant(document, reward);
      return { reward };
    }
    const now = world.now();
    // Without an earlier claim no time counts, and a clock that was set back gives 0 rather than a
    // negative span.
    const passed = document.claimLootTs ? Math.max(0, now - document.claimLootTs) : 0;
    const paidTime = Math.min(passed, longest(document, now));
    const hours = paidTime / OneHour;
    const reward = lootOf(document, hours, now);
    // The time of the last claim is left as it is, so early requests lose nothing. At 10 an hour,
    // three minutes bring nothing, but after six there is one piece.
    if (!reward.length) return { reward, farmTime: 0 };
    // Set to the present, not to the end of the paid time, so hours beyond the longest span are
    // gone.
    document.claimLootTs = now;
    did(document, 'idleLoot');
    grant(document, reward);
    return { reward, farmTime: Math.floor(paidTime / 1000), ...findOnTheWay(player, document, hours, now) };
  }),

  [route.passLastStage]: answer({ type: line }, ({ payload: { type }, document }) => {
    const progress = document[LINE_PATHS[type]];
    const next = stageAt(type, progress.stageId + 1);
    // Moving on needs all three: the county is finished, another stage follows, and the player's
    // level opens it. A stage without openLv is open to everyone.
    if (!progress.isPassLast || !next || document.level < (next.openLv ?? 0)) return { code: code.FAIL };
    progress.stageId = next.id;
    progress.isPassLast = false;
    return {};
  }),

  [route.farmBossFast]: answer({ type: line }, ({ payload: { type }, player, document, world }) => {
    const stage = nextStage(document, type);
    const { mainPower, power10 } = powersOf(formationRecord(player));
    // Each line is judged by its own power. This comparison stands in for the fight, so no victory
    // is needed or used up.
    const power = type === 2 ? power10 : mainPower;
    if (!stage || !mayPass(type, stage.id, power)) return { code: code.FAIL };
    const reward = paid(stage.bossReward);
    advance(document, stage, world.now());
    grant(document, reward);
    return { reward };
  }),

  [route.moppingUp]: answer({}, ({ player, document, world }) => {
    const now = world.now();
    const privilege = privilegesOf(document, now);
    const today = todayOf(player, document, now);
    const { moppingFree = 0, moppingCost = 0 } = today;
    // Free runs go first; the bought ones have their own counter and limit.
    if (moppingFree < (privilege('moppingFree') ?? 0)) today.moppingFree = moppingFree + 1;
    else {
      if (moppingCost >= (privilege('moppingBuy') ?? 0)) return { code: code.TIMES_USED_UP };
      const prices = getConst<number[]>('MOPPING_COST', []);
      // One item pays for a run if the player has any, otherwise diamonds do. With prices of 50
      // and 100, the first bought run costs 50, the second 100 and all later ones 100 too. Runs
      // paid with the item also move the price on.
      const price: ItemPair = countOf(document, itemIds.ITEM_MOPPINGUP)
        ? [itemIds.ITEM_MOPPINGUP, 1]
        : [itemIds.ITEM_DIAMOND, prices[Math.min(moppingCost, prices.length - 1)]];
      const short = spend(document, [price]);
      // Returned before the counter rises, so a player who cannot pay does not lose one of the
      // day's runs.
      if (short) return short;
      today.moppingCost = moppingCost + 1;
    }
    // Always two hours' worth, and claimLootTs is not touched, so the gathered loot goes on as
    // before.
    const reward = lootOf(document, FAST_HOURS, now);
    did(document, 'fastLoot');
    grant(document, reward);
    return { reward, ...findOnTheWay(player, document, FAST_HOURS, now) };
  }),

  [route.claimStageAward]: answer({ type: line, id: whole }, ({ payload: { type, id }, document }) => {
    const award = table.getFromGroup('stageAward', type, id, null);
    const progress = document[LINE_PATHS[type]];
    // At stage 12 the player has passed 11 stages, or 12 if that one closed the county and is
    // beaten.
    const passed = progress.isPassLast ? progress.stageId : progress.stageId - 1;
    if (!award || id > passed || progress.stageClaimed[id]) return { code: code.CANT_CLAIM };
    progress.stageClaimed[id] = true;
    const reward = paid(award.Reward);
    grant(document, reward);
    return { reward };
  }),

  [route.claimCountStageDiamond]: answer({}, ({ document }) => {
    const count = document.stage.stageDiamondCount ?? 0;
    // Below the needed VIP level the pot is not emptied; it keeps growing and can be claimed
    // later.
    if (!count || document.vip < getConst('STAGE_DIAMOND_NEED_VIP', 1)) return { code: code.CANT_CLAIM };
    // Emptied after count was read: 15 stages won leave 30 diamonds, paid once.
    document.stage.stageDiamondCount = 0;
    const reward: ItemPair[] = [[itemIds.ITEM_DIAMOND, count]];
    grant(document, reward);
    return { reward };
  }),

  [route.queryGlobalInfo]: answer(
    { type: text, path: optional(either(whole, text)) },
    ({ payload, world, player }) => ({
      result: findGlobally(payload.type, world, String(payload.path), player),
    }),
  ),
} satisfies Routes;
