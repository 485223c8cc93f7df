/**
 * Brings children into the order in which they are drawn.
 *
 * @namespace global
 */
import type { Container } from 'pixi.js';
import type { Box } from '#engine/display/box';

/** What stands lower on the screen is nearer; of two at one height the newer one. */
export function sortChildren(container: Box): void {
  container.sortBy((a, b) => a.y - b.y || a.uid - b.uid);
}

export function sortChildrenByFunc(container: Box, compare: (a: Container, b: Container) => number): void {
  container.sortBy(compare);
}
