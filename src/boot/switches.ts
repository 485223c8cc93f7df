/** What page parameters and the device switch in the build configuration. */
import { config } from '#framework/config';
import { query } from '#framework/query';
import { readDevice } from '#framework/storage';

export function applySwitches(): void {
  if (readDevice('nosdk')) config.useSdk = false;
  if (query.sdk) config.useSdk = true;
  if (!config.useSdk) document.title = '砚海星图';
  if (query.pay) config.realPay = query.pay !== 'false';
  if (query.testServer) {
    config.debug = true;
    config.withConsole = true;
  }
  if (query.kdbg) config.debug = true;
}
