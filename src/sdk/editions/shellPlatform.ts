import { config } from '#framework/config';
import type { FeatureKey } from '#framework/plat/editionNames';
import { editionSettings, hostWithPort } from '#framework/plat/editionSettings';
import { useHttps } from '#framework/plat/environment';
import { sendToNative, setNativeListener } from '#framework/plat/native';
import { leaveAccount } from '#player/settings/account';
import type { CodeDone, KexInterface, Message, PayDone, Price, TokenDone } from '../adapter.ts';
import { KexCode } from '../codes.ts';
import { facade, KexPlatform } from '../kexPlatform.ts';
import { openPanel } from '../openPanel.ts';
import { type RoleField, roleData } from './roleData.ts';

const ROLE: readonly RoleField[] = [
  ...(['balance', 'armyName', 'ID', 'level', 'zoneId', 'zoneName', 'name', 'vip', 'createTime'] as const),
  ...(['levelTime', 'armyId', 'power', 'rexp'] as const),
];

/** What a shell needs to take money: of the role, and of the order that the account service has opened. */
export interface PayMessage {
  roleData: Message;
  payData: Message;
}

/** An edition whose SDK lives in the native shell: each step is a message to it, and its answer. */
export abstract class ShellPlatform extends KexPlatform implements KexInterface {
  /** over https, and over http */
  PORT: readonly [number, number] = [8007, 8010];
  PORT2: readonly [number, number] = [8009, 8006];
  HOST: string;
  HOST2: string;
  game_code?: string;

  constructor() {
    super();
    const { host, reportHost } = editionSettings();
    const which = this.alwaysSecure() || useHttps() ? 0 : 1;
    this.HOST = hostWithPort(host, this.PORT[which]);
    this.HOST2 = hostWithPort(reportHost, this.PORT2[which]);
    this.offer(...this.features());
    setNativeListener('sdkLogout', ({ code }) => {
      if (code === KexCode.OK) this.onShellLogout();
    });
  }

  protected features(): FeatureKey[] {
    return ['support_set_clipboard', 'support_active_logout', 'support_notice', 'need_IDCard'];
  }

  /** The ports are those of https, whatever the page came over. */
  protected alwaysSecure(): boolean {
    return false;
  }

  /** The player has logged out in the shell. */
  protected onShellLogout(): void {
    leaveAccount();
  }

  is_aduit(): boolean {
    return facade().aduitVersion === config.version;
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

  check_resume_login(_token: object, answer: (mayResume: boolean) => unknown): void {
    answer(false);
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

  open_suggest(): void {
    void openPanel('setting.PanelSuggest');
  }

  get_game_code(): string | undefined {
    return this.game_code;
  }

  set_game_code({ game_code }: Message): void {
    this.game_code = game_code;
  }

  markEvent(_name: string): void {}
}
