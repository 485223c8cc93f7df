/**
 * Skeleton files: DragonBones JSON 5.5. Only what is read is listed. Angles are in degrees, times in frames.
 * Everything but the names may be missing and then has its usual value.
 */
export interface SkeletonJson {
  frameRate?: number;
  armature: ArmatureJson[];
}

export interface ArmatureJson {
  name: string;
  frameRate?: number;
  bone?: BoneJson[];
  /** from back to front */
  slot?: SlotJson[];
  skin?: { slot?: { name: string; display?: (DisplayJson | null)[] }[] }[];
  animation?: AnimationJson[];
  /** what an armature inside another one plays */
  defaultActions?: { gotoAndPlay?: string }[];
}

export interface TransformJson {
  x?: number;
  y?: number;
  skX?: number;
  skY?: number;
  scX?: number;
  scY?: number;
}

export interface BoneJson {
  name: string;
  parent?: string;
  transform?: TransformJson;
  inheritTranslation?: boolean | number;
  inheritRotation?: boolean | number;
  inheritScale?: boolean | number;
}

/** What a slot lets through in percent (M), and what it adds (O, up to 255): alpha, red, green, blue. */
export type ColorJson = Partial<Record<'aM' | 'rM' | 'gM' | 'bM' | 'aO' | 'rO' | 'gO' | 'bO', number>>;

export interface SlotJson {
  name: string;
  /** its bone */
  parent: string;
  /** below 0 it shows nothing */
  displayIndex?: number;
  color?: ColorJson;
  blendMode?: string;
}

export interface DisplayJson {
  name: string;
  /** the picture in the atlas, or the other armature, when it is not called like the display */
  path?: string;
  type?: 'image' | 'armature' | 'mesh' | 'boundingBox';
  transform?: TransformJson;
  /** the point of the picture that stands on the transform, as a share of its size; the middle when missing */
  pivot?: { x?: number; y?: number };
  // meshes
  vertices?: number[];
  uvs?: number[];
  triangles?: number[];
  /** for each vertex how many bones hold it, then each one's index and weight */
  weights?: number[];
  /** the slot's matrix when the bones were tied to the mesh */
  slotPose?: number[];
  /** each bone's index and matrix at that time */
  bonePose?: number[];
}

/** A key of a timeline. Without `tweenEasing` and `curve` its value stays until the next key. */
export interface KeyJson {
  duration?: number;
  tweenEasing?: number | null;
  /** a Bézier curve from 0,0 to 1,1 without its ends, or several in a row */
  curve?: number[];
}

export interface AnimationJson {
  name: string;
  duration?: number;
  /** 0 is for ever */
  playTimes?: number;
  frame?: (KeyJson & { events?: { name: string }[] })[];
  /** slots that leave their place: the slot's index and by how many places it moves forward */
  zOrder?: { frame?: (KeyJson & { zOrder?: number[] })[] };
  bone?: {
    name: string;
    translateFrame?: (KeyJson & { x?: number; y?: number })[];
    rotateFrame?: (KeyJson & { rotate?: number; skew?: number })[];
    scaleFrame?: (KeyJson & { x?: number; y?: number })[];
  }[];
  slot?: {
    name: string;
    displayFrame?: (KeyJson & { value?: number })[];
    colorFrame?: (KeyJson & { value?: ColorJson })[];
  }[];
  /** how the vertices of a mesh move; the list starts at the number `offset` */
  ffd?: { name: string; slot: string; frame?: (KeyJson & { offset?: number; vertices?: number[] })[] }[];
}

export interface AtlasJson {
  SubTexture: {
    name: string;
    x: number;
    y: number;
    width: number;
    height: number;
    /** where the cut out piece stood in the whole picture, as negative numbers, and the size of the whole */
    frameX?: number;
    frameY?: number;
    frameWidth?: number;
    frameHeight?: number;
  }[];
}
