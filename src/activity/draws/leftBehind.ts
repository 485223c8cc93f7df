/**
 * For tests of games of luck: what fifty draws leave behind, by kind. The first one may, since it fetches what all others use.
 *
 *     expect(leftBehind(screen, page.bnDraw, { index: 3, reward })).toEqual({});
 */
import type { Box } from '#engine/display/box';
import { countLive, watchLive } from '#engine/live';
import { director } from '#framework/director';
import { route } from '#net/route';
import type { FakeScreen } from '#player/fakeScreen';

const DRAWS = 50;
/** In frames, from the tap to the pop-up. */
const LONGEST = 1200;
const STEP = 30;

function drawOnce(screen: FakeScreen, button: Box, reply: object): void {
  const page = director.scene.topView;
  screen.tap(button);
  // the client asks other things, too, as time passes
  screen.asked = screen.asked.filter(([asked]) => asked === route.claimActivity);
  screen.answer(reply);
  for (let passed = 0; director.scene.topView === page; passed += STEP) {
    if (passed > LONGEST) throw new Error('no pop-up has come');
    screen.game.frames(STEP);
  }
  director.scene.topView?.close();
  screen.game.frames(2 * STEP);
}

export function leftBehind(screen: FakeScreen, button: Box, reply: object): Record<string, number> {
  watchLive(true);
  drawOnce(screen, button, reply);
  const before = countLive();
  for (let i = 0; i < DRAWS; i++) drawOnce(screen, button, reply);
  const after = Object.entries(countLive());
  watchLive(false);
  return Object.fromEntries(
    after.map(([kind, count]) => [kind, count - (before[kind] ?? 0)] as const).filter(([, more]) => more),
  );
}
