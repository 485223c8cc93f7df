/**
 * The month's calendar: a gift for each day on which the player comes.
 *
 * @namespace campaign
 */
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { DataSource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import type { Answer } from '#net/reply';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { PanelCampainEmpty } from '../hubs/panelCampainEmpty.ts';
import { PanelSign } from './panelSign.ts';
import type { SignData } from './records.ts';

/**
 * A gift still to take gives 1, and so does "claimed" with an r of 2. "claimed" with 0 or -1 gives
 * 0, since a recharge that is only offered lights no dot. Without a record it is 0 too.
 */
const hasGift = (sign: SignData | undefined): number =>
  sign && (sign.state !== 'claimed' || (sign.r ?? 0) > 0) ? 1 : 0;

export class SignManager {
  /**
   * Fields are set before the constructor's body runs, which hands this one on as the red dot.
   */
  readonly upMain = new Translate(kuser.remote.source('basicSignData'), hasGift).forever();

  constructor() {
    kuser.redot.sign = this.upMain as DataSource<unknown>;
    // The entry is open from the start; nothing in this class closes it.
    kuser.open.sign = new DataSource<unknown>(1);
    // Each event builds a new page in a new frame.
    addEventListener('sign', () => director.scene.push(new PanelCampainEmpty(new PanelSign())));
  }

  /**
   * The result is that of requestOnce, while done hears the server's answer later.
   */
  doClaimSignReward(done: Answer): boolean {
    return requestOnce(route.signReward, {}, done);
  }

  /** For the days that were missed. */
  doClaimSupplementReward(done: Answer): boolean {
    return requestOnce(route.claimSupplementReward, {}, done);
  }
}

declare module '#framework/kuser' {
  interface User {
    sign: SignManager;
  }
}
