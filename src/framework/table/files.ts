import { loadedFiles } from '../loadedFiles.ts';
import { error } from '../log.ts';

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
