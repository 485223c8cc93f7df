/**
 * The base of a view that wears a skin. It says only what differs from a panel: in the middle of the screen, as large as
 * that allows, above a dimmed game.
 *
 *     export class PanelMail extends panel('PanelMail') {}
 *     export class PanelCloud extends panel('PanelCloud', { zOrder: Z.POP, mask: false }) {}
 *     export class HoverMail extends panel('HoverMail', { mask: false }, HoverPanel) {}
 */
import type { Parts, Skins } from '#engine/skins/parts';
import { ScaleMode } from './layers.ts';
import { View, type ViewConfig } from './view.ts';
import './widgets/closeButton.ts'; // the skins of panels have one

type Differences = Omit<ViewConfig, 'skin'>;

/** What is known only when the view is made is given to its constructor. */
export function panel<Name extends keyof Skins, T extends View = View>(
  skin: Name,
  differences: Differences = {},
  base: new (config: ViewConfig) => T = View as never,
): new (
  more?: Differences,
) => T & Parts<Name> {
  const Plain = base as new (config: ViewConfig) => View;
  return class extends Plain {
    constructor(more: Differences = {}) {
      super({ mask: true, scaleMode: ScaleMode.AUTO, ...differences, ...more, skin });
    }
  } as never;
}
