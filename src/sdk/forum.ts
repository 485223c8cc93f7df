/**
 * The players' forum of some channels.
 *
 * @namespace forum
 */
import { config } from '#framework/config';
import { def } from '#framework/def';
import { when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import { DataSource } from '#framework/values/dataSource';

/**
 * This merges `open_forum` into the type of the facade; it adds nothing at run time.
 */
declare module '#framework/kex' {
  interface Kex {
    open_forum(): void;
  }
}

const FORUM = 'support_forum';

when(evtd.LOGIN, () => {
  // The value is 1 or 0, worked out anew at each login. With `useSdk` false the channel is not
  // asked.
  kuser.open.forum = new DataSource(Number(config.useSdk && kex.is_available(FORUM)));
});

when(def.OPEN_FORUM, () => {
  if (config.useSdk) kex.open_forum();
});
