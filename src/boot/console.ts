/**
 * Puts every namespace on the page's global object, for the developers' console: `kstd.getServerTime()`.
 * Only builds for developers have it.
 */
import rows from 'virtual:console';
import { countNetflow } from '#framework/debug/netflow';
import { captureLog } from '#framework/log';

type Names = Record<string, unknown>;

/** Switches that are turned where they are read: `kdbg.DBG_NETFLOW = true`. */
const switches: Record<string, ((on: boolean) => void) | undefined> = {
  DBG_NETFLOW: countNetflow,
  __optionLog: captureLog,
};

export function showNamespaces(page: object = globalThis): void {
  for (const [usual, exports, own = {}] of rows) {
    for (const name of Object.keys(exports)) {
      const namespace = own[name] ?? usual;
      if (namespace) show(namesOf(page as Names, namespace), name, exports);
    }
  }
}

/** The object that holds a namespace, which may lie in another. */
function namesOf(page: Names, namespace: string): Names {
  if (namespace === 'global') return page;
  return namespace.split('.').reduce((holder, name) => {
    if (!Object.hasOwn(holder, name)) holder[name] = {};
    return holder[name] as Names;
  }, page);
}

/** Reads the export anew each time, since some are replaced during the run. What the page itself has stays. */
function show(names: Names, name: string, exports: Names): void {
  if (name in names && names[name] === exports[name]) return; // passed on by a second source
  if (name in names) console.warn(`The page has a ${name} already`);
  else {
    const turn = switches[name];
    const get = () => exports[name];
    Object.defineProperty(names, name, { get, set: turn, configurable: true, enumerable: true });
  }
}
