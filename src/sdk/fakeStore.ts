/**
 * The store of a device, for tests and for playing by hand. It outlives the page, and gives the receipt of a purchase again
 * and again until somebody has finished that.
 */
type Message = Record<string, unknown>;

const PLACE = 'fake-store';

/** The oldest ones are forgotten. */
const MOST = 20;

/** The store's signature: the account service knows by it that a bill is paid. */
export const sealOf = (billNo: unknown): string => `paid: ${billNo}`;

export class FakeStore {
  get purchases(): Message[] {
    return JSON.parse(localStorage.getItem(PLACE) ?? '[]');
  }
  set purchases(purchases: Message[]) {
    localStorage.setItem(PLACE, JSON.stringify(purchases.slice(-MOST)));
  }

  /** Both kinds of devices find here what theirs has. */
  sell({ orderId, productId }: Message): Message {
    const seal = sealOf(orderId);
    const proof = { receipt: seal, transaction_id: orderId, purchase: orderId, signature: seal };
    const purchase = { action: 'buy', orderId, productId, ...proof };
    this.purchases = [...this.purchases, purchase];
    return purchase;
  }

  finish({ transaction_id, productId }: Message): void {
    this.purchases = this.purchases.filter((purchase) =>
      transaction_id ? purchase.transaction_id !== transaction_id : purchase.productId !== productId,
    );
  }
}
