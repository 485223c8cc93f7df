/** @namespace campaign */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { sum } from '#framework/helpers/lists';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import type { AnySource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import { HeroComeAct } from './heroComeAct.ts';
import { PanelHeroesCome } from './panelHeroesCome.ts';
import type { LadderType } from './rows.ts';

declare module '#framework/kuser' {
  interface User {
    heroesCome: HeroesComeManager;
  }
}

/** What waits on the ladders: news, and stages that are still to be fought. */
function waitingOn(type: LadderType): AnySource {
  // Rows whose activity is missing or is no HeroComeAct give an empty list, which flatMap drops,
  // so they count for nothing.
  const ladders = Object.values(table.getGroup('heroesCome', type) ?? {}).flatMap(({ actid }) => {
    const act = kuser.activityMan.getActivity(actid);
    return act instanceof HeroComeAct ? { up: act.up, open: act.open, isClear: act.dsAllClear as AnySource } : [];
  });
  // A ladder can count twice. One with news and stages left gives 2, one with only stages left
  // gives 1, and an open, cleared one without news gives 0: together 3.
  return lasting(
    new Compose<number, typeof ladders>(ladders, (all) =>
      sum(all.map(({ up, open, isClear }) => Number(!!up) + Number(!!open && !isClear))),
    ),
  ) as AnySource;
}

/**
 * The ladders are looked up once, in the constructor, so their activities have to be known to
 * activityMan before this is created.
 */
export class HeroesComeManager {
  constructor() {
    kuser.redot.heroesCome1 = waitingOn(1);
    kuser.redot.heroesCome2 = waitingOn(2);
    // An event without arguments opens the hall of type 1 at its first tab.
    addEventListener(def.OPEN_HEROES_COME, (type: LadderType = 1, item?: number) =>
      director.scene.push(new PanelHeroesCome(type, item)),
    );
  }
}
