import { port } from '#engine/port';

/** What tables and texts need of the resources; they stay usable where nothing can be drawn. */
export interface LoadedFiles {
  groupItems(group: string): readonly string[];
  get(name: string): unknown;
  /** the same, and when it is still on its way the page waits for it */
  getNow(name: string): unknown;
  release(name: string): unknown;
}

/** Start-up fills it with the engine's resources. */
export const loadedFiles = port(
  (): LoadedFiles => ({
    groupItems: () => [],
    get: () => undefined,
    getNow: () => undefined,
    release: () => undefined,
  }),
);
