/**
 * Names of frame clips. They are put together once, so that no shot makes a text of its own.
 *
 * @namespace kstd
 */
type Part = string | number;
type Names = Map<Part, Map<Part, string>>;

const variants: Names = new Map();
const members: Names = new Map();

/** The atlas that holds a clip: one of the same name, unless another is given. */
export function getFname(name: string, atlas?: string): string {
  return atlas || name;
}

/** a-b: the variant b of a clip. */
export function getMC2ResName(a: Part, b: Part): string {
  return join(variants, a, '-', b);
}

/** a:b-c: the clip b-c of the atlas a. Other atlases may have a clip of that name too, so this is its name in the pool. */
export function getMC3ResName(a: Part, b: Part, c: Part): string {
  return join(members, a, ':', getMC2ResName(b, c));
}

function join(names: Names, a: Part, mark: string, b: Part): string {
  let row = names.get(a);
  if (!row) {
    row = new Map();
    names.set(a, row);
  }
  let name = row.get(b);
  if (name === undefined) {
    name = `${a}${mark}${b}`;
    row.set(b, name);
  }
  return name;
}
