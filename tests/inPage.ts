/** Functions that run in the page: they see its global names only, and nothing of this file. */
import type { Container } from 'pixi.js';
import type { Director } from '#framework/director';
import type { RemoteObject } from '#framework/remote';
import type { TimerSlot } from '#net/login/timerSlot';

declare const director: Director;
declare const kuser: { remote: RemoteObject };
declare const com: { getLoginAgent(): { isAuthenticated: boolean; slot: TimerSlot } };
declare const network: { _pendingRequestHandlers: Set<unknown>; requests: { timer?: number } };
declare const kdbg: { setGlobalTimeScale(factor: number): void };

export interface Place {
  x: number;
  y: number;
  /** what is opening grows */
  width: number;
}

/** Where to click, in pixels of the page; a text says why nowhere. */
export function middleOf(path: string): Place | string {
  const widget = director.findTargetByPath(path.split('/')) as Container | undefined;
  if (typeof widget !== 'object') return `it is not there, ${director.getTopViewName()} is on top`;
  const { renderer, width: stageWidth } = director.$root.stage;
  const { canvas, events } = renderer;
  // its own box: what stands out of it, such as a red dot, may never be still
  const start = widget.toGlobal({ x: 0, y: 0 });
  const end = widget.toGlobal({ x: widget.width, y: widget.height });
  const width = end.x - start.x;
  // a button lies elsewhere as long as its picture has not come
  if (width <= 0 || end.y <= start.y) return 'it has no size yet';
  const middle = { x: start.x + width / 2, y: (start.y + end.y) / 2 };
  events.rootBoundary.rootTarget = renderer.lastObjectRendered as Container;
  const first = events.rootBoundary.hitTest(middle.x, middle.y);
  let hit: Container | null = first;
  while (hit && hit !== widget) hit = hit.parent;
  if (!hit) {
    const skins: unknown[] = [];
    for (let over: Container | null = first; over; over = over.parent) skins.push((over as { skin?: unknown }).skin);
    const cover = skins.find((skin) => typeof skin === 'string');
    return `something lies over it, of ${cover ?? 'no skin'}, while ${director.getTopViewName()} is on top`;
  }
  const scale = canvas.clientWidth / stageWidth;
  const { left, top } = canvas.getBoundingClientRect();
  return { x: left + middle.x * scale, y: top + middle.y * scale, width };
}

export const isFound = (path: string): boolean => typeof director.findTargetByPath(path.split('/')) === 'object';

interface Aim {
  path: string[];
  /** a tap was heard there */
  isMet: boolean;
}

/** The next tap is meant for this widget. */
export function aim(path: string): void {
  const page = globalThis as { aim?: Aim };
  if (!page.aim) {
    const listen = ({ target }: { target: Container | null }) => {
      const widget = page.aim && director.findTargetByPath(page.aim.path);
      for (let at = target; at && page.aim; at = at.parent) page.aim.isMet ||= at === widget;
    };
    const root = director.$root.stage.renderer.lastObjectRendered as Container;
    root.addEventListener('pointertap', listen as never, { capture: true });
  }
  page.aim = { path: path.split('/'), isMet: false };
}

/**
 * Whether it was: something may have come or changed under the finger. The page draws a field that is typed into, and hears
 * its taps; one that has been left since knows of none.
 */
export const isMet = (): boolean =>
  (globalThis as { aim?: Aim }).aim?.isMet !== false || !!document.activeElement?.matches('input, textarea');

/** The middle of what a click need not reach by itself, in pixels of the page. */
export function placeOf(path: string): { x: number; y: number } {
  const box = director.findTargetByPath(path.split('/')) as Container;
  const { x, y, width, height } = director.getTransformedBounds(box);
  const scale = innerWidth / director.width;
  return { x: (x + width / 2) * scale, y: (y + height / 2) * scale };
}

/** Waits until a few more pictures have been drawn. */
export async function fewFrames(): Promise<void> {
  for (let i = 0; i < 4; i++) await new Promise(requestAnimationFrame);
}

export function read(path: string): unknown {
  const found = director.findTargetByPath(path.split('/'));
  return typeof found === 'object' ? undefined : found;
}

export const isOpen = (): boolean => typeof director === 'object' && !!director.getTopView();

/** They come with the rest of the client, while the login screen stands. */
export const hasAllNames = (): boolean => typeof kdbg === 'object';

export const topView = (): string | undefined => director.getTopViewName();

/** Closes the view on top, unless it is one of these or the scene itself, and tells which it was. */
export function closeOther(views: string[]): string | undefined {
  const top = director.getTopViewName();
  const view = director.getTopView();
  if (!views.includes(String(top)) && view !== director.scene.baseView) view?.close();
  return top;
}

export function setSpeed(factor: number): void {
  kdbg.setGlobalTimeScale(factor);
}

/** From now on a lost line is back at once, and not after some seconds. */
export function reconnectAtOnce(): void {
  const { slot } = com.getLoginAgent();
  const { set } = slot;
  slot.set = (delay, call) => set.call(slot, delay && 1, call);
}

/** Somebody is in the game, and nobody waits for the server. */
export function isQuiet(): boolean {
  const { _pendingRequestHandlers: waiting, requests } = network;
  return com.getLoginAgent().isAuthenticated && !waiting.size && requests.timer === undefined;
}

/** The player's document as far as it came from the server. */
export function sentDocument(): unknown {
  const read = ({ value, children }: RemoteObject['root']): unknown => {
    if (typeof value !== 'object' || Array.isArray(value)) return value;
    const members = Object.entries(children).filter(([, child]) => child.isSent);
    return Object.fromEntries(members.map(([key, child]) => [key, read(child)]));
  };
  return read(kuser.remote.root);
}
