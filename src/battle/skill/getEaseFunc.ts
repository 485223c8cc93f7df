/** @namespace battle */
import { type Ease, eases } from '#engine/ease';
import { error } from '#framework/log';

const KINDS = ['back', 'cubic', 'elastic', 'quad', 'quart', 'quint'];
const names = new Set(['linear', ...KINDS.flatMap((kind) => [`${kind}In`, `${kind}InOut`, `${kind}Out`])]);

/** The way in which something moves, as the tables name it. */
export function getEaseFunc(name: string): Ease | undefined {
  if (names.has(name)) return eases.get(name);
  error('getEaseFunc: No such ease=', name);
  return undefined;
}
