/**
 * Folders of one floor that import each other in a circle: nobody could take one without all others. Files that lie
 * beside the folders of their floor belong to none.
 */
import { importsOf, isForTests } from './floors.ts';

/** Skins are made of components, and components are built by their skins. */
const GROWN_TOGETHER = ['engine'];

/** "hero/own" of "hero/own/myHero.ts". */
const folderOf = (path: string): string | undefined => path.match(/^[^/]+\/[^/]+(?=\/)/)?.[0];

/** Of sources by their path below `src`: what each folder in a circle imports of the others, with one source that does. */
export function folderCircles(sources: Readonly<Record<string, string>>): string[] {
  const imports = new Map<string, Map<string, string>>();
  for (const [file, source] of Object.entries(sources)) {
    const own = folderOf(file);
    const [floor] = file.split('/');
    if (!own || isForTests(file) || GROWN_TOGETHER.includes(floor)) continue;
    const others = imports.get(own) ?? new Map<string, string>();
    imports.set(own, others);
    for (const target of importsOf(file, source)) {
      const folder = folderOf(target);
      if (folder && folder !== own && target.startsWith(`${floor}/`)) others.set(folder, file);
    }
  }
  const reaches = (from: string, to: string, seen = new Set<string>()): boolean =>
    [...(imports.get(from)?.keys() ?? [])].some((next) => {
      if (next === to) return true;
      if (seen.has(next)) return false;
      seen.add(next);
      return reaches(next, to, seen);
    });
  return [...imports].flatMap(([own, others]) =>
    [...others].flatMap(([other, file]) =>
      reaches(other, own) ? [`${own} and ${other} import each other in a circle: ${file}`] : [],
    ),
  );
}
