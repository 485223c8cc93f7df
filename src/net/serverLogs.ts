/** Fetches the logs that screens show (`com.PanelLog2`). */
import { fetchLog } from '#ui/common/serverLog';
import { recordOf } from './body.ts';
import { network } from './network.ts';
import { route } from './route.ts';

fetchLog.fill((type, done) => {
  network.request(route.queryGlobalInfo, { type }, ({ code, result }) => {
    if (code === 0) done(recordOf(result) ?? {});
  });
});
