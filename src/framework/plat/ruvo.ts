/** @namespace global */
import { config } from '../config.ts';
import { kex } from '../kex.ts';

/** Whether this is the Ruvo edition, once somebody has asked. */
export let _isruvo_: boolean | undefined;

export function resetRuvo(): void {
  _isruvo_ = undefined;
}

export function isRuvo(): boolean {
  _isruvo_ ??= config.useSdk ? ['ruvo', 'ruvoIOS'].includes(kex.inst?.name ?? '') : isRuvoPage();
  return _isruvo_;
}

/** Developers see the edition by opening the publisher's own page. */
function isRuvoPage(): boolean {
  return config.debug && !!config.ruvoHost && location.href.includes(config.ruvoHost);
}
