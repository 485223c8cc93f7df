import { cutAtEachMessage } from './cutAtEachMessage.ts';

cutAtEachMessage({
  formation: ['~/main.WidgetMainBottom/tabbars/4', { drag: 'gpPos0/0', to: 'gpPos6/0' }, 'bnClose'],
});
