/**
 * Events that a script sends: to everybody, or to those who listen to its cinematic.
 *
 * @namespace cnm
 */
import { dispatchEvent } from '#framework/events';
import { error } from '#framework/log';
import { readText } from './attributes.ts';
import type { Cinematic } from './cinematic.ts';
import { need } from './lookUp.ts';

type Read = (text: string, cinematic: Cinematic) => unknown;

const kinds = new Map<string, Read>([
  ['number', (text, cinematic) => readText('number', text, cinematic)],
  ['boolean', (text) => text !== 'false'],
  ['string', (text) => text],
  ['json', readJson],
  ['pos', (text, cinematic) => readText('pos', text, cinematic)],
  ['dir', (text, cinematic) => readText('dir', text, cinematic)],
]);

function readJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch (reason) {
    error(`动画: json(${text})`, reason);
    return undefined;
  }
}

/** Those that cannot be read are left out. */
function readParams(cinematic: Cinematic, element: Element, otherTag: string): unknown[] {
  return [...element.children].flatMap((child) => {
    if (child.tagName !== 'param') {
      error(`动画: ${otherTag}`);
      return [];
    }
    const [type, text] = [child.getAttribute('type'), child.getAttribute('value')];
    if (!type || !text) {
      error('动画: type/value标签必须包含type和value属性');
      return [];
    }
    const read = kinds.get(type);
    if (!read) error(`动画: type/value标签不支持type(${type})`);
    const value = read?.(text, cinematic);
    return value === undefined ? [] : [value];
  });
}

/** Everybody has heard it when the next command runs. */
export function objEvent(cinematic: Cinematic, element: Element): void {
  const id = need(element, 'id', '<event>标签没有id属性');
  if (id) dispatchEvent(id, ...readParams(cinematic, element, '<event>标签下只支持<param>标签'));
}

/** Asks who listens to the cinematic, and waits for the event with which he answers, when the script names one. */
export function objActionEvent(cinematic: Cinematic, element: Element, done: () => void): void {
  const id = need(element, 'id', '<actionEvent>标签没有id属性');
  const args = readParams(cinematic, element, '<actionEvent>标签下只支持<param>和<wait>标签');
  if (id && cinematic.hasEventListener(id)) {
    const wait = element.getAttribute('wait');
    cinematic.dispatchEvent(id, { args, wait });
    if (wait) {
      cinematic.once(wait, done);
      return;
    }
  } else if (id) error('动画: <actionEvent>不支持这个事件类型');
  done();
}
