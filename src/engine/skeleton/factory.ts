import type { Texture } from 'pixi.js';
import { Armature } from './armature.ts';
import { Atlas } from './atlas.ts';
import type { DisplayData, SkeletonData } from './data.ts';
import type { AtlasJson, SkeletonJson } from './format.ts';
import type { Supply } from './look.ts';
import { parseSkeleton } from './parse.ts';
import { SkeletonClock } from './skeletonClock.ts';

/**
 * Keeps skeletons by name and builds armatures from them:
 *
 *     factory.addSkeleton('caocao', skeJson);
 *     factory.addAtlas('caocao', texJson, sheet);
 *     const hero = factory.build('caocao');
 *     factory.clock.add(hero);
 *     hero.animation.play('run', 0);
 */
export class SkeletonFactory {
  private readonly skeletons = new Map<string, SkeletonData>();
  private readonly atlases = new Map<string, Atlas[]>();

  constructor(readonly clock = new SkeletonClock()) {}

  addSkeleton(name: string, json: SkeletonJson): void {
    this.skeletons.set(name, parseSkeleton(name, json));
  }

  /** One skeleton may have several sheets. */
  addAtlas(name: string, json: AtlasJson, sheet: Texture): void {
    this.atlases.set(name, [...this.atlasesOf(name), new Atlas(json, sheet)]);
  }

  skeleton(name: string): SkeletonData | undefined {
    return this.skeletons.get(name);
  }

  atlasesOf(name: string): readonly Atlas[] {
    return this.atlases.get(name) ?? [];
  }

  /** Whether the armature's skeleton is still kept. */
  owns(armature: Armature): boolean {
    const { skeleton } = armature.data;
    return this.skeletons.get(skeleton.name) === skeleton;
  }

  /** A new armature; undefined when the skeleton is missing or has none of that name. */
  build(name: string, skeleton = name): Armature | undefined {
    const data = this.skeletons.get(skeleton);
    return data && buildFrom(data, name, this.atlasesOf(skeleton));
  }

  /** Forgets a skeleton and its pictures. Armatures that were built from it go on, unless its pictures are disposed of. */
  remove(name: string, dispose = true): void {
    if (dispose) for (const atlas of this.atlasesOf(name)) atlas.dispose();
    this.skeletons.delete(name);
    this.atlases.delete(name);
  }

  clear(dispose = true): void {
    for (const name of new Set([...this.skeletons.keys(), ...this.atlases.keys()])) this.remove(name, dispose);
  }
}

function buildFrom(skeleton: SkeletonData, name: string, atlases: readonly Atlas[]): Armature | undefined {
  const data = skeleton.armatures.get(name);
  return data && new Armature(data, supplyOf(skeleton, atlases));
}

/** Serves the armature for its whole life, also when the factory has forgotten the skeleton. */
function supplyOf(skeleton: SkeletonData, atlases: readonly Atlas[]): Supply {
  return {
    texture(name) {
      for (const atlas of atlases) {
        const texture = atlas.texture(name);
        if (texture) return texture;
      }
      return undefined;
    },
    armature(name) {
      const armature = buildFrom(skeleton, name, atlases);
      const { defaultAnimation } = armature?.data ?? {};
      if (defaultAnimation) armature?.animation.play(defaultAnimation);
      return armature;
    },
    display: (name) => displayOf(skeleton, name),
  };
}

function displayOf(skeleton: SkeletonData, name: string): DisplayData | undefined {
  for (const { slots } of skeleton.armatures.values()) {
    for (const { displays } of slots) {
      const display = displays.find((each) => each?.name === name);
      if (display) return display;
    }
  }
  return undefined;
}
