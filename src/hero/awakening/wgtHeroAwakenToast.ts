/** @namespace global */
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { Announcement } from '../stars/announcement.ts';

/** What a new awakening brings. */
export class WgtHeroAwakenToast extends panel('WgtHeroAwakenToast', { zOrder: Z.FLOAT }, Announcement) {
  constructor(private readonly text: string) {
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
    super.onCreate();
  }
}
