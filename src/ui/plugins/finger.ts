/**
 * A finger that taps on its host.
 *
 * @namespace com
 */
import type { Box } from '#engine/display/box';
import { Group } from '#engine/display/group';
import { Armature } from '../animation/armature.ts';
import { removeSelf } from '../placing.ts';
import { Ornament } from './ornament.ts';

/**
 * The finger sits in a group that lives as long as the plug-in: installing adds it to the host,
 * uninstalling takes it out.
 */
export class Finger extends Ornament {
  private readonly group = new Group();
  private readonly armature = new Armature('guide_finger');

  constructor(top?: number | null, right?: number | null) {
    super();
    this.group.top = top ?? 0;
    this.group.right = right ?? 0;
    this.group.visible = false;
    this.armature.scale.set(1.1);
    this.group.addChild(this.armature);
  }

  get show(): boolean {
    return this.group.visible;
  }
  /**
   * The group's own flag holds the state, so this also works before installing. Hiding stops the
   * animation too.
   */
  set show(on: boolean) {
    this.group.visible = !!on;
    if (on) this.armature.play('down', 0);
    else this.armature.stop();
  }

  protected override onInstall(host: Box): boolean {
    // The group is added only once the base class has accepted the host as a Box.
    if (!super.onInstall(host)) return false;
    host.addChild(this.group);
    return true;
  }

  protected override onUninstall(): void {
    removeSelf(this.group);
  }
}
