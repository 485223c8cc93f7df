import { MeshSimple, type Texture } from 'pixi.js';
import type { Bone } from './bone.ts';
import type { MeshData } from './data.ts';
import { type Affine, multiply, still } from './matrix.ts';

const STILL = still();

/** A picture that bends: its corners move by themselves, or with the bones that hold them. */
export class MeshPicture extends MeshSimple {
  private readonly holds: Affine[];

  constructor(
    private readonly data: MeshData,
    private readonly bones: readonly Bone[],
    texture: Texture,
  ) {
    super({ texture, vertices: data.vertices.slice(), uvs: data.uvs, indices: data.triangles });
    this.holds = data.skin?.bones.map(still) ?? [];
  }

  /** The owner writes `localTransform`. */
  override updateLocalTransform(): void {}

  /** Moves the corners; `moves` is what the animation adds to them, `place` where the mesh is drawn. */
  bend(moves: ArrayLike<number> | undefined, place: Affine): void {
    const { vertices, skin } = this.data;
    const out = this.vertices as Float32Array;
    for (let i = 0; i < out.length; i++) out[i] = vertices[i] + (moves?.[i] ?? 0);
    if (!skin) return;
    Object.assign(place, STILL); // bones hold it in the armature's space, not in the slot's
    for (let i = 0; i < skin.bones.length; i++) {
      const { bone, bind } = skin.bones[i];
      multiply(this.holds[i], this.bones[bone], bind);
    }
    for (let i = 0, at = 0; i < out.length; i += 2) {
      const x = out[i];
      const y = out[i + 1];
      out[i] = out[i + 1] = 0;
      const end = at + 1 + 2 * skin.weights[at];
      for (at++; at < end; at += 2) {
        const { a, b, c, d, tx, ty } = this.holds[skin.weights[at]];
        const weight = skin.weights[at + 1];
        out[i] += (a * x + c * y + tx) * weight;
        out[i + 1] += (b * x + d * y + ty) * weight;
      }
    }
  }
}
