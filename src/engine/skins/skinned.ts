/**
 * Base classes that wear a skin and have its parts, both by one name, which the compiler knows:
 *
 *     export class WgtLevel extends widget('WgtLevel') {}
 *     export class IrMail extends row<Mail>()('IrMail') {}
 *     export class TabMail extends skinned(TabItem<MailTab>, 'TabMail') {}
 */
import { Component } from '../display/component.ts';
import { ItemRenderer } from '../lists/itemRenderer.ts';
import type { Parts, Skins } from './parts.ts';

type Base<T> = abstract new (skin: string) => T;

export function skinned<T extends Component, Name extends keyof Skins>(
  base: Base<T>,
  skin: Name,
): new () => T & Parts<Name> {
  const Plain = base as unknown as new (skin: string) => Component;
  return class extends Plain {
    constructor() {
      super(skin);
    }
  } as never;
}

export const widget = <Name extends keyof Skins>(skin: Name) => skinned(Component, skin);

/** A row of a list. In two steps, since the item has to be named and the skin's name is found out. */
export const row =
  <Item>() =>
  <Name extends keyof Skins>(skin: Name) =>
    skinned(ItemRenderer<Item>, skin);
