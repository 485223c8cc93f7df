/** @namespace talent */
import { row } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getIcon, TAIL_GREY } from '#ui/icons';
import { ViewAgent } from '#ui/viewAgent';

const ON_GOLD = 0x4a2c14;
/** the lines from a star that has been learnt; then it gets its number */
export const LIGHTS_UP_MS = 240;
const NUMBER_MS = 120;

/** A talent with its level. */
export class WidgetTalent extends row<number>()('WidgetTalent') {
  private readonly agent = new ViewAgent(this);
  /**
   * Once set, showLevel leaves the background alone.
   */
  private isYellow = false;

  override dataChanged(): void {
    // The big widget of the tree gets another talent with each choice; the former one must not
    // write its level here any more.
    this.agent.clearBind();
    this.agent.present(() => {
      // It begins undefined with each binding, so the first value never counts as a rise: a learnt
      // talent that is merely shown does not fade in.
      let before: number | undefined;
      this.agent.bindWithFunc(kuser.remote.source(`talent.${this.data}`, 0), (level: number) => {
        this.showLevel(level);
        // Only the step up from 0 is played. The number stays hidden for 240 ms while the lines
        // grow, then fades in within 120 ms; a step from 1 to 2 just changes it.
        if (before === 0 && level > 0)
          tween(this.gpLevel).set({ alpha: 0 }).wait(LIGHTS_UP_MS).to({ alpha: 1 }, NUMBER_MS);
        before = level;
      });
    });
  }

  onDestroy(): void {
    // A fade that is cut off would leave the number half or wholly transparent, so the alpha is
    // put back for the next showing.
    removeTweens(this.gpLevel);
    this.gpLevel.alpha = 1;
  }

  private showLevel(level: number): void {
    const isOpen = level > 0;
    // A locked talent has a grey icon, a lock and no number, though the text is set in either
    // case.
    this.imIcon.source = getIcon(table.get('talent', this.data).icon, isOpen ? undefined : TAIL_GREY);
    this.imLock.visible = !isOpen;
    this.gpLevel.visible = isOpen;
    this.lbLevel.text = String(level);
    if (!this.isYellow) this.imBg.source = isOpen ? 'tf_frame_b_png' : 'tf_frame_g_png';
  }

  /** It keeps this look, whatever its level is. */
  setYellow(): void {
    this.isYellow = true;
    this.imBg.source = 'tf_frame_y_png';
    this.imLvBg.source = 'tf_frame_y_num_bd_png';
    this.lbLevel.textColor = ON_GOLD;
  }

  select(): void {
    this.imSelect.visible = true;
  }

  unSelect(): void {
    this.imSelect.visible = false;
  }
}
