/** Finds the path by which a step of the tutorial names a widget. */

interface Node {
  parent?: Node | null;
  /** buttons of the main screens, by "ord" and the id of their row */
  __dic?: object;
}

/** A row of a list knows its place in the data. */
interface Row {
  itemIndex: number;
}

interface Kinds {
  isView(node: object): boolean;
  isList(node: object): boolean;
}

interface Found {
  view: object;
  /** undefined when a part of the way has no name */
  path: string[] | undefined;
}

/** From the view around the widget down to the widget itself. Undefined when it lies in no view. */
export function findPath(target: object, { isView, isList }: Kinds): Found | undefined {
  const way: object[] = [];
  let node: Node | null | undefined = target as Node;
  while (node && !isView(node)) {
    way.push(node);
    node = node.parent;
    if (node?.__dic) way.push(node.__dic);
  }
  if (!node) return undefined;
  const view = node;

  const path: string[] = [];
  let at: object = view;
  while (way.length) {
    const [name, index] = isList(at) ? [String((way.at(-1) as Row).itemIndex), way.length - 1] : nameOf(at, way);
    if (name === undefined) return { view, path: undefined };
    path.push(name);
    at = way[index];
    way.length = index;
  }
  return { view, path };
}

/** The field that leads deepest: what stands in between and has no name is passed over. */
function nameOf(holder: object, way: object[]): [name: string | undefined, index: number] {
  const fields = Object.entries(holder);
  for (const [index, node] of way.entries()) {
    const field = fields.find(([, value]) => value === node);
    if (field) return [field[0], index];
  }
  return [undefined, -1];
}
