/*
 * Checks that the channel SDK is connected before the loading screen is asked for: both note
 * themselves in `steps`, whose order is compared.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { loaders } from '#engine/resources/loaders';
import { config } from '#framework/config';
import { createKex, type Kex, setKex } from '#framework/kex';
import { loadResource } from './loadResource.ts';

const steps: string[] = [];

vi.mock('./sdk.ts', () => {
  createKex.fill(() => ({ connectCore: () => steps.push('SDK') }) as unknown as Kex);
  return {};
});

const { load } = loaders.json;

afterEach(() => {
  loaders.json.load = load;
  config.useSdk = false;
  createKex.fill();
  setKex(undefined);
});

test('the channel SDK, starts before the loading screen shows', async () => {
  config.useSdk = true;
  // Without a catalogue `loadResource` rejects, but only after both steps, so the test needs no
  // content.
  loaders.json.load = async () => {
    throw new Error('no catalogue');
  };
  await expect(loadResource(() => steps.push('loading screen'))).rejects.toThrow('no catalogue');
  expect(steps).toEqual(['SDK', 'loading screen']);
});
