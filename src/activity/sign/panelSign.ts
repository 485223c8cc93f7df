/**
 * The month's calendar.
 *
 * @namespace campaign
 */
import type { ItemTap } from '#engine/lists/list';
import { config } from '#framework/config';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { alert } from '#ui/messages/prompts';
import { spanPage } from '#ui/placing';
import { itemTap } from '#ui/tap';
import { campaignPage } from '../hubs/panelCampainEmpty.ts';
import { IrSignReward, type SignDay, SignRewardState } from './irSignReward.ts';
import { SIGN_TYPE_1, type SignData } from './records.ts';

const ASK_RECHARGE = 32301;
const { claimed, canClaim, againClaim, canAgainClaim, noAchive } = SignRewardState;

/**
 * The present day is count + 1. With a count of 4, days 1 to 4 are claimed, day 6 and later are
 * still to come, and only day 5 gets as far as state and r.
 */
function stateOf(id: number, { count, state, r = 0 }: SignData): SignRewardState {
  if (id <= count) return claimed;
  if (id > count + 1) return noAchive;
  if (state !== 'claimed') return canClaim;
  if (r === -1) return claimed;
  // A missing r counts as 0, so the player is asked to recharge. With -1 dealt with above, any
  // other number allows the second claim.
  return r ? canAgainClaim : againClaim;
}

export function daysOf(sign: SignData): SignDay[] {
  const days = Object.values(table.getGroup('basicSign', SIGN_TYPE_1)?.[sign.group ?? 1] ?? {});
  // The present day stays marked after its gift is taken, until count itself rises.
  return days.map((cdata) => ({ cdata, state: stateOf(cdata.id, sign), isToday: cdata.id === sign.count + 1 }));
}

export class PanelSign extends campaignPage('PanelSign') {
  protected override readonly fit = spanPage;

  override onCreate(): void {
    super.onCreate();
    this.lsSign.itemRenderer = IrSignReward;
    itemTap(this.lsSign, ({ item }: ItemTap<SignDay>) => this.onTap(item));
    // The rows are built from the record alone. A tap changes none of them itself, and without a
    // record the list is empty.
    this.agent.bindWithFunc(kuser.remote.source('basicSignData'), (sign) => {
      this.lsSign.data = sign ? daysOf(sign) : [];
    });
  }

  private onTap({ state, cdata: { id } }: SignDay): void {
    // The question sends no request: againClaim is neither of the states that the next line lets
    // through.
    if (state === againClaim) alert(() => dispatchEvent(def.OPEN_RECHARGE), null, ASK_RECHARGE);
    if (state !== canClaim && state !== canAgainClaim) return;
    kuser.sign.doClaimSignReward(({ code }) => {
      // Only an answer without an error code is reported to the SDK, and only where one is in use.
      if (!code && config.useSdk) kex.invoke_inst('on_sign', id);
    });
  }
}
