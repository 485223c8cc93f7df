/** @namespace adventure */
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { postReward } from '#items/rewards/postReward';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import type { StageAwardRow } from '#player/records/stages';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { nameItems } from '#ui/tooltips/tellOfItems';
import { LINE_PATHS, type StageLine } from './lines.ts';

/** Rows of this type stand in the second column, all others in the first one. */
const SECOND = 1;

/** Awards for stages that have been passed. */
export class PanelAdvAward extends panel('PanelAdvAward') {
  /**
   * The index in this array is the column number that awardOf and claim take. The initializer runs
   * after super() has returned, so the parts of the skin can be read here.
   */
  private readonly columns = [
    {
      list: this.lsReward0,
      stage: this.lbStage0,
      claim: this.btnAward0,
      ahead: this.notAchive0,
      got: this.imgGot0,
      dot: this.imgDot0,
      // The exact opposite of the test in the second column, so a row belongs to one column and
      // never to both.
      isOurs: ({ type }: StageAwardRow) => type !== SECOND,
    },
    {
      list: this.lsReward1,
      stage: this.lbStage1,
      claim: this.btnAward1,
      ahead: this.notAchive1,
      got: this.imgGot1,
      dot: this.imgDot1,
      isOurs: ({ type }: StageAwardRow) => type === SECOND,
    },
  ];

  constructor(readonly sttype: StageLine = 1) {
    super();
  }

  override onCreate(): void {
    this.columns.forEach(({ list, claim }, column) => {
      list.itemRenderer = WidgetItemExReward2;
      nameItems(list);
      tap(claim, () => this.claim(column));
    });
    this.refresh();
  }

  private get passed(): number {
    return kuser.stageManager[this.sttype === 1 ? 'passStage1' : 'passStage2'].value;
  }

  /**
   * Keyed by award id. Without a record the empty object makes every award count as unclaimed.
   */
  private get claimed(): Readonly<Record<string, boolean>> {
    return kuser.remote.fetch(`${LINE_PATHS[this.sttype]}.stageClaimed`, {});
  }

  /** The first that waits, or else the last one. */
  private awardOf(column: number): StageAwardRow | undefined {
    const { claimed } = this;
    const rows = Object.values(table.getGroup('stageAward', this.sttype) ?? {}).filter(this.columns[column].isOurs);
    // With the ids 10, 20 and 30 and only 10 claimed, this gives 20. Once all are claimed it gives
    // 30, which refresh then shows as taken. A column without rows gives undefined.
    return rows.find(({ id }) => !claimed[id]) ?? rows.at(-1);
  }

  /**
   * An award is in one of three states: claimed, reached but unclaimed, or still ahead. The claim
   * button and its dot share the middle one.
   */
  private refresh(): void {
    this.columns.forEach(({ list, stage, claim, ahead, got, dot }, column) => {
      const award = this.awardOf(column);
      if (list.parent) list.parent.visible = !!award;
      // Leaves only this column; the loop goes on with the other one.
      if (!award) return;
      const isClaimed = !!this.claimed[award.id];
      // The award's id is also the number of the stage that must be passed for it.
      const isReached = this.passed >= award.id;
      list.data = award.Reward;
      // The first number is not capped: with 45 stages passed and an award for 40 it reads 45/40.
      stage.text = str('lbStage', `${this.passed}/${award.id}`);
      claim.visible = !isClaimed && isReached;
      dot.visible = !isClaimed && isReached;
      ahead.visible = !isClaimed && !isReached;
      got.visible = isClaimed;
    });
  }

  private claim(column: number): void {
    // Looked up afresh at each tap, because the award of a column changes after every successful
    // claim.
    const award = this.awardOf(column);
    if (!award) return;
    if (this.passed < award.id) {
      toast('toastAdvNoReward', award.id);
      return;
    }
    requestEachOnce(route.claimStageAward, { type: this.sttype, id: award.id }, (reply) => {
      if (reply.code) return;
      // Moves the column on to its next award, which needs the claimed record to be up to date
      // when the reply arrives here.
      this.refresh();
      // Only the first column takes the reward out of the reply and hands it to postReward; for
      // the second one the reply keeps it.
      if (column) return;
      const { reward } = reply;
      delete reply.reward;
      postReward(reward, null, false, false, false, true);
    });
  }
}
