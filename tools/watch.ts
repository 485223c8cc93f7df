/** Vite watches only what it bundles; the content, the server's rules and lists of sources follow other files too. */
import { type FSWatcher, readdirSync, watch } from 'node:fs';
import { join } from 'node:path';

type Tell = (file: string) => void;

/**
 * Tells of each file in some folders that is saved, comes or goes. Each folder is watched for itself: who watches a file
 * loses it as soon as another takes its place, which is how many editors save, and git.
 */
export function watchFolders(folders: string[], onChange: Tell): void {
  const watched = new Map<string, FSWatcher>();

  function follow(folder: string, tellOfFiles: boolean): void {
    watched.get(folder)?.close();
    try {
      const watcher = watch(folder, { persistent: false }, (event, name) => name && hear(event, join(folder, name)));
      watcher.on('error', () => watcher.close());
      watched.set(folder, watcher);
      for (const entry of readdirSync(folder, { withFileTypes: true })) {
        const path = join(folder, entry.name);
        if (entry.isDirectory()) follow(path, tellOfFiles);
        else if (tellOfFiles) onChange(path);
      }
    } catch {
      watched.delete(folder); // it is no folder, or gone again
    }
  }

  function hear(event: string, path: string): void {
    onChange(path);
    if (event === 'rename') follow(path, true); // what came or went may be a folder
  }

  for (const folder of folders) follow(folder, false);
}
