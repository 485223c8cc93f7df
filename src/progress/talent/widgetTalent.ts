/** @namespace talent */
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getIcon, TAIL_GREY } from '#ui/icons';
import { ViewAgent } from '#ui/viewAgent';

const ON_GOLD = 0x4a2c14;

/** A talent with its level. */
export class WidgetTalent extends row<number>()('WidgetTalent') {
  private readonly agent = new ViewAgent(this);
  private isYellow = false;

  override dataChanged(): void {
    this.agent.clearBind();
    this.agent.present(() =>
      this.agent.bindWithFunc(kuser.remote.source(`talent.${this.data}`, 0), (level: number) => this.showLevel(level)),
    );
  }

  private showLevel(level: number): void {
    const isOpen = level > 0;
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
