import { noop } from '#framework/helpers/shared';
import { sendToNative, setNativeListener } from '#framework/plat/native';
import { platform } from '#framework/platform';
import type { Message, PayDone, Token, TokenDone } from '../adapter.ts';
import { KexCode } from '../codes.ts';
import { facade } from '../kexPlatform.ts';
import { showLoginControls } from './loginControls.ts';
import { PROFILE, roleData } from './roleData.ts';
import { type PayMessage, ShellPlatform } from './shellPlatform.ts';

declare module '#framework/plat/editionSettings' {
  interface EditionSettings {
    /** where a friend finds the game */
    shareLink?: string;
    /** the publisher's page among his players */
    socialLink?: string;
  }
}

export const INVITATION = 'I found a very interesting game, come and play with me!';

/** The account service knows nothing to pay with this receipt: it has been credited already. */
const BILL_INVALID = 246;

const isIOS = (): boolean => platform.platName === 'ios';

/**
 * An edition that sells through the device's own store. The account service checks each receipt; only then may the shell
 * finish the purchase. What is not finished comes again after the next login.
 */
export abstract class StorePlatform extends ShellPlatform {
  constructor() {
    super();
    setNativeListener('sdkPay', (purchase) => this.doPay(purchase, noop));
  }

  init(args: Message | undefined, share: unknown, done: (code: number, answer: Message) => unknown): void {
    sendToNative('sdkInitArgs', { args, share }, (answer) => done(answer.code, answer));
  }

  /** The shell shows its own panel for it. */
  override login(done: TokenDone): void {
    showLoginControls(false);
    super.login((code, token) => {
      showLoginControls(true);
      done(code, token);
    });
  }

  protected override onToken(token: Token, done: TokenDone): void {
    done(KexCode.OK, { ...token, payType: isIOS() ? 'ios' : 'google' });
  }

  override onLogin(): void {
    sendToNative('sdkPayPre');
  }

  override pay(reply: Message, _price: unknown, done: PayDone): void {
    sendToNative('sdkPay', this.payMessage(reply), (purchase) => this.doPay(purchase, done));
  }

  protected payMessage({ args = {} }: Message): PayMessage {
    const { id: orderId, cost: money, itemName: productName, pid: productId, itemDesc: productDesc } = args;
    return { roleData: roleData(PROFILE), payData: { orderId, money, productName, productId, productDesc } };
  }

  /** `purchase`: what the store has answered, or gives again because nobody has finished it. */
  doPay(purchase: Message, done: PayDone): void {
    if (purchase.code !== KexCode.OK) {
      done(purchase);
      return;
    }
    const { action, receipt, transaction_id, signature, orderId: billno } = purchase;
    const proof = isIOS() ? { receipt, transaction_id } : { purchase: purchase.purchase, signature };
    const { APP_ID: app_id, KEC_ID, SESSION: session, REQURL_BASE } = facade();
    const buyer = roleData(PROFILE);
    const body = { action, ...proof, billno, app_id, session };
    facade().post(`${REQURL_BASE}pay/${app_id}/${KEC_ID}`, body, (_, answer) => {
      if (answer.code === KexCode.OK || answer.code === BILL_INVALID) {
        sendToNative('sdkPayComplete', this.finished(purchase, buyer, answer));
      }
      done(answer);
    });
  }

  /** What the shell needs to finish a purchase. `_answer`: the account service's */
  protected finished(purchase: Message, buyer: Message, _answer: Message): Message {
    const { transaction_id, receipt, orderId, productId } = purchase;
    return isIOS() ? { transaction_id, receipt, orderId, roleData: buyer } : { productId };
  }
}
