/** @namespace vis */
import { Component } from '#engine/display/component';
import { skinned } from '#engine/skins/skinned';
import { toPercent } from '#framework/helpers/numbers';
import { str } from '#framework/strings';

/** A life that is shown as several bars, one upon the other. */
export abstract class BossHpBase extends Component {
  hpMax = 0;
  stack = 1;
  /** health of one bar */
  oneHp = 0;
  private shown = 0;

  get hp(): number {
    return this.shown;
  }
  set hp(hp: number) {
    this.shown = hp;
    this.update();
  }

  setHpMax(hpMax: number, stack = 1): void {
    this.hpMax = hpMax;
    this.stack = stack;
    this.oneHp = hpMax / stack;
  }

  protected abstract update(): void;
}

/** A tip that is narrower than this share of the bar would stand alone. */
const LEAST_TIP = 0.01;
/** Neither full nor empty as long as there is a difference. */
const [ALMOST_NONE, ALMOST_FULL] = [0.001, 0.999];

function shareText(share: number): string {
  if (share > 0 && share < ALMOST_NONE) return toPercent(ALMOST_NONE);
  return toPercent(share > ALMOST_FULL && share < 1 ? ALMOST_FULL : share);
}

/** The life of a boss, and what the player has taken of it so far. */
export class WidgetBossHp extends skinned(BossHpBase, 'WidgetBossHp') {
  /** of one bar */
  readonly hpWidth = 381;

  protected override update(): void {
    const { hp, hpMax, hpWidth, imHp1, imHp2, imHp3, lbHpText } = this;
    const isThere = hp >= 0;
    imHp1.visible = lbHpText.visible = isThere;
    const bars = isThere && hpMax ? hp / this.oneHp : 0;
    const width = (bars > 0 && bars % 1 === 0 ? 1 : bars % 1) * hpWidth;
    imHp1.width = width;
    imHp2.visible = Math.ceil(bars) > 1;
    imHp3.right = hpWidth - width;
    imHp3.visible = width / hpWidth > LEAST_TIP;
    lbHpText.text = shareText(hpMax ? hp / hpMax : 0);
  }

  setHurt(damage: number): void {
    const { hpMax } = this;
    this.lbHurt.text = str('lbBattleDamage', Math.floor(damage));
    this.lbHurtRate.text = str('lbBattleDamageRate', hpMax ? toPercent(damage / hpMax) : '0%');
  }
}
