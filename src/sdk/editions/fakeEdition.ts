/** An edition for tests: its adapter, with a shell and the account service around it. */
import { steadyClock } from '#engine/clock';
import { config } from '#framework/config';
import { setKex } from '#framework/kex';
import { kuser, setUser } from '#framework/kuser';
import type { Edition } from '#framework/plat/editionNames';
import type { EditionSettings } from '#framework/plat/editionSettings';
import { FakeShell } from '#framework/plat/fakeShell';
import { resetNativeListener } from '#framework/plat/native';
import { type PlatName, platform } from '#framework/platform';
import { setQuery } from '#framework/query';
import { setServerTime } from '#framework/time/serverTime';
import { resetLoginAgent } from '#net/loginAgent';
import type { Message } from '../adapter.ts';
import { FakeService } from '../fakeService.ts';
import { resetInitEvents } from '../initEvents.ts';
import { KexSDK } from '../kexSDK.ts';
import { getSDKPlatFormInstance, lazyRegister } from '../registry.ts';

/**
 * The 999 milliseconds tell cutting from rounding: in seconds 1700000000999 must give 1700000000,
 * where rounding would give 1700000001.
 */
const ROLE = {
  ...{ uid: 'z', userId: 5, serverId: 's3', serverName: '桃园', name: '常山', level: 20, vip: 0 },
  ...{ createTime: 1_700_000_000_999, balance: 60, armyName: 'null' },
};

const SERVICE = 'service/sdk/';

/**
 * The state it sets is global, so only one can live at a time, and `end` must run before the next
 * is made.
 */
export class FakeEdition {
  /**
   * Fields are set before the constructor's body runs, so the shell is there before the adapter is
   * made, and `userBefore` still holds the user that was there before.
   */
  readonly shell = new FakeShell();
  readonly service = new FakeService();
  readonly adapter: Required<Message>;
  private readonly userBefore = kuser;

  /** `document`: by path, what the player's document holds */
  constructor(edition: Edition, plat: PlatName, settings: EditionSettings = {}, document: Message = {}) {
    platform.platName = plat;
    // The settings must be in place before the adapter is made, because the constructor of
    // `EditionPlatform` reads its hosts from them. Given settings win over the two defaults.
    config.editions = { [edition]: { host: 'h', reportHost: 'r', ...settings } };
    setQuery({ sdk: edition, app_id: '101', kec_id: '100' });
    setServerTime(1_800_000_000_000, 0);
    // A path that is not in `document` gives the caller's fallback; so does one that holds null.
    setUser({ remote: { fetch: (path: string, fallback: unknown) => document[path] ?? fallback } } as typeof kuser);
    const kex = new KexSDK();
    setKex(kex as never);
    lazyRegister();
    kex.inst = getSDKPlatFormInstance(edition);
    // These are set after the adapter has been made, so it can use them in its methods but not in
    // its constructor.
    kex.SDK_URL = SERVICE;
    kex.SESSION = 'session';
    kex.game_user_info = { ...ROLE };
    // The cast makes optional methods callable without a check; it adds none that the adapter
    // lacks.
    this.adapter = kex.inst as Message;
  }

  /** As they went over the wire, without the numbers that the bridge adds, and the time that goes on. */
  readonly told = (...names: string[]): string[] => {
    // Without names everything is given, otherwise only the messages with these names, still in
    // the order of sending.
    const messages = this.shell.sent.filter(([name]) => !names.length || names.includes(name));
    const write = ({ __id, ...message }: Message) => JSON.stringify(message).replace(/("levelTime":)\d+/, '$1"now"');
    return messages.map(([name, message]) => `${name} ${write(message)}`);
  };

  /** What the account service was asked. */
  get asked(): string[] {
    return this.service.asked.map(([path, body]) => `${path} ${JSON.stringify(body)}`);
  }

  /** The account service has answered. */
  readonly settled = (): Promise<void> => new Promise((resolve) => setTimeout(resolve));

  /**
   * Takes back all that the constructor has set, including the listeners and the login agent that
   * the adapter may have touched.
   */
  end(): void {
    this.shell.remove();
    resetNativeListener();
    resetInitEvents();
    resetLoginAgent();
    steadyClock.reset();
    setKex(undefined);
    setUser(this.userBefore);
    setQuery({});
    platform.platName = undefined;
    config.editions = undefined;
  }
}
