/** Styles of words that stand out in a text: `{401|word}`. */
import { color } from '../../art/kit/tints.ts';
import { table } from '../table.ts';

const number = (tint: string) => Number.parseInt(tint.slice(1), 16);

export default table('font', {
  401: { textColor: number(color.lamp) },
});
