/** @namespace adventure */
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { MClip } from '#ui/animation/mclip';
import { emptyBox } from '#ui/emptyBox';
import { findAncestor } from '#ui/placing';
import { tap } from '#ui/tap';
import { View } from '#ui/view';
import { ViewAgent } from '#ui/viewAgent';
import { LINE_PATHS, type StageLine } from './lines.ts';
import { PanelAdvAward } from './panelAdvAward.ts';

/** The next award for stages: how far it is, or that it waits. */
export class WidgetAdvRewardBoard extends widget('WidgetAdvRewardBoard') {
  private readonly agent = new ViewAgent(this);
  /**
   * The resting place, read before a tween has moved the list; wave starts from it and returns to
   * it.
   */
  private readonly listY = this.lsReward.y;

  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetItemExReward2;
    tap(this, () => director.scene.push(new PanelAdvAward(this.line)));
  }

  /** That of the scene in which it hangs. */
  private get line(): StageLine {
    // Needs the board to hang in its scene already; without an ancestor it answers 1. That is why
    // the constructor reads it only inside the tap.
    return (findAncestor(this, View) as (View & { sttype?: StageLine }) | null)?.sttype ?? 1;
  }

  onCreate(): void {
    const { remote, stageManager } = kuser;
    const { line } = this;
    this.agent.bindWithFunc(remote.source(LINE_PATHS[line]), () => this.update());
    // Whether an award waits is decided by the manager's source, separately from update, which
    // picks the award to show.
    this.agent.bindWithFunc(line === 1 ? stageManager.stageCanReward1 : stageManager.stageCanReward2, (waits) =>
      this.wave(waits),
    );
  }

  private update(): void {
    const { line } = this;
    const { stageId = 1, stageClaimed = {} } = kuser.remote.fetch(LINE_PATHS[line]) ?? {};
    // The first award that is either still ahead or reached but unclaimed. At stage 26 with 10
    // claimed and awards at 10, 20 and 30 it is 20, shown as 25/20; once that is claimed, 30.
    const next = Object.values(table.getGroup('stageAward', line) ?? {}).find(
      ({ id }) => id > stageId || !stageClaimed[id],
    );
    // With every award claimed the board hides, and its old text stays unseen.
    this.visible = !!next;
    if (!next) return;
    const passed = kuser.stageManager[line === 1 ? 'passStage1' : 'passStage2'].value;
    this.blStage.text = `${passed}/${next.id}`;
    this.lsReward.data = next.Reward.slice(0, 1);
  }

  private wave(waits: boolean): void {
    const { imDot, gpStage, gpAni, lsReward, listY } = this;
    imDot.visible = waits;
    gpStage.visible = !waits;
    // Everything from an earlier call is cleared before the early return, so a repeated true does
    // not stack clips or tweens, and a false leaves the list at rest.
    emptyBox(gpAni);
    removeTweens(lsReward);
    lsReward.y = listY;
    if (!waits) return;
    gpAni.addChild(new MClip('tonggdh'));
    tween(lsReward)
      .to({ y: listY + 5 }, 300)
      .to({ y: listY - 10 }, 600)
      .to({ y: listY }, 300)
      .loop();
  }

  /**
   * The tween loops without end, so it has to be removed with the board.
   */
  onDestroy(): void {
    removeTweens(this.lsReward);
  }
}
