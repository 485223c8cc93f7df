/** @namespace hdun */
import { BattleResultState, PanelBattleResult } from '#battle/results/panelBattleResult';
import { toCity } from '#battle/view/toCity';
import type { BestPass } from '#battle/vis/widgetBattleBestPass';
import type { Box } from '#engine/display/box';
import type { Parts } from '#engine/skins/parts';
import { tween } from '#engine/tween';
import { director } from '#framework/director';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { challenge } from './challenge.ts';
import { starsAt } from './panelHdResult.ts';
import { PanelHistoryDungeon } from './panelHistoryDungeon.ts';
import type { HistoryBattleRow } from './rows.ts';

/**
 * A star starts small and unseen, swells a little beyond its size and settles back.
 */
const FROM = { alpha: 0, scaleX: 0.4, scaleY: 0.4 };
const LARGE = { alpha: 1, scaleX: 1.1, scaleY: 1.1 };
/**
 * Times of that movement. The third star waits 400, is largest at 700 and rests at 800.
 */
const [NEXT, GROWS, SETTLES] = [200, 300, 100];

/** Back to the map. After a victory, `preStar` lets its new stars fly. */
export const toMap = ({ type, difficulty, id }: HistoryBattleRow, preStar?: number): void =>
  toCity(() => director.scene.push(new PanelHistoryDungeon(type, difficulty, id, preStar)));

/**
 * Merges the parts of the other skin into the class, because the constructor swaps the skin of the
 * base for that one.
 */
export interface PanelHdunResult
  extends Pick<Parts<'PanelHdResult'>, 'gpButton' | 'gpStar' | 'gpPlaces' | 'btnAgain' | 'btnNext'> {}

/** How a battle of the campaign has ended: the stars rise over its sign. */
export class PanelHdunResult extends PanelBattleResult {
  constructor(
    result: BattleResultState,
    private readonly earned: number,
    reward: readonly ItemCount[] | undefined,
    private readonly row: HistoryBattleRow,
    private readonly next: HistoryBattleRow | null,
    private readonly preStar: number,
    best: BestPass | undefined,
  ) {
    super(result, reward, best);
    this.skin = 'PanelHdResult';
    this.t2 = row.type > 1;
    // Only a victory hands `preStar` on; after a defeat the map opens without a flight of stars.
    this.byClose(() => toMap(row, this.isWon ? preStar : undefined));
  }

  private get isWon(): boolean {
    return this.result === BattleResultState.Win;
  }

  override resize(): void {
    super.resize();
    if (this.gpStar) this.placeStars(); // it may still wear the skin of all ends
  }

  private placeStars(): void {
    // The earned stars and their places share one centre, so they have to move together.
    for (const arc of [this.gpStar, this.gpPlaces]) arc.verticalCenter = starsAt();
  }

  override onCreate(): void {
    const { isWon, lbNotice, gpButton, gpStar, row, next, preStar } = this;
    if (isWon) lbNotice.text = ''; // the buttons lead on
    gpButton.showing = isWon;
    super.onCreate();
    this.placeStars();
    // Fights the same battle with the same way onward and the same count of stars from before.
    tap(this.btnAgain, () => challenge(row, next, preStar));
    // Closing is enough: the step given to `byClose` in the constructor leads to the map.
    tap(this.btnNext, () => this.close());
    gpStar.children.forEach((star, i) => {
      // All are hidden first, so a star that was not earned, or any star after a defeat, stays
      // unseen and only its place shows.
      star.alpha = 0;
      if (!isWon || i >= this.earned) return;
      tween(star as Box)
        .set(FROM)
        .wait(NEXT * i)
        .to(LARGE, GROWS)
        .to({ scaleX: 1, scaleY: 1 }, SETTLES);
    });
  }
}
