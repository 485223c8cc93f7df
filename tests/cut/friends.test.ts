import { cutAtEachMessage } from './cutAtEachMessage.ts';

const TAVERN = { event: 'openFriend' };

cutAtEachMessage({
  'hearts for everybody': [TAVERN, 'bnGiveAll'],
  'hearts claimed': [TAVERN, 'bnClaimAll'],
  'a new friend': [TAVERN, 'tabBar/1', 'lsFriend/0/bnYes'],
  'a farewell to who is long gone': [TAVERN, 'bnRemove', '~/friend.PanelFriendRemove/bnRemove'],
});
