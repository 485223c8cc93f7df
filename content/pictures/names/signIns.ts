/** Signing and meals: tabs of 福利, and the sign of the lanterns. */
import { festival, mainTab } from '../../art/words.ts';
import type { Names } from '../plan.ts';

export default {
  hub_week_sign_png: mainTab('sign-7', '七星之约'),
  hub_meals_png: mainTab('stamina', '用膳'),
  feast_sevenLanterns_sign_png: festival('lanterns', '七夜明灯\n一夜点一盏，盏盏有礼', true),
} satisfies Names;
