/** @namespace gladiator */
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { getItemIcon, type ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';

/** The player stands higher in the arena than ever before; with 0 as the old rank, for the first time. */
export class PanelGladiatorReward extends panel('PanelGladiatorReward', {
  zOrder: Z.FLOAT,
  tapOutsideClose: true,
}) {
  constructor(
    private readonly oldRank: number,
    private readonly newRank: number,
    private readonly reward: readonly ItemCount[],
  ) {
    super();
  }

  override onCreate(): void {
    sound.play(sounds.reward);
    const { oldRank, newRank, reward } = this;
    this.lbOld.text = `${oldRank}`;
    this.lbNew.text = `${newRank}`;
    // A better place is a smaller number, so the gain is old minus new: from 128 to 96 it shows
    // 32.
    this.lbUp.text = `${oldRank - newRank}`;
    // With 0 as the old rank the difference would be negative, 0 - 288 = -288, so the old rank and
    // the gain are both hidden.
    this.gpOld.visible = this.gpUp.visible = oldRank > 0;
    // The list must hold at least one item, because shown() takes its argument apart and would
    // throw on undefined. A second one is optional, and further ones are not displayed.
    const [first, second] = reward;
    [this.imIcon1.source, this.lbCount1.text] = shown(first);
    if (second) [this.imIcon2.source, this.lbCount2.text] = shown(second);
    this.gpReward2.showing = !!second;
    tap(this, () => this.close());
  }
}

const shown = ([id, count]: ItemCount): [icon: string, count: string] => [getItemIcon(id, true), `${count}`];
