import { createByName } from '#engine/registry';
import { pushView } from '#framework/actions/actionView';
import { reportError } from '#framework/debug/crash';
import { getErrorString } from '#framework/debug/errors';
import { loadRest } from '#framework/screens';
import { askIdCard } from '#net/ports';

/** Shows a panel of the features, as soon as they have come: the SDK is there before them. */
export async function openPanel(name: string, ...args: unknown[]): Promise<void> {
  await loadRest();
  pushView(createByName(name, ...args));
}

askIdCard.fill((closed) => {
  openPanel('kexSDK.PanelBindCard', closed).catch((failure) => {
    reportError(getErrorString(failure));
    closed();
  });
});
