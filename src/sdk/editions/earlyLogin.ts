import { noop } from '#framework/helpers/shared';
import { sendToNative } from '#framework/plat/native';
import type { CodeDone, Message, TokenDone } from '../adapter.ts';
import { KexCode } from '../codes.ts';
import { openPanel } from '../openPanel.ts';
import { GuildMembership } from './milestones.ts';
import { BUYER, PROFILE, roleData } from './roleData.ts';
import { SharedLogin } from './sharedLogin.ts';
import { type PayMessage, ShellPlatform } from './shellPlatform.ts';

/** A shell whose login begins as soon as the SDK is there, and that hears more of the player than others. */
export abstract class EarlyLoginPlatform extends ShellPlatform {
  protected readonly sharedLogin = new SharedLogin((done) => super.login(done));
  private readonly guild = new GuildMembership();

  /** What the shell wants to know of an order, in this order. */
  protected abstract readonly orderFields: readonly string[];

  init(args: Message | undefined, _extra: unknown, done: CodeDone): void {
    this.startShell(args, (code) => {
      done(code);
      this.sharedLogin.isLogining = true; // `pre_login` comes next
      this.product_info(noop);
    });
  }

  pre_login(): void {
    this.sharedLogin.start();
  }

  override login(done: TokenDone): void {
    this.sharedLogin.join(done);
  }

  override logout(done: () => unknown): void {
    this.sharedLogin.forget();
    this.onRoleEvent('sdkExit');
    super.logout(done);
  }

  protected payMessage(reply: Message): PayMessage {
    const payData = Object.fromEntries(this.orderFields.map((field) => [field, reply[field]]));
    return { roleData: roleData(BUYER), payData };
  }

  protected override roleData(): Message {
    return roleData(PROFILE);
  }

  onRoleUpgrade(): void {
    this.onRoleEvent('sdkEventLevel');
  }

  on_corps_change(guildId: unknown): void {
    if (this.guild.joins(guildId)) this.onRoleEvent('sdkEventJoinGuid');
  }

  /** What the store's prices are. */
  product_info(done: (code: number, prices: Message) => unknown): void {
    done(KexCode.OK, {});
  }

  openUrl(args: { url?: string }): void {
    sendToNative('openUrl', args);
  }

  assessGame(): void {
    void openPanel('kexSDK.PanelAssess');
  }
}
