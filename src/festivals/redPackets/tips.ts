import { randomInt } from '#framework/helpers/random';

const TIPS = ['lbRedPacketTips1', 'lbRedPacketTips2', 'lbRedPacketTips3'];
const tips = new Map<string, string>();

/** Why somebody hands a packet out: the same text wherever it is shown. */
export function getTipsByKey(key: string): string {
  const known = tips.get(key) ?? TIPS[randomInt(0, TIPS.length)];
  tips.set(key, known);
  return known;
}
