/** The sign of the lanterns. */
import { festival } from '../../art/words.ts';
import type { Names } from '../plan.ts';

export default {
  feast_sevenLanterns_sign_png: festival('lanterns', '七夜明灯\n一夜点一盏，盏盏有礼', true),
} satisfies Names;
