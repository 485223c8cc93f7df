/** A skin as the theme file holds it: plain data that a component builds its inside from. */

/** What an attribute can hold. `{ text: 12 }` is the interface text with that id, in the player's language. */
export type SkinValue = string | number | boolean | null | SkinValue[] | { [name: string]: SkinValue };

export interface SkinNode {
  /** `image` is the class `ui.Image`, `kui:WidgetStars` the class `kui.WidgetStars`; the root is `skin` */
  tag: string;
  /** the name under which the host finds the element */
  id?: string;
  props?: Record<string, SkinValue>;
  children?: SkinNode[];
  /** other attributes while the host is in a state */
  when?: Record<string, Record<string, SkinValue>>;
  /** the only states in which the element is there */
  only?: string[];
}

/** An element with its attributes, as somebody has written them. */
export function skinNode(tag: string, attributes: Record<string, unknown>, children: SkinNode[]): SkinNode {
  const { id, when, only, ...props } = attributes as Partial<SkinNode>;
  const node: SkinNode = { tag };
  if (id) node.id = id;
  if (Object.keys(props).length) node.props = props as Record<string, SkinValue>;
  if (children.length) node.children = children;
  if (when) node.when = when;
  if (only) node.only = only;
  return node;
}

export interface Theme {
  skins: Record<string, SkinNode>;
  /** the file with the skins that the city has beside those of the first screen; its address from this one */
  more?: string;
}

/** The resource with all other skins: a theme that comes as soon as the city stands. */
export const LATER_SKINS = 'later-skins_json';

/** `image` -> `ui.Image`, `kui:WidgetStars` -> `kui.WidgetStars`, `global:ToggleTab1` -> `ToggleTab1` */
export function className(tag: string): string {
  const [space, name] = tag.split(':');
  if (!name) return `ui.${tag[0].toUpperCase()}${tag.slice(1)}`;
  return space === 'global' ? name : `${space}.${name}`;
}
