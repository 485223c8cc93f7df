import type { FeatureKey } from '#framework/plat/editionNames';
import { sendToNative, setNativeListener } from '#framework/plat/native';
import { leaveAccount } from '#player/logout';
import type { CodeDone, KexInterface, Message, PayDone, Price, TokenDone } from '../adapter.ts';
import { KexCode } from '../codes.ts';
import { EditionPlatform } from './editionPlatform.ts';
import { ROLE, roleData } from './roleData.ts';

/** What a shell needs to take money: of the role, and of the order that the account service has opened. */
export interface PayMessage {
  roleData: Message;
  payData: Message;
}

/** What the publisher's advertisers hear of, by the game's own names: pairs of both. */
export const eventTable = (names: [key: string, name: string][]): Record<string, { adjust: string }> =>
  Object.fromEntries(names.map(([key, adjust]) => [key, { adjust }]));

/** An edition whose SDK lives in the native shell: each step is a message to it, and its answer. */
export abstract class ShellPlatform extends EditionPlatform implements KexInterface {
  game_code?: string;
  readonly eventDict = eventTable([]);

  constructor() {
    super();
    setNativeListener('sdkLogout', ({ code }) => {
      if (code === KexCode.OK) this.onShellLogout();
    });
  }

  protected features(): FeatureKey[] {
    return ['support_set_clipboard', 'support_active_logout', 'support_notice', 'need_IDCard'];
  }

  /** The player has logged out in the shell. */
  protected onShellLogout(): void {
    leaveAccount();
  }

  /** For editions whose shell wants the service's settings. Whatever it answers, the login goes on. */
  protected startShell(args: Message | undefined, done: CodeDone): void {
    sendToNative('sdkInit', args?.public, () => done(KexCode.OK));
  }

  login(done: TokenDone): void {
    sendToNative('sdkLogin', {}, ({ code, token }) => {
      if (code === KexCode.OK) this.onToken(token, done);
      else done(code || KexCode.LOGIN_ERROR);
    });
  }

  protected onToken(token: Message, done: TokenDone): void {
    done(KexCode.OK, token);
  }

  pay(reply: Message, price: Price, done: PayDone): void {
    sendToNative('sdkPay', this.payMessage(reply, price), done);
  }

  protected abstract payMessage(reply: Message, price: Price): PayMessage;

  protected roleData(): Message {
    return roleData(ROLE);
  }

  protected onRoleEvent(event: string): void {
    sendToNative('sdkUpload', { roleData: this.roleData(), event, type: event });
  }

  onLogin(): void {
    this.onRoleEvent('sdkLogin');
  }

  onRegister(): void {
    this.onRoleEvent('sdkRegister');
  }

  logout(done: () => unknown): void {
    sendToNative('sdkLogout', {}, () => done());
  }

  set_clipboard(text: string, done: CodeDone): void {
    sendToNative('shortCut', { text }, ({ code }) => done(code));
  }

  share(): void {
    sendToNative('sdkShare');
  }

  get_game_code(): string | undefined {
    return this.game_code;
  }

  set_game_code({ game_code }: Message): void {
    this.game_code = game_code;
  }

  override markEvent(key: string): void {
    const event = this.eventDict[key];
    if (event) sendToNative('sdkMarkEvent', event);
  }
}
