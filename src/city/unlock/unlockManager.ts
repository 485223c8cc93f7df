/** @namespace guide */
import { ActionFunc, type Done } from '#framework/actions/actionFunc';
import { isAnswered } from '#framework/answered';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent } from '#framework/events';
import { EventCost, evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { lasting, lastingWatch } from '#player/lasting';
import { ADPRIORITY, addAnimation } from '#ui/addAnimation';
import type { FunctionOpenRow } from '#ui/rows/findRow';
import { announcedKey } from './announced.ts';
import { compareItems, UnLockState, UnlockItem } from './item.ts';
import { isMet } from './rules.ts';

declare module '#framework/kuser' {
  interface User {
    unlock: UnlockManager;
  }
}

/**
 * Opens features as the player gets on. One that is announced can be used at once; its button comes with the
 * announcement, which waits until the player sees the place where the button is.
 */
export class UnlockManager {
  /** by the feature's key */
  readonly items: Record<string, UnlockItem | undefined> = Object.create(null);
  /** what is still locked, and what waits to be announced; both in the order of the announcements */
  lockList: UnlockItem[];
  showList: UnlockItem[];
  /** an announcement is on its way */
  playing = false;
  /** the key of the next feature to be announced */
  readonly showUnLock = new DataSource<string | undefined>();
  /** the last one whose opening is rewarded */
  readonly lastItem?: UnlockItem;
  /** a reward can be claimed */
  readonly dot: DataSource<boolean>;

  constructor() {
    const items = Object.values(table.getAll('functionOpen') ?? {}).map((row) => new UnlockItem(row, firstState(row)));
    for (const item of items) {
      const { key } = item.cdata;
      this.items[key] = item;
      kuser.open[key] = new DataSource<unknown>(item.state === UnLockState.unlocked ? 1 : false);
    }
    const inOrder = items.sort(compareItems);
    const rewarded = inOrder.filter(({ cdata }) => cdata.show && cdata.fixedReward);
    this.lockList = inOrder.filter(({ state }) => state === UnLockState.lock);
    this.showList = inOrder.filter(({ state }) => state === UnLockState.unlocking);
    this.lastItem = rewarded.at(-1);
    this.dot = followRewards(rewarded.map(({ cdata }) => cdata.key));
  }

  /** The model calls it when all managers are there. */
  onCreate(): void {
    const { remote } = kuser;
    addEventListener(def.TOP_VIEW_CHANGE, this.doCheck, this);
    addEventListener(evtd.SERVER_NEXT_DAY, this.refresh, this);
    for (const path of ['level', 'vip', 'stage', 'title']) {
      lastingWatch(remote.source(path), () => this.refresh(), false);
    }
    this.refresh();
    this.updateShow();
  }

  /** Opens what the player has reached. Nothing is ever locked again. */
  refresh(): void {
    for (const item of this.lockList.filter(({ cdata }) => isMet(cdata))) {
      if (item.cdata.show) {
        item.state = UnLockState.unlocking;
        this.showList.push(item);
      } else {
        item.state = UnLockState.unlocked;
        setOpen(item, true);
      }
    }
    this.lockList = this.lockList.filter(({ state }) => state === UnLockState.lock);
    this.showList.sort(compareItems);
    this.doCheck();
  }

  /** Announces one feature whose place the player sees now. */
  doCheck(): void {
    if (this.playing) return;
    const view = director.getTopViewName() ?? '';
    const item = this.showList.find(({ cdata }) => cdata.views?.includes(view));
    if (!item) return;
    this.playing = true;
    setOpen(item, 1);
    kuser.setData(announcedKey(item.cdata.key), 1);
    addAnimation(new ActionFunc((done) => this.announce(item, view, done)), ADPRIORITY.ONE, true);
  }

  /** An offer may have come over its place while it waited: then it comes when that is gone. */
  private announce(item: UnlockItem, view: string, done: Done): void {
    if (director.getTopViewName() !== view) {
      this.playing = false;
      done();
      this.doCheck();
      return;
    }
    const finish = () => {
      this.playing = false;
      this.showList = this.showList.filter((other) => other !== item);
      done();
    };
    // other pop-ups wait for this one: when nobody shows it, it is over
    if (isAnswered(EventCost.EventUnLock)) {
      dispatchEvent(EventCost.EventUnLock, item, `~/${view}/${item.cdata.widget}`, finish);
    } else finish();
  }

  updateShow(): void {
    this.showUnLock.value = this.lockList.find(({ cdata }) => cdata.show)?.cdata.key;
  }

  /** What has no rule is open. */
  getOpen(key: string): unknown {
    const source = kuser.open[key];
    return source ? source.value : true;
  }

  getOpenSource(key: string): AnySource {
    kuser.open[key] ??= new DataSource<unknown>(true);
    return kuser.open[key];
  }
}

/** What was announced in an earlier session is not announced again. */
function firstState(row: FunctionOpenRow): UnLockState {
  if (!isMet(row)) return UnLockState.lock;
  return !row.show || kuser.getData(announcedKey(row.key)) ? UnLockState.unlocked : UnLockState.unlocking;
}

function setOpen({ cdata }: UnlockItem, value: unknown): void {
  const source = kuser.open[cdata.key];
  if (source) source.value = value;
}

function followRewards(keys: string[]): DataSource<boolean> {
  const sources = {
    open: Object.fromEntries(keys.map((key) => [key, kuser.open[key]])),
    claims: kuser.remote.source('openKeysClaims', {}),
  };
  return lasting(
    new Compose<boolean, typeof sources>(sources, ({ open, claims }) =>
      keys.some((key) => open[key] && !claims?.[key]),
    ),
  );
}
