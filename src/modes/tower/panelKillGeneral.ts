/** @namespace killGeneral */
import type { TowerLineRow } from '#battle/prelude/tower';
import { row } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { checkIsOpen } from '#ui/locks';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { PanelKillGeneralInfo } from './panelKillGeneralInfo.ts';

/** Whoever has two teams chooses his way up. */
export class PanelKillGeneral extends panel('PanelKillGeneral') {
  override onCreate(): void {
    tap(this.bnClose, () => this.close());
    this.lsKillGeneral.itemRenderer = WidgetKillGeneral;
    // One row for each entry of the table; without the table the list is empty rather than
    // undefined.
    this.lsKillGeneral.data = Object.values(table.getAll('KillGeneralType') ?? {});
  }
}

export class WidgetKillGeneral extends row<TowerLineRow>()('WidgetKillGeneral') {
  constructor() {
    super();
    tap(this.bnEntry, this.enter, this);
  }

  override dataChanged(): void {
    const { banner, level } = this.data;
    this.imBanner.source = `${banner}_png`;
    this.lbLevel.text = str('killGeneralLock', level);
  }

  /**
   * A level equal to the required one is enough. Below it the player only gets a message naming
   * that level, and this panel stays as it is.
   */
  private enter(): void {
    const { id, level } = this.data;
    if (kuser.remote.fetch('level', 1) < level) showMessage(code.LEVEL_OPEN, level);
    else director.scene.push(new PanelKillGeneralInfo(id));
  }
}

when(def.OPEN_KILLGENERAL, () => {
  // Nothing below may run while the tower is locked, or the day would count as visited without a
  // visit.
  if (!checkIsOpen(def.OpenKey.KillGeneral, true)) return;
  // Sets upDay to 0, so for the rest of the day the dot depends on the free sweeps alone.
  kuser.KillGeneralManager.writeUpDay();
  director.scene.push(checkIsOpen('doubleTeam') ? new PanelKillGeneral() : new PanelKillGeneralInfo(1));
});
