/** The training ladders of a realm: their boards, what a season's places bring, and the next season. */
import { prizeLetterId } from '#content/tables/modes/trainingLadders';
import type { PlayerDocument } from '#framework/protocol';
import { LADDERS, type LadderKind, prizeAt, prizesOf, seasonOf } from '#modes/training/ladders';
import { guestsIn, type Place, placesOn } from './boards.ts';
import { sendLetter } from './letters.ts';
import { whenSeen } from './today.ts';
import { eachMidnight } from './town/clock.ts';
import { rivalsOf } from './town/people.ts';
import { deal, firstLadders, freshLadder, mayClimb, pointsFor, pointsOf, seasonAt } from './trainingSeasons.ts';
import type { World } from './world.ts';

/** Whoever may climb stands there. Rivals are no more than ids. */
function placesAt(world: World, zone: number, type: LadderKind, now: number): Place[] {
  const guests = guestsIn(world, zone).filter(({ document }) => mayClimb(document, type));
  // Rivals earn by the time since the season began: with diligence 0.5 and level 50, seven days
  // make 4 * 0.5 * 7 = 14 wins, so 1420 points. If no guest may climb, `now` stands in for the
  // opening time.
  const { begin } = seasonAt(guests[0]?.document.openTime ?? now, type, now);
  return [
    ...guests.map(({ document }) => ({ uid: document.userId, val: pointsFor(document.training?.[type]?.winNum ?? 0) })),
    ...rivalsOf(zone).map(({ id, level }) => ({ uid: id, val: pointsOf(id, level, type, begin, now) })),
  ];
}

for (const type of LADDERS) {
  placesOn(
    `training${type}`,
    (world, zone) => placesAt(world, zone, type, world.now()),
    ({ document }, uid) => document.userId === uid,
  );
}

/** Of the ladders that he may climb by now. */
function meetRivals(document: PlayerDocument, now: number): void {
  // Only who has no ladders yet gets them here. A ladder made before it was open has no opponents,
  // and the loop deals them once he may climb.
  document.training ??= firstLadders(document, now);
  for (const type of LADDERS) {
    const record = document.training[type];
    if (record && !Object.keys(record.enemyDict).length && mayClimb(document, type)) {
      record.enemyDict = deal(document, type, now);
    }
  }
}
whenSeen('trainingLadders', meetRivals);

/** The place in which he ends the season, for who has won at all. */
function prizeFor(world: World, document: PlayerDocument, type: LadderKind, now: number) {
  const record = document.training?.[type];
  // No wins, no letter; the ladder is still renewed at the end of the season.
  if (!record?.winNum) return undefined;
  const points = pointsFor(record.winNum);
  // Only those with strictly more points count, so equals share the better place and his own entry
  // does no harm. With 10 wins he has 1300 points; if two have more, he is third, as is anybody
  // else with 1300.
  const place = placesAt(world, document.zoneId, type, now).filter(({ val }) => Number(val) > points).length + 1;
  // A place without a prize still brings a letter, with nothing attached.
  const attach = prizeAt(prizesOf(seasonOf(record, type), type), place)?.fixReward ?? [];
  return {
    template: prizeLetterId(type),
    args: [place],
    attach: attach.map(([id, count]): [number, number] => [id, count]),
  };
}

eachMidnight('trainingLadders', ({ world, time }) => {
  const players = [...world.players.values()].filter(({ person }) => !person);
  // Collects each ladder whose season is over, with its letter. Places are reckoned for the last
  // millisecond before `endTime`, so that rivals are counted by the season that ended and not by
  // the next.
  const ended = players.flatMap((player) =>
    LADDERS.flatMap((type) => {
      // A ladder that he doesn't have never ends, and is passed over.
      const { endTime = Number.POSITIVE_INFINITY } = player.document.training?.[type] ?? {};
      // everybody's place counts before anybody begins anew
      return endTime > time ? [] : { player, type, letter: prizeFor(world, player.document, type, endTime - 1) };
    }),
  );
  for (const { player, type, letter } of ended) {
    if (letter) sendLetter(player, letter, time);
    world.change(player, (document) => {
      // The other ladders are kept as they are. If several end at once, each takes its own turn in
      // this loop.
      document.training = { ...document.training, [type]: freshLadder(document, type, time) };
    });
  }
});
