/**
 * The elements inside a frame, and what they do.
 *
 * @namespace cnm
 */
import { getAttr } from '#framework/helpers/records';
import { error } from '#framework/log';
import { readText } from './attributes.ts';
import type { Cinematic } from './cinematic.ts';
import { readDisplayProp } from './displayProp.ts';
import { objActionEvent, objEvent } from './eventCommands.ts';
import { displayOf, need, needId, needObj, whenGone } from './lookUp.ts';
import {
  type CinematicObject,
  deleteObj,
  INST_CLASS_TAG,
  type ObjAction,
  type ObjMethod,
  objClass,
} from './objClasses.ts';
import { objTween } from './tweenCommand.ts';

/** An id that is taken keeps its object. */
export function objNew(cinematic: Cinematic, element: Element): void {
  const id = needId(element);
  if (!id || cinematic.getObj(id)) return;
  const name = need(element, 'class', '<new>标签没有class属性.');
  if (!name) return;
  const def = objClass(name);
  if (!def) {
    error(`动画: <new>标签的class(${name})不存在.`);
    return;
  }
  // The mere presence of `import` selects `importFn`, even if its value is empty. A class without
  // the chosen function yields undefined, so nothing is registered under the id.
  const obj: CinematicObject | undefined = element.hasAttribute('import')
    ? def.importFn?.(cinematic, element)
    : def.createFn?.(cinematic, element);
  if (!obj) return;
  // Later commands find the class through this tag: without it `objCall` and `objAct` would find
  // no operations and `deleteObj` would skip `deleteFn`.
  obj[INST_CLASS_TAG] = name;
  cinematic.addObj(id, obj);
}

export function objDel(cinematic: Cinematic, element: Element): void {
  const id = needId(element);
  if (id) deleteObj(cinematic, id);
}

/** What the element's `fn` names, of those that its object can do. */
function needOperation<T>(
  element: Element,
  obj: CinematicObject,
  kind: 'method' | 'action',
  operations: Readonly<Record<string, T>> | undefined,
): T | undefined {
  const { tagName } = element;
  const fn = need(element, 'fn', `<${tagName}>标签没有fn属性`);
  const operation = fn && getAttr<T>(operations, fn);
  // A missing `fn` was already reported by `need`, so only an unknown name is reported here.
  if (fn && !operation) error(`动画: <${tagName}>标签的对象(class=${obj[INST_CLASS_TAG]})不存在${kind}(${fn})`);
  return operation || undefined;
}

export function objCall(cinematic: Cinematic, element: Element): void {
  const obj = needObj(cinematic, element);
  if (!obj) return;
  const { methods } = objClass(obj[INST_CLASS_TAG]) ?? {};
  needOperation<ObjMethod<CinematicObject>>(element, obj, 'method', methods)?.(cinematic, obj, element);
}

export function objAct(cinematic: Cinematic, element: Element, done: () => void): void {
  const obj = needObj(cinematic, element);
  const { actions } = objClass(obj?.[INST_CLASS_TAG]) ?? {};
  const act = obj && needOperation<ObjAction<CinematicObject>>(element, obj, 'action', actions);
  // Every early exit must call `done`. Otherwise the frame would stay in play, and a clip whose
  // next frame has no `time` would never move on.
  if (!obj || !act) {
    done();
    return;
  }
  // Registered before the action starts, so an object destroyed while `act` runs still releases
  // the frame. The action and the destruction share the same `done`, and either may call it.
  whenGone(obj, done);
  act(cinematic, obj, element, done);
}

export function objDisp(cinematic: Cinematic, element: Element): void {
  const obj = needObj(cinematic, element);
  if (!obj) return;
  const display = displayOf(obj);
  // Only properties named by attributes are assigned; the rest keep their values. With
  // `alpha="0.5" rotation="90"`, alpha becomes 0.5 and angle 90, while x and y stay as they were.
  if (display) Object.assign(display, readDisplayProp(cinematic, element));
  else error(`动画: <disp>标签的对象(class=${obj[INST_CLASS_TAG]})没有display属性`);
}

export function objPlayOtherCnm(cinematic: Cinematic, element: Element): void {
  const res = need(element, 'res', '<playCnm>标签没有res属性');
  const clip = need(element, 'clip', '<playCnm>标签没有clip属性');
  // Only an undefined reading falls back to 1. A `loop` of 0 is kept, and `Clip.play` turns it
  // into endless repetition.
  const loop = readText('number', element.getAttribute('loop') ?? '', cinematic) ?? 1;
  if (res && clip) cinematic.playOther(res, clip, loop);
}

type Immediate = (cinematic: Cinematic, element: Element) => void;
/**
 * Whoever implements this must see that `done` is called on every path, failures included; `Frame`
 * calls it itself only when the command throws.
 */
type Waiting = (cinematic: Cinematic, element: Element, done: () => void) => void;

export const immediate: ReadonlyMap<string, Immediate> = new Map([
  ['new', objNew],
  ['del', objDel],
  ['call', objCall],
  ['disp', objDisp],
  ['event', objEvent],
  ['playCnm', objPlayOtherCnm],
]);

/** A frame lasts until these have called back. */
export const waiting: ReadonlyMap<string, Waiting> = new Map([
  ['act', objAct],
  ['tween', objTween],
  ['actEvent', objActionEvent],
]);
