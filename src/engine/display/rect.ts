/**
 * A filled rectangle; with a radius its corners are round, and with a large one it is a capsule or a circle.
 *
 * @namespace ui
 */
import { ImageSource, NineSliceSprite, Texture } from 'pixi.js';
import { Box } from './box.ts';

export class Rect extends Box {
  private readonly shape = new NineSliceSprite({
    texture: Texture.WHITE,
    leftWidth: 0,
    topHeight: 0,
    rightWidth: 0,
    bottomHeight: 0,
  });
  private corner = 0;

  constructor() {
    super();
    this.shape.eventMode = 'none';
    this.shape.tint = 0;
    super.addChild(this.shape);
  }

  get color(): number {
    return this.shape.tint;
  }
  set color(color: number) {
    this.shape.tint = color;
  }

  get radius(): number {
    return this.corner;
  }
  set radius(radius: number) {
    if (radius === this.corner) return;
    this.corner = radius;
    if (!this.destroyed) this.resized(this.width, this.height);
  }

  protected override resized(width: number, height: number): void {
    const { shape } = this;
    const radius = Math.min(this.corner, width / 2, height / 2);
    const border = radius > 0 ? DISC : 0;
    const scale = radius > 0 ? radius / DISC : 1;
    shape.texture = radius > 0 ? discTexture() : Texture.WHITE;
    Object.assign(shape, { leftWidth: border, topHeight: border, rightWidth: border, bottomHeight: border });
    shape.scale.set(scale);
    shape.setSize(width / scale, height / scale);
  }
}

/** Radius of the one disc that lends all rectangles their corners; a drawn shape would have ragged ones. */
const DISC = 64;
let disc: Texture | undefined;

function discTexture(): Texture {
  if (disc) return disc;
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 2 * DISC;
  const context = canvas.getContext('2d') as CanvasRenderingContext2D;
  context.fillStyle = '#fff';
  context.arc(DISC, DISC, DISC, 0, 2 * Math.PI);
  context.fill();
  const source = new ImageSource({
    resource: canvas,
    alphaMode: 'premultiply-alpha-on-upload',
    autoGenerateMipmaps: true,
  });
  disc = new Texture({ source });
  return disc;
}
