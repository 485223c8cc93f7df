/** What a session uses of the channel SDK's facade. */
import { type Kex, kex } from '#framework/kex';

declare module '#framework/kex' {
  interface Kex {
    /** -1 for a player without a real-name record, 1000 when nobody knows */
    readonly userAge: number;
    /** the age is known and the edition asks for it */
    is_available_IDCard(): boolean;
  }
}

export type LoginCallback = (code: number, session?: string, cinfo?: unknown, white?: boolean) => void;

/** What a report tells of the player. */
export type PlayerInfo = Record<string, unknown>;

export interface LoginSdk extends Kex {
  /** the client's address, as the account service sees it */
  readonly ip?: string;
  init(appId: string | undefined, options: null, done: (code: number) => void): void;
  login(done: LoginCallback): void;
  changeAccount(done: LoginCallback): void;
  logout(done: (code: number) => void): void;
  get_game_code(): string;
  set_be_logout_callback(call: () => void): void;
  set_switch_user_callback(call: () => void): void;
  /** what an operation of the adapter answers; nothing when it lacks that */
  invoke_inst_method(operation: string): unknown;
  recordStep(step: number): void;
  preCreate(info: PlayerInfo): void;
  preEnter(info: PlayerInfo): void;
  onServerSelect?(info: PlayerInfo): void;
  onRegister(info: PlayerInfo): void;
  onLogin(info: PlayerInfo): void;
  onUpdate(event: string, info: PlayerInfo): void;
}

/** There is none in builds without the SDK. */
export const channelSdk = (): LoginSdk => kex as LoginSdk;

/**
 * Steps of the start-up that the SDK's owner counts.
 *
 * @namespace kexSDK
 */
export const RecordStep = {
  gameRestart: 0,
  appLaunch: 1,
  checkUpdate: 2,
  applyUpdate: 3,
  sdkLogin: 4,
  sdkLoginComplete: 5,
  queryServerList: 6,
  RoleCreate: 7,
  RoleCreateSuccuss: 8,
  LoginSuccess: 9,
} as const;
