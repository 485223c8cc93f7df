/**
 * What the last build was made from, what it left, and what it said. A build that would do the same again ends with this,
 * before it has loaded anything else.
 */
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { hashOf, UNFINISHED } from './files.ts';

/** The sample world and all that reads it; the sources name pictures, and their classes are the tags of the skins. */
const INPUTS = ['content', 'src', 'tools/namespaces.ts', 'package-lock.json'];

const OUTPUTS = ['build/resource', 'build/types'];

interface Build {
  inputs: string;
  outputs: string;
  /** whether files of earlier builds are among them */
  keptOld: boolean;
  lines: string[];
}

export class LastBuild {
  private readonly inputs: string;
  private readonly file: string;

  constructor(
    private readonly root: string,
    private readonly keepsOld: boolean,
  ) {
    this.file = join(root, 'build/cache/last.json');
    this.inputs = hashOf(...this.filesOf(INPUTS).flatMap((file) => [file, readFileSync(file)]));
  }

  /** What the last build said, when nothing has changed since and all its files are there. */
  repeat(): string[] | undefined {
    if (!existsSync(this.file)) return undefined;
    const { inputs, outputs, keptOld, lines }: Build = JSON.parse(readFileSync(this.file, 'utf8'));
    const fits = inputs === this.inputs && (this.keepsOld || !keptOld);
    return fits && outputs === this.nameOutputs() ? lines : undefined;
  }

  /** While a build is under way, and when it has failed, there is none to repeat. */
  forget(): void {
    rmSync(this.file, { force: true });
  }

  remember(lines: string[]): void {
    const build: Build = { inputs: this.inputs, outputs: this.nameOutputs(), keptOld: this.keepsOld, lines };
    mkdirSync(dirname(this.file), { recursive: true });
    writeFileSync(this.file, JSON.stringify(build));
  }

  private nameOutputs(): string {
    return hashOf(...this.filesOf(OUTPUTS).filter((file) => !file.endsWith(UNFINISHED)));
  }

  private filesOf(places: string[]): string[] {
    return places.flatMap((place) => {
      const path = join(this.root, place);
      if (!statSync(path, { throwIfNoEntry: false })?.isDirectory()) return existsSync(path) ? path : [];
      return readdirSync(path, { recursive: true, withFileTypes: true })
        .filter((entry) => entry.isFile())
        .map((entry) => join(entry.parentPath, entry.name))
        .sort();
    });
  }
}
