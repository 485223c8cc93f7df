/**
 * Makes everything that is drawn. The drawings are a lot of code, which takes seconds to run, so nobody looks at them until
 * something has changed that they are made from.
 */
import { join } from 'node:path';
import { makeFonts } from './fonts.ts';
import { type Entries, hashOf, hashOfSources, type Output } from './output.ts';
import { makePictures, makeWords } from './pictures.ts';
import { addStandInMoves, type Move, makeStandIns } from './standIns.ts';
import type { Language } from './texts.ts';
import { ART_FOLDERS, loadWorld, type World } from './world.ts';

export interface Shared {
  entries: Entries;
  /** what the client may call pictures, words among them */
  names: string[];
  groups: Record<string, string[]>;
  /** clips and skeletons that nobody has drawn */
  unmade: string[];
  /** the Chinese of all words on pictures */
  texts: string[];
}

export class Studio {
  /** names everything that drawings are made from */
  private readonly input: string;
  private loading?: Promise<{ world: World; unmade: string[] }>;

  constructor(
    private readonly content: string,
    private readonly cache: string,
    private readonly moves: Move[],
    private readonly output: Output,
  ) {
    const folders = ['build', ...ART_FOLDERS].map((folder) => join(content, folder));
    this.input = hashOf(hashOfSources(...folders), JSON.stringify(moves));
  }

  /** What looks the same in every language. */
  makeShared(): Promise<Shared> {
    return this.output.allOnce(`shared ${this.input}`, async () => {
      const { world, unmade } = await this.load();
      const figures = hashOfSources(join(this.content, 'art/figures'));
      const entries = await Promise.all([makePictures(world, figures, this.output), makeFonts(world, this.output)]);
      return {
        entries: Object.assign({}, ...entries),
        names: Object.keys(world.names),
        groups: world.groups,
        unmade,
        texts: textsOnPictures(world),
      };
    });
  }

  makeWords({ code, say }: Language, texts: string[]): Promise<Entries> {
    const said = new Map(texts.map((text) => [text, say(text, 'pictures')]));
    return this.output.allOnce(`words ${code} ${this.input} ${JSON.stringify([...said.values()])}`, async () => {
      const { world } = await this.load();
      return makeWords(world, code, (text) => said.get(text) ?? text, this.output);
    });
  }

  async makeStandIns(names: string[]): Promise<Entries> {
    if (!names.length) return {};
    return this.output.allOnce(`stand-ins ${this.input} ${names}`, async () =>
      makeStandIns(names, (await this.load()).world, this.output),
    );
  }

  private load() {
    this.loading ??= loadWorld(this.content, this.cache).then((world) => ({
      world,
      unmade: addStandInMoves(world, this.moves),
    }));
    return this.loading;
  }
}

function textsOnPictures({ names, skeletons }: World): string[] {
  const moving = Object.values(skeletons).flatMap((plan) => ('picture' in plan ? plan.picture : []));
  const texts = [...Object.values(names), ...moving].flatMap((source) =>
    typeof source === 'string' ? [] : source.text,
  );
  return [...new Set(texts)];
}
