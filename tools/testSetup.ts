/** Runs before each test file. Each has modules of its own, so that none hears what the features of another one do. */
import { beforeAll, beforeEach, vi } from 'vitest';
import { useTables } from '#framework/fakeTables';
import { setServerTime } from '#framework/time/serverTime';

// Node 20 has no `navigator`, and the drawing library looks at it when it is loaded
globalThis.navigator ??= { userAgent: '' } as Navigator;

/** What a test waits for may take its time on a busy machine. */
const PATIENCE = 60_000;

const { waitFor } = vi;
if (waitFor.name !== 'waitPatiently') {
  vi.waitFor = function waitPatiently(isDone, options = PATIENCE) {
    return waitFor(isDone, options);
  };
}

/** Classes that skins name, on their way (tools/skin-classes-plugin.ts); each may bring more. */
const skinClasses: Promise<unknown>[] = [];
Object.assign(globalThis, { skinClasses });
beforeAll(async () => {
  while (skinClasses.length) await skinClasses.pop();
});

/** The server stands where it is about noon: at midnight the client asks and arms things by itself, whatever a test is at. */
function keepMidnightAway(): void {
  const now = new Date();
  setServerTime(now.getTime(), (now.getUTCHours() - 12) * 60);
}

function prepare(): void {
  useTables();
  keepMidnightAway();
}

prepare(); // for what a file does before its first test
beforeEach(prepare);
