/**
 * Plays the publisher for a page that names an edition: in his native shell, `?sdk=ferroSdk&plat=android&user=midway`, or on
 * a page of his, `?sdk=caddoH5&user=midway`. It has to be there before the client. From the console
 * `publisher.channel.mood = 'refuses'` changes what he does.
 */
import type { Edition } from '#framework/plat/editionNames';
import { FakeShell } from '#framework/plat/fakeShell';
import { FakeChannel } from './fakeChannel.ts';

type Message = Record<string, unknown>;

/** Editions know the number of a bill by different names. */
const settle = ({ orderId, cpOrderNo }: Message) =>
  fetch('/sdk/paid', { method: 'POST', body: JSON.stringify({ billno: orderId ?? cpOrderNo }) });

class Publisher extends FakeShell {
  constructor(readonly channel: FakeChannel) {
    super();
  }

  private readonly answers: Record<string, (message: Message) => object | undefined | Promise<object | undefined>> = {
    sdkInfo: () => ({ code: 0 }),
    sdkInit: () => ({ code: 0, game_code: 'yanhai' }),
    sdkLogin: () => this.channel.login(),
    sdkPay: ({ payData }) => this.channel.pay(payData as Message),
    sdkLogout: () => this.channel.logout(),
    sdkRealName: () => ({ b: 1, s: 1 }),
    shortCut: () => ({ code: 0 }),
  };

  override call(name: string, text: string): void {
    super.call(name, text);
    const message: Message = JSON.parse(text);
    void Promise.resolve(this.answers[name]?.(message)).then((answer) => {
      if (answer) this.tell(name, { ...answer, __id: message.__id });
    });
  }

  /** The player chooses another account in the shell. */
  leaveFor(account: string): void {
    this.channel.account = account;
    this.tell('sdkLogout', { code: 0 });
  }
}

type Host = (channel: FakeChannel) => object;

/** What publishers without a shell leave on the page: before the game, or with their script. */
const HOSTS: Partial<Record<Edition, Host>> = {};
const SCRIPTS: Partial<Record<Edition, Host>> = {};

const { sdk, plat, user = 'guest' } = Object.fromEntries(new URLSearchParams(location.search));
const edition = sdk as Edition;
const channel = new FakeChannel(user, settle);
const bring = (host?: Host) => Object.assign(globalThis, host?.(channel));
/** `script`: what the page's file `publisher/sdk.js` calls */
const page = { channel, script: () => bring(SCRIPTS[edition]) };
if (sdk) Object.assign(globalThis, { publisher: plat ? new Publisher(channel) : page });
bring(HOSTS[edition]);
