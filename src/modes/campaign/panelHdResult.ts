/** @namespace hdun */
import { ResultPanel } from '#battle/results/resultPanel';
import type { Image } from '#engine/display/image';
import type { TweenGroup } from '#engine/display/tweenGroup';
import { director } from '#framework/director';
import { WidgetItemEx } from '#items/cells/namedCells';
import { awardToItem } from '#ui/costs/awards';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { tap, tapOnce } from '#ui/tap';

const [BACK, AGAIN] = [0, 1];

/** How the player has left the last one: 1 to fight again. */
export let thisCloseType = BACK;

export interface HdResult {
  /** what the fight has cost */
  tpLost: string;
  /** 0: it is lost */
  star: number;
  reward: readonly ItemCount[];
  lostCause1: string;
  lostCause2: string;
}

const MOST_STARS = 3;
/** Where the stars stand, from the middle of the screen, and half of their height. */
const [ARC, HALF_ARC] = [-530, 100];

/** On a low screen the stars come closer to the sign. */
export const starsAt = (): number => Math.max(ARC, HALF_ARC - director.height / 2);

/** The end of a battle that leads nowhere by itself: whoever opens it reads `thisCloseType` when it has closed. */
export class PanelHdResult extends panel(
  'PanelHdResult',
  { scaleMode: ScaleMode.FULL_SCREEN, sound: 0, title: 'None', bottom: 0 },
  ResultPanel,
) {
  constructor(private readonly result: HdResult) {
    super();
  }

  override resize(): void {
    super.resize();
    this.gpStars.verticalCenter = starsAt();
  }

  private get isWon(): boolean {
    return this.result.star > 0;
  }

  override onCreate(): void {
    const { isWon, result, gpStars, lsReward } = this;
    const { star, reward, tpLost, lostCause1, lostCause2 } = result;
    thisCloseType = BACK;
    for (const part of [this.gpButton, this.gpStar, this.gpBns]) part.visible = false;
    this.gpPlain.visible = true;
    this.gpWin.visible = isWon;
    this.gpLose.visible = this.btnClose.visible = !isWon;
    this.lbTpLost.text = tpLost;
    if (!isWon) [this.lbTime.text, this.lbTimeout.text] = [lostCause1, lostCause2];
    gpStars.children.forEach((image, i) => {
      (image as Image).source = i < star ? 'battle_star_png' : 'battle_star_grey3_png';
    });
    lsReward.itemRenderer = WidgetItemEx;
    lsReward.data = awardToItem(reward, undefined, true);
    this.gpTold.alpha = gpStars.alpha = 0;
    this.playSign(isWon, () => this.play(this.born, () => this.play(this.stars, () => this.goOn())));
  }

  private play(group: TweenGroup, next: () => unknown): void {
    this.getTweenGroupControl(group).play(0, (isDone) => isDone && next());
  }

  /** Who can do better may try at once. */
  private goOn(): void {
    const { isWon, gpBns, gpAgain, gpNextBtn } = this;
    gpBns.visible = isWon && this.result.star < MOST_STARS;
    if (gpBns.visible) {
      tap(gpNextBtn, () => this.close());
      tap(gpAgain, () => {
        thisCloseType = AGAIN;
        this.close();
      });
      return;
    }
    this.lbNotice.visible = true;
    this.getTweenGroupControl(this.tgNotice).loop();
    tapOnce(this.rect, () => this.close());
  }
}
