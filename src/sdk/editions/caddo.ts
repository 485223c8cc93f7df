/** @namespace kexSDK */
import { type FeatureKey, PlatName } from '#framework/plat/editionNames';
import { sendToNative } from '#framework/plat/native';
import { PayCurrencyDict } from '#ui/costs/prices';
import type { Message } from '../adapter.ts';
import { KexCode } from '../codes.ts';
import { EarlyLoginPlatform } from './earlyLogin.ts';
import { ROLE, roleData } from './roleData.ts';
import type { PayMessage } from './shellPlatform.ts';
import { KexPlatformTessikAnd } from './tessik.ts';

const ORDER = ['cpOrderNo', 'subject', 'count', 'amount', 'goodsId', 'pid', 'pidName'] as const;

type News = (news: { isShowRedDot?: unknown }) => unknown;

const askForNews = (done: News) => sendToNative('sdkNewSugguest', {}, ({ isShowRedDot }) => done({ isShowRedDot }));

/** Its customer service is in the shell. */
export class KexPlatformCaddo extends KexPlatformTessikAnd {
  override name = PlatName.caddo;
  protected override readonly orderFields = ORDER;

  override open_suggest(): void {
    sendToNative('sdkSugguest');
  }

  open_customer(): void {
    sendToNative('sdkOpenCustomer');
  }

  new_suggest(done: News): void {
    askForNews(done);
  }

  override product_info(done: (code: number, prices: Message) => unknown): void {
    sendToNative('productInfo', {}, ({ info }) => {
      Object.assign(PayCurrencyDict, info);
      done(KexCode.OK, info);
    });
  }
}

export class KexPlatformCaddoIOS extends EarlyLoginPlatform {
  override name = PlatName.caddoIOS;
  protected readonly orderFields = ORDER;

  protected override features(): FeatureKey[] {
    return [...super.features(), 'support_fb_share', 'support_assess'];
  }

  protected override roleData(): Message {
    return roleData(ROLE);
  }

  protected override payMessage(reply: Message): PayMessage {
    const order = super.payMessage(reply);
    return { ...order, roleData: { ...order.roleData, cid: reply.cid } };
  }

  override open_suggest(): void {
    sendToNative('sdkSugguest');
  }

  open_customer(): void {
    sendToNative('sdkNewSugguest');
  }

  new_suggest(done: News): void {
    askForNews(done);
  }

  fb_share(): void {
    sendToNative('sdkShare');
  }
}
