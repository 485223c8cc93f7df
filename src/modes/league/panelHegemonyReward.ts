/** @namespace hegemonyArea */
import { tween } from '#engine/tween';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { ScaleMode, Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { spanScreen } from '#ui/placing';
import { calcScrollV } from '#ui/scrolling';
import { tap } from '#ui/tap';
import { IrHegemonyRewardStage } from './irHegemonyRewardStage.ts';
import { baseOf, landsOf, stepsOf } from './records.ts';
import { climbed, distanceTo, GROUND, LAND, seenSteps } from './way.ts';
import { WgtHegemonyScoreLine } from './wgtHegemonyScoreLine.ts';

/**
 * Draws the lands as one long list with a column of score marks beside it, and keeps the two
 * scrollers at the same position. Nothing measures the drawn rows: heights and marks are worked
 * out from the same land height, gap and padding that the list uses, so these must agree or the
 * marks drift from their steps. The column is filled at once, while the scrolling to the player's
 * land waits for a timer. A flag that outlives the panel makes the first opening glide there and
 * later ones jump.
 */
const [FIRST_TIME, LATER, GLIDES] = [300, 100, 300];
/** Below the mark, above the ground. */
const LINES_AT = 2;

/** The whole way of the league has been seen since the program started. */
let isKnown = false;

/** All lands, the highest at the top, with what their steps bring, and how far the player has come. */
export class PanelHegemonyReward extends panel('PanelHegemonyReward', {
  ...{ scaleMode: ScaleMode.FULL_SCREEN, zOrder: Z.PANEL, mask: false, title: 'hegemony', bottom: -1 },
  ...{ excludeKey: 'PanelHegemonyReward' },
}) {
  /**
   * Highest id first. The sums in showProgress take ids to run from 1 without gaps, so that land n
   * has lands.length - n others above it.
   */
  private lands: number[] = [];

  override onCreate(): void {
    const { dsRich, remoteSeason } = kuser.hegemonyAreaManager;
    tap(this.bnRich, () => dispatchEvent(def.OPEN_HEGEMONY_PRIVILEGE));
    this.bindWithFunc(dsRich, (isRich) => {
      this.gpRich.visible = !isRich;
    });
    this.lands = landsOf(remoteSeason)
      .map(({ id }) => id)
      .sort((a, b) => b - a);
    this.ls.itemRenderer = IrHegemonyRewardStage;
    this.ls.data = this.lands;
    const { scStage, scProgress } = this;
    // Each scroller passes its position to the other, so the player can drag either one.
    scStage.on('change', () => {
      scProgress.scrollV = scStage.scrollV;
    });
    scProgress.on('change', () => {
      scStage.scrollV = scProgress.scrollV;
    });
    // Must come after the lands and the list are set, since the height is worked out from both.
    this.gpProgress.height = this.imProgressBg.height = this.wayHeight;
    this.setTimeout(this.showPlace, this, isKnown ? LATER : FIRST_TIME);
    this.showProgress();
  }

  override resize(): void {
    super.resize();
    spanScreen(this.gpAll);
  }

  /** Each with the gap below it. */
  private get pitch(): number {
    return LAND + this.ls.gap;
  }

  /**
   * There is one gap fewer than there are lands, hence the subtraction: nine lands take nine
   * heights, eight gaps and the two paddings.
   */
  private get wayHeight(): number {
    const { ls, lands, pitch } = this;
    return lands.length * pitch - ls.gap + ls.paddingTop + ls.paddingBottom;
  }

  /** The player's land lies at the bottom, as far as his steps leave room. */
  private showPlace(): void {
    const { lands, ls, scStage } = this;
    const { area, remoteSeason, scores } = kuser.hegemonyAreaManager;
    const land = calcScrollV(
      {
        ...{ idx: lands.indexOf(area), ph: LAND, gap: ls.gap, top: ls.paddingTop, bottom: ls.paddingBottom },
        ...{ tn: lands.length, sh: scStage.height },
      },
      3,
    );
    // For a land near the top the difference could fall below zero, which would lie before the
    // start of the way.
    const place = Math.max(0, land - seenSteps(area, remoteSeason, scores[0]));
    if (isKnown) {
      scStage.scrollV = place;
      return;
    }
    // Set before the glide begins, so a panel opened from now on jumps.
    isKnown = true;
    tween<{ scrollV: number }>(scStage).to({ scrollV: place }, GLIDES, 'quadOut');
  }

  private showProgress(): void {
    const { lands, ls, pitch, gpProgress, imProgress, gpScore, wayHeight } = this;
    const { area, remoteSeason, scores } = kuser.hegemonyAreaManager;
    const [score] = scores;
    // Measured from the bottom up: in land 3 there are two whole lands with their gaps beneath,
    // then the padding, the ground and what was climbed in the land itself. Positions count from
    // the top, so it is subtracted from the whole height below.
    const height = (area - 1) * pitch + ls.paddingBottom + GROUND + climbed(area, remoteSeason, score);
    this.lbScore.text = String(score);
    Object.assign(imProgress, { height, y: wayHeight - height });
    gpScore.y = wayHeight - height;
    for (const land of lands) {
      // The ground of this land, counted from the top: of nine lands, land 9 has none above it and
      // land 1 has eight.
      let y = (lands.length - land) * pitch + ls.paddingTop + LAND - GROUND;
      // The first mark is the score of entry and stands on the ground. The steps follow it, so
      // mark 1 lies distanceTo(0) higher and mark 2 a further distanceTo(1).
      const marks = [baseOf(land, remoteSeason), ...stepsOf(land, remoteSeason).map((step) => step.score)];
      for (const [i, mark] of marks.entries()) {
        if (i) y -= distanceTo(i - 1);
        // Each line goes in at the same index and pushes earlier ones up, so all of them stay
        // above the first two children and below the rest.
        gpProgress.addChildAt(Object.assign(new WgtHegemonyScoreLine(mark), { y }), LINES_AT);
      }
    }
  }
}
