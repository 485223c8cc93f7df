/** Matches on the lantern bridge, against people of the realm, and the gifts of its track. */
import { StateEnum, stateAt } from '#activity/model/activityTimes';
import { lanternCoinId } from '#content/tables/ids';
import { type LanternRecord, type LanternReward, LIVES, resetCostOf, rewardsOf } from '#festivals/matches/records';
import { code } from '#framework/code';
import { exact } from '#framework/helpers/numbers';
import { answerActivity, runningOf } from '#server/activities';
import { grant, type ItemPair, spend } from '#server/bag';
import { whenOver } from '#server/calendar';
import { fields, oneOf, optional, whole } from '#server/checks';
import { did } from '#server/deeds';
import { fightFor } from '#server/fight/fightFor';
import { opponentNear } from '#server/opponents';
import { pairs } from '#server/packages';
import { sendRest } from '#server/purchases';
import { eachSale } from '#server/selling';
import { strengthOf } from '#server/strength';
import type { Player, World } from '#server/world';

const FAMILY = 'lanternFestivalHegemony';

/**
 * Lantern coins for a victory and for a defeat, so a lost match pays too.
 */
const [WON, LOST] = [15, 5];

/**
 * The first opponent is as strong as the player. Each victory makes the next one stronger, each defeat weaker by half as much
 * again: so everybody wins about three of five.
 */
const [STEP, DEFEAT] = [0.02, 1.5];
/** Somebody whose strength suits what the player has won and lost so far. */
export function opponentFor(world: World, player: Player, record: LanternRecord): Player | undefined {
  const { winNum = 0, loseNum = 0, resetNum = 0 } = record;
  // A reset empties `loseNum`, but here it still counts as a full set of lives lost. Otherwise the
  // opponents would grow stronger the moment somebody pays for a reset.
  const defeats = loseNum + LIVES * resetNum;
  // With 4 victories, no open defeat and one reset of three lives, the factor is 1 + 0.02 * (4 -
  // 4.5) = 0.99.
  const power = strengthOf(player).mainPower * (1 + STEP * (winNum - DEFEAT * defeats));
  return opponentNear(world, player.document.zoneId, power);
}

// Battle, reset and claim belong to the same family. Each handler accepts a single `opt`, and the
// name at its end tells it from the others.
answerActivity(
  FAMILY,
  fields({ opt: oneOf('battle') }),
  ({ activity, player, document, world }) => {
    const record: LanternRecord = activity.record ?? {};
    const { winNum = 0, loseNum = 0 } = record;
    // Lives are checked before the time, so a player without any gets FAIL even after the fights
    // have ended.
    if (loseNum >= LIVES) return { code: code.FAIL };
    // Only battles need the active state; gifts can still be claimed while just the shop is open.
    if (stateAt(activity, world.now()).state !== StateEnum.ACTIVE) return { code: code.ACTIVITY_END };
    const opponent = opponentFor(world, player, record);
    if (!opponent) return { code: code.FAIL };
    const fight = fightFor({ player }, { player: opponent });
    // If no fight came about, its answer goes back before the record or the bag is touched.
    if ('code' in fight) return fight;
    // One match raises one counter. The rest of the record, such as gifts claimed and money paid,
    // is carried over.
    activity.record = { ...record, ...(fight.win ? { winNum: winNum + 1 } : { loseNum: loseNum + 1 }) };
    const reward: ItemPair[] = [[lanternCoinId, fight.win ? WON : LOST]];
    grant(document, reward);
    did(document, 'fight');
    return { uid: opponent.document.userId, data: fight.battle, reward };
  },
  'battle',
);

answerActivity(
  FAMILY,
  fields({ opt: oneOf('reset') }),
  ({ activity, row, document }) => {
    const record: LanternRecord = activity.record ?? {};
    const { loseNum = 0, resetNum = 0 } = record;
    // Without a defeat there is nothing to buy, so no price is taken.
    if (!loseNum) return { code: code.FAIL };
    // The price depends on the resets made before this one.
    const [item, price] = resetCostOf({ cdata: row }, resetNum);
    const short = spend(document, [[item, price]]);
    if (short) return short;
    // Written only after the payment went through; victories stay, and the higher `resetNum` sets
    // the next price.
    activity.record = { ...record, loseNum: 0, resetNum: resetNum + 1 };
    return {};
  },
  'reset',
);

/**
 * Both names are also fields of the record, where each holds the ids of the steps already claimed.
 */
type Gift = 'freeClaimd' | 'chargeClaimd';

/**
 * The free gift asks for victories alone, the other one for the same victories and enough paid in
 * purchases as well.
 */
const isReached = (step: LanternReward, gift: Gift, { winNum = 0, chargeNum = 0 }: LanternRecord): boolean =>
  winNum >= step.winNum && (gift === 'freeClaimd' || chargeNum >= step.rechargeNum);

const thingsOf = (step: LanternReward, gift: Gift): ItemPair[] =>
  pairs(gift === 'freeClaimd' ? step.freeReward : step.rechargeReward);

answerActivity(
  FAMILY,
  fields({ opt: oneOf('claim'), id: whole, isFree: optional(whole) }),
  ({ activity, row, document, payload }) => {
    const record: LanternRecord = activity.record ?? {};
    const { id, isFree } = payload.args;
    // Leaving out `isFree`, or sending 0, asks for the paid gift.
    const gift: Gift = isFree ? 'freeClaimd' : 'chargeClaimd';
    const step = rewardsOf(row.id).find((step) => step.id === id);
    // An unknown step and one not reached yet get the same code.
    if (!step || !isReached(step, gift, record)) return { code: code.CANT_CLAIM };
    if (record[gift]?.[id]) return { code: code.ALREADY_CLAIMED };
    // Adds the id to the claims of this gift only: with step 1 claimed, claiming step 2 leaves
    // both marked, and the other gift's list is untouched.
    activity.record = { ...record, [gift]: { ...record[gift], [id]: 1 } };
    const reward = thingsOf(step, gift);
    grant(document, reward);
    return { reward };
  },
  'claim',
);

whenOver(FAMILY, ({ player, row, activity, now }) => {
  const record: LanternRecord = activity.record ?? {};
  // Gathers both gifts of every step that was reached and not claimed, by the same test a claim
  // uses. What was already fetched is not sent again.
  const waiting = (['freeClaimd', 'chargeClaimd'] as const).flatMap((gift) =>
    rewardsOf(row.id)
      .filter((step) => isReached(step, gift, record) && !record[gift]?.[step.id])
      .flatMap((step) => thingsOf(step, gift)),
  );
  sendRest(player, waiting, now);
});

/** Also while only the shop is open: the gifts wait until its end. */
eachSale(FAMILY, ({ document, now, row: { pay } }) => {
  // A sale counts for each running activity of the family, each with a record of its own.
  for (const { activity } of runningOf(document, FAMILY, now)) {
    const record: LanternRecord = activity.record ?? {};
    // This sum is what isReached compares with a step's `rechargeNum`, so a purchase can open paid
    // gifts at once. Without earlier purchases it starts from 0.
    activity.record = { ...record, chargeNum: exact((record.chargeNum ?? 0) + pay) };
  }
});
