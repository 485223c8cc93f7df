/** @namespace campaign */
import type { Image } from '#engine/display/image';
import { numberedParts } from '#engine/skins/parts';
import { Label } from '#engine/text/label';
import { removeTweens, tween } from '#engine/tween';
import { code } from '#framework/code';
import { DESIGN_HEIGHT, director } from '#framework/director';
import { str } from '#framework/strings';
import { duration2dhms } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { checkItemCost } from '#ui/costs/checkCost';
import { emptyBox } from '#ui/emptyBox';
import { ScaleMode } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { spanScreen } from '#ui/placing';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { IrLanternFestivalHegemonyRewardGroup } from './irLanternFestivalHegemonyRewardGroup.ts';
import type { LanternFestivalHegemonyAct } from './lanternFestivalHegemonyAct.ts';
import { PanelLanternFestivalHegemonyMatch } from './panelLanternFestivalHegemonyMatch.ts';
import { PanelLanternFestivalHegemonyShop } from './panelLanternFestivalHegemonyShop.ts';
import { type LanternRecord, LIVES, resetCostOf, rewardsOf } from './records.ts';
import { filledTo, STEP, trackWidth } from './track.ts';

/**
 * Message ids for taps that cannot be served: reset shows the first, match the second, and both
 * the third once the matches are over.
 */
const [NO_DEFEAT, NO_LIGHT, NO_MATCHES] = [32330, 32331, 32332];

/**
 * Left edge of the first step and the top of them all. showHint adds FIRST again to find where the
 * last step ends.
 */
const [FIRST, TOP] = [45, 10];
/** of a step */
const MIDDLE = 60;
const NUMBER = { size: 23, bold: true, stroke: 2, strokeColor: 0x140c10, y: -2 };
/** So much has to lie beyond the edge before an arrow points there. */
const WORTH_A_HINT = 30;
/** Where they are on the stage for which they were drawn. */
const [BRIDGE, LIGHTS] = [650, 128];
/** A light begins to burn. */
const [KINDLED, APART] = [300, 80];

/**
 * Draws the bridge from the activity's record: winNum fills the track, loseNum darkens the lights
 * and resetNum sets the price of lighting them again. Buttons change nothing here by themselves; a
 * reset or a match goes to the server and comes back through the record. A clock of one second
 * closes first the matches and later the panel.
 */
export class PanelLanternFestivalHegemony extends panel('PanelLanternFestivalHegemony', {
  ...{ scaleMode: ScaleMode.FULL_SCREEN, title: 'lanternFestivalHegemony', bottom: -1 },
}) {
  /**
   * Set by onTimer once showTime has passed. From then on match and reset refuse, while the shop
   * can still be opened until endTime.
   */
  private isOver = false;
  /** what the match has changed is seen after it */
  private isMatching = false;

  constructor(private readonly activity: LanternFestivalHegemonyAct) {
    super();
  }

  /**
   * Fetched anew at each access, so callers see the present counts. Its fields may be missing,
   * which is why they are read with a default of 0.
   */
  private get record(): LanternRecord {
    return this.activity.fetch<LanternRecord>('record', {});
  }

  /**
   * The dark covers, not the flames: a light burns while its cover is hidden.
   */
  private get lights(): Image[] {
    return numberedParts<Image>(this, 'imf', [0, 1, 2]).map(([, dark]) => dark);
  }

  override onCreate(): void {
    const { activity, sc } = this;
    tap(this.bnHelp, () => director.scene.push(new PanelRule('lanternHegemonyRule')));
    tap(this.bnBattle, () => this.match());
    tap(this.bnShop, () => {
      const [shop = 0] = activity.cdata.relateActs ?? [];
      director.scene.push(new PanelLanternFestivalHegemonyShop(shop));
    });
    tap(this.bnClear, () => this.reset());
    for (const event of ['scrollEnd', 'resize']) sc.on(event, () => this.showHint()); // a tablet shows all steps
    // Both bindings keep still while a match is open, or the track and the lights would give away
    // its outcome before the fight is seen. endMatch draws what they left out.
    this.bindWithFunc(activity.source('record.winNum', 0), () => this.isMatching || this.showTrack());
    this.bindWithFunc(activity.source('record.loseNum', 0), () => this.isMatching || this.showLights());
    this.bindWithFunc(activity.source('record.resetNum', 0), (resets) => {
      this.lbCost.text = String(resetCostOf(activity, resets)[1]);
    });
    this.setInterval(this.onTimer, this, OneSecond);
    // Called once by hand, so that isOver and the time are right before the first second has
    // passed.
    this.onTimer();
  }

  override resize(): void {
    super.resize();
    const { gpAll, gpBridge, gpLights, imBridge } = this;
    spanScreen(gpAll);
    // on a long phone those on the bridge are larger, and stand lower
    const grown = Math.max(1, gpAll.height / DESIGN_HEIGHT);
    // Dividing by gpAll.scaleX makes up for the group's own scale. With a height of 1.25 times the
    // design and a scaleX of 1, the bridge grows to 1.25 and the tops below become 812.5 and 160.
    imBridge.scaleX = imBridge.scaleY = grown / gpAll.scaleX;
    gpBridge.top = BRIDGE * grown;
    gpLights.top = LIGHTS * grown;
  }

  override onDestroy(): void {
    // A fade that still waits or runs would otherwise go on with a light whose panel is gone.
    for (const light of this.lights) removeTweens(light);
    super.onDestroy();
  }

  // Defeats

  /** A dark one lies over each that burns. */
  private showLights(): void {
    const { loseNum = 0 } = this.record;
    this.lights.forEach((dark, i) => {
      // A fade from before has to stop first, since its last call would hide a cover that may be
      // needed again by now.
      removeTweens(dark);
      // Lights go out from the first one: with loseNum 1 the test is 1 <= 0 for the first, which
      // is dark, and holds for the other two.
      const isLit = loseNum <= i;
      // Just a cover that can be seen fades, the third one starting 160 after the call. Otherwise
      // the end state is set at once. Alpha returns to 1 on the hidden cover, so that it is opaque
      // when it is next shown.
      if (isLit && dark.visible && this.onStage) {
        tween(dark)
          .wait(APART * i)
          .to({ alpha: 0 }, KINDLED, 'quadOut')
          .call(() => Object.assign(dark, { visible: false, alpha: 1 }));
      } else Object.assign(dark, { visible: !isLit, alpha: 1 });
    });
  }

  /** Lights are of no use any more once the matches are over. */
  private reset(): void {
    const { activity } = this;
    const { loseNum = 0, resetNum = 0 } = this.record;
    // The price is checked last, so that nobody is told of lacking items when there is nothing to
    // light again. The covers lift when the new loseNum arrives, not here.
    if (this.isOver) showMessage(NO_MATCHES);
    else if (loseNum < 1) showMessage(NO_DEFEAT);
    else if (checkItemCost(resetCostOf(activity, resetNum))) activity.requestOnce({ opt: 'reset' });
  }

  private match(): void {
    const { loseNum = 0 } = this.record;
    // A second tap while a match is open must not start another.
    if (this.isMatching) return;
    if (this.isOver) showMessage(NO_MATCHES);
    else if (loseNum >= LIVES) showMessage(NO_LIGHT);
    else {
      const match = new PanelLanternFestivalHegemonyMatch(this.activity.id);
      this.isMatching = true;
      // Hooked up before the panel is pushed, so that isMatching is cleared however the match
      // ends. If it stayed set, the bindings and the battle button would be dead.
      match.byDestroy(() => this.endMatch());
      director.scene.push(match);
    }
  }

  private endMatch(): void {
    this.isMatching = false;
    // The change to the fight's scene may take this panel away too, and then there is nothing left
    // to draw on.
    if (this.destroyed) return;
    this.showLights();
    this.showTrack();
  }

  // Victories

  private showTrack(): void {
    const { activity, gpCom, gpp, imp } = this;
    const { winNum: wins = 0 } = this.record;
    const rewards = rewardsOf(activity.id);
    // Steps and numbers are built anew each time, so the old ones have to go, or they would pile
    // up and showHint would count them.
    emptyBox(gpCom);
    emptyBox(gpp);
    gpp.width = trackWidth(rewards.length);
    const numbers = rewards.map((reward, i) => {
      const step = gpCom.addChild(new IrLanternFestivalHegemonyRewardGroup());
      Object.assign(step, { x: FIRST + STEP * i, y: TOP });
      step.data = reward;
      const number = gpp.addChild(Object.assign(new Label(), NUMBER, { text: String(reward.winNum) }));
      // Centred on the middle of its step, which needs the width of the finished text: a number 12
      // wide on the third step starts at 270 + 60 - 6 = 324.
      number.x = STEP * i + MIDDLE - number.width / 2;
      return number;
    });
    const steps = rewards.map(({ winNum }) => winNum);
    // The full bar is clipped, not stretched. With steps at 1, 3 and 5, four victories and the
    // first number at 54, it shows 50 + 135 + 67.5 = 252.5. Without rewards the width is 0.
    imp.clipRect = { x: 0, y: 0, width: filledTo(wins, steps, numbers[0]?.x ?? 0), height: imp.height };
    this.lbWinNum.text = str('lbWinNum', wins);
    this.showHint();
  }

  private showHint(): void {
    const { sc, gpCom, imRight } = this;
    // What lies right of the visible part. Ten steps end at 1395; in a view 640 wide scrolled by
    // 700, 55 remain and the arrow shows, while at 730 just 25 remain and it is hidden.
    imRight.visible = FIRST + STEP * gpCom.children.length - sc.scrollH - sc.width > WORTH_A_HINT;
  }

  // Time

  private onTimer(): void {
    const { activity, lbTime } = this;
    const { showTime, endTime } = activity;
    const now = getServerTime();
    // Two deadlines: until showTime there are matches, from then until endTime the label counts
    // down the exchange, and after that the panel closes itself.
    this.isOver = now >= showTime;
    if (now < showTime) lbTime.text = str('lbOutTime', duration2dhms(showTime - now));
    else if (now < endTime) lbTime.text = str('exchangeTime', duration2dhms(endTime - now));
    else {
      showMessage(code.ACTIVITY_END);
      this.close();
    }
  }
}
