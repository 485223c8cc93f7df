/** The ways to packages and gift shops: signs on the page of offers. */
import { festival } from '../../art/words.ts';
import type { Names } from '../plan.ts';

export default {
  deal_coupons_sign_png: festival('coupons', '飞笺献礼\n演武得笺，凭笺换礼', true),
  deal_conjurer_sign_png: festival('conjurer', '随心宝匣\n匣中宝物，任您挑选', true),
  deal_rice_sign_png: festival('rice', '指仓相赠\n花费越多，所赠越厚', true),
  deal_cloths_sign_png: festival('cloths', '锦绣三重礼\n一层更比一层厚', true),
  deal_threads_sign_png: festival('threads', '红线牵将\n迎来一位神将', true),
  deal_gong_sign_png: festival('gong', '鸣锣特卖\n锣声一落，摊位即收', true),
} satisfies Names;
