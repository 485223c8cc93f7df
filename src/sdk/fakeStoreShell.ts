/*
 * Adds a device's store to the shell host, for the editions whose purchases are proven by
 * receipts. The constructor replaces some of the inherited answers, so requests still arrive
 * through `call` of the parent class. A sale goes to the channel first and enters the store only
 * when that is willing. From then on its receipt is offered again until a `sdkPayComplete`
 * finishes it, even after the page is reloaded.
 */
import type { Edition } from '#framework/plat/editionNames';
import type { FakeChannel } from './fakeChannel.ts';
import { FakeShellHost } from './fakeShellHost.ts';
import { FakeStore } from './fakeStore.ts';

type Message = Record<string, unknown>;

const STORE_EDITIONS: readonly Edition[] = ['Brel', 'koreaAnd', 'koreaAndTest', 'koreaIOS', 'mirow', 'mirowIOS'];
/** The player has to say first with which kind of account he logs in. */
const CHOICE_EDITIONS: readonly Edition[] = ['koreaAnd', 'koreaAndTest', 'koreaIOS', 'mirow'];

export const hasStore = (edition: Edition): boolean => STORE_EDITIONS.includes(edition);

/** A shell on a device whose store takes the money, and whose receipts prove it. It also shows adverts. */
export class FakeStoreShell extends FakeShellHost {
  readonly store = new FakeStore();

  constructor(channel: FakeChannel, edition: Edition) {
    super(channel);
    const receipts = () => ({ code: 0, receipts: this.store.purchases });
    // The advert's end is told under `sdkLoadWatchAdv`, with the id of the request. While the
    // channel is silent the message holds the id alone, without a code.
    const advert = ({ id }: Message) => this.tell('sdkLoadWatchAdv', { ...channel.show(), aduitID: id });
    // The parent's login has to be taken out before the assignment below replaces it; otherwise
    // the new one would call itself without end.
    const { sdkLogin } = this.answers;
    const needsChoice = CHOICE_EDITIONS.includes(edition);
    Object.assign(this.answers, {
      sdkInitArgs: () => ({ code: 0 }),
      // Without a `type` these editions get -1, and the channel is not asked at all.
      sdkLogin: (message: Message) => (needsChoice && !message.type ? { code: -1 } : sdkLogin(message)),
      sdkPay: ({ payData }: Message) => this.sell(payData as Message),
      sdkPayPre: () => this.offerAgain(),
      sdkPayComplete: (purchase: Message) => this.store.finish(purchase),
      sdkCheckPay: receipts,
      sdkPayCheck: receipts,
      sdkLoadWatchAdv: advert,
      sdkWatchAdv: () => channel.show(),
    });
  }

  private async sell(order: Message): Promise<object | undefined> {
    const answer = await this.channel.pay(order);
    // A refused, cancelled or silent payment leaves no receipt in the store.
    if (this.channel.mood !== 'willing') return answer;
    const purchase = this.store.sell(order);
    return { ...answer, ...purchase, receipts: [purchase] };
  }

  /** What nobody has finished. */
  private offerAgain(): void {
    // These messages carry no `__id`, since they answer no single request.
    for (const purchase of this.store.purchases) this.tell('sdkPay', { code: 0, ...purchase });
  }
}
