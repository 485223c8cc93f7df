/*
 * Plays the two panels that reveal new heroes or a new shape on a fake screen, frame by frame. The
 * first two tests load no skeletons, so the first has to sit out the load timeout before it sees
 * the finished panel; the last one loads them and closes each panel at many different moments.
 * `reveal` pushes a panel, `seconds` moves the game on, and `seen` and `anglesOf` read what the
 * panel shows by then.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { describeLive, watchLive } from '#engine/live';
import { resources } from '#engine/resources/resources';
import { director } from '#framework/director';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { sound } from '#framework/sound';
import { FakeScreen } from '#player/fakeScreen';
import { LOAD_TIMEOUT_SEC } from '#ui/animation/armature';
import { loadArmatureRes } from '#ui/animation/armatureRes';
import { loadMovieClipRes } from '#ui/animation/clipRes';
import { dbFactory } from '#ui/animation/dbFactory';
import { View } from '#ui/view';
import { filesOf, SHAPE_LIGHT } from './loadReveal.ts';
import { PanelGetNewHero } from './panelGetNewHero.ts';
import { PanelNewHero } from './panelNewHero.ts';
import type { SkillIcon } from './skillIcon.ts';
import type { WidgetHeroSelect } from './widgetHeroSelect.ts';

// no skeleton comes unless a test loads it: everything begins without
let screen: FakeScreen;
beforeEach(async () => {
  screen = await FakeScreen.open();
});
afterEach(() => {
  // Switched off here and not in the test that turns it on, so a failed expectation there cannot
  // leave it on for the next test.
  watchLive(false);
  screen.close();
  dbFactory.clear();
  resources.clear();
});

const [XU_CHU, CAO_CAO, ZHANG_LIAO] = ['xuchu', 'caocao', 'zhangliao'].map((name) => heroNamed(name));
/**
 * 50 frames make a second, so 4 seconds are 200 frames.
 */
const seconds = (count: number) => screen.game.frames(count * 50);
const reveal = (...heroes: number[]) => screen.push(new PanelNewHero(heroes.map((cid) => ({ cid, star: 1 }))));
const anglesOf = ({ gpCircle }: PanelNewHero) => (gpCircle.children as SkillIcon[]).map(({ angle }) => angle);
const seen = ({ lbName, gpName, gpStar }: PanelNewHero) => [lbName.text, gpName.alpha, gpStar.children.length];

test('the best hero comes first, without his files too, and is not revealed again', () => {
  const panel = reveal(XU_CHU, CAO_CAO, ZHANG_LIAO);
  const tabs = panel.lsHero.children as WidgetHeroSelect[];
  expect(tabs.map(({ data }) => data.cid)).toEqual([CAO_CAO, ZHANG_LIAO, XU_CHU]);
  expect(seen(panel)).toEqual(['曹操', 0, 0]);
  seconds(LOAD_TIMEOUT_SEC + 4);
  expect(seen(panel)).toEqual(['曹操', 1, 7]);
  // Four skills stand 50 degrees apart, evenly around the lowest point: -25 hangs to the left of
  // it, 25 to the right.
  expect(anglesOf(panel)).toEqual([-25, 25, -75, 75]);

  screen.tap(tabs[2]);
  expect(seen(panel)).toEqual(['许褚', 0, 0]);
  screen.tap(tabs[0]);
  expect(seen(panel)).toEqual(['曹操', 1, 7]);
  expect(anglesOf(panel)).toEqual([0, -45, 45, -85]);
  // Xu Chu was left in the middle of his reveal. This second wait shows that nothing he began
  // still changes the panel of the hero chosen after him.
  seconds(LOAD_TIMEOUT_SEC + 4);
  expect(seen(panel)).toEqual(['曹操', 1, 7]);
});

test('what comes after the reveal waits for the offers', () => {
  const offered: unknown[] = [];
  const offers = new View({});
  Object.assign(kuser, {
    eventTimeLimit: {
      createGift: (...gift: unknown[]) => offered.push(gift),
      openPanel: () => screen.push(offers),
    },
  });
  const ended: string[] = [];
  for (const cid of [XU_CHU, CAO_CAO]) {
    const panel = reveal(cid);
    panel.byDestroy(() => ended.push(panel.lbName.text));
    screen.tap(panel.btnBack);
  }
  // The first panel is gone at once, while the second stays until the offers on top of it are
  // closed, so its name is still missing here.
  expect([ended, director.getTopView()]).toEqual([['许褚'], offers]);
  expect(offered).toEqual([
    [5, false, false],
    [6, false, false],
    [7, false, true],
  ]);
  offers.close();
  screen.game.settle();
  expect(ended).toEqual(['许褚', '曹操']);
});

const caoCao = { cid: CAO_CAO, star: 1 };
const newHeroes = () => new PanelNewHero([caoCao, { cid: XU_CHU, star: 1 }]);
const newShape = () => new PanelGetNewHero({ id: CAO_CAO, star: 1, showMask: true });

test.each([
  { name: 'new heroes', make: newHeroes, hasSettled: (panel: View) => (panel as PanelNewHero).gpRare.children.length },
  { name: 'a new shape', make: newShape, hasSettled: (panel: View) => (panel as PanelGetNewHero).bnClose.visible },
])('who leaves $name at any moment leaves nothing behind', async ({ make, hasSettled }) => {
  vi.spyOn(sound, 'play').mockImplementation(noop);
  await resources.loadCatalogue('/resource/zh_cn.res.json', '/resource/');
  await resources.loadMore();
  await Promise.all([
    ...filesOf(caoCao).map((file) => new Promise<void>((done) => loadArmatureRes(file, done))),
    new Promise<void>((done) => loadMovieClipRes(SHAPE_LIGHT, done)),
  ]);
  const visit = (frames: number) => {
    const panel = screen.push<View>(make());
    screen.game.frames(frames);
    const settled = !!hasSettled(panel);
    panel.close();
    screen.game.settle();
    return settled;
  };
  const ROUNDS = 20;
  const whole = 400;
  // Proves the span before it is cut up: nothing has settled at 0 frames, and after 400 it has.
  expect([visit(0), visit(whole)]).toEqual([false, true]);
  watchLive(true);
  // Leaves after 0, 20, 40 and so on up to 380 frames, so the cuts are spread over the whole
  // reveal.
  for (let round = 0; round < ROUNDS; round++) visit((whole / ROUNDS) * round);
  expect(describeLive()).toEqual([]);
});
