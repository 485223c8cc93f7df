/** Which suits a piece belongs to, and what their pieces bring together. */
import { table } from '#framework/table';

const MOST_PIECES = 6;

export class Suits {
  /** by piece, in the order of the table */
  readonly suitData: Record<number, number[]> = {};
  /** by suit, how many bonuses so many pieces reach: 0 to 6 */
  readonly suitNeed: Record<number, number[]> = {};
  readonly suitQuality: Record<number, number> = {};

  constructor() {
    for (const { id, equips, props } of Object.values(table.getAll('armorSuit') ?? {})) {
      this.suitQuality[id] = table.get('item', equips[0], null)?.quality ?? 0;
      this.suitNeed[id] = Array.from(
        { length: MOST_PIECES + 1 },
        (_, pieces) => props.filter(([needed]) => needed <= pieces).length,
      );
      for (const cid of equips) {
        this.suitData[cid] ??= [];
        this.suitData[cid].push(id);
      }
    }
  }

  /** The highest one counts when pieces are compared; 0 for a piece without any. */
  suitRankOf(cid: number): number {
    return Math.max(0, ...(this.suitData[cid] ?? []));
  }

  /** The best suit of which these pieces reach one more bonus than those before. */
  suitReached(
    before: readonly number[],
    after: readonly number[],
  ): [suit: number, pieces: number, before: number] | undefined {
    const had = this.count(before);
    const news = [...this.count(after)].filter(
      ([suit, pieces]) => this.suitNeed[suit][pieces] > this.suitNeed[suit][had.get(suit) ?? 0],
    );
    const [best] = news.sort(([a], [b]) => this.suitQuality[b] - this.suitQuality[a]);
    return best && [best[0], best[1], had.get(best[0]) ?? 0];
  }

  /** A piece counts for the first of its suits. */
  private count(cids: readonly number[]): Map<number, number> {
    const pieces = new Map<number, number>();
    for (const cid of cids) {
      const suit = this.suitData[cid]?.[0];
      if (suit !== undefined) pieces.set(suit, (pieces.get(suit) ?? 0) + 1);
    }
    return pieces;
  }
}
