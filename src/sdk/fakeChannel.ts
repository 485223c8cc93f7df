/**
 * A publisher for tests and for playing by hand: it logs an account in, takes money, refuses, cancels or stays silent.
 * Which wire leads to it is its caller's business.
 */
export type Mood = 'willing' | 'refuses' | 'cancels' | 'silent';

type Order = Record<string, unknown>;

const CANCELLED = 101;
const REFUSED = -1;

export class FakeChannel {
  mood: Mood = 'willing';
  /** the orders that it was asked to take money for */
  readonly orders: Order[] = [];

  constructor(
    public account: string,
    /** tells the account service that a bill is paid, as a publisher does */
    private readonly settle: (order: Order) => unknown = () => undefined,
    /** the game server's answers differ a little between them */
    private readonly edition?: string,
  ) {}

  /** Nothing while it is silent. */
  login(): object | undefined {
    return this.answer(() => ({ token: { account: this.account, edition: this.edition } }));
  }

  async pay(order: Order): Promise<object | undefined> {
    this.orders.push(order);
    if (this.mood === 'willing') await this.settle(order);
    return this.answer(() => ({}));
  }

  /** An advert, to its end. */
  show(): object | undefined {
    return this.answer(() => ({}));
  }

  logout(): object | undefined {
    return { code: 0 };
  }

  private answer(success: () => object): object | undefined {
    if (this.mood === 'silent') return undefined;
    if (this.mood === 'willing') return { code: 0, ...success() };
    return { code: this.mood === 'cancels' ? CANCELLED : REFUSED };
  }
}
