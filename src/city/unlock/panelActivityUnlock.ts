/** @namespace campaign */
import { Image } from '#engine/display/image';
import { director } from '#framework/director';
import { str } from '#framework/strings';
import { FlyTo } from '#ui/animation/flyTo';
import type { EntryButton } from '#ui/entries/bindEntry';
import type { EntryRow } from '#ui/entries/entryRow';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import type { SceneMainTower } from '../sceneMainTower.ts';
import { WidgetActivityUnlock } from './widgetActivityUnlock.ts';

const SECONDS = 5;

/** New entry buttons of the city. When it closes, their icons fly to where the buttons are. */
export class PanelActivityUnlock extends panel('PanelActivityUnlock', {
  zOrder: Z.FLOAT,
  tapOutsideClose: true,
  scaleMode: 0,
}) {
  /**
   * Runs parallel to `rows`: the button at index i belongs to row i and to cell i of the list.
   * Undefined where the city has no button for the row.
   */
  private readonly buttons: (EntryButton | undefined)[];

  constructor(
    private readonly level: number,
    private readonly rows: readonly EntryRow[],
  ) {
    super();
    this.buttons = rows.map(findButton);
  }

  override onCreate(): void {
    const { lbTitle, list, wgtPass } = this;
    lbTitle.text = str('dungeonLevel', this.level);
    list.itemRenderer = WidgetActivityUnlock;
    list.data = this.rows;
    // From here until the panel is destroyed the buttons stay hidden, so `fly` has to show each of
    // them again on both of its ways out.
    for (const button of this.buttons) if (button) button.visible = false;
    wgtPass.setTime(SECONDS, () => this.close());
  }

  override onDestroy(): void {
    // The scene may have destroyed a button while the panel was open; such a one is skipped.
    for (const [i, button] of this.buttons.entries()) if (button && !button.destroyed) this.fly(i, button);
  }

  private fly(index: number, button: EntryButton): void {
    const cell = this.list.rendererAt(index) as WidgetActivityUnlock | undefined;
    const { layerFloat } = director.scene;
    // Without a rendered cell there is no place to start from, and without a button on the stage
    // no place to fly to. The button is then shown at once.
    if (!cell || !button.onStage) {
      button.visible = true;
      return;
    }
    const { source, width, height } = cell.img_icon;
    // The copy belongs to the scene's floating layer and not to this panel, because it has to
    // outlive the panel that is being destroyed.
    const copy = layerFloat.addChild(Object.assign(new Image(), { source, width, height }));
    // The corner of the cell's icon, converted to the coordinates of the layer.
    copy.position.copyFrom(layerFloat.toLocal({ x: 0, y: 0 }, cell.img_icon));
    FlyTo.flyToNode(copy, button, 0, 0, 0, true, () => {
      copy.destroy();
      if (!button.destroyed) button.visible = true;
    });
  }
}

/** In the strips of the city. */
function findButton({ group, id }: EntryRow): EntryButton | undefined {
  const { gpTop0, gpTop1, gpTop2, gpTop3 } = director.scene.baseView as SceneMainTower;
  const buttons = [gpTop0, gpTop1, gpTop2, gpTop3].flatMap(({ children }) => children as EntryButton[]);
  // Group and id must both match. A child that carries no row is passed over.
  return buttons.find(({ _cdata_: row }) => row?.group === group && row?.id === id);
}
