import { CallbackList } from '#framework/actions/callbackList';

type Call<T> = (this: T) => unknown;

/** Who wants to know that an animation has ended: some each time, others only the next time. */
export class EndCalls {
  private each = new CallbackList();
  private next = new CallbackList();

  by<T>(call: Call<T>, self?: T): void {
    this.each.push(call, self);
  }

  /** A call that is added while those for this time run is dropped with them, unless `clear` came before. */
  once<T>(call: Call<T>, self?: T): void {
    this.next.push(call, self);
  }

  invoke(): void {
    const { each, next } = this;
    each.invoke(false);
    next.invoke();
  }

  clear(): void {
    this.each.clear();
    this.next.clear();
    this.each = new CallbackList();
    this.next = new CallbackList();
  }
}
