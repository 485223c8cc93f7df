/** @namespace kexSDK */
import { type FeatureKey, PlatName } from '#framework/plat/editionNames';
import { editionSettings } from '#framework/plat/editionSettings';
import { sendToNative } from '#framework/plat/native';
import { leaveAccount } from '#player/logout';
import type { Message, Token, TokenDone } from '../adapter.ts';
import { KexCode } from '../codes.ts';
import { AccountChoice, chosenToken } from './accountChoice.ts';
import { Milestone, passes } from './milestones.ts';
import { eventTable } from './shellPlatform.ts';
import { INVITATION, StorePlatform } from './storePlatform.ts';

/** Names that the publisher's advertisers know. */
const EVENTS = {
  app_open: 'af_app_opened',
  login: 'af_login',
  create_role: 'af_create_role',
  first_battle: 'af_first_battle',
  first_gacha: 'af_first_gacha',
  level_20: 'af_level_achieved_20',
  level_25: 'af_level_achieved_25',
  charge_first: 'af_first_purchase',
  tutorial_end: 'af_tutorial_end',
};

/**
 * The stage whose battle counts as the player's first.
 */
const FIRST_STAGE = 1;
/**
 * The state of a quest whose reward has been taken.
 */
const CLAIMED = -1;

/**
 * What both Mirow editions share: they watch the player's values and mark an event when one
 * reaches a point that the advertisers know. The first value of each milestone only sets the
 * start, so a player who logs in at level 30 does not set off the marks for 20 and 25.
 */
abstract class MirowPlatform extends StorePlatform {
  override readonly eventDict = eventTable(Object.entries(EVENTS));
  private readonly _level = new Milestone();
  private readonly _recrit_hero = new Milestone();
  private readonly _rexp = new Milestone();
  /**
   * The quest's state as last told. Zero stands for not having heard of it yet.
   */
  private _stat = 0;

  /**
   * The event table is a field of this class and is filled only after super() has returned, so the
   * first event has to be marked after that.
   */
  constructor() {
    super();
    this.markEvent('app_open');
  }

  protected override features(): FeatureKey[] {
    return ['support_set_clipboard', 'support_notice', 'support_account'];
  }

  /** Tells of a login before it goes on. */
  protected succeed(token: Token | undefined, done: TokenDone): void {
    this.markEvent('login');
    done(KexCode.OK, token);
  }

  override onRegister(): void {
    this.markEvent('create_role');
  }

  open_invite(): void {
    sendToNative('sdkInvite', { link: editionSettings().shareLink, quote: INVITATION });
  }

  // Milestones

  on_level_change(level: number): void {
    const rise = this._level.next(level);
    // One rise can pass both marks: from 19 to 25 tells of 20 and of 25. The text built here has
    // to be a key of EVENTS, so a new mark needs an entry there.
    for (const mark of [20, 25]) if (passes(rise, mark)) this.markEvent(`level_${mark}`);
  }

  on_damond_recrit_hero(count: number): void {
    // Told when the count goes from below 1 to 1 or more, for instance from 0 to 10 in one go.
    if (passes(this._recrit_hero.next(count), 1)) this.markEvent('first_gacha');
  }

  on_recharge_change(total: number): void {
    const { from, to } = this._rexp.next(total);
    // Only a total known to have been zero counts. If the first value is already 60, the rise is
    // from 60 to 60 and nothing is told.
    if (from === 0 && to !== 0) this.markEvent('charge_first');
  }

  on_battleEnd(stageId: number): void {
    if (stageId === FIRST_STAGE) this.markEvent('first_battle');
  }

  /** `state`: of the quest that ends the tutorial */
  on_claim_100_hero(state: number): void {
    // The quest must have been seen in another state before: 0, 1, -1 marks the end, while a first
    // state of -1 does not. A repeated -1 is not told again, since _stat holds it by then.
    if (this._stat !== 0 && this._stat !== CLAIMED && state === CLAIMED) this.markEvent('tutorial_end');
    this._stat = state;
  }
}

export class KexPlatformMirow extends MirowPlatform {
  override name = PlatName.mirow;
  private readonly choice = new AccountChoice('kexSDK.PanelMirowaLogin');

  override login(done: TokenDone): void {
    // A login with a known token and one with a chosen account both end in succeed, so the event
    // is marked before done hears of either. The last argument is done itself, and what it hears
    // that way marks nothing.
    this.choice.login(
      ({ token }) => this.onToken(token, (_, known) => this.succeed(known, done)),
      (answer) => this.succeed(chosenToken(answer, this.PORT2), done),
      done,
    );
  }

  changeAccount(): void {
    this.choice.change();
  }
}

export class KexPlatformMirowIOS extends MirowPlatform {
  override name = PlatName.mirowIOS;

  protected override alwaysSecure(): boolean {
    return true;
  }

  override login(done: TokenDone): void {
    // A code other than zero goes straight to the caller. Only a success is marked as a login.
    super.login((code, token) => (code ? done(code) : this.succeed(token, done)));
  }

  /** The login screen that follows asks the shell anew. */
  changeAccount(): void {
    leaveAccount();
  }

  /**
   * The money is taken from the shop's answer and, being spread last, replaces what the base class
   * may have put there.
   */
  protected override finished(purchase: Message, buyer: Message, answer: Message): Message {
    return { ...super.finished(purchase, buyer, answer), money: answer.money };
  }
}
