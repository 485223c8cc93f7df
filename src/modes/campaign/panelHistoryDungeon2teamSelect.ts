/** @namespace hdun */
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { checkIsOpen } from '#ui/locks';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { PanelHistoryDungeon } from './panelHistoryDungeon.ts';
import type { Line } from './rows.ts';

/** Whoever has two teams chooses his line. */
export class PanelHistoryDungeon2teamSelect extends panel('PanelHistoryDungeon2teamSelect', { tapOutsideClose: true }) {
  override onCreate(): void {
    tap(this.bnClose, () => this.close());
    this.ls.itemRenderer = WidgetHd2sBn;
    this.ls.data = getConst<readonly string[]>('HISTORY_DUNGEON_BANNER', []);
  }
}

/** @namespace global */
export class WidgetHd2sBn extends row<string>()('WidgetKillGeneral') {
  constructor() {
    super();
    tap(this.bnEntry, () => openLine((this.itemIndex + 1) as Line));
  }

  override dataChanged(): void {
    this.lbLevel.visible = false;
    this.imBanner.source = this.data;
  }
}

function openLine(type: Line): void {
  const { difficulty, id } = kuser.historyDungeon.getInitDungeon(type);
  director.scene.push(new PanelHistoryDungeon(type, difficulty, id));
}

when('openHistoryDungeon', () => {
  if (!checkIsOpen(def.OpenKey.HistoryDungeon, true)) return;
  kuser.historyDungeon.writeUpDay();
  if (checkIsOpen('doubleTeam')) director.scene.push(new PanelHistoryDungeon2teamSelect());
  else openLine(1);
});
