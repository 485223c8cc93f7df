/** @namespace global */
import { row } from '#engine/skins/skinned';
import type { DataSource } from '#framework/values/dataSource';
import { ViewAgent } from '#ui/viewAgent';

export interface ChannelTab {
  /** pictures of the name, at rest and selected */
  up: string;
  down: string;
  redot?: DataSource<number>;
}

export class ToggleTab extends row<ChannelTab>()('ToggleTab') {
  private readonly agent = new ViewAgent(this);

  override dataChanged(): void {
    const { up, down, redot } = this.data;
    this.imUp.source = up;
    this.imDown.source = down;
    this.imDot.visible = false;
    // The row may have shown another tab before. Its dot is hidden and its binding dropped first,
    // or the former count would go on switching the dot, even on a tab that has no redot.
    this.agent.unbind(this.imDot);
    if (redot) this.agent.present(() => this.agent.bind(redot, this.imDot, 'visible', (count) => count > 0));
  }
}
