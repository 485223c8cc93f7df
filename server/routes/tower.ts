/** The tower: fights for its floors, and sweeps of the highest one that is cleared. */
import type { FloorRow, TowerLine } from '#battle/prelude/tower';
import { code } from '#framework/code';
import { OpenKey } from '#framework/def/openKeys';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import type { Climb } from '#modes/tower/records';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair, spend } from '#server/bag';
import { board } from '#server/boards';
import { oneOf, whole } from '#server/checks';
import { did } from '#server/deeds';
import { fightFor } from '#server/fight/fightFor';
import { tellGlobally, weakestWinner } from '#server/globalInfo';
import { isOpen } from '#server/opening';
import { privilegesOf } from '#server/privileges';
import { todayOf } from '#server/today';
import { sweepsLeft } from '#server/tower';
import { getFuncOpenByKey } from '#ui/rows/findRow';
import type { ItemCount } from '#ui/rows/items';

const line = oneOf<TowerLine>(1, 2);

const floorAt = (id: TowerLine, layer: number): FloorRow | null => table.getFromGroup('killGeneral', id, layer, null);

/**
 * Who has not climbed yet stands at floor 1 with none cleared. This default is not written to the
 * document until a victory stores it.
 */
const climbOf = (document: PlayerDocument, id: TowerLine): Climb =>
  document.killGeneral?.[id] ?? { layers: 1, layersMax: 1, count: 0 };

/**
 * `layersMax` is the floor after the highest cleared one: 6 means five cleared, and 1 means none.
 */
const clearedBy = (document: PlayerDocument, id: TowerLine): number => climbOf(document, id).layersMax - 1;

function mayEnter(document: PlayerDocument, id: TowerLine): boolean {
  // The second line needs the tower and the second team to be open, and its own level besides.
  const keys = id === 1 ? [OpenKey.KillGeneral] : [OpenKey.KillGeneral, 'doubleTeam'];
  const hasOpened = (key: string) => {
    const rule = getFuncOpenByKey(key);
    // A key without a rule counts as closed.
    return !!rule && isOpen(rule, document);
  };
  return keys.every(hasOpened) && document.level >= table.get('KillGeneralType', id).level;
}

/**
 * A list that is missing counts as empty, as with a floor that has no first reward. The pairs are
 * copied, so the table's own arrays are not passed on.
 */
const paid = (...gifts: (readonly ItemCount[] | undefined)[]): ItemPair[] =>
  gifts.flatMap((items = []) => items.map(([id, count]): ItemPair => [id, count]));

for (const id of [1, 2] as const) {
  // Zero cleared floors become `undefined`, so that nobody is entered on the board with a height
  // of 0.
  board(`killGeneral_${id}`, ({ document }) => clearedBy(document, id) || undefined);
  tellGlobally(`kill_${id}`, (world, path, asker) => {
    // `path` arrives as text and names the floor. Where there is no such floor, a single 0 stands
    // in for the armies.
    const armies = floorAt(id, Number(path))?.bossArmy ?? [0];
    return weakestWinner(world, asker, armies, ({ document }) => clearedBy(document, id) >= Number(path));
  });
}

export default {
  [route.killGeneralBattle]: answer({ id: line, layer: whole }, ({ payload: { id, layer }, player, document }) => {
    const climb = climbOf(document, id);
    const floor = floorAt(id, layer);
    if (!mayEnter(document, id)) return { code: code.FAIL };
    // Only the floor he stands at may be fought, neither a higher one nor one already passed.
    // Above the last floor there is no row, and the answer is the same.
    if (!floor || layer !== climb.layers) return { code: code.KILLGENERAL_NO };
    const fight = fightFor({ player, both: id > 1 }, { armies: floor.bossArmy });
    if ('code' in fight) return fight;
    did(document, 'fight');
    did(document, 'tower');
    // The deeds above count for a defeat too, but the climb and the bag stay as they were.
    if (!fight.win) return { battle: fight.battle };
    // With `layers` 3 and `layersMax` 8, floor 3 was cleared before: it pays without the first
    // reward, and `layersMax` stays 8. With both at 5, the first reward comes too and both become
    // 6.
    const isFirst = layer >= climb.layersMax;
    const reward = paid(isFirst ? floor.firstRewardShow : [], floor.rewardShow);
    const layersMax = Math.max(climb.layersMax, layer + 1);
    document.killGeneral = { ...document.killGeneral, [id]: { ...climb, layers: layer + 1, layersMax } };
    grant(document, reward);
    return { battle: fight.battle, reward };
  }),

  [route.killGeneralSweep]: answer({ id: line }, ({ payload: { id }, player, document, world }) => {
    const now = world.now();
    const today = todayOf(player, document, now);
    // The floor swept is the highest cleared, not the one he stands at. With none cleared this
    // asks for floor 0, which has no row, and the sweep is refused.
    const floor = floorAt(id, clearedBy(document, id));
    if (!mayEnter(document, id)) return { code: code.FAIL };
    if (!floor) return { code: code.KILLGENERAL_SWEEP_NO };
    // Free sweeps are used up before paid ones, and the two are counted apart.
    if (sweepsLeft(document, now) > 0) today.killGeneralSweepFree = (today.killGeneralSweepFree ?? 0) + 1;
    else {
      const { killGeneralSweepPay: used = 0 } = today;
      if (used >= (privilegesOf(document, now)('killGeneralSweepPay') ?? 0)) return { code: code.TIMES_USED_UP };
      const [item, prices] = getConst<[number, number[]]>('KILL_GENERAL_SWEEP_COST', [0, []]);
      // The number of sweeps already paid for today picks the price: 25 for the first, 30 for the
      // second. Beyond the end of the list the last price stays.
      const short = spend(document, [[item, prices[Math.min(used, prices.length - 1)]]]);
      if (short) return short;
      // Counted after the payment, so a sweep he cannot afford does not use up one of the day's.
      today.killGeneralSweepPay = used + 1;
    }
    const reward = paid(floor.rewardShow);
    did(document, 'tower');
    grant(document, reward);
    return { reward };
  }),
} satisfies Routes;
