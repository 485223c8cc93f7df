/** A plug-in that shows something on its host, which therefore has to take children. */
import { Box } from '#engine/display/box';
import { error } from '#framework/log';
import { Plugin } from './plugin.ts';

export abstract class Ornament extends Plugin<Box> {
  protected override onInstall(host: Box): boolean {
    if (host instanceof Box) return true;
    error('宿主不可添加子节点');
    return false;
  }
}
