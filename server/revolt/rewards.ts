/** What the world boss brings: rewards that wait, and letters when the fighting ends. */
import { REVOLT_BOARD } from '#content/tables/modes/revolt';
import { letterIds } from '#content/tables/social/mail';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { REVOLT_ACTIVITY_ID, type RewardRow, rowsOf } from '#modes/revolt/records';
import type { ItemCount } from '#ui/rows/items';
import type { ItemPair } from '../bag.ts';
import { ladder } from '../boards.ts';
import { sendLetter } from '../letters.ts';
import { sendRest } from '../purchases.ts';
import { whenSeen } from '../today.ts';
import { eachDay } from '../town/clock.ts';
import type { Player, World } from '../world.ts';
import { realmOf } from './beasts.ts';
import { beginBefore, FIGHTING, firstLife, rateFor, recordOf, roundAt, type Standing, seasonOf } from './rounds.ts';

/**
 * The value is a key of `done` in `countDeeds`. A row without a deed makes no progress.
 */
declare module '#modes/revolt/records' {
  interface DeedRow {
    /** what it counts: his fights, the percent that he has taken of a life, how many have fallen */
    deed?: 'fights' | 'harm' | 'kills';
  }
}

/**
 * `claimed` holds the rewards taken for damage, `join` those for fallen beasts.
 */
const fresh = (round: number): Standing => ({ round, fights: 0, damage: 0, claimed: {}, join: {} });

/** The round that runs now, for a player who is seen. */
function follow(document: PlayerDocument, now: number): void {
  const round = roundAt(document.openTime, now);
  const [known, times] = [document.activity[REVOLT_ACTIVITY_ID], recordOf(round)];
  // Written only when the begin or the state differs, so that being seen again changes nothing.
  if (known?.b !== times.b || known.state !== times.state) document.activity[REVOLT_ACTIVITY_ID] = times;
  // Everything below happens once in a round. Without this return each visit would wipe his damage
  // and his deeds.
  if (document.revolt?.round === round.number) return;
  document.revolt = fresh(round.number);
  document.questRevolt = Object.fromEntries(Object.keys(table.getAll('questRevolt') ?? {}).map((id) => [id, [0]]));
}
whenSeen('revolt', follow);

const isReachedBy = (document: PlayerDocument, fallen: number) => ({
  // The condition is scaled by `rateFor`, so the same row can ask different damage of different
  // players.
  harm: ({ id, condition }: RewardRow) =>
    !document.revolt?.claimed[id] && (document.revolt?.damage ?? 0) >= condition * rateFor(document),
  // Beasts fall by the work of the whole realm, so he must have done some damage himself to have a
  // share in it.
  kills: ({ id, condition }: RewardRow) =>
    !document.revolt?.join[id] && !!document.revolt?.damage && fallen >= condition,
});

/** Rewards that wait for him. */
export function waitingIn(world: World, document: PlayerDocument): Record<'harm' | 'kills', RewardRow[]> {
  const { id, round } = realmOf(world, document.zoneId);
  // The beasts are numbered from 1 and `id` is the one that stands: at 4, three have fallen.
  const reached = isReachedBy(document, id - 1);
  const season = seasonOf(round);
  return {
    harm: rowsOf('revoltReward', season).filter(reached.harm),
    kills: rowsOf('revoltReward2', season).filter(reached.kills),
  };
}

/** His deeds follow from how he and the realm stand. */
export function countDeeds(world: World, document: PlayerDocument): void {
  const { revolt, questRevolt, zoneId } = document;
  if (!revolt || !questRevolt) return;
  // Harm is in whole percent of the first beast's life, rounded down: 259 of 1000 gives 25. It can
  // pass 100.
  const done = {
    fights: revolt.fights,
    harm: Math.floor((100 * revolt.damage) / firstLife(zoneId)),
    kills: revolt.damage ? realmOf(world, zoneId).id - 1 : 0,
  };
  for (const [id, [progress]] of Object.entries(questRevolt)) {
    const row = table.get('questRevolt', id, null);
    // Capped at what the row asks: 7 fights where 5 are wanted give 5.
    const reached = row?.deed ? Math.min(row.count, done[row.deed]) : 0;
    // Progress only rises, and one below 0 is left as it is.
    if (progress >= 0 && reached > progress) questRevolt[id] = [reached];
  }
}

/**
 * Only id and count are kept. The same item in two rewards stays two pairs.
 */
const pairs = (rewards: readonly (readonly ItemCount[])[]): ItemPair[] =>
  rewards.flat().map(([id, count]) => [id, count]);

/**
 * Without the people of the town, who are players of the world, too.
 */
const everybody = (world: World): Player[] => [...world.players.values()].filter(({ person }) => !person);

function payPlace(world: World, player: Player, time: number): void {
  const { userId, zoneId } = player.document;
  // The ladder has rivals and guests together, so his place counts both. Who is not on it has no
  // `pos` and gets no prize.
  const pos = ladder(world, zoneId, REVOLT_BOARD).find(({ uid }) => uid === userId)?.pos;
  const prize = Object.values(table.getAll('revoltRank') ?? {}).find(
    ({ top, bottom }) => pos && top <= pos && pos <= bottom,
  );
  if (!prize) return;
  const args = [`@#activity_${REVOLT_ACTIVITY_ID}_name`, pos];
  sendLetter(player, { template: letterIds.ranking, args, attach: pairs([prize.fixReward]) }, time);
}

eachDay(
  'revoltEnds',
  ({ started }) => beginBefore(started) + FIGHTING,
  ({ world, time }) => {
    // Paying comes before `follow`, which may put a fresh standing in place of the one that is
    // paid for.
    for (const player of everybody(world)) {
      const { document } = player;
      // Somebody who stayed away may still hold the standing of an earlier round, which must not
      // be paid as this one.
      if (document.revolt?.damage && document.revolt.round === roundAt(document.openTime, time).number) {
        payPlace(world, player, time);
        const { harm, kills } = waitingIn(world, document);
        sendRest(player, pairs([...harm, ...kills].map(({ reward }) => reward)), time);
      }
      world.change(player, (changed) => follow(changed, time));
    }
  },
);

/** Deeds could be claimed until now. */
eachDay(
  'revoltBegins',
  ({ started }) => beginBefore(started),
  ({ world, time }) => {
    // The deeds are read first, because `follow` sets them all back to 0 when the new round
    // begins.
    for (const player of everybody(world)) {
      const deeds = Object.entries(player.document.questRevolt ?? {}).flatMap(([id, [progress]]) => {
        const row = table.get('questRevolt', id, null);
        // Only finished deeds are sent: 5 of 5 brings the reward, 4 of 5 nothing. Ids that the
        // table no longer has are passed over.
        return row && progress >= row.count ? [row.fixedReward] : [];
      });
      sendRest(player, pairs(deeds), time);
      world.change(player, (document) => follow(document, time));
    }
  },
);
