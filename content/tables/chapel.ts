/** What the chapel says, and what it is paid with. */
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { table, texts } from './table.ts';

/**
 * Both icon fields name the same image: 'map' becomes icon-map_png for `icon` and `mIcon` alike,
 * so the short name must match a picture of that pattern.
 */
const points = (id: number, name: string, icon: string, desc: string) => ({
  ...{ id, name, desc, class: ITEM_CLASS.Currency, quality: 4 },
  ...{ icon: `icon-${icon}_png`, mIcon: `icon-${icon}_png` },
});

/**
 * The rows take their ids from `itemIds`, not from numbers typed here. Numbers in braces mark
 * where values go in, so captureLog takes three.
 */
export default [
  table('item', [
    points(itemIds.ITEM_PERSTIGE, '声望', 'honour', '劝降武将时要用到它，会随时间恢复。'),
    points(itemIds.LOOKFOR, '寻访令', 'map', '凭它可四处寻访，会随时间恢复。'),
    points(itemIds.ITEM_READCNT, '研读令', 'book', '凭它可研读典籍，会随时间恢复。'),
  ]),
  texts({
    lbTitle: '官职',
    lbCallUp: '招降',
    lbLookFor: '寻访',
    lbTitleName: '现任 {0}',
    lbTitleNameNext: '升任 {0}',
    lbMaxTitleLabel: '官至{0}\n位极人臣',
    titleUpgradeTitleNot: '功业未成，还不能升任',
    toastTitleQuestComplete: '{0} 第{1}功',
    lbTournamentGradeReward: '{0}俸禄',
    captureLog: '{0}  {1} 劝降了{2@item}',
  }),
];
