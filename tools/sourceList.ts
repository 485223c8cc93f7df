import type { ViteDevServer } from 'vite';

/** The dev server writes a module that lists sources anew when one comes or goes. */
export function renewSourceList(id: string): (server: ViteDevServer) => void {
  return ({ watcher, moduleGraph }) => {
    watcher.on('all', (event) => {
      const module = event === 'change' ? undefined : moduleGraph.getModuleById(id);
      if (module) moduleGraph.invalidateModule(module);
    });
  };
}
