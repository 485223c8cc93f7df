/*
 * Registers four ways for cutAtEachMessage, two through the history dungeon and two through the
 * abyss. The openings they share are spread into each list, so a change to river or abyss alters
 * both ways that are built on it.
 */
import { cutAtEachMessage, type Step } from './cutAtEachMessage.ts';

const river: Step[] = [{ event: 'openHistoryDungeon' }, '~/hdun.PanelHistoryDungeon2teamSelect/ls/0/bnEntry'];
const abyss = (tab: number): Step[] => [{ event: 'openAbyssDungeon' }, `~/abyssDungeon.PanelAbyssDungeon/lsTab/${tab}`];

cutAtEachMessage({
  'a battle of the campaign': [
    ...river,
    '~/hdun.PanelHistoryDungeon/btnFight',
    '~/embattle.PanelEmbattleHistoryDungeon/btnFight',
  ],
  'something from the boat of stars': [
    ...river,
    '~/hdun.PanelHistoryDungeon/bnShop',
    '~/hdun.PanelHdShop/lsShop/0/bnBuy',
  ],
  'a fight in the abyss': [
    ...abyss(2),
    '~/abyssDungeon.PanelAbyssDungeon/lsStage/0/bnFight',
    '~/embattle.PanelEmbattleStage/btnFight',
  ],
  'a captive who is bought free': [...abyss(1), '~/abyssDungeon.PanelAbyssDungeon/bnUnlock'],
});
