/**
 * Reads a skin out of a text, which is written as those of the content are. What stands in braces is JSON:
 *
 *     <skin width={640}><label id="lbTitle" text="Taxes" size={32} only={["up"]} /></skin>
 */
import { type SkinNode, skinNode } from './format.ts';

/** Fails when the text is no skin. */
export function readSkin(markup: string): SkinNode {
  const text = markup.trim();
  let at = 0;

  /** Goes on behind what the pattern finds right here. */
  const take = (pattern: RegExp): string | undefined => {
    const found = new RegExp(pattern, 'y');
    found.lastIndex = at;
    const match = found.exec(text);
    if (match) at = found.lastIndex;
    return match?.[1] ?? match?.[0];
  };
  const fail = (): never => {
    throw new Error(`No skin at: ${text.slice(at, at + 40)}`);
  };
  const need = (pattern: RegExp): string => take(pattern) ?? fail();

  const value = (): unknown => {
    if (!take(/=/)) return true;
    const plain = take(/"([^"]*)"/);
    if (plain !== undefined) return plain;
    need(/\{/);
    for (let end = text.indexOf('}', at); end >= 0; end = text.indexOf('}', end + 1)) {
      try {
        const read = JSON.parse(text.slice(at, end));
        at = end + 1;
        return read;
      } catch {} // the brace belongs to the value
    }
    return fail();
  };

  const element = (): SkinNode => {
    const tag = need(/<([\w:]+)/);
    const props: [string, unknown][] = [];
    for (let name = take(/\s+([\w-]+)/); name; name = take(/\s+([\w-]+)/)) props.push([name, value()]);
    const children: SkinNode[] = [];
    if (!take(/\s*\/>\s*/)) {
      need(/\s*>\s*/);
      while (!take(/<\/[\w:]+>\s*/)) children.push(element());
    }
    return skinNode(tag, Object.fromEntries(props), children);
  };

  const skin = element();
  return skin.tag === 'skin' && at === text.length ? skin : fail();
}
