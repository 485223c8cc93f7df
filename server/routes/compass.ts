/** Both compasses: each of eight gifts is won once, then all lie there anew. */

import { drawIds } from '#content/tables/ids';
import { type CompassRecord, type Sector, sectorsOf } from '#festivals/compass/records';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { answerActivity, type Running } from '#server/activities';
import { grant, spend } from '#server/bag';
import { fields, oneOf } from '#server/checks';
import type { Chance } from '#server/fight/chance';
import { drawOne } from '#server/luck';
import { pairs } from '#server/packages';
import { peopleWin, tellWin, winsOf } from '#server/winners';

const weightOf = ({ clientChance }: Sector): number => clientChance;

/** A free turn is used first. Answers what he lacks. */
function pay(document: PlayerDocument, { row, activity }: Running) {
  const { costId = itemIds.ITEM_GEMROULETTECOUNT, freeTimes: free = 0 } = row.customCfg ?? {};
  const { freeTimes: used = 0 }: CompassRecord = activity.record ?? {};
  // With two free turns, used 0 and 1 pass free of charge and the third turn costs one costId.
  // Paid turns leave the count alone.
  if (used >= free) return spend(document, [[costId, 1]]);
  activity.record = { ...activity.record, freeTimes: used + 1 };
  return undefined;
}

// The games play alike and differ in how their log is asked for and answered: gemRoulette takes
// "queryLogs" and answers logs, gemTurnNew says history for both.
for (const [game, log, answered] of [
  ['gemRoulette', 'queryLogs', 'logs'],
  ['gemTurnNew', 'history', 'history'],
] as const) {
  answerActivity(
    game,
    fields({ act: oneOf('turn') }),
    ({ row, activity, document, world }) => {
      const short = pay(document, { row, activity });
      if (short) return short;
      const all = sectorsOf(row.id);
      const { lootInfo = {} } = activity;
      // There is a sector left to draw, because lootInfo is emptied as soon as the last one is
      // won.
      const sector = drawOne(
        world.chance,
        all.filter(({ id }) => !lootInfo[id]),
        weightOf,
      ) as Sector;
      const won: Record<string, unknown> = { ...lootInfo, [sector.id]: 1 };
      // Of eight sectors, the first seven wins add to lootInfo; the eighth makes it {} and the
      // round begins again.
      activity.lootInfo = all.every(({ id }) => won[id]) ? {} : won;
      const reward = pairs(sector.rewards);
      grant(document, reward);
      const [[cid, num]] = reward;
      tellWin(world, document, game, { cid, num });
      // The index wraps at the number of sectors: of eight, id 3 gives 3 and id 8 gives 0.
      return { index: sector.id % all.length, reward };
    },
    'turn',
  );
  answerActivity(
    game,
    fields({ act: oneOf(log) }),
    ({ document, world }) => ({ [answered]: winsOf(world, document.zoneId, game) }),
    'log',
  );
  // Draws over the full set with the same weights, whatever a player has won, and tells just the
  // first reward.
  peopleWin(game, (chance: Chance) => {
    const [cid, num] = drawOne(chance, sectorsOf(drawIds.compass), weightOf)?.rewards[0] ?? [];
    return cid ? { cid, num } : undefined;
  });
}
