/** Fetches the logs that screens show (`com.PanelLog2`). */
import { fetchLog } from '#ui/common/serverLog';
import { network } from './network.ts';
import { route } from './route.ts';
import { recordOf } from './wire/body.ts';

fetchLog.fill((type, done) => {
  network.request(route.queryGlobalInfo, { type }, ({ code, result }) => {
    if (code === 0) done(recordOf(result) ?? {});
  });
});
