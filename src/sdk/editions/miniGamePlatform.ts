/*
 * Lets the game run as a mini game inside a host app that it finds as a global object. The
 * constructor reads the screen once, sets the notch flag in the query and starts listening for
 * updates. Later calls turn the game's requests into calls on the host and its callbacks into
 * codes for done. Role events go through onRoleEvent, which each edition fills in for itself.
 * Sharing draws on shareList, which starts out unset, so an edition has to load it before onShare
 * or share can do anything.
 */
import { log } from '#framework/log';
import { sendToNative } from '#framework/plat/native';
import { query } from '#framework/query';
import type { CodeDone, Message } from '../adapter.ts';
import { callbackCode } from '../callbackCode.ts';
import { KexCode } from '../codes.ts';
import { EditionPlatform } from './editionPlatform.ts';

/**
 * The callbacks by which the host answers. All are optional, so a caller names just the outcomes
 * it cares about, and an outcome without a callback passes unheard.
 */
interface Answers<A = object> {
  success?(answer: A): void;
  fail?(): void;
  complete?(): void;
}

export interface SharedText {
  title: string;
  imageUrl: string;
  query?: string;
}

/** What the adapters call on their host. */
export interface GameHost {
  getSystemInfoSync(): { model?: string; windowWidth: number; windowHeight: number };
  getLaunchOptionsSync(): object;
  getUpdateManager(): {
    onCheckForUpdate(call: (result: { hasUpdate: boolean }) => void): void;
    onUpdateReady(call: () => void): void;
    applyUpdate(): void;
  };
  showModal(question: { title: string; content: string } & Answers<{ confirm: boolean }>): void;
  login(answers: Answers<{ code?: string }>): void;
  requestMidasPayment(order: { prepayId: unknown; starCurrency: unknown; setEnv: number }): void;
  showShareMenu(options: { withShareTicket: boolean }): void;
  onShareAppMessage(provider: () => SharedText): void;
  shareAppMessage(message: SharedText & { shareAppType: string } & Answers): void;
  getSetting(answers: Answers<{ authSetting: Record<string, boolean> }>): void;
  authorize(wish: { scope: string } & Answers): void;
  addRecentColorSign(answers: Answers): void;
  saveAppToDesktop(answers: Answers): void;
  setUserCloudStorage(data: { KVDataList: { key: string; value: string }[] }): void;
  setClipboardData(text: { data: string } & Answers): void;
}

/** Phones whose screen has a notch. */
const NOTCHED = [
  ...['iPhone X', 'iPhone x', 'vivo X21A', 'ASUS Zenfone 5', 'Ulefone T2 Pro', 'Leagoo S9', 'HUAWEI P20', 'DooGee V'],
  ...['OPPO R15', 'LG G7', 'SAMSUNG S9', 'COR-AL00', 'vivo Y83A', 'LLD-AL20', 'vivo Z1', 'PACM00', 'PAAM00'],
];
/** Others are known by their shape. */
const NOTCHED_HEIGHT = 800;
/**
 * Height divided by width, and it has to be exceeded: 400 x 780 gives 1.95 and has no notch, 300 x
 * 610 gives 2.03 and has one.
 */
const NOTCHED_RATIO = 2;

/**
 * The cast hides that the global may be absent. An edition checks the result with isGameHost in
 * its hasHost before it relies on it.
 */
export const hostNamed = (name: 'qq' | 'wx') => (globalThis as { qq?: GameHost; wx?: GameHost })[name] as GameHost;

/** Other pages in the same program have such an object too, without what a game needs. */
export const isGameHost = (host: Partial<GameHost> | undefined): boolean =>
  [host?.getSystemInfoSync, host?.getUpdateManager].every((call) => typeof call === 'function');

/** A mini game: its host is the channel, and the player has an account there already. */
export abstract class MiniGamePlatform extends EditionPlatform {
  readonly fringeScreenModels = NOTCHED;
  readonly systemInfo: ReturnType<GameHost['getSystemInfoSync']>;
  shareList?: Record<string, SharedText | undefined>;
  game_code?: string;

  /**
   * The order matters: host and fringeScreenModels are in place once super() has returned, and
   * systemInfo has to be set before hasScreenFringe reads it. Fields of a subclass, such as its
   * name, are not there yet while this runs.
   */
  constructor(protected readonly host: GameHost) {
    super();
    this.systemInfo = host.getSystemInfoSync();
    query.isIphoneX = this.hasScreenFringe() ? '1' : '';
    this.checkVersion();
  }

  /**
   * Gets the names sdkLogin and sdkRegister from the methods below. An edition may pass names of
   * its own as well.
   */
  protected abstract onRoleEvent(event: string): void;

  /**
   * One sign is enough: a known model name anywhere in the reported one, a height of 800 or more,
   * or a long shape. So "phone vivo X21A" counts even at 300 x 500. A missing model becomes an
   * empty text, which contains none of the names, and the shape decides.
   */
  hasScreenFringe(): boolean {
    const { model = '', windowWidth, windowHeight } = this.systemInfo;
    const isKnown = this.fringeScreenModels.some((name) => model.includes(name));
    return isKnown || windowHeight >= NOTCHED_HEIGHT || windowHeight / windowWidth > NOTCHED_RATIO;
  }

  checkVersion(): void {
    const updates = this.host.getUpdateManager();
    updates.onCheckForUpdate(({ hasUpdate }) => log('hasUpdate:', hasUpdate));
    // The restart is offered only when the new version is ready to be applied. If the player
    // declines, nothing is called and he plays on with the running version.
    updates.onUpdateReady(() => {
      const question = { title: '更新提示', content: '新版本已经准备好，是否重启应游戏？' };
      this.host.showModal({ ...question, success: ({ confirm }) => confirm && this.updateVersion() });
    });
  }

  updateVersion(): void {
    this.host.getUpdateManager().applyUpdate();
  }

  /** The host's account stays, so the game may go at once. */
  logout(done: CodeDone): void {
    callbackCode(done, KexCode.OK);
  }

  onLogin(): void {
    this.onRoleEvent('sdkLogin');
  }

  onRegister(): void {
    this.onRoleEvent('sdkRegister');
  }

  set_clipboard(text: string, done: CodeDone): void {
    const { OK, FAIL } = KexCode;
    this.host.setClipboardData({ data: text, success: () => done(OK), fail: () => done(FAIL) });
  }

  /**
   * Joins the entry's own query with the extra one: a=1 and from=2 give a=1&from=2, while a=1 and
   * null give "a=1&". When both are empty the query is undefined rather than an empty text.
   * Without a loaded list or its entry 1 there is nothing to share.
   */
  private sharedText(extra: string | null): SharedText | undefined {
    const shared = this.shareList?.['1'];
    if (!shared) return undefined;
    const { title, imageUrl, query: own } = shared;
    return { title, imageUrl, query: (own ? `${own}&` : '') + (extra ?? '') || undefined };
  }

  /**
   * The answer comes only with a success. Without a text to share, or when the host reports a
   * failure, done is not called.
   */
  share(_kind: number, extra: string | null, done: CodeDone): void {
    const text = this.sharedText(extra);
    if (text) this.host.shareAppMessage({ ...text, shareAppType: 'qq', success: () => done(KexCode.OK) });
  }

  /**
   * Sets up the host's own share menu. The text is made once here, so the provider keeps giving
   * the same one, and a list loaded later needs another call.
   */
  onShare(_kind: number, extra = ''): void {
    const text = this.sharedText(extra);
    if (!text) return;
    this.host.showShareMenu({ withShareTicket: true });
    this.host.onShareAppMessage(() => text);
  }

  /** For the boards of the player's friends. */
  private keep(key: string, value: number): void {
    // The host takes texts as values, so the number is turned into one: 57 becomes "57".
    this.host.setUserCloudStorage({ KVDataList: [{ key, value: `${value}` }] });
  }

  on_stage_change(stageId: number): void {
    this.keep('levelRank', stageId);
  }

  on_power_change(power: number): void {
    this.keep('power', power);
  }

  open_invite(): void {
    sendToNative('sdkInvite', {});
  }

  get_game_code(): string | undefined {
    return this.game_code;
  }

  set_game_code({ game_code }: Message): void {
    this.game_code = game_code;
  }

  initLoad(): void {}
}
