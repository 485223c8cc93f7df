/**
 * Where a line may end. Chinese breaks between any two characters, but punctuation never opens a line and an opening
 * bracket never ends one; words, numbers and values such as +12.5% stay whole.
 */
const NEVER_FIRST = /[，。、：；！？）〕〉》」』】〗”’…‥·～％℃,.!?:;)\]}%\p{M}\p{Emoji_Modifier}]|\u200d/u;
const NEVER_LAST = /[（〔〈《「『【〖“‘([{￥$¥№]|\u200d/u;
const WORD = /[\p{L}\p{N}.,+\-×~%'’/:&@#_]/u;
const IDEOGRAPH = /[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}\p{Script=Hangul}]/u;
const SPACE = /[\s\u3000]/;

const kinds = new Map<string, number>();

/** bit 1: never first, 2: never last, 4: part of a word, 8: space */
function kindOf(char: string): number {
  let kind = kinds.get(char);
  if (kind === undefined) {
    kind = (NEVER_FIRST.test(char) ? 1 : 0) | (NEVER_LAST.test(char) ? 2 : 0) | (SPACE.test(char) ? 8 : 0);
    if (WORD.test(char) && !IDEOGRAPH.test(char)) kind |= 4;
    kinds.set(char, kind);
  }
  return kind;
}

export const isSpace = (char: string): boolean => (kindOf(char) & 8) !== 0;

/** Whether a line may end between two neighbours. Spaces stay with what they follow. */
export function canBreak(before: string, after: string): boolean {
  const a = kindOf(before);
  const b = kindOf(after);
  if (b & 8) return false;
  if (a & 8) return true;
  if (b & 1 || a & 2 || (a & 4 && b & 4)) return false;
  return !(before === after && before === '—');
}
