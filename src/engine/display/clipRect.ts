/** The seen part of a box. Its numbers are plain, so that they can be tweened. */
export type Area = { x: number; y: number; width: number; height: number };

const SIDES = ['x', 'y', 'width', 'height'] as const;

export interface ClipRect extends Area {}

export class ClipRect {
  private readonly area: Area;

  constructor(
    { x, y, width, height }: Area,
    private readonly changed: () => void,
  ) {
    this.area = { x, y, width, height };
  }

  static {
    for (const side of SIDES) {
      Object.defineProperty(ClipRect.prototype, side, {
        get(this: ClipRect) {
          return this.area[side];
        },
        set(this: ClipRect, value: number) {
          if (value === this.area[side]) return;
          this.area[side] = value;
          this.changed();
        },
      });
    }
  }
}
