/** The campaign through history: its battles, and the stars that they bring. */
import { code } from '#framework/code';
import { OpenKey } from '#framework/def/openKeys';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { DFLOCK } from '#modes/campaign/locks';
import { battlesOf, type HistoryBattleRow, LINES, type Line, ratingOf, stageOf, starsIn } from '#modes/campaign/rows';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { board } from '#server/boards';
import { giveStars, lastBattle, recordOf, seeBattle, stockStarShops } from '#server/campaign';
import { oneOf, whole } from '#server/checks';
import { did } from '#server/deeds';
import { fightFor } from '#server/fight/fightFor';
import { tellGlobally, weakestWinner } from '#server/globalInfo';
import { isFeatureOpen } from '#server/opening';
import { whenSeen } from '#server/today';

const line = oneOf<Line>(1, 2);
const boards = { 1: 'star', 2: 'star2' };

// A player without stars has undefined and not 0 as his score.
for (const type of LINES) board(boards[type], ({ document }) => starsIn(recordOf(document, type)) || undefined);

tellGlobally('hist', (world, path, asker) => {
  // The path names a stage and not a battle, and may come as text. Both lines are searched, and a
  // stage that belongs to neither has no answer.
  const row = LINES.flatMap(battlesOf).find(({ stages }) => stages.includes(Number(path)));
  if (!row) return undefined;
  // Only those count who have won this battle, which the first value of its entry in the record
  // tells.
  return weakestWinner(world, asker, stageOf(row).Army, ({ document }) => !!recordOf(document, row.type)[row.id]?.[0]);
});

whenSeen('starShops', stockStarShops);

/** The battle before it is won, and its difficulty is open. */
function mayFight(document: PlayerDocument, { type, id, difficulty }: HistoryBattleRow): boolean {
  // The second line is fought with both teams, so it needs that feature in addition to the
  // campaign itself.
  const keys = type === 1 ? [OpenKey.HistoryDungeon] : [OpenKey.HistoryDungeon, 'doubleTeam'];
  const record = recordOf(document, type);
  // Locks are listed from difficulty 1 on, so difficulty 2 reads place 1. A missing entry asks for
  // no stars.
  const needed = getConst<readonly number[]>(`${DFLOCK}${type}`, [])[difficulty - 1] ?? 0;
  const round = battlesOf(type).filter((battle) => battle.difficulty === difficulty);
  // The battle before it is sought within the same difficulty. For the first of a round the place
  // is -1, which holds nothing, so there only the stars decide.
  const before = round[round.findIndex((battle) => battle.id === id) - 1];
  return (
    keys.every((key) => isFeatureOpen(key, document)) &&
    starsIn(record) >= needed &&
    (!before || !!record[before.id]?.[0])
  );
}

export default {
  [route.challengeHistoryDungeon]: answer(
    { type: line, id: whole, stage: whole },
    ({ payload: { type, id, stage }, player, document }) => {
      const row = table.getFromGroup('historyDungeon', type, id, null);
      // An unknown battle has no row, and so no stage that could match; it is refused here like a
      // wrong stage or a closed battle.
      if (row?.stages[0] !== stage || !mayFight(document, row)) return { code: code.FAIL };
      const { Army: armies, stars } = stageOf(row);
      const fight = fightFor({ player, both: type > 1 }, { armies });
      if ('code' in fight) return fight;
      // Whoever ends the fight with exactly 0 health has fallen, and the number of them goes into
      // the rating.
      const fallen = Object.values(fight.left.attack).filter((health) => health === 0).length;
      // A lost fight is remembered, too, with a rating of 0. This has to happen before the claim,
      // which reads the battle remembered last.
      seeBattle(player, document, row, fight.win ? ratingOf(stars, fallen) : 0);
      did(document, 'fight');
      return { battle: fight.battle };
    },
  ),

  [route.historyDungeonClaimStarReward]: answer({ type: line }, ({ payload: { type }, player, document }) => {
    const { fight } = lastBattle(player);
    // Refused when nothing was fought, when the battle brought no stars, or when it belongs to the
    // other line.
    if (!fight?.stars || fight.row.type !== type) return { code: code.CANT_CLAIM };
    // Whether the stars were paid before is settled in there: a second claim gets the same reply
    // but no second payment.
    giveStars(fight, document);
    return { reward: fight.reward };
  }),
} satisfies Routes;
