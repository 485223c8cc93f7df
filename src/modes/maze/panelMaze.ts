/**
 * The board: the wanderer goes from slab to slab where their bridges meet. The server decides each step; the figure follows
 * it, or comes back.
 *
 * @namespace maze
 */
import { toCity } from '#battle/view/toCity';
import { Collection } from '#engine/lists/collection';
import type { ItemTap } from '#engine/lists/list';
import { classByName, createByName } from '#engine/registry';
import { removeTweens, tween } from '#engine/tween';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent, removeEventListener, when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { deepCopy } from '#framework/helpers/records';
import { kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { sound } from '#framework/sound';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { keepReward } from '#items/rewards/keepReward';
import type { ReplyTo } from '#net/reply';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { ScaleMode } from '#ui/layers';
import { setViewStateData } from '#ui/locks';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { PanelRule } from '#ui/rules/panelRule';
import { itemTap, tap } from '#ui/tap';
import type { View } from '#ui/view';
import { type BlessingLine, blessingsOf, sumBlessings } from './blessings.ts';
import { type Board, type CellView, cellViewsOf } from './cellView.ts';
import { MazeCode } from './codes.ts';
import { type EventRow, openEventsOf } from './encounters.ts';
import { anchorOf, isAnchor, isSamePlace, type Step, stepBetween, turned } from './geometry.ts';
import { IrMazeBuff } from './irMazeBuff.ts';
import { IrMazeEvent } from './irMazeEvent.ts';
import { IrMazeGrid, IrMazeGridBg } from './irMazeGrid.ts';
import { PanelMazeBattleInfo } from './panelMazeBattleInfo.ts';
import { PanelMazeBossBox } from './panelMazeBossBox.ts';
import { PanelMazeBossBox2 } from './panelMazeBossBox2.ts';
import { PanelMazeBuff } from './panelMazeBuff.ts';
import { PanelMazeClearing } from './panelMazeClearing.ts';
import { PanelMazeCloseAlert } from './panelMazeCloseAlert.ts';
import { PanelMazeMentor } from './panelMazeMentor.ts';
import { PanelMazeShop } from './panelMazeShop.ts';
import { type MazeRun, pairsOf, runOf } from './records.ts';
import { Cell, Encounter, type SecretBoxArgs } from './rows.ts';

const MUSIC = { normal: 200208, secret: 200207 };
const STAIRS_SOUND = 200209;
const CELL = 340;
/** How large cells are on boards of so many columns. */
const SCALES: Record<number, number> = { 3: 0.75, 4: 0.58 };

/** Lines of blessings that are seen while their box is folded. */
const FOLDED = { lines: 3, height: 89 };
const BOX_RIM = 12;

const COVER = { width: 1600, fade: 400, stays: 200, slide: 1000 };
const SCROLL_MS = 500;

/** They show themselves over panels that open above the board. */
const BARS = [['main.WidgetMainHead'], ['main.WidgetMainBottom', 'bottomBattle']];

const FOES = [Cell.GUARD, Cell.CAPTAIN, Cell.MASTER];

type MoveReply = ReplyTo<typeof route.mazeMove>;

/** From one cell to another: `step` is where they touch, which the master's slab does with its nearest quarter. */
interface Walk {
  from: CellView;
  to: CellView;
  step: Step;
}

/**
 * The way home after a refusal: the ends change places, and the opposite direction lies two
 * further on, so direction 1 asks `turned` for 3.
 */
const back = ({ from, to, step }: Walk): Walk => ({
  from: to,
  to: from,
  step: { from: step.to, to: step.from, direction: turned(step.direction + 2) },
});

/**
 * `onGridTap` starts a move, `ask` puts it to the server, `playMoveAnim` shows it, and `settle`
 * frees the board again. `row`, `col` and `id` say what the screen shows, while `run` says what
 * the server last told. The two may differ while a move is under way, and `isToldOf` compares
 * them.
 */
export class PanelMaze
  extends panel('PanelMaze', { scaleMode: ScaleMode.FULL_SCREEN, title: 'None', bottom: 0, mask: false })
  implements Board
{
  readonly acGrid = new Collection<CellView>();
  readonly acEvent = new Collection<EventRow>();
  readonly acBuff = new Collection<BlessingLine>();
  /** a step, its dialog or a change of layer is under way */
  moving = false;
  /** where he stands, on which board */
  row = 0;
  col = 0;
  id = 0;
  coln = 0;
  private _fold = true;
  /** what he has walked up to, and whence */
  private visit?: { dialog: View; walk: Walk };
  /** the run that he has just left by the gate */
  private ended?: MazeRun;
  private isClosing = false;

  constructor(
    readonly secret = false,
    readonly fromNormal = false,
  ) {
    super({ sound: secret ? MUSIC.secret : MUSIC.normal });
  }

  /**
   * Looked up at each access, not kept, since a reply may move or end the run beneath the panel.
   * Callers must be ready for undefined.
   */
  private get run(): MazeRun | undefined {
    const { maze, mazeSecret } = kuser.remote.data;
    return runOf(this.secret ? mazeSecret : maze);
  }

  override onCreate(): void {
    const { secret } = this;
    tap(this.bnBack, this.close, this);
    tap(this.bnFoldBuff, this.foldBuff, this);
    tap(this.bnHelp, () => director.scene.push(new PanelRule('lbMazeRule')));
    this.imGround.source = secret ? 'maze-secret_jpg' : 'maze-normal_jpg';
    for (const part of [this.gpLayer, this.bnHelp]) part.visible = !secret;
    this.gpSecret.visible = secret;
    this.bindLists();
    if (secret) {
      this.lbName.text = str('lbMazeSecretName');
      this.registerActTimer(kuser.remote.fetch('mazeSecret.secretEndTime', 0), this.lbTime, null);
    } else this.lbName.text = table.get('maze', this.run?.type ?? 1).name;
    this.showLayer();
    this.showEvent();
    this.showBuff();
    // The first name of an entry is the class, the rest are its arguments. A bar whose class is
    // not registered is left out.
    for (const [bar, ...group] of BARS) {
      if (classByName(bar)) director.scene.push(createByName<View>(bar, ...group));
    }
    addEventListener(evtd.RECONN_SUCCESS, this.onReconnect, this);
  }

  override onDestroy(): void {
    removeEventListener(evtd.RECONN_SUCCESS, this.onReconnect, this);
    // A cover tween that ran on would call `showLayer` and `settle` on a destroyed panel.
    for (const part of [this.sc, this.imBlack]) removeTweens(part);
  }

  private bindLists(): void {
    const { lsBg, lsGrid, lsEvent, lsBuff } = this;
    lsBg.itemRenderer = IrMazeGridBg;
    lsGrid.itemRenderer = IrMazeGrid;
    lsEvent.itemRenderer = IrMazeEvent;
    lsBuff.itemRenderer = IrMazeBuff;
    for (const list of [lsBg, lsGrid]) list.data = this.acGrid;
    lsEvent.data = this.acEvent;
    lsBuff.data = this.acBuff;
    itemTap(lsEvent, ({ item }: ItemTap<EventRow>) => this.openEvent(item.type, item.ts));
  }

  // The board

  /** As the server has it. */
  showLayer(): void {
    const { run, lsBg, lsGrid } = this;
    if (!run) return;
    const { layer, ids, row, col } = run;
    this.lbLayer.text = str('killGeneralLayer', layer);
    // Layers count from 1 and `ids` from 0: on layer 2 the board is `ids[1]`.
    Object.assign(this, { row, col, id: ids[layer - 1] });
    setViewStateData(this, this.id);
    const cells = cellViewsOf(run, this.secret, kuser.remote.data.mazeSecret?.time);
    // Row 1 stands for the whole board: `rc2idx` relies on the other rows being as long and on the
    // cells lying row by row.
    this.coln = Math.max(...cells.filter(({ td }) => td.row === 1).map(({ td }) => td.col));
    this.acGrid.items = cells;
    const scale = SCALES[this.coln] ?? 1;
    // Centres a low board: 15 cells in 3 columns at 0.75 are 5 * 340 * 0.75 = 1275 high, so a room
    // of 1475 leaves 100 above. A higher board starts at 0.
    const top = Math.max(0, (this.room - (cells.length / this.coln) * CELL * scale) / 2);
    for (const list of [lsBg, lsGrid]) Object.assign(list, { columns: this.coln, scaleX: scale, scaleY: scale, top });
    // Comes last, as `scrollTo` reads the new cells, columns and scale.
    this.sc.scrollV = this.scrollTo(row);
  }

  /** The height of what is seen of the board. */
  private get room(): number {
    return this.height - (this.sc.top ?? 0) - (this.sc.bottom ?? 0);
  }

  /** On a board that is higher than the screen he stays in sight. */
  private scrollTo(row: number): number {
    const { room, lsGrid } = this;
    const rows = this.acGrid.length / this.coln;
    // Aims the middle of the row at the middle of the room. At scale 1 in a room of 1000, row 4 of
    // 6 gives 3.5 * 340 - 500 = 690, within the limit of 6 * 340 - 1000 = 1040. Row 1 gives -330
    // and becomes 0, as does any row of a board lower than the room.
    const place = (row - 0.5) * CELL * lsGrid.scaleY - room / 2;
    return Math.max(0, Math.min(place, rows * CELL * lsGrid.scaleY - room));
  }

  private get at(): CellView {
    return this.acGrid.items[this.rc2idx(this.row, this.col)];
  }

  private rc2idx(row: number, col: number): number {
    // Rows and columns count from 1, the index from 0: with 4 columns, row 2 and column 3 give 4 +
    // 3 - 1 = 6.
    return (row - 1) * this.coln + col - 1;
  }

  private getGrid({ td }: CellView): IrMazeGrid {
    return this.lsGrid.rendererAt(this.rc2idx(td.row, td.col)) as IrMazeGrid;
  }

  // Steps

  onGridTap({ data: to }: { data: CellView }): void {
    const { at } = this;
    if (this.moving || isSamePlace(at, to)) return;
    const cells = this.acGrid.items;
    const step = stepBetween(cells, at, to);
    if ('code' in step) {
      showMessage(step.code);
      return;
    }
    const walk = { from: at, to: anchorOf(cells, to), step };
    const { type } = to.td;
    // Locked before the branches, since each of them starts an animation or a request. A lit foe
    // or box, and the gate before the master has any progress, fall through to the plain step,
    // which unlocks at once if the request does not go out.
    this.moving = true;
    if (FOES.includes(type) && !to.light) this.goShowAndBack(walk, this.battleInfo(walk));
    else if (type === Cell.GATE && kuser.remote.fetch(`maze.progress.${Cell.MASTER}`, 0)) this.leaveByGate(walk);
    else if (type === Cell.SECRET_BOX && !to.light) this.openBox(walk);
    else if (!this.ask(walk, (reply) => this.onStep(walk, reply))) this.moving = false;
  }

  /**
   * False means that the request was not sent and `done` will not be called, so the caller must
   * unlock or walk back itself. An answer that comes after the panel is gone is dropped.
   */
  private ask({ to }: Walk, done: (reply: MoveReply) => void): boolean {
    const { row, col } = to.td;
    return requestOnce(route.mazeMove, { mid: kuser.maze.getMid(this.secret), row, col }, (reply) => {
      if (!this.destroyed) done(reply);
    });
  }

  private onStep(walk: Walk, reply: MoveReply): void {
    // No animation has been played yet on this way, so `openBox` can still walk him up to the box.
    if (reply.code === MazeCode.BOX_LOCKED && pub.language !== pub.Language.korea) {
      reply.code = 0; // the dialog tells what is missing
      this.openBox(walk);
    } else if (reply.code) this.settle();
    else {
      // The reward is taken from the reply at once but shown on arrival. `arrive` comes last
      // there, because it may close the panel or change the board.
      const show = keepReward(this, reply);
      this.playMoveAnim(walk, () => {
        this.light(walk.to);
        show();
        this.meet(reply.mazeEventKey);
        this.arrive(walk.to);
      });
    }
  }

  private light(cell: CellView): void {
    cell.light = true;
    // The cell was changed in place, so the collection has to be told.
    this.acGrid.update(cell);
  }

  /**
   * The run may already name the next board while `id` is still the drawn one, and that difference
   * is what starts the change of layer.
   */
  private arrive({ td }: CellView): void {
    const { run } = this;
    if (td.type === Cell.SECRET_EXIT) this.close();
    else if (run && run.ids[run.layer - 1] !== this.id) this.changeLayer();
    else this.settle();
  }

  /** Behind a black cover. The board is locked until it has gone: taps on the old picture would move him in the new layer. */
  private changeLayer(): void {
    const { width, fade, stays, slide } = COVER;
    sound.play(STAIRS_SOUND);
    // The new board is drawn when the cover is fully opaque, so the swap is not seen. With 400 +
    // 200 + 1000 the lock lasts 1600 ms longer than the step.
    tween(this.imBlack)
      .set({ visible: true, left: 0, alpha: 0 })
      .to({ alpha: 1 }, fade)
      .call(() => this.showLayer())
      .wait(stays)
      .to({ left: -width }, slide)
      .set({ visible: false })
      .call(() => this.settle());
  }

  /** He may go on. If the server sees him elsewhere, as after a lost line, it is right. */
  private settle(): void {
    const { run, ended } = this;
    this.moving = false;
    // An ordinary step ends without a redraw, as the figure already stands where the run says.
    // With no run left, the copy in `ended` leads to the summary, and without a copy the board
    // closes.
    if (run) {
      if (!this.isToldOf(this.at)) this.showLayer();
    } else if (ended) this.tellOf(ended);
    else this.close();
  }

  private isToldOf({ td }: CellView): boolean {
    const { run } = this;
    return !!run && run.row === td.row && run.col === td.col && run.ids[run.layer - 1] === this.id;
  }

  private onReconnect(): void {
    // If the server still has him where the visit began, nothing has been decided and the dialog
    // stays. During a step without a dialog nothing is done here, because the step's own end calls
    // `settle`.
    const { visit, moving } = this;
    if (visit) {
      // he has won, opened it or gone out without seeing it
      if (!this.isToldOf(visit.walk.from)) visit.dialog.close();
    } else if (!moving) {
      this.settle();
      this.showLayer();
      this.showEvent();
      this.showBuff();
    }
  }

  /** What he does in front of a guard, a box or the gate: he goes there, a dialog asks, and he comes back if he won't. */
  private goShowAndBack(walk: Walk, dialog: View, confirm?: () => void): void {
    this.playMoveAnim(walk, () => {
      this.visit = { dialog, walk };
      // A positive answer confirms, a negative one walks him back, and none or 0 leaves him where
      // he stands for `settle` to check against the run. `moving` stays true while the dialog is
      // open. The panel may be destroyed by then, as when a fight has changed the scene.
      dialog.setRetCall((answer?: number) => {
        this.visit = undefined;
        if (this.destroyed) return;
        if (!answer) this.settle();
        else if (answer > 0) confirm?.();
        else this.goBack(walk);
      });
      director.scene.push(dialog);
    });
  }

  private goBack(walk: Walk): void {
    this.playMoveAnim(back(walk), () => this.settle());
  }

  private battleInfo({ to }: Walk): View {
    return new PanelMazeBattleInfo(to.td.row, to.td.col, this.id);
  }

  private openBox(walk: Walk): void {
    const { secret } = this;
    const { td } = walk.to;
    const isSecret = td.type === Cell.SECRET_BOX;
    const [, , payId] = isSecret ? (td.args as SecretBoxArgs) : [];
    const { resources } = this.run?.map[td.row]?.[td.col] ?? {};
    const dialog =
      payId && pub.language === pub.Language.korea
        ? new PanelMazeBossBox2(td)
        : new PanelMazeBossBox(td, isSecret ? (td.args as SecretBoxArgs)[1] : pairsOf(resources), secret);
    this.goShowAndBack(walk, dialog, () => {
      // He already stands at the box, so success plays no further move. A refusal and an unsent
      // request both walk him back.
      const isAsked = this.ask(walk, (reply) => {
        if (reply.code) {
          this.goBack(walk);
          return;
        }
        this.light(walk.to);
        keepReward(this, reply)();
        this.settle();
      });
      if (!isAsked) this.goBack(walk);
    });
  }

  private leaveByGate(walk: Walk): void {
    this.goShowAndBack(walk, new PanelMazeCloseAlert(true), () => {
      // Copied before asking, because the answer may end the run while the summary still needs its
      // last state. After a refusal the copy does no harm: `settle` looks at it when there is no
      // run.
      this.ended = deepCopy(this.run);
      const isAsked = this.ask(walk, ({ code }) => {
        if (code) this.goBack(walk);
        else this.settle();
      });
      if (!isAsked) this.goBack(walk);
    });
  }

  private tellOf(run: MazeRun): void {
    // `settle` has just unlocked the board, and it must not take steps beneath the summary.
    this.moving = true;
    const summary = new PanelMazeClearing(run);
    summary.byClose(() => toCity(() => dispatchEvent(def.OPEN_MAZE)));
    director.scene.push(summary);
  }

  playMoveAnim({ from, to, step }: Walk, then: () => void): void {
    const enter = () => {
      const { row, col } = to.td;
      const cell = this.getGrid(to);
      // Changed between leaving and entering, so `at` is the new cell from here on, even if the
      // server has not agreed yet. `goBack` sets it back by playing the reverse walk.
      Object.assign(this, { row, col });
      const outside = step.from.td;
      if (isAnchor(to)) cell.goNextGridInBoss(outside.row, outside.col, then);
      else cell.goNextGridIn(step.direction, then);
    };
    // Scrolls to the cell where the two touch, not to the anchor, which may lie in another row of
    // the slab. An older scroll is removed first, or two tweens would pull at `scrollV`.
    const { td: target } = step.to;
    removeTweens(this.sc);
    tween(this.sc).to({ scrollV: this.scrollTo(target.row) }, SCROLL_MS, 'quadInOut');
    if (isAnchor(from)) this.getGrid(from).goNextGridOutBoss(target.row, target.col, enter);
    else this.getGrid(from).goNextGridOut(step.direction, enter);
  }

  // Blessings

  showBuff(): void {
    const { gpBuff, lsBuff } = this;
    this.acBuff.items = sumBlessings(blessingsOf(this.run?.events));
    gpBuff.visible = this.acBuff.length > 0;
    this.bnFoldBuff.visible = this.acBuff.length > FOLDED.lines;
    // Set before `fitBuff`, which cuts the clip to this width.
    gpBuff.width = lsBuff.width + 2 * BOX_RIM;
    this.bnFoldBuff.left = (gpBuff.left ?? 0) + gpBuff.width;
    this.fitBuff();
  }

  foldBuff(): void {
    this._fold = !this._fold;
    this.fitBuff();
  }

  private fitBuff(): void {
    const { gpBuff, lsBuff, bnFoldBuff, _fold } = this;
    const whole = (lsBuff.top ?? 0) + lsBuff.height + BOX_RIM / 2;
    gpBuff.height = _fold ? FOLDED.height : whole;
    // The list keeps its full height when folded, and the clip hides what lies beyond the box.
    gpBuff.clipRect = { x: 0, y: 0, width: gpBuff.width, height: gpBuff.height };
    bnFoldBuff.angle = _fold ? 0 : 180;
  }

  // Whom he has met

  showEvent(): void {
    this.acEvent.items = openEventsOf(this.run?.events);
  }

  private meet(key: string | undefined): void {
    // A key that is undefined or not among the run's events ends here. Events come from the
    // ordinary maze even on the secret board.
    const event = key && runOf(kuser.remote.data.maze)?.events[key];
    if (!event) return;
    const row = table.get('mazeEvent', event.id);
    if (row.type === Encounter.BLESSING) {
      const dialog = new PanelMazeBuff(row);
      // The new blessing joins the list when its dialog goes, unless the board went first.
      dialog.byDestroy(() => this.destroyed || this.showBuff());
      director.scene.push(dialog);
      return;
    }
    this.openEvent(row.type, Number(key));
    this.showEvent();
  }

  private openEvent(type: Encounter, ts: number): void {
    director.scene.push(type === Encounter.SHOP ? new PanelMazeShop(ts, this) : new PanelMazeMentor(ts, this));
  }

  /** Out of the secret maze he comes back to where its door was. */
  override close(): void {
    if (this.isClosing) return;
    this.isClosing = true;
    // The ordinary board needs its run, so without one he goes to the city. `OPEN_MAZE` follows
    // there when he left the ordinary maze.
    if (this.secret && this.fromNormal && runOf(kuser.remote.data.maze)) director.changeScene(new PanelMaze());
    else toCity(() => this.secret || dispatchEvent(def.OPEN_MAZE));
  }
}

when(def.OPEN_MAZE_IN, () => {
  if (runOf(kuser.remote.data.maze)) director.changeScene(new PanelMaze());
});

// `fromNormal` stays false here, so closing this board leads to the city.
when(def.OPEN_MAZE_SECRET, () => {
  if (runOf(kuser.remote.data.mazeSecret)) director.changeScene(new PanelMaze(true));
});
