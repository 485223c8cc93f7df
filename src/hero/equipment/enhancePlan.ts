/**
 * A quick enhancement: the lowest piece rises first, as far as the bag pays for all of it together.
 *
 * @namespace hero
 */
import { code } from '#framework/code';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import type { EquipRecord, Held } from '#items/records';
import type { Reply } from '#net/reply';
import { showMessage } from '#ui/messages/prompts';
import type { ItemCount } from '#ui/rows/items';

export interface EnhancePlan {
  /** 0 planned, -1 the first step cannot be paid, -2 there is no next level, -3 the player's level is reached */
  code: number;
  /** a sid for each step */
  data: string[];
  /** gold for all of them; or how much of something the first one needs */
  cost: number;
  requestData?: Reply;
}

type Piece = Held<EquipRecord> | null | undefined;
interface Rising {
  sid: string;
  slot: number;
  quality: number;
  level: number;
}

const MOST_STEPS = 50;

const costAt = ({ quality, level }: Rising) => table.getFromGroup('enhanceCost', quality, level, null);

const lowestFirst = (a: Rising, b: Rising) => a.level - b.level || a.slot - b.slot;

/** The first thing of which the bag holds too little. */
function lack(total: Map<number, number>): ItemCount | undefined {
  return [...total].sort(([a], [b]) => a - b).find(([id, count]) => kuser.inventory.countItem(id) < count);
}

/** Changes nothing. `prompt`: the player hears what he lacks, and where to get it. */
export function getEnhanceLevelCount(pieces: readonly Piece[], mostSteps = MOST_STEPS, prompt = true): EnhancePlan {
  const rising = pieces.flatMap((piece): Rising[] => {
    if (!piece?.cdata) return [];
    const { slot = 0, quality } = piece.cdata;
    return [{ sid: piece.sid, slot, quality, level: piece.enhanceLevel }];
  });
  const plan: EnhancePlan = { code: 0, data: [], cost: 0 };
  const total = new Map<number, number>();
  const end = (code: number) => ({ ...plan, code: plan.data.length ? 0 : code });
  const playerLevel = kuser.remote.fetch('level', 1);
  while (rising.length && plan.data.length < mostSteps) {
    const [lowest] = rising.sort(lowestFirst);
    if (lowest.level >= playerLevel) return end(-3);
    const step = costAt(lowest);
    if (!step || !costAt({ ...lowest, level: lowest.level + 1 })) return end(-2);
    for (const [id, count] of step.cost) total.set(id, (total.get(id) ?? 0) + count);
    const lacking = lack(total);
    if (lacking && plan.data.length) return plan;
    if (lacking) {
      if (prompt) tellLack(lacking[0]);
      return { ...plan, code: -1, cost: lacking[1] };
    }
    lowest.level++;
    plan.data.push(lowest.sid);
    plan.cost += step.cost[0][1];
  }
  return plan;
}

function tellLack(id: number): void {
  showMessage(code.LACKS_ITEM, table.get('item', id).name);
  dispatchEvent(evtd.SHOW_ITEM_FROM, id);
}
