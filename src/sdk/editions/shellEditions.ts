/**
 * The editions that differ from the plain shell edition by little.
 *
 * @namespace kexSDK
 */
import { PlatName } from '#framework/plat/editionNames';
import type { CodeDone, Message } from '../adapter.ts';
import { BUYER, roleData } from './roleData.ts';
import { type PayMessage, ShellPlatform } from './shellPlatform.ts';

/**
 * `name` is typed as a plain string so that the subclasses below can put their own edition name in
 * its place.
 */
export class KexPlatformFerroSDK extends ShellPlatform {
  override name: string = PlatName.ferroSdk;

  /**
   * `startShell` reports OK whatever the shell answers, so `done` never hears of a failure from
   * here.
   */
  init(args: Message | undefined, _extra: unknown, done: CodeDone): void {
    this.startShell(args, done);
  }

  /**
   * The price given to `pay` is not used; amount and count come from the account service's reply.
   */
  protected payMessage({ cpOrderNo, subject, count, amount, goodsId }: Message): PayMessage {
    return { roleData: roleData(BUYER), payData: { cpOrderNo, subject, count, amount, goodsId } };
  }
}

export class KexPlatformFerroSDKIOS extends KexPlatformFerroSDK {
  override name = PlatName.ferroSdkIOS;
}

export class KexPlatformDorvan extends KexPlatformFerroSDK {
  override name: string = PlatName.dorvan;

  /**
   * The role report is sent before the logout message, so `roleData()` is read while the logout
   * has not yet been asked for.
   */
  override logout(done: () => unknown): void {
    this.onRoleEvent('sdkExit');
    super.logout(done);
  }
}

export class KexPlatformDorvanIOS extends KexPlatformDorvan {
  override name = PlatName.dorvanIOS;
}

export class KexPlatformYueNan extends ShellPlatform {
  override name: string = PlatName.yuenan;

  init(args: Message | undefined, _extra: unknown, done: CodeDone): void {
    this.startShell(args, done);
  }

  /**
   * Unlike the Ferro order this one carries no amount or count, only ids and the subject.
   */
  protected payMessage({ orderId, cpOrderNo, goodsId, itemId, subject }: Message): PayMessage {
    const buyer = roleData(['armyName', 'zoneId', 'name', 'userId']);
    return { roleData: buyer, payData: { orderId, cpOrderNo, goodsId, itemId, subject } };
  }

  /**
   * As in Dorvan, the exit report has to go ahead of the logout message.
   */
  override logout(done: () => unknown): void {
    this.onRoleEvent('sdkExit');
    super.logout(done);
  }
}

export class KexPlatformYueNanIOS extends KexPlatformYueNan {
  override name = PlatName.yuenanIOS;
}
