/** @namespace hegemonyArea */
import { Image } from '#engine/display/image';
import { showShare } from '#engine/display/showShare';
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import '#items/cells/widgetItem'; // the skin has one
import { emptyBox } from '#ui/emptyBox';
import { bestOf } from './awards.ts';
import { baseOf, landOf, stepsOf } from './records.ts';

/**
 * Milliseconds in which the bar grows from the share shown to the target.
 */
const FILLS = 300;
const MARK = { size: 36, top: 2 };

/** A land on its tripod, and how far the player has come through it. */
export class WgtHegemonyStage extends widget('WgtHegemonyStage') {
  /** the gift of the next step shows */
  showBox = false;
  private shown = 0;
  /**
   * Where the bar ends by the present score. It differs from `shown` after setArea with an old
   * score, until updateProgress has run.
   */
  private target = 0;

  /**
   * Set `showBox` before this call, since the gift is chosen here. A land without a record leaves
   * the widget as it was.
   */
  setArea(area: number, usesOldScore = false): void {
    const { scores, remoteSeason } = kuser.hegemonyAreaManager;
    const land = landOf(area, remoteSeason);
    if (!land) return;
    const base = baseOf(area, remoteSeason);
    const span = land.upgradeScore - base;
    const [now, before = now] = scores;
    // a defeat is not shown step by step
    const score = usesOldScore && now >= before ? before : now;
    this.imCom.source = land.building;
    // With a base of 1000, a border of 1500 and scores [1300, 1200], the target is 0.6, and the
    // share starts at 0.4 if the old score is used.
    this.target = Math.min(1, (now - base) / span);
    this.share = (score - base) / span;
    this.showSteps(area, (reached) => (reached - base) / span);
    this.showNext(area, score);
  }

  /** Of the bar. */
  get share(): number {
    return this.shown;
  }
  set share(share: number) {
    this.shown = Math.min(1, share);
    showShare(this.imProgress, this.shown);
  }

  updateProgress(done: () => unknown = noop): void {
    // A tween still running would write `share` against the new one.
    removeTweens(this);
    tween<WgtHegemonyStage>(this).to({ share: this.target }, FILLS).call(done);
  }

  protected override leaveStage(): void {
    removeTweens(this);
    super.leaveStage();
  }

  /** The last one may be the border itself. */
  private showSteps(area: number, placeOf: (score: number) => number): void {
    const { gpLine, imProgress } = this;
    emptyBox(gpLine);
    for (const { score } of stepsOf(area, kuser.hegemonyAreaManager.remoteSeason)) {
      const place = placeOf(score);
      // A mark here would sit on the end of the bar, which stands for the border.
      if (place >= 1) continue;
      const { size, top } = MARK;
      // Centres the mark: at 0.5 of a bar 400 wide, x is 200 - 18 = 182.
      const x = place * imProgress.width - size / 2;
      gpLine.addChild(Object.assign(new Image(), { source: 'jdkd_png', width: size, height: size, x, y: top }));
    }
  }

  private showNext(area: number, score: number): void {
    // The first step above the score wins, so this relies on steps in rising order. With an old
    // score the gift stays that of the step not yet reached then.
    const next = stepsOf(area, kuser.hegemonyAreaManager.remoteSeason).find((step) => step.score > score);
    const gift = this.showBox && next ? bestOf(next.rewardFree) : undefined;
    this.gpNextBox.visible = !!gift;
    if (gift) this.wgtItem.setData(gift[0], 1);
  }
}
