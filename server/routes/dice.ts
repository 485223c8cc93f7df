/** The walk round the wooden board. */
import { type DiceRecord, LAST, SPECIAL } from '#festivals/dice/records';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { answerActivity } from '#server/activities';
import { grant, spend } from '#server/bag';
import { eachMorningOf } from '#server/calendar';
import { nothing } from '#server/checks';
import { pairs } from '#server/packages';

const FACES = 6;
const NO_DICE = 4012;

// Position and lap stay as they are. The free throws are set, not added, so unused ones don't pile
// up.
eachMorningOf('park', ({ activity }) => {
  activity.record = { ...activity.record, freeTimes: getConst('LOGIN_DICE_COUNT', 3) };
});

answerActivity('park', nothing, ({ activity, document, world }) => {
  const { pos = 0, lap = 1, freeTimes = 0 }: DiceRecord = activity.record ?? {};
  // He stands on the last field only when no further lap exists; otherwise the throw that reached
  // it has already put him at 0 of the next lap.
  if (pos === LAST) return { code: code.GETEND };
  // Free throws go first, and a die is spent only when none is left.
  if (!freeTimes && spend(document, [[itemIds.ITEM_DICE, 1]])) return { code: NO_DICE };
  const step = 1 + Math.floor(world.chance() * FACES);
  const reached = Math.min(LAST, pos + step);
  // Looked up under the old lap, before the record moves on.
  const { fixedReward = [], event } = table.getFromGroup('park', lap, reached, null) ?? {};
  const isOver = reached === LAST && !!table.getGroup('park', lap + 1);
  // With no free throw left, a whirl gives max(0, -1) + 1 = 1.
  activity.record = {
    ...activity.record,
    ...(isOver ? { pos: 0, lap: lap + 1 } : { pos: reached, lap }),
    // a whirl gives another throw
    freeTimes: Math.max(0, freeTimes - 1) + Number(event === SPECIAL),
  };
  const reward = pairs(fixedReward);
  grant(document, reward);
  return { step, ...(reward.length && { reward }) };
});
