/** A floor behind the player gives its reward again: some times a day for nothing, then for diamonds. */
import type { TowerLine } from '#battle/prelude/tower';
import type { Box } from '#engine/display/box';
import type { Label } from '#engine/text/label';
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { getCurrPrivilege, getNextVipCount } from '#player/privilege';
import { showUpgradeVipNotice } from '#player/upgradeVipNotice';
import { alert, showMessage } from '#ui/messages/prompts';
import { clearedFloors } from './records.ts';

const BUY_SWEEP = 28109;
const PAID = 'killGeneralSweepPay';

export const freeSweeps = (): number => getCurrPrivilege().get('killGeneralSweepFree') ?? 0;

/** How many can be bought in a day, how many have been, and what the next one costs. */
export function paidSweeps() {
  const [, prices] = getConst<readonly [item: number, prices: readonly number[]]>('KILL_GENERAL_SWEEP_COST', [0, [0]]);
  const used = kuser.remote.fetch(`counter.today.${PAID}`, 0);
  return { most: getCurrPrivilege().get(PAID) ?? 0, used, price: prices[Math.min(used, prices.length - 1)] };
}

interface Priced {
  gpCount: Box;
  gpCost: Box;
  lbCost: Label;
}

/** Free ones as long as there are any, then the price; neither when the player can have no more. */
export function showSweepPrice({ gpCount, gpCost, lbCost }: Priced): void {
  const { most, used, price } = paidSweeps();
  const isFree = kuser.KillGeneralManager.dsSweep.value > 0;
  gpCount.visible = isFree;
  gpCost.visible = !isFree && (used < most || getNextVipCount(PAID) >= 0);
  lbCost.text = String(price);
}

export function sweep(line: TowerLine): void {
  const { KillGeneralManager: tower } = kuser;
  const go = () => tower.doKillGeneralSweep(line);
  if (clearedFloors(line) < 1) {
    showMessage(code.KILLGENERAL_SWEEP_NO);
    return;
  }
  if (tower.dsSweep.value > 0) {
    go();
    return;
  }
  const { most, used, price } = paidSweeps();
  if (used < most) {
    alert(go, null, BUY_SWEEP, price);
    return;
  }
  const vip = getNextVipCount(PAID);
  if (vip >= 0) showUpgradeVipNotice(vip);
  else showMessage(code.TIMES_USED_UP);
}
