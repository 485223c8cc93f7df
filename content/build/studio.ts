/**
 * Makes everything that is drawn. The drawings are a lot of code, which takes seconds to run, so nobody looks at them until
 * something has changed that they are made from.
 */
import { join } from 'node:path';
import { hashOf, hashOfSources } from './files.ts';
import type { Entries, Output } from './output.ts';
import { makePictures, makeWords } from './pictures.ts';
import { addStandInMoves, type Move, makeStandIns } from './standIns.ts';
import type { Language } from './texts.ts';
import { ART_FOLDERS, loadWorld, type World } from './world.ts';

/** What the rest of the build needs to know of the drawings. */
export interface Plans {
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

  readPlans(): Promise<Plans> {
    return this.output.allOnce(`plans ${this.input}`, async () => {
      const { world, unmade } = await this.load();
      return { names: Object.keys(world.names), groups: world.groups, unmade, texts: textsOnPictures(world) };
    });
  }

  /** What looks the same in every language. */
  makePictures(): Promise<Entries> {
    return this.output.allOnce(`pictures ${this.input}`, async () => {
      const figures = hashOfSources(join(this.content, 'art/figures'));
      return makePictures((await this.load()).world, figures, this.output);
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
  const moving = Object.values(skeletons).flatMap((plan) => {
    if ('pictures' in plan) return Object.values(plan.pictures);
    return 'picture' in plan ? plan.picture : [];
  });
  const texts = [...Object.values(names), ...moving].flatMap((source) =>
    typeof source === 'string' ? [] : source.text,
  );
  return [...new Set(texts)];
}
