/*
 * Checks that assigning to a name on the page object turns the real switch in its module, and that
 * reading the module afterwards shows it.
 */
import { expect, test, vi } from 'vitest';
import * as netflow from '#framework/debug/netflow';
import { __tempLog, captureLog, log } from '#framework/log';

// Stands in for the list made at build time; `global` puts names on the page itself.
vi.mock('virtual:console', async () => ({
  default: [
    ['kdbg', await import('#framework/debug/netflow')],
    ['global', await import('#framework/log')],
  ],
}));

test('switches are turned from the console', async () => {
  const { showNamespaces } = await import('./console.ts');
  const page = {} as { kdbg: { DBG_NETFLOW: boolean }; __optionLog: boolean };
  showNamespaces(page);
  page.kdbg.DBG_NETFLOW = true;
  page.__optionLog = true;
  log('hero', 7);
  expect([netflow.DBG_NETFLOW, __tempLog]).toEqual([true, [['hero', 7]]]);
  netflow.countNetflow(false);
  captureLog(false);
});
