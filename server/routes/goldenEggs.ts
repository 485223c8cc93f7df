/** Three golden eggs: one smash in four finds the great gift, and the last whole egg always holds it. */
import { drawIds } from '#content/tables/ids';
import { type GoldenPrize, goldenPrizes, WINS } from '#content/tables/luck/goldenEggs';
import { EGGS, GOLD_HAMMER, type GoldenEggRecord } from '#festivals/eggs/records';
import { code } from '#framework/code';
import { getConst } from '#framework/lookups';
import { answerActivity } from '#server/activities';
import { boast } from '#server/announcements';
import { grant, spend } from '#server/bag';
import { eachMorningOf } from '#server/calendar';
import { whole } from '#server/checks';
import { drawOne } from '#server/luck';
import { pairs } from '#server/packages';
import { withEachTask } from '#server/taskGifts';

/**
 * Names the activity for all three registrations below, so they share one record: eggs still whole
 * and hammers earned today.
 */
const GAME = 'smashEgg';
const NO_HAMMER = 4012;
/**
 * One entry for each egg, 1 while whole and 0 once smashed. A record without eggs counts as this
 * full set.
 */
const ALL = Array.from({ length: EGGS }, () => 1);

// Only the count of earned hammers starts again; the eggs keep their state overnight.
eachMorningOf(GAME, ({ activity }) => {
  activity.record = { ...activity.record, hammerGet: 0 };
});

withEachTask(GAME, ({ activity }) => {
  const eggs = activity[drawIds.eggs];
  const { hammerGet = 0 }: GoldenEggRecord = eggs?.record ?? {};
  // With no limit configured the fallback of 0 means that tasks bring no hammer.
  if (!eggs || hammerGet >= getConst('HAMMER_DAILY_LIMIT', 0)) return [];
  eggs.record = { ...eggs.record, hammerGet: hammerGet + 1 };
  return [[GOLD_HAMMER, 1]];
});

answerActivity(GAME, whole, ({ activity, document, world, payload: { args: k } }) => {
  const { egg = ALL }: GoldenEggRecord = activity.record ?? {};
  if (k < 0 || k >= EGGS) return { code: code.FAIL };
  if (!egg[k]) return { code: code.CANT_CLAIM };
  // Paid after the checks on the egg, so a wrong or broken egg costs no hammer.
  if (spend(document, [[GOLD_HAMMER, 1]])) return { code: NO_HAMMER };
  // Counted before this smash: a single 1 left must be egg k itself, as k was found whole above.
  const isLast = egg.filter(Boolean).length === 1;
  const win = isLast || world.chance() < WINS;
  // A win sets up a full new set. Otherwise only egg k falls: [1, 0, 1] with k = 0 becomes [0, 0,
  // 1].
  activity.record = { ...activity.record, egg: win ? ALL : egg.map((whole, i) => (i === k ? 0 : whole)) };
  const prizes = goldenPrizes[win ? 'great' : 'small'];
  const { thing, isTold } = drawOne(world.chance, prizes, ({ weight }) => weight) as GoldenPrize;
  const reward = pairs([thing]);
  grant(document, reward);
  if (isTold) boast(world, document, 'goldenEggLuck', `@#item_${thing[0]}_name`, thing[1]);
  return { reward, win };
});
