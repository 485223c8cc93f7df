/** @namespace main */
import { clock } from '#engine/clock';
import type { Box } from '#engine/display/box';
import { Image } from '#engine/display/image';
import type { Touch } from '#engine/touch';
import { removeTweens, tween } from '#engine/tween';
import { isAnswered } from '#framework/answered';
import { def } from '#framework/def';
import { director } from '#framework/director';
import type { GameScene } from '#framework/director/types';
import { dispatchEvent, once } from '#framework/events';
import { type Point, vec2 } from '#framework/geometry/vec2';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { isDiamondVersion } from '#framework/plat/editions';
import { Armature } from '#ui/animation/armature';
import { getIcon, TAIL_GREY } from '#ui/icons';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import type { FunctionOpenRow } from '#ui/rows/findRow';
import { tap } from '#ui/tap';
import type { UnlockItem } from './item.ts';

declare module '#ui/rows/findRow' {
  interface FunctionOpenRow {
    desc: string;
    icon: string;
    /** moves the end of the icon's flight */
    offset?: readonly [dx: number, dy: number];
    /** opens the feature at once, with `args` and then `offset2` */
    event?: string;
    args?: readonly unknown[];
    offset2?: unknown;
    /** the feature's widget comes to be seen only now */
    noVisible?: boolean | number;
    /** its widget is a building, which lights up by itself */
    building?: boolean | number;
  }
}

const SECONDS = 5;
const TURN_MS = 5000;
const STEP_MS = 500;
const DIM_MS = 160;
const WIDTH = 800;
const SMALL = 90;
const LARGE = 100;
/** how far the icon rises on its way */
const RISE = 100;

/** The one that is on its way or on the screen. */
let shown: PanelUnlock | undefined;

export const isFlyInShown = (): boolean => !!shown && !shown.destroyed && shown.home === director.scene;

/** What the icon flies to. */
interface Target extends Box {
  refresh?(arrived: boolean): void;
}

/** The widget that names the next feature. */
interface Tip extends Box {
  gp_content: Box;
  img_icon: Box;
  setUnlock(key: string | undefined): void;
}

/** A feature has opened: its icon flies out of the tip into a banner, and then to the place where the feature is. */
export class PanelUnlock extends panel('PanelUnlock', { zOrder: Z.GUIDE, mask: false, scaleMode: 0 }) {
  readonly home: GameScene = director.scene;
  cdata!: FunctionOpenRow;
  widgetPaths: readonly string[] = [];
  widget!: Tip;
  overCb: () => unknown = noop;
  target: Target | undefined;
  touchFlag = false;
  playing = false;
  gotoTaped = false;

  constructor() {
    super();
    Object.assign(this, {
      horizontalCenter: undefined,
      verticalCenter: undefined,
      left: 0,
      right: 0,
      top: 0,
      bottom: 0,
    });
    this.paused = true;
    shown = this;
    tap(this.gp_all, this.onTap, this);
    tap(this.bnGoto, this.onGoto, this);
  }

  setUnlock({ cdata }: UnlockItem, path: string, tip: Tip, done: () => unknown): void {
    if (isDiamondVersion()) kuser.eventTimeLimit.createUnlockGift(cdata);
    this.cdata = cdata;
    this.widgetPaths = path.split('/');
    this.widget = tip;
    this.overCb = done;
    this.lb_desc.text = cdata.desc;
    this.lb_title.text = cdata.title;
    this.img_icon.source = getIcon(cdata.icon, TAIL_GREY);
    this.paused = false; // until the target is found
    this.open();
  }

  override onUpdate(): void {
    const target = director.findTargetByPath(this.widgetPaths) as Target | undefined;
    if (!target) return;
    this.paused = true;
    this.target = target;
    if (this.cdata.noVisible && !this.cdata.building) target.visible = false;
  }

  // Opening

  /** What is seen while the banner is open. */
  private get shownParts(): Box[] {
    const { gp_content, img_icon, imgRing, gp_effect, lb_title, wgtPass } = this;
    return [gp_content, img_icon, imgRing, gp_effect, lb_title, wgtPass];
  }

  private open(): void {
    for (const part of [...this.shownParts, this.bnGoto]) part.visible = false;
    tween(this.gp_all).set({ alpha: 0 }).to({ alpha: 1 }, DIM_MS);
    const copy = this.copyIcon(getIcon(this.cdata.icon, TAIL_GREY), SMALL, this.widget.img_icon);
    tween(copy)
      .wait(STEP_MS)
      .call(() => this.flyOut(copy));
  }

  /** In an arc to the middle of the screen. */
  private flyOut(copy: Image): void {
    this.widget.gp_content.visible = false;
    const begin = new vec2(copy.x, copy.y);
    const end = placeOf(this.img_icon);
    const bend = new vec2((begin.x + end.x) / 2, begin.y - RISE);
    const place = new vec2();
    tween(copy)
      .to({ width: LARGE, height: LARGE }, STEP_MS)
      .onChange(() => {
        vec2.toPointOut(vec2.beizerOut(begin, bend, end, (copy.width - SMALL) / (LARGE - SMALL), place), copy);
      })
      .call(() => {
        copy.destroy();
        this.showBanner();
      });
  }

  private showBanner(): void {
    const { gp_content, img_icon, img_effect, bnGoto, wgtPass } = this;
    for (const part of this.shownParts) part.visible = true;
    bnGoto.visible = !!this.cdata.event;
    gp_content.width = 0;
    tween(gp_content)
      .to({ width: WIDTH }, STEP_MS, 'quadOut')
      .onChange(() => {
        gp_content.clipRect = { x: 0, y: 0, width: gp_content.width, height: gp_content.height };
      })
      .call(() => {
        gp_content.clipRect = undefined;
        this.touchFlag = true;
      });
    tween(img_effect).set({ angle: 0 }).to({ angle: 360 }, TURN_MS).loop();
    const lock = this.anim.addChild(new Armature('jiesuo'));
    lock.play('jiesuo');
    lock.onceAnimComplete(() => {
      lock.destroy({ children: true });
      img_icon.source = getIcon(this.cdata.icon);
    });
    wgtPass.setTime(SECONDS, () => this.leave());
  }

  /** In the place of something else, as the panel sees it. */
  private copyIcon(source: string, size: number, original: Box): Image {
    const copy = new Image();
    Object.assign(copy, { source, width: size, height: size, ...placeOf(original) });
    return this.addChild(copy);
  }

  // Leaving

  private onTap(): void {
    if (!this.touchFlag) return;
    this.wgtPass.cancel();
    this.leave();
  }

  private onGoto(touch: Touch): void {
    touch.stopPropagation(); // one tap, though the button lies on what can be tapped too
    if (this.touchFlag) this.gotoTaped = true;
    this.onTap();
  }

  private leave(): void {
    if (this.target && !this.playing) this.flyTo(this.target);
    else this.close();
  }

  private flyTo(target: Target): void {
    const { img_icon, cdata } = this;
    const [dx, dy] = cdata.offset ?? [0, 0];
    const { x, y } = director.local2Gloabl(target, target.width / 2, 0);
    const copy = this.copyIcon(getIcon(cdata.icon), LARGE, img_icon);
    this.playing = true;
    for (const part of [...this.shownParts, this.bnGoto]) part.visible = false;
    tween(copy)
      .to({ x: x + dx - copy.width / 2, y: y + dy - copy.height / 2 }, STEP_MS, 'quadInOut')
      .call(() => {
        copy.destroy();
        this.reveal(target);
        this.close();
      });
  }

  private reveal(target: Target): void {
    this.gp_all.visible = false;
    removeTweens(this.img_effect);
    this.widget.gp_content.visible = true;
    if (this.cdata.building) target.refresh?.(true);
    else target.visible = true;
    this.target = undefined;
  }

  override onDestroy(): void {
    this.wgtPass.cancel();
    if (shown === this) shown = undefined;
    removeTweens(this.gp_content);
    removeTweens(this.img_effect);
    kuser.unlock.updateShow();
    if (!this.widget.destroyed) this.widget.setUnlock(kuser.unlock.showUnLock.value);
    const { overCb, cdata } = this;
    this.overCb = noop;
    if (!this.gotoTaped || !cdata.event || !isAnswered(cdata.event)) overCb();
    else clock.callLater(() => goTo(cdata, overCb));
  }
}

/** The next pop-up waits until the feature is on the screen. */
function goTo({ event = '', args = [], offset2 }: FunctionOpenRow, done: () => unknown): void {
  once(def.TOP_VIEW_CHANGE, () => done());
  dispatchEvent(event, ...args, offset2);
}

/** Where something stands in the scene, which a view of the screen's size covers. */
function placeOf(box: Box): Point {
  const { x, y } = director.local2Gloabl(box, 0, 0);
  return { x, y };
}
