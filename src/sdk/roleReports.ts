/*
 * Passes what the game says about the player's role on to two listeners: the account service,
 * through fish/ requests, and the edition's adapter, through its optional methods. What is known
 * gathers in game_user_info, which the login and selection events merge into and later reports
 * pick from. onRegister and onLogin also start a loop that repeats the ids every five minutes
 * until stopRefreshLoop. Updates run through a throttle; the other events go out at once.
 */
import { steadyClock } from '#engine/clock';
import { error, log, warn } from '#framework/log';
import { OneMinute } from '#framework/time/serverTime';
import { AccountService } from './accountService.ts';
import type { Message } from './adapter.ts';
import { strip_number } from './httpParams.ts';

const LOOP = 5 * OneMinute;
const THROTTLE = 2000;

/** What a report holds when nobody has told it. */
const ROLE: Message = {
  uid: null,
  userId: null,
  serverId: 'unknown',
  serverName: 'unknown',
  level: 0,
  rank: 0,
  vip: 0,
  createTime: null,
  balance: 0,
  armyName: '',
};

/**
 * An empty, zero or missing value gives way to the one in ROLE, and a field that ROLE lacks
 * becomes null, so no picked field is undefined.
 */
const pick = (role: Message, ...fields: string[]): Message =>
  Object.fromEntries(fields.map((field) => [field, role[field] || (ROLE[field] ?? null)]));

const isMissing = (data: unknown, message: string): data is undefined => {
  if (!data) error(`${message}:参数不能为空`);
  return !data;
};

/** Keeps the account service informed about the player's role, and the edition's adapter too. */
export class RoleReports extends AccountService {
  /** What is known of the role. It is new at each login. */
  game_user_info: Message = {};
  private throttle?: number;
  private isUpdatePending = false;
  private loop?: number;

  protected processInfo(update: Message): void {
    const role = this.game_user_info;
    // New value first, then the known one, then the default: with level 12 known and none in the
    // update, 12 stays.
    for (const [field, fallback] of Object.entries(ROLE)) role[field] = update[field] || role[field] || fallback;
    role.name = update.name ?? role.name;
    // Follows serverId only when the update brings one; otherwise the number already known stays,
    // or null if there was none.
    if (update.serverId) role.serverIdNum = strip_number(String(update.serverId), 0);
    role.serverIdNum ??= null;
    role.clientType = this.invoke_inst_method('getClientType');
  }

  onRegister(data?: Message): void {
    if (isMissing(data, '创角注册错误')) return;
    const { userId = null, serverId = 'unknown', name = null, sex = 'unknown', serverName = null } = data;
    const { uid = null, createTime = null, balance, level } = data;
    const serverIdNum = strip_number(String(serverId), 0);
    const role = { uid, userId, serverId, name, sex, friendParams: null, serverName, createTime, serverIdNum };
    const registered = { ...role, balance, level };
    // Copied before request_fish_event adds the ids to `registered`, so this step does not bring
    // app_id, kec_id and session into the role.
    Object.assign(this.game_user_info, registered);
    this.request_fish_event('register', registered);
    this.inst?.onRegister?.(this.game_user_info);
    this.startRefreshLoop();
  }

  onLogin(data?: Message): void {
    if (isMissing(data, '登录信息错误')) return;
    this.processInfo(data);
    this.request_fish_event('login', this.game_user_info);
    this.inst?.onLogin?.(this.game_user_info);
    this.startRefreshLoop();
  }

  onServerSelect(data?: Message): void {
    this.onSelection('onServerSelect', 'serverSelect', '登录信息错误', data);
  }

  preCreate(data?: Message): void {
    this.onSelection('preCreate', 'preCreate', '预创角信息错误', data);
  }

  preEnter(data?: Message): void {
    this.onSelection('preEnter', 'preEnter', '预选服信息错误', data);
  }

  /**
   * The role is updated from `data`, but the service and the adapter get only the selection, plus
   * the ids that request_fish_event writes into it. No refresh loop starts here.
   */
  private onSelection(
    operation: 'onServerSelect' | 'preCreate' | 'preEnter',
    event: string,
    message: string,
    data?: Message,
  ): void {
    if (isMissing(data, message)) return;
    const { uid = null, serverId = 'unknown', serverName = 'unknown' } = data;
    const selection = { uid, serverId, serverName, serverIdNum: strip_number(String(serverId), 0) };
    this.processInfo(data);
    this.request_fish_event(event, selection);
    this.inst?.[operation]?.(selection);
  }

  onUpdate(event: string, data?: Message): void {
    if (isMissing(data, '上报信息错误')) return;
    // Unlike processInfo this takes every field as it is, zeros included. The service hears of it
    // through the throttle, the adapter at each call.
    Object.assign(this.game_user_info, data);
    this.request_smart_fish_update();
    this.inst?.onUpdate?.(event, data);
  }

  onCustomEvent(key: string, value = ''): void {
    const { uid, userId, serverId } = this.game_user_info;
    const event = { uid, userId, serverId, customEventKey: key, customEventValue: String(value) };
    if (!uid || !userId || !serverId) warn('onCustomEvent need login first');
    else if (!key) warn('need custom event key');
    else {
      this.request_fish_event('update', event);
      this.inst?.onCustomEvent?.(event);
    }
  }

  /** One report at once, and one more for all that changes within the next two seconds. */
  private request_smart_fish_update(): void {
    if (this.throttle !== undefined) {
      this.isUpdatePending = true;
      return;
    }
    this.request_fish_update();
    const onEnd = () => {
      this.throttle = undefined;
      // Updates at 0, 500 and 1500 ms give one report at 0 and one at 2000, with the values of
      // that moment. That last report opens no new pause: an update at 2100 goes out at once.
      if (this.isUpdatePending) this.request_fish_update();
      this.isUpdatePending = false;
    };
    this.throttle = steadyClock.setTimeout(onEnd, null, THROTTLE);
  }

  private request_fish_update(): void {
    const role = pick(this.game_user_info, 'uid', 'userId', 'serverId', 'level', 'rank', 'vip');
    this.request_fish_event('update', role);
  }

  /** `info` takes the ids along. Without an account nothing is sent. */
  private request_fish_event(event: string, info: Message): void {
    Object.assign(info, { app_id: this.APP_ID, kec_id: this.KEC_ID, session: this.SESSION });
    if (info.uid) this.ask(`fish/${event}/`, info, (_, { code }) => log('kex.fish:', event, code));
    else log(`${event} need uid`);
  }

  private startRefreshLoop(): void {
    // A second login would otherwise leave two intervals running.
    this.stopRefreshLoop();
    const role = () => pick(this.game_user_info, 'uid', 'userId', 'serverId');
    // The ids are picked anew at each tick, so the loop follows a role that has changed since it
    // started.
    this.loop = steadyClock.setInterval(() => this.request_fish_event('refresh', role()), null, LOOP);
    this.inst?.startRefreshLoop?.(role());
  }

  protected stopRefreshLoop(): void {
    steadyClock.clearTimer(this.loop);
    this.loop = undefined;
    this.inst?.stopRefreshLoop?.();
  }
}
