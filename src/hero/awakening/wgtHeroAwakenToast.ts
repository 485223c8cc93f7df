/** @namespace global */
import type { Group } from '#engine/display/group';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { Announcement } from '../stars/announcement.ts';

/** What a new awakening brings. */
export class WgtHeroAwakenToast extends panel('WgtHeroAwakenToast', { zOrder: Z.FLOAT }, Announcement) {
  /** `figure`: he who has awakened, as he stands in the light */
  constructor(
    private readonly text: string,
    private readonly figure?: Group,
  ) {
    super();
  }

  protected override get stage() {
    return this.gpEffect;
  }
  protected override get words() {
    return [this.image, this.group, this.gpCom];
  }

  override onCreate(): void {
    this.lb.text = this.text;
    if (this.figure) this.gpHero.addChild(this.figure);
    super.onCreate();
  }
}
