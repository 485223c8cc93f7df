/** @namespace maze */
import { widget } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { fixedDigit } from '#framework/helpers/texts';
import { above, kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { emptyBox } from '#ui/emptyBox';
import { ScaleMode } from '#ui/layers';
import { checkIsOpen } from '#ui/locks';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { spanScreen } from '#ui/placing';
import { tap, tapAloud } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { MazeCode } from './codes.ts';
import { PanelMazePreview } from './panelMazePreview.ts';
import { layersOf, type MazeRow } from './rows.ts';

/**
 * Shows one door for each row of the "maze" table and leads from an unlocked door to the preview
 * of its maze. The panel builds the doors and handles their taps; each door draws itself from its
 * row and then follows the player's record to mark the maze he is in. Loading the module also
 * registers the listener that opens the panel on OPEN_MAZE.
 */
const MUSIC = 200208;
const BACK_BAR = -1;
/**
 * Door i stands at FIRST + i * APART, so the first three are at 3, 263 and 523.
 */
const [FIRST, APART, DOOR] = [3, 260, 240];
/** Where words are long. */
const SMALL_SIZE = 23;

/** The doors: one for each maze. */
export class PanelMazeEntry extends panel('PanelMazeEntry', {
  scaleMode: ScaleMode.FULL_SCREEN,
  title: 'maze',
  bottom: BACK_BAR,
  sound: MUSIC,
  mask: false,
}) {
  override resize(): void {
    super.resize();
    spanScreen(this.gpUI);
  }

  override onCreate(): void {
    const { gpBns, sc } = this;
    const mazes = Object.values(table.getAll('maze') ?? {});
    emptyBox(gpBns);
    mazes.forEach((maze, i) => {
      const door = Object.assign(new BtnMazeEntry(), { horizontalCenter: 0, y: FIRST + i * APART });
      door.setTd(maze);
      gpBns.addChild(door); // it looks for a run of its maze as it comes
      tapAloud(door, () => this.enter(maze));
    });
    gpBns.height = Math.max(sc.height, DOOR * mazes.length);
    this.btnAdd.visible = false;
    tap(this.btnAdd, () => kuser.maze.tryShowPanelBuyCount(true));
    // Bound rather than written once, so the number of attempts left stays right while the panel
    // is open.
    this.bind(kuser.maze.dsCount, this.lbTimes, 'text', (left) => str('lbCorpsDungeonCount', left));
  }

  private enter(maze: MazeRow): void {
    // The needed stage itself is enough: with unlockStage 40, a player at 39 gets the message with
    // the number 40, and one at 40 goes in.
    if (above.stageManager.passStage1.value < maze.unlockStage) showMessage(MazeCode.STAGE_LOCKED, maze.unlockStage);
    else director.scene.push(new PanelMazePreview(maze));
  }
}

export class BtnMazeEntry extends widget('BtnMazeEntry') {
  private readonly agent = new ViewAgent(this);
  private td?: MazeRow;

  setTd(td: MazeRow): void {
    const { bg, difficulty, unlockStage, typeTx, desc1 } = td;
    this.td = td;
    this.imBg.source = `MiG-RK${fixedDigit(bg, 3)}_png`;
    // Has to agree with the test in PanelMazeEntry.enter, or a door would look open and refuse. A
    // locked door still takes taps, which is how the player gets the message.
    const isLocked = unlockStage > above.stageManager.passStage1.value;
    this.lbUnlockLv.text = isLocked ? str('prestigeMissionOpenNeed2', unlockStage) : typeTx;
    // Difficulty 0 means no badge, and no picture name is built for it.
    this.imDifficulty.showing = difficulty > 0;
    if (difficulty) this.imDifficulty.source = `MiG-NanD${fixedDigit(difficulty, 2)}_png`;
    this.lbLvs.text = desc1;
    this.lbLayer.text = str('lbMazeLayers', layersOf(td));
    if (pub.isLongLauage) for (const label of [this.lbLvs, this.lbLayer]) label.size = SMALL_SIZE;
    for (const part of [this.gpDot, this.gpTimes]) part.visible = false;
  }

  onCreate(): void {
    const running = kuser.remote.source('maze.type', 0);
    // The row is looked up at each report of the running type, not held from the start. A player
    // without a run counts as type 0.
    this.agent.bind(running, this.gpExplore, 'visible', (type) => type === this.td?.type);
  }
}

when(def.OPEN_MAZE, () => {
  // Every way in that uses the event passes this check of the lock.
  if (checkIsOpen('maze', true)) director.scene.push(new PanelMazeEntry());
});
