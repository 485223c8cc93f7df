/** @namespace tournament */
import { kuser } from '#framework/kuser';
import { getHeroIdle } from '#hero/figures/heroIdle';
import { postReward } from '#items/rewards/postReward';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { SPRING, SpringingPanel } from './springingPanel.ts';
import type { TournamentAct } from './tournamentAct.ts';
import { fillStrip, SCROLL, scrollStrip, type WidgetTournamentBox } from './widgetTournamentBox.ts';

const FIGURE = 0.65;
/**
 * In milliseconds: the wait before the strip is moved, and the wait before closing when there is
 * nothing to move.
 */
const PAUSE = 500;
/** The player sees where he stands now. */
const SEEN = 1200;

/** Who has risen opens the chest of the grade that he leaves. */
export class PanelTournamentGradeUp extends panel('PanelTournamentGradeUp', {}, SpringingPanel) {
  private boxes: WidgetTournamentBox[] = [];

  constructor(
    private readonly act: TournamentAct,
    private readonly grade: number,
  ) {
    super();
  }

  override onCreate(): void {
    const { act, grade } = this;
    tap(this.bnClaim, () => this.claimReward());
    // All chests of the strip can be tapped, but the handler answers just for the grade that is
    // being left.
    this.boxes = fillStrip(this.gpBox, act, grade, ({ id }) => id === grade && this.claimReward());
    // Without a strongest hero, or with one who is not in the list, the figure is left out.
    const hero = kuser.heroManage.heroes[kuser.embattle.mostPowerfulHeroSid ?? ''];
    if (hero) this.gpHero.addChild(getHeroIdle(hero.cid, FIGURE, hero.dsStar.value));
  }

  /**
   * SpringingPanel calls this as its spring begins, so the delay of SPRING lets the ribbons fall
   * when the panel stands still.
   */
  override onOpenFinish(): void {
    this.dropRibbons('JBX-CaiDai-2', SPRING);
  }

  /**
   * The button and the chest both lead here, and couldClaimBox stops a claim that is not possible.
   * A refusal leaves the panel open. A success goes on through startAnim and scrollBox to
   * closeAll.
   */
  claimReward(): void {
    const { act, grade } = this;
    if (!act.couldClaimBox(grade)) return;
    act.requestOnce({ act: 'claim', id: grade }, (reply) => {
      const { code, reward } = reply;
      if (code || this.destroyed) return;
      delete reply.reward; // shown here: the chests move on when it has closed
      const shown = postReward(reward);
      if (shown) shown.byClose(() => this.startAnim());
      else this.startAnim();
    });
  }

  startAnim(): void {
    this.setTimeout(() => this.scrollBox(), null, PAUSE);
  }

  /**
   * The strip moves just when the player's grade differs from the one he leaves. From grade 3 to 4
   * it scrolls, and the panel closes SCROLL plus 1200 ms later; otherwise it closes after 500 ms.
   */
  scrollBox(): void {
    const { act, grade, boxes } = this;
    const isMoving = act.grade !== grade;
    if (isMoving) scrollStrip(boxes, act.grade);
    this.setTimeout(() => this.closeAll(), null, isMoving ? SCROLL + SEEN : PAUSE);
  }
}
