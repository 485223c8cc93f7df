/**
 * Takes its host out of its parent, and puts it back on top.
 *
 * @namespace com
 */
import { Container } from 'pixi.js';
import { removeSelf } from '../placing.ts';
import { Plugin } from './plugin.ts';

export class ToggleDisplay extends Plugin<Container> {
  private parent: Container | null = null;

  get show(): boolean {
    return !!this.host?.parent;
  }
  set show(on: boolean) {
    const { host } = this;
    if (!host || !!on === this.show) return;
    if (on) this.parent?.addChild(host);
    else removeSelf(host);
  }

  protected override onInstall(host: Container): boolean {
    if (!(host instanceof Container)) return false;
    this.parent = host.parent;
    return true;
  }

  protected override onUninstall(): void {}
}
