/**
 * What the page of a publisher's portal calls when the player has logged in or paid there.
 *
 * @namespace global
 */
import { kex } from '../kex.ts';

export function BR_CallBack(account: unknown, userId: unknown, token: unknown): void {
  kex.invoke_inst('loginComplete', account, userId, token);
}

/** `text` is a JSON list whose first element tells what was bought. */
export function BR_PayBack(text: string): void {
  const [{ Count, Comment, Goods }] = JSON.parse(text);
  kex.invoke_inst('payComplete', Count, Comment, Goods.Name, Goods.Tag);
}

export function BrLoginResult(status: string, text: string): void {
  if (status !== 'success') return;
  const { account, userId, token } = JSON.parse(text);
  kex.invoke_inst('loginComplete', account, userId, token);
}

export function BrPaymentResult(status: string, text: string): void {
  if (status !== 'success') return;
  const { goodsNum, comment, coinUnit, goodsTag } = JSON.parse(text);
  kex.invoke_inst('payComplete', goodsNum, comment, coinUnit, goodsTag);
}
