import type { DirectedScene } from './types.ts';

type Members = Record<string, unknown>;

/** A view knows parts of its own by other names than its members. */
interface Finder {
  findWidget(name: string): unknown;
}

/** A list or a tab bar counts the rows of its data, not its children. */
interface Rows {
  rendererAt(index: number): unknown;
}

/**
 * Follows a path such as ["~", "kui.PanelMail", "list", "0"]: it begins at the last open view of the class, or at the
 * scene's member of that name; without "~" at the top view. Undefined when it leads nowhere.
 */
export function findTarget(scene: DirectedScene | undefined, path: readonly string[] | undefined): unknown {
  if (!scene || !path) return undefined;
  let at: unknown = scene.topView;
  let rest = path;
  if (path[0] === '~') {
    at = scene.findLastViewByName(path[1]) ?? member(scene, path[1]);
    rest = path.slice(2);
  }
  for (const segment of rest) {
    if (typeof at !== 'object' || at === null) return undefined;
    at = /^\d+$/.test(segment) ? nth(at, Number(segment)) : named(at, segment);
  }
  return at ?? undefined;
}

function named(object: object, name: string): unknown {
  return ('findWidget' in object ? (object as Finder).findWidget(name) : undefined) ?? member(object, name);
}

const member = (object: object, name: string): unknown => (object as Members)[name];

function nth(object: object, index: number): unknown {
  if ('rendererAt' in object) return (object as Rows).rendererAt(index);
  return (object as { children?: unknown[] }).children?.[index];
}
