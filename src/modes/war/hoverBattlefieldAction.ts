/** @namespace battlefield */
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { HoverPanel } from '#ui/tooltips/hoverPanel';
import { campColor } from './names.ts';

/**
 * An act left undefined takes its button away.
 */
type Act = (() => unknown) | undefined;

/** What can be done on a tile: look, fight, move there. */
export class HoverBattlefieldAction extends panel('HoverBattlefieldAction', { mask: false }, HoverPanel) {
  constructor(row: number, col: number, camp: number, title: string, check: Act, fight: Act, move: Act) {
    super();
    this.pointerRes = 'ZC-DJXZ00_png';
    this.lbPos.text = `${row}-${col}`;
    this.lbName.text = title;
    // Only the two camps have a colour. For a tile of nobody, camp 0, the label keeps the one of
    // its skin.
    const color = campColor(camp);
    if (color !== undefined) this.lbName.textColor = color;
    // The `as const` keeps each pair a tuple; otherwise button and act would merge into one union
    // type.
    for (const [button, act] of [
      [this.bnCheck, check],
      [this.bnFight, fight],
      [this.bnCamp, move],
    ] as const) {
      if (act) tap(button, act);
      else button.showing = false;
    }
  }
}
