/** @namespace tournament */
import type { Group } from '#engine/display/group';
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { fixedDigit } from '#framework/helpers/texts';
import { kuser } from '#framework/kuser';
import { emptyBox } from '#ui/emptyBox';
import { tapAloud } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { type GradeRow, gradesOf } from './grades.ts';
import type { TournamentAct } from './tournamentAct.ts';

/** from one chest to the next */
export const PX_HC = 250;
const SMALL = 0.75;

/**
 * The grade goes through fixedDigit with a width of 2, as the chest pictures in setData do.
 */
export const gradeNameImage = (grade: number): string => `DuanW${fixedDigit(grade, 2)}_png`;

/** The chest of a grade, with its name. */
export class WidgetTournamentBox extends widget('WidgetTournamentBox') {
  private readonly agent = new ViewAgent(this);

  /**
   * Sets at once the state that move2hx reaches by tween: full size with imCurrent shown, or SMALL
   * with it faded out. fillStrip uses it so that a fresh strip does not animate.
   */
  set big(isBig: boolean) {
    const scale = isBig ? 1 : SMALL;
    Object.assign(this.gp, { scaleX: scale, scaleY: scale });
    this.imCurrent.alpha = Number(isBig);
  }

  setData(row: GradeRow): void {
    const { agent, imBox } = this;
    const act = kuser.activityMan.getActivity(row.type) as TournamentAct;
    this.imName.source = gradeNameImage(row.id);
    this.imLeft.visible = row.id > 1;
    this.imRight.visible = row.id < act.maxGrade;
    // A box may be given another row; without this it would go on listening to the claim of the
    // former grade.
    agent.clearBind();
    agent.present(() =>
      agent.bindWithFunc(act.source(`record.claim.${row.id}`, -1), (state) => {
        // Only a claim state of exactly 0 picks the "-2" picture. A grade without an entry falls
        // back to -1 and looks like any other state.
        imBox.source = `JBX-BaoX${fixedDigit(row.id, 2)}${state === 0 ? '-2' : ''}_png`;
      }),
    );
  }

  move2hx(x: number, ms: number): void {
    // An x of 0 is the middle of the strip, so that one box grows to full size while the others
    // shrink.
    const scale = x ? SMALL : 1;
    // The size and the alpha are tweened on objects of their own, so all three must be stopped, or
    // an earlier scroll would pull against the new one.
    for (const moving of [this, this.gp, this.imCurrent]) removeTweens(moving);
    tween<WidgetTournamentBox>(this).to({ horizontalCenter: x }, ms);
    tween(this.gp).to({ scaleX: scale, scaleY: scale }, ms);
    tween(this.imCurrent).to({ alpha: Number(!x) }, ms);
  }
}

/** Puts the chests of all grades into a strip, that of `grade` in the middle. */
export function fillStrip(
  strip: Group,
  act: TournamentAct,
  grade: number,
  onTap: (row: GradeRow) => unknown,
): WidgetTournamentBox[] {
  emptyBox(strip);
  const clip = () => {
    strip.clipRect = { x: 0, y: 0, width: strip.width, height: strip.height };
  };
  strip.on('resize', clip);
  clip();
  return gradesOf(act.id).map((row) => {
    const box = strip.addChild(new WidgetTournamentBox());
    box.verticalCenter = 0;
    // With grade 3 in the middle, grade 2 lies at -250 and grade 4 at 250.
    box.horizontalCenter = (row.id - grade) * PX_HC;
    box.big = row.id === grade;
    box.setData(row);
    tapAloud(box, () => onTap(row));
    return box;
  });
}

export const SCROLL = 300;

export function scrollStrip(boxes: readonly WidgetTournamentBox[], grade: number): void {
  // The index stands in for the grade, so the boxes must be in the order of fillStrip and the ids
  // must run from 1 without gaps. For grade 3 the first box goes to (1 + 0 - 3) * 250 = -500.
  for (const [i, box] of boxes.entries()) box.move2hx((1 + i - grade) * PX_HC, SCROLL);
}
