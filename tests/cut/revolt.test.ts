/*
 * Builds its walks from two helpers: inPit opens the revolt panel and taps one button there, and
 * firstOf goes on to the rewards.
 */
import { def } from '#framework/def';
import { cutAtEachMessage, type Step } from './cutAtEachMessage.ts';

const PIT: Step = { event: def.OPEN_REVOLT };
const inPit = (button: string): Step[] => [PIT, `~/revolt.PanelRevolt/${button}`];
const REWARDS = '~/revolt.PanelRevoltReward';
/**
 * firstOf(2) gives four steps: PIT, bnReward, gpTabList/2 and then the button of lsData/0.
 */
const firstOf = (tab: number): Step[] => [
  ...inPit('bnReward'),
  ...[`${REWARDS}/gpTabList/${tab}`, `${REWARDS}/lsData/0/bnGet`],
];

cutAtEachMessage({
  'a blow at the boss of the realm': inPit('bnBattle'),
  'more blows': [...inPit('bnAdd'), '~/revolt.PanelRevoltBuyCount/bnOk'],
  'a reward for damage': firstOf(1),
  'a reward for a deed': firstOf(2),
  'a reward for the fallen': [...inPit('bnKillReward'), '~/revolt.PanelRevoltRewardKill/bnGet'],
});
