/** What every command needs to find, and says when it is not there. */
import { Container } from 'pixi.js';
import type { Box } from '#engine/display/box';
import { Entity } from '#framework/entities/entity';
import { error, warn } from '#framework/log';
import type { Cinematic } from './cinematic.ts';
import type { CinematicObject } from './objClasses.ts';

/** An empty attribute is none. */
export function need(element: Element, name: string, otherwise: string): string | undefined {
  const value = element.getAttribute(name);
  if (!value) error(`动画: ${otherwise}`);
  return value || undefined;
}

export const needId = (element: Element): string | undefined =>
  need(element, 'id', `<${element.tagName}>标签必须有id属性`);

/** The object that the element names. */
export function needObj(cinematic: Cinematic, element: Element): CinematicObject | undefined {
  const id = needId(element);
  const obj = id && cinematic.getObj(id);
  if (id && !obj) warn(`动画: id="${id}"的对象不存在`);
  return obj || undefined;
}

/** What is seen of it. */
export function displayOf(obj: CinematicObject): Box | undefined {
  const display = obj instanceof Container ? obj : (obj as { display?: unknown }).display;
  return display instanceof Container ? (display as Box) : undefined;
}

/** Who waits for something that is taken away need not wait any longer. */
export function whenGone(obj: CinematicObject, done: () => void): void {
  if (obj instanceof Entity) obj.byDestroy(done);
  else if (obj instanceof Container) obj.once('destroyed', done);
}
