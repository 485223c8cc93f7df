import { loadedFiles } from '../loadedFiles.ts';
import { error } from '../log.ts';

/** The resource with a table that comes when the city stands. */
export const laterFile = (table: string): string => `table-${table}_json`;

/** Takes such a table, when there is one of that name. */
export function takeLaterTable(table: string): object | undefined {
  const file = laterFile(table);
  const packed = loadedFiles().getNow(file) as object | undefined;
  if (packed) loadedFiles().release(file);
  return packed;
}

/** Takes the packed tables out of the loaded files of the group "table", by name. */
export function takePackedTables(): [name: string, packed: object][] {
  return loadedFiles().groupItems('table').flatMap(takeTables);
}

function takeTables(file: string): [name: string, packed: object][] {
  const content = loadedFiles().get(file);
  loadedFiles().release(file);
  if (typeof content !== 'object' || content === null) {
    error('table: no content', file);
    return [];
  }
  // a bundle holds many tables by their names
  return file.includes('mdata') ? Object.entries(content) : [[file.replace(/_json$/, ''), content]];
}
