/**
 * Plays the publisher for a page that names an edition: in his native shell, `?sdk=ferroSdk&plat=android&user=midway`, or on
 * a page of his, `?sdk=caddoH5&user=midway`. It has to be there before the client. From the console
 * `publisher.channel.mood = 'refuses'` changes what he does.
 */
import type { Edition } from '#framework/plat/editionNames';
import * as brel from './fakeBrelHosts.ts';
import { FakeCaddo } from './fakeCaddo.ts';
import { FakeChannel } from './fakeChannel.ts';
import { FakeMiniHost, FakeOmgame } from './fakeMiniHosts.ts';
import { FakeShellHost, settle } from './fakeShellHost.ts';
import { FakeStoreShell, hasStore } from './fakeStoreShell.ts';
import { FakeTralla } from './fakeTralla.ts';

type Host = (channel: FakeChannel) => object;

/** What publishers without a shell leave on the page: before the game, or with their script. */
const HOSTS: Partial<Record<Edition, Host>> = {
  BrelH5: brel.page,
  BrelH5UWP: brel.application,
  qqGame: (channel) => ({ qq: new FakeMiniHost(channel) }),
  ombret: (channel) => ({ wx: new FakeMiniHost(channel), Omgame: new FakeOmgame(channel) }),
};
const SCRIPTS: Partial<Record<Edition, Host>> = {
  BrelWeb: (channel) => ({ GameSdkCoreEn: new brel.FakeBrelScript(channel) }),
  caddoH5: (channel) => ({ CaddoGameSDK: new FakeCaddo(channel) }),
  trallaH5: (channel) => ({ TrallaH5Sdk: new FakeTralla(channel) }),
};

const { sdk, plat, user = 'guest', late } = Object.fromEntries(new URLSearchParams(location.search));
const edition = sdk as Edition;
const channel = new FakeChannel(user, hasStore(edition) ? undefined : settle, edition);
const bring = (host?: Host) => Object.assign(globalThis, host?.(channel));
const makeShell = () => (hasStore(edition) ? new FakeStoreShell(channel, edition) : new FakeShellHost(channel));
/** With `late=1` the script leaves nothing the first time. */
let isLate = late === '1';
const page = {
  channel,
  /** what the page's file `publisher/sdk.js` calls */
  script() {
    if (!isLate) bring(SCRIPTS[edition]);
    isLate = false;
  },
};
if (sdk) Object.assign(globalThis, { publisher: plat ? makeShell() : page });
bring(HOSTS[edition]);
