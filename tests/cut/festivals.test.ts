/*
 * Two walks behind one festival banner, each claiming on the page numbered like its tab.
 */
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const FESTIVAL = ['gpTop1/__dic/ord9011', 'lsItem/0'];

cutAtEachMessage({
  'a lantern of the festival': [...FESTIVAL, 'tabBar/2', 'viewStack/2/0/btnClaim'],
  'a gift of the money tree': [...FESTIVAL, 'tabBar/3', 'viewStack/3/0/lsItem/1/btnClaim'],
});
