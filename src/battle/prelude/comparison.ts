/** What all panels before a fight do: both sides with their power, the sign of danger, the ways to the formation and on. */
import type { Box } from '#engine/display/box';
import type { Parts } from '#engine/skins/parts';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { sum } from '#framework/helpers/lists';
import { kuser } from '#framework/kuser';
import { num2str } from '#framework/text/shortNumber';
import { getArmyPower } from '#hero/properties/power';
import '#hero/factions/countryFlags';
import { tap } from '#ui/tap';
import { View } from '#ui/view';
import { setDangerousSign } from '../army/dangerSign.ts';
import { WidgetEmBattleHeroList } from './widgetEmBattleHeroList.ts';

type Common = Omit<Parts<'PanelEmbattleStage'>, 'lbLStage' | 'lsReward' | 'wgtChangeTeam'>;

export interface Comparison extends Common {
  /** chooses the team that fights; its name differs */
  wgtChangeTeam?: Box;
  wgtTeam?: Box;
}

/** Half of what the bar at the head of the screen and the title that stands out of the panel take from it. */
const BELOW_HEAD = 64;

export class Comparison extends View {
  /** both of the player's teams fight */
  t2 = false;
  /** 0 until they are known */
  protected ownPower = 0;
  protected enemyPower = 0;
  /** the player's side has changed since it was drawn */
  private isStale = false;

  /** Both teams of both sides need the whole room below the head bar. */
  override resize(): void {
    super.resize();
    if (this.t2) this.verticalCenter = BELOW_HEAD * this.scaleY;
  }

  override onCreate(): void {
    this.showEnemySide();
    if (this.t2) this.config.bottom = 0;
    for (const choice of [this.wgtChangeTeam, this.wgtTeam]) if (choice && this.t2) choice.showing = false;
    const { dsMainEmbattle, dsMainEmbattles, dsEmbattlePower, dsEmbattlePower2team } = kuser.embattle;
    // heroes grow too while the panel is open; the formation's model catches up after its sources have told
    for (const source of [dsMainEmbattle, dsMainEmbattles, dsEmbattlePower, dsEmbattlePower2team]) {
      const markStale = () => {
        this.isStale = true;
      };
      this.bindWithFunc<unknown>(source, markStale, false);
    }
    tap(this.btnEmbattle, () => dispatchEvent(def.OPEN_EMBATTLE));
    tap(this.btnFight, () => this.fight());
    this.showOwnSide();
    this.resize(); // it is as high as its teams
  }

  override onUpdate(): void {
    if (this.isStale) this.showOwnSide();
  }

  /** What is known from the beginning; it also tells whether both teams fight. */
  protected showEnemySide(): void {}

  protected fight(): void {}

  private showOwnSide(): void {
    const { otherEmbattle, otherEmbattles, dsEmbattlePower, dsEmbattlePower2team } = kuser.embattle;
    const teams = this.t2 ? otherEmbattles : [otherEmbattle];
    this.isStale = false;
    this.fillRows(this.gpEmbattle1, teams, (row, team) => {
      row.isMine = true;
      row.setHeroDatas(team);
    });
    this.widgetCountryMine.setEmabttle(otherEmbattle, teams);
    this.ownPower = (this.t2 ? dsEmbattlePower2team : dsEmbattlePower).value;
    this.blPower1.text = num2str(this.ownPower);
    this.showOdds();
  }

  /** Several armies make it a fight of both teams. */
  protected showArmies(armies: readonly number[], format = num2str): void {
    this.t2 ||= armies.length > 1;
    this.fillRows(this.gpEmbattle2, armies, (row, army) => row.setEnemy(army));
    this.widgetCountryEmeny.setArmy(...armies);
    this.showEnemyPower(sum(armies.map((army) => getArmyPower(army))), format);
  }

  protected showEnemyPower(power: number, format = num2str): void {
    this.enemyPower = power;
    this.blPower2.text = format(power, true);
    this.showOdds();
  }

  protected showOdds(): void {
    const { imSignBg, imSign, ownPower, enemyPower } = this;
    if (ownPower && enemyPower) setDangerousSign(imSignBg, imSign, ownPower, enemyPower);
  }

  /** One for each team, numbered when both fight. */
  protected fillRows<T>(rows: Box, teams: readonly T[], fill: (row: WidgetEmBattleHeroList, team: T) => void): void {
    teams.forEach((team, i) => {
      const row = (rows.children[i] as WidgetEmBattleHeroList) ?? rows.addChild(new WidgetEmBattleHeroList());
      if (this.t2) row.team = i + 1;
      fill(row, team);
    });
  }
}
