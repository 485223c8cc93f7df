/**
 * What a skin's TSX compiles to: plain nodes, no React. A skin is an exported constant of a file in content/skins:
 *
 *     export const PanelMail = (
 *       <skin width={704} height={960}>
 *         <image source="window_png" left={0} right={0} top={0} bottom={0} />
 *         <button id="btnClaim" skin="BtnGreen" text="领取" horizontalCenter={0} bottom={56} />
 *       </skin>
 *     );
 *
 * Tags are the registered classes: `image` is `ui.Image`, `kui:WidgetStars` is `kui.WidgetStars`. Attributes are their
 * members. A function that returns elements can be used as a tag, for what repeats.
 */
import type { Container } from 'pixi.js';
import type { Constraints } from '#engine/display/flow';
import { type SkinNode, type SkinValue, skinNode } from '#engine/skins/format';
import type { Tags } from '#engine/skins/parts';

type Nodes = SkinNode | Nodes[] | null | undefined | false;

export function jsx(tag: string | ((props: object) => Nodes), props: Record<string, unknown>): Nodes {
  if (typeof tag === 'function') return tag(props);
  const { children, ...attributes } = props as { children?: Nodes };
  return skinNode(tag, attributes, flatten(children));
}

export { jsx as jsxDEV, jsx as jsxs };

export const Fragment = (props: { children?: Nodes }): Nodes => props.children;

function flatten(nodes: Nodes): SkinNode[] {
  if (Array.isArray(nodes)) return nodes.flatMap(flatten);
  return nodes ? [nodes] : [];
}

// Types: the attributes of a tag are the plain members of its class

/** Of Pixi's own members these make sense in a skin. */
type Placed = 'x' | 'y' | 'width' | 'height' | 'alpha' | 'visible' | 'angle' | 'tint' | 'blendMode';

type Writable<T, K extends keyof T> =
  (<F>() => F extends { [Q in K]: T[K] } ? 1 : 2) extends <F>() => F extends { -readonly [Q in K]: T[K] } ? 1 : 2
    ? K
    : never;

type Settable<T> = {
  [K in Exclude<keyof T, Exclude<keyof Container, Placed>>]: [Extract<T[K], SkinValue>] extends [never]
    ? never
    : Writable<T, K>;
}[Exclude<keyof T, Exclude<keyof Container, Placed>>];

type Values<T> = { [K in Settable<T>]?: Extract<T[K], SkinValue> };

type Attributes<T> = Values<T> & {
  id?: string;
  /** other values while the component is in a state */
  when?: Record<string, Values<T>>;
  /** the only states in which the element is there */
  only?: string[];
  children?: Nodes;
};

/** The root gives the component its size, and values for its own members. */
type Root = Partial<Omit<Constraints, 'inLayout'>> & {
  width?: number;
  height?: number;
  children?: Nodes;
  [member: string]: unknown;
};

export declare namespace JSX {
  type Element = Nodes;
  type IntrinsicElements = { [T in keyof Tags]: Attributes<Tags[T]> } & { skin: Root };
  interface ElementChildrenAttribute {
    children: unknown;
  }
}
