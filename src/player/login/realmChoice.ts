/** The part of the login screen that fetches the realms and has one of them chosen. */

import { code } from '#framework/code';
import { config } from '#framework/config';
import { reportError } from '#framework/debug/crash';
import { director } from '#framework/director';
import { fixedDigit } from '#framework/helpers/texts';
import { i18n } from '#framework/i18n';
import { kex } from '#framework/kex';
import { log } from '#framework/log';
import { isTestMiniGame } from '#framework/plat/environment';
import { str_s } from '#framework/strings';
import { clockFields, dateFields } from '#framework/time/dates';
import { OneMinute } from '#framework/time/serverTime';
import { getLoginAgent } from '#net/loginAgent';
import type { Answer, Reply } from '#net/reply';
import { ScaleMode, Z } from '#ui/layers';
import { alertRaw } from '#ui/messages/alert';
import { panel } from '#ui/panel';
import { fetchNoticeData } from './notice.ts';
import { PanelLoginNotice } from './panelLoginNotice.ts';
import { PanelRealmList } from './panelRealmList.ts';
import { refuseByAge } from './playLimits.ts';
import { initRealms, type RealmList } from './realmList.ts';
import { getServerName, type Realm, type RealmData, setRealmData } from './realmNames.ts';
import { isRealmAvailable, REALM_STATE_MARK_SRC, REALM_STATE_SRC, RealmState } from './realmState.ts';
import { LOGIN_MUSIC } from './sceneParts.ts';

declare module '#framework/config' {
  interface Config {
    /** when the game opens to everybody, in milliseconds */
    limitDate?: number;
  }
}

declare module '#framework/kex' {
  interface Kex {
    /** the player has to agree to the terms himself */
    readonly needCheckPolicy: boolean;
  }
}

const RETRY = 10_000;
const CONNECT_DELAY = 1000;
/** So long the player sees no reason to wonder. */
const SLOW = 3000;
/**
 * Failures one to five stay on the player's screen; the sixth is reported.
 */
const FAILURES_TO_REPORT = 6;

const SDK_FAILURES: readonly number[] = [code.SDK_INIT_FAIL, code.SDK_LOGIN_FAIL];
const NETWORK_FAILURES: readonly number[] = [code.BAD_NETWORK, code.NETWORK_CLOSED];

/**
 * A fetch goes through the preload, or through connect and queryServerList, and both ways end in
 * onServerListGet. That sorts the reply into refused by age, failed, without a realm, or with
 * realms, and the last case selects the default one. New tries go through queryServerListAgain,
 * which keeps a single timer. The subclass does the login itself, loads the assets and follows
 * changes of flagSelect.
 */
export abstract class RealmChoice extends panel('SceneLogin2', {
  zOrder: Z.BASE,
  scaleMode: ScaleMode.FULL_SCREEN,
  mask: false,
  sound: LOGIN_MUSIC,
}) {
  serverId = 1;
  selectRealm?: Realm;
  realmData?: RealmData;
  /** there are realms to choose from */
  read = false;
  /** the player has not been asked for anything yet */
  autoLogin = true;
  /**
   * While this is set no fetch begins, and a realm list that arrives late is dropped.
   */
  isLogin = false;
  isFetchServerList = false;
  isShowNotice = false;
  isSentPreEnter = false;
  /**
   * Nothing in this class sets it back, so failures add up over all tries and need not follow each
   * other.
   */
  connectFailCount = 0;
  reportFail = true;
  /** the player agrees to the terms */
  flagSelect = false;
  /**
   * Months count from 0, so without a setting this is 1 April 2021, 10:00 by the device's own
   * clock.
   */
  readonly limitDate = config.limitDate ?? new Date(2021, 3, 1, 10).getTime();

  /** a logout replaces this screen in a moment: what begins here now would not end well */
  protected isLeaving = false;
  private serverTimeOutKey?: number;
  /** the newest one is answered */
  private connecting?: object;

  abstract onLogin(): void;
  abstract loadAssets(): void;
  abstract updateCheck(): void;

  /** A fetch ends the connection of the player who is on his way into the game, so it waits. */
  fetchServerList(): void {
    const agent = getLoginAgent();
    if (this.isFetchServerList || this.isLogin || this.isLeaving || agent.gameHasLoggedIn) return;
    // Set before either way begins, as the answers of both clear it again.
    this.isFetchServerList = true;
    if (agent.isPreload) agent.onPreload((reply) => this.onPreload(reply));
    else this.connect((result) => this.onConnected(result));
  }

  private onPreload(reply: Reply): void {
    // Cleared before the next try is planned, or that try would stop at the guard in
    // fetchServerList.
    this.isFetchServerList = false;
    getLoginAgent().clearPreload();
    if (reply.code) this.queryServerListAgain(500);
    else this.onServerListGet(reply);
  }

  /** Whoever wanted a connection before hears nothing of it. */
  protected connect(next: Answer): void {
    // A fresh object marks this call. If connect is called twice, the first answer finds the
    // second object in connecting and goes no further.
    const wish = {};
    this.connecting = wish;
    const hint = this.setTimeout(this.tellOfWait, this, SLOW);
    getLoginAgent().connect((result) => {
      this.clearTimeout(hint);
      // An outdated answer leaves isFetchServerList alone, because it now belongs to the newer
      // connection. Its own hint is cleared all the same.
      if (this.connecting !== wish || this.destroyed) return;
      this.isFetchServerList = false;
      next(result);
    }, CONNECT_DELAY);
  }

  /** A publisher's shell may never answer. */
  private tellOfWait(): void {
    // Once realms have been read, the label holds the chosen one and must not be overwritten.
    if (this.read) return;
    this.gpRealms.visible = true;
    this.lbNumber.text = i18n.LOGIN_ERRORS[code.BAD_NETWORK];
  }

  private onConnected(result: Reply): void {
    // Where the channel does not need the player's own consent, the terms count as accepted. This
    // comes before the result is looked at, so it holds after a failed connection too.
    if (config.useSdk && kex && !kex.needCheckPolicy) {
      this.flagSelect = true;
      this.updateCheck();
    }
    if (result.code) this.onNoConnection(result);
    else {
      // Remembered before the query: if somebody connects anew in the meantime, connecting differs
      // and the old reply is dropped.
      const { connecting } = this;
      getLoginAgent().queryServerList((reply) => {
        log('queryServerList:', reply);
        const isLate = this.destroyed || this.isLogin || this.connecting !== connecting;
        if (!isLate) this.onServerListGet(reply);
      });
    }
  }

  protected onNoConnection(result: Reply): void {
    this.onServerListGet(result);
    // Comes after the reply is handled, so this delay replaces a timer that was set on the way.
    this.queryServerListAgain(RETRY);
  }

  queryServerListAgain(ms: number): void {
    // The newest request wins: a retry in ten seconds takes the place of one planned for a minute
    // later.
    this.clearTimeout(this.serverTimeOutKey);
    this.serverTimeOutKey = this.setTimeout(this.fetchServerList, this, ms);
  }

  onServerListGet(reply: RealmList): void {
    if (reply.code && refuseByAge(reply.detail)) {
      reply.code = code.OK; // the player has been told
      this.gpRealms.visible = false;
      return;
    }
    this.gpRealms.visible = true;
    if (reply.code) this.onFailure(reply);
    else initRealms(reply, (data) => (data ? this.onRealmData(data, reply) : this.onNoRealm()));
    // Also runs when the list held no realm, since only the reply's code is asked.
    if (!reply.code && !isTestMiniGame()) this.loadAssets();
    // Sent once for each screen, after the first reply that was not a refusal by age, whether it
    // succeeded or failed.
    if (!this.isSentPreEnter) getLoginAgent().recordUserPreEnter();
    this.isSentPreEnter = true;
  }

  private onRealmData(data: RealmData, { accounts = [] }: RealmList): void {
    this.realmData = data;
    setRealmData(data);
    this.read = true;
    // Has to come before the check for a closed realm, as it writes the realm's name into the
    // label that the error text then takes over.
    this.selectServer(data.default);
    const isClosed = data.default.state === RealmState.Closed;
    if (isClosed) {
      this.lbNumber.text = i18n.LOGIN_DEFAULT_ERROR;
      this.queryServerListAgain(OneMinute);
    }
    // Only a player without accounts, whose default realm is available, goes straight into the
    // game. One account is enough to stop here and be greeted with the notice instead.
    if (accounts.length || !isRealmAvailable(data.default.state)) this.stopAutoLogin();
    if (this.autoLogin) this.onLogin();
    else if (accounts.length || isClosed) this.greet();
  }

  private onNoRealm(): void {
    this.stopAutoLogin();
    this.lbNumber.text = i18n.LOGIN_NO_SERVER;
    this.showState(RealmState.Closed);
    this.queryServerListAgain(10 * OneMinute);
  }

  private onFailure({ code: failure, detail }: Reply): void {
    this.stopAutoLogin();
    this.lbNumber.text = i18n.LOGIN_ERRORS[failure] ?? i18n.LOGIN_DEFAULT_ERROR;
    // The count goes up even when nothing is reported; reportFail then keeps a seventh failure
    // from sending the report again.
    if (++this.connectFailCount < FAILURES_TO_REPORT || !this.reportFail) return;
    this.reportFail = false;
    const isNetwork = NETWORK_FAILURES.includes(failure);
    const sdkOrList = SDK_FAILURES.includes(failure) ? 'SDK登录失败' : '获取服务器列表失败';
    reportError(`${isNetwork ? '登录时网络异常' : sdkOrList}(${failure}):${detail}`);
    if (isNetwork) this.queryServerListAgain(RETRY);
  }

  stopAutoLogin(): void {
    this.autoLogin = false;
  }

  /** Shows the notice by itself, once. */
  private greet(): void {
    // useSdk is asked first, so builds without the SDK never touch kex here.
    if (this.isShowNotice || (config.useSdk && kex.is_available('is_aduit'))) return;
    // Set before the fetch, so a notice that cannot be had is not tried again at the next list.
    this.isShowNotice = true;
    fetchNoticeData((notice) => {
      // The panel asks for the notice once more by itself; one that came from the file is then
      // answered from the stored copy.
      if (notice && !this.destroyed) director.scene.push(new PanelLoginNotice());
    });
  }

  // Choosing

  onRealms(): void {
    if (!this.realmData) return;
    const panel = new PanelRealmList(this.realmData);
    // The list hands its realm to selectServer, which also copes with getting none.
    panel.setRetCall(this.selectServer, this);
    director.scene.push(panel);
  }

  selectServer(realm?: Realm): void {
    // Without a realm the old choice stays, and the player is at most told when the game opens.
    if (!realm) {
      this.checkSevrerOpenTime();
      return;
    }
    // The announcement does not prevent the choice: the preview realm is selected below all the
    // same.
    if (realm.state === RealmState.Preview && realm.activeTime) this.showPreview(realm);
    this.lbNumber.text = getServerName(realm);
    this.showState(realm.state);
    this.serverId = realm.id;
    this.selectRealm = realm;
  }

  /** For the console: the realm with this id. */
  setServerId(sid: number): void {
    // Before the first list this is undefined, and the id is logged as not found.
    const realms = this.realmData?.groups.flatMap(({ realmList }) => realmList);
    const realm = realms?.find(({ id }) => id === sid);
    if (realm) this.selectServer(realm);
    else log('找不到服务器:', sid);
  }

  private showState(state: number): void {
    this.imServerMark.source = REALM_STATE_MARK_SRC[state];
    this.imServerState.source = REALM_STATE_SRC[state];
  }

  showPreview(realm: Realm): void {
    // While the whole game is still closed, its own opening time is shown instead of the realm's,
    // so there are never two alerts.
    if (this.checkSevrerOpenTime()) return;
    const time = realm.activeTime ?? 0;
    const [, month, day] = dateFields(time);
    const [hour, minute] = clockFields(time);
    const date = str_s(i18n.DATE_1, month, day, hour, fixedDigit(minute, 2));
    const TEXT = str_s(i18n.LOGIN_SERVER_PREVIEW_TEXT, getServerName(realm), date);
    alertRaw(null, null, { id: 23, TITLE: i18n.LOGIN_SERVER_PREVIEW, TEXT, LBYES: i18n.LABEL_OK });
  }

  /** Tells when the game opens; false once it has. */
  checkSevrerOpenTime(): boolean {
    // At the very millisecond of limitDate the game counts as open.
    const isEarly = Date.now() < this.limitDate;
    if (isEarly) alertRaw(null, null, { id: 100_001, TITLE: '提示', TEXT: '砚海星图将于4月1日10:00公测，敬请期待' });
    return isEarly;
  }
}
