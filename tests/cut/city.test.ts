import { cutAtEachMessage } from './cutAtEachMessage.ts';

cutAtEachMessage({
  'unlock reward': ['wut', 'bnGet'],
});
