/** @namespace adventure */
import type { Box } from '#engine/display/box';
import type { Image } from '#engine/display/image';
import type { Label } from '#engine/text/label';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { getClassName } from '#framework/helpers/classNames';
import { getAttr } from '#framework/helpers/records';
import { str_t } from '#framework/strings';
import { table } from '#framework/table';
import { panel } from '#ui/panel';
import { getTargetLocalVec2, removeSelf } from '#ui/placing';
import { tap } from '#ui/tap';
import type { SceneAdventure } from '../sceneAdventure.ts';
import { FlyImg } from './flyImg.ts';
import { WidgetAdvEventHero } from './widgetAdvEventHero.ts';

/** Below what has happened. */
const BELOW = 119;

/** What has happened on the way: heroes were caught, offers turned up. */
export class PanelAdvEvent extends panel('PanelAdvEvent') {
  /** without those whom the tables do not know yet */
  readonly capture: readonly number[];

  /**
   * Both parts may be missing. Ids without an item row are dropped here, so a capture list of
   * nothing but unknown ids counts as empty below.
   */
  constructor(
    readonly mysterious: readonly number[] | null = null,
    capture: readonly number[] = [],
  ) {
    super();
    this.capture = capture.filter((id) => table.get('item', id, null));
  }

  override onCreate(): void {
    const { capture, mysterious, gpContent } = this;
    if (capture.length) {
      str_t(this.lbTips1, 'lbAdvEventTips1');
      this.lsHero1.itemRenderer = WidgetAdvEventHero;
      this.lsHero1.data = capture;
    } else removeSelf(this.gp1);
    // Null means that no offers came, and their section goes.
    if (mysterious) {
      str_t(this.lbTips2, 'lbAdvEventTips2');
      this.countOffers(mysterious);
    } else removeSelf(this.gp2);
    // Measured only after the unused sections are removed, so the panel is as tall as what
    // remains.
    this.height = gpContent.y + gpContent.height + BELOW;
    tap(this.btnGo1, () => this.go(def.OPEN_INTERIOR, 'capture'));
    tap(this.btnGo2, () => this.go(def.OPEN_MYSTERIOUS));
    tap(this.btnSkip, () => this.close());
    // This button closes with the flight of the signs, while btnSkip closes without it.
    tap(this.bnClose, () => this.flyAway());
  }

  private countOffers(ids: readonly number[]): void {
    // An id without a row yields undefined, which matches no entry.
    const types = ids.map((id) => table.get<{ type: number } | null>('mysterious', id, null)?.type);
    // Entries stand for the types 1, 2, 3 and so on by position. Types [1, 3, 1] leave "x2" on the
    // first and "x1" on the third, and the second is removed. The loop walks over a copy because
    // removeSelf changes the children.
    [...this.gpMysterious.children].forEach((entry, i) => {
      const count = types.filter((type) => type === i + 1).length;
      if (count) (entry.children[1] as Label).text = `x${count}`;
      else removeSelf(entry as Box);
    });
  }

  private go(event: string, ...args: unknown[]): void {
    // Closes first, so that whatever the event opens does not find this panel in the way.
    this.close();
    dispatchEvent(event, ...args);
  }

  /** Both signs fly to the buttons behind which all of it can be found later. */
  private flyAway(): void {
    const { baseView } = director.scene;
    // The targets belong to the adventure scene; over any other scene the panel just closes.
    if (getClassName(baseView) === 'adventure.SceneAdventure') {
      const { gpTop1, widgetTitleBtn } = baseView as SceneAdventure;
      const buttons = getAttr<Record<string, Box>>(gpTop1, '__dic', {}) ?? {};
      // The button may not be there at the moment. In that case the sign of the offers stays where
      // it is.
      const offers = Object.values(buttons).find(({ name }) => name === 'mysterious');
      if (this.mysterious && offers) this.fly(this.imgTx, offers, 5, 4);
      if (this.capture.length) this.fly(this.imgZz, widgetTitleBtn, -10, 0);
    }
    this.close();
  }

  private fly(sign: Image, to: Box, x: number, y: number): void {
    // Both points are converted to the coordinates of the floating layer, where the picture is
    // added. It does not belong to the panel and so can fly on after the panel has closed.
    const layer = director.scene.layerFloat;
    new FlyImg(layer, sign.source, getTargetLocalVec2(sign, layer), getTargetLocalVec2(to, layer, x, y)).fly();
  }
}
