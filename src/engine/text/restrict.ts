/**
 * Which characters may be typed: `0-9` only digits, `0-9Xx` those and an X, `^ \n\t` all but blanks, `a-z^q` letters
 * without q. A backslash takes the special sense from the character behind it.
 */
export function isAllowed(restrict: string): (char: string) => boolean {
  const ranges: { from: string; to: string; allowed: boolean }[] = [];
  const chars = [...restrict];
  let at = 0;
  const next = () => (chars[at] === '\\' ? chars[++at] : chars[at]);
  for (let allowed = true; at < chars.length; at++) {
    if (chars[at] === '^') {
      allowed = !allowed;
      continue;
    }
    const from = next();
    const isRange = chars[at + 1] === '-' && at + 2 < chars.length;
    if (isRange) at += 2;
    ranges.push({ from, to: isRange ? next() : from, allowed });
  }
  const others = !restrict || restrict.startsWith('^');
  return (char) => ranges.findLast(({ from, to }) => char >= from && char <= to)?.allowed ?? others;
}
