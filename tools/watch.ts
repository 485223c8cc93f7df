/** Vite watches only what it bundles; the content, the server's rules and lists of sources follow other files too. */
import { watch } from 'node:fs';
import { join } from 'node:path';

/** Tells of each file in some folders that is saved, comes or goes. */
export function watchFolders(folders: string[], onChange: (file: string) => void): void {
  for (const folder of folders) {
    watch(folder, { recursive: true, persistent: false }, (_event, name) => name && onChange(join(folder, name)));
  }
}
