/** @namespace login */
import { clock } from '#engine/clock';
import { createByName } from '#engine/registry';
import { code } from '#framework/code';
import { config } from '#framework/config';
import { reportError, setReportTag } from '#framework/debug/crash';
import { getErrorString } from '#framework/debug/errors';
import { resetLocalUser } from '#framework/debug/localUser';
import { DESIGN_HEIGHT, director } from '#framework/director';
import type { GameView } from '#framework/director/types';
import { addEventListener, once } from '#framework/events';
import { evtd } from '#framework/evtd';
import { i18n } from '#framework/i18n';
import { kex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import { error } from '#framework/log';
import { isTestMiniGame } from '#framework/plat/environment';
import { query } from '#framework/query';
import { firstView } from '#framework/screens';
import { getServerTime, OneMinute } from '#framework/time/serverTime';
import { getLoginAgent } from '#net/loginAgent';
import type { Reply } from '#net/reply';
import type { Armature } from '#ui/animation/armature';
import { getLoginChannel } from '#ui/device/channels';
import { toastRaw } from '#ui/messages/toast';
import { spanScreen } from '#ui/placing';
import { checkIsNew } from '../getUser.ts';
import { leaveAccount, logout } from '../logout.ts';
import type { LoginInit } from '../model/user.ts';
import { askDeveloperQueries, battleTools } from './developerQueries.ts';
import { fetchNoticeData } from './notice.ts';
import { PanelAlertServ } from './panelAlertServ.ts';
import { showAgreement, showPolicy } from './panelCensorRegisterNotice.ts';
import { RealmChoice } from './realmChoice.ts';
import { type Realm, setSelectedRealm } from './realmNames.ts';
import { isRealmAvailable, RealmState } from './realmState.ts';
import { SceneLoading } from './sceneLoading.ts';
import { agreesAlready, setUpHead, setUpTerms } from './sceneParts.ts';

/** The first screen of every run, and the one after each logout. */
export class SceneLogin extends RealmChoice {
  /** loads while the player still looks at this screen */
  private loadScene?: SceneLoading;
  /** the same, once somebody waits for it on the screen */
  private shownLoading?: SceneLoading;
  private lastTick = 0;
  private tapCount = 0;

  constructor() {
    super();
    this.flagSelect = agreesAlready();
  }

  /** On a short screen, too, the moon stands below the game's name and the figures above the buttons. */
  override resize(): void {
    super.resize();
    spanScreen(this.gpAll);
    this.loginbg.verticalCenter = Math.max(0, DESIGN_HEIGHT - director.height) / 6;
  }

  override _onResize(): void {
    this.gpHead.top = 24 + director.notchSize;
  }

  override onCreate(): void {
    setUpHead(this);
    setUpTerms(this);
    this.updateCheck();
    addEventListener(evtd.LOGOUT, this.onLogout, this);
    this.fetchServerList();
    fetchNoticeData(() => {}); // it is there when it is wanted
  }

  private onLogout(): void {
    this.isLeaving = true;
  }

  updateCheck(): void {
    this.imgSelect.visible = this.flagSelect;
  }

  openPolicy(): void {
    showPolicy();
  }

  openAgreement(): void {
    showAgreement();
  }

  /** Six taps within a minute let the player refuse the tutorial. */
  onTapTest(): void {
    const now = getServerTime();
    if (now - this.lastTick > OneMinute) {
      this.lastTick = now;
      this.tapCount = 0;
    }
    if (++this.tapCount === 6) query.optionGuide = '1';
  }

  /** The channel's own login panel is up. */
  hideUI(): void {
    this.gpAll.visible = false;
  }

  showUI(): void {
    this.gpAll.visible = true;
  }

  // Into the game

  onLogin(): void {
    const agent = getLoginAgent();
    if (query.skill) this.loadAndCall(() => battleTools.previewSkill());
    else if (this.isLogin || this.isLeaving) return;
    else if (!this.agrees()) toastRaw('请阅读并同意游戏用户协议和隐私政策');
    else if (!this.read) this.fetchServerList();
    else if (!agent.isConnected) {
      this.connect((result) => (result.code ? this.onNoConnection(result) : this.onLogin()));
    } else if (agent.isWhiteList || this.isOpen(this.selectRealm)) {
      this.isLogin = true;
      if (isTestMiniGame()) this.loadAssets();
      agent.login(this.serverId, (reply) => (reply.code ? this.onRefused(reply) : this.onAccepted(reply)));
    }
  }

  private agrees(): boolean {
    this.checkSevrerOpenTime();
    return this.flagSelect;
  }

  /** If not, the player is told. */
  private isOpen(realm: Realm | undefined): boolean {
    if (realm?.state === RealmState.Preview) {
      const isEarly = (realm.activeTime ?? 0) > Date.now();
      if (isEarly) this.showPreview(realm);
      return !isEarly;
    }
    const isOpen = !!query.testServer || (!!realm && isRealmAvailable(realm.state));
    if (!isOpen) toastRaw(i18n.LOGIN_MAINTENANCE);
    return isOpen;
  }

  private onRefused(reply: Reply): void {
    this.stopAutoLogin();
    director.scene.push(new PanelAlertServ(reply));
    reportError(`登录失败(${reply.code}):${reply.msg}`);
    reply.code = code.OK; // the player has been told
    this.isLogin = false;
  }

  private onAccepted(reply: Reply): void {
    setReportTag('zoneId', String(this.serverId));
    setReportTag('loginChannel', getLoginChannel());
    director.resetLoad();
    setSelectedRealm(this.selectRealm);
    this.loadAndCall(() => this.enter(reply.init as LoginInit | undefined));
  }

  /** This screen may be gone already. */
  private enter(init: LoginInit | undefined): void {
    const agent = getLoginAgent();
    if (agent.gameHasLoggedIn && !agent.isAuthenticated) {
      // lost while everything was loading, and without it the server refuses what the model asks
      once(evtd.RECONN_SUCCESS, () => this.enter(init));
      agent.recover();
      return;
    }
    clock.callLater(() => {
      this.isLogin = false;
    });
    if (!agent.gameHasLoggedIn) {
      logout(); // kicked while everything was loading
      return;
    }
    if (!(init?.remote as { embattle?: object } | undefined)?.embattle) {
      this.fail(code.NETWORK_CLOSED, '登录失败(数据不全)');
      return;
    }
    try {
      this.begin(init as LoginInit);
    } catch (failure) {
      error(getErrorString(failure));
      this.fail(code.DECODE_ERROR, `登录失败(${getErrorString(failure)})`);
    }
  }

  /** The player is told, and led back. */
  private fail(reason: number, report: string): void {
    this.stopAutoLogin();
    director.scene.push(new PanelAlertServ({ code: reason }));
    reportError(report);
  }

  private begin(init: LoginInit): void {
    const agent = getLoginAgent();
    kuser.init(init);
    if (config.useSdk) clock.callLater(() => kex.invoke_inst('on_load_complete'));
    if (this.selectRealm) agent.recordSelectServer(this.selectRealm.sid, this.selectRealm.name);
    if (askDeveloperQueries(this)) return;
    if (!checkIsNew()) agent.recordUserLogin();
    director.changeScene(createByName<GameView>('main.SceneMainTower'));
  }

  // Loading

  loadAssets(): void {
    this.loadScene ??= new SceneLoading();
    this.loadScene.startLoad();
  }

  /** Who has to wait sees how far it is. */
  loadAndCall(call: () => unknown): void {
    this.loadAssets();
    const scene = this.loadScene as SceneLoading;
    if (scene.isLoad()) {
      this.loadScene = undefined;
      call();
      return;
    }
    scene.byDestroy(() => {
      if (scene.isLoad()) call(); // else a logout has ended it
    });
    if (scene === this.shownLoading) return; // a second scene around it would end it with the first
    this.shownLoading = scene;
    director.changeScene(scene);
  }

  // For the console

  onAccount(): void {
    leaveAccount();
  }

  /** The device forgets the account id that was typed. */
  onClear(): void {
    resetLocalUser();
  }

  /** Shows the animation of the title. */
  Resload(): void {
    this.gp_display.removeChildren();
    const title = this.gp_display.addChild(createByName<Armature>('kstd.Armature', 'interface-animation-2-1'));
    title.play('idle', 0);
  }

  // Developers' battles

  toTestBattle(record: unknown): void {
    this.loadAndCall(() => battleTools.replay(record));
  }

  toTest10V10Battle(record: unknown, attackers: readonly string[], defenders: readonly string[]): void {
    this.loadAndCall(() => battleTools.replayTeams(record, attackers, defenders));
  }
}

firstView.fill(() => new SceneLogin());
