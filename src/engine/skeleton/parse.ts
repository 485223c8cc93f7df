/** Reads skeleton files. */
import type { ArmatureData, BoneData, DisplayData, MeshData, SkeletonData, SlotData } from './data.ts';
import type { ArmatureJson, BoneJson, DisplayJson, SkeletonJson, SlotJson, TransformJson } from './format.ts';
import { type Affine, affineOf, invert, multiply, still, type Transform } from './matrix.ts';
import { parseAnimation, parseColor } from './parseAnimation.ts';

const DEGREE = Math.PI / 180;

/**
 * Each armature points back to `skeleton`, so the object is made first and filled while they are
 * read. An armature's own frame rate goes before that of the file, and 24 is used when both are
 * missing.
 */
export function parseSkeleton(name: string, json: SkeletonJson): SkeletonData {
  const skeleton: SkeletonData = { name, armatures: new Map() };
  for (const armature of json.armature) {
    skeleton.armatures.set(
      armature.name,
      parseArmature(skeleton, armature, armature.frameRate ?? json.frameRate ?? 24),
    );
  }
  return skeleton;
}

function parseArmature(skeleton: SkeletonData, json: ArmatureJson, frameRate: number): ArmatureData {
  const { name, bone = [], slot = [], animation = [] } = json;
  const sorted = parentsFirst(bone);
  const boneIndex = indexBy(sorted, name);
  // Only the first skin is read; a slot without an entry there gets no displays.
  const displays = new Map(json.skin?.[0]?.slot?.map((s) => [s.name, s.display ?? []]));
  // the bones of a mesh are counted in the order of the file
  const fileOrder = bone.map((b) => boneIndex(b.name));
  const data: ArmatureData = {
    name,
    skeleton,
    frameRate,
    bones: sorted.map((b) => parseBone(b, boneIndex)),
    slots: slot.map((s) => parseSlot(s, boneIndex(s.parent), displays.get(s.name) ?? [], fileOrder)),
    animations: new Map(),
    defaultAnimation: json.defaultActions?.find((action) => action.gotoAndPlay)?.gotoAndPlay ?? animation[0]?.name,
  };
  const slotIndex = indexBy(slot, name);
  // Animations are read last, since `parseAnimation` takes the number of slots and the sizes of
  // their meshes from `data`.
  for (const a of animation) data.animations.set(a.name, parseAnimation(a, data, boneIndex, slotIndex));
  return data;
}

/** Finds the place of a name in a list, and fails when it is missing: the file is broken then. */
function indexBy(list: { name: string }[], armature: string): (name: string) => number {
  const places = new Map(list.map((item, i) => [item.name, i]));
  return (name) => {
    const place = places.get(name);
    if (place === undefined) throw new Error(`Skeleton ${armature} names "${name}", which it does not have`);
    return place;
  };
}

/**
 * Puts each bone after its parent, as armatures place their bones in one pass from first to last.
 * When the file lists hand, then arm, and the hand hangs on the arm, the result is arm, hand, and
 * `fileOrder` becomes [1, 0].
 */
function parentsFirst(bones: BoneJson[]): BoneJson[] {
  const sorted = new Set<BoneJson>();
  const add = (bone: BoneJson | undefined): void => {
    if (!bone || sorted.has(bone)) return;
    // A parent that is not in the list is passed over here; `parseBone` then throws when it looks
    // up the name.
    if (bone.parent) add(bones.find((other) => other.name === bone.parent));
    sorted.add(bone);
  };
  bones.forEach(add);
  return [...sorted];
}

function parseBone(json: BoneJson, indexOf: (name: string) => number): BoneData {
  return {
    name: json.name,
    parent: json.parent ? indexOf(json.parent) : -1,
    place: parseTransform(json.transform),
    inherits: {
      translation: Boolean(json.inheritTranslation ?? true),
      rotation: Boolean(json.inheritRotation ?? true),
      scale: Boolean(json.inheritScale ?? true),
    },
  };
}

/**
 * `skY` turns the x axis and `skX` the y axis: 10 and 30 degrees become a rotation of 10 and a
 * skew of 20, both kept in radians.
 */
function parseTransform({ x = 0, y = 0, skX = 0, skY = 0, scX = 1, scY = 1 }: TransformJson = {}): Transform {
  return { x, y, rotation: skY * DEGREE, skew: (skX - skY) * DEGREE, scaleX: scX, scaleY: scY };
}

function parseSlot(json: SlotJson, bone: number, displays: (DisplayJson | null)[], fileOrder: number[]): SlotData {
  return {
    name: json.name,
    bone,
    displays: displays.map((display) => parseDisplay(display, fileOrder)),
    shown: json.displayIndex ?? 0,
    color: parseColor(json.color),
    blendMode: json.blendMode,
  };
}

/** Boxes for touches are left out: nothing here is touched. */
function parseDisplay(json: DisplayJson | null, fileOrder: number[]): DisplayData | undefined {
  // Leaves a gap instead of dropping the entry, so that `displayIndex` still counts to the right
  // one.
  if (!json || json.type === 'boundingBox') return undefined;
  const { name, type = 'image', path = name, transform, pivot } = json;
  const mesh = type === 'mesh' ? parseMesh(json, fileOrder) : undefined;
  return { name, type, path, place: parseTransform(transform), pivotX: pivot?.x ?? 0.5, pivotY: pivot?.y ?? 0.5, mesh };
}

function parseMesh(json: DisplayJson, fileOrder: number[]): MeshData {
  const { vertices = [], uvs = [], triangles = [], weights, slotPose, bonePose = [] } = json;
  const mesh = {
    vertices: Float32Array.from(vertices),
    uvs: Float32Array.from(uvs),
    triangles: Uint32Array.from(triangles),
    skin: undefined,
  };
  if (!weights) return mesh;
  const slot = slotPose ? affineOf(slotPose) : still();
  const bones: { bone: number; bind: Affine }[] = [];
  const places = new Map<number, number>();
  for (let i = 0; i < bonePose.length; i += 7) {
    places.set(bonePose[i], bones.length);
    const bone = affineOf(bonePose.slice(i + 1, i + 7));
    // Leads from the mesh through the slot into the armature, then back into the bone's own space.
    // An unturned bone at x 10 and a slot at x 15 give a shift of 5; `bend` later puts the bone's
    // present matrix on top.
    bones.push({ bone: fileOrder[bonePose[i]], bind: multiply(still(), invert(bone), slot) });
  }
  // The copy leaves the file's data as it was. Bone numbers change to places in `bones`: if
  // `bonePose` lists bones 4 and 7, [2, 4, 0.5, 7, 0.5] becomes [2, 0, 0.5, 1, 0.5].
  const ties = weights.slice();
  for (let i = 0; i < ties.length; ) {
    const end = i + 1 + 2 * ties[i];
    for (i++; i < end; i += 2) ties[i] = places.get(ties[i]) ?? 0;
  }
  return { ...mesh, skin: { weights: ties, bones } };
}
