/*
 * Registers four ways from one button; the first stays on the page shown, the others change the
 * tab.
 */
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const CARDS = 'gpTop0/__dic/ord3';

cutAtEachMessage({
  'a month card': [CARDS, 'viewStack/0/0/bnBuy'],
  'the gift of a day': [CARDS, 'tabBar/1', 'viewStack/1/0/bnClaim'],
  'a gift that has piled up': [CARDS, 'tabBar/2', 'viewStack/2/0/ls/0/bnClaim'],
  'a gift of the privilege fund': [CARDS, 'tabBar/3', 'viewStack/3/0/ls/0/bnClaim'],
});
