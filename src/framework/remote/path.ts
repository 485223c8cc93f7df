/**
 * The parts of a path: `card.1.endTime`, `a[0].b`, `seen['x.y']`. A whole number in brackets is a number, which means a
 * place in a list; everything else is text. `/` and the empty path are the whole document.
 */
export function parsePath(path: string): (string | number)[] {
  const parts: (string | number)[] = [];
  if (path === '/') return parts;
  let part = '';
  let quote = '';
  const end = () => {
    if (part) parts.push(part);
    part = '';
  };
  for (const char of path) {
    if (quote) {
      if (char === quote) quote = '';
      if (quote) part += char;
      else end();
    } else if (char === "'" || char === '"') quote = char;
    else if (char === '.' || char === '[') end();
    else if (char === ']') {
      const place = Number.parseInt(part, 10);
      if (Number.isNaN(place)) end();
      else parts.push(place);
      part = '';
    } else part += char;
  }
  end();
  return parts;
}
