/** @namespace kexSDK */
import { PlatName } from '#framework/plat/editionNames';
import { sendToNative } from '#framework/plat/native';
import { query } from '#framework/query';
import { OneSecond } from '#framework/time/serverTime';
import { logout } from '#player/logout';
import type { Message, Price, TokenDone } from '../adapter.ts';
import { KexCode } from '../codes.ts';
import { facade } from '../kexPlatform.ts';
import { orderData } from './orderData.ts';
import { PROFILE, roleData } from './roleData.ts';
import { type PayMessage, ShellPlatform } from './shellPlatform.ts';

/** Its shells of this version prove identities themselves. */
const VERSION_WITH_REAL_NAMES = '1.3';

/**
 * The flow of login and payment is set here; the iOS edition replaces single steps of it.
 */
export class KexPlatformTralla extends ShellPlatform {
  override name = PlatName.tralla;

  /**
   * `done` waits until `queryChannel` has answered. The fallback `test` is only kept in
   * `game_code`; the query gets what the token really holds.
   */
  protected override onToken(token: Message, done: TokenDone): void {
    this.game_code = token.game_code || 'test';
    const askChannel = () => facade().queryChannel(token.game_code, () => done(KexCode.OK, token));
    const onProven = ({ b, s }: Message) => {
      // Written into the same token object that `done` receives later.
      Object.assign(token, { b, s });
      askChannel();
    };
    // In this version the shell's answer about the identity has to come before the channel is
    // asked.
    if (query.version === VERSION_WITH_REAL_NAMES) sendToNative('sdkRealName', {}, onProven);
    else askChannel();
  }

  /**
   * A step of its own so that the iOS edition can convert the role without touching the order.
   */
  protected buyer(): Message {
    return roleData([...PROFILE, 'rexp']);
  }

  protected payMessage(reply: Message, price: Price): PayMessage {
    return { roleData: this.buyer(), payData: orderData(reply, price) };
  }
}

const GAME_CODE = 'ios';

/**
 * Undefined stays undefined, or the shell would read the word "undefined".
 */
const text = (value: unknown) => (value === undefined ? undefined : String(value));
/**
 * Milliseconds become whole seconds in text: 1700000000999 gives '1700000000'.
 */
const seconds = (time: unknown) => (time === undefined ? undefined : String(Math.floor(Number(time) / OneSecond)));

/** The shell of this one wants texts. */
const AS_TEXT: Record<string, (value: unknown) => unknown> = {
  level: text,
  vip: (value) => value || '0',
  createTime: seconds,
  levelTime: seconds,
  power: text,
  rexp: text,
};

/**
 * The table has the first word, then `others` names more fields to turn into text; the rest passes
 * unchanged.
 */
function inTexts(data: Message, others: string[]): Message {
  const write = (field: string) => AS_TEXT[field] ?? (others.includes(field) ? text : (value: unknown) => value);
  return Object.fromEntries(Object.entries(data).map(([field, value]) => [field, write(field)(value)]));
}

/** It bears the name of the other one. */
export class KexPlatformTrallaIOS extends KexPlatformTralla {
  override game_code = GAME_CODE;

  /**
   * The code is fixed, so one that is set from outside is ignored.
   */
  override set_game_code(): void {}

  /**
   * Neither the identity nor the channel is asked for here; the token is copied, with the fixed
   * code in it.
   */
  protected override onToken(token: Message, done: TokenDone): void {
    done(KexCode.OK, { ...token, game_code: GAME_CODE });
  }

  /** The channel stays logged in. */
  protected override onShellLogout(): void {
    logout();
  }

  protected override roleData(): Message {
    return inTexts(super.roleData(), ['zoneName']);
  }

  /**
   * Used by the inherited `payMessage`, whose `payData` stays as it is.
   */
  protected override buyer(): Message {
    return inTexts(super.buyer(), ['balance']);
  }
}
