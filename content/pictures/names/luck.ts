/** The ways to scratching, the reels and the cauldron. */
import { festival, mainTab } from '../../art/words.ts';
import type { Names } from '../plan.ts';

export default {
  hub_ceremony_png: mainTab('ticket', '月终盛典'),
  hub_pot_png: mainTab('diamond', '聚宝鼎'),
  feast_reels_sign_png: festival('reels', '桃园聚义\n三兄弟聚首，得五十倍', true),
} satisfies Names;
