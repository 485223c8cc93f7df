/**
 * The end of a fight against a boss whom many wound: what it has done to him slides in before the rewards. It is a victory
 * in any case. A mode says where the player goes on:
 *
 *     export class PanelBeastResult extends BossResult {
 *       protected override goOn(): void {
 *         dispatchEvent(def.OPEN_BEAST);
 *       }
 *     }
 */
import type { Group } from '#engine/display/group';
import type { Label } from '#engine/text/label';
import type { ItemCount } from '#ui/rows/items';
import { itoa } from '#ui/texts/numberTexts';
import { toCity } from '../view/toCity.ts';
import { BattleResultState, PanelBattleResult } from './panelBattleResult.ts';
import { ASIDE } from './resultPanel.ts';

export abstract class BossResult extends PanelBattleResult {
  declare readonly gpDamage: Group;
  declare readonly lbMyDamage: Label;

  /** `share`: of his whole life, such as 12.5% */
  constructor(
    reward: readonly ItemCount[],
    private readonly damage: number,
    private readonly share: string,
  ) {
    super(BattleResultState.Win, reward);
    this.skin = 'PanelRevoltBattleResult2';
    this.byClose(() => toCity(() => this.goOn()));
  }

  /** The city stands there again. */
  protected abstract goOn(): unknown;

  override onCreate(): void {
    const { gpDamage, lbMyDamage, damage, share } = this;
    lbMyDamage.text = `${itoa(damage)}(${share})`;
    this.putAside(gpDamage, -ASIDE);
    super.onCreate({ cb1: (next) => this.slideIn(gpDamage, next) });
  }
}
