/** @namespace cnm */
import type { Box } from '#engine/display/box';
import { type EaseName, eases } from '#engine/ease';
import { type Tween, tween } from '#engine/tween';
import { toBool } from '#framework/helpers/conversions';
import { error } from '#framework/log';
import { readAttributes, readText } from './attributes.ts';
import type { Cinematic } from './cinematic.ts';
import { readDisplayProp } from './displayProp.ts';
import { objEvent } from './eventCommands.ts';
import { displayOf, need, needObj, whenGone } from './lookUp.ts';

/**
 * Family and direction are both required: `backOut` passes, `back` alone does not.
 */
const EASE = /^(back|cubic|elastic|quad|quart|quint)(In|Out|InOut)$/;

function readEase(element: Element): EaseName {
  const name = element.getAttribute('ease');
  if (!name) return 'linear';
  if (EASE.test(name) && eases.has(name)) return name as EaseName;
  // A wrong name is reported but does not stop the tween, which goes on with a linear ease.
  error(`动画: 不支持的ease类型(${name})`);
  return 'linear';
}

type Step = (movement: Tween<Box>, cinematic: Cinematic, element: Element) => unknown;

/**
 * Steps by tag name. Each one appends to the same movement, so the order of the child elements is
 * the order in time.
 */
const steps = new Map<string, Step>([
  [
    'to',
    (movement, cinematic, element) => {
      const text = need(element, 'dur', '<to>标签必须包含duration属性');
      const seconds = text && readText('number', text, cinematic);
      // Without a readable duration this step alone is left out. The text "0" is not empty, so a
      // duration of 0 passes and sets the properties in 0 ms.
      if (seconds === undefined || seconds === '') return;
      // Scripts count in seconds, tweens in milliseconds: a `dur` of 1.5 becomes 1500.
      movement.to(readDisplayProp(cinematic, element), seconds * 1000, readEase(element));
    },
  ],
  [
    'wait',
    (movement, cinematic, element) => {
      const values = readAttributes(cinematic, element, { dur: 'number' });
      if (values) movement.wait(values.dur * 1000);
    },
  ],
  ['event', (movement, cinematic, element) => movement.call(objEvent, null, cinematic, element)],
]);

/** Moves what is seen of an object, step by step. The first round of an endless one is all that a frame waits for. */
export function objTween(cinematic: Cinematic, element: Element, done: () => void): void {
  const obj = needObj(cinematic, element);
  const display = obj && displayOf(obj);
  if (obj && !display) error('动画: <tween>标签的对象没有display属性');
  if (!obj || !display) {
    // Nothing will move, so the waiting frame has to be released here or it would wait for a tween
    // that never starts.
    done();
    return;
  }
  whenGone(obj, done);
  const movement = tween(display);
  for (const child of element.children) {
    const step = steps.get(child.tagName);
    if (step) step(movement, cinematic, child);
    else error('动画: <tween>标签只支持<to>/<wait>/<event>子标签');
  }
  // Appended after the steps, so it is reached when the last of them is over. It must come before
  // `loop()`, as part of the round; with no valid children it is the only step.
  movement.call(done);
  if (toBool(element.getAttribute('loop') ?? '')) movement.loop();
}
