/** @namespace global */
import { row } from '#engine/skins/skinned';
import type { AnySource } from '#framework/values/dataSource';
import { ViewAgent } from '#ui/viewAgent';

/** A picture for each state of the tab, and what lights its dot. */
type Pictures = readonly [up: string, selected: string, news?: AnySource];

export class ToggleTab1 extends row<Pictures>()('ToggleTab1') {
  private readonly agent = new ViewAgent(this);

  override dataChanged(): void {
    const [up, selected, news] = this.data;
    this.imgIcon1.source = up;
    this.imgIcon2.source = selected;
    this.imDot.visible = false;
    this.agent.present(() => {
      this.agent.clearBind();
      if (news) this.agent.bind(news, this.imDot, 'visible', (count) => Number(count) > 0);
    });
  }
}
