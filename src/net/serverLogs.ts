/** Fetches the logs that screens show (`com.PanelLog2`). */
import { fetchLog } from '#ui/common/serverLog';
import { network } from './network.ts';
import { route } from './route.ts';
import { recordOf } from './wire/body.ts';

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.queryGlobalInfo': { ask: { type: string; path?: string | number }; reply: { result?: unknown } };
  }
}

fetchLog.fill((type, done) => {
  network.request(route.queryGlobalInfo, { type }, ({ code, result }) => {
    // Any result that is no plain object reaches `done` as an empty record; with a code other than
    // 0, `done` is not called at all.
    if (code === 0) done(recordOf(result) ?? {});
  });
});
