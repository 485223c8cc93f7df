/** @namespace global */
import { row } from '#engine/skins/skinned';
import { str } from '#framework/strings';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { Redot } from '#ui/plugins/redot';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';

/**
 * The values are indexes into LOOKS, so both must keep the same order: FAR is normal, WAITS is
 * claimable, OPEN is claimed.
 */
export enum ChestState {
  FAR,
  WAITS,
  OPEN,
}

export interface ChestRow {
  score: number;
  claimState: ChestState;
  reward: ItemCount;
}

const LOOKS = ['normal', 'claimable', 'claimed'];
/** Two of each in a row, and the best ones from then on. */
const PICTURES = [21, 24, 27, 30, 33].map((number) => `item_zs_${number}_png`);

export class IrGemTurntableScoreReward extends row<ChestRow>()('IrGemTurntableScoreReward') {
  private readonly dot = new Redot();

  constructor() {
    super();
    this.dot.install(this);
    this.lbNum.visible = this.imDot.visible = false;
  }

  /**
   * Runs again whenever the row gets new data, so picture, state, text and dot are all set in both
   * directions.
   */
  override dataChanged(): void {
    const { score, claimState } = this.data;
    const waits = claimState === ChestState.WAITS;
    // Rows 0 and 1 get the first picture, rows 2 and 3 the second; from row 8 on the index is held
    // at 4, the last picture.
    this.imBox.source = PICTURES[Math.min(Math.floor(this.itemIndex / 2), PICTURES.length - 1)];
    this.currentState = LOOKS[claimState];
    this.lbScore.text = waits ? str('lbClaimable') : str('lbScore1', score);
    this.dot.show = waits;
  }
}

/** What is in a chest that is not to be had: it is open already, or still far. */
export class PanelGemTurntableBox extends panel('PanelGemTurntableBox', { zOrder: Z.PANEL, tapOutsideClose: true }) {
  constructor(
    private readonly isClaimed: boolean | number,
    private readonly reward: ItemCount,
    private readonly score: number,
  ) {
    super();
  }

  override onCreate(): void {
    tap(this.bnClose, () => this.close());
    this.wgt.data = this.reward;
    this.lbTips.text = str('lbGemTurntableScoreNeed', this.score);
    // Just one of the two marks is visible. The flag may be a number, so it is turned into a
    // boolean first.
    this.imClaimed.visible = !!this.isClaimed;
    this.imNoClaim.visible = !this.isClaimed;
  }
}
