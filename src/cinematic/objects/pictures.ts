/** What is only seen: skeletons, images and effects. */
import type { BattleVFX } from '#battle/contracts/actor';
import { Image } from '#engine/display/image';
import { vec2 } from '#framework/geometry/vec2';
import { error } from '#framework/log';
import { Armature } from '#ui/animation/armature';
import { operation, readAttributes } from '../attributes.ts';
import { readDisplayProp } from '../displayProp.ts';
import { INST_PERSIST, type ObjClass } from '../objClasses.ts';
import { battleView, borrow, layerOf } from './field.ts';

/**
 * Shared by skeletons and images, which are both placed by position on an optional layer.
 */
const PLACED = { res: 'string', pos: 'pos', layer: 'string?' } as const;

/** Who waits for the animation that a skeleton plays. */
const waiting = new WeakMap<Armature, () => void>();

const play = operation({ anim: 'string', loop: 'number?' }, (db: Armature, { anim, loop = 1 }, done) => {
  // One skeleton has one waiter at a time. Starting a new animation releases whoever waited for
  // the old one, who might otherwise never hear of its end. Entries are not removed on completion,
  // so a `done` must bear being called again.
  waiting.get(db)?.();
  waiting.set(db, done);
  db.play(anim, loop);
  db.onceAnimComplete(done);
  if (loop <= 0) db.onceLoopComplete(done); // nobody waits for ever
});

export const db: ObjClass<Armature> = {
  className: 'db',
  createFn(cinematic, element) {
    const values = readAttributes(cinematic, element, PLACED);
    if (!values) return undefined;
    const skeleton = new Armature(values.res);
    skeleton.position.copyFrom(values.pos);
    return layerOf(values.layer).addChild(skeleton);
  },
  importFn: borrow,
  deleteFn(_cinematic, skeleton) {
    skeleton.removeFromParent();
    // Taken off its layer in any case, but destroyed only without the persist mark. The presence
    // of the key decides, not its value.
    if (!(INST_PERSIST in skeleton)) skeleton.destroy();
  },
  actions: { play },
  methods: { play },
};

export const image: ObjClass<Image> = {
  className: 'image',
  createFn(cinematic, element) {
    const values = readAttributes(cinematic, element, PLACED);
    if (!values) return undefined;
    const { x, y } = values.pos;
    // Display properties are assigned last, so an attribute read there wins over the `x` and `y`
    // taken from `pos`.
    const picture = Object.assign(new Image(), { source: values.res, x, y }, readDisplayProp(cinematic, element));
    return layerOf(values.layer).addChild(picture);
  },
  deleteFn: (_cinematic, picture) => picture.destroy(),
  methods: {
    res: operation({ res: 'string' }, (picture: Image, { res }) => {
      picture.source = res;
    }),
  },
};

/**
 * Asks only for what is used, so a target of whatever class will do if it can carry effects.
 */
interface Wearing {
  addVFX?(vfx: number): BattleVFX | undefined;
}

export const vfx: ObjClass<BattleVFX> = {
  className: 'vfx',
  createFn(cinematic, element) {
    const wishes = { vfx: 'number', target: 'string?', off: 'vec2?', pos: 'pos?' } as const;
    const values = readAttributes(cinematic, element, wishes);
    if (!values) return undefined;
    // A target wins over `off` and `pos`. If the object is unknown or has no `addVFX`, the result
    // is undefined and no message is logged.
    if (values.target) return (cinematic.getObj(values.target) as Wearing | undefined)?.addVFX?.(values.vfx);
    const view = battleView();
    // The camera's position is turned from world into base layer coordinates before `off` is
    // added, so `off` is measured in units of that layer. It is worked out once, on creation, and
    // wins over `pos`.
    const pos = values.off
      ? vec2.add(view.layerBase.toLocal(view.world.camera.position, view.world), values.off)
      : values.pos;
    if (pos) return view.addVFX(values.vfx, pos);
    error('动画 vfx 必须包含target或者off或者pos作为参数');
    return undefined;
  },
  methods: { kill: operation({}, (effect: BattleVFX) => effect.finish()) },
};
