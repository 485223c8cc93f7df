/** @namespace maze */
import type { Box } from '#engine/display/box';
import { Image } from '#engine/display/image';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getServerTime, OneHour } from '#framework/time/serverTime';
import { FlyTo } from '#ui/animation/flyTo';
import { findEntry } from '#ui/entries/setEntry';
import { getIcon } from '#ui/icons';
import { panel } from '#ui/panel';
import { align } from '#ui/placing';

/** Setting of the player who has been told once. */
export const SEEN = 'mazeSecretMainTowerNotice';

/** The city's rows of round buttons. */
interface City {
  /**
   * Both rows are optional, since the base view of the moment need not be the city.
   */
  gpTop1?: Box;
  gpTop2?: Box;
}

/** The secret maze is open: the notice flies off as the button that leads there. */
export class PanelMazeSecretNotice extends panel('PanelMazeSecretNotice', { tapOutsideClose: true }) {
  override onCreate(): void {
    // If the record has no end time, the countdown starts from one hour.
    const end = kuser.remote.fetch('mazeSecret.secretEndTime', getServerTime() + OneHour);
    this.registerActTimer(end, this.lbTime, null);
  }

  override close(): void {
    super.close();
    // The flight happens at the first close only. The setting is stored before the button is
    // looked for, so a missing button uses up that one time as well.
    if (kuser.getData(SEEN, 0)) return;
    kuser.setData(SEEN, 1);
    this.flyToButton();
  }

  private flyToButton(): void {
    const { gpTop1, gpTop2 } = director.scene.baseView as City;
    // Searches both rows and drops a missing row or a miss, so the first hit is taken, with gpTop1
    // going first.
    const button = [gpTop1, gpTop2].flatMap((row) => (row && findEntry(row, 'event', def.OPEN_MAZE_SECRET)) ?? [])[0];
    if (!button) return;
    // The icon may be a single name or a list; flattening makes both a list, and its first entry
    // is used.
    const icon = Object.assign(new Image(), { source: getIcon([button._cdata_?.icon].flat()[0]) });
    // The flying picture belongs to the scene's float layer, not to the panel, which is already
    // closing.
    director.scene.layerFloat.addChild(icon);
    align(icon, this.imIcon);
    this.imIcon.visible = false;
    // Made transparent during the flight, so that the icon seems to become the button; the
    // callback has to bring it back.
    button.alpha = 0;
    FlyTo.flyToNode(icon, button, 0, 0, 0, true, () => {
      button.alpha = 1;
    });
  }
}
