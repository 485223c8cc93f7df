import { code } from '#framework/code';
import { pub } from '#framework/pub';
import { containBadWord } from '#ui/texts/badWords';

const LONGEST_CHINESE = 6;

export const isTooLong = (name: string): boolean => pub.language === 'zh_cn' && name.length > LONGEST_CHINESE;

/** The message that says what is wrong with a name; nothing for a good one. The server has the last word. */
export function nameFault(name: string): number | undefined {
  if (!name) return code.INPUT_NICKNAME;
  if (name.includes(' ')) return code.CONTAIN_SPACE;
  if (isTooLong(name)) return code.INPUT_OVER_MAXLENGTH;
  return containBadWord(name) ? code.CONTAIN_BAD_WORD : undefined;
}
