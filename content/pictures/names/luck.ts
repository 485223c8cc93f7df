/** The way to the reels. */
import { festival } from '../../art/words.ts';
import type { Names } from '../plan.ts';

export default {
  feast_reels_sign_png: festival('reels', '桃园聚义\n三兄弟聚首，得五十倍', true),
} satisfies Names;
