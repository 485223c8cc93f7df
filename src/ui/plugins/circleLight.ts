/**
 * A light that circles round a button.
 *
 * @namespace com
 */
import { Group } from '#engine/display/group';
import type { AnySource } from '#framework/values/dataSource';
import { MClip } from '../animation/mclip.ts';
import { removeSelf } from '../placing.ts';
import { HostWatch } from './hostWatch.ts';
import { Ornament } from './ornament.ts';

export class CircleLight extends Ornament {
  private light: Group | undefined;
  private readonly watch = new HostWatch();

  get show(): boolean {
    return !!this.light?.visible;
  }
  set show(on: unknown) {
    if (on && !this.light && this.host) this.light = this.host.addChild(makeLight());
    if (this.light) this.light.visible = !!on;
  }

  showBindDs(source: AnySource): void {
    this.watch.follow(this.host, source, (value) => {
      this.show = value;
    });
  }

  protected override onUninstall(): void {
    this.watch.drop();
    if (this.light) removeSelf(this.light);
    this.light = undefined;
  }
}

/** The clip stands on the group's own place, which is the middle of the host. */
function makeLight(): Group {
  const light = new Group();
  light.setSize(0, 0);
  light.horizontalCenter = 0;
  light.verticalCenter = 0;
  light.addChild(new MClip('effect_circle_light'));
  return light;
}
