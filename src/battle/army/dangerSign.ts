/** @namespace battle */
import type { Image } from '#engine/display/image';
import { getConst } from '#framework/lookups';

/** From the mildest on. The worst sign has no background of its own. */
const SIGNS = 4;
const BACKGROUNDS = 3;

/** Warns before a fight how strong the enemy is. Both powers are known. */
export function setDangerousSign(background: Image, sign: Image, ownPower: number, enemyPower: number): void {
  const ratio = enemyPower / ownPower;
  const limits = getConst<number[]>('BATTLE_SIGN_POWER_RATIO', [1, 1, 1]).slice(0, SIGNS - 1);
  const within = limits.findIndex((limit) => ratio <= limit);
  const step = within < 0 ? SIGNS : within + 1;
  sign.source = `NDDJ-0${step}_png`;
  background.source = `NSKZ-UID-0${Math.min(step, BACKGROUNDS)}_png`;
}
