/** @namespace tournament */
import { row } from '#engine/skins/skinned';
import { obj2Reward } from '#framework/helpers/rewards';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { dbUserBasic } from '#player/records/playerRecords';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { shortName } from '#ui/rows/players';
import { tap } from '#ui/tap';
import type { DefenceEntry } from './grades.ts';
import type { TournamentAct } from './tournamentAct.ts';

/**
 * In the record the time is only the key of an entry; here it travels with it, so that the list
 * can be sorted.
 */
type Entry = DefenceEntry & { ts: number };

const ANY_AGE = -1;

/** Who has come for the player's team, the last one first. */
export class PanelTournamentDefensLog extends panel('PanelTournamentDefensLog', { tapOutsideClose: true }) {
  constructor(private readonly act: TournamentAct) {
    super();
  }

  override onCreate(): void {
    const { act, ls } = this;
    tap(this.bnClose, () => this.close());
    // Object keys are text, hence the conversion. The entries are copied, so sorting leaves the
    // record as it was.
    const entries = Object.entries(act.record.logs ?? {}).map(([ts, entry]): Entry => ({ ...entry, ts: Number(ts) }));
    ls.itemRenderer = IrTournamentDefensLog;
    ls.data = entries.sort((a, b) => b.ts - a.ts);
    this.gpEmpty.visible = !entries.length;
  }
}

/** @namespace global */
export class IrTournamentDefensLog extends row<Entry>()('IrTournamentDefensLog') {
  override dataChanged(): void {
    const { data } = this;
    // A row is used again for other entries; without this it would show the old text until the
    // name is there.
    this.lb.text = '';
    dbUserBasic.request([data.uid], ANY_AGE, () => {
      // The answer counts only if the row still shows the entry it was asked for.
      if (!this.destroyed && this.data === data) this.lb.text = tellOf(data);
    });
  }
}

/**
 * A win of 1 is the attacker's and costs the player score; anything else means his team has held,
 * and the reward is listed as name×count, separated by commas.
 */
function tellOf({ uid, win, reward = {} }: Entry): string {
  const name = shortName(dbUserBasic.get(uid).nickName);
  if (win === 1) return str('lbTournamentLogFail', name, getConst('COMPETITION_LOSE_SCORE', 0));
  const things = obj2Reward(reward) as ItemCount[];
  return str(
    'lbTournamentLogSuccess',
    name,
    things.map(([id, count]) => `${table.get('item', id).name}×${count}`).join(),
  );
}
