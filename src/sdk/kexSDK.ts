/**
 * The facade of the channel SDK: one object between the game, the maker's account service and the publisher's own SDK,
 * which the edition's adapter speaks to (docs/channels.md).
 *
 * @namespace kexSDK
 */
import { steadyClock } from '#engine/clock';
import { config } from '#framework/config';
import { createKex } from '#framework/kex';
import { error, log } from '#framework/log';
import { sendToNative } from '#framework/plat/native';
import { isNative, platform } from '#framework/platform';
import { type LoginSdk, RecordStep } from '#net/channelSdk';
import type { Message, PayDone, Price } from './adapter.ts';
import { callbackCode } from './callbackCode.ts';
import { SdkCode } from './codes.ts';
import { getHttpParams, isJSONString, JSONParser, strip_number } from './httpParams.ts';
import { on_init_event_init, SDK_READY_KEY } from './initEvents.ts';
import { getSDKPlatFormInstance, lazyRegister } from './registry.ts';
import { Session } from './session.ts';

/** Between two tries to start a shell that has refused. */
const PAUSE = 3000;

/**
 * Sits on top of Session, ServiceQueries, RoleReports and AccountService, so `this` also carries
 * the session, the role and the adapter in `inst`. connectCore chooses that adapter and raises the
 * ready event; pay needs both the adapter and the session of a login.
 */
export class KexSDK extends Session implements LoginSdk {
  readonly getHttpParams = getHttpParams;
  readonly isJSONString = isJSONString;
  readonly JSONParser = JSONParser;
  readonly strip_number = strip_number;
  private isConnected = false;
  private beLogout = () => {};
  private switchUser = () => {};

  /** Makes the adapter. Whoever waits for the SDK goes on when it is ready: in a shell, when that has answered. */
  connectCore(): void {
    // A second call must not make a second adapter, nor start the shell again.
    if (this.isConnected) return;
    this.isConnected = true;
    log('kex:', this.SDK_NAME, platform.platName);
    this.inst = getSDKPlatFormInstance(this.SDK_NAME);
    if (this.inst) this.SDK_URL = `${this.inst.HOST}/sdk/`;
    if (this.inst && isNative()) this.startShell();
    else {
      this.recordStep(RecordStep.appLaunch);
      // Raised without an adapter as well, so that those who wait go on and init can answer with
      // noAdapter.
      on_init_event_init(SDK_READY_KEY);
    }
  }

  private startShell(isFirst = true): void {
    sendToNative('sdkInit', { appId: this.APP_ID, kecId: this.KEC_ID }, (answer) => {
      // The adapter gets the answer before the step is recorded, because recordStep asks it for
      // the game code.
      this.invoke_inst('set_game_code', answer);
      if (isFirst) this.recordStep(RecordStep.appLaunch);
      if (answer.code) {
        error('sdkInit:', answer.code);
        // The last argument becomes `isFirst`: a retry tells the adapter again but does not count
        // a second launch. The ready event stays out until an answer comes without a code.
        steadyClock.setTimeout(this.startShell, this, PAUSE, false);
        return;
      }
      if (answer.buildVersion) config.buildVersion = answer.buildVersion;
      on_init_event_init(SDK_READY_KEY);
    });
  }

  set_be_logout_callback(call: () => void): void {
    this.beLogout = call;
  }

  __be_logout(): void {
    this.beLogout();
  }

  set_switch_user_callback(call: () => void): void {
    this.switchUser = call;
  }

  __switch_user(): void {
    this.switchUser();
  }

  get_channel_info(): unknown {
    const own = { name: this.inst?.name ?? this.initResult.sdk, kec_id: this.KEC_ID };
    return this.invoke_inst_method('get_channel_info') ?? own;
  }

  /** Opens an order for a bill of the game server, and has the channel take the money. */
  pay(billNo: string, price: Price, done: PayDone): void {
    const { inst, SESSION: session } = this;
    const order = { app_id: this.APP_ID, session, billno: billNo };
    if (!inst) callbackCode(done, { code: SdkCode.noAdapter });
    else if (!session) callbackCode(done, { code: SdkCode.notLoggedIn });
    else if (!inst.beforePay) this.payAction(order, price, done);
    else {
      inst.beforePay(order, (code, body = {}) => {
        // The adapter's fields replace the first order altogether. Only the bill number is filled
        // in from here; payAction sets app_id and session itself.
        if (!code) this.payAction({ ...body, billno: body.billno ?? billNo }, price, done);
        else {
          this.error(code);
          done({ code });
        }
      });
    }
  }

  private payAction(order: Message, price: Price, done: PayDone): void {
    const { inst, APP_ID: app_id, SESSION: session } = this;
    const billno = inst?.quickPay?.(order.billno, done) || order.billno;
    const body: Message = { ...order, app_id, session, billno, platName: platform.platName };
    // A level of 12 goes out as game_level: 12. The prefix keeps the role's fields apart from
    // those of the order.
    for (const [field, value] of Object.entries(this.game_user_info)) body[`game_${field}`] = value;
    this.ask('pay/', body, (failure, reply) => {
      if (!reply.code) return inst?.pay(reply, price, done);
      this.error(reply.code);
      // Only an answer of the service can say that the session has ended; a request that failed
      // says nothing about it.
      if (!failure) this.handle_common_error(reply);
      done({ code: reply.code });
    });
  }
}

// lazyRegister comes first, since connectCore finds its adapter through the names registered
// there.
createKex.fill(() => {
  lazyRegister();
  return new KexSDK();
});
