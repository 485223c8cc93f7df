/** @namespace main */
import type { Box } from '#engine/display/box';
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { Armature } from '#ui/animation/armature';
import { MClip } from '#ui/animation/mclip';
import { emptyBox } from '#ui/emptyBox';
import type { EntryRow } from '#ui/entries/entryRow';
import { getIcon } from '#ui/icons';
import { ViewAgent } from '#ui/viewAgent';
import { checkIsOpen } from '../unlock/checkIsOpen.ts';
import { getUnlockTx } from '../unlock/rules.ts';
import { findBadge, sourcesOf } from './badge.ts';
import { isOpen, ruleOf } from './towerRow.ts';

const NUMBER = 2;
/** The badge of this building has a place of its own. */
const ODD_ONE = 9;
const ODD_PLACE = { horizontalCenter: -5, y: -50 } as const;
const BOB = 5;

/** A building of the city: lit when it is open, grey when it is not, with its name and what is new there. */
export class WidgetTowerTag extends widget('WidgetTowerTag') {
  readonly agent = new ViewAgent(this);
  private row: EntryRow | undefined;
  private id = 0;
  private house: Armature | undefined;
  /** where the badge stands while it does not bob */
  private badgeY: number;

  constructor() {
    super();
    this.badgeY = this.gpAct.y;
  }

  /** The number of the building; without a row it stands there and does nothing. */
  setData(id: number, row: EntryRow | undefined): void {
    this.id = id;
    this.row = row;
  }

  /** The placeholder says where the name hangs, and what can be tapped when that is not all of it. */
  onResize(placeholder: Box): void {
    const [marker, touch] = placeholder.children as Box[];
    this.setSize(placeholder.width, placeholder.height);
    Object.assign(this, { anchorX: this.width / 2, anchorY: this.height / 2 });
    const { x, y, width, height } = touch ?? { x: 0, y: 0, width: this.width, height: this.height };
    Object.assign(this.gpClick, { x, y, width, height });
    Object.assign(this.gpIcon, { bottom: marker?.bottom, horizontalCenter: marker?.horizontalCenter });
  }

  onClick(): void {
    const { row } = this;
    if (!row?.icon) return;
    const rule = ruleOf(row);
    if ((!rule || checkIsOpen(rule, true)) && row.event) dispatchEvent(row.event, row.args);
  }

  onCreate(): void {
    const { row, agent, gpAct, gpIcon } = this;
    if (this.id === ODD_ONE) this.badgeY = ODD_PLACE.y;
    gpAct.horizontalCenter = this.id === ODD_ONE ? ODD_PLACE.horizontalCenter : gpIcon.horizontalCenter;
    gpAct.visible = false;
    gpIcon.visible = false;
    if (!row) return;
    if (row.anim) this.house ??= this.gpMc.addChild(new Armature(row.anim));
    if (typeof row.icon !== 'string') {
      this.house?.setAnim('gray', 0);
      return;
    }
    this.imIcon.source = getIcon(row.icon);
    const flag = row.open ? kuser.open[row.open] : undefined;
    const dot = row.redot ? kuser.redot[row.redot] : undefined;
    for (const source of [flag, dot]) if (source) agent.bindWithFunc(source, () => this.showDot(), false);
    for (const source of [flag, kuser.nearOpen]) if (source) agent.bindWithFunc(source, () => this.showOpen(), false);
    for (const source of [flag, ...sourcesOf(row)])
      if (source) agent.bindWithFunc(source, () => this.showBadge(), false);
    this.refresh();
  }

  /** `arrived`: the building's opening was announced, and its icon has just flown here. */
  refresh(arrived = false): void {
    this.showOpen();
    this.showDot();
    this.showBadge();
    if (!arrived) return;
    const shine = Object.assign(new MClip('levelUp', undefined, 1), { autoRemove: true });
    this.gpMc.addChild(shine).position.set(0, -this.height / 2);
  }

  private showOpen(): void {
    const { row, gpIcon, imIcon, lbLock } = this;
    if (!row) return;
    const open = isOpen(row);
    const isNext = !open && kuser.nearOpen.value === this.id;
    this.house?.setAnim(open ? 'color' : 'gray', 0);
    gpIcon.visible = open || isNext;
    imIcon.visible = open;
    this.gpLock.visible = isNext;
    if (isNext) lbLock.text = getUnlockTx(ruleOf(row) ?? '');
  }

  private showDot(): void {
    const { row, imDot, lbDotNum } = this;
    const count = row?.redot && isOpen(row) ? kuser.redot[row.redot]?.value : undefined;
    imDot.visible = !!count;
    const isCounted = row?.redType === NUMBER && !!count && count !== -1;
    lbDotNum.text = isCounted ? `${count}` : '';
  }

  private showBadge(): void {
    const { row, gpAct, gpActAni } = this;
    const icon = row && findBadge(row);
    removeTweens(gpAct);
    gpAct.visible = !!icon;
    if (!icon) return;
    emptyBox(gpActAni);
    gpActAni.addChild(new MClip('ZhuC-HY02'));
    this.imgAct.source = getIcon(icon);
    const y = this.badgeY;
    tween(gpAct)
      .set({ y })
      .to({ y: y + BOB }, 500)
      .to({ y }, 500)
      .loop();
  }

  onDestroy(): void {
    removeTweens(this.gpAct);
  }
}
