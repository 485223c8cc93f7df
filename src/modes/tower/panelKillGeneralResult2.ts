/** @namespace killGeneral */
import type { TowerLine } from '#battle/prelude/tower';
import { BattleResultState, PanelBattleResult } from '#battle/results/panelBattleResult';
import { toCity } from '#battle/view/toCity';
import type { BestPass } from '#battle/vis/widgetBattleBestPass';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import type { ItemCount } from '#ui/rows/items';
import type { View } from '#ui/view';
import { PanelKillGeneralInfo } from './panelKillGeneralInfo.ts';

/** Of the player: he has been offered the quests of a hero after a defeat. */
const OFFERED = 'failHeroQust';

/** The end of a fight for a floor, which leads back to the tower. */
export class PanelKillGeneralResult2 extends PanelBattleResult {
  constructor(
    result: BattleResultState,
    reward: readonly ItemCount[] | undefined,
    private readonly line: TowerLine,
    private readonly floor: number,
    best: BestPass | undefined,
  ) {
    super(result, reward, best);
    this.t2 = line > 1;
    this.byClose(this.goBack, this);
  }

  private goBack(): void {
    const isWon = this.result === BattleResultState.Win;
    toCity(
      () => director.scene.push(new PanelKillGeneralInfo(this.line, isWon)),
      (city) => isWon || this.offerQuests(city),
    );
  }

  /** Once in a lifetime, before whatever else the city has to say. */
  private offerQuests(city: View): void {
    const floors = getConst<readonly number[]>('heroQuestKillGeneral', [4, 5, 6]);
    if (kuser.getData(OFFERED) || !floors.includes(this.floor)) return;
    city.addInvokeDisplayAtIndex(() => kuser.activityMan.getOpenActivityByClientType('heroQuest')?.invokeDisplay(), 0);
    kuser.setData(OFFERED, 1);
  }
}
