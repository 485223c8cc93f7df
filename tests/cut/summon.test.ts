/*
 * Walks from the observatory to wishes, exchanges, the handbook, line-ups and the forge, where
 * tabArmor turns from view/0 to view/1. The wishes take three picks before they are confirmed.
 */
import { def } from '#framework/def';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const OBSERVATORY = { event: def.OPEN_RECRUIT };

cutAtEachMessage({
  'three wishes': [OBSERVATORY, 'imWish', 'ls7/0', 'ls6/0', 'ls6/1', 'bnConfirm'],
  'a hero for souls': [OBSERVATORY, 'view/0/wr2/bnExchangeHero', 'lsHero/0/ls/0/bnExchange'],
  'first meetings': [OBSERVATORY, 'view/0/wr2/bnHandbook', 'btnGetAll'],
  'a member of a line-up': [OBSERVATORY, 'view/0/wr2/bnRecommend', 'lsTab/1', 'lsArmy/0/lsHero/0'],
  'ten pieces forged at once': [OBSERVATORY, 'tabArmor', 'view/1/wr2/bnCall10'],
});
