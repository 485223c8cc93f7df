/** @namespace guide */
import { randomPick } from '#framework/helpers/random';
import { error } from '#framework/log';
import { pub } from '#framework/pub';
import { table } from '#framework/table';
import { containBadWord } from '#ui/texts/badWords';
import { randomName } from '../profile/panelChangeName.ts';

interface NameRow {
  NAME?: string;
}

declare module '#framework/tables' {
  interface Tables {
    nameFamily: NameRow;
    nameMale: NameRow;
  }
}

/**
 * An absent table gives an empty list, and rows with a missing or empty NAME are left out, since
 * flatMap adds nothing for an empty array.
 */
const namesOf = (name: 'nameFamily' | 'nameMale'): string[] =>
  Object.values(table.getAll(name) ?? {}).flatMap(({ NAME }) => NAME || []);

/** Makes up names for those who have none yet. */
export class NamePlugin {
  private readonly families = namesOf('nameFamily');
  /**
   * A list of pools, of which there is one. randomName draws a pool first and then a name from it.
   */
  private readonly given = [namesOf('nameMale')];

  randomName(): string {
    const family = randomPick(this.families) ?? '';
    const pool = randomPick(this.given) ?? [];
    let given = randomPick(pool) ?? '';
    // One more draw makes a doubled name such as 云云 rarer; it can still come up, for example when
    // the pool holds nothing else.
    if (given === family) given = randomPick(pool) ?? '';
    return pub.language === 'zh_cn' ? `${family}·${given}` : family + given;
  }

  /** For developers. */
  testBadName(): void {
    for (const name of [...this.families, ...this.given.flat()])
      if (containBadWord(name)) error(`名字库含有屏蔽字:${name}`);
  }
}

// The plugin is made at each call, so the tables are read when a name is wanted and not when this
// module is loaded.
randomName.fill(() => new NamePlugin().randomName());
