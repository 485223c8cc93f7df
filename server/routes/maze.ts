/** The maze: each step, what it finds, and the way out. */
import type { WireRecord } from '#battle/record/wire';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneHour } from '#framework/time/serverTime';
import { blessingsOf, liftOf } from '#modes/maze/blessings';
import { MazeCode } from '#modes/maze/codes';
import { anchorOf, canTurn, isSamePlace, shownType, stepBetween } from '#modes/maze/geometry';
import { type EventState, type MazeRun, pairsOf, SECRET_BOARD } from '#modes/maze/records';
import { Cell, type CellRow, Encounter, type SecretBoxArgs } from '#modes/maze/rows';
import { route } from '#net/route';
import { answer, type Call, type Routes } from '#server/answer';
import { grant, spend } from '#server/bag';
import { whole } from '#server/checks';
import { did } from '#server/deeds';
import { fightFor } from '#server/fight/fightFor';
import { drawOne } from '#server/luck';
import { beginRun, isOver, takeAttempt } from '#server/maze';
import { enterLayer, secretOf, slabsOf, standOn, stateOf } from '#server/mazeWalk';
import { isOpen } from '#server/opening';
import { claimGoal, reaches, startOf } from '#server/quests';
import { todayOf } from '#server/today';
import { getFuncOpenByKey } from '#ui/rows/findRow';
import type { ItemCount } from '#ui/rows/items';

type Here = Pick<Call, 'player' | 'document' | 'world'>;
/**
 * All that a step may answer with: a refusal, what was won, the event that was met or the battle
 * to show.
 */
type Found = { code?: number; reward?: ItemCount[]; mazeEventKey?: string; data?: WireRecord };

function give(document: PlayerDocument, items: readonly ItemCount[]): ItemCount[] {
  grant(document, items);
  // Answers with a new list, so that a row of a table is not handed out itself.
  return [...items];
}

const count = (run: MazeRun, type: Cell): void => {
  // Counted by type of cell. The entry for the master also decides whether the gate leads out.
  run.progress[type] = (run.progress[type] ?? 0) + 1;
};

// What a cell holds

/** It stays on the way for as long as he may take to come back. */
const STAYS = 2 * OneHour;

function meet(run: MazeRun, { document, world }: Here): string {
  const now = world.now();
  const met = new Set(Object.values(run.events).map(({ id }) => id));
  const rows = Object.values(table.getAll('mazeEvent') ?? {});
  // Events already met in this run weigh nothing. If drawOne finds no other, the first row comes
  // again.
  const row = drawOne(world.chance, rows, ({ id }) => Number(!met.has(id))) ?? rows[0];
  const event: EventState = { id: row.id };
  if (row.type === Encounter.SHOP) {
    const shops = Object.values(table.getAll('mazeShop') ?? {});
    Object.assign(event, { shopId: drawOne(world.chance, shops, () => 1)?.id, buy: {} });
  } else if (row.type === Encounter.MENTOR) {
    const lessons = Object.values(table.getAll('questMaze') ?? {}).filter(({ goto }) => goto);
    const quest = drawOne(world.chance, lessons, () => 1) ?? lessons[0];
    // Notes where the quest starts from at this moment, so what he did before does not count.
    document.questMaze = { ...document.questMaze, [quest.id]: startOf(quest, document) };
    Object.assign(event, { questId: quest.id, resources: Object.fromEntries(quest.reward ?? []) });
  }
  // Blessings get no end, and mazeBuy goes by this one for a pedlar.
  if (row.type !== Encounter.BLESSING) event.endTime = now + STAYS;
  let key = now;
  // The key is the time, moved on while it is taken: if 1000 is in use, the event goes to 1001 and
  // does not overwrite the other.
  while (run.events[key]) key++;
  run.events[key] = event;
  return String(key);
}

/** He fights for the cell. Only a victory moves him. */
function fight(run: MazeRun, cell: CellRow, here: Here): Found {
  const { player, document } = here;
  const { army = 0, resources } = stateOf(run, cell);
  const blessings = blessingsOf(run.events);
  const outcome = fightFor({ player, lift: (unit) => liftOf(blessings, unit) }, { armies: [army] });
  // The fight could not be held, so it is neither counted nor does it change the cell.
  if ('code' in outcome) return outcome;
  // A lost fight counts as a fight as well, while the maze counts from a victory on.
  did(document, 'fight');
  if (!outcome.win) return { data: outcome.battle };
  did(document, 'maze');
  standOn(run, cell);
  if (cell.type === Cell.MASTER) {
    // The master may take up several slabs. All are marked, so that he is not fought again from
    // another side.
    for (const { td } of slabsOf(run)) if (td.type === Cell.MASTER) stateOf(run, td).isEnter = true;
    leaveSecret(run, here);
  }
  count(run, cell.type);
  return { data: outcome.battle, reward: give(document, pairsOf(resources)) };
}

/** The first master who falls on a day leaves a secret maze behind. */
function leaveSecret(run: MazeRun, { player, document, world }: Here): void {
  const now = world.now();
  // Has to come before the counter is read, since it is called for what it does to the counter and
  // not for an answer.
  todayOf(player, document, now);
  const { today } = document.counter;
  // A secret maze that is still in the document bars a new one, even on another day.
  if (document.mazeSecret || today.maze?.secrets) return;
  Object.assign(today, { maze: { ...today.maze, secrets: 1 } });
  document.mazeSecret = secretOf(run, now);
}

/** Why a box stays shut. */
function whyShut(document: PlayerDocument, { type, args = [] }: CellRow): object | undefined {
  // This does more than ask: once the level is high enough, spend takes the diamonds. So call it
  // once, just before the box is opened. The level comes first, so that nobody pays for a box he
  // may not open.
  if (type === Cell.SECRET_BOX) {
    const [vip, , , diamonds] = args as unknown as SecretBoxArgs;
    if (document.vip < vip) return { code: code.FAIL };
    return spend(document, [[itemIds.ITEM_DIAMOND, diamonds]]);
  }
  // Other cells come through here too, and one that names no known quest is open.
  const quest = table.get('questMaze', args[0] as number, null);
  // Missing progress counts as 0. With 1 guard beaten out of 2 the box stays shut.
  const isMet = !quest || (document.questMaze?.[quest.id]?.[0] ?? 0) >= quest.count;
  return isMet ? undefined : { code: MazeCode.BOX_LOCKED };
}

/** He goes there for the first time. */
function discover(run: MazeRun, cell: CellRow, here: Here): Found {
  const { document } = here;
  const { type, args } = cell;
  // Guards are fought without asking whyShut, and the fight itself decides whether he moves.
  if ([Cell.GUARD, Cell.CAPTAIN, Cell.MASTER].includes(type)) return fight(run, cell, here);
  const shut = whyShut(document, cell);
  // Must stay ahead of standOn, so that a refusal leaves him where he was and the cell
  // undiscovered.
  if (shut) return shut;
  standOn(run, cell);
  count(run, type);
  if (type === Cell.EVENT) return { mazeEventKey: meet(run, here) };
  // A secret box has its contents in its arguments, while the other cells have them in the state
  // of the run.
  const things =
    type === Cell.SECRET_BOX ? (args as unknown as SecretBoxArgs)[1] : pairsOf(stateOf(run, cell).resources);
  return things.length ? { reward: give(document, things) } : {};
}

function leave(document: PlayerDocument, { type, stage }: MazeRun): Found {
  // The mark that a sweep asks for later. Both levels are copied, so stages passed before are
  // kept.
  document.mazePassStage = { ...document.mazePassStage, [type]: { ...document.mazePassStage?.[type], [stage]: 1 } };
  delete document.maze;
  return {};
}

// The way in

const hasOpened = (document: PlayerDocument): boolean => {
  // Without a rule for it the maze stays closed.
  const rule = getFuncOpenByKey('maze');
  return !!rule && isOpen(rule, document);
};

/** Why he can't begin a stage, or sweep it. */
function refusal(
  document: PlayerDocument,
  type: number,
  stage: number,
): { code: number; detail?: unknown } | undefined {
  const maze = table.get('maze', type, null);
  // Stages count from 1 and their rewards from 0. Where there are three rewards, stage 4 finds
  // none and is refused.
  if (!maze?.showReward[stage - 1] || !hasOpened(document)) return { code: code.FAIL };
  if (reaches.stage(document) < maze.unlockStage) return { code: MazeCode.STAGE_LOCKED, detail: [maze.unlockStage] };
  return document.maze ? { code: MazeCode.OTHER_RUN } : undefined;
}

const oneStage = { type: whole, stage: whole };

export default {
  [route.mazeOpen]: answer(oneStage, ({ payload: { type, stage }, player, document, world }) => {
    const now = world.now();
    // The attempt is taken last, and only if nothing was refused before, so a refusal costs none.
    const refused = refusal(document, type, stage) ?? takeAttempt(player, document, now);
    if (refused) return refused;
    beginRun(document, type, stage, now);
    return {};
  }),

  [route.mazeSaodang]: answer(oneStage, ({ payload: { type, stage }, player, document, world }) => {
    const refused = refusal(document, type, stage);
    if (refused) return refused;
    // Asked before takeAttempt, so that a stage he never passed costs no attempt.
    if (!document.mazePassStage?.[type]?.[stage]) return { code: code.FAIL };
    const short = takeAttempt(player, document, world.now());
    if (short) return short;
    return { reward: give(document, table.get('maze', type).showReward[stage - 1]) };
  }),

  [route.mazeBuyTimes]: answer({ count: whole }, ({ payload, player, document, world }) => {
    todayOf(player, document, world.now());
    const { today } = document.counter;
    const { buyTimes = 0 } = today.maze ?? {};
    const [item, price] = getConst<[number, number]>('MAZE_BUY_COST', [itemIds.ITEM_DIAMOND, 10]);
    if (payload.count < 1) return { code: code.FAIL };
    // With 2 bought today and a limit of 5, asking for 4 more makes 6 and is refused as a whole.
    // The order is not cut down to what is left.
    if (buyTimes + payload.count > getConst('MAZE_BUY_TIMES', 5)) return { code: code.WORLDBOSS_BUY_TIME_NO_CHANCE };
    const short = spend(document, [[item, price * payload.count]]);
    if (short) return short;
    // Two separate sums: buyTimes is kept with the day and measured against its limit, while
    // storeTimes is the stock of bought attempts.
    Object.assign(today, { maze: { ...today.maze, buyTimes: buyTimes + payload.count } });
    document.counter.maze = { storeTimes: (document.counter.maze?.storeTimes ?? 0) + payload.count };
    return {};
  }),

  [route.mazeMove]: answer({ mid: whole, row: whole, col: whole }, ({ payload, ...here }): Found => {
    const { document, world } = here;
    const { maze, mazeSecret } = document;
    const run = payload.mid === SECRET_BOARD ? mazeSecret : maze;
    // The board must be the one of his present layer, so a request for the layer he has just left
    // is refused.
    if (!run || run.ids[run.layer - 1] !== payload.mid) return { code: code.FAIL };
    if (run === mazeSecret && isOver(mazeSecret, world.now())) return { code: code.ACTIVITY_END };
    const slabs = slabsOf(run);
    const at = slabs.find(({ td }) => td.row === run.row && td.col === run.col);
    const to = slabs.find(({ td }) => td.row === payload.row && td.col === payload.col);
    if (!at || !to) return { code: code.FAIL };
    const step = stepBetween(slabs, at, to);
    if ('code' in step) return step;
    // On a slab that spans several cells the anchor holds the contents, so the type and state are
    // read there and not where he steps.
    const { td } = anchorOf(slabs, to);
    // Until the master is beaten the gate is a cell like others, and he merely stands on it.
    if (td.type === Cell.GATE && run.progress[Cell.MASTER]) return leave(document, run);
    if (td.type === Cell.STAIRS) {
      enterLayer(run, run.layer + 1);
      return {};
    }
    // What a cell holds is found once. Coming back just moves him.
    if (!stateOf(run, td).isEnter) return discover(run, td, here);
    standOn(run, td);
    return {};
  }),

  [route.mazeRevolve]: answer({ row: whole, col: whole }, ({ payload: { row, col }, document: { maze } }) => {
    const slabs = maze ? slabsOf(maze) : [];
    // Finds the slab to turn and the one he stands on in the same way. Only the ordinary maze is
    // looked up, so slabs of a secret one can't be turned.
    const [slab, at] = [{ row, col }, maze].map((place) =>
      slabs.find(({ td }) => td.row === place?.row && td.col === place?.col),
    );
    if (!maze || !slab || !at || isSamePlace(at, slab)) return { code: code.FAIL };
    // Goes by the type as shown, since a gate counts as stairs once the master is beaten.
    if (!canTurn(shownType(slab.td, !!maze.progress[Cell.MASTER]), false)) return { code: code.FAIL };
    stateOf(maze, slab.td).revolve = slab.rotation + 1;
    return {};
  }),

  [route.mazeBuy]: answer({ id: whole, idx: whole }, ({ payload: { id, idx }, document, world }) => {
    // The id is the key under which meet stored the event, and not the id of its row.
    const event = document.maze?.events[id];
    const shop = table.get('mazeShop', event?.shopId ?? 0, null);
    if (!event || !shop?.buyReward[idx] || event.buy?.[idx]) return { code: code.FAIL };
    // An event without an end counts as over.
    if ((event.endTime ?? 0) < world.now()) return { code: MazeCode.SHOP_GONE };
    const short = spend(document, shop.buyCost[idx]);
    if (short) return short;
    // Noted after the payment, so that a thing he could not afford can still be bought later.
    event.buy = { ...event.buy, [idx]: 1 };
    did(document, 'buy');
    return { reward: give(document, shop.buyReward[idx]) };
  }),

  [route.mazeClaimQuest]: answer({ id: whole }, ({ payload: { id }, document }) => {
    // Here the id is that of the quest, so the event has to be searched for by it.
    const event = Object.values(document.maze?.events ?? {}).find(({ questId }) => questId === id);
    if (!event || !claimGoal(document.questMaze ?? {}, id, table.get('questMaze', id, null)))
      return { code: code.FAIL };
    return { reward: give(document, pairsOf(event.resources)) };
  }),

  [route.mazeClose]: answer({}, ({ document }) => {
    if (!document.maze) return { code: code.FAIL };
    // Gives up the run: the stage is not marked as passed, and the attempt does not come back.
    delete document.maze;
    return {};
  }),
} satisfies Routes;
