/** Amounts that the player has to pay: their colour tells whether he can. */
import type { Label } from '#engine/text/label';
import { above } from '#framework/kuser';
import { getFont } from '../texts/textStyles.ts';
import type { ViewAgent } from '../viewAgent.ts';

/** Rows of "font". */
const ENOUGH = 1030;
const LACKING = 1031;

export function colorNeed(label: Label, lacks = false): void {
  label.textColor = getFont(lacks ? LACKING : ENOUGH).textColor as number;
}

/** Follows what the player owns, in place of whatever the agent's component followed before. */
export function followNeed(agent: ViewAgent, label: Label, itemId: number, need: number): void {
  agent.clearBind();
  agent.bindWithFunc(above.inventory.getItemClass(itemId).cntSrc, (owned) => colorNeed(label, need > owned));
}
