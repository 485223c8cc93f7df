import { director } from '#framework/director';
import type { View } from '#ui/view';

/** The view on top, if it is of the class. */
export function topViewOf<V>(name: string): (View & V) | undefined {
  return director.getTopViewName() === name ? (director.getTopView() as View & V) : undefined;
}
