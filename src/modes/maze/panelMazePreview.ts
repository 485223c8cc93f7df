/** @namespace maze */
import { Collection } from '#engine/lists/collection';
import type { ItemTap } from '#engine/lists/list';
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { fixedDigit } from '#framework/helpers/texts';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { getArmyPower } from '#hero/properties/power';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { itemTap, tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { MazeCode } from './codes.ts';
import { PanelMazeCloseAlert } from './panelMazeCloseAlert.ts';
import { layersOf, type MazeRow } from './rows.ts';

/**
 * Shows one maze with a row for each stage, from which the player can start a run, go on with it,
 * leave it or sweep a stage. The stages collection is shared: fillStages builds it, choose moves
 * the `cur` mark in it, and open turns the marked place into the stage it asks the server for.
 * Whether a run is on is read from the player's record each time, not kept here. The buttons do
 * not follow that record by themselves, so showBns has to be called after a change.
 */
const CHEST = 4;

/**
 * What one row needs to draw itself. The stage number is not among it: it is the place in the list
 * plus one, so the order has to stay that of showReward.
 */
interface StageRow {
  type: number;
  /**
   * Besides being a count, it serves as the key of the last layer when the row looks up the boss.
   */
  layers: number;
  /** picture of the box */
  lv: number;
  reward: readonly ItemCount[];
  /** chosen */
  cur: boolean;
}

/**
 * Without a record this is an empty object, so type and stage are undefined and match no maze.
 */
const running = (): { type?: number; stage?: number } => kuser.remote.data.maze ?? {};
/**
 * Stages count from 1 here, unlike the places in the list. A maze without any entry counts as not
 * passed.
 */
const hasPassed = (type: number, stage: number): boolean => !!kuser.remote.data.mazePassStage?.[type]?.[stage];

/** One maze: how far one goes, and what that brings. */
export class PanelMazePreview extends panel('PanelMazePreview') {
  private readonly stages = new Collection<StageRow>();

  constructor(private readonly maze: MazeRow) {
    super();
  }

  override onCreate(): void {
    const { maze, lsBox } = this;
    const { bg, difficulty } = maze;
    const picture = `MiG-MGGQ${fixedDigit(bg, 2)}`;
    this.imBg.source = `${picture}_png`;
    this.imTitle.source = `${picture}-RT_png`;
    this.imDifficulty.showing = difficulty > 0;
    if (difficulty) this.imDifficulty.source = `MiG-NanD${fixedDigit(difficulty, 2)}_png`;
    this.lbLayers.text = str('lbMazeLayers', layersOf(maze));
    tap(this.bnClose, this.close, this);
    tap(this.bnCloseMaze, this.askToLeave, this);
    tap(this.bnIn, this.gotoMaze, this);
    tap(this.bnOpen, this.open, this);
    this.fillStages();
    lsBox.itemRenderer = IrMazePreviewBox;
    lsBox.data = this.stages;
    itemTap(lsBox, ({ itemIndex }: ItemTap) => this.choose(itemIndex));
    this.bind(kuser.maze.dsCount, this.lbTimes, 'text', (left) => str('lbCount1', left));
    this.showBns();
  }

  private fillStages(): void {
    const { type, showReward } = this.maze;
    const { type: current, stage = 1 } = running();
    const next = showReward.findIndex((_, i) => !hasPassed(type, i + 1));
    // A run in this maze marks its own stage. Otherwise the first stage not yet passed is marked:
    // with 1 and 2 passed of five, next is 2, which is stage 3. When all five are passed, next is
    // -1 and the last place, 4, is taken.
    const chosen = current === type ? stage - 1 : next < 0 ? showReward.length - 1 : next;
    const layers = layersOf(this.maze);
    this.stages.items = showReward.map((reward, i) => ({ type, layers, lv: CHEST, reward, cur: i === chosen }));
  }

  private choose(index: number): void {
    // During a run in this maze the mark has to stay on the stage being played.
    if (running().type === this.maze.type) return;
    this.stages.items.forEach((stage, i) => {
      stage.cur = i === index;
    });
    // The rows' objects were changed in place, so the collection has to announce it.
    this.stages.refresh();
  }

  /** What can be done now: to go in, or to go on. */
  showBns(): void {
    // A run in another maze does not count as being in: the open button stays, and open answers
    // the tap with a message.
    const isIn = running().type === this.maze.type;
    this.stages.refresh();
    this.gpSweep.visible = false;
    this.bnOpen.visible = !isIn;
    this.bnIn.visible = this.bnCloseMaze.visible = isIn;
  }

  gotoMaze(): void {
    dispatchEvent(def.OPEN_MAZE_IN);
  }

  private askToLeave(): void {
    const question = new PanelMazeCloseAlert();
    // Runs whichever way the question ends, since the run may be over by then. The preview may
    // have gone first, in which case there is nothing to update.
    question.byDestroy(() => this.destroyed || this.showBns());
    director.scene.push(question);
  }

  private open(): void {
    const { type } = this.maze;
    // A run in any maze stops a new one, and this is tested before the attempts, so nobody is
    // offered more attempts he could not use now.
    if (running().type) showMessage(MazeCode.OTHER_RUN);
    else if (kuser.maze.dsCount.value <= 0) {
      kuser.maze.tryShowPanelBuyCount();
      showMessage(MazeCode.NO_ATTEMPT);
    } else {
      // The marked place 2 becomes stage 3.
      const stage = this.stages.items.findIndex(({ cur }) => cur) + 1;
      // The maze is entered only after the server has agreed; any code other than 0 ends it here.
      requestOnce(route.mazeOpen, { type, stage }, ({ code }) => code || this.gotoMaze());
    }
  }
}

/** @namespace global */
export class IrMazePreviewBox extends row<StageRow>()('IrMazePreviewBox') {
  constructor() {
    super();
    tap(this.bnSweep, this.sweep, this);
    this.lsReward.itemRenderer = WidgetItemExReward2;
    tellOfItems(this.lsReward);
  }

  private get stage(): number {
    // Computed on each use, because a row can be given another place in the list.
    return this.itemIndex + 1;
  }

  override dataChanged(): void {
    const { type, layers, lv, reward, cur } = this.data;
    // Takes the row of the last layer, whose army sets the recommended power: with 3 layers it is
    // entry 3 of this maze and stage.
    const { bossArmy } = table.getFromGroup('mazeLayer', type, this.stage)[layers];
    // Sweeping needs a stage passed before and no run in any maze. The recommended power is shown
    // whenever sweeping is not possible.
    const canSweep = hasPassed(type, this.stage) && !running().stage;
    this.imBg.visible = this.itemIndex % 2 === 0;
    this.imBox.source = `JBX-BaoX${fixedDigit(lv, 2)}_png`;
    this.lsReward.data = reward;
    this.lbCondition.text = str('lbRecommendPower', num2str(getArmyPower(bossArmy)));
    this.lbCondition.visible = !canSweep;
    this.bnSweep.visible = canSweep;
    this.imCur.visible = cur;
  }

  private sweep(): void {
    // Sweeps the stage of this row, whichever one is marked as chosen.
    if (kuser.maze.dsCount.value <= 0) showMessage(MazeCode.NO_ATTEMPT);
    else requestOnce(route.mazeSaodang, { type: this.data.type, stage: this.stage });
  }
}
