/** @namespace ktrain */
import { director } from '#framework/director';
import { ScaleMode, Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { LadderPanel } from './ladderPanel.ts';
import type { LadderKind } from './ladders.ts';
import { MUSIC } from './panelTraining.ts';
import type { Opponent } from './raid.ts';
import './widgetTraingProgress.ts';
import { WidgetTraining3Enemy } from './widgetTraining3Enemy.ts';

/** Treasure boats on the river, each with its master's face on the sail. */
export class PanelTraining3 extends panel(
  'PanelTraining3',
  { scaleMode: ScaleMode.FULL_SCREEN, zOrder: Z.PANEL, mask: false, title: 'wintreasure', bottom: 0, sound: MUSIC },
  LadderPanel,
) {
  private taken?: string;

  constructor(
    override readonly season: number,
    override readonly type: LadderKind,
  ) {
    super();
  }

  override onCreate(): void {
    this.gpUI.top = director.notchSize;
    this.lsEnemy.itemRenderer = WidgetTraining3Enemy;
    tap(this.btnClose, () => this.close());
    this.open(this.bnInfo);
  }

  protected override showOpponents(opponents: readonly Opponent[]): void {
    const { taken } = this;
    this.taken = undefined;
    this.lsEnemy.data = opponents.map((rival) => ({ ...rival, isNews: rival.uid === taken }));
  }

  /** The player comes from this boat. */
  showTaken(uid: string): void {
    this.taken = uid;
    this.updateEnemy();
  }
}
