/** How far somebody is in the campaign through history and in the abyss. */
import { teamPower } from '#content/tables/curves';
import type { PlayerDocument } from '#framework/protocol';
import { getArmyPower } from '#hero/properties/power';
import { ABYSSES, stagesOf } from '#modes/abyss/records';
import { battlesOf, type Line, MOST_STARS, type StarRecord } from '#modes/campaign/rows';

/** The first battles of a line: all have their three stars but the last one. */
export const starsOn = (type: Line, battles: number, last = MOST_STARS): StarRecord =>
  Object.fromEntries(
    battlesOf(type)
      .slice(0, battles)
      .map(({ id }, i) => [id, [i === battles - 1 ? last : MOST_STARS]]),
  );

/** Both open with these levels. */
const [RIVER, SECOND_TEAM, ABYSS] = [19, 45, 28];
/** Of what his team could win. */
const SURE = 0.9;

const starsAt = (type: Line, level: number): StarRecord =>
  starsOn(type, battlesOf(type).filter((battle) => battle.level <= SURE * level).length, 1 + (level % MOST_STARS));

/** What somebody of a level has who plays every day. */
export const trialsAt = (
  level: number,
): Pick<PlayerDocument, 'historyDungeon' | 'historyDungeon2' | 'abyssDungeon'> => ({
  ...(level >= RIVER && { historyDungeon: starsAt(1, level) }),
  ...(level >= SECOND_TEAM && { historyDungeon2: starsAt(2, level) }),
  ...(level >= ABYSS && {
    abyssDungeon: Object.fromEntries(
      ABYSSES.flatMap((type) => {
        const stage = stagesOf(type).filter(({ army }) => getArmyPower(army) <= SURE * teamPower(level)).length;
        return stage ? [[type, { stage }] as const] : [];
      }),
    ),
  }),
});
