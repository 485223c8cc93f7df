/** Where buttons lead that take the player to another feature. */
import { def } from '#framework/def';
import { table } from './table.ts';

export default table('forward', [
  { id: 1, event: def.OPEN_ONHOOK },
  { id: 2, event: def.OPEN_RECRUIT },
  { id: 3, event: def.OPEN_STORE },
  { id: 4, event: def.OPEN_RECHARGE },
  { id: def.FORWARD_OPEN_CARD, event: def.OPEN_CARDS },
  { id: def.FORWARD_OPEN_CARD_FOREVER, event: def.OPEN_CARDS },
  { id: def.FORWARD_OPEN_EXPLORE_CARD, event: def.OPEN_CARDS },
]);
