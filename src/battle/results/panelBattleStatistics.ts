/**
 * What every hero of a fight has done, as bars that are measured against the best of both sides.
 *
 * @namespace battle
 */
import { kuser } from '#framework/kuser';
import { panel } from '#ui/panel';
import { getAvatarSource } from '#ui/pictures/playerImages';
import { type PlayerCard, shortName } from '#ui/rows/players';
import { armiesOf, type BattleRecord, type UnitRecord, type UnitTotals } from '../record/record.ts';
import { type StatisticsBlock, type StatisticsRow, WgtBattleStatisticsPlayer } from './statisticsRows.ts';

export type Fighter = PlayerCard & { level?: number };

export type StatisticsRecord = {
  battleData: BattleRecord;
  /** the player's side has won */
  win: boolean;
} & (
  | { def: { icon?: string; lv?: number; name?: string; hid?: number } }
  | { teammate: Fighter; def1: Fighter; def2: Fighter }
);

export class PanelBattleStatistics extends panel('PanelBattleStatistics', {
  tapOutsideClose: true,
}) {
  constructor(private readonly record: StatisticsRecord) {
    super();
  }

  override onCreate(): void {
    const { record, gp, sc } = this;
    // The order is that of `blocksOf`. A fight of one player a side yields only two blocks, so the
    // last two names are undefined and nothing is added.
    const [me, enemy, secondEnemy, partner] = blocksOf(record);
    this.wgtMe.data = me;
    this.wgtEnemy.data = enemy;
    if (secondEnemy && partner) {
      gp.addChildAt(filled(secondEnemy), 1);
      gp.addChild(filled(partner));
    }
    // Read after the blocks above were added, since they count towards the height of `gp`. The
    // panel only ever shrinks to its content: margins of 60 and 20 around a group of 400 ask for
    // 480, and a panel already lower than that keeps its height.
    this.height = Math.min(this.height, (sc.top ?? 0) + gp.height + (sc.bottom ?? 0));
  }
}

const filled = (data: StatisticsBlock) => Object.assign(new WgtBattleStatisticsPlayer(), { data });

/** The player, his enemy, and with two players a side the second enemy and the partner. */
function blocksOf(record: StatisticsRecord): StatisticsBlock[] {
  const { battleData, win } = record;
  const [attack, defend] = armiesOf(battleData);
  // Without `btInfo` both totals are undefined, and `rowsOf` still lists every hero, with zeros.
  const { att, def } = battleData.btInfo ?? {};
  const own = (userId?: string) => rowsOf(attack, att, battleData, userId);
  const enemies = (userId?: string) => rowsOf(defend, def, battleData, userId);
  if ('def' in record) {
    return measured([
      { win, hds: own(), isUser: true },
      { ...record.def, win: !win, hds: enemies() },
    ]);
  }
  const { teammate, def1, def2 } = record;
  // `onCreate` takes these apart by position, so the order has to stay: player, enemy, second
  // enemy, partner.
  return measured([
    { win, hds: own(kuser.remote.data.userId), isUser: true },
    { ...cardOf(def1), win: !win, hds: enemies(def1.userId) },
    { ...cardOf(def2), win: !win, hds: enemies(def2.userId) },
    { ...cardOf(teammate), win, hds: own(teammate.userId) },
  ]);
}

const cardOf = (user: Fighter) => ({ icon: getAvatarSource(user), lv: user.level, name: shortName(user.nickName) });

function rowsOf(
  units: readonly UnitRecord[],
  totals: Readonly<Record<string, UnitTotals>> | null | undefined,
  { teamInfo }: BattleRecord,
  userId?: string,
): StatisticsRow[] {
  // No `userId`, or one that `teamInfo` doesn't list, leaves `team` undefined, and the units of
  // the whole side are kept.
  const team = userId === undefined ? undefined : teamInfo?.[userId];
  return units.flatMap(({ sid, hid, level = 1, star = 0 }) => {
    if (team && !team.includes(sid)) return [];
    const { a, d, h } = totals?.[sid] ?? {};
    // The three maxima are only placeholders here. They can't be known before the rows of all
    // blocks exist, so `measured` fills them in.
    return { hid, lv: level, star, a: a ?? 0, d: d ?? 0, h: h ?? 0, at: 0, dt: 0, ht: 0 };
  });
}

/** One maximum for each column, over everybody. */
function measured(blocks: StatisticsBlock[]): StatisticsBlock[] {
  const rows = blocks.flatMap(({ hds }) => hds);
  // The leading 0 keeps the result at 0 when there are no rows, where `Math.max()` alone would
  // give -Infinity.
  const most = (column: 'a' | 'd' | 'h') => Math.max(0, ...rows.map((row) => row[column]));
  const tops = { at: most('a'), dt: most('d'), ht: most('h') };
  // Writes into the same row objects that the blocks hold, so the blocks can be returned as they
  // are. With damage of 300 in one block and 1200 in another, both rows get `at` 1200.
  for (const row of rows) Object.assign(row, tops);
  return blocks;
}
