/** The script of the Tralla publisher's web platform, for tests and for playing by hand. It keeps what it is told. */
import type { TrallaSdk } from './editions/trallaH5.ts';
import type { FakeChannel } from './fakeChannel.ts';

/**
 * Taken from the first parameter of `Init`, so it follows the SDK's type.
 */
type Done = Parameters<TrallaSdk['Init']>[0];

const SUCCESS = 1;
const REFUSED = 2;

/** All of it is offered, and nothing done yet. */
const OFFERS = { isShareGame: 1, isSwitchAccount: 1, isAttentionGame: 1, isSaveDesktop: 1, isDownloadClient: 1 };

export class FakeTralla implements TrallaSdk {
  readonly told: [method: string, message?: object][] = [];

  constructor(private readonly channel: FakeChannel) {}

  /**
   * Records the call even when the channel is silent, then answers by mood. There are just two
   * codes: a cancellation gives 2 like a refusal, and `data` comes along with either code.
   */
  private answer(method: string, done: Done, data?: object, message?: object): void {
    // Without a message the entry has one element, so a test can compare it with ['Login'].
    this.told.push(message ? [method, message] : [method]);
    const { mood } = this.channel;
    if (mood !== 'silent') done({ code: mood === 'willing' ? SUCCESS : REFUSED, data });
  }

  Init(done: Done): void {
    this.answer('Init', done, { game_code: 'yanhai', gcp_code: 'local' });
  }

  Login(done: Done): void {
    // The account is read at each login, so a change of `channel.account` counts from the next
    // one.
    this.answer('Login', done, { account: this.channel.account, ...OFFERS });
  }

  async Pay(order: { cp_order_id?: unknown }, done: Done): Promise<void> {
    // The channel comes first here, so 'Pay' is recorded only once the payment has been settled.
    // The bill's number is copied to `orderId`, where `settle` looks for it.
    await this.channel.pay({ ...order, orderId: order.cp_order_id });
    this.answer('Pay', done, undefined, order);
  }

  ShareGame(card: object, done: Done): void {
    this.answer('ShareGame', done, undefined, card);
  }

  RoleUpInfo(role: object, done: Done): void {
    this.answer('RoleUpInfo', done, undefined, role);
  }

  SwitchAccount(done: Done): void {
    this.answer('SwitchAccount', done);
  }

  RefreshGame(done: Done): void {
    this.answer('RefreshGame', done);
    // The reload follows in every mood, after `done` has had its chance to run.
    location.reload();
  }

  AttentionGame(done: Done): void {
    this.answer('AttentionGame', done);
  }

  SaveDesktop(done: Done): void {
    this.answer('SaveDesktop', done);
  }

  DownloadClient(done: Done): void {
    this.answer('DownloadClient', done);
  }
}
