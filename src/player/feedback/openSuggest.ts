import { config } from '#framework/config';
import { director } from '#framework/director';
import { kex } from '#framework/kex';
import type { View } from '#ui/view';
import { PanelSuggest } from './panelSuggest.ts';

/** Takes the player from a panel to customer service, which some channels have in their own way. */
export function leaveForSuggest(panel: View): void {
  if (config.useSdk) {
    kex.invoke_inst('open_suggest');
    return;
  }
  director.scene.push(new PanelSuggest());
  panel.close();
}
