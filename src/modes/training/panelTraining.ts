/** @namespace ktrain */
import { getIcon } from '#ui/icons';
import { ScaleMode, Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { LadderPanel } from './ladderPanel.ts';
import type { TrainingRow } from './ladders.ts';
import type { Opponent } from './raid.ts';
import './widgetTraingProgress.ts';
import './widgetTrainingEnemy.ts';

export const MUSIC = 100006;
const BACK_BAR = -1;

/** Three rivals before their tents, by night. */
export class PanelTraining extends panel(
  'PanelTraining',
  { scaleMode: ScaleMode.FULL_SCREEN, zOrder: Z.PANEL, mask: false, bottom: BACK_BAR, sound: MUSIC },
  LadderPanel,
) {
  readonly maxSlot = 3;
  override readonly type = this.cdata.id;
  override readonly season = this.cdata.season;

  /** `beaten`: from whom the player has just come back. */
  constructor(
    readonly cdata: TrainingRow,
    private beaten?: string,
  ) {
    super({ title: cdata.title });
  }

  override onCreate(): void {
    this.imgBg.source = getIcon(this.cdata.bg);
    this.open(this.bnRule);
  }

  protected override showOpponents(opponents: readonly Opponent[]): void {
    const slots = [this.widgetPlayer0, this.widgetPlayer1, this.widgetPlayer2];
    for (const [i, slot] of slots.slice(0, this.maxSlot).entries()) {
      slot.visible = i < opponents.length;
      if (!slot.visible) continue;
      slot.setData(opponents[i]);
      if (opponents[i].uid === this.beaten) slot.fall();
    }
    this.beaten = undefined;
  }
}
