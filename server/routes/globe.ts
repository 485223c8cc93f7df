/** Turns of the celestial globe, and the chests that their points open. */
import { drawIds } from '#content/tables/ids';
import { type Cell, cellsOf, chestsOf, costOf, type GlobeRecord } from '#festivals/globe/records';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { answerActivity } from '#server/activities';
import { grant, type ItemPair, spend } from '#server/bag';
import { eachMorningOf, whenOver } from '#server/calendar';
import { fields, oneOf, whole } from '#server/checks';
import { drawOne } from '#server/luck';
import { pairs } from '#server/packages';
import { sendRest } from '#server/purchases';
import { peopleWin, tellWin, winsOf } from '#server/winners';

const GAME = 'luckyRoulette2';
/** Whoever wins these is told of. */
const GREAT: readonly number[] = [itemIds.ITEM_HERO_RECRUIT, itemIds.ITEM_EQUIP_RECRUIT];

const weightOf = ({ chance }: Cell): number => chance;

eachMorningOf(GAME, ({ activity }) => {
  // Set to 1 and not added to, so unused free turns do not pile up. Score and opened chests are
  // kept.
  activity.record = { ...activity.record, freeTimes: 1 };
});

answerActivity(
  GAME,
  fields({ action: oneOf('turn'), arg: oneOf(1, 10) }),
  ({ row, activity, document, world, payload }) => {
    const { arg: turns } = payload.args;
    const { freeTimes = 0, score = 0, ...record }: GlobeRecord = activity.record ?? {};
    // Ten turns are paid in full, even when a free one is left.
    const isFree = turns === 1 && freeTimes > 0;
    const short = isFree ? undefined : spend(document, [[costOf(row.id), turns]]);
    if (short) return short;
    // Free turns earn points too. The rest of the record, with the chests opened, is carried over.
    activity.record = { ...record, freeTimes: freeTimes - Number(isFree), score: score + turns };
    const cells = cellsOf(row.id);
    // Each turn is drawn on its own, so the same cell may come up several times.
    const drawn = Array.from({ length: turns }, () => drawOne(world.chance, cells, weightOf) as Cell);
    const reward = pairs(drawn.map(({ reward }) => reward));
    grant(document, reward);
    for (const [cid, num] of reward) if (GREAT.includes(cid)) tellWin(world, document, GAME, { cid, num });
    // Found by identity, which works because the cells are drawn from this same array.
    return { reward, index: drawn.map((cell) => cells.indexOf(cell)) };
  },
  'turn',
);

answerActivity(
  GAME,
  fields({ action: oneOf('claim'), arg: whole }),
  ({ row, activity, document, payload }) => {
    const { arg: threshold } = payload.args;
    const { score = 0, box = {} }: GlobeRecord = activity.record ?? {};
    // A threshold that belongs to no chest leaves the reward undefined and is refused below.
    const [, reward] = chestsOf(row.id).find(([points]) => points === threshold) ?? [];
    if (box[threshold]) return { code: code.ALREADY_CLAIMED };
    // Points are compared and not spent, so one score opens each chest up to it: 50 points are
    // enough for chests at 20 and at 50.
    if (!reward || score < threshold) return { code: code.CANT_CLAIM };
    activity.record = { ...activity.record, box: { ...box, [threshold]: 1 } };
    const given: ItemPair[] = pairs(reward);
    grant(document, given);
    return { reward: given };
  },
  'claim',
);

answerActivity(
  GAME,
  fields({ action: oneOf('history') }),
  ({ document, world }) => ({ history: winsOf(world, document.zoneId, GAME) }),
  'log',
);

// Chests that were earned but not opened are sent on when the activity ends. With 50 points and
// the chest at 20 opened, the one at 50 goes out.
whenOver(GAME, ({ player, row, activity, now }) => {
  const { score = 0, box = {} }: GlobeRecord = activity.record ?? {};
  const closed = chestsOf(row.id).filter(([points]) => points <= score && !box[points]);
  sendRest(
    player,
    closed.flatMap(([, reward]) => reward),
    now,
  );
});

peopleWin(GAME, (chance) => {
  // Other people's wins are drawn from the great cells alone, with the weights these have on the
  // globe. If there are none, nobody wins.
  const great = cellsOf(drawIds.globe).filter(({ reward: [id] }) => GREAT.includes(id));
  const [cid, num] = drawOne(chance, great, weightOf)?.reward ?? [];
  return cid ? { cid, num } : undefined;
});
