/** Signs of the lantern feast. */
import { festival } from '../../art/words.ts';
import type { Names } from '../plan.ts';

export default {
  feast_wheel_sign_png: festival('wheel', '元宵灯会\n一日一灯，灯灯有礼', true),
  feast_packets_sign_png: festival('packets', '红包雨\n手快有，手慢无', true),
} satisfies Names;
