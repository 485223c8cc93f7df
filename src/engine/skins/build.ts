/** Makes the elements of a skin. */
import { Box } from '../display/box.ts';
import { port } from '../port.ts';
import { createByName } from '../registry.ts';
import { className, type SkinNode, type SkinValue } from './format.ts';

/** The interface text with an id, in the player's language. */
export const skinText = port((_id: number): string => '');

/** An element that looks different, or is only there, in some states of its host. */
export interface Stateful {
  element: object;
  node: SkinNode;
  /** what the attributes were before a state changed them */
  rest: Record<string, unknown>;
}

export interface BuiltSkin {
  /** what the host takes as children */
  elements: Box[];
  parts: Record<string, object>;
  stateful: Stateful[];
}

export function buildSkin(skin: SkinNode): BuiltSkin {
  const built: BuiltSkin = { elements: [], parts: Object.create(null), stateful: [] };
  for (const node of skin.children ?? []) {
    const element = make(node, built);
    if (element instanceof Box) built.elements.push(element);
  }
  // a tween group names its targets by their ids
  for (const part of Object.values(built.parts)) if (takesParts(part)) part.useParts(built.parts);
  return built;
}

function make(node: SkinNode, built: BuiltSkin): object {
  const element = createByName<object>(className(node.tag));
  assign(element, node.props);
  for (const child of node.children ?? []) {
    const inner = make(child, built);
    if (element instanceof Box && inner instanceof Box) element.addChild(inner);
  }
  if (node.id) built.parts[node.id] = element;
  if (node.when || node.only) built.stateful.push({ element, node, rest: {} });
  return element;
}

export function assign(element: object, props: Record<string, SkinValue> = {}): void {
  for (const [name, value] of Object.entries(props)) (element as Record<string, unknown>)[name] = resolve(value);
}

function resolve(value: SkinValue): unknown {
  const isText = typeof value === 'object' && value !== null && !Array.isArray(value) && typeof value.text === 'number';
  return isText ? skinText(value.text as number) : value;
}

/** Brings the elements into the look of a state. */
export function enterState(stateful: Stateful[], state: string): void {
  for (const { element, node, rest } of stateful) {
    const target = element as Record<string, unknown>;
    Object.assign(target, rest);
    const changes = node.when?.[state] ?? {};
    for (const name of Object.keys(changes)) if (!(name in rest)) rest[name] = target[name];
    assign(element, changes);
    if (!node.only) continue;
    target.visible = node.only.includes(state);
    target.inLayout = target.visible;
  }
}

interface TakesParts {
  useParts(parts: Record<string, object>): void;
}

const takesParts = (part: object): part is TakesParts => 'useParts' in part;
