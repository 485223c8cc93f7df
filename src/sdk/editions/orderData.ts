import type { Message, Price } from '../adapter.ts';

/** What several shells want to know of an order. */
export function orderData(reply: Message, { amount, pay }: Price): Message {
  const { extra: orderId, money, pname: productName, pid: productId, pdes: productDesc } = reply;
  return { orderId, money, productName, productId, productDesc, amount, pay };
}
