/** @namespace global */
import type { Area } from '#engine/display/clipRect';
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { addEventListener, removeEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { sound } from '#framework/sound';
import { str_t } from '#framework/strings';
import { table } from '#framework/table';
import { OneSecond } from '#framework/time/serverTime';
import '#items/cells/rewardCells'; // the skin has one
import { Armature } from '#ui/animation/armature';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import type { View } from '#ui/view';
import { IrLevelAnimFunOpen } from './irLevelAnimFunOpen.ts';
import { nextFeatures } from './nextFeatures.ts';

/**
 * Merged into the existing XpRow. Both fields are optional because a level may bring neither, and
 * showRewards then hides what belongs to them.
 */
declare module '#ui/common/rewardRows' {
  interface XpRow {
    /** what reaching the level brings */
    fixedReward?: readonly ItemCount[];
    /** so many taxes can be collected from then on */
    levyCount?: number;
  }
}

const SOUND = 200191;
const HEADLINE_MS = 750;
const REVEAL_MS = 300;
const LIGHT_MS = 400;
const CLOSE_MS = 200;
const SECONDS = 3;
/** from the edges of the block that tells what the level brings */
const WORDS_ABOVE = 256;
const LIGHT_ABOVE = 190;
const LEVEL_ABOVE = 104;
const NOTICE_BELOW = 40;

/** The new level, what it brings, and which features come next. */
export class LevelUpAnim extends panel('PanelLevelAni', { zOrder: Z.POP, scaleMode: 0 }) {
  /**
   * True only between becomeReady and the first leave. It keeps taps from closing the panel during
   * the opening and keeps leave from running twice.
   */
  private ready = false;

  constructor(private readonly level: number) {
    super();
  }

  override onCreate(): void {
    const { gpAni, gpCom, gpLight, blLevel, lbNotice, wgtItem } = this;
    gpAni.addChild(new Armature('DJTS-db')).play('newAnimation');
    this.scaleX = this.scaleY = director.UIScale;
    // The first link of a chain: reveal plays the level's tween group, unroll opens the block, and
    // the end of the item's fade calls becomeReady.
    this.setTimeout(this.reveal, this, HEADLINE_MS);
    tap(this.rect, this.onTap, this);
    // Taps arrive both from the panel's own area and through the global event. One touch may thus
    // call onTap twice, which the ready flag makes harmless.
    addEventListener(evtd.TAP, this.onTap, this);
    sound.play(SOUND);
    Object.assign(blLevel, { text: `${this.level}`, alpha: 0 });
    gpLight.visible = false;
    gpLight.addChild(new Armature('VIP-TX01')).play('MFVIP', 0);
    lbNotice.visible = false;
    this.showRewards();
    wgtItem.prepareHitAnim();
    // A clip of height 0 hides the block without changing its layout, so its full height can still
    // be measured; unroll lets the clip grow to that height.
    gpCom.clipRect = { x: 0, y: 0, width: gpCom.width, height: 0 };
    // The block's height depends on which parts are showing, so everything around it is placed
    // again on each resize.
    gpCom.on('resize', this.placeAround, this);
    this.placeAround();
  }

  /**
   * Only the first fixed reward is shown. A missing row, a missing reward or a levy count of 0
   * hides its part, and if no features follow either, the whole block disappears.
   */
  private showRewards(): void {
    const { lbPrayTimes, lsUnlock, wgtItem } = this;
    const row = table.get('xp', this.level, null); // the server may know higher levels
    const reward = row?.fixedReward?.[0];
    const levyCount = row?.levyCount;
    if (reward) wgtItem.data = reward;
    wgtItem.showing = !!reward;
    lbPrayTimes.showing = !!levyCount;
    if (levyCount) str_t(lbPrayTimes, 'lbUpLvPray', levyCount);
    const features = nextFeatures(this.level);
    lsUnlock.itemRenderer = IrLevelAnimFunOpen;
    lsUnlock.data = features;
    lsUnlock.showing = this.lbNext.showing = !!features.length;
    this.gpCom.visible = !!(reward || levyCount || features.length);
  }

  /** The headline stands on the block, the notice hangs below it. */
  private placeAround(): void {
    // Offsets count from the centre of the screen. With a block 400 high, half is 200: the
    // headline stands at -456, the light at -390, medal and level at -304, and the notice at 240.
    const half = this.gpCom.height / 2;
    this.gpAni.verticalCenter = -half - WORDS_ABOVE;
    this.gpLight.verticalCenter = -half - LIGHT_ABOVE;
    this.imMedal.verticalCenter = this.blLevel.verticalCenter = -half - LEVEL_ABOVE;
    this.lbNotice.verticalCenter = half + NOTICE_BELOW;
  }

  private reveal(): void {
    this.getTweenGroupControl(this.tgLv).play(0, this.unroll, this);
  }

  private unroll(): void {
    const { gpCom, gpLight, wgtItem } = this;
    gpLight.visible = true;
    tween(gpLight).set({ pressed: 0.4, alpha: 0 }).to({ pressed: 1, alpha: 1 }, LIGHT_MS, 'quadOut');
    tween(gpCom.clipRect as Area)
      .to({ height: gpCom.height }, REVEAL_MS, 'quadOut')
      .call(() => wgtItem.playFadeOut(0, () => this.becomeReady()));
  }

  private becomeReady(): void {
    let seconds = SECONDS;
    const show = () => str_t(this.lbNotice, 'lbLvUpCloseNotice', seconds);
    this.ready = true;
    this.lbNotice.visible = true;
    show();
    // The notice shows 3 at once, then 2, 1 and 0 with each second; the check keeps it from going
    // below 0. The timeout below leaves after the same three seconds unless a tap came first.
    this.setInterval(() => --seconds >= 0 && show(), null, OneSecond);
    this.setTimeout(this.leave, this, SECONDS * OneSecond);
  }

  private onTap(): void {
    if (this.ready) this.leave();
  }

  private leave(): void {
    // A tap and the timeout can both get here. The first one clears the flag, so the closing tween
    // and close are started once.
    if (!this.ready) return;
    this.ready = false;
    tween<View>(this)
      .to({ scaleX: 0, scaleY: 0 }, CLOSE_MS, 'backIn')
      .call(() => this.close());
  }

  /**
   * The global listener would outlive the panel and keep calling onTap on it, so it has to be
   * removed by hand, with the same function and context as when it was added.
   */
  override onDestroy(): void {
    removeEventListener(evtd.TAP, this.onTap, this);
    removeTweens(this.gpLight);
    removeTweens(this);
  }
}
