import { createByName } from '#engine/registry';
import { pushView } from '#framework/actions/actionView';
import { reportError } from '#framework/debug/crash';
import { getErrorString } from '#framework/debug/errors';
import { loadRest } from '#framework/screens';
import { askIdCard } from '#net/ports';
import type { View } from '#ui/view';

/** Shows a panel of the features, as soon as they have come: the SDK is there before them. Gives it, to be closed. */
export async function openPanel(name: string, ...args: unknown[]): Promise<View> {
  await loadRest();
  const panel = createByName<View>(name, ...args);
  pushView(panel);
  return panel;
}

const waiting: (() => unknown)[] = [];

function goOn(): void {
  for (const closed of waiting.splice(0)) closed();
}

askIdCard.fill((closed) => {
  if (waiting.push(closed) > 1) return; // an impatient player has logged in twice: one card is enough
  openPanel('kexSDK.PanelBindCard', goOn).catch((failure) => {
    reportError(getErrorString(failure));
    goOn();
  });
});
