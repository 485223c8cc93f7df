/**
 * Plays the publisher for a page that names an edition: in his native shell, `?sdk=ferroSdk&plat=android&user=midway`, or on
 * a page of his, `?sdk=caddoH5&user=midway`. It has to be there before the client. From the console
 * `publisher.channel.mood = 'refuses'` changes what he does.
 */
import type { Edition } from '#framework/plat/editionNames';
import { FakeCaddo } from './fakeCaddo.ts';
import { FakeChannel } from './fakeChannel.ts';
import { FakeShellHost, settle } from './fakeShellHost.ts';
import { FakeTralla } from './fakeTralla.ts';

type Host = (channel: FakeChannel) => object;

/** What publishers without a shell leave on the page: before the game, or with their script. */
const HOSTS: Partial<Record<Edition, Host>> = {};
const SCRIPTS: Partial<Record<Edition, Host>> = {
  caddoH5: (channel) => ({ CaddoGameSDK: new FakeCaddo(channel) }),
  trallaH5: (channel) => ({ TrallaH5Sdk: new FakeTralla(channel) }),
};

const { sdk, plat, user = 'guest' } = Object.fromEntries(new URLSearchParams(location.search));
const edition = sdk as Edition;
const channel = new FakeChannel(user, settle);
const bring = (host?: Host) => Object.assign(globalThis, host?.(channel));
/** `script`: what the page's file `publisher/sdk.js` calls */
const page = { channel, script: () => bring(SCRIPTS[edition]) };
if (sdk) Object.assign(globalThis, { publisher: plat ? new FakeShellHost(channel) : page });
bring(HOSTS[edition]);
