/*
 * Registers four ways into the same dungeon, opened by an event. In the last one the button of
 * PanelSweep stands twice because it is tapped twice, after the tap on the grade's own sweep
 * button.
 */
import { def } from '#framework/def';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const LANTERNS = { event: def.OPEN_DUNGEON };
const GRADES = '~/dungeon.PanelDifficulty/lsDifficulty';
/** Of the last one that is won. */
const [FORGE, GRADE] = ['~/dungeon.PanelDungeon/lsDungeon/2', `${GRADES}/6`];

cutAtEachMessage({
  'the chest of a dungeon': [LANTERNS, FORGE, `${GRADE}/gpChest`],
  'a sweep': [LANTERNS, FORGE, `${GRADE}/bnSweep`],
  'more challenges': [LANTERNS, FORGE, 'bnCount', '~/dungeon.PanelDungeonCount/bnOk'],
  'a sweep that buys its own': [
    ...[LANTERNS, FORGE, `${GRADE}/bnSweep`],
    ...['~/dungeon.PanelSweep/bnSweep', '~/dungeon.PanelSweep/bnSweep'],
  ],
});
