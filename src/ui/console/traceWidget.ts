/** @namespace kui */
import { Rect } from '#engine/display/rect';
import { ItemGroup } from '#engine/lists/itemGroup';
import type { Touch } from '#engine/touch';
import { director } from '#framework/director';
import { getClassName } from '#framework/helpers/classNames';
import { log } from '#framework/log';
import { tapOnce } from '../tap.ts';
import { View } from '../view.ts';
import { findPath } from './widgetPath.ts';

/** Logs the path of the widget that is tapped next, as steps of the tutorial name it. */
export function traceWidget(): void {
  // The cover lies over the game and takes the next tap itself, so the widget below is found
  // without being pressed.
  const cover = new Rect();
  cover.setSize(director.width, director.height);
  cover.alpha = 0.2;
  tapOnce(cover, ({ global }: Touch) => {
    // The cover has to go before the hit test, which would otherwise find it and not the widget
    // beneath.
    cover.destroy({ children: true });
    report(director.$root.stage.renderer.events.rootBoundary.hitTest(global.x, global.y));
  });
  director.layerTop.addChild(cover);
}

function report(target: object | null | undefined): void {
  const found =
    target && findPath(target, { isView: (node) => node instanceof View, isList: (node) => node instanceof ItemGroup });
  // Nothing hit, no view around it and a part without a name all end here. An empty path does not:
  // it means the view itself.
  if (!target || !found?.path) {
    log('没有捕捉到控件');
    return;
  }
  log('捕捉到控件:', getClassName(target));
  log('界面 = ', getClassName(found.view));
  log('目标控件 = ', found.path.join('/'));
}
