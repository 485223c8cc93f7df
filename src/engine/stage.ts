/**
 * The screen: a canvas that fills its host element, the root of all boxes, and the frame loop.
 *
 * Places and sizes are in design pixels. The scale mode keeps either the width or the height of the content size and
 * gives the other measure whatever the screen has.
 */
import 'pixi.js/events';
import 'pixi.js/filters';
import 'pixi.js/unsafe-eval'; // the page forbids eval
import { EventEmitter, WebGLRenderer } from 'pixi.js';
import { clock } from './clock.ts';
import { Box, layOutAll } from './display/box.ts';
import './skeleton/picture.ts'; // teaches the renderer a kind of picture, which it learns only before it is made
import { refreshTexts } from './text/style.ts';
import { limitTouches, repairTouches } from './touch.ts';

export type ScaleMode = 'fixedWidth' | 'fixedHeight';

export interface StageOptions {
  contentWidth: number;
  contentHeight: number;
  scaleMode: ScaleMode;
  /** frames a second */
  frameRate: number;
}

/** Raises `resize` when its size has changed. */
export class Stage extends EventEmitter<'resize'> {
  readonly root = new Box();
  width = 0;
  height = 0;

  private last = 0;
  private handle = 0;

  private constructor(
    private readonly host: HTMLElement,
    private readonly options: StageOptions,
    readonly renderer: WebGLRenderer,
    private readonly stopLimiting: () => void,
  ) {
    super();
    this.root.onStage = true;
    this.root.touchEnabled = true;
  }

  static async open(host: HTMLElement, options: StageOptions): Promise<Stage> {
    const stopLimiting = limitTouches(host);
    const renderer = new WebGLRenderer();
    const { contentWidth: width, contentHeight: height } = options;
    // it would load parts of itself that nobody uses
    await renderer.init({ width, height, roundPixels: true, manageImports: false });
    host.append(renderer.canvas);
    renderer.canvas.addEventListener('webglcontextrestored', refreshTexts);
    const stage = new Stage(host, options, renderer, stopLimiting);
    repairTouches(renderer.canvas, stage.root);
    new ResizeObserver(() => stage.fit()).observe(host);
    stage.fit();
    stage.handle = requestAnimationFrame(stage.onFrame);
    return stage;
  }

  get scaleMode(): ScaleMode {
    return this.options.scaleMode;
  }

  get contentWidth(): number {
    return this.options.contentWidth;
  }

  get contentHeight(): number {
    return this.options.contentHeight;
  }

  /** Changes the design size or what is kept of it. */
  setContent(content: Partial<Pick<StageOptions, 'contentWidth' | 'contentHeight' | 'scaleMode'>>): void {
    Object.assign(this.options, content);
    this.fit();
  }

  /** Draws one frame now: timers and ticks, one layout pass, the picture, which comes even when a tick fails. */
  draw(): void {
    try {
      clock.advance();
    } finally {
      layOutAll();
      this.renderer.render(this.root);
    }
  }

  close(): void {
    cancelAnimationFrame(this.handle);
    this.stopLimiting();
    this.root.destroy({ children: true });
    this.renderer.destroy({ removeView: true });
  }

  private readonly onFrame = (now: number): void => {
    this.handle = requestAnimationFrame(this.onFrame);
    // a little early is on time: screens never tick exactly at their rate
    if (now - this.last < 1000 / this.options.frameRate - 4) return;
    this.last = now;
    this.draw();
  };

  private fit(): void {
    const { clientWidth, clientHeight } = this.host;
    if (!clientWidth || !clientHeight) return;
    const { contentWidth, contentHeight, scaleMode } = this.options;
    const scale = scaleMode === 'fixedWidth' ? clientWidth / contentWidth : clientHeight / contentHeight;
    const width = Math.round(clientWidth / scale);
    const height = Math.round(clientHeight / scale);
    this.renderer.resize(width, height, scale * devicePixelRatio); // device pixels in a design pixel: sharp text
    Object.assign(this.renderer.canvas.style, {
      display: 'block',
      width: `${clientWidth}px`,
      height: `${clientHeight}px`,
    });
    if (width === this.width && height === this.height) return;
    this.width = width;
    this.height = height;
    this.root.setSize(width, height);
    this.emit('resize');
  }
}
