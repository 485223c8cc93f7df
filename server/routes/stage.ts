/** The stage ladder: fights with its bosses, what they leave, and the loot that gathers meanwhile. */
import '#battle/rows';
import { countyOf, LINE_PATHS, type StageLine, type StageRow } from '#city/stage/lines';
import '#city/stage/requests';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { getArmyPower } from '#hero/properties/power';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair, spend } from '#server/bag';
import { flag, oneOf, optional, whole } from '#server/checks';
import { fightFor } from '#server/fight/fightFor';
import { privilegesOf } from '#server/privileges';
import { powersOf } from '#server/rating';
import { formationRecord } from '#server/records';
import { type Player, stateOf } from '#server/world';
import { mergeCost } from '#ui/util/costLists';

const line = oneOf(1 as const, 2 as const);

/** Won, and not paid for yet: the client has to watch the fight first. */
const victories = stateOf('stageVictories', (_player: Player) => new Set<StageLine>());
