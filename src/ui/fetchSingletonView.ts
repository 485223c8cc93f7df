/** @namespace kui */
import { clock } from '#engine/clock';
import { gameCache } from '#framework/pools/gameCache';
import type { View } from './view.ts';

interface Reusable {
  onReset(...args: never[]): unknown;
}

const used = new WeakSet<View>();

/**
 * A view from the pool of its class, which somebody has registered at `gameCache`. Each use begins with its `onReset`;
 * a new view hears it at the end of the frame.
 */
export function fetchSingletonView<V extends View & Reusable>(
  cls: abstract new (...args: never) => V,
  ...args: Parameters<V['onReset']>
): V | undefined {
  const view = gameCache.fetch(cls, 'inst');
  if (!view) return undefined;
  if (used.has(view)) view.onReset(...args);
  else clock.callLater(view.onReset, view, ...args);
  used.add(view);
  return view;
}
