/**
 * What a source reads though only floors above it, or beside it, declare it: managers of `kuser`, columns of tables,
 * members of records. Without those floors it would not compile. The compiler knows who declares what.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { API } from 'typescript/sync';
import { isBelow, isForTests } from './floors.ts';

/** Sees the scene as its own floor has it, which `director/types.ts` makes fit. */
const EXCUSED = 'framework/director.ts';

const MEMBER = /\.\s*([a-zA-Z_$][\w$]*)/g;

/** `config` is a tsconfig; the sources lie in `src` beside it. */
export function backDoors(config: string): string[] {
  const api = new API();
  try {
    const { fileNames, options } = api.parseConfigFile(config);
    const { checker } = api.createProgram(fileNames, options).getProject();
    const src = join(config, '..', 'src/').replaceAll('\\', '/');
    const inSrc = (path: string) => (path.toLowerCase().startsWith(src.toLowerCase()) ? [path.slice(src.length)] : []);
    return fileNames.flatMap((path) => {
      const [file] = inSrc(path);
      if (!file || file === EXCUSED || isForTests(file)) return [];
      const source = readFileSync(path, 'utf8');
      const places = [...source.matchAll(MEMBER)].map((found) => found.index + found[0].length - found[1].length);
      return checker.getSymbolAtPosition(path, places).flatMap((symbol, i) => {
        const declared = symbol?.declarations.map(({ path }) => inSrc(path)) ?? [];
        if (!symbol || !declared.length || declared.some(([by]) => !by || isBelow(by, file))) return [];
        const line = source.slice(0, places[i]).split('\n').length;
        return [`${file}:${line}: ${symbol.name} comes from ${declared[0]}: ask \`above\` for it, or declare it here`];
      });
    });
  } finally {
    api.close();
  }
}
