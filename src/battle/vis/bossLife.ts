/** The long life of a boss as bars that lie one upon the other, with its share as text. Skins place it as `BossLife`. */
import type { Image } from '#engine/display/image';
import type { Label } from '#engine/text/label';
import { toPercent } from '#framework/helpers/numbers';
import { pub } from '#framework/pub';

export interface BossLife {
  /** the uppermost bar, the one below it, and the tip at its end */
  imHp1: Image;
  imHp2: Image;
  imHp3: Image;
  lbHpText: Label;
}

/** of a full bar */
export const LIFE_WIDTH = 381;
/** A tip that is narrower than this share of the bar would stand alone. */
const LEAST_TIP = 0.01;
/** Neither full nor empty as long as there is a difference. */
const [ALMOST_NONE, ALMOST_FULL] = [0.001, 0.999];

function shareText(share: number): string {
  if (share > 0 && share < ALMOST_NONE) return toPercent(ALMOST_NONE);
  return toPercent(share > ALMOST_FULL && share < 1 ? ALMOST_FULL : share);
}

/** Below 0 nothing is known of it, and nothing shows. */
export function showBossLife(parts: BossLife, hp: number, hpMax: number, stack = pub.BOSS_HP_STACK): void {
  const { imHp1, imHp2, imHp3, lbHpText } = parts;
  const isThere = hp >= 0;
  imHp1.visible = lbHpText.visible = isThere;
  const bars = isThere && hpMax ? hp / (hpMax / stack) : 0;
  const width = (bars > 0 && bars % 1 === 0 ? 1 : bars % 1) * LIFE_WIDTH;
  imHp1.width = width;
  imHp2.visible = Math.ceil(bars) > 1;
  imHp3.right = LIFE_WIDTH - width;
  imHp3.visible = width / LIFE_WIDTH > LEAST_TIP;
  lbHpText.text = shareText(hpMax ? hp / hpMax : 0);
}
