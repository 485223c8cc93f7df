/** Portraits beside those of the heroes, whose ids are their items'. A variant may need a level of the super VIP. */
import { grouped } from './table.ts';

export default grouped('headIcon', {
  610001: [{ icon: 'head-woodenox_png' }, { icon: 'head-qilin_png', vip: 10 }],
});
