/** @namespace com */
import { resources } from '#engine/resources/resources';
import { Entity } from '#framework/entities/entity';
import { warn } from '#framework/log';

interface Progress {
  finish: boolean;
  total: number;
  loaded: number;
}

/** Loads several resource groups at once and tells how far they are together. What fails counts as done. */
export class ResLoader extends Entity {
  onProgress?: (loaded: number, total: number, percent: number) => unknown;
  onItemLoad?: (name: string) => unknown;
  onItemLoadError?: (name: string) => unknown;
  onGroupLoadComplete?: (group: string) => unknown;
  onGroupLoadError?: (group: string) => unknown;
  onLoadComplete?: () => unknown;

  private complete = false;
  /**
   * Keyed by group name, so a name given twice is loaded and counted once. Events for names not in
   * here are ignored by progress and completion.
   */
  private readonly groups = new Map<string, Progress>();

  constructor(private readonly names: readonly string[]) {
    super();
  }

  get isComplete(): boolean {
    return this.complete;
  }

  /**
   * Listens first, then records the size of each group, and only then starts loading. The first
   * progress event thus already finds the full total. With no names at all, completion is never
   * reported.
   */
  protected override onCreate(): void {
    resources.on('itemError', this.itemFailed, this);
    resources.on('groupError', this.groupFailed, this);
    resources.on('progress', this.progressed, this);
    resources.on('groupComplete', this.finished, this);
    for (const name of this.names) {
      this.groups.set(name, { finish: false, total: resources.groupItems(name).length, loaded: 0 });
    }
    for (const name of this.groups.keys()) void resources.loadGroup(name);
  }

  protected override onDestroy(): void {
    // Takes the same function and context as on() was given.
    resources.off('itemError', this.itemFailed, this);
    resources.off('groupError', this.groupFailed, this);
    resources.off('progress', this.progressed, this);
    resources.off('groupComplete', this.finished, this);
  }

  private progressed(name: string, loaded: number, _total: number, item: string): void {
    const group = this.groups.get(name);
    if (!group) return;
    group.loaded = loaded;
    const all = [...this.groups.values()];
    const allLoaded = all.reduce((sum, group) => sum + group.loaded, 0);
    const total = all.reduce((sum, group) => sum + group.total, 0);
    // Groups without items give a total of 0, which is reported as 0 percent instead of dividing
    // by it. With 2 of 3 loaded it is floor(66.7) = 66.
    this.onProgress?.(allLoaded, total, total ? Math.floor((100 * allLoaded) / total) : 0);
    this.onItemLoad?.(item);
  }

  private finished(name: string): void {
    const group = this.groups.get(name);
    // A group finishes once, so a repeated event cannot report completion again.
    if (!group || group.finish) return;
    group.finish = true;
    this.onGroupLoadComplete?.(name);
    if ([...this.groups.values()].some(({ finish }) => !finish)) return;
    // Set before the callback, which therefore already sees isComplete as true.
    this.complete = true;
    this.onLoadComplete?.();
  }

  private itemFailed(_group: string, name: string): void {
    warn(`RES: failed to load res. (${name})`);
    this.onItemLoadError?.(name);
  }

  private groupFailed(name: string): void {
    if (!this.groups.has(name)) return;
    warn(`RES: failed to load res group. (${name})`);
    this.onGroupLoadError?.(name);
    // A failed group is finished like any other, so onGroupLoadComplete follows onGroupLoadError
    // and the rest can still complete.
    this.finished(name);
  }
}
