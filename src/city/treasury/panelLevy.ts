/** @namespace levy */
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { str, str_t } from '#framework/strings';
import { table } from '#framework/table';
import { getServerTime } from '#framework/time/serverTime';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { offerEnd } from '#player/advertOffer';
import { getCurrPrivilege } from '#player/privilege';
import type { ParticleEmitter } from '#ui/animation/particleEmitter';
import { checkIsAdv } from '#ui/device/adverts';
import { ScaleMode } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { removeSelf } from '#ui/placing';
import { Redot } from '#ui/plugins/redot';
import type { ItemCount } from '#ui/rows/items';
import { tap, tapAloud } from '#ui/tap';
import { holdPopUps } from '../levelUp/holdPopUps.ts';
import { LevelBar } from '../levelUp/levelBar.ts';
import { checkIsOpen } from '../unlock/checkIsOpen.ts';
import { coinsFor } from './coins.ts';
import { PanelLevyAdv } from './panelLevyAdv.ts';
import { PanelLevyBuyCount } from './panelLevyBuyCount.ts';
import { taxes } from './taxes.ts';
import { WidgetLevyToast } from './widgetLevyToast.ts';

const COINS_WAIT = 300;
/** The first reward stands here, the others above it. */
const FIRST_LINE = 400;
const GAP = 10;
/**
 * In milliseconds. A gain of 1.5 levels takes 2250; one of 2.5 would take 3750 and is cut to 3000.
 */
const FILL = { wait: 200, perLevel: 1500, longest: 3000 };

/** The treasury, where the player collects taxes: one at a time, or all at once. */
export class PanelLevy extends panel('PanelLevyNar', { mask: false, scaleMode: ScaleMode.FULL_SCREEN, title: 'levp' }) {
  /**
   * Shows from the first waiting collection on, unlike the dot on the building, which waits for
   * five.
   */
  private readonly redot = new Redot();
  private lines: WidgetLevyToast[] = [];
  private coins?: ParticleEmitter;
  /**
   * Unset until the experience is first shown, which is how `showExperience` knows that there is
   * nothing to run from yet.
   */
  private levels?: LevelBar;
  /** where the bar stands, or will when it has run */
  private shown = { level: 1, xp: 0 };
  private collectsAll = false;
  /** lets the new level be told, which waits until the bar has run */
  private announce = noop;

  override onCreate(): void {
    const { remote, inventory } = kuser;
    this.redot.install(this.bnClaim);
    this.bindWithFunc(remote.source('level', 1), (level) => {
      this.lbUserLv.text = str('lbLevel4') + level;
      this.showCount();
      this.showExperience();
    });
    // This binding and the next pass false because the one for the level has already shown both
    // values.
    this.bindWithFunc(remote.source('xp', 0), () => this.showExperience(), false);
    this.bindWithFunc(inventory.getItemClass(taxes.attempt).cntSrc, () => this.showCount(), false);
    tap(this.bnClaim, this.collect, this);
    this.collectAll(false);
    tapAloud(this.gpCheck, () => this.collectAll(!this.collectsAll));
    this.gpAdv.visible = checkIsAdv();
    tap(this.btnAdv, () => director.scene.push(new PanelLevyAdv()));
  }

  private get count(): number {
    return kuser.inventory.countItem(taxes.attempt);
  }

  private showCount(): void {
    str_t(this.lbCount, 'lbLevyCount', this.count, kuser.levy.max);
    this.redot.show = this.count > 0;
  }

  private collectAll(all: boolean): void {
    // The privilege is checked when the switch is tapped; `collect` then relies on `collectsAll`
    // alone.
    const isAllowed = !!getCurrPrivilege().get('levyOneClick');
    if (all && !isAllowed) showMessage(code.VIP_NOET_ENOUGH_LEVY);
    this.collectsAll = all && isAllowed;
    this.swAll.currentState = this.collectsAll ? 'down' : 'up';
  }

  private collect(): void {
    const { count } = this;
    if (count < 1) {
      director.scene.push(new PanelLevyBuyCount());
      return;
    }
    const collections = this.collectsAll ? count : 1;
    const offer = offerEnd('levy');
    // Kept from before the request, so that an offer this collection brings can be told from one
    // that was already running.
    const offered = offer.value;
    requestOnce(route.levy, { count: collections }, (reply) => {
      if (reply.code || !this.onStage) return; // whoever has left hears of it as of any other reward
      const { reward = [], rrat = [] } = reply;
      // The panel shows the reward itself; left in the reply, it would be told a second time.
      delete reply.reward;
      this.celebrate(collections, reward, rrat[0]);
      const isNew = offer.value !== offered && offer.value > getServerTime();
      if (checkIsAdv() && isNew) director.scene.push(new PanelLevyAdv());
    });
  }

  celebrate(collections: number, reward: readonly ItemCount[], rrat?: number): void {
    sound.play(sounds.coins);
    this.tell(reward, rrat);
    this.throwCoins(collections);
  }

  private tell(reward: readonly ItemCount[], rrat?: number): void {
    for (const line of this.lines) removeSelf(line);
    let y = FIRST_LINE;
    this.lines = reward.map((pair) => {
      const line = this.addChild(new WidgetLevyToast({ reward: pair, rrat }, y));
      // Lines are stacked upwards by their own height: if they are 40 high, they start at 400, 350
      // and 300.
      y -= line.height + GAP;
      return line;
    });
  }

  /** Those of the collection before fly on. */
  private throwCoins(collections: number): void {
    const coins = coinsFor(collections, this.gpPe);
    this.coins = coins;
    const fly = () => {
      // When another collection follows within the 300 ms, `coins` already holds its emitter, and
      // this one never starts.
      if (this.coins !== coins) return;
      director.scene.container.addEntity(coins);
      coins.start();
    };
    this.setTimeout(fly, null, COINS_WAIT);
  }

  private showExperience(): void {
    const level = kuser.remote.fetch('level', 1);
    const xp = kuser.remote.fetch('xp', 0);
    // Level and xp have a binding each, so one message can lead here twice. A call that brings
    // nothing new must not restart the running bar.
    if (this.levels && level === this.shown.level && xp === this.shown.xp) return;
    // Without a row for the next level the player is at the top, and a text replaces the numbers.
    if (table.get('xp', level + 1, null)) this.lbUserExp.text = `${xp}/${table.get('xp', level).exp}`;
    else str_t(this.lbUserExp, 'heroMaxLv');
    // A later run starts at the previous target, even if the bar had not got there. The first
    // starts at the present values, so it gains nothing and does not move.
    const from = this.levels ? this.shown : { level, xp };
    this.levels?.stop();
    this.levels = new LevelBar({ bar: this.imUserExp, end: this.imUserExpWhite }, from.level, from.xp);
    this.shown = { level, xp };
    const { progress, gain } = this.levels;
    if (!gain) return;
    // A run that was cut short may still hold back its pop-ups. They are let go before the field
    // is overwritten, or nothing could release them any more.
    this.announce();
    this.announce = level > from.level ? holdPopUps() : noop;
    const ms = Math.min(gain * FILL.perLevel, FILL.longest);
    // `announce` is read when the bar is done. It stays in the field afterwards, so the next run
    // or `onDestroy` calls it once more, and it has to bear that.
    this.levels.fill({ to: progress + gain, ms, wait: FILL.wait, done: () => this.announce() });
  }

  override onDestroy(): void {
    // Closing the panel while the bar runs must not keep the news of the level back for good.
    this.announce();
    this.levels?.stop();
    this.coins?.stop();
    this.coins?.clear();
    this.coins?.finish();
  }
}

// Registered as soon as the module is loaded; the event opens the treasury if the feature is
// unlocked.
when(def.OPEN_LEVY, () => {
  if (checkIsOpen(def.OpenKey.Levy, true)) director.scene.push(new PanelLevy());
});
