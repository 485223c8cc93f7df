/**
 * Plays the hosts of mini games on a page of its own. They load no sub-packages: with those the page would wait for files
 * that only a real host has. What a host would show, a note on the page says.
 */
import { games } from '#content/documents/sideBox';
import type { FakeChannel } from './fakeChannel.ts';

type Message = Record<string, unknown>;

/**
 * A caller may leave out any of the callbacks, hence the optional calls in `answer`.
 */
interface Ask extends Message {
  success?(answer: object): void;
  fail?(failure: object): void;
  complete?(): void;
}

const NOTE_MS = 2000;

/**
 * The box ignores the pointer, so the game below it can still be clicked, and it removes itself
 * after two seconds.
 */
function note(text: string): void {
  const box = document.createElement('div');
  box.textContent = text;
  box.style.cssText =
    'position: fixed; z-index: 9; left: 10%; right: 10%; top: 45%; padding: 1em; border-radius: 8px; background: #000c; color: #fff; text-align: center; pointer-events: none';
  document.body.append(box);
  setTimeout(() => box.remove(), NOTE_MS);
}

/**
 * Each name becomes a method of the host. One without an entry in `ANSWERS` still succeeds, with
 * an empty object.
 */
const HOST_CALLS = [
  ...['showModal', 'showToast', 'showShareMenu', 'shareAppMessage', 'previewImage', 'navigateToMiniProgram'],
  ...['openCustomerServiceConversation', 'setClipboardData', 'setUserCloudStorage', 'saveAppToDesktop'],
  ...['getSetting', 'authorize', 'addRecentColorSign', 'login', 'requestMidasPayment'],
];

/** What players see of them. */
const SEEN: Record<string, (ask: Ask) => unknown> = {
  showModal: ({ title }) => title,
  showToast: ({ title }) => title,
  shareAppMessage: ({ title }) => `分享：${title}`,
  previewImage: ({ urls }) => `图片：${urls}`,
  navigateToMiniProgram: ({ appId }) => `小游戏：${appId}`,
  openCustomerServiceConversation: ({ sessionFrom }) => `客服：${sessionFrom}`,
  setClipboardData: ({ data }) => `剪贴板：${data}`,
};

/**
 * These are asked only while the channel is willing; `answer` deals with the other moods before it
 * comes here.
 */
const ANSWERS: Record<string, (channel: FakeChannel, ask: Ask) => unknown> = {
  getSetting: () => ({ authSetting: {} }),
  login: ({ account }) => ({ code: account }),
  // The order has no number of its own. `settle` of the shell host then sends the account and the
  // product, by which the bill has to be found.
  requestMidasPayment: (channel, { prepayId }) => channel.pay({ account: channel.account, productId: prepayId }),
};

export class FakeMiniHost {
  /** what it was asked */
  readonly heard: [name: string, ask: Ask][] = [];

  constructor(readonly channel: FakeChannel) {
    // The methods are made at run time, so the class's type does not show them. Arrow functions
    // keep `this` even when the game takes a method off the host and calls it alone.
    const calls = HOST_CALLS.map((name) => [name, (ask: Ask) => this.answer(name, ask)]);
    Object.assign(this, Object.fromEntries(calls));
  }

  /**
   * The call is recorded and its note shown in every mood. After that, silence ends it without any
   * callback; otherwise `success` or `fail` comes first and `complete` last.
   */
  private async answer(name: string, ask: Ask): Promise<void> {
    this.heard.push([name, ask]);
    const seen = SEEN[name]?.(ask);
    if (seen) note(`${seen}`);
    const { mood } = this.channel;
    if (mood === 'silent') return;
    if (mood === 'willing') {
      // The mood was read before this wait, so changing it while a payment runs does not turn the
      // success into a failure.
      const answer = await ANSWERS[name]?.(this.channel, ask); // also when nobody wants to hear it
      ask.success?.((answer as object) ?? {});
    } else ask.fail?.({ errMsg: mood });
    ask.complete?.();
  }

  getSystemInfoSync(): object {
    const { innerWidth: windowWidth, innerHeight: windowHeight } = globalThis;
    return { model: 'sample', system: 'Android', windowWidth, windowHeight };
  }

  getLaunchOptionsSync(): object {
    return {};
  }

  getUpdateManager(): object {
    // The listeners are never called, so no update is ever announced; applying one just reloads
    // the page.
    return { onCheckForUpdate() {}, onUpdateReady() {}, applyUpdate: () => location.reload() };
  }

  onShareAppMessage(): void {}
}

/** The publisher's SDK in the host of `ombret`. */
export class FakeOmgame {
  readonly heard: [name: string, message?: object][] = [];
  readonly app_version = '1.0';
  readonly channel = 'sample';
  openId?: string;
  role_id?: unknown;

  constructor(private readonly publisher: FakeChannel) {}

  async init(): Promise<void> {}

  async omLogin(): Promise<object> {
    const { mood, account } = this.publisher;
    // This promise never settles, as with a host that does not react. A refusal or a cancellation
    // rejects instead, with the mood as its message, and `openId` stays as it was.
    if (mood === 'silent') return new Promise(() => {});
    if (mood !== 'willing') throw new Error(mood);
    this.openId = account;
    return { openid: account };
  }

  async omPay(order: Message): Promise<unknown> {
    this.heard.push(['omPay', order]);
    // The channel's `settle` looks for `orderId`, so the number is copied to that name. A refusal
    // does not reject here: it resolves with a code such as -1.
    return this.publisher.pay({ ...order, orderId: order.order_id });
  }

  async omReportRoleInfo(role: Message): Promise<void> {
    this.heard.push(['omReportRoleInfo', role]);
    this.role_id = role.role_id;
  }

  async omGetBoxList({ page, count }: { page: number; count: number }): Promise<object> {
    // Pages count from 0: page 1 with a count of 10 gives the games at 10 to 19. A page past the
    // end gives an empty list.
    return { data: { data: games.slice(page * count, (page + 1) * count) } };
  }

  async omClickBox(game: object): Promise<void> {
    this.heard.push(['omClickBox', game]);
  }

  async omClickOpenBox(): Promise<void> {
    this.heard.push(['omClickOpenBox']);
  }
}
