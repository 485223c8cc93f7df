/**
 * The entry class: the root of all pictures, which takes the client from an empty page to its first scene.
 *
 * @namespace global
 */
import { clock } from '#engine/clock';
import { Group } from '#engine/display/group';
import { createByName } from '#engine/registry';
import { resources } from '#engine/resources/resources';
import type { Stage } from '#engine/stage';
import { config } from '#framework/config';
import { getErrorString } from '#framework/debug/errors';
import { watchSpeedKeys } from '#framework/debug/timeScale';
import { watchError } from '#framework/debug/watchError';
import { director } from '#framework/director';
import type { GameView } from '#framework/director/types';
import { error, log, warn } from '#framework/log';
import { watchAppLife } from '#framework/plat/appLife';
import { isMobile } from '#framework/plat/device';
import { isNative } from '#framework/platform';
import { pub } from '#framework/pub';
import { firstView, initGlobal, showTest } from '#framework/screens';
import { countSleep } from '#framework/time/serverTime';
import { askServerTime } from '#net/login/serverClock';
import { registerAdapters } from './adapters.ts';
import { hackEngine } from './hackEngine.ts';
import { initLanguage } from './language.ts';
import type { LoadingUI } from './loadingUI.ts';
import { loadLogin, loadResource } from './loadResource.ts';
import { offerRestart } from './offerRestart.ts';
import { initQuery } from './parameters.ts';
import { platform } from './platform.ts';
import { loadRest } from './rest.ts';
import { applySwitches } from './switches.ts';

export class Main extends Group {
  private loading: LoadingUI | undefined;

  constructor(readonly stage: Stage) {
    super();
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0 });
  }

  protected override enterStage(): void {
    this.createChildren();
  }

  createChildren(): void {
    resources.threads = 4;
    initQuery();
    applySwitches();
    initLanguage();
    log('pub.language=', pub.language);
    watchAppLife((active) => this.onAppLife(active));
    watchAppLife((isSeen) => countSleep(isSeen) && askServerTime());
    registerAdapters();
    watchError();
    watchSpeedKeys();
    this.runGame().catch((failure) => error(getErrorString(failure)));
  }

  /** A phone's battery is not spent on a game that nobody sees; a desktop browser lets it run on. */
  private onAppLife(active: boolean): void {
    if (active) clock.resume();
    else if (isMobile() || isNative()) clock.pause();
  }

  async runGame(): Promise<void> {
    await this.loadResource();
    await loadLogin(); // also when something else has ended the loading
    performance.mark('first files'); // tools/firstScreen.ts looks for both marks
    this.createGameScene();
    performance.mark('first screen');
    void this.loadRest();
    await platform.login();
    await platform.getUserInfo();
  }

  /** Whatever fails, the client goes on to its first scene. */
  async loadResource(): Promise<void> {
    try {
      await loadResource((view) => {
        this.loading = this.stage.root.addChild(view);
      });
    } catch (failure) {
      if (!config.debug) console.error(failure); // the log writes there in debug builds only
      error(getErrorString(failure));
      offerRestart();
    }
  }

  async loadRest(): Promise<void> {
    await resources.loadGroup('login');
    try {
      await loadRest();
    } catch (failure) {
      warn('Not everything has come: ', failure); // who enters the game tries again
    }
    if (__DEBUG_BUILD__) (await import('./console.ts')).showNamespaces();
  }

  createGameScene(): void {
    hackEngine();
    initGlobal();
    if (config.debug) showTest();
    document.getElementById('splash')?.remove();
    director.init(this);
    this.loading?.onDestroy();
    if (__DEBUG_BUILD__) Object.assign(globalThis, { director }); // all other names come with the rest
    director.start(firstView() ?? createByName<GameView>('kui.View', {}));
  }
}
