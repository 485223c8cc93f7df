/** @namespace kexSDK */
import { type FeatureKey, PlatName } from '#framework/plat/editionNames';
import type { Message } from '../adapter.ts';
import { roleData } from './roleData.ts';
import { type PayMessage, ShellPlatform } from './shellPlatform.ts';

/** It has no game code, and asks nobody for his identity. */
export class KexPlatformRuvo extends ShellPlatform {
  override name: string = PlatName.ruvo;

  protected override alwaysSecure(): boolean {
    return true;
  }

  protected override features(): FeatureKey[] {
    return ['support_set_clipboard', 'support_notice'];
  }

  /**
   * Overrides the base class so that a code sent to this edition is ignored.
   */
  override set_game_code(): void {}

  protected payMessage(reply: Message): PayMessage {
    // Renames the reply's fields to those that this shell reads: guid becomes ID, id becomes
    // orderId, cost becomes money and gamesign becomes sign. The role travels beside the order,
    // not within it.
    const { guid: ID, id: orderId, cost: money, itemName: productName, game_area, gamesign: sign } = reply;
    const buyer = roleData(['level', 'userId', 'name', 'zoneName']);
    return { roleData: buyer, payData: { ID, orderId, money, productName, game_area, sign } };
  }

  protected override roleData(): Message {
    const role = super.roleData();
    delete role.rexp;
    // The text '0' is the fallback that roleData gives for a player without a guild. This shell is
    // told null instead, and a real id stays as it is.
    if (role.armyId === '0') role.armyId = null;
    return role;
  }
}

export class KexPlatformRuvoIOS extends KexPlatformRuvo {
  override name = PlatName.ruvoIOS;
}
