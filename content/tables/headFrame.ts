/** Frames of players' heads, and what they turn into at higher levels of the super VIP (`vip`) and the VIP (`nvip`). */
import { grouped } from './table.ts';

export default grouped('headFrame', {
  1: [{ icon: 'headframe01_png' }, { icon: 'rim-7_png', nvip: 6 }, { icon: 'rim-8_png', vip: 3 }],
  2: [{ icon: 'rim-5_png' }],
  3: [{ icon: 'rim-9_png', hide: true }],
});
