/** What a publisher has around the game in a browser: a page, an application, a script that leaves its object. */
import type { FakeChannel } from './fakeChannel.ts';

/** The functions by which the game is answered. */
interface GamePage {
  BrLoginResult(status: string, text: string): void;
  BrPaymentResult(status: string, text: string): void;
}

type Answer = (text: string) => unknown;
type Reply = { code?: number };

const SUCCESS = 'success';
/**
 * The global object is read at each call, so the functions may be put there after this module has
 * loaded.
 */
const gamePage = () => globalThis as unknown as GamePage;

/** He tells of successes only. */
function logIn(channel: FakeChannel): void {
  // A silent channel gives undefined. The empty object then leaves `code` undefined, which is not
  // 0, so the page hears nothing, just as after -1 or 101.
  const { code }: Reply = channel.login() ?? {};
  const { account } = channel;
  if (code === 0) gamePage().BrLoginResult(SUCCESS, JSON.stringify({ account, userId: account, token: 'token' }));
}

async function sell(channel: FakeChannel, orderId: string): Promise<void> {
  // A willing channel settles the bill before it answers, so the page hears of a payment after the
  // account service does.
  const { code }: Reply = (await channel.pay({ orderId })) ?? {};
  if (code === 0) gamePage().BrPaymentResult(SUCCESS, JSON.stringify({ goodsNum: 1, comment: orderId }));
}

export const page = (channel: FakeChannel) => ({
  openBrLogin: () => logIn(channel),
  // The order is JSON text, and its `comment` is the bill's number. The same number goes back to
  // the page as `comment`.
  openBrStore: (_appKey: string, order: string) => sell(channel, JSON.parse(order).comment),
});

/**
 * One function takes both requests: exactly 'login' logs in, and any other text is parsed as an
 * order. The bill's number is under `Comment` here, with a capital letter.
 */
export const application = (channel: FakeChannel) => ({
  external: { notify: (text: string) => (text === 'login' ? logIn(channel) : sell(channel, JSON.parse(text).Comment)) },
});

/** It keeps what it is told. */
export class FakeBrelScript {
  readonly told: [method: string, message?: unknown][] = [];

  constructor(private readonly channel: FakeChannel) {}

  init(settings: object, done: Answer): void {
    this.told.push(['init', settings]);
    done('ready');
  }

  login(text: string, done: Answer): void {
    this.told.push(['login', text]);
    const { code, token }: Reply & { token?: object } = this.channel.login() ?? {};
    // Refusals are passed on too: 101 becomes {"errCode":101}, since JSON leaves out the undefined
    // token. Silence leaves `done` uncalled.
    if (code !== undefined) done(JSON.stringify({ errCode: code, data: token }));
  }

  /**
   * No callback is taken, so the channel's answer is dropped; the game can learn of the payment
   * only by another way, such as the channel's `settle`.
   */
  pay(order: { extra: string }): void {
    this.told.push(['pay', order]);
    void this.channel.pay({ orderId: order.extra });
  }

  logout(done: Answer): void {
    this.told.push(['logout']);
    done(JSON.stringify({ errCode: 0 }));
  }
}
