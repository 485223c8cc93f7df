/** What the heroes who fight could do to become stronger: each way has its dot, and knows who could go it. */
import { kuser } from '#framework/kuser';
import { type AnySource, DataSource, type Watcher } from '#framework/values/dataSource';
import type { MyHero } from '../own/myHero.ts';

type DotName = 'upLevel' | 'upStar' | 'upSkill' | 'upQuality' | 'upGemWear' | 'upRunicWear' | 'upArmor' | 'upReplace';

interface Tip {
  /**
   * Always the length of `sids` once `update` has run. Some of these sources are handed to
   * `redot`, so the source stays the same object and only its value changes.
   */
  readonly count: DataSource<number>;
  sids: string[];
}

const tip = (): Tip => ({ count: new DataSource(0), sids: [] });

/** The page of the hero panel where it is done. */
interface Reminder {
  /**
   * A function, since `update` puts a new array into the tip each time; an array taken once would
   * soon be out of date.
   */
  sids: () => readonly string[];
  tab: number;
}

export class TipDots {
  readonly upLv = tip();
  readonly upRank = tip();
  readonly upSkill = tip();
  readonly upEmbattleQuality = tip();
  readonly upGem = tip();
  readonly upRunic = tip();
  readonly upEquip = tip();
  readonly upReplace = tip();

  /** by the event that a lost fight offers */
  readonly reminders: Record<string, Reminder> = {
    open_failLv: { sids: () => this.upLv.sids, tab: 1 },
    open_failRank: { sids: () => this.upRank.sids, tab: 2 },
    open_failEquip: { sids: () => this.upEquip.sids, tab: 0 },
    open_failGem: { sids: () => this.upGem.sids, tab: 4 },
    open_failRunic: { sids: () => this.upRunic.sids, tab: 5 },
  };

  /**
   * Has to stand below the tips: fields are filled in order, and this list reads them.
   */
  private readonly ways: readonly [tip: Tip, dot: DotName][] = [
    [this.upLv, 'upLevel'],
    [this.upRank, 'upStar'],
    [this.upSkill, 'upSkill'],
    [this.upEmbattleQuality, 'upQuality'],
    [this.upGem, 'upGemWear'],
    [this.upRunic, 'upRunicWear'],
    [this.upEquip, 'upArmor'],
    [this.upReplace, 'upReplace'],
  ];
  private watched: [AnySource, Watcher<unknown>][] = [];

  constructor(private readonly heroes: () => MyHero[]) {
    const { redot, collector } = kuser;
    Object.assign(redot, {
      failLv: this.upLv.count,
      failRank: this.upRank.count,
      failEquip: this.upEquip.count,
      failGem: this.upGem.count,
      failRunic: this.upRunic.count,
    });
    collector.byDestroy(() => this.leave());
  }

  /** The team has changed. */
  follow(): void {
    // Without this, a hero who stays in the team would be watched twice, and one who has left
    // would still cause updates.
    this.leave();
    const update = () => this.update();
    // All dots share one watcher, so a change in any of them counts every way again. Five heroes
    // make 5 × 8 = 40 watches.
    for (const hero of this.heroes()) for (const [, dot] of this.ways) this.watch(hero[dot], update);
    this.update();
  }

  private watch(source: AnySource, watcher: Watcher<unknown>): void {
    this.watched.push([source, source.addWatch(watcher, false)]);
  }

  private leave(): void {
    // `splice(0)` empties the list while handing over its content, so leaving twice does no harm.
    for (const [source, watcher] of this.watched.splice(0)) source.removeWatch(watcher);
  }

  private update(): void {
    const heroes = this.heroes();
    for (const [tip, dot] of this.ways) {
      // The sids come before the count, so that whoever reacts to the count finds the matching
      // list. Dots of 1, 0 and 1 give two sids and a count of 2.
      tip.sids = heroes.filter((hero) => hero[dot].value > 0).map(({ sid }) => sid);
      tip.count.value = tip.sids.length;
    }
  }
}
