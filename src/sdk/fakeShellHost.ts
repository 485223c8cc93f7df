import { FakeShell } from '#framework/plat/fakeShell';
import type { FakeChannel } from './fakeChannel.ts';

type Message = Record<string, unknown>;

/** Tells the account service that a bill is paid. Editions know its number by different names, or only who buys what. */
export const settle = ({ orderId, cpOrderNo, account, productId }: Message) =>
  fetch(`${location.origin}/sdk/paid`, {
    method: 'POST',
    body: JSON.stringify({ billno: orderId ?? cpOrderNo, account, productId }),
  });

/** A publisher whose SDK is in the shell: it answers by itself. */
export class FakeShellHost extends FakeShell {
  constructor(readonly channel: FakeChannel) {
    super();
  }

  protected readonly answers: Record<string, (message: Message) => object | undefined | Promise<object | undefined>> = {
    sdkInfo: () => ({ code: 0 }),
    sdkInit: () => ({ code: 0, game_code: 'yanhai' }),
    sdkLogin: () => this.logIn(),
    sdkPay: ({ payData }) => this.channel.pay(payData as Message),
    sdkLogout: () => this.channel.logout(),
    sdkRealName: () => ({ b: 1, s: 1 }),
    shortCut: () => ({ code: 0 }),
    productInfo: () => ({ info: {} }),
    sdkNewSugguest: () => ({ isShowRedDot: false }),
  };

  /** Shells name an account in different ways. */
  private logIn(): object | undefined {
    const { account } = this.channel;
    const answer = this.channel.login();
    return answer && { userId: account, UN: account, ADID: 'device', ...answer };
  }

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
