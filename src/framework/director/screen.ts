/** The two layers of the screen, and how they fit its shape: a column of the design's size, or the whole width. */
import { type Container, Point, Rectangle } from 'pixi.js';
import { Box } from '#engine/display/box';
import { Group } from '#engine/display/group';
import { Image } from '#engine/display/image';
import type { Stage } from '#engine/stage';
import { isMiniGame } from '../plat/environment.ts';
import { isFullScreen, isiPhoneX } from '../plat/screenShape.ts';
import { platform } from '../platform.ts';
import { query } from '../query.ts';
import {
  chooseContentSize,
  DESIGN_HEIGHT,
  DESIGN_WIDTH,
  GAME_CONTENT_HEIGHT,
  GAME_CONTENT_WIDTH,
} from './contentSize.ts';

/** What all pictures stand on: the entry object. */
export interface Root extends Box {
  readonly stage: Pick<Stage, 'width' | 'height' | 'setContent' | 'renderer' | 'on' | 'off'>;
}

/** A screen that is wider in proportion shows a column. */
const WIDEST = 0.74;
const NOTCH = 55;
/** What stands beside it is out of sight. */
const COLUMN = { x: 0, y: 0, width: DESIGN_WIDTH, height: DESIGN_HEIGHT };

export class Screen {
  protected _root!: Root;
  protected _layerScene!: Group;
  protected _layerTop!: Group;
  private _notchSize = 0;
  private _innerWidth = 0;
  private _innetHeight = 0;
  private _uiScale = 1;
  private _uiFitDesign = 1;
  private boderLeft?: Image;
  private boderRight?: Image;

  protected open(root: Root): void {
    this._root = root;
    this._notchSize = isiPhoneX() && isFullScreen() ? NOTCH : 0;
    chooseContentSize(Boolean(query.full));
    // the wide layout has no room in a tall window, which shows the game alone
    root.stage.setContent({ contentWidth: DESIGN_WIDTH, contentHeight: DESIGN_HEIGHT });
    this._layerScene = this.addLayer();
    this._layerTop = this.addLayer();
    if (this.isHScreen && query.full) {
      this.boderLeft = this.addBorder();
      this.boderRight = this.addBorder();
    }
    root.stage.on('resize', this.resize, this);
    this.resize();
  }

  protected close(): void {
    this._root?.stage.off('resize', this.resize, this);
  }

  private addLayer(): Group {
    const layer = new Group();
    layer.horizontalCenter = 0;
    return this._root.addChild(layer);
  }

  private addBorder(): Image {
    const image = new Image();
    image.source = 'PC-US_png';
    return this._root.addChild(image);
  }

  /** Fits everything to the stage. */
  resize(): void {
    const { stage } = this._root;
    const column = this.isHScreen;
    stage.setContent({ scaleMode: column ? 'fixedHeight' : 'fixedWidth' });
    this._innerWidth = column ? DESIGN_WIDTH : 0;
    this._innetHeight = column ? DESIGN_HEIGHT : 0;
    this._uiScale = Math.min(1, this.height / GAME_CONTENT_HEIGHT);
    this._uiFitDesign = Math.min(1, GAME_CONTENT_WIDTH / DESIGN_WIDTH, GAME_CONTENT_HEIGHT / DESIGN_HEIGHT);
    this._root.setSize(stage.width, column ? DESIGN_HEIGHT : stage.height);
    this._layerScene.clipRect = column && !query.full ? COLUMN : undefined;
    for (const layer of [this._layerScene, this._layerTop]) layer.setSize(this.width, this.height);
    if (!column || !this.boderLeft || !this.boderRight) return;
    this.boderLeft.right = this.boderRight.left = (stage.width + this.width) / 2;
  }

  /** The game is a column in the middle of a wide screen. In a mini game it never is. */
  get isHScreen(): boolean {
    const mayBe = !isMiniGame() || platform.platName === 'ios';
    return mayBe && this.screenWidth / this.screenHeight > WIDEST;
  }

  get width(): number {
    return this._innerWidth || this._root.stage.width;
  }

  get height(): number {
    return this._innetHeight || this._root.stage.height;
  }

  /** What a notch takes from the top of full-screen views. */
  get notchSize(): number {
    return this._notchSize;
  }

  /** How much smaller than designed a view is that must fit the screen's height. */
  get UIScale(): number {
    return this._uiScale;
  }

  get UIFitDesign(): number {
    return this._uiFitDesign;
  }

  /** In pixels of the page. */
  get screenWidth(): number {
    return this._root.stage.renderer.canvas.clientWidth;
  }
  get screenHeight(): number {
    return this._root.stage.renderer.canvas.clientHeight;
  }

  /** Above the scene: the wait widget, broadcasts, what flies. */
  get top(): Group {
    return this._layerTop;
  }
  get layerTop(): Group {
    return this._layerTop;
  }

  get $root(): Root {
    return this._root;
  }

  /** A point of the object in the coordinates of the scene layer. */
  local2Gloabl(obj: Container, x = 0, y = 1): Point {
    return this._layerScene.toLocal(new Point(x, y), obj);
  }

  /** The object's rectangle in the coordinates of the scene layer. */
  getTransformedBounds(obj: Container): Rectangle {
    const { x, y, width, height } =
      obj instanceof Box ? new Rectangle(0, 0, obj.width, obj.height) : obj.getLocalBounds();
    const corners = [
      [x, y],
      [x + width, y],
      [x, y + height],
      [x + width, y + height],
    ].map(([cx, cy]) => this.local2Gloabl(obj, cx, cy));
    const [left, top] = [Math.min(...corners.map((p) => p.x)), Math.min(...corners.map((p) => p.y))];
    const [right, bottom] = [Math.max(...corners.map((p) => p.x)), Math.max(...corners.map((p) => p.y))];
    return new Rectangle(left, top, right - left, bottom - top);
  }
}
