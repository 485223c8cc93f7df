/*
 * Plays the maze through the server's routes, from whole boards down to single refusals. The
 * Wanderer keeps its own copy of the slabs beside the server's run, plans a way on it and sends
 * each turn and step, so the two must stay alike or a later request fails. Most tests write
 * straight into the player's document to set up a run, and then look at the answers and at what
 * the routes left there. Where hours or days matter, the test hands in a clock and moves it by
 * hand.
 */
import { expect, test } from 'vitest';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneDay, OneHour } from '#framework/time/serverTime';
import { liftOf } from '#modes/maze/blessings';
import { MazeCode } from '#modes/maze/codes';
import { anchorOf, cellsOf, type Slab, shownType, stepBetween } from '#modes/maze/geometry';
import { type MazeRun, SECRET_BOARD } from '#modes/maze/records';
import { Cell } from '#modes/maze/rows';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { wayBetween } from '#server/diligent/mazeWay';
import { fightFor } from '#server/fight/fightFor';
import { beginRun } from '#server/maze';
import { enterLayer, secretOf } from '#server/mazeWalk';
import { type Guest, visitAs } from '#server/testing';
import type { Player } from '#server/world';

/**
 * Cells that are no goals of their own, since there is nothing to fight, open or meet on them.
 */
const EMPTY = [Cell.HOLE, Cell.PLAIN, Cell.GATE, Cell.STAIRS, Cell.SECRET_EXIT];

/** Walks a board to its end as a patient player would, asking the server for each turn and step. */
class Wanderer {
  readonly slabs: Slab[];
  readonly visited = new Set<Slab>();
  at: Slab;

  constructor(
    private readonly guest: Guest,
    private readonly run: MazeRun,
    private readonly isSecret = false,
  ) {
    // All slabs begin unturned, so a Wanderer fits a layer on which nobody has turned anything
    // yet. Layers count from 1, but their boards are listed from 0.
    this.slabs = cellsOf(run.ids[run.layer - 1]).map((td) => ({ td, rotation: 0 }));
    this.at = this.slabs.find(({ td }) => td.row === run.row && td.col === run.col) as Slab;
  }

  /**
   * The server wants the id of the board here and not the number of the layer.
   */
  private move = ({ td }: Slab) =>
    this.guest.ask(route.mazeMove, { mid: this.run.ids[this.run.layer - 1], row: td.row, col: td.col });

  /** Where the board says no, the server does too, and for the same reason. */
  private async tryAll(): Promise<void> {
    // Just the forbidden steps are sent. An allowed one would move him on the server while he
    // stays where he is in this copy.
    for (const slab of this.slabs) {
      const step = stepBetween(this.slabs, this.at, slab);
      if ('code' in step) expect((await this.move(slab)).code, `${this.at.td.row} to ${slab.td.row}`).toBe(step.code);
    }
  }

  /** `leaves` the board, where nothing can be tried any more. */
  async goTo(goal: Slab, leaves = false): Promise<boolean> {
    // Put together anew for each goal, since the master may have fallen on the way to the last
    // one.
    const board = { slabs: this.slabs, isMasterBeaten: !!this.run.progress[Cell.MASTER], isSecret: this.isSecret };
    const way = wayBetween(board, this.at, goal);
    for (const { td, rotation } of way ?? []) {
      const slab = this.slabs.find((one) => one.td === td) as Slab;
      // The rotation counts on without wrapping and is compared by quarters. From 1 to 0 it takes
      // three requests, by way of 2 and 3 to 4. Each request turns the slab on the server by one.
      for (; slab.rotation % 4 !== rotation; slab.rotation++) {
        const { code: result } = await this.guest.ask(route.mazeRevolve, { row: td.row, col: td.col });
        // In the secret maze nothing may need a turn, so a way that asks for one fails here.
        expect([result, this.isSecret]).toEqual([0, false]);
      }
      expect((await this.move(slab)).code).toBe(0);
      this.at = slab;
      // Cells he merely crosses count as well, so explore does not go back for them.
      this.visited.add(slab);
    }
    if (way && !leaves) await this.tryAll();
    return !!way;
  }

  /** What he could not reach, by row and column. */
  async explore(): Promise<string[]> {
    // boxes last, since some wait until guards have fallen
    const order = (slab: Slab) => Number([Cell.BOX, Cell.MASTER_BOX].includes(slab.td.type));
    // Where several slabs belong together, the anchor stands for them all and is the one goal.
    const goals = this.slabs.filter((slab) => !EMPTY.includes(slab.td.type) && anchorOf(this.slabs, slab) === slab);
    const missed: string[] = [];
    for (const goal of goals.sort((a, b) => order(a) - order(b))) {
      if (!this.visited.has(goal) && !(await this.goTo(goal)))
        missed.push(`${goal.td.row} ${goal.td.col} from ${this.at.td.row} ${this.at.td.col}`);
    }
    return missed;
  }
}

/** So that nobody has to fight for long. */
function weaken({ map }: MazeRun): void {
  // The army is taken from the first layer of the first stage.
  const { map: easy } = table.getFromGroup('mazeLayer', 1, 1)[1];
  const [army] = Object.values(easy).flatMap((row) => Object.values(row).flatMap((cell) => cell.army ?? []));
  // Changes the map of the layer he is on, so it has to be called again after each new layer.
  for (const cell of Object.values(map).flatMap((row) => Object.values(row))) if (cell.army) cell.army = army;
}

const begun = (document: PlayerDocument, type: number, stage: number): MazeRun => {
  delete document.maze;
  // Goes round the route for opening, so neither the level nor the attempts of the day matter.
  beginRun(document, type, stage, Date.now());
  return document.maze as never as MazeRun;
};

test('on each layer he reaches whatever it holds, and the way out', async () => {
  const { guest, document, end } = await visitAs('rich');
  const seen = new Set<number>();
  for (const { type, showReward } of Object.values(table.getAll('maze') ?? {})) {
    for (const stage of showReward.keys()) {
      const run = begun(document, type, stage + 1);
      for (const [i, board] of run.ids.entries()) {
        // Stages may have boards in common, and walking each of them once is enough.
        if (seen.has(board)) continue;
        seen.add(board);
        // Enters the layer directly. If the board before it was passed over as seen, nobody has
        // climbed the stairs to get here.
        if (i) enterLayer(run, i + 1);
        weaken(run);
        const wanderer = new Wanderer(guest, run);
        expect(await wanderer.explore(), `board ${board}`).toEqual([]);
        const isLast = i === run.ids.length - 1;
        const out = wanderer.slabs.find(({ td }) => td.type === (isLast ? Cell.GATE : Cell.STAIRS)) as Slab;
        // The last layer ends at its gate, which turns into stairs when the master has fallen. By
        // now explore has beaten him.
        if (isLast) expect(shownType(out.td, !!run.progress[Cell.MASTER])).toBe(Cell.STAIRS);
        // Read before he leaves, because the same run is moved on to the next layer on the stairs.
        const { layer } = run;
        expect(await wanderer.goTo(out, true), `out of ${board}`).toBe(true);
        expect(document.maze?.layer).toBe(isLast ? undefined : layer + 1);
      }
    }
  }
  // Without this the test would also pass if the tables were empty and no board was walked.
  expect(seen.size).toBeGreaterThan(7);
  await end();
}, 120_000);

test('the secret maze is walked without turning; its boxes ask for a VIP level and diamonds, and it ends with its hour', async () => {
  let now = Date.now();
  const { guest, document, end } = await visitAs('rich', { now: () => now });
  const run = begun(document, 1, 1);
  // Made by hand, so no master has to be beaten for it.
  document.mazeSecret = secretOf(run, now);
  const wanderer = new Wanderer(guest, document.mazeSecret as never, true);
  const before = countOf(document, itemIds.ITEM_DIAMOND);
  expect(await wanderer.explore()).toEqual([]);
  // The fourth argument of a secret box is its price in diamonds. All boxes together must cost
  // just what is missing from the bag.
  const prices = wanderer.slabs.flatMap(({ td }) => (td.type === Cell.SECRET_BOX ? [td.args?.[3] as number] : []));
  expect(before - countOf(document, itemIds.ITEM_DIAMOND)).toBe(prices.reduce((a, b) => a + b));

  // The boxes of the first one have been opened, so the refusal needs a new one.
  document.mazeSecret = secretOf(run, now);
  document.vip = 0;
  // A box whose first argument, the VIP level, is above zero.
  const rich = wanderer.slabs.find(({ td }) => td.type === Cell.SECRET_BOX && td.args?.[0]) as Slab;
  const poor = new Wanderer(guest, document.mazeSecret as never, true);
  // He waits on a plain cell in the row of the box, so that the level is what stops him and not
  // the distance.
  await poor.goTo(poor.slabs.find(({ td }) => td.row === rich.td.row && td.type === Cell.PLAIN) as Slab);
  const ask = () => guest.ask(route.mazeMove, { mid: SECRET_BOARD, row: rich.td.row, col: rich.td.col });
  // The state of the cell is still empty: a refused box is not marked as entered.
  expect([(await ask()).code, document.mazeSecret?.map[rich.td.row][rich.td.col]]).toEqual([code.FAIL, {}]);
  now += OneHour;
  expect((await ask()).code).toBe(code.ACTIVITY_END);
  await end();
});

test('two runs a day are free, more are bought, and there is one at a time', async () => {
  let now = Date.now();
  const { guest, document, end } = await visitAs('midway', { now: () => now });
  const open = async (type = 1, stage = 1) => (await guest.ask(route.mazeOpen, { type, stage })).code;
  const close = async () => (await guest.ask(route.mazeClose)).code;
  const sweep = () => guest.ask(route.mazeSaodang, { type: 1, stage: 1 });
  // In order: a type that is still locked, a stage that does not exist, no run to close, and a
  // stage that was never passed.
  expect([await open(3), await open(1, 4), await close(), (await sweep()).code]).toEqual([
    ...[MazeCode.STAGE_LOCKED, code.FAIL, code.FAIL, code.FAIL],
  ]);
  // The refused second run uses no attempt, or the next line could not open one more.
  expect([await open(), await open(2), await close()]).toEqual([0, MazeCode.OTHER_RUN, 0]);
  expect([await open(), await close(), await open()]).toEqual([0, 0, MazeCode.NO_ATTEMPT]);
  // The stage counts as passed now, so the sweep is refused for want of an attempt alone.
  document.mazePassStage = { 1: { 1: 1 } };
  expect((await sweep()).code).toBe(MazeCode.NO_ATTEMPT);
  const before = countOf(document, itemIds.ITEM_DIAMOND);
  const buy = async (count: number) => (await guest.ask(route.mazeBuyTimes, { count })).code;
  // None is too few and 6 is over the limit of the day. After 2 are bought, 4 more would make 6
  // again.
  expect([await buy(0), await buy(6), await buy(2), await buy(4)]).toEqual([
    ...[code.FAIL, code.WORLDBOSS_BUY_TIME_NO_CHANCE, 0, code.WORLDBOSS_BUY_TIME_NO_CHANCE],
  ]);
  // Two attempts at 75 each. The three refused requests cost nothing.
  expect(before - countOf(document, itemIds.ITEM_DIAMOND)).toBe(150);
  expect((await sweep()).reward).toEqual(table.get('maze', 1).showReward[0]);
  // The sweep used one of the two bought attempts and this run the other, so the store is empty.
  expect([await open(), document.counter.maze]).toEqual([0, { storeTimes: 0 }]);
  // The run of yesterday is still there and has to be closed before the free attempt of the new
  // day can be used.
  now += OneDay;
  expect([await close(), await open()]).toEqual([0, 0]);
  await end();
});

/** He stands on the middle of three cells of the first board's left column. */
const STONE = { row: 2, col: 1 };

test('a turn and a step are taken once, and a defeat moves nobody', async () => {
  const { guest, document, end } = await visitAs('midway');
  const run = begun(document, 1, 1);
  const move = async (row: number, col: number) => (await guest.ask(route.mazeMove, { mid: 101, row, col })).code;
  const turn = async (row: number, col: number) => (await guest.ask(route.mazeRevolve, { row, col })).code;
  expect([await move(3, 1), await move(2, 1), await turn(1, 1), await turn(3, 2)]).toEqual([
    ...[MazeCode.TOO_FAR, MazeCode.NO_DOORS, code.FAIL, code.FAIL],
  ]);
  // One turn opens the way. The repeated step is too far, since he already stands there, and the
  // cell is counted once.
  expect([await turn(2, 1), await move(2, 1), await move(2, 1)]).toEqual([0, 0, MazeCode.TOO_FAR]);
  expect(run.progress).toEqual({ [Cell.ITEMS]: 1 });
  const { army: strong } = table.getFromGroup('mazeLayer', 3, 3)[3].map[3][3];
  // Puts an army of a much later stage on the next cell and turns its slab so that the step is
  // allowed.
  run.map[3][1] = { army: strong as number, revolve: 2 };
  const lost = await guest.ask(route.mazeMove, { mid: 101, row: 3, col: 1 });
  // A lost fight is no error: the answer has the battle but no reward.
  expect([lost.code, !!lost.data, lost.reward]).toEqual([0, true, undefined]);
  expect(run).toMatchObject(STONE);
  await end();
});

test('a box waits until enough guards are beaten', async () => {
  const { guest, document, end } = await visitAs('rich');
  const run = begun(document, 1, 2);
  // before it, on a slab whose bridge leads down
  Object.assign(run, { row: 4, col: 1 });
  // Counts as entered and is turned towards the box, whose own slab is turned on the next line.
  run.map[4][1] = { isEnter: true, revolve: 1 };
  run.map[5][1].revolve = 1;
  const ask = () => guest.ask(route.mazeMove, { mid: 102, row: 5, col: 1 });
  // One guard is beaten where the box asks for two.
  document.questMaze = { 1: [1] };
  expect([(await ask()).code, run.row]).toEqual([MazeCode.BOX_LOCKED, 4]);
  document.questMaze = { 1: [2] };
  expect(await ask()).toMatchObject({ code: 0, reward: [expect.any(Array)] });
  await end();
});

test('pedlars sell each thing once, and teachers pay for what was done since they asked', async () => {
  let now = Date.now();
  const { guest, document, end } = await visitAs('midway', { now: () => now });
  const run = begun(document, 1, 1);
  const endTime = now + OneHour;
  // The pedlar is asked for by the key of his event, here 5, but the teacher by the id of his
  // quest, here 11.
  run.events = { 5: { id: 7, shopId: 1, buy: {}, endTime }, 6: { id: 8, questId: 11, resources: { 1: 7 }, endTime } };
  const diamonds = countOf(document, itemIds.ITEM_DIAMOND);
  const buy = (idx: number) => guest.ask(route.mazeBuy, { id: 5, idx });
  expect([(await buy(0)).code, (await buy(0)).code, (await buy(9)).code]).toEqual([0, code.FAIL, code.FAIL]);
  expect(diamonds - countOf(document, itemIds.ITEM_DIAMOND)).toBe(table.get('mazeShop', 1).buyCost[0][0][1]);
  document.questMaze = { 11: [0] };
  const claim = async () => (await guest.ask(route.mazeClaimQuest, { id: 11 })).code;
  // Asked before anything is done, to see that the goal is still open. The two levies then meet
  // it.
  const early = await claim();
  await guest.ask(route.levy, { count: 1 });
  await guest.ask(route.levy, { count: 1 });
  expect([early, await claim(), await claim()]).toEqual([code.FAIL, 0, code.FAIL]);
  now += 2 * OneHour;
  // Another thing than the one bought above, so that the time is what refuses it.
  expect((await buy(1)).code).toBe(MazeCode.SHOP_GONE);
  await end();
});

test('blessings win fights that are lost without them', async () => {
  const { server, document, end } = await visitAs('midway');
  const player = server.world.players.get(document.userId) as Player;
  const blessings = [1, 2, 3].map((id) => table.get('mazeEvent', id));
  const armies = Object.values(table.getGroup('mazeLayer', 2) ?? {}).flatMap((stage) => Object.values(stage));
  // Counts the wins over four fixed seeds. Both rounds use the same ones, so the blessings are all
  // that differs between them.
  const wins = (army: number, isBlessed: boolean) =>
    [1, 2, 3, 4].filter((seed) => {
      const lift = isBlessed ? { lift: (unit: { country?: number; job: number }) => liftOf(blessings, unit) } : {};
      const fight = fightFor({ player, ...lift }, { armies: [army] }, { seed });
      return 'win' in fight && fight.win;
    }).length;
  const [plain, blessed] = [false, true].map((isBlessed) => armies.map(({ bossArmy }) => wins(bossArmy, isBlessed)));
  // The sums are compared and not fight by fight, so a single army may go either way.
  expect(blessed.reduce((a, b) => a + b)).toBeGreaterThan(plain.reduce((a, b) => a + b));
  await end();
}, 60_000);
