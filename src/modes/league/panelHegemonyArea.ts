/** @namespace hegemonyArea */
import type { Box } from '#engine/display/box';
import { Image } from '#engine/display/image';
import { removeTweens, tween } from '#engine/tween';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { randomInt } from '#framework/helpers/random';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { sound } from '#framework/sound';
import { str } from '#framework/strings';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerEndOfDay } from '#framework/time/serverDay';
import { getServerTime, OneDay, OneSecond } from '#framework/time/serverTime';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { fetchAhead } from '#ui/animation/fetchAhead';
import { FlyTo } from '#ui/animation/flyTo';
import { resourcesOf } from '#ui/animation/skeletonNames';
import { IsIOSPay } from '#ui/device/channels';
import { ScaleMode, Z } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { spanScreen } from '#ui/placing';
import { Redot } from '#ui/plugins/redot';
import type { ItemCount } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { boxSkeleton, playOpening } from './boxSkeleton.ts';
import { signOn } from './currentPanel.ts';
import { IrHegemonyAreaBox } from './irHegemonyAreaBox.ts';
import { PanelHegemonyMatch } from './panelHegemonyMatch.ts';
import { PanelHegemonyReward } from './panelHegemonyReward.ts';
import { PanelHegemonyTeam } from './panelHegemonyTeam.ts';
import { boxOf, FIRST_OF_SEASON, landOf } from './records.ts';
import { showLandName } from './titles.ts';
import './wgtHegemonyStage.ts'; // the skin has one

/**
 * The message for a player who has used up today's fights in pairs.
 */
const NONE_LEFT = 21960;
/**
 * These count from 0, while the keys of boxDict and flyingTo count from 1: place 3 is the cell at
 * index 2.
 */
const PLACES = [0, 1, 2, 3, 4, 5];
const FADE = { out: 200, in: 150 };

/** Of the screen for which it is drawn, and of the picture behind the land. */
const DRAWN = { width: 800, height: 1422, land: 230 };
/**
 * ground is the height in the picture that keeps its place on the screen when the picture is
 * scaled.
 */
const SCENERY = { width: 800, height: 1600, ground: 700 };

/** What was won begins to move. */
const WAITS = 300;
const SOUND = { box: 200198, trophies: 200205 };
const BOX = { width: 216, height: 210, anchorX: 108, anchorY: 105 };
const RISE = { height: 300, scale: 0.4, time: 400 };
/**
 * The scale at which a flying box arrives, having left its peak at 0.4.
 */
const LANDED = 0.8;
/**
 * At most 30 trophies fly, however large the gain. They start up to 100 to either side of the
 * middle, and their delays are multiples of 34.
 */
const TROPHIES = { most: 30, spread: 100, apart: 34, places: 5 };

/** The land for which the player fights, his boxes, and the way into the fight. */
export class PanelHegemonyArea extends panel('PanelHegemonyArea', {
  ...{ scaleMode: ScaleMode.FULL_SCREEN, zOrder: Z.PANEL, mask: false, title: 'hegemony', bottom: -1 },
}) {
  /** the place of a box that is on its way there */
  flyingTo = 0;
  /**
   * Set while winnings are on their way. Both ways into a fight do nothing until it is cleared.
   */
  private isMoving = false;
  /**
   * Today's fights in pairs, read once as the panel is created; the label and the check in
   * fightInPairs both use it.
   */
  private fought = 0;
  /**
   * Kept so that onDestroy can end the flights.
   */
  private readonly flights: FlyTo[] = [];

  /**
   * Takes the place of a newly won box, counted from 1; 0 means that none was won.
   */
  constructor(newBox = 0) {
    super();
    this.flyingTo = newBox;
  }

  override onCreate(): void {
    const league = kuser.hegemonyAreaManager;
    signOn(this);
    tap(this.bnHelp, () => director.scene.push(new PanelRule('lbHegemonyRule')));
    tap(this.bnRich, () => dispatchEvent(def.OPEN_HEGEMONY_PRIVILEGE));
    tap(this.bnShop, () => dispatchEvent(def.OPEN_HEGEMONY_LEAGUE));
    tap(this.bnBattle, this.fight, this);
    tap(this.bnParty, this.fightInPairs, this);
    tap(this.wgtStage, this.openWay, this);
    this.bindWithFunc(league.dsRich, (isRich) => {
      this.gpRich.visible = !IsIOSPay() && !isRich;
    });
    for (const [button, dot] of [
      [this.bnRich, league.upPrivilege],
      [this.bnShop, kuser.redot.hegemonyLeague],
    ] as const) {
      // The dot is put on the button in either case, but follows a value only where there is a
      // source for it.
      const redot = new Redot(0, 10);
      redot.install(button);
      if (dot) this.bind(dot, redot, 'value');
    }
    this.bindWithFunc(league.upScore, (count) => {
      this.imScoreDot.visible = count > 0;
    });
    this.fought = kuser.remote.fetch('counter.today.hegemonyTeamChallenge', 0);
    this.lbCount.text = str('lbCount1', getConst('HEGEMONY_TEAM_COUNT', 0) - this.fought);
    // With no earlier area on record, before falls back to the present one. The panel opens on the
    // old land with the old score, and fillBar changes to the new land once the trophies have
    // arrived.
    const [area, before = area] = league.areas;
    this.setArea(before, true);
    this.lsBox.itemRenderer = IrHegemonyAreaBox;
    this.lsBox.data = PLACES;
    this.countDown();
    if (kuser.remote.fetch('hegemony.endFixedReward')) requestOnce(route.hegemonyEndRewardClaim, {});
    // Stays last: without winnings it catches up at once, and by then the old area must have been
    // read and the list of places filled.
    this.showWinnings();
  }

  override onDestroy(): void {
    removeTweens(this.gpBox);
    // Landed flights are never taken off the list, so finish is called on them too.
    for (const flight of this.flights) flight.finish();
  }

  /** The land lies in the middle of what the shelf leaves free, and its scenery reaches from edge to edge. */
  override resize(): void {
    super.resize();
    const { gpAll, gpLand, imBg } = this;
    spanScreen(gpAll);
    // Half of the height beyond 1422, and 0 on shorter screens. At 1622 it is 100, which puts the
    // land at 330.
    const lower = Math.max(0, gpAll.height - DRAWN.height) / 2;
    gpLand.top = DRAWN.land + lower;
    // The larger factor wins, so that the picture covers the width and also reaches the top. At
    // 800 by 1622 the two are 1 and 1 + 100 / 700, about 1.143.
    const scale = Math.max(gpAll.width / DRAWN.width, 1 + lower / SCENERY.ground);
    const [width, height] = [SCENERY.width * scale, SCENERY.height * scale];
    // Scaling moves the ground line, and this top brings it back to lower + 700. In the example
    // above, 100 - 700 * 0.143 gives a top of 0, flush with the edge.
    Object.assign(imBg, { width, height, top: lower + SCENERY.ground * (1 - scale) });
  }

  /**
   * Changes background, name and stage together, so that they don't show different lands.
   * usesOldScore is true only for the first call, before the gain has been shown.
   */
  setArea(area: number, usesOldScore = false): void {
    const { remoteSeason } = kuser.hegemonyAreaManager;
    this.imBg.source = landOf(area, remoteSeason)?.bg;
    showLandName(this, area, remoteSeason);
    this.wgtStage.setArea(area, usesOldScore);
  }

  // Ways on

  private fight(): void {
    if (this.isMoving || !kuser.hegemonyAreaManager.couldFight()) return;
    director.scene.push(new PanelHegemonyMatch());
  }

  private fightInPairs(): void {
    if (this.isMoving) return;
    // The day's limit comes first, so a player without fights left gets this message whatever
    // couldFight would say.
    if (this.fought >= getConst('HEGEMONY_TEAM_COUNT', 0)) showMessage(NONE_LEFT);
    else if (kuser.hegemonyAreaManager.couldFight()) director.scene.push(new PanelHegemonyTeam());
  }

  private openWay(): void {
    director.scene.push(new PanelHegemonyReward());
  }

  /** To the end of the season, or to the day on which the land opens. Then he comes anew: all of it is another. */
  private countDown(): void {
    const league = kuser.hegemonyAreaManager;
    const { openDay = 0 } = landOf(league.area, league.remoteSeason)?.openCondition ?? {};
    const isOpen = league.couldFight(false);
    // An open land below the first of the season has nothing to count down to, so the time stays
    // hidden and no interval starts.
    this.gpTime.visible = !isOpen || league.area >= FIRST_OF_SEASON;
    if (!this.gpTime.visible) return;
    // The land opens at the start of its day. For openDay 5 on day 3 that is the end of today plus
    // 5 - 3 - 1 = 1 day, the moment at which day 4 ends.
    const [key, end] = isOpen
      ? ['lbSeasonFinishTime', kuser.remote.fetch('hegemony.endTime', 0)]
      : ['lbOpenTime1', getServerEndOfDay() + (openDay - kuser.openDay - 1) * OneDay];
    const show = () => {
      const left = end - getServerTime();
      this.lbTime.text = str(key, duration2hhmmss(Math.max(0, left), true));
      // The interval is stopped before closing, so that close is not called again by a later tick.
      if (left >= 1) return;
      this.clearInterval(timer);
      this.close();
    };
    // Must be assigned before the first show(), which reads timer when the end has already passed.
    const timer = this.setInterval(show, null, OneSecond);
    show();
  }

  // Boxes

  showBoxReward(level: number, reply: { reward?: readonly ItemCount[] }): void {
    playOpening(this, this.gpReward, this.gpDb, level, reply);
  }

  hideBox(): void {
    this.fadeBoxes(0, FADE.out);
  }

  showBox(): void {
    this.fadeBoxes(1, FADE.in);
  }

  /**
   * Ends the running fade first, so that a quick change from hiding to showing doesn't leave two
   * tweens pulling at the same alpha.
   */
  private fadeBoxes(alpha: number, time: number): void {
    removeTweens(this.gpBox);
    tween(this.gpBox).to({ alpha }, time);
  }

  // What the last fight has brought

  private showWinnings(): void {
    // The box comes first and the trophies after it. If there is no box in the named place,
    // flyingTo is cleared and the trophies start directly.
    const box = boxOf(kuser.remote.fetch('hegemony.boxDict', {})[this.flyingTo]);
    if (!box) {
      this.flyingTo = 0;
      this.showTrophies();
      return;
    }
    // Stays set through the whole flight of the box; showTrophies then decides whether it goes on.
    this.isMoving = true;
    fetchAhead(resourcesOf(boxSkeleton(box.lv + 1))); // it stands in its place as it lands
    this.setTimeout(() => this.flyBox(box.icon), null, WAITS);
  }

  private flyBox(icon: string): void {
    const place = this.lsBox.children[this.flyingTo - 1] as IrHegemonyAreaBox;
    // The image is a child of the panel, so the middle of the stage has to be turned into the
    // panel's own coordinates.
    const { x, y } = this.toLocal(this.wgtStage.toGlobal({ x: this.wgtStage.width / 2, y: this.wgtStage.height / 2 }));
    const box = this.addChild(Object.assign(new Image(), { source: icon, ...BOX, x, y, scaleX: 0, scaleY: 0 }));
    tween<Image>(box)
      .to({ y: y - RISE.height, scaleX: RISE.scale, scaleY: RISE.scale }, RISE.time)
      .call(() => {
        // flyingTo is cleared before the cell is refreshed, so that a cell asking for it no longer
        // finds a box under way. Only then do the trophies begin.
        const flight = this.fly(box, place.lbEmpty, () => {
          sound.play(SOUND.box);
          this.flyingTo = 0;
          place.dataChanged();
          this.showTrophies();
        });
        // Grows from 0.4 to 0.8 for exactly as long as it flies. flight.time is in seconds, the
        // tween wants milliseconds.
        tween<Image>(box).to({ scaleX: LANDED, scaleY: LANDED }, flight.time * OneSecond);
      });
  }

  private fly(thing: Image, target: Box, landed?: () => unknown): FlyTo {
    const { width = 0, height = 0 } = target;
    // The middle of the target measured from its anchor: a width of 100 gives 0 with the anchor at
    // 50, and 50 with the anchor at 0.
    const middle = { x: width / 2 - target.anchorX, y: height / 2 - target.anchorY };
    const flight = FlyTo.flyToNode(thing, target, middle.x, middle.y, 0, true, landed);
    this.flights.push(flight);
    return flight;
  }

  /**
   * Compares the new score with the last one seen. 470 to 500 sends 30 trophies, a gain of 45 also
   * sends 30, and a loss or no change sends none: the buttons are free and the score is caught up
   * with at once.
   */
  private showTrophies(): void {
    const league = kuser.hegemonyAreaManager;
    const [now, before = now] = league.scores;
    const count = Math.min(TROPHIES.most, now - before);
    this.isMoving = count > 0;
    if (count > 0) this.setTimeout(() => this.flyTrophies(count), null, WAITS);
    else league.catchUp();
  }

  private flyTrophies(count: number): void {
    sound.play(SOUND.trophies);
    const times: number[] = [];
    for (let i = 0; i < count; i++) {
      const x = this.width / 2 + randomInt(-TROPHIES.spread, TROPHIES.spread);
      const trophy = this.addChild(Object.assign(new Image(), { source: 'jindubei_png', x, y: this.height }));
      const wait = TROPHIES.apart * randomInt(1, TROPHIES.places + 1);
      this.setTimeout(
        () => {
          // A time is noted as each trophy sets off, so the count is full when the last one
          // leaves. The bar then waits for the shortest of the flights.
          times.push(this.fly(trophy, this.wgtStage.imTrophy).time);
          if (times.length === count) this.setTimeout(() => this.fillBar(), null, Math.min(...times) * OneSecond);
        },
        null,
        wait,
      );
    }
    // Runs before any of the delayed trophies sets off, so a panel closed halfway has already
    // caught up with the gain.
    kuser.hegemonyAreaManager.catchUp();
  }

  /**
   * Runs once for each gain. When the bar is full the buttons work again, and if a reward is due
   * the new land appears and the way opens over it.
   */
  private fillBar(): void {
    const league = kuser.hegemonyAreaManager;
    this.wgtStage.updateProgress(() => {
      this.isMoving = false;
      if (!league.openReward) return;
      this.setArea(league.area);
      // Cleared before the way opens, so that the same reward doesn't open it a second time.
      league.clearOpenReward();
      this.openWay();
    });
  }
}
