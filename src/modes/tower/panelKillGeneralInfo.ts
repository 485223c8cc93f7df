/** @namespace killGeneral */
import type { TowerLine } from '#battle/prelude/tower';
import { Component } from '#engine/display/component';
import { tween } from '#engine/tween';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str, str_t } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { emptyBox } from '#ui/emptyBox';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { PanelKillGeneralRank } from './panelKillGeneralRank.ts';
import { PanelKillGeneralReward } from './panelKillGeneralReward.ts';
import { clearedFloors } from './records.ts';
import { floorToFight, storeysInView } from './storeys.ts';
import { freeSweeps, showSweepPrice, sweep } from './sweep.ts';
import { WidgetKillGeneralInfo } from './widgetKillGeneralInfo.ts';

const MUSIC = 100004;
const BACK_BAR = -1;
const STOREY = 460;
/** of the stage, where no storey is drawn */
const FOOT = 100;
const SLIDE = 500;
/** Where the button ends with which the first floor is fought for, and what the sheet at the foot covers. */
const [FIRST_BUTTON, SHEET] = [1108, 284];
/** One in so many floors pays once more. */
const GIFT = 5;

/** One line of the tower, around the storey that the player has to win. */
export class PanelKillGeneralInfo extends panel('PanelKillGeneralInfoNar', {
  scaleMode: ScaleMode.FULL_SCREEN,
  bottom: BACK_BAR,
  sound: MUSIC,
}) {
  /** `slides`: he has just won, and the tower moves down below his feet. */
  constructor(
    private readonly line: TowerLine,
    private readonly slides = false,
  ) {
    super({ title: `KillGeneral${line}` });
  }

  override _onResize(): void {
    this.gpUI.top = director.notchSize;
  }

  override resize(): void {
    super.resize();
    const { width, height, notchSize } = director;
    for (const stack of [this.gpBd, this.gpItem]) {
      stack.clipRect = { x: 0, y: 0, width, height: height - FOOT - notchSize };
    }
  }

  override onCreate(): void {
    const { line } = this;
    const { remote, KillGeneralManager: tower } = kuser;
    tap(this.bnSweep, () => sweep(line));
    tap(this.bnRule, () => director.scene.push(new PanelRule('killGeneralRule')));
    tap(this.bnRank, () => director.scene.push(new PanelKillGeneralRank(line)));
    for (const way of [this.bnReward, this.gpFirstReward]) {
      tap(way, () => director.scene.push(new PanelKillGeneralReward(line, 0)));
    }
    this.bnReset.visible = false;
    this.blPower.text = str('killGeneralPower', num2str(remote.fetch('mainPowerClient', 0)));
    this.bindWithFunc(remote.source(`killGeneral.${line}`), () => this.showTower());
    this.bindWithFunc(tower.dsSweep, () => this.showPrice(), false);
    this.bindWithFunc(remote.source('counter.today.killGeneralSweepPay', 0), () => this.showPrice());
  }

  private showTower(): void {
    const { line, gpBd, gpItem } = this;
    str_t(this.lbLog, 'killGeneralLog', clearedFloors(line));
    this.showFirstReward();
    for (const stack of [gpBd, gpItem]) emptyBox(stack);
    const lowest = floorToFight(line) < 2 ? 2 * STOREY - this.tooLow : STOREY;
    const storeys = storeysInView(line);
    const slides = this.slides && storeys.some((storey) => storey?.isLayer);
    storeys.forEach((storey, i) => {
      const y = lowest - i * STOREY;
      const row = new WidgetKillGeneralInfo(storey);
      const ground = new Component('WidgetKillGeneralInfoBd');
      gpBd.addChild(Object.assign(ground, { y }));
      gpItem.addChild(Object.assign(row, { y }));
      if (!slides) return;
      // the rows move, since the stacks are clipped at their own edges
      for (const moved of [row, ground]) {
        tween<Component>(moved)
          .set({ y: y - STOREY })
          .to({ y }, SLIDE, 'quadInOut');
      }
      if (storey?.isLayer) row.lightUp(SLIDE);
    });
  }

  /** On a short screen the first floor would lie behind the sheet. */
  private get tooLow(): number {
    return Math.max(0, FIRST_BUTTON + SHEET + director.notchSize - director.height);
  }

  /** What the next floor that pays once more will bring. */
  private showFirstReward(): void {
    const { line, gpFirstReward } = this;
    const next = GIFT * (Math.floor(clearedFloors(line) / GIFT) + 1);
    const gift = table.getFromGroup('killGeneral', line, next, null)?.firstRewardShow?.[0];
    gpFirstReward.visible = !!gift;
    if (!gift) return;
    this.lbFloorNum.text = str('killGeneralLayer', next);
    this.wgtReward.setData(...gift);
  }

  private showPrice(): void {
    showSweepPrice(this);
    this.lbCount.text = str('lbComTimes1', `${kuser.KillGeneralManager.dsSweep.value}/${freeSweeps()}`);
  }
}
