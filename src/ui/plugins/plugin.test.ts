import { afterEach, expect, test, vi } from 'vitest';
import { nameClass } from '#engine/registry';
import { getPlugin, Plugin } from './plugin.ts';

const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
afterEach(() => errors.mockClear());

class Mark extends Plugin {
  accepts = true;
  protected override onInstall(): boolean {
    return this.accepts;
  }
  protected override onUninstall(): void {}
}
/**
 * Adds nothing to its base, so only the registered name tells the two apart.
 */
class Stamp extends Mark {}
nameClass('com.Mark', Mark);
nameClass('com.Stamp', Stamp);

test('a host carries one plug-in of each class, a subclass beside its base', () => {
  const host = {};
  const [mark, second, stamp] = [new Mark(), new Mark(), new Stamp()];
  expect([mark.install(host), second.install(host), stamp.install(host)]).toEqual([true, false, true]);
  expect([getPlugin(host, Mark), getPlugin(host, Stamp)]).toEqual([mark, stamp]);
  expect([mark.host, second.host]).toEqual([host, undefined]);
  mark.uninstall();
  expect([getPlugin(host, Mark), mark.host, getPlugin(host, Stamp)]).toEqual([undefined, undefined, stamp]);
  // Uninstalling the first mark freed the name, so the plug-in refused above now fits.
  expect(second.install(host)).toBe(true);
});

test.each([[null], ['button'], [undefined]])('%o is no host', (host) => {
  expect(new Mark().install(host)).toBe(false);
  expect(getPlugin(host, Mark)).toBeUndefined();
});

test('a refused host carries nothing and can take another one', () => {
  const host = {};
  const mark = Object.assign(new Mark(), { accepts: false });
  expect([mark.install(host), mark.host]).toEqual([false, undefined]);
  // The refusal came before anything was filed on the host, so the same class can still be
  // installed.
  expect(new Mark().install(host)).toBe(true);
});
