/*
 * Plays the office page and the notices of finished deeds on a fake screen, with the test itself
 * in the part of the server. `kuser.remote.apply` changes the player's records, `screen.asked`
 * holds the requests that still wait, and `screen.answer` replies to one and returns what it
 * asked. Each test starts in office 5 with two of the four deeds open, so it has to finish them
 * before a rise or a notice can come. The scene belongs to the shared `director`, so it is
 * replaced after each test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { duel } from '#battle/fakeDuel';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { modelManagers } from '#hero/fakeHeroes';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { Title, titleRow } from '#progress/title/title';
import { FakeBase } from '#ui/fakeGame';
import type { View } from '#ui/view';
import { SceneAdvBattle } from '../../stage/fight/bossScenes.ts';
import { countyOf } from '../../stage/lines.ts';
import { InteriorManger } from '../interiorManger.ts';
import { PanelChapel } from '../panelChapel.ts';
import type { TabChapelTitle } from './tabChapelTitle.ts';
import { WidgetTitleQuestComplete } from './widgetTitleQuestComplete.ts';

const TITLE = 5;
/**
 * Ids are ten times the office plus a place, so office 5 asks for 51 to 54. The first test checks
 * that the table agrees.
 */
const [first, second, ...others] = [1, 2, 3, 4].map((place) => 10 * TITLE + place);

let screen: FakeScreen;
beforeEach(async () => {
  const managers = { ...modelManagers, 'title.Title': Title, 'interior.InteriorManger': InteriorManger };
  const questTitle = { [first]: [0], [second]: [0], ...Object.fromEntries(others.map((id) => [id, [-1]])) };
  // The reward of office 4 counts as claimed; otherwise the page would ask for it on opening and
  // the lists of requests below would not be empty.
  screen = await FakeScreen.open(
    { level: 43, title: TITLE, questTitle, titleData: { 4: { isClaim: true } } },
    managers,
  );
});
afterEach(() => {
  enter(new FakeBase());
  screen.close();
});

function enter(scene: View): void {
  director.changeScene(scene, true);
  screen.game.frames(2);
}

/**
 * The keys are paths such as `questTitle.51`, so the records of the other deeds stay as they are.
 */
const finish = (...ids: number[]) =>
  kuser.remote.apply(Object.fromEntries(ids.map((id) => [`questTitle.${id}`, [-1]])));

test('two taps rise once, and who leaves before the light has played still gets his salary', () => {
  expect(titleRow(TITLE)?.quest).toEqual([first, second, ...others]);
  const chapel = screen.push(new PanelChapel());
  screen.game.frames(20);
  const { btnUp } = chapel.viewStack.contentOf(0) as TabChapelTitle;
  const rise = () => screen.tap(btnUp);
  rise();
  expect([screen.asked, screen.toasts()]).toEqual([[], [expect.any(String)]]);

  finish(first, second);
  rise();
  rise();
  // One answer empties the queue, which shows that the second tap asked for nothing. The refusal
  // also frees the button for the next tap.
  expect(screen.answer({ code: code.FAIL })).toEqual([route.upgradeTitle, {}]);
  expect(screen.asked).toEqual([]);
  rise();
  // The new office has to arrive before the reply, whose handler takes the current office less one
  // as the one he left: 6 - 1 = 5.
  kuser.remote.apply({ title: TITLE + 1 });
  screen.answer();
  rise();
  expect(screen.asked).toEqual([]);
  chapel.close();
  screen.game.frames(40);
  // Closing the page asks for the reward that was still waiting for the light, and asks once.
  expect(screen.answer()).toEqual([route.claimTitleReward, { titleLv: TITLE }]);
  expect(screen.asked).toEqual([]);
});

const told = () => {
  screen.game.frames(2);
  return [...director.scene.findViews(WidgetTitleQuestComplete)].map(({ lbDesc }) => lbDesc.text);
};
const texts = [first, second].map((id) => table.get('questTitle', id).desc);

test('deeds are told one at a time', () => {
  finish(first, second);
  expect(told()).toEqual([texts[0]]);
  // Deed 99 is none of this office's; it only gives the change of records on which the second
  // notice comes out.
  kuser.remote.apply({ 'questTitle.99': [0] });
  expect(told()).toEqual(texts);
});

test('deeds of a fight are told after it', () => {
  const stage = table.getFromGroup('stage', 1, 58);
  enter(new SceneAdvBattle(countyOf(stage).mapId, { ...duel(), init: {} }, false, stage));
  finish(first);
  expect(told()).toEqual([]);
  enter(new FakeBase());
  // The deed was kept during the fight, and this call brings it out.
  kuser.title.callBackList.invoke();
  expect(told()).toEqual([texts[0]]);
});
