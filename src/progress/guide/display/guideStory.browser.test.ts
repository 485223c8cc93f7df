/*
 * These tests play tutorial stories on a fake screen and read what the player would see. `tell`
 * puts the parts of a story into the tables, opens the screen and starts the guide, so each test
 * calls it before anything that touches `screen`. Taps and counted frames then move the story on,
 * while `words`, `isOver` and `below` tell what came of it.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { Army } from '#battle/army/army';
import { duel } from '#battle/fakeDuel';
import { armiesOf } from '#battle/record/record';
import { SceneBattle } from '#battle/view/sceneBattle';
import { resources } from '#engine/resources/resources';
import { TOUCH } from '#engine/touch';
import { director } from '#framework/director';
import { replaceTable } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { DataSource } from '#framework/values/dataSource';
import { FakeScreen } from '#player/fakeScreen';
import '../guideManager.ts';
import type { GuideStoryRow } from '../rows.ts';
import { GUIDE_STORY_TYPE, GUIDE_TYPE } from '../states.ts';
import { GuideStory } from './guideStory.ts';
import { GuideTalk } from './guideTalk.ts';
import { WidgetGuideTips } from './widgetGuideTips.ts';

class StageManager {
  readonly passStage1 = new DataSource(0);
}

let screen: FakeScreen;
let below = 0;

beforeEach(() => {
  below = 0;
});
afterEach(() => screen.close());

async function tell(...parts: Partial<GuideStoryRow>[]): Promise<void> {
  // Parts are numbered from 1, as GuideStory counts them. A part may bring its own type, since it
  // is spread over the default.
  const rows = parts.map((part, i) => [i + 1, { type: GUIDE_STORY_TYPE.TALK, ...part }]);
  replaceTable('guideStory', { 5: Object.fromEntries(rows) });
  replaceTable('guide', { 1: { 1: { group: 1, id: 1, type: GUIDE_TYPE.FORCE, story: 5, next: 2 } } });
  screen = await FakeScreen.open({}, { 'world.StageManager': StageManager });
  // Counts the taps that get past the shade to the view underneath.
  director.scene.baseView.on(TOUCH.tap, () => below++);
  director.scene.updateZOrder();
  kuser.guide?.update();
  screen.game.frames(2);
}

const tapAnywhere = () => {
  screen.game.tap(300, 300);
  screen.game.frames(2);
};

/** What can be read now. */
const words = () => {
  const story = GuideStory.getInstance();
  const [talk] = story.children.filter((child) => child instanceof GuideTalk);
  const [tips] = story.children.filter((child) => child instanceof WidgetGuideTips);
  // A hidden display gives false and a shown one its text, so '' means shown but empty. Off the
  // stage the list is empty.
  return story.onStage ? [talk.visible && talk.lb_content.text, tips.visible && tips.lbDesc.text] : [];
};
const isOver = () => kuser.guide?.findItem(1)?.cdata === undefined;

test('words are written letter by letter; a tap shows all, the next one goes on', async () => {
  const content = '一二三四五六七八九十'.repeat(3).slice(0, 25);
  await tell({ content }, { type: GUIDE_STORY_TYPE.TIPS, content: '建安五年' }, { content: '' });
  // A letter takes 40 ms, so 13 letters mean that the timer last fired 520 to 559 ms after the
  // writing began.
  screen.game.frames(25);
  expect(words()[0]).toHaveLength(13);
  screen.game.frames(25);
  expect(words()).toEqual([content, false]);
  tapAnywhere();
  expect(words()).toEqual([false, '建']);
  tapAnywhere();
  expect(words()).toEqual([false, '建安五年']);
  // The third part has no content, so its typewriter completes at once and a single tap is enough
  // to end it.
  tapAnywhere();
  expect(words()).toEqual(['', false]);
  tapAnywhere();
  expect([isOver(), words(), below]).toEqual([true, [], 0]);
});

test('a story without a first part is over at once', async () => {
  await tell();
  expect(isOver()).toBe(true);
});

test('a part that lets touches through is not ended by them', async () => {
  // With `touch` the shade is hidden, so the tap lands on the base view and never reaches the
  // story.
  await tell({ content: '请看', touch: 1 });
  screen.game.frames(20);
  tapAnywhere();
  expect([below, words()]).toEqual([1, ['请看', false]]);
});

test('a cinematic waits for the player’s men on the battlefield, and its end goes on', async () => {
  await tell({ type: GUIDE_STORY_TYPE.CNM, name: 'story', content: 'a' }, { content: '好' });
  const url = `data:text/xml,${encodeURIComponent('<cinematic><clip id="a"><frame /></clip></cinematic>')}`;
  resources.useCatalogue({ version: '', resources: { story_xml: { type: 'text', url } }, groups: {} }, '');
  await resources.getAsync('story_xml');

  const field = new SceneBattle(1);
  director.changeScene(field, true);
  screen.game.frames(20);
  // The battle has no army yet, so the cinematic has not begun, and a tap does not skip such a
  // part.
  tapAnywhere();
  expect(words()).toEqual([false, false]);

  field.attackArmy = new Army(armiesOf(duel())[0]);
  field.container.addEntity(field.attackArmy);
  screen.game.frames(20);
  expect(words()).toEqual(['好', false]);
  expect(field.cnmObjIndex.mainArmy).toBe(field.attackArmy);
  resources.clear();
});
