/** @namespace campaign */
import { NoopActivity } from '#activity/model/activity';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import { PanelHeroQuest } from './panelHeroQuest.ts';

declare module '#activity/records' {
  interface ActivityQuest {
    /** it waits for all others, and brings the hero */
    prev?: number;
    /** what its kind asks for */
    value?: readonly number[];
  }
}

/**
 * Stands first in a quest's record once its prize has been taken.
 */
const CLAIMED = -1;

/** A hero for a few quests. It is over as soon as all of them are claimed. */
export class HeroQuest extends NoopActivity {
  /** the ordinary ones */
  readonly questList: readonly number[];
  readonly heroQuestId: number | undefined;
  /**
   * Field initialisers run after super(), so this holds the source the base constructor left,
   * which setOpen combines with the records below.
   */
  readonly timesOpen: DataSource<number> = this.timeOpen;

  constructor(id: number) {
    super(id);
    const rows = Object.values(table.getGroup('activityReward', id) ?? {});
    this.questList = rows.filter(({ prev }) => !prev).map(({ id }) => id);
    // If several rows have a prev, the last one counts; if none has, the id is undefined and the
    // panel shows no hero.
    this.heroQuestId = rows.filter(({ prev }) => prev).at(-1)?.id;
    const sources = {
      isTime: this.timesOpen,
      records: rows.map(({ id }) => kuser.remote.source<string>(`questActivity.${id}`) as AnySource),
    };
    this.setOpen(
      lasting(
        new Compose<number, typeof sources>(sources, ({ isTime, records }) =>
          Number(!!isTime && records.some((record) => !!record && (record as number[])[0] !== CLAIMED)),
        ),
      ) as AnySource,
    );
    addEventListener(def.OpenKey.HeroQuest, () => this.popUp());
  }

  private popUp(): void {
    director.scene.push(new PanelHeroQuest(this));
  }

  /**
   * The result tells the caller whether a panel was shown.
   */
  override invokeDisplay(): boolean {
    if (!this.open.value) return false;
    this.popUp();
    return true;
  }
}
