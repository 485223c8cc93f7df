/** The script of the Caddo publisher, for tests and for playing by hand. It keeps what it is told. */
import { noop } from '#framework/helpers/shared';
import type { CaddoSdk } from './editions/caddoH5.ts';
import type { Callbacks } from './editions/caddoReports.ts';
import type { FakeChannel } from './fakeChannel.ts';

type Answer = { code?: number } | undefined;

const CANCELLED = 101;

function tell({ onSuccess, onCanel, onError }: Callbacks, answer: Answer, result?: unknown): void {
  // A silent channel gives no answer, and then none of the three callbacks runs.
  if (!answer) return;
  // A missing code counts as success, like 0. Of the others, 101 goes to `onCanel` and the rest,
  // such as -1, to `onError`.
  if (!answer.code) onSuccess(result);
  else if (answer.code === CANCELLED) onCanel();
  else onError();
}

export class FakeCaddo {
  readonly told: [method: string, ...args: unknown[]][] = [];

  constructor(private readonly channel: FakeChannel) {}

  private readonly answers: Partial<CaddoSdk> = {
    login: (callbacks) => tell(callbacks, this.channel.login(), this.channel.account),
    payInApp: async (...args) => {
      // Arguments go by position: the callbacks come last and the bill's number is at index 13, so
      // a change in the order of `payInApp` has to be followed here.
      const callbacks = args.at(-1) as Callbacks;
      tell(callbacks, await this.channel.pay({ orderId: args[13] }));
    },
  };

  getInstance(): CaddoSdk {
    const call =
      (method: keyof CaddoSdk) =>
      (...args: unknown[]) => {
        // Objects, such as the callbacks, are left out of the record, so tests can compare plain
        // values. For `init` they are kept.
        this.told.push([method, ...args.filter((arg) => typeof arg !== 'object' || method === 'init')]);
        return (this.answers[method] ?? noop)(...(args as never));
      };
    // Whatever property is read gives a function that records its call, so methods without an
    // entry in `answers` need no stub.
    return new Proxy({} as CaddoSdk, { get: (_, method) => call(method as keyof CaddoSdk) });
  }
}
