/**
 * Editions inside a page or a Windows application of the publisher. It is asked by a function or a text, and answers
 * by the page's own functions (framework/plat/hostCalls.ts). It tells of successes only.
 *
 * @namespace kexSDK
 */
import { openUrl } from '#framework/plat/addresses';
import { type FeatureKey, PlatName } from '#framework/plat/editionNames';
import { editionSettings } from '#framework/plat/editionSettings';
import { fetchRemote } from '#framework/plat/remoteFiles';
import type { KexInterface, Message, PayDone, Price, Token, TokenDone } from '../adapter.ts';
import { KexCode } from '../codes.ts';
import { EditionPlatform } from './editionPlatform.ts';
import { held } from './roleData.ts';

declare module '#framework/plat/editionSettings' {
  interface EditionSettings {
    /** of the page, in the words of the edition's players */
    title?: string;
    /** an invitation into the players' chat */
    communityLink?: string;
    /** what the host page knows the game by */
    appKey?: string;
  }
}

/** An edition of this publisher in a browser. */
export abstract class BrelPage extends EditionPlatform {
  constructor() {
    super();
    const { title } = editionSettings();
    if (title) document.title = title;
  }

  protected override alwaysSecure(): boolean {
    return true;
  }
}

abstract class BrelHostPage extends BrelPage implements KexInterface {
  private _loginCallBack?: TokenDone;
  private _payCallBack?: PayDone;

  protected override features(): FeatureKey[] {
    return ['support_invite', 'support_notice'];
  }

  init(_args: unknown, _share: unknown, done: (code: number, answer: Message) => unknown): void {
    done(KexCode.OK, { code: KexCode.OK });
  }

  /** False outside the host. */
  protected abstract askLogin(): boolean;
  protected abstract askPay(order: Message): boolean | Promise<boolean>;

  login(done: TokenDone): void {
    this._loginCallBack = done;
    if (this.askLogin()) return;
    this._loginCallBack = undefined;
    done(KexCode.INIT_FAIL);
  }

  loginComplete(account: unknown, id: unknown, token: unknown): void {
    const done = this._loginCallBack;
    this._loginCallBack = undefined;
    done?.(KexCode.OK, this.tokenOf({ account, id, token }));
  }

  protected tokenOf(token: Token): Token {
    return token;
  }

  async pay(reply: Message, _price: Price, done: PayDone): Promise<void> {
    this._payCallBack = done;
    if (!(await this.askPay(reply))) done({ code: KexCode.FAIL });
  }

  /** It is kept: the host may tell of more than one purchase. */
  payComplete(): void {
    this._payCallBack?.({ code: KexCode.OK });
  }

  /** The host keeps its account, and the settings offer no way out. */
  logout(): void {}

  override open_suggest(): void {
    openPage(editionSettings().communityLink);
  }

  open_invite(): void {
    openPage(editionSettings().socialLink);
  }
}

/** Only those that the settings name. */
function openPage(url = ''): void {
  if (url.startsWith('https://')) openUrl(url);
}

interface HostPage {
  openBrLogin?(appKey: string | undefined, options: string): void;
  openBrStore?(appKey: string | undefined, order: string): void;
}

export class KexPlatFormBrelH5 extends BrelHostPage {
  override name = PlatName.BrelH5;
  readonly appKey = editionSettings().appKey;

  protected askLogin(): boolean {
    const { openBrLogin } = globalThis as HostPage;
    openBrLogin?.(this.appKey, JSON.stringify({}));
    return !!openBrLogin;
  }

  protected override tokenOf(token: Token): Token {
    return { ...token, appKey: this.appKey };
  }

  protected askPay({ orderid: comment, pid: goodsKey }: Message): boolean {
    const { openBrStore } = globalThis as HostPage;
    openBrStore?.(this.appKey, JSON.stringify({ comment, goodsKey, callback: '' }));
    return !!openBrStore;
  }
}

/** Above it the host offers more ways to pay than its own store. */
const STORE_LEVEL = 20;

export class KexPlatFormBrelH5UWP extends BrelHostPage {
  override name = PlatName.BrelH5UWP;

  /** False when there is no application around the page. */
  private notify(text: string): boolean {
    const host = globalThis.external as { notify?(text: string): void } | undefined;
    if (typeof host?.notify !== 'function') return false;
    host.notify(text);
    return true;
  }

  protected askLogin(): boolean {
    return this.notify('login');
  }

  protected async askPay({ orderid: Comment, pid: DigitalGoodsKey }: Message): Promise<boolean> {
    const { level } = await fetchRemote('config2.json').catch(() => ({ level: STORE_LEVEL }));
    const isAbove = typeof level === 'number' && Number(held('level', 0)) > level;
    return this.notify(JSON.stringify({ Comment, DigitalGoodsKey, OnlyMS: isAbove ? '0' : '1', CallbackId: '' }));
  }
}
