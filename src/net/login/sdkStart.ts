import { steadyClock } from '#engine/clock';
import { code } from '#framework/code';
import { config } from '#framework/config';
import { OK } from '#framework/helpers/shared';
import { type Kex, kex, setKex } from '#framework/kex';
import { plat } from '#framework/plat';
import { loadScript } from '#framework/plat/loadScript';
import { query } from '#framework/query';
import { OneSecond } from '#framework/time/serverTime';
import { getLoginChannel } from '#ui/device/channels';
import { channelSdk, RecordStep } from '../channelSdk.ts';
import { type Answer, type Reply, replyError } from '../reply.ts';

const ATTEMPTS = 3;

/** Starts the channel SDK, once, in builds that use it. */
export class SdkStart {
  private _sdkInited = false;
  private waiting: Answer[] = [];
  private channelCalls: ((channel: string | undefined) => unknown)[] = [];

  constructor(private readonly onInited: () => void) {}

  /** It also sees whether this client is still the newest; if not, the client is replaced and the answer never comes. */
  init(done: Answer): void {
    if (!config.useSdk && config.debug) done(OK);
    else if (!config.useSdk || this._sdkInited) checkUpdate(done);
    else if (this.waiting.push(done) === 1) this.load();
  }

  /** Start-up has made the facade, as a rule. Where it could not, the build names a script that does. */
  private load(): void {
    const onLoad = (loaded: boolean) => {
      if (loaded) setKex((globalThis as { kex?: Kex }).kex);
      if (kex) this.initKex(1);
      else this.end(replyError(code.SDK_INIT_FAIL, 'kex is not loaded'));
    };
    if (kex) this.initKex(1);
    // it takes part in logins, so it has to come over a connection that nobody changes on the way
    else if (config.kexjs.startsWith('https://')) loadScript(config.kexjs, onLoad, true);
    else onLoad(false);
  }

  private initKex(attempt: number): void {
    channelSdk().init(query.app_id || config.kexAppId, null, (failure) => {
      if (this._sdkInited) return; // the facade may answer twice
      if (!failure) this.succeed();
      else if (attempt < ATTEMPTS) steadyClock.setTimeout(this.initKex, this, OneSecond, attempt + 1);
      else this.end(replyError(code.SDK_INIT_FAIL, failure));
    });
  }

  private succeed(): void {
    this._sdkInited = true;
    channelSdk().recordStep(RecordStep.checkUpdate);
    checkUpdate(() => {
      channelSdk().invoke_inst('pre_login');
      for (const call of this.channelCalls.splice(0)) call(getLoginChannel());
      this.onInited();
      this.end(OK);
    });
  }

  private end(result: Reply): void {
    for (const done of this.waiting.splice(0)) done(result);
  }

  /** Tells the login channel once it is known. */
  whenInited(call: (channel: string | undefined) => unknown): void {
    if (config.useSdk && !this._sdkInited) this.channelCalls.push(call);
    else call(getLoginChannel());
  }
}

async function checkUpdate(done: Answer): Promise<void> {
  const { needUpdate, resList } = await plat.checkNeedUpdate();
  if (needUpdate) plat.applyUpdateGame(resList);
  else done(OK);
}
