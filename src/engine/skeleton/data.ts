/** Skeletons as they are kept in memory: shared by all armatures that are built from them, and never changed. */
import type { Affine, Transform } from './matrix.ts';
import type { Track } from './track.ts';

export interface SkeletonData {
  name: string;
  armatures: Map<string, ArmatureData>;
}

export interface ArmatureData {
  name: string;
  skeleton: SkeletonData;
  frameRate: number;
  /** parents before their children */
  bones: BoneData[];
  /** from back to front */
  slots: SlotData[];
  animations: Map<string, AnimationData>;
  /** what it plays inside another armature */
  defaultAnimation: string | undefined;
}

export interface BoneData {
  name: string;
  /** index in the list of bones; -1 for a root */
  parent: number;
  place: Transform;
  /** which parts of the parent's movement it joins in */
  inherits: { translation: boolean; rotation: boolean; scale: boolean };
}

export interface SlotData {
  name: string;
  bone: number;
  displays: (DisplayData | undefined)[];
  /** below 0 for none */
  shown: number;
  /** shares of what is let through, then of what is added: opacity, red, green, blue */
  color: number[];
  blendMode: string | undefined;
}

export interface DisplayData {
  name: string;
  type: 'image' | 'armature' | 'mesh';
  /** the picture in the atlas or the name of the armature */
  path: string;
  place: Transform;
  /** the point of the picture that stands there, as a share of its size */
  pivotX: number;
  pivotY: number;
  mesh: MeshData | undefined;
}

export interface MeshData {
  vertices: Float32Array;
  uvs: Float32Array;
  triangles: Uint32Array;
  skin: MeshSkin | undefined;
}

/** How bones pull at the vertices of a mesh. */
export interface MeshSkin {
  /** for each vertex how many bones hold it, then each one's place in `bones` and weight */
  weights: number[];
  /** `bind` leads from the mesh to the bone, as they stood when they were tied */
  bones: { bone: number; bind: Affine }[];
}

export interface AnimationData {
  name: string;
  /** frames, at least one */
  duration: number;
  /** 0 for ever */
  playTimes: number;
  events: { frame: number; name: string }[];
  /** the slots' indices from back to front */
  order: Track | undefined;
  bones: { bone: number; translate: Track | undefined; rotate: Track | undefined; scale: Track | undefined }[];
  slots: { slot: number; shown: Track | undefined; color: Track | undefined }[];
  deforms: { slot: number; display: string; track: Track }[];
}
