/**
 * The map of the camp war. It decides what a tap on a tile offers, follows what others do there, and lets the heroes heal
 * between two words of the server.
 *
 * @namespace battlefield
 */

import { toCity } from '#battle/view/toCity';
import type { ItemTap } from '#engine/lists/list';
import { removeTweens, tween } from '#engine/tween';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent, removeEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import type { AStar } from '#framework/geometry/aStar';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { duration2hhmmss2 } from '#framework/time/durations';
import { getServerDiffOfDay } from '#framework/time/serverDay';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { HeroIconHp } from '#hero/icons/heroIcons';
import { network } from '#net/network';
import type { Reply } from '#net/reply';
import { route } from '#net/route';
import { dbUserBasic } from '#player/records/playerRecords';
import { showMessage } from '#ui/messages/prompts';
import { shortName } from '#ui/rows/players';
import { PanelRule } from '#ui/rules/panelRule';
import { itemTap, tap } from '#ui/tap';
import { setHover } from '#ui/tooltips/setHover';
import { markFinished } from './battlefieldAct.ts';
import { Board, type BuildingItem, hasEnemyBeside, indexOf, lookOf } from './board.ts';
import { HoverBattlefieldRevenge, PanelBattlefieldBuyInspire } from './courage.ts';
import { PanelBattlefieldFail, PanelBattlefieldFinish } from './ends.ts';
import { HoverBattlefieldAction } from './hoverBattlefieldAction.ts';
import { PanelBattlefieldCamp } from './panelBattlefieldCamp.ts';
import { PanelBattlefieldInfo } from './panelBattlefieldInfo.ts';
import { PanelBattlefieldLog } from './panelBattlefieldLog.ts';
import { PanelBattlefieldMonster } from './panelBattlefieldMonster.ts';
import { PanelBattlefieldPlayer } from './panelBattlefieldPlayer.ts';
import { PanelBattlefieldRanking } from './panelBattlefieldRanking.ts';
import {
  CAMP,
  Drawn,
  type LogEntry,
  type MapReply,
  type OwnState,
  type Place,
  type TileDetail,
  type TileState,
  TileType,
  type WarMap,
  type WarPushes,
  WarState,
} from './records.ts';
import {
  basePlace,
  distance,
  hasWay,
  isAt,
  leastHealth,
  neighboursOf,
  otherCamp,
  protectedUntil,
  targetOf,
  tileAt,
  waysOf,
} from './rules.ts';
import { MapStandings } from './standings.ts';
import { IrBattlefieldBgGrid, IrBattlefieldBuilding } from './tiles.ts';

const NO_FIGHTS = 4406;
const TOO_FAR = 21_712;
const CUT_OFF = 21_713;
const IS_FULL = 21_714;
const IS_THERE = 21_716;
const IS_PROTECTED = 21_719;
const TOO_WEAK = 21_720;

/**
 * The pause before the map is asked for again while the war is still waiting to begin.
 */
const WAIT = 10 * OneSecond;
const SCROLL = 200;
/**
 * Tiles are square, so the row height also serves as the step between columns.
 */
const [ROW_HEIGHT, FIRST_ROW] = [108, 139];
const MAP_HEIGHT = 1760;
const FIRST_COLUMN = 76;
/**
 * The point of the pin is at the middle of its width and 100 below its top.
 */
const PIN = { width: 60, above: 100 };
/** The key has a no-break space at its end. */
const ENDED = 'lbActivityEnd\u00a0';

/**
 * The pushes that are heard only while the map is there; clearPostHandler goes through this list,
 * so a new one in listenPush belongs here too.
 */
const fields = ['warBfMap', 'warBfMine', 'warBFEnd', 'warBfCamp', 'warBfChat'] as const;

/**
 * The ticker waits for the activity to open, onActOpen then wires the buttons and asks for the
 * map, and showMap passes a running war on to onRunning. From there pushes change single tiles,
 * camps or the player himself. The server's map, the board that is drawn and the ways for moving
 * have to change together, which updateMapData sees to.
 */
export class PanelBattlefield extends MapStandings {
  private readonly board: Board;
  private meidx = -1;
  /**
   * The tile chosen last, -1 for none. An answer about a tile counts only while this still names
   * it.
   */
  private selectidx = -1;
  private astar?: AStar;
  /**
   * Set once by onActOpen, so that neither the ticker nor initAct wires the buttons twice.
   */
  private opened = false;
  private ticker?: number;

  /** With a place he comes from a won fight for it. */
  constructor(
    actid: number,
    private row = 0,
    private col = 0,
  ) {
    super(actid);
    // The board is laid out from the fixed tiles, so the lists have something to show before the
    // server answers.
    this.board = new Board(actid);
  }

  override onCreate(): void {
    tap(this.bnBack, this.close, this);
    this.lsBg.itemRenderer = IrBattlefieldBgGrid;
    this.lsBuilding.itemRenderer = IrBattlefieldBuilding;
    this.lsBg.data = this.board.grounds;
    this.lsBuilding.data = this.board.buildings;
    this.lsBuilding.touchChildren = false; // a finger means the tile below
    this.lsHero.itemRenderer = HeroIconHp;
    this.gpMask.visible = true;
    for (const part of [this.gpNotice, this.lbRecoverTime, this.gpInspireTime, this.gpChat, this.bnChat]) {
      part.visible = false;
    }
    for (const badge of [this.imBlueRevenge, this.imRedRevenge, this.gpBlueInspire, this.gpRedInspire]) {
      badge.showing = false;
    }
    this.lbInspireNum.text = '';
    // Start at the bottom, where the own base lies, until centerMe knows better.
    this.gpSc.scrollV = MAP_HEIGHT - this.height;
    this.updateMyHeroHp();
    this.initAct();
    addEventListener(evtd.RECONN_SUCCESS, this.onReconnect, this);
  }

  private initAct(): void {
    const { act } = this;
    const free = getConst('WAR_FREE_COUNT', 0);
    if (!act) {
      this.lbTimes.text = str('bt4TreasureTimes', free, free);
      return;
    }
    // It comes before the first tick, which would otherwise find the panel unopened and do the
    // same.
    if (act.open.value) this.onActOpen();
    this.ticker = this.setInterval(this.onTimer, this, OneSecond);
    this.onTimer();
    // Bought fights count on top, so the first number may exceed the second: 5 free, 1 fought and
    // 3 tickets read as 7 of 5.
    this.bindWithFunc(act.dsCounter, (left) => {
      this.lbTimes.text = str('bt4TreasureTimes', left, free);
    });
    tap(this.btnAdd, this.onAdd, this);
  }

  private onActOpen(): void {
    this.opened = true;
    this.gpMask.visible = false;
    const { scene } = director;
    tap(this.bnHelp, () => scene.push(new PanelRule('lbBattlefieldRule')));
    tap(this.bnRanking, () => {
      // Without a season the map has not been told yet, and there is no ranking to ask for.
      if (this.season) scene.push(new PanelBattlefieldRanking(this.actid, this.season, this.grade));
    });
    tap(this.bnShop, () => dispatchEvent(def.OPEN_STORE, 'battlefieldShop'));
    tap(this.bnLog, () => scene.push(new PanelBattlefieldLog(this.actid, this.isBlue)));
    tap(this.bnInfo, () => this.map && scene.push(new PanelBattlefieldInfo(this)));
    tap(this.bnInspire, () => this.map && scene.push(new PanelBattlefieldBuyInspire(this)));
    tap(this.bnRevenge, () => setHover(this.bnRevenge, new HoverBattlefieldRevenge()));
    this.initRecovery();
    this.initChat();
    itemTap(this.lsBg, this.onPlaceTap, this);
    this.requestMap();
    // The gain is shown once for the tile he has just won, then the place is cleared.
    if (this.row && this.col) this.showOccupied({ row: this.row, col: this.col });
    this.row = this.col = 0;
  }

  // The way out

  override close(): void {
    toCity();
  }

  /**
   * The listener is removed with the same function and owner it was added with. The tweens would
   * otherwise go on moving parts of a panel that is gone, and the channel of this grade would keep
   * sending.
   */
  override onDestroy(): void {
    removeEventListener(evtd.RECONN_SUCCESS, this.onReconnect, this);
    removeTweens(this.gpSc);
    removeTweens(this.gpOccupyProp);
    this.clearPostHandler();
    leave(this.grade);
  }

  /** The new line has joined nothing, and nobody has told what happened meanwhile. */
  private onReconnect(): void {
    // The request joins the channel again and brings a whole new map. Before the opening there was
    // nothing joined, and onActOpen will ask anyway.
    if (this.opened) this.requestMap();
  }

  // The server's map

  private ask(args: unknown, answer: (reply: Reply) => unknown): void {
    // Failed replies, and those that come after the panel has gone, never reach the answer, so the
    // callbacks may touch the parts of the panel freely.
    network.request(route.claimActivity, { actId: this.actid, args }, (reply) => {
      if (!reply.code && !this.destroyed) answer(reply);
    });
  }

  requestMap(): void {
    const args = { act: 'warQueryMap', enterChannel: 1 };
    // This does not go through ask, because a late reply still matters: the server has joined him
    // to the channel by then. It is left again unless another map panel is up by now, which needs
    // it.
    network.request(route.claimActivity, { actId: this.actid, args }, (reply) => {
      const told = reply as unknown as MapReply & Reply;
      if (told.code) return;
      if (!this.destroyed) this.showMap(told);
      else if (!director.scene.findLastView(PanelBattlefield)) leave(told.grade); // he had gone before it was joined
    });
    this.ask('warQueryLog', ({ logDict }) => {
      // The keys are sorted as numbers; as text, 9 would come before 10 and the newest entry would
      // be missed.
      const newest = Object.entries((logDict ?? {}) as Record<string, LogEntry>).sort(
        ([a], [b]) => Number(b) - Number(a),
      );
      if (newest.length) this.updateLog(newest[0][1]);
    });
  }

  /** What the server tells of the war. */
  showMap({ season, grade, map, mine, state, winCamp, reason }: MapReply): void {
    // First of all, since everything below reads these fields. The camp must also be known before
    // returnBase and onScore can tell the sides apart.
    Object.assign(this, { season, grade, map, mine });
    this.mineCamp = mine?.camp ?? CAMP.BLUE;
    this.isBlue = this.mineCamp === CAMP.BLUE;
    // Someone without a place stands in his own base.
    if (!mine?.row || !mine.col) this.returnBase();
    this.onScore();
    this.bfState = state;
    // Each reply that still says waiting sets the next request, until the state changes.
    if (state === WarState.WAITING) this.setTimeout(this.requestMap, this, WAIT);
    if (state === WarState.ENDED) {
      this.gpMask.visible = true;
      this.lbOpenTime.text = str(ENDED);
      // Without this the next tick could put another text on the mask.
      this.clearInterval(this.ticker);
      this.showEndPanel(winCamp, reason);
    }
    if (state === WarState.RUNNING) this.onRunning(map);
  }

  private onRunning(map: WarMap): void {
    // This runs again with each map, also after a reconnect, so the old handlers go before the new
    // ones are set.
    this.clearPostHandler();
    this.listenPush();
    // The lists must be turned before any tile is written, because indexOf already counts from the
    // other end for red. A second call changes nothing.
    if (!this.isBlue) this.board.reverse();
    for (const camp of [this.mineCamp, otherCamp(this.mineCamp)]) this.updateBuffIcon(map.campDict[camp], camp);
    // Object keys are text, hence the conversion to numbers.
    for (const [row, tiles] of Object.entries(map.mapDict)) {
      for (const col of Object.keys(tiles)) this.updatePiece(Number(row), Number(col));
    }
    this.updateMyHeroHp();
    this.updateBuff();
    // The tiles have been gone through by now, so meidx is that of his real place.
    this.centerMe();
    this.updateAStar();
    this.onTimer();
  }

  // Tiles

  private buildingAt(place: Place): BuildingItem | undefined {
    return this.board.buildings.items[indexOf(place, this.isBlue)];
  }

  updatePiece(row: number, col: number): void {
    const { map, mine } = this;
    const place = { row, col };
    if (!map?.mapDict[row]?.[col] || !mine) return;
    const { type, clientType = type } = tileAt(place);
    // Rows and columns count from 1, so 0 matches no tile.
    const own = { row: mine.row ?? 0, col: mine.col ?? 0 };
    // The camp drawn so far is handed on, for a tile that the server names no holder for.
    const { ground, building } = lookOf(map.mapDict, place, own, clientType, this.buildingAt(place)?.camp);
    const index = indexOf(place, this.isBlue);
    if (ground.me) this.standAt(index);
    this.board.change(index, ground, building);
  }

  updateMapData(state: TileState, row: number, col: number): void {
    if (!this.map?.mapDict[row]) return;
    // Decided before anything is redrawn: getCamp reads the board, and after updatePiece it would
    // already give the new holder.
    const isTaken = !!state.camp && state.camp !== this.getCamp(row, col);
    this.map.mapDict[row][col] = state;
    // The neighbours are redrawn as well, because whether they have an enemy beside them depends
    // on this tile.
    for (const place of [{ row, col }, ...neighboursOf({ row, col })]) this.updatePiece(place.row, place.col);
    // Only a change of holder is animated, and only if the tile has a renderer at the moment.
    if (isTaken) (this.lsBg.rendererAt(indexOf({ row, col }, this.isBlue)) as IrBattlefieldBgGrid | undefined)?.fall();
    this.updateBuff();
    this.updateAStar();
    this.onScore();
  }

  getCamp(row: number, col: number): number | undefined {
    // Taken from the board and not from the map, since the board remembers the last holder when
    // the server names none.
    return this.buildingAt({ row, col })?.camp;
  }

  hasAdjacentEnemy(row: number, col: number, camp: number): boolean {
    return hasEnemyBeside(this.map?.mapDict ?? {}, { row, col }, camp);
  }

  // Where he stands

  private get place(): Place {
    const { row, col } = this.mine ?? {};
    // A missing or zero row or column means the base, so callers always get a real tile.
    return row && col ? { row, col } : basePlace(this.mineCamp);
  }

  /** Above all buildings: a tower one row further up would hide where he is. */
  private standAt(index: number): void {
    this.meidx = index;
    // Index 16 is the third column of the third row: x is 76 + 216 = 292 and y is 139 + 216 = 355.
    // The pin itself is then put at 262 and 255.
    const [x, y] = [FIRST_COLUMN + ROW_HEIGHT * (index % 7), FIRST_ROW + ROW_HEIGHT * Math.floor(index / 7)];
    const source = this.isBlue ? 'ZC-GJGL01_png' : 'ZC-GJGL02_png';
    Object.assign(this.imPin, { source, visible: true, x: x - PIN.width / 2, y: y - PIN.above });
  }

  returnBase(): void {
    const base = basePlace(this.mineCamp);
    // The place is written into the record itself, so that the place getter and updatePiece agree
    // with the pin.
    Object.assign(this.mine ?? {}, base);
    this.standAt(indexOf(base, this.isBlue));
  }

  updateMyPos(row?: number, col?: number): void {
    // Kept before the record is overwritten; both the question to the server and the clearing of
    // the old mark need the tile he leaves.
    const before = this.place;
    this.askWhoStays(before);
    Object.assign(this.mine ?? {}, { row, col });
    this.board.change(indexOf(before, this.isBlue), { me: false });
    if (!row || !col) return;
    const index = indexOf({ row, col }, this.isBlue);
    const state = this.map?.mapDict[row]?.[col];
    // His arrival makes a camp on a field at once, without waiting for a push. The state is
    // changed in place, so a later updatePiece draws the same.
    if (state && tileAt({ row, col }).type === TileType.FIELD) state.isDefend = true;
    const type = state?.isDefend ? { type: Drawn.CAMP } : {};
    this.board.change(index, { me: true, camp: this.mineCamp }, { camp: this.mineCamp, ...type });
    this.standAt(index);
  }

  /** The camp on the old tile stays as long as somebody else is there. */
  private askWhoStays({ row, col }: Place): void {
    this.ask({ act: 'warQueryTile', row, col }, ({ tile }) => {
      const { type } = tileAt({ row, col });
      // Looked up when the answer comes, since a new map may have replaced the old one in between.
      const state = this.map?.mapDict[row]?.[col];
      if (type !== TileType.FIELD || !state || (tile as TileDetail).defenders?.length) return;
      state.isDefend = false;
      this.board.change(indexOf({ row, col }, this.isBlue), {}, { type });
    });
  }

  centerMe(): void {
    // For index 31, the fifth row, in a view 800 high: 139 + 432 - 400 = 171. The next line keeps
    // this within the picture, so the outer rows are not centred.
    const middle = FIRST_ROW + ROW_HEIGHT * Math.floor(this.meidx / 7) - this.height / 2;
    const scrollV = Math.max(0, Math.min(middle, this.imBg.height - this.height));
    removeTweens(this.gpSc);
    tween(this.gpSc).to({ scrollV }, SCROLL);
  }

  updateAStar(): void {
    // Ways depend on who holds which tile, so they are worked out anew after each change of the
    // map and are then only looked up.
    if (this.map) this.astar = waysOf(this.map.mapDict, this.mineCamp);
  }

  getDistance(row: number, col: number): number {
    return distance(this.mineCamp, this.place, { row, col });
  }

  getBaseRc(row: number, col: number): Place {
    return targetOf(this.mineCamp, this.place, { row, col });
  }

  // A tap on a tile

  onPlaceTap({ itemIndex, itemRenderer }: ItemTap): void {
    if (this.selectidx >= 0) this.board.change(this.selectidx, { select: false });
    this.selectidx = itemIndex;
    this.board.change(itemIndex, { select: true });
    // The place is read from the item and not worked out from the index. Both lists are turned
    // together, so the same index fits either camp.
    const { row, col } = this.board.buildings.items[itemIndex];
    if (tileAt({ row, col }).type === TileType.INERT) return;
    this.ask({ act: 'warQueryTile', row, col }, ({ tile }) => {
      // He may have tapped another tile before the answer came; its offer would then appear at the
      // wrong one.
      if (this.selectidx !== itemIndex || !this.map) return;
      const detail = tile as TileDetail;
      // The map is put right first, because actsFor reads the board to choose between a camp and
      // an empty field.
      this.correct({ row, col }, !!detail.defenders?.length);
      setHover(itemRenderer, this.actsFor({ row, col }, detail));
    });
  }

  private correct({ row, col }: Place, isDefend: boolean): void {
    const state = this.map?.mapDict[row]?.[col];
    // A missing isDefend counts as false. Equal values end it here, which spares redrawing the
    // tile, its neighbours, the bonuses and the ways at each tap.
    if (!state || tileAt({ row, col }).type !== TileType.FIELD || isDefend === !!state.isDefend) return;
    this.updateMapData({ ...state, isDefend }, row, col);
  }

  private actsFor({ row, col }: Place, detail: TileDetail): HoverBattlefieldAction {
    const { camp, type = TileType.FIELD, protect = false } = this.buildingAt({ row, col }) ?? {};
    const { name } = tileAt({ row, col });
    const isNear = this.getDistance(row, col) === 1;
    const show = (title: string, check?: () => unknown, fight?: () => unknown, move?: () => unknown) =>
      new HoverBattlefieldAction(row, col, camp ?? 0, title, check, fight, move);
    // The adjacency is settled now, while the panel is made only when the button is tapped.
    const garrison = (adjacent: boolean) => () =>
      director.scene.push(new PanelBattlefieldMonster(row, col, adjacent, detail, this, protect));
    const players = (adjacent: boolean) => () =>
      director.scene.push(new PanelBattlefieldCamp(camp ?? 0, row, col, adjacent, detail, this, protect));
    // On his own side he can only look at a building, but can move to a field, whether or not it
    // already has a camp.
    if (camp === this.mineCamp) {
      const isField = type === Drawn.CAMP || type === TileType.FIELD;
      if (!isField) return show(name, garrison(isNear));
      // Judged when the offer appears and passed on to moveTo, which then only gives the reason.
      const canReach = !!this.astar && hasWay(this.astar, this.place, { row, col });
      const title = type === Drawn.CAMP ? str('lbBfCamp') : name;
      return show(title, players(false), undefined, () => this.moveTo({ row, col }, detail, canReach));
    }
    // An enemy camp with people in it offers just the fight, which leads to the list of its
    // players. The distance goes along to that panel instead of being refused here.
    if (camp && detail.defenders?.length) return show(str('lbBfCamp'), undefined, players(isNear));
    const isBeside = isNear || this.isBesideBase({ row, col });
    // The button is there even if the fight is not possible, and the message tells why. Distance
    // comes first, then the protection with the time it still has.
    const fight = () => {
      if (!isBeside) showMessage(TOO_FAR);
      else if (protect) showMessage(IS_PROTECTED, this.getProtectCountDownTx());
      else director.scene.push(new PanelBattlefieldPlayer(row, col, undefined, this, detail.monsterDict));
    };
    return show(name, garrison(isBeside), fight);
  }

  /** One of its other tiles lies next to him. */
  private isBesideBase(place: Place): boolean {
    // targetOf gives back the tile itself unless another tile of the base serves him better; a
    // different answer is what counts here.
    return tileAt(place).type === TileType.BASE && !isAt(targetOf(this.mineCamp, this.place, place), place);
  }

  /**
   * The refusals run from the nearest reason to the last: he is there already, no way leads there,
   * no room is left. A tile without a defendNum has room for nobody. His pin moves only after the
   * server has agreed.
   */
  private moveTo(goal: Place, { defenders = [] }: TileDetail, canReach: boolean): void {
    const { row, col } = goal;
    if (isAt(goal, this.place)) showMessage(IS_THERE);
    else if (!canReach) showMessage(CUT_OFF);
    else if (defenders.length >= (tileAt(goal).defendNum ?? 0)) showMessage(IS_FULL);
    else {
      this.act?.requestOnce({ act: 'warOccupy', row, col }, (reply) => {
        if (!reply.code && !this.destroyed) this.updateMyPos(row, col);
      });
    }
  }

  getProtectCountDownTx(): string {
    return duration2hhmmss2(Math.max(0, protectedUntil(this.act?.beginTime ?? 0) - getServerTime()));
  }

  // Before a fight

  hasHp2fight(): boolean {
    const limit = leastHealth();
    // One weak hero is enough to refuse. With a limit of 30, a health of 29 stops the fight and 30
    // does not. The player is told here, so callers need only the result.
    const isWeak = (this.lsHero.items as { hp: number }[]).some(({ hp }) => hp < limit);
    if (isWeak) showMessage(TOO_WEAK, `${limit}%`);
    return !isWeak;
  }

  hasTimes2Fight(): boolean {
    // Without an activity there are no fights. Otherwise the refusal leads straight to buying
    // more, if any are left to buy today.
    if ((this.act?.dsCounter.value ?? 0) > 0) return true;
    showMessage(NO_FIGHTS);
    if (this.hasFightsToBuy()) this.openBuyPanel();
    return false;
  }

  // Each second

  onTimer(): void {
    // The order decides what covers the map: the countdown to the beginning, then the opening,
    // then a truce. Only when none of these holds does the mask go away and healing go on.
    const { act, map } = this;
    const now = getServerTime();
    if (!act) return;
    if (now < act.beginTime) {
      this.cover(str('lbStartCountdownColor', duration2hhmmss2(act.beginTime - now)));
      return;
    }
    if (!this.opened) {
      // Past the end it opens too, so that the map is asked for and the result can be shown. The
      // reply carries on from there, hence the return.
      if (act.open.value || now > act.endTime) this.onActOpen();
      return;
    }
    if (this.bfState === WarState.ENDED) return;
    // This stands before the truce check, so inspirations go on being followed during a truce,
    // whereas healing is reached only outside it.
    if (map) this.followInspirations(map, now);
    const truce = truceEnd(now);
    if (truce) {
      this.cover(str('lbBattlefieldTruce', duration2hhmmss2(truce - now)));
      return;
    }
    this.gpMask.visible = false;
    if (map) this.heal(map, now);
  }

  private cover(text: string): void {
    this.gpMask.visible = true;
    this.lbOpenTime.text = text;
  }

  // What others do

  listenPush(): void {
    // The type parameter ties each field to its own push, so a handler for the wrong shape does
    // not compile.
    const on = <F extends keyof WarPushes>(field: F, hear: (push: WarPushes[F]) => unknown) =>
      network.setPostHandler(field, hear);
    on('warBfMap', ({ md, row, col, log }) => {
      // A push may bring the tile, the log entry or both.
      if (md) this.updateMapData(md, row, col);
      if (log) this.updateLog(log);
    });
    on('warBfMine', (mine) => this.onMine(mine));
    on('warBFEnd', (end) => {
      // This handler takes the place of the one set at login, so it has to mark the activity
      // itself. The panel opens only for the war on show.
      markFinished(end);
      if (Number(end.actId) === this.actid) this.showEndPanel(end.winCamp, end.reason);
    });
    on('warBfCamp', ({ campDict }) => {
      if (!this.map) return;
      // The dictionary is replaced as a whole, so both camps get their icons anew before the
      // bonuses are updated.
      this.map.campDict = campDict;
      for (const camp of [this.mineCamp, otherCamp(this.mineCamp)]) this.updateBuffIcon(campDict[camp], camp);
      this.updateBuff();
    });
    on('warBfChat', (said) => this.hearChat(said));
  }

  clearPostHandler(): void {
    for (const field of fields) network.removePostHandler(field);
    // The end must still be noted when no map is open, so the handler from login is put back after
    // the removal.
    network.setPostHandler('warBFEnd', markFinished);
  }

  private onMine(mine: OwnState): void {
    const { row, col } = mine;
    const place = row && col ? { row, col } : basePlace(this.mineCamp);
    // The move is made while the old record is still in place, since updateMyPos takes the tile he
    // leaves from it. Only then does the new record take over.
    if (!isAt(place, this.place)) this.updateMyPos(place.row, place.col);
    this.mine = mine;
    // The new record has no place of its own, so the base is written into it.
    if (!row || !col) this.returnBase();
    this.updateMyHeroHp();
  }

  updateLog({ atkUid, defUid, row, col }: LogEntry): void {
    const { gpNotice, lbNotice } = this;
    const nameOf = (userId: string) => shortName(dbUserBasic.get(userId).nickName);
    // Names are read only in the callback, once the cards are there. Without a defUid just the
    // attacker is fetched, and the shorter text is used.
    dbUserBasic.request([atkUid, ...(defUid ? [defUid] : [])], -1, () => {
      if (this.destroyed) return;
      gpNotice.visible = true;
      lbNotice.text = defUid
        ? str('lbBattlefieldLog2', nameOf(atkUid), row, col, nameOf(defUid))
        : str('lbBattlefieldLog1', nameOf(atkUid), row, col);
    });
  }

  // The end

  showEndPanel(winCamp = 0, reason = 0): void {
    // A draw has a winCamp of 0 and is no defeat. If camp 2 wins, a player of camp 1 gets the
    // panel for a loss and one of camp 2 the other, which also serves for draws.
    const hasLost = winCamp > 0 && winCamp !== this.mineCamp;
    const End = hasLost ? PanelBattlefieldFail : PanelBattlefieldFinish;
    director.scene.push(new End(this.myScore, this.enemyScore, winCamp, reason, this.mineCamp));
  }
}

/** The map's query joins it. */
function leave(grade: number): void {
  // A grade of 0 means that no map was told and no channel joined. For grade 3 the channel is
  // warBf3.
  if (grade) network.request(route.switchChannel, { channel: `warBf${grade}`, switch: 0, inZone: true });
}

/** When the truce of this day ends, while it lasts; its last second belongs to it. */
function truceEnd(now: number): number | undefined {
  // The first entry gives the beginning and the second the end, both turned into times of the
  // current server day. With no entries `from` is undefined and there is no truce.
  const [from, to] = getConst<[number, number][]>('WAE_TRUCE_TIME', []).map((time) => getServerDiffOfDay(...time));
  return from !== undefined && from <= now && now <= to ? to : undefined;
}
