/*
 * Two walks that open the friends by event, then tap one button.
 */
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const TAVERN = { event: 'openFriend' };

cutAtEachMessage({
  'hearts for everybody': [TAVERN, 'bnGiveAll'],
  'hearts claimed': [TAVERN, 'bnClaimAll'],
});
