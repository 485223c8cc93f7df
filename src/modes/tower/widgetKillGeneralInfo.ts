/** @namespace killGeneral */
import { PanelEmbattleKillGeneral } from '#battle/prelude/panelEmbattleKillGeneral';
import { Group } from '#engine/display/group';
import { widget } from '#engine/skins/skinned';
import { tween } from '#engine/tween';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { sum } from '#framework/helpers/lists';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { getHeroIdle } from '#hero/figures/heroIdle';
import { getArmyPower } from '#hero/properties/power';
import { showMessage } from '#ui/messages/prompts';
import { CountryFlagType, getCountryFlagByHid } from '#ui/pictures/factionImages';
import { getArmyBossArmy } from '#ui/rows/armies';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { firstSwept, floorToFight, type Storey } from './storeys.ts';
import { freeSweeps, paidSweeps, showSweepPrice, sweep } from './sweep.ts';

/**
 * FIGURE is the scale of the guards' figures, LIGHT the time in which the fight button fades in.
 */
const FIGURE = 0.51;
const LIGHT = 300;

/**
 * A storey of the tower: who guards it, and what the player can do there.
 *
 * @namespace global
 */
export class WidgetKillGeneralInfo extends widget('WidgetKillGeneralInfo') {
  private readonly agent = new ViewAgent(this);

  constructor(storey: Storey | undefined) {
    super();
    // All is hidden first, and show brings back what applies. An undefined storey stays blank but
    // still takes its place in the tower.
    for (const part of [this.gpHero, this.gpLayer, this.bnFight, this.gpSweep]) part.visible = false;
    if (storey) this.show(storey);
  }

  private show(storey: Storey): void {
    const { id, layer, isLayer } = storey;
    // 0 on the floor to be fought, 1 just below it, negative above. Standing at 12, floor 11 gives
    // 1 and floor 14 gives -2.
    const beaten = floorToFight(id) - layer;
    tap(this.bnFight, () => this.fight(storey));
    tap(this.bnSweep, () => sweep(id));
    this.bnFight.visible = isLayer;
    // Only the newest cleared floor offers a sweep, and only from the lowest swept floor on: if
    // that is 5, a player standing at 5 sees none on floor 4.
    this.gpSweep.visible = beaten === 1 && layer >= firstSwept();
    if (this.gpSweep.visible) this.followPrice();
    // Floors further back stay blank, which also saves building their guards. The floors above
    // pass, as their value is negative.
    if (beaten > 1) return;
    this.gpHero.visible = true;
    this.gpLayer.visible = true;
    this.lbLayer.text = str('killGeneralLayer', layer);
    this.showGuards(table.getFromGroup('killGeneral', id, layer).bossArmy);
  }

  private showGuards(armies: readonly number[]): void {
    // An army without bosses adds no figure, yet its power still counts in the sum below.
    const bosses = armies.flatMap((army) => getArmyBossArmy(army) ?? []);
    for (const { heroId } of bosses) this.gpAvatar.addChild(new Group()).addChild(getHeroIdle(heroId, FIGURE));
    this.lbPower.text = str('killGeneralDefend', num2str(sum(armies.map((army) => getArmyPower(army)))));
    // With two armies there is no single faction to show, so the flag goes and the power moves to
    // the middle. top is cleared because it would compete with verticalCenter. A single army shows
    // the flag of its first boss.
    if (armies.length > 1) {
      this.imSite.visible = false;
      Object.assign(this.lbPower, { top: undefined, verticalCenter: 0 });
    } else if (bosses.length) this.imSite.source = getCountryFlagByHid(bosses[0].heroId, CountryFlagType.ROUND);
  }

  private followPrice(): void {
    const { agent } = this;
    const update = () => this.showPrice();
    // The price hangs on two values, the free sweeps left and those bought today. Both are
    // followed, so a sweep of either kind redraws it.
    agent.present(() => {
      agent.bindWithFunc(kuser.KillGeneralManager.dsSweep, update, false);
      agent.bindWithFunc(kuser.remote.source('counter.today.killGeneralSweepPay', 0), update);
    });
  }

  private showPrice(): void {
    const { most, used } = paidSweeps();
    showSweepPrice(this);
    this.lbCount.text = str('lbLookCount', kuser.KillGeneralManager.dsSweep.value, freeSweeps());
    // Shows what is left, not what is used: 2 bought of 5 reads 3/5.
    this.lbCountPay.text = str('lbTodayBuyTimes', `${most - used}/${most}`);
  }

  private fight({ id, layer, isLayer }: Storey): void {
    if (isLayer) director.scene.push(new PanelEmbattleKillGeneral(id, layer));
    else showMessage(code.KILLGENERAL_NO);
  }

  /** The light of the storey comes when the tower stands still. */
  lightUp(wait: number): void {
    // The button is made transparent at once, not after the wait, so it doesn't flash before its
    // fade.
    tween(this.bnFight).set({ alpha: 0 }).wait(wait).to({ alpha: 1 }, LIGHT);
  }
}
