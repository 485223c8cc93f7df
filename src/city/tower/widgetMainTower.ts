/** @namespace main */
import { Point, RenderLayer } from 'pixi.js';
import type { Box } from '#engine/display/box';
import { Glide } from '#engine/lists/glide';
import { partOf } from '#engine/skins/parts';
import { widget } from '#engine/skins/skinned';
import { TOUCH, type Touch } from '#engine/touch';
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { getConst } from '#framework/lookups';
import { callTwiceLater } from '#framework/plat/environment';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { type Rows, table } from '#framework/table';
import type { EntryRow } from '#ui/entries/entryRow';
import { tap } from '#ui/tap';
import { Birds } from './birds.ts';
import { bouncingPlace, clampedPlace, MARGIN, mainPlace, type Place, rangeOf } from './layers.ts';
import { TOWER } from './towerRow.ts';
import { WidgetTowerTag } from './widgetTowerTag.ts';

/** How far the main layer follows the finger: within its ends, and beyond them. */
const FOLLOWS = 0.5;
const STRETCHES = 0.1;
const THROWN = 0.5;
const BACK_MS = 400;
/** After more than this a touch is a drag and opens nothing. */
const SLACK = 50;
const PLACEHOLDER = 'gpBuilding';

/** The city, which the player drags sideways. Its layers move at different speeds. */
export class WidgetMainTower extends widget('WidgetMainTower') {
  /** by the names of their placeholders, as the tutorial calls them */
  readonly tags: Record<string, WidgetTowerTag> = {};

  _minH = 0;
  _maxH = 0;

  private view = 0;
  private layers: [layer: Box, place: Place][] = [];
  private readonly birds: Birds;
  private readonly glide = new Glide(
    (position) => {
      this.scrollerH = position - MARGIN;
    },
    () => this.snapBack(),
  );
  private scroll = 0;
  private finger: number | undefined;
  private fingerX = 0;
  /** where the touch began that may become a tap */
  private start: number | undefined;

  constructor() {
    super();
    this.verticalCenter = 0;
    this.fit();
    for (const [layer] of this.layers) layer.isRenderGroup = true; // scrolling moves five matrices and nothing else
    this.listen(this.gpTouch);
    this.build();
    this.birds = this.sendBirds();
    this.scrollerH = this._maxH - getConst('MainTower_GAP', 120);
    this.onFixScroller();
  }

  /** A short screen shows more of the city at once. */
  fit(): void {
    const { gpTouch, gpLayer1, gpLayer2, gpLayer3, gpFront, gpBack } = this;
    const view = director.width / director.UIScale;
    const range = rangeOf(gpLayer2.width, view);
    this.width = gpTouch.width = this.view = view;
    this._maxH = range;
    this.layers = [
      [gpLayer2, mainPlace],
      [gpLayer3, bouncingPlace(gpLayer3.width, view, range)],
      [gpLayer1, bouncingPlace(gpLayer1.width, view, range)],
      [gpFront, clampedPlace(gpFront.width, view, range)],
      [gpBack, clampedPlace(gpBack.width, view, range)],
    ];
    this.scrollerH = this.scroll;
  }

  // Scrolling

  /** How far the main layer is scrolled to the left. It can be pulled a little beyond its ends. */
  get scrollerH(): number {
    return this.scroll;
  }
  set scrollerH(scroll: number) {
    this.scroll = Math.max(this._minH - MARGIN, Math.min(scroll, this._maxH + MARGIN));
    for (const [layer, place] of this.layers) layer.x = place(this.scroll);
  }

  /** Brings a part of the city into the middle, such as "gpBuilding3"; what follows a "/" is a part of that part. */
  onFixScroller(path?: string): void {
    callTwiceLater(() => {
      if (this.destroyed) return;
      this.rest();
      const target = path ? (partOf<Box>(this, path) ?? partOf<Box>(this, path.split('/')[0])) : undefined;
      this.scrollerH = target ? this.centred(target) : this.scroll;
    });
  }

  private centred(target: Box): number {
    const { x } = this.gpLayer2.toLocal(new Point(target.width / 2, 0), target);
    return Math.max(this._minH, Math.min(x - MARGIN - this.view / 2, this._maxH));
  }

  private rest(): void {
    this.glide.stop();
    removeTweens(this);
  }

  private get isBeyond(): boolean {
    return this.scroll < this._minH || this.scroll > this._maxH;
  }

  private snapBack(): void {
    if (!this.isBeyond) return;
    const end = this.scroll < this._minH ? this._minH : this._maxH;
    tween<WidgetMainTower>(this).to({ scrollerH: end }, BACK_MS, 'quadOut');
  }

  // Touch

  private listen(area: Box): void {
    area.touchEnabled = true;
    area.on(TOUCH.begin, this.press, this);
    area.on(TOUCH.move, this.drag, this);
    for (const end of [TOUCH.end, TOUCH.outside, TOUCH.cancel]) area.on(end, this.release, this);
  }

  private press({ pointerId, global }: Touch): void {
    if (this.finger !== undefined) return; // the first finger has it
    this.finger = pointerId;
    this.fingerX = global.x;
    this.start = this.scroll;
    this.rest();
    this.glide.press(global.x);
  }

  private drag({ pointerId, global }: Touch): void {
    if (pointerId !== this.finger) return;
    const way = global.x - this.fingerX;
    this.fingerX = global.x;
    this.scrollerH -= way * (this.isBeyond ? STRETCHES : FOLLOWS);
    this.glide.drag(global.x);
  }

  private release({ pointerId }: Touch): void {
    if (pointerId !== this.finger) return;
    this.finger = undefined;
    if (this.isBeyond) {
      this.glide.stop();
      this.snapBack();
      return;
    }
    this.glide.speed = THROWN;
    this.glide.release(this.scroll + MARGIN, this._maxH + 2 * MARGIN);
  }

  private onTapTag(tag: WidgetTowerTag): void {
    if (this.start !== undefined && Math.abs(this.scroll - this.start) > SLACK) return;
    this.start = undefined;
    sound.play(sounds.tap);
    tag.onClick();
  }

  // Buildings

  /** Puts a tag in the place of each placeholder. */
  private build(): void {
    const rows = table.getGroup<Rows<EntryRow>>('entry', TOWER) ?? {};
    const signs = new RenderLayer(); // no roof covers a name, and buildings and names are drawn in one go each
    const last = Math.max(1, ...Object.keys(rows).map(Number));
    for (let id = 1; id <= last; id++) {
      const name = PLACEHOLDER + id;
      const placeholder = partOf<Box>(this, name);
      if (!placeholder) continue;
      const tag = this.makeTag(id, rows[id], placeholder);
      signs.attach(tag.gpIcon, tag.gpAct);
      this.tags[name] = tag;
      Object.assign(this, { [name]: tag });
    }
    this.gpLayer2.addChild(signs);
  }

  private makeTag(id: number, row: EntryRow | undefined, placeholder: Box): WidgetTowerTag {
    const tag = new WidgetTowerTag();
    tag.setData(id, row);
    tag.onResize(placeholder);
    tag.position.copyFrom(placeholder.position);
    const { parent } = placeholder;
    parent?.addChildAt(tag, parent.getChildIndex(placeholder));
    placeholder.destroy({ children: true });
    tap(tag.gpClick, () => this.onTapTag(tag));
    return tag;
  }

  private sendBirds(): Birds {
    const { gpBgBegin, gpBgEnd } = this;
    const [begin, end] = [gpBgBegin, gpBgEnd].map(({ x, y }) => ({ x, y }));
    gpBgBegin.destroy();
    gpBgEnd.destroy();
    return new Birds(this.gpBack, begin, end, director.scene.baseView);
  }

  protected override leaveStage(): void {
    this.birds.stop();
    this.rest();
  }
}
