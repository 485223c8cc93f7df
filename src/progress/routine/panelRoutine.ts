/**
 * Daily tasks with their chests, and achievements.
 *
 * @namespace routine
 */
import type { Box } from '#engine/display/box';
import type { TweenGroup } from '#engine/display/tweenGroup';
import type { Label } from '#engine/text/label';
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getConst, getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { postReward } from '#items/rewards/postReward';
import { getQuestAward } from '#ui/common/rewards';
import { panel } from '#ui/panel';
import { ComTab } from '#ui/tabs/comTab';
import { itemTap, tap } from '#ui/tap';
import { WidgetAchieve } from '../achieve/widgetAchieve.ts';
import { PanelBox } from './boxes.ts';
import { feedTasks } from './feedTasks.ts';
import type { Task } from './questRoutine.ts';
import { WidgetRoutine } from './widgetRoutine.ts';

/** Where the bar reaches the points of each chest, and its end. */
const STOPS = [0, 153, 300, 450, 600, 650];
/**
 * The duration of one run of the bar, however far it has to go.
 */
const FILL_MS = 400;

/**
 * The skin's parts for one chest. Its index i in the array stands for chest id i + 1, and its star
 * sits at STOPS[i + 1].
 */
interface Chest {
  box: Box;
  dot: Box;
  claimed: Box;
  count: Label;
  /** of its star */
  flash: TweenGroup;
}

const countOf = (id: number): number => table.get('aquest', id).count;

/** How much of the bar so many points light up. */
export function widthOf(points: number, thresholds: readonly number[]): number {
  // These counts run parallel to STOPS: the start, the thresholds of the four chests, and the
  // day's maximum. Another number of thresholds would shift the points against the pixels.
  const counts = [0, ...thresholds, getConst('ROUTINE_MAX_TOKEN', 120)];
  // Finds the end of the section in which the points lie. Index 0 is left out, since 0 points
  // would match it and k - 1 would then be -1.
  const reached = counts.findIndex((count, i) => i > 0 && points <= count);
  // Points above the maximum match no count; they fall into the last section, where the share is
  // capped at 1.
  const k = reached < 0 ? counts.length - 1 : reached;
  const share = Math.min(1, (points - counts[k - 1]) / (counts[k] - counts[k - 1]));
  // With thresholds 20, 50, 80 and 100, 30 points lie in the second section: the share is 10 / 30,
  // so the width is 153 + 147 / 3 = 202.
  return STOPS[k - 1] + (STOPS[k] - STOPS[k - 1]) * share;
}

export class PanelRoutine extends panel('PanelRoutine') {
  private chests: Chest[] = [];

  override onCreate(): void {
    const { routine, achieve } = kuser;
    // This has to be filled before the bindings below, because fill and showChests walk it. The
    // order of the entries is what ties them to chest ids and stars.
    this.chests = [
      { box: this.gpBox1, dot: this.imDot1, claimed: this.imClaimed1, count: this.lbNum1, flash: this.flash1 },
      { box: this.gpBox2, dot: this.imDot2, claimed: this.imClaimed2, count: this.lbNum2, flash: this.flash2 },
      { box: this.gpBox3, dot: this.imDot3, claimed: this.imClaimed3, count: this.lbNum3, flash: this.flash3 },
      { box: this.gpBox4, dot: this.imDot4, claimed: this.imClaimed4, count: this.lbNum4, flash: this.flash4 },
    ];
    const thresholds = this.chests.map((_, i) => countOf(i + 1));
    for (const [i, { box, count }] of this.chests.entries()) {
      count.text = `${thresholds[i]}`;
      tap(box, () => this.onChest(i));
    }
    this.lsRoutine.itemRenderer = WidgetRoutine;
    this.lsAchieve.itemRenderer = WidgetAchieve;
    feedTasks(this, this.lsRoutine, routine.routineList, 'questRoutine');
    feedTasks(this, this.lsAchieve, achieve.achieveList, 'questAchieve1');
    this.bindWithFunc(routine.rewardTokenCount, (points) => {
      this.blRoutineCount.text = str('routineCurrent', points);
      this.fill(widthOf(points, thresholds));
    });
    this.bindWithFunc(routine.rewardStatus, () => this.showChests());
    this.addTabs();
  }

  /** At first as it is; what he earns meanwhile runs in, and each star flashes when it is reached. */
  private fill(width: number): void {
    const { imProgBar: bar } = this;
    // The first call makes the clip at its final width, so the tween that follows has no way to go
    // and no star flashes when the panel opens.
    bar.clipRect ??= { x: 0, y: 0, width, height: bar.height };
    const clip = bar.clipRect;
    let before = clip.width;
    // A run that is still going is stopped, so that two tweens do not write the same width; the
    // new one starts from where the bar stands.
    removeTweens(clip);
    tween(clip)
      .to({ width }, FILL_MS, 'quadOut')
      .onChange(() => {
        for (const [i, { flash }] of this.chests.entries()) {
          const star = STOPS[i + 1];
          // A star flashes in the one step in which the edge passes it: from 290 to 310 the star
          // at 300 plays. When the bar shrinks, the condition is never met.
          if (before < star && clip.width >= star) this.getTweenGroupControl(flash).play();
        }
        before = clip.width;
      });
  }

  override onDestroy(): void {
    // The tween runs on the clip rectangle and not on the bar itself, so it is removed by that
    // object. There is none if the bar was never filled.
    if (this.imProgBar.clipRect) removeTweens(this.imProgBar.clipRect);
  }

  private addTabs(): void {
    this.tbType.itemRenderer = ComTab;
    this.tbType.data = [
      { name: getCStr('lbDailyAssignment', '每日任务'), redotSrc: kuser.routine.upRoutine },
      { name: getCStr('lbAchievementAssignment', '成就任务'), redotSrc: kuser.achieve.up },
    ];
    itemTap(this.tbType, ({ itemIndex }) => this.onTab(itemIndex));
    // The handler above answers taps only, so the first page is chosen directly.
    this.onTab(0);
  }

  private onTab(index: number): void {
    this.tbType.selectedIndex = index;
    this.gpRoutine.visible = index === 0;
    this.gpAchieve.visible = index === 1;
  }

  /** Boxes bear the ids of their chests. Of one that the server has not told of the player has nothing yet. */
  private chestAt(index: number): Task {
    const id = index + 1;
    const known = kuser.routine.rewardStatus.value.find((chest) => chest.id === id);
    return known ?? { id, progress: 0, award: getQuestAward(table.get('aquest', id)) };
  }

  private showChests(): void {
    for (const [i, { dot, claimed }] of this.chests.entries()) {
      const { id, progress } = this.chestAt(i);
      // A claimed chest has negative progress, which is below its count: its dot goes out when the
      // claimed mark appears.
      dot.visible = progress >= countOf(id);
      claimed.visible = progress < 0;
    }
  }

  private onChest(index: number): void {
    const chest = this.chestAt(index);
    // This holds for chests that lack points and, as their progress is negative, for claimed ones
    // too. Both just show their contents; a request goes out only for a chest that is ready.
    if (chest.progress < countOf(chest.id)) {
      director.scene.push(new PanelBox(chest.id, chest.progress, chest.award));
      return;
    }
    kuser.routine.doClaimAquest(chest.id, (reply) => {
      if (reply.code) return;
      postReward(reply.reward);
      // The reward has been posted, so it is taken off the reply; code that sees the same reply
      // later finds nothing to show again.
      reply.reward = undefined;
    });
  }
}
