/*
 * Registers four exchanges of the compound panel, all entered through the same button.
 */
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const HUB = 'gpBottomRight/__dic/ord2';
/**
 * The panel keeps one page for each tab: pageOf(1) gives '~/compound.PanelCompound2/view/1/0',
 * which fits the tap on tabBars/1.
 */
const pageOf = (tab: number) => `~/compound.PanelCompound2/view/${tab}/0`;
const choose = (tab: number) => [
  ...[HUB, `tabBars/${tab}`, `${pageOf(tab)}/btnRebornAdd`],
  ...['~/regress.PanelReborn/lsItem/12', '~/regress.PanelReborn/btnConfirm'],
];

cutAtEachMessage({
  'five heroes': [HUB, `${pageOf(0)}/btnAdd`, `${pageOf(0)}/btnDecompose`],
  'many heroes': [HUB, `${pageOf(0)}/bnComs`, '~/compound.PanelBatchCompound/tbType/2', 'bnCom'],
  'a next form': [HUB, 'tabBars/1', `${pageOf(1)}/btnUpQuality`, '~/PanelAlert/bnOk'],
  'a hero who begins anew': [...choose(2), `${pageOf(2)}/bnReborn`],
});
