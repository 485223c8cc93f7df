/**
 * A cell of the board: its slab with the bridges, what waits there, and the wanderer while he is there.
 *
 * @namespace maze
 */
import { Image } from '#engine/display/image';
import { createByName } from '#engine/registry';
import { row } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { fixedDigit } from '#framework/helpers/texts';
import { kuser } from '#framework/kuser';
import { sound } from '#framework/sound';
import { createUIDisplayStandard } from '#hero/figures/figures';
import '#items/cells/widgetItem';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { Armature } from '#ui/animation/armature';
import { emptyBox } from '#ui/emptyBox';
import { getArmyBossByPower } from '#ui/rows/armies';
import { getHeroQuality, getUnitConfig } from '#ui/rows/items';
import { tap, tapAloud } from '#ui/tap';
import type { View } from '#ui/view';
import { ViewAgent } from '#ui/viewAgent';
import { boardAround, type CellView } from './cellView.ts';
import { canTurn, hasDoor, isAnchor, type Side, shownType, turned } from './geometry.ts';
import { Cell } from './rows.ts';
import { type Border, borderOf, MIDST, masterBorder, walkIn, walkOut } from './strides.ts';

/** The sound that a button without one makes. */
const SILENT = 0;
const TURN_SOUND = 200210;
const QUARTER = 90;
const TURN_MS = 500;
/**
 * How dark a cell is where he has not been.
 */
const FOG = 0.55;
/**
 * The remainder by this picks the ornament: 0 is none, 1 and 2 are pictures.
 */
const ORNAMENTS = 3;
/** The height of the tallest masters. */
const STATURE = 250;
/** How far the portal lies above the lower edge of the slab on which the master stood. */
const PORTAL = 200;

const [IDLE, WALKING] = [0, 1];
const RESTS = ['daiji01', 'daiji02'];
const WALK = 'paodong';

/** Of the sides of a master's quarter, those at the rim of the whole slab. */
const OUTER = [
  [0, 3],
  [0, 1],
  [1, 2],
  [2, 3],
];

/**
 * Ground and rim of the portrait. A cell type without an entry here is not drawn as a foe.
 */
const FOES: Partial<Record<Cell, [ground: string, rim: string]>> = {
  [Cell.GUARD]: ['MiG-DaoJ02-1_png', 'MiG-DaoJ02-2_png'],
  [Cell.CAPTAIN]: ['MiG-DaoJ02-3_png', 'MiG-DaoJ02-4_png'],
};

/**
 * The cell draws itself from its CellView and writes back to it: `rotation` when the slab turns,
 * `role` when the wanderer comes or goes, `first` once the layer is drawn. Taps go to the board,
 * which decides about steps; turning is asked of the server from here. Each walking method plays
 * one half of a step, out of one cell or into another, and calls `then` at its end.
 */
export class IrMazeGrid extends row<CellView>()('IrMazeGrid') {
  row = 0;
  col = 0;
  /** the server is asked, or the slab moves */
  rotating = false;
  private readonly agent = new ViewAgent(this);
  private readonly figure: Armature;

  constructor() {
    super();
    this.touchEnabled = false;
    // While the slab turns, taps on it are dropped and do not reach the board.
    tapAloud(this.gp, () => this.rotating || boardAround(this).onGridTap(this));
    tap(this.bnRotate, this.rotate, this);
    // The turn has its own sound, played only once the server has agreed.
    this.bnRotate.sound = SILENT;
    this.figure = this.gpRole.addChild(new Armature('MiG-Rw'));
    this.playRoleAnim(IDLE);
  }

  /**
   * Goes by `data.rotation`, which is raised when the turn begins, so the answer is ahead of the
   * picture while the slab moves.
   */
  hasDoor(side: Side): boolean {
    return hasDoor(this.data, side);
  }

  /**
   * Read afresh each time, so the gate becomes stairs at the next drawing after the master is
   * beaten.
   */
  private get shown(): Cell {
    return shownType(this.data.td, !!kuser.remote.fetch(`maze.progress.${Cell.MASTER}`, 0));
  }

  // Looks

  override dataChanged(): void {
    const { data, imMask, gp, bnRotate } = this;
    const { td, light, secret } = data;
    const { shown } = this;
    // Ends the binding that showPortal may have made for the former data.
    this.agent.clearBind();
    // The cell is used again for other data, so all optional parts are hidden first and the steps
    // below show what is needed.
    for (const part of [this.imShadow, this.imEvent, this.gpMonster, this.imTransDoor, this.imStairs])
      part.visible = false;
    for (const part of [this.imBox, this.wgtItem]) part.visible = false;
    this.row = td.row;
    this.col = td.col;
    // Brings the server's count into 0 to 3: five quarter turns lie like one.
    data.rotation = turned(data.rotation);
    this.visible = td.type !== Cell.HOLE;
    imMask.visible = !light;
    gp.angle = imMask.angle = QUARTER * data.rotation;
    bnRotate.visible = canTurn(shown, secret);
    this.updateBnRotate();
    this.showSlab(shown);
    if (data.first) this.showFirst();
    emptyBox(this.gpBoss);
    // What waits in a cell is drawn only until he has been there. Afterwards only the master's
    // anchor may show something, the portal.
    if (!light) this.showContent(shown);
    else if (isAnchor(data) && data.secretEnter) this.agent.present(() => this.showPortal());
  }

  updateBnRotate(): void {
    const { bnRotate, data } = this;
    bnRotate.enabled = !data.role;
    bnRotate.icon = data.role ? 'MiG-XZhuan01_png' : 'MiG-XZhuan02_png';
  }

  private showSlab(shown: Cell): void {
    const { data, itemIndex, imBg, imStairs, imTransDoor } = this;
    const { td, secret, lastLayer } = data;
    const { bossPos } = td;
    // Doors are picked by their unturned sides, because `gp` turns them together with the slab. A
    // master's quarter shows those at the rim alone: quarter 0 has only sides 0 and 3.
    [this.imdb1, this.imdb2, this.imdb3, this.imdb4].forEach((door, side) => {
      door.visible = !!td.door[side] && (bossPos === undefined || OUTER[bossPos].includes(side));
      if (secret) door.source = 'MiG-GeZ02-Men1_png';
    });
    const kind = secret ? 'MiG-GeZ02' : 'MiG-GeZ01';
    const isWayOut = shown === Cell.STAIRS || shown === Cell.SECRET_EXIT;
    // Two looks take turns along a row: in row 1, index 0 gives 2 and index 1 gives 1. Ways out
    // have look 0.
    const look = isWayOut ? 0 : 1 + ((itemIndex + (td.row % 2)) % 2);
    imBg.source = bossPos === undefined ? `${kind}-${look}_png` : 'MiG-GeZ01-BOSS_png';
    // One picture serves all four quarters of the master's slab; quarter 2 is turned by 180
    // degrees.
    imBg.angle = QUARTER * (bossPos ?? 0);
    if (!isWayOut) return;
    imTransDoor.visible = lastLayer;
    imStairs.visible = !lastLayer;
    if (shown === Cell.SECRET_EXIT) imTransDoor.source = 'MiG-CSM02_png';
  }

  /** The layer has just been built. */
  private showFirst(): void {
    const { data, gpRole, imMask, imOrnament, itemIndex } = this;
    const isMaster = data.td.type === Cell.MASTER;
    // Index 4 in row 2 gives (4 + 2) % 3 = 0, no ornament; index 5 gives 1.
    const ornament = isMaster ? 0 : (itemIndex + (data.td.row % ORNAMENTS)) % ORNAMENTS;
    // Cleared in the data itself, so a later drawing neither moves the wanderer in mid-walk nor
    // throws a new angle for the ornament.
    data.first = false;
    // A walk left over from the former layer would go on moving him after he is placed.
    removeTweens(gpRole);
    Object.assign(gpRole, isMaster ? MIDST : { x: 0, y: 0 }, { visible: data.role, alpha: 1, angle: 0 });
    imMask.alpha = isMaster ? 0 : FOG;
    imOrnament.visible = ornament > 0;
    if (!ornament) return;
    imOrnament.source = `MiG-GeZWJ-0${ornament}_png`;
    imOrnament.angle = QUARTER * Math.floor(4 * Math.random());
  }

  private showContent(shown: Cell): void {
    const { data, imBox, wgtItem } = this;
    const foe = FOES[shown];
    this.imShadow.visible = !!foe || shown === Cell.EVENT;
    this.imEvent.visible = shown === Cell.EVENT;
    if (foe) this.showFoe(foe);
    else if (isAnchor(data)) this.showMaster();
    else if ([Cell.BOX, Cell.MASTER_BOX, Cell.SECRET_BOX].includes(shown)) {
      imBox.visible = true;
      imBox.source = `JBX-BaoX${fixedDigit(data.td.boxLv ?? 1, 2)}_png`;
    } else if ([Cell.ITEMS, Cell.ITEMS_2, Cell.ITEMS_3, Cell.ITEMS_4].includes(shown) && data.resources.length) {
      wgtItem.visible = true;
      // The loot is sorted, so the first is the best of it.
      wgtItem.setData(...data.resources[0]);
    }
  }

  private showFoe([ground, rim]: [string, string]): void {
    // Without an army there may be no boss, and then the head gets no picture.
    const boss = getArmyBossByPower(this.data.army ?? 0);
    this.gpMonster.visible = true;
    this.imMonsterBg.source = ground;
    this.imMonsterMask.source = rim;
    this.imHead.source = boss && getUnitConfig(boss.heroId, 'icon');
  }

  /**
   * Only the anchor quarter calls this, so the master appears once and not four times.
   */
  private showMaster(): void {
    const boss = getArmyBossByPower(this.data.army ?? 0);
    if (!boss) return;
    const figure = createUIDisplayStandard(boss.heroId, getHeroQuality(boss.heroId) ?? 1, 1, boss.star, STATURE);
    const { gpBoss } = this;
    gpBoss.addChild(Object.assign(figure, { x: gpBoss.width / 2, y: gpBoss.height }));
  }

  /** Where the master stood, as long as the secret maze is open. */
  private showPortal(): void {
    const { gpBoss } = this;
    // Divided by the scale of the group, so that the distance holds on the slab: at a scale of
    // 0.5, 400 inside the group are 200 outside.
    const place = { horizontalCenter: 0, bottom: PORTAL / gpBoss.scaleY };
    const portal = gpBoss.addChild(Object.assign(new Image(), { source: 'MiG-CSM02_png', ...place }));
    tap(portal, () => director.changeScene(createByName<View>('maze.PanelMaze', true, true)));
    // Takes the portal away as soon as the secret maze closes while the board is open.
    this.agent.bindWithFunc(kuser.maze.dsMazeSecret, (isOpen) => isOpen || emptyBox(gpBoss));
  }

  // Turning

  rotate(): void {
    // `rotating` covers the request and the animation, so a second tap in that time asks nothing.
    if (this.rotating || boardAround(this).moving) return;
    const { data, row, col } = this;
    this.rotating = requestOnce(route.mazeRevolve, { row, col }, ({ code }) => {
      if (this.destroyed) return;
      // New data means that the cell shows something else by now; the answer belongs to the old
      // slab and must not turn this one.
      if (code || data !== this.data) this.rotating = false;
      else this.turn();
    });
  }

  private turn(): void {
    const { data, gp, imMask } = this;
    sound.play(TURN_SOUND);
    // Doors count as turned from here on. The value may be 4 until the end of the tween, which
    // `turned` copes with in hasDoor.
    data.rotation++;
    // The angle runs on from 270 to 360 rather than back to 0, and is brought back into range when
    // the slab lies still.
    tween(gp)
      .to({ angle: gp.angle + QUARTER }, TURN_MS, 'bounceOut')
      .onChange(() => {
        imMask.angle = gp.angle;
      })
      .call(() => {
        this.rotating = false;
        data.rotation = turned(data.rotation);
        gp.angle = imMask.angle = QUARTER * data.rotation;
      });
  }

  // The wanderer

  playRoleAnim(mode: number): void {
    const { figure } = this;
    // Otherwise the end of an animation could call `rest` and break into the walk.
    figure.removeAllCompleteListener();
    if (mode === WALKING) {
      figure.play(WALK, 0);
      return;
    }
    let turn = 0;
    // The two resting animations take turns, each started by the end of the other.
    const rest = () => figure.play(RESTS[turn++ % RESTS.length]);
    figure.byAnimComplete(rest);
    rest();
  }

  goNextGridOut(direction: Side, then: () => unknown): void {
    this.leave(direction, borderOf(direction), then);
  }

  goNextGridIn(direction: Side, then: () => unknown): void {
    // He walks into the light. If he leaves again before the cell counts as visited, `leave`
    // brings the dark back.
    this.imMask.visible = false;
    // He comes in at the side opposite to his way: going right (1), he enters at the left (3).
    this.enter(direction, borderOf(turned(direction + 2)), then);
  }

  /** Off the master's slab; this is its lower right quarter. */
  goNextGridOutBoss(toRow: number, toCol: number, then: () => unknown): void {
    // Rows and columns are counted from this quarter, so a target one row above the anchor is -1.
    const border = masterBorder(toRow - this.row, toCol - this.col);
    this.leave(border.side, border, then);
  }

  goNextGridInBoss(fromRow: number, fromCol: number, then: () => unknown): void {
    const border = masterBorder(fromRow - this.row, fromCol - this.col);
    // The border's side is seen from the master's slab, and he walks the other way.
    this.enter(turned(border.side + 2), border, then);
  }

  private leave(direction: Side, border: Border, then: () => unknown): void {
    this.setOut(direction, false);
    walkOut(this.gpRole, border, () => {
      // A cell that he only tried, such as one with a guard he did not fight, is dark again.
      this.imMask.visible = !this.data.light;
      this.arrive(then);
    });
  }

  private enter(direction: Side, border: Border, then: () => unknown): void {
    this.setOut(direction, true);
    walkIn(this.gpRole, border, () => this.arrive(then));
  }

  /**
   * `role` changes when the walk begins, not when it ends, so the button of the cell he heads for
   * is disabled at once.
   */
  private setOut(direction: Side, isHere: boolean): void {
    this.data.role = isHere;
    this.playRoleAnim(WALKING);
    this.updateBnRotate();
    this.gpRole.angle = QUARTER * direction;
  }

  private arrive(then: () => unknown): void {
    // Resting comes first, because `then` may start the next walk, which it would otherwise
    // override.
    this.playRoleAnim(IDLE);
    then();
  }
}

/** @namespace global */
export class IrMazeGridBg extends row<CellView>()('IrMazeGridBg') {
  /**
   * Holes have no ground either, as in IrMazeGrid.
   */
  override dataChanged(): void {
    this.visible = this.data.td.type !== Cell.HOLE;
  }
}
