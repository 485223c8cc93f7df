/** @namespace kexSDK */
import { type FeatureKey, PlatName } from '#framework/plat/editionNames';
import { editionSettings } from '#framework/plat/editionSettings';
import { sendToNative } from '#framework/plat/native';
import { getPayCdataByIds } from '#ui/costs/prices';
import type { Message, PayDone, Price, TokenDone } from '../adapter.ts';
import { KexCode } from '../codes.ts';
import { facade } from '../kexPlatform.ts';
import { AccountChoice, chosenToken } from './accountChoice.ts';
import { followBackKey } from './backKey.ts';
import { GuildMembership, Milestone, steps } from './milestones.ts';
import { orderData } from './orderData.ts';
import { PROFILE, roleData } from './roleData.ts';
import { eventTable, type PayMessage, ShellPlatform } from './shellPlatform.ts';

/**
 * This adds a field to the shared settings type, for the compiler only; nothing happens at run
 * time.
 */
declare module '#framework/plat/editionSettings' {
  interface EditionSettings {
    /** the one that the publisher knows for all realms */
    zoneId?: string;
  }
}

/**
 * Used when the answer for a known account brings no game code, or an empty one.
 */
const GAME_CODE = 'onestore';

/** Of five stages or levels one is told. */
const isTold = (count: number): boolean => count % 5 === 1;

/**
 * Fills up but never cuts: 6 with width 3 gives "006", and 1234 stays "1234".
 */
const padded = (value: unknown, width: number): string => String(value).padStart(width, '0');

/** Cards whose purchase is told, by their ids. */
const CARDS: Partial<Record<number, string>> = { 14: 'BP_standard', 3: 'BP_premium' };

/**
 * Each name stands for itself in the table that `markEvent` uses. Names built from a number, such
 * as "level_006", are not listed and go out through `markSpecailEvent`.
 */
const EVENTS = [
  ...['login_complete', 'create_nickname', 'dungeon_001_start', 'dungeon_001_end', 'level_001', 'class_001'],
  ...['VIP_01', 'SVIP_01', 'join_guild', 'purchase_170gems', 'BP_standard', 'BP_premium'],
];

const CHOOSER = 'kexSDK.PanelKoreaLogin';

/** The player picks an account in the game, and the publisher's advertisers hear how far he comes. */
abstract class KoreaPlatform extends ShellPlatform {
  override readonly eventDict = eventTable(EVENTS.map((name) => [name, name]));
  protected readonly choice = new AccountChoice(CHOOSER);
  /** asks the shell for receipts that nobody has settled */
  protected readonly checkPay: string = 'sdkCheckPay';
  /**
   * Each kind of level has its own progress, so a step in one is not taken for a step in another.
   */
  private readonly _level = new Milestone();
  private readonly _nvip = new Milestone();
  private readonly _vip = new Milestone();
  private readonly guild = new GuildMembership();
  private _title?: number;

  /**
   * `EditionPlatform` calls this from its constructor, before the fields of this class are set, so
   * the list must not depend on them.
   */
  protected override features(): FeatureKey[] {
    return ['support_set_clipboard', 'support_active_logout', 'support_notice', 'support_account'];
  }

  // The account

  override login(done: TokenDone): void {
    // Both ways to log in end here, with a token built from the shell's answer and the pair of
    // ports.
    const succeed = (answer: Message) => done(KexCode.OK, chosenToken(answer, this.PORT2));
    const onKnown = (answer: Message) => {
      // The code is set before `succeed`, so whoever is called back can already read it. An
      // account that the player has just chosen goes to `succeed` directly and leaves the code as
      // it was.
      this.set_game_code({ game_code: answer.game_code || GAME_CODE });
      succeed(answer);
    };
    this.choice.login(onKnown, succeed, done);
  }

  override logout(done: (code: number) => unknown): void {
    // Whatever the shell answers, the caller hears OK, but not before that answer has come.
    sendToNative('sdkLogout', {}, () => done(KexCode.OK));
  }

  changeAccount(): void {
    this.choice.change();
  }

  /** The shell tells of it in another way. */
  protected override onShellLogout(): void {}

  // The role

  private zoned(role: Message): Message {
    // Makes a copy, so the role that was passed in keeps its own zone.
    return { ...role, zoneId: editionSettings().zoneId };
  }

  protected override roleData(): Message {
    return this.zoned(super.roleData());
  }

  override onLogin(): void {
    // The role is uploaded first, then open receipts are asked for, then the café and the event
    // follow. The test of all editions compares this order.
    super.onLogin();
    this.settlePending();
    sendToNative('sdkCafe');
    this.markEvent('create_nickname');
  }

  override onRegister(): void {
    const { REQURL_BASE, SESSION: session, game_user_info } = facade();
    const { uid, name } = game_user_info;
    const body = { uid, name, serverIdNum: editionSettings().zoneId, session };
    // Nobody waits for the registration at the account service, and a failure of it does not hold
    // up the upload and the event below.
    facade().post(`${REQURL_BASE}preRegister`, body, () => {});
    super.onRegister();
    this.markEvent('login_complete');
  }

  // Purchases

  protected payMessage(reply: Message, price: Price): PayMessage {
    // This role comes from the imported function and not from the method above, so the publisher's
    // zone has to be put in here as well.
    return { roleData: this.zoned(roleData([...PROFILE, 'rexp'])), payData: orderData(reply, price) };
  }

  override pay(reply: Message, price: Price, done: PayDone): void {
    super.pay(reply, price, (answer: Message) => {
      // The receipts are sent off before the caller hears of the payment, though their crediting
      // is not awaited.
      this.settle(answer);
      done(answer);
    });
  }

  protected settlePending(): void {
    sendToNative(this.checkPay, {}, (answer) => this.settle(answer));
  }

  /** The account service credits each receipt once, whoever brings it and how often. */
  private settle({ code, receipts }: Message): void {
    const { REQURL_BASE, APP_ID, KEC_ID } = facade();
    // A refused or cancelled payment posts nothing to the account service.
    if (code !== KexCode.OK) return;
    facade().post(`${REQURL_BASE}channelOp/${APP_ID}/${KEC_ID}/bill`, { receipts }, () => {});
  }

  // Milestones

  markSpecailEvent(name: string): void {
    // The name goes to the shell as it is, without the table of `markEvent`, which is why it can
    // carry a number.
    sendToNative('sdkMarkEvent', { adjust: name });
  }

  on_level_change(level: number): void {
    // A jump over several levels is told step by step: among the steps 5 to 12 only 6 and 11 pass
    // `isTold`, giving "level_006" and "level_011".
    for (const step of steps(this._level.next(level))) {
      if (isTold(step)) this.markSpecailEvent(`level_${padded(step, 3)}`);
    }
  }

  on_nvip_change(level: number): void {
    for (const step of steps(this._nvip.next(level))) this.markSpecailEvent(`VIP_${padded(step, 2)}`);
  }

  on_vip_change(level: number): void {
    for (const step of steps(this._vip.next(level))) this.markSpecailEvent(`SVIP_${padded(step, 2)}`);
  }

  on_title_change(title: number): void {
    // The first title is only remembered, since it may be an old one. After that 3 to 4 tells
    // "class_004", and 4 again tells nothing.
    const isNew = this._title !== undefined && this._title !== title;
    this._title = title;
    if (isNew) this.markSpecailEvent(`class_${padded(title, 3)}`);
  }

  on_corps_change(guildId: unknown): void {
    if (this.guild.joins(guildId)) this.markEvent('join_guild');
  }

  on_battleBegin(stageId: number): void {
    // Stages 1, 6 and 11 are told, 2 to 5 are not; stage 6 gives "dungeon_006_start".
    if (isTold(stageId)) this.markSpecailEvent(`dungeon_${padded(stageId, 3)}_start`);
  }

  on_battleEnd(stageId: number): void {
    if (isTold(stageId)) this.markSpecailEvent(`dungeon_${padded(stageId, 3)}_end`);
  }

  on_pay_success(payId: number): void {
    const amount = getPayCdataByIds([payId])?.amount;
    // A purchase without a known amount, or with amount 0, is not told. An amount of 170 gives
    // "buy_170gem".
    if (amount) this.markSpecailEvent(`buy_${amount}gem`);
  }

  on_mooncard_Buy(cardId: number): void {
    this.markEvent(CARDS[cardId] ?? '');
  }

  // Friends and help

  override share(): void {
    sendToNative('sdkShare', { text: '测试', imgPath: '', url: editionSettings().shareLink });
  }

  override open_suggest(): void {
    sendToNative('sdkSugguest');
  }

  open_invite(): void {
    sendToNative('sdkInvite');
  }
}

export class KexPlatformKoreaAnd extends KoreaPlatform {
  override name: string = PlatName.koreaAnd;
  override game_code = '';

  constructor() {
    super();
    // The same name as for `choice`, so the back key and the login mean the same panel.
    followBackKey('sdkQuit', CHOOSER);
  }
}

/**
 * It inherits the back key and the account panel along with the rest; only the name differs.
 */
export class KexPlatformKoreaAndTest extends KexPlatformKoreaAnd {
  override name = PlatName.koreaAndTest;
}

/** It has no game code. */
export class KexPlatformKoreaIOS extends KoreaPlatform {
  override name = PlatName.koreaIOS;
  /**
   * Replaces the chooser that the base class has already built. Nothing has used that one by then,
   * as `choice` is read only when a method runs.
   */
  protected override readonly choice = new AccountChoice('kexSDK.PanelKoreaLoginIOS');
  protected override readonly checkPay = 'sdkPayCheck';

  /**
   * `login` calls this for every known account, so it has to exist and do nothing here.
   */
  override set_game_code(): void {}

  override pay(reply: Message, price: Price, done: PayDone): void {
    // Older receipts are asked for before the new purchase goes to the shell, but their answer is
    // not awaited.
    this.settlePending();
    super.pay(reply, price, done);
  }
}
