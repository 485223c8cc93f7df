/** What the displays of a slot look like on the screen. */
import { Container, type Texture } from 'pixi.js';
import type { Bone } from './bone.ts';
import type { DisplayData } from './data.ts';
import { type Affine, setTransform, still } from './matrix.ts';
import { MeshPicture } from './mesh.ts';

/** An armature inside another one. */
export interface Inner extends Container {
  advance(seconds: number): void;
}

/** Where slots find what they show. */
export interface Supply {
  texture(name: string): Texture | undefined;
  /** a new armature of the same skeleton, playing */
  armature(name: string): Inner | undefined;
  /** a display of any slot of the skeleton */
  display(name: string): DisplayData | undefined;
}

export interface Look {
  /** from the bone to the zero point of what is shown */
  place: Affine;
  /** for the slot's own picture */
  texture?: Texture;
  /** shown instead of the slot's own picture */
  node?: Container;
  inner?: Inner;
  mesh?: MeshPicture;
}

/** Holds at the slot's place what is no picture. */
export class Holder extends Container {
  override updateLocalTransform(): void {}
}

/** Undefined when the picture or the armature is missing: the slot stays empty then. */
export function lookOf(display: DisplayData, bones: readonly Bone[], supply: Supply): Look | undefined {
  const place = setTransform(still(), display.place);
  if (display.type === 'armature') {
    const inner = supply.armature(display.path);
    return inner && { place, inner, node: new Holder({ children: [inner] }) };
  }
  const texture = supply.texture(display.path);
  if (!texture) return undefined;
  if (display.mesh) {
    const mesh = new MeshPicture(display.mesh, bones, texture);
    return { place, mesh, node: mesh };
  }
  const x = display.pivotX * texture.width;
  const y = display.pivotY * texture.height;
  place.tx -= place.a * x + place.c * y;
  place.ty -= place.b * x + place.d * y;
  return { place, texture };
}
