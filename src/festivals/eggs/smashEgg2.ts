/**
 * The eggs of the moon feast: hammers break them, and come from two other activities.
 *
 * @namespace campaign
 */
import { waitingQuests } from '#activity/goals/goal';
import { NoopActivity } from '#activity/model/activity';
import { dotsOf } from '#activity/model/groups';
import { director } from '#framework/director';
import { Compose } from '#framework/values/compose';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import type { Answer, ReplyTo } from '#net/reply';
import type { route } from '#net/route';
import { fetchAhead } from '#ui/animation/fetchAhead';
import { PanelSmashEgg2 } from './panelSmashEgg2.ts';
import type { EggRecord } from './records.ts';

/** Eggs and shells. */
const SHEETS = ['draws_json'];

export class SmashEgg2Activity extends NoopActivity {
  override readonly lazyIndex = 1;

  override lazyInit(): void {
    // The third source gathers the dots of the related activities, those that bring the hammers.
    const sources = { open: this.open, hammers: this.dsHammers, others: dotsOf(this.cdata.relateActs) };
    // Closed, it is 0 in any case. Open, one hammer is enough, and so is a dot on a related
    // activity: with 0 hammers and a quest waiting to be claimed it is still 1.
    const dot = new Compose<number, typeof sources>(sources, ({ open, hammers, others }) =>
      Number(!!open && (hammers > 0 || (others as unknown[]).some(Boolean))),
    );
    this.setUp(dot.forever() as AnySource);
  }

  get dsHammers(): DataSource<number> {
    return this.source('record.hcnt', 0);
  }

  /**
   * Truthy is broken. Without a record the list is empty and every egg counts as whole.
   */
  getEggState(index: number): unknown {
    return this.fetch<EggRecord['egg']>('record.egg', [])?.[index];
  }

  /** The number of an egg, or `ALL_EGGS`. False when it is asked already. */
  doSmashEgg(egg: number, callback: Answer<ReplyTo<typeof route.claimActivity>>, self?: unknown): boolean {
    return this.requestOnce(egg, callback, self);
  }

  /**
   * The sheets are asked for before the panel is pushed, so their loading starts as early as it
   * can.
   */
  override onOpenPanel(): void {
    fetchAhead(SHEETS);
    director.scene.push(new PanelSmashEgg2(this));
  }
}

/**
 * The quests that bring hammers; its dot follows those that wait, and through the related
 * activities it also reaches the eggs.
 */
export class SmashEgg2Quest extends NoopActivity {
  constructor(id: number) {
    super(id);
    this.setUp(waitingQuests(this));
  }
}

/**
 * The packages that bring hammers. It adds nothing to its base; its page reads the offers and
 * purchases by itself.
 */
export class SmashEgg2Reward extends NoopActivity {}
