/** How far the ready accounts are in the dungeons of the day. */
import { gradeLevels, lanterns } from '#content/tables/modes/lanterns';
import type { DungeonRecord, GradeRecord } from '#modes/dungeon/rows';

/** He has won what his level opens, and emptied the chests; `rest` says what is otherwise, by kind and grade. */
export function dungeonsOf(level: number, rest: Record<number, Record<number, GradeRecord>> = {}): DungeonRecord {
  const won = (kind: number) =>
    gradeLevels(lanterns[kind - 1]).flatMap((needed, i) =>
      needed <= level ? [[i + 1, { progress: 1, isFirstClaim: true }] as const] : [],
    );
  const kinds = lanterns.map((_, i) => i + 1);
  return Object.fromEntries(
    kinds.map((kind) => [
      kind,
      { count: 0, buyCount: 0, countPlus: 0, recordData: { ...Object.fromEntries(won(kind)), ...rest[kind] } },
    ]),
  );
}
