import { NineSliceSprite, type Texture } from 'pixi.js';
import { Box } from '#engine/display/box';
import { resources } from '#engine/resources/resources';
import { HeldSheet } from '#ui/animation/heldSheet';
import { whenLoaded } from '#ui/animation/whenLoaded';

/** A strip of light that stands on the middle of its left end. Its ends keep their shape, however long it is. */
export class Ray extends Box {
  /** both ends without anything between them */
  minDistance = 0;
  private strip: NineSliceSprite | undefined;
  private reach = 0;
  private readonly sheet = new HeldSheet();

  /** The strip is the picture `name1` of the sheet `name`; `grid` is the part of it that stretches. */
  constructor(
    private readonly named: string,
    grid: readonly [x: number, y: number, width: number, height: number],
  ) {
    super();
    whenLoaded([`${named}_json`], () => {
      const texture = resources.get<Texture>(`${named}1_png`);
      if (texture && !this.destroyed) this.show(texture, grid);
    });
  }

  get length(): number {
    return this.reach;
  }
  set length(length: number) {
    this.reach = Math.max(length, this.minDistance);
    if (this.strip) this.strip.width = this.reach;
  }

  protected override enterStage(): void {
    this.sheet.hold(`${this.named}_json`);
  }

  protected override leaveStage(): void {
    this.sheet.hold(undefined);
  }

  private show(texture: Texture, [x, y, width, height]: readonly [number, number, number, number]): void {
    this.strip = new NineSliceSprite({
      texture,
      leftWidth: x,
      topHeight: y,
      rightWidth: texture.width - x - width,
      bottomHeight: texture.height - y - height,
      anchor: { x: 0, y: 0.5 },
    });
    this.strip.eventMode = 'none';
    this.addChild(this.strip);
    this.minDistance = texture.width - width;
    this.length = this.reach;
  }
}
