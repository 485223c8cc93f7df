import type { BoneData } from './data.ts';
import { multiply, setTransform, type Transform } from './matrix.ts';

const rest = (): Transform => ({ x: 0, y: 0, rotation: 0, skew: 0, scaleX: 1, scaleY: 1 });

/** One joint of an armature. */
export class Bone {
  /** where it stands on its parent at rest */
  readonly origin: Readonly<Transform>;
  /** What code adds to the animation. Call `invalidate` after a change. */
  readonly offset = rest();
  /** what the animations add */
  readonly pose = rest();

  /** the first slot that hangs on it */
  slot: { visible: boolean } | undefined;

  // its place in the armature
  a = 1;
  b = 0;
  c = 0;
  d = 1;
  tx = 0;
  ty = 0;

  constructor(
    private readonly data: BoneData,
    private readonly parent: Bone | undefined,
    /** Has the armature drawn anew, even when it stands still. */
    readonly invalidate: () => void,
  ) {
    this.origin = data.place;
  }

  get name(): string {
    return this.data.name;
  }

  /** Place in the armature, in its pixels. */
  get x(): number {
    return this.tx;
  }
  get y(): number {
    return this.ty;
  }

  /** How it is turned in the armature, in radians. */
  get rotation(): number {
    return Math.atan2(this.b, this.a);
  }

  /** Finds the place of the bone; that of its parent must be known. */
  place(): void {
    const { origin, offset, pose, parent } = this;
    const sum = scratch;
    sum.x = origin.x + offset.x + pose.x;
    sum.y = origin.y + offset.y + pose.y;
    sum.rotation = origin.rotation + offset.rotation + pose.rotation;
    sum.skew = origin.skew + offset.skew + pose.skew;
    sum.scaleX = origin.scaleX * offset.scaleX * pose.scaleX;
    sum.scaleY = origin.scaleY * offset.scaleY * pose.scaleY;
    setTransform(this, sum);
    if (!parent) return;
    const { translation, rotation, scale } = this.data.inherits;
    if (translation && rotation && scale) multiply(this, parent, this);
    else this.placeAlone(parent, sum);
  }

  /** Joins in only some of the parent's movement. */
  private placeAlone(parent: Bone, own: Transform): void {
    const { translation, rotation, scale } = this.data.inherits;
    const { x, y } = own;
    if (rotation !== scale) {
      own.rotation += rotation ? parent.rotation : -parent.rotation;
      setTransform(this, own);
      if (scale) multiply(this, parent, this);
    } else if (rotation) multiply(this, parent, this);
    this.tx = translation ? parent.a * x + parent.c * y + parent.tx : x;
    this.ty = translation ? parent.b * x + parent.d * y + parent.ty : y;
  }
}

const scratch = rest();
