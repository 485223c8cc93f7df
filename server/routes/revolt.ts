/** The world boss: his life, the fights with him, and what they bring. */
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { OpenKey } from '#framework/def/openKeys';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { OneSecond } from '#framework/time/serverTime';
import { BATTLE_COUNT, spoilsOf } from '#modes/revolt/records';
import { route } from '#net/route';
import { announce } from '#server/announcements';
import { answer, type Call, type Routes } from '#server/answer';
import { grant, type ItemPair, spend } from '#server/bag';
import { oneOf, whole } from '#server/checks';
import { did } from '#server/deeds';
import { fightCheered } from '#server/fight/cheeredFight';
import { isFeatureOpen } from '#server/opening';
import { privilegesOf } from '#server/privileges';
import { recover, spendPoints } from '#server/recovery';
import { bossIn, realmOf, strike, strikeInSight } from '#server/revolt/beasts';
import { countDeeds, waitingIn } from '#server/revolt/rewards';
import { expectedBlow, rateFor, type Standing } from '#server/revolt/rounds';
import { strengthOf } from '#server/strength';
import { showLater } from '#server/telling';
import { todayOf } from '#server/today';
import { later } from '#server/town/clock';
import { costOfPurchases } from '#ui/common/steppedCost';
import type { ItemCount } from '#ui/rows/items';

/** A fight is watched for so long. */
const SEEN_BY_THEN = 30 * OneSecond;

/**
 * A call whose player surely has a standing in the round. `revolt` is the same object as
 * `document.revolt`, so what a handler writes to it is written to the document.
 */
type Hunt<Payload> = Call<Payload> & { revolt: Standing };

/** The round that runs now. */
function inRound<Payload, Fields extends Record<string, unknown>>(run: (call: Hunt<Payload>) => Fields) {
  return (call: Call<Payload>): Fields | { code: number } => {
    const { player, document, world } = call;
    // Has to run before `document.revolt` is read, so that the handler gets the standing as it is
    // after the changes that the day or a new round brings.
    todayOf(player, document, world.now());
    return document.revolt ? run({ ...call, revolt: document.revolt }) : { code: code.FAIL };
  };
}

/** Fights and rewards end with the fighting. */
const whileFought = <Payload, Fields extends Record<string, unknown>>(run: (call: Hunt<Payload>) => Fields) =>
  inRound<Payload, Fields | { code: number }>((call) =>
    realmOf(call.world, call.document.zoneId).round.isFought ? run(call) : { code: code.ACTIVITY_END },
  );

function pay(call: Call<unknown>, rewards: readonly (readonly ItemCount[])[]): { reward: ItemPair[] } {
  // Rewards are joined but not merged: two rows that give the same thing leave two pairs. Each
  // pair is built anew, so the readonly rows of the tables are not handed on.
  const reward = rewards.flat().map(([id, count]): ItemPair => [id, count]);
  grant(call.document, reward);
  return showLater(call, { reward });
}

/** The one that he names, or all that wait. */
function claim(call: Hunt<{ id?: number }>, kind: 'harm' | 'kills') {
  const { document, world, revolt, payload } = call;
  const { id } = payload;
  // Without an id each row is compared with itself and stays. If rows 2 and 5 wait, id 2 leaves
  // the first, and no id leaves both, which is how the route for all of them uses the same code.
  const rows = waitingIn(world, document)[kind].filter((row) => row.id === (id ?? row.id));
  if (!rows.length) return { code: code.CANT_CLAIM };
  // Damage and kills keep their marks in separate records, since the same row id can occur in
  // both. Marks are set before anything is paid, so a second claim finds no row waiting and gets
  // CANT_CLAIM.
  const claims = kind === 'harm' ? revolt.claimed : revolt.join;
  for (const row of rows) claims[row.id] = 1;
  return pay(
    call,
    rows.map(({ reward }) => reward),
  );
}

export default {
  [route.queryBoss]: answer(
    { type: oneOf('boss') },
    inRound(({ document, world, revolt: { join, claimed, damage } }) => {
      countDeeds(world, document);
      strikeInSight(world, document.zoneId);
      // The boss is read after both calls above, so the life in the answer already contains
      // whatever they changed.
      return { ...bossIn(world, document.zoneId), rate: rateFor(document), join, claimed, damage };
    }),
  ),

  /** One fight is shown, and counts for each attempt. */
  [route.fightBoss]: answer(
    { revoltTimes: whole },
    whileFought((call) => {
      const { payload, player, document, world, revolt } = call;
      const { revoltTimes: times } = payload;
      const { zoneId, userId, nickName = '', level } = document;
      // Several attempts at once need the level; below it there is one at a time. Zero or fewer
      // must be refused too, because `times - 1` below would then turn the damage of the others
      // negative.
      const most = level >= getConst('REVOLE_BATTLES_LEVEL', 80) ? getConst('REVOLE_BATTLES_MAX_COUNT', 5) : 1;
      if (!isFeatureOpen(OpenKey.Revolt, document) || times < 1 || times > most) return { code: code.FAIL };
      const { boss, season } = bossIn(world, zoneId);
      if (!boss.hp) return { code: code.WORLDBOSS_ISDEAD };
      const now = world.now();
      // `recover` first adds what has come back by now and returns the count. Nothing is spent
      // yet: if the fight itself is refused below, its code is returned and the attempts are kept.
      if (recover(document, BATTLE_COUNT, now) < times) return { code: code.TIMES_USED_UP };
      const row = table.getFromGroup('revolt', season, boss.id);
      const goal = expectedBlow(zoneId, strengthOf(player).mainPower);
      const fight = fightCheered(player, row.Army, { hp: boss.hp, hpMax: boss.maxHp }, goal);
      if ('code' in fight) return fight;
      spendPoints(document, BATTLE_COUNT, times, now);
      // he would have done more if there had been more to take
      const others = fight.damage < boss.hp ? fight.damage : Math.max(fight.damage, Math.round(goal));
      // Say 100 life is left and the goal is 400. If the shown fight does 100, the others count
      // 400 each, and five attempts make 100 + 4 * 400 = 1700. If it does only 60, the beast
      // survived it, and five make 300.
      const damage = fight.damage + (times - 1) * others;
      // Set by the first fight and kept by `??=`, so later fights of the same standing do not
      // change it.
      revolt.rate ??= rateFor(document);
      revolt.fights += times;
      revolt.damage += damage;
      // The whole damage goes to the realm at once, and the answer says whether the beast fell.
      // The deeds are counted afterwards, so that what this fight has just reached can be claimed
      // right away.
      const isTaken = strike(world, zoneId, userId, nickName, damage);
      countDeeds(world, document);
      did(document, 'fight', times);
      did(document, 'revolt', times);
      // Waits until the player has watched the fight, or the announcement would give away how it
      // ends.
      if (isTaken) later(world, SEEN_BY_THEN, () => announce(world, zoneId, ['BroadRevoltFallen', nickName, boss.id]));
      // `row` was looked up before the strike, so the spoils belong to the beast that was fought
      // even if the next one already stands there.
      return { battle: fight.battle, damage, isTaken, ...pay(call, [spoilsOf(row, times, isTaken)]) };
    }),
  ),

  [route.claimRevoltReward]: answer(
    { id: whole },
    whileFought((call) => claim(call, 'harm')),
  ),
  [route.claimRevoltRewardAll]: answer(
    {},
    whileFought((call) => claim(call, 'harm')),
  ),
  [route.claimJoinReward]: answer(
    { id: whole },
    whileFought((call) => claim(call, 'kills')),
  ),

  /** Also while the results are shown. */
  [route.claimQuestRevolt]: answer(
    { id: whole },
    inRound((call) => {
      const { id } = call.payload;
      const { questRevolt } = call.document;
      const row = table.get('questRevolt', id, null);
      // A deed without an entry counts as 0. The mark -1 set below is under any positive count, so
      // the same comparison also refuses a second claim: with a count of 3, progress 3 pays, then
      // -1 does not.
      const [progress] = questRevolt?.[id] ?? [0];
      if (!row || !questRevolt || progress < row.count) return { code: code.CANT_CLAIM };
      questRevolt[id] = [-1];
      return pay(call, [row.fixedReward]);
    }),
  ),

  [route.buyRevoltCount]: answer(
    { count: whole },
    inRound(({ payload: { count }, document, world }) => {
      const now = world.now();
      const { today } = document.counter;
      const { buyCount = 0 } = today.revolt ?? {};
      if (count < 1) return { code: code.FAIL };
      // What was bought earlier today reduces the allowance. With 2 allowed and none bought, 3 are
      // refused, 2 pass, and then 1 is more than the 0 left.
      if (count > (privilegesOf(document, now)('revoltBuy') ?? 0) - buyCount) return { code: code.SOLD_OUT };
      const prices = getConst<readonly number[]>('REVOLT_COUNT_COST', []);
      // The price starts at the step after those already bought, so buying two singly costs as
      // much as buying both together. If he cannot pay, nothing has been changed yet.
      const short = spend(document, costOfPurchases(itemIds.ITEM_DIAMOND, prices, buyCount)(count));
      if (short) return short;
      // Settles the attempts that time has brought back before the bought ones are added, so that
      // recovery is worked out from the old count.
      recover(document, BATTLE_COUNT, now);
      grant(document, [[BATTLE_COUNT, count]]);
      today.revolt = { buyCount: buyCount + count };
      return {};
    }),
  ),
} satisfies Routes;
