import { cutAtEachMessage } from './cutAtEachMessage.ts';

cutAtEachMessage({
  'ten pieces forged at once': ['gpTop2/0', 'tabArmor', 'view/1/wr2/bnCall10'],
});
