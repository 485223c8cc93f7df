import { afterEach, expect, test } from 'vitest';
import { type Game, openGame } from './game.ts';
import { isOpen, placeOf, topView } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

/** What the tutorial wants tapped: the target under its finger, or the screen while somebody speaks. */
const WANTED = ['~/guide.GuideBaseDisplay/area', '~/guide.GuideStory/shade'];
/** They say themselves that a tap anywhere goes on. */
const TAP_ANYWHERE = /PanelAdvBattleResult|PanelAlertReward|LevelUpAnim/;
const END = 'the end';

/** Later groups wait for quests that come up in the first hour. */
const LAST_GROUP = 5;

const step = (): Promise<unknown> =>
  game.page.evaluate(`(({ items, selected }) =>
    items.every(({ gid, state }) => gid > ${LAST_GROUP} || state === 2)
      ? '${END}'
      : selected && selected.gid + '-' + selected.cid)(kuser.guide)`);

/** Does what the tutorial says, until it has come to a step or is over. */
async function follow(goal: string): Promise<void> {
  const goOn = async () => {
    const at = await step();
    if (at === goal) return at;
    for (const path of WANTED) if ((await game.tryTap(path)) === true) return at;
    if (TAP_ANYWHERE.test(`${await game.page.evaluate(topView)}`)) await game.page.mouse.click(200, 690);
    return at;
  };
  await expect.poll(goOn, { timeout: 240_000, interval: 200 }).toBe(goal);
}

test('a newcomer names himself, and finds his way by tapping where the finger points', async () => {
  game = await openGame({ isNewcomer: true, query: { user: 'newcomer' } });
  await game.enter(); // with the name that he is offered
  const [player] = game.server.world.account('newcomer').players.values();
  expect(player.document.nickName).toMatch(/^.+·.+$/);

  await game.see('campaign.PanelCreateRecruitVipGift'); // the tutorial waits for it
  await game.tap('bnOk');
  await follow('1-2');
  await expect.poll(() => game.read('~/guide.GuideBaseDisplay/area/visible')).toBe(true);
  const { x, y } = await game.page.evaluate(placeOf, '~/main.WidgetMainBottom/tabbars/1');
  await game.page.mouse.click(x, y);
  await game.page.waitForTimeout(500);
  expect([await game.page.evaluate(topView), await step()]).toEqual(['main.SceneMainTower', '1-2']);

  await follow('4-1');
  expect(player.document.stage.stageId).toBe(2);
  await game.page.reload();
  await expect.poll(() => game.page.evaluate(isOpen)).toBe(true);
  await game.enter();
  await expect.poll(step).toBe('4-3'); // from the city back to his heroes
  await follow(END);
  expect(player.document.questTarget?.[2]).toEqual([-1]);
  expect(game.errors).toEqual([]);
}, 600_000);
