/**
 * A mini game whose publisher has an SDK of his own, and shows his side-box over it.
 *
 * @namespace kexSDK
 */
import type { Box } from '#engine/display/box';
import { createByName } from '#engine/registry';
import { director } from '#framework/director';
import { error, log } from '#framework/log';
import { type FeatureKey, PlatName } from '#framework/plat/editionNames';
import { editionSettings, hostWithPort } from '#framework/plat/editionSettings';
import { useHttps } from '#framework/plat/environment';
import { loadRest } from '#framework/screens';
import type { KexInterface, Message, TokenDone } from '../adapter.ts';
import { KexCode } from '../codes.ts';
import { facade } from '../kexPlatform.ts';
import { hostNamed, isGameHost, MiniGamePlatform } from './miniGamePlatform.ts';
import { roleData } from './roleData.ts';

/** What the adapter calls on the publisher's SDK. */
interface Omgame {
  init(options: object): Promise<unknown>;
  omLogin(): Promise<{ openid: string }>;
  omPay(order: object): Promise<unknown>;
  omReportRoleInfo(role: object): Promise<unknown>;
}

/**
 * Looked up anew at each call, so nothing is read while the module loads. The cast hides that it
 * may be absent, which hasHost checks before the adapter is used.
 */
const omgame = () => (globalThis as { Omgame?: Omgame }).Omgame as Omgame;

/**
 * From the game's events to the publisher's kinds of report. An event that is not listed here is
 * not reported.
 */
const REPORTS = new Map([
  ['sdkLogin', 'entergame'],
  ['sdkRegister', 'createrole'],
  ['sdkEventLevel', 'roleupgrade'],
]);

/**
 * The role under the publisher's names, read afresh at each call, so a report after a level-up
 * carries the new level.
 */
const buyer = (): Message => {
  const role = roleData(['ID', 'name', 'level', 'zoneId', 'zoneName', 'vip']);
  return {
    ...{ role_id: role.ID, role_name: role.name, role_level: role.level },
    ...{ server_id: role.zoneId, server_name: role.zoneName, role_vip: role.vip },
  };
};

/** Nobody waits for the answer. */
const tell = (name: string, answer: Promise<unknown>): unknown =>
  answer.then(
    () => log(name, 'done'),
    (failure) => log(name, String(failure)),
  );

export class KexPlatformOmbret extends MiniGamePlatform implements KexInterface {
  override name = PlatName.ombret;
  private hasSideBox = false;

  /**
   * Needs both: wx as a real game host, and the publisher's SDK with its login. In a page that has
   * only one of them there is no adapter.
   */
  static hasHost(): boolean {
    return isGameHost(hostNamed('wx')) && typeof omgame()?.omLogin === 'function';
  }

  constructor() {
    super(hostNamed('wx'));
    // PORT2 holds a pair of ports, the first for https and the second for plain http. This has to
    // follow super(), which sets up the fields that are used here.
    this.HOST2 = hostWithPort(editionSettings().host, this.PORT2[useHttps() ? 0 : 1]);
  }

  protected override features(): FeatureKey[] {
    return ['support_set_clipboard', 'support_active_logout', 'support_notice', 'need_IDCard'];
  }

  init(_args: unknown, _extra: unknown, done: (code: number, answer?: object) => unknown): void {
    // The publisher's start is not waited for. The game hears OK at once, and a failure there is
    // only logged.
    tell('Omgame.init', omgame().init(this.host.getLaunchOptionsSync()));
    done(KexCode.OK, { code: KexCode.OK });
  }

  login(done: TokenDone): void {
    omgame()
      .omLogin()
      .then(
        ({ openid }) => {
          // The side-box is extra: it is not awaited, and if it fails this is logged while the
          // login goes on. Without the catch the failure would be an unhandled rejection.
          this.showSideBox().catch((failure) => error('omPage.BoxView:', String(failure)));
          done(KexCode.OK, { token: openid });
        },
        () => done(KexCode.LOGIN_CANCEL),
      );
  }

  /** One for all logins. It comes with the features, which are not there yet. */
  private async showSideBox(): Promise<void> {
    await loadRest();
    // Checked after the wait, not before it. Two logins may both be waiting for loadRest, and as
    // nothing is awaited between check and flag, only the first to go on adds a box.
    if (this.hasSideBox) return;
    this.hasSideBox = true;
    director.top.addChild(createByName<Box>('omPage.BoxView', omgame(), director.width, director.height));
  }

  /** The goods come from the game server, so nobody hears how it ended. */
  pay({ pname: product_name, extra: order_id, money: product_price }: Message): void {
    // The publisher gets his own names for the order, with the buyer's role beside them. An order
    // of { pname: 'p', extra: 'e', money: 8 } becomes product_name p, order_id e and product_price
    // 8.
    const order = { product_name, order_id, product_price, extends_param2: facade().KEC_ID, ...buyer() };
    tell('Omgame.omPay', omgame().omPay(order));
  }

  protected override onRoleEvent(event: string): void {
    const report_type = REPORTS.get(event);
    const { power: role_power } = roleData(['power']);
    // The power is added for reports only, and an order goes without it. For sdkEventLevel the
    // report_type is roleupgrade.
    if (report_type) tell(report_type, omgame().omReportRoleInfo({ ...buyer(), role_power, report_type }));
  }

  onRoleUpgrade(): void {
    this.onRoleEvent('sdkEventLevel');
  }
}
