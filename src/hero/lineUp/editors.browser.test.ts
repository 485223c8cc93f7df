/*
 * Plays the line-up editors on a fake screen, from the player's document to the request that
 * reaches the server. Each test opens its own account, pushes a panel or the team button, and
 * works it with drags and taps. The expected payload is built from the document, which stays as it
 * was while a panel is being edited, and is then compared with what the screen was asked. Closing
 * the panel is what sends a formation, so the tests drag first, close next and count the uploads
 * last.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { Group } from '#engine/display/group';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import type { PlayerDocument } from '#framework/protocol';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { modelManagers } from '../fakeHeroes.ts';
import { OtherPlayer } from '../lists/otherPlayer.ts';
import type { UserEmbattleRecord } from '../records.ts';
import { PanelEmbattle } from './panelEmbattle.ts';
import { PanelEmbattle10 } from './panelEmbattle10.ts';
import { WgtChangeEmbattleTeam } from './wgtChangeEmbattleTeam.ts';

/**
 * Shared by the helpers below. A test has to call open() before it uses any of them, and the hook
 * after each test closes whatever was opened last.
 */
let screen: FakeScreen;

async function open(edit: (document: PlayerDocument) => unknown = () => {}): Promise<void> {
  // The account is cloned before it is edited, so a changed level or a deleted slot stays within
  // one test.
  const { document } = structuredClone(readyAccounts(Date.now()).midway);
  edit(document);
  screen = await FakeScreen.open(document, modelManagers);
}
afterEach(() => screen.close());

/** Where a hero stands, on the test's screen, which is half as large. */
function middleOf(stand: Group): [x: number, y: number] {
  const { x, y } = director.scene.display.toLocal({ x: 0, y: 0 }, stand);
  return [x / 2, y / 2];
}

function drag(from: Group, to: Group): void {
  screen.game.screen.drag(...middleOf(from), ...middleOf(to));
}

const uploads = () => screen.asked.filter(([to]) => to === route.setEmbattle).map(([, payload]) => payload);
/**
 * Cloned, because the first test writes its expected swap into the result and must not touch the
 * player's document with it.
 */
const teams = () => structuredClone(kuser.remote.fetch('embattle.main_1', {}));
const slots = () => structuredClone(kuser.remote.fetch('embattleSlot.main_1', {}));
const [base, light] = [0, 1];
const shines = (stand: Group) => stand.children[base].visible && stand.children[light].visible;

test('a hero is dragged, the other one makes room, and two taps on close send it once', async () => {
  await open();
  const panel = screen.push(new PanelEmbattle());
  // Child 2 of a stand is its hero. Both are remembered before the drag, since afterwards the same
  // expression finds the other one.
  const [front, rear] = [panel.gpPos0.children[2], panel.gpPos4.children[2]];
  drag(panel.gpPos0, panel.gpPos4);
  expect([panel.gpPos0.children[2], panel.gpPos4.children[2]]).toEqual([rear, front]);
  // The panel moves heroes in a copy, so the document still shows the old places after the drag.
  // The expected team is made by hand: whoever had 0 gets 4, and the other way round.
  const changed = teams()[0];
  const [first, last] = [0, 4].map((place) => Object.keys(changed).find((sid) => changed[sid] === place) as string);
  Object.assign(changed, { [first]: 4, [last]: 0 });
  screen.tap(panel.bnClose);
  screen.tap(panel.bnClose);
  // Only the places differ. The slots go out as the document has them, because a swap within one
  // team leaves them alone.
  expect(uploads()).toEqual([{ module: 'main_1', embattle: { 0: changed }, slot: { 0: slots()[0] } }]);
  expect(director.getTopView()).toBe(panel);
  screen.answer({ code: 1 }); // refused, and closed all the same
  expect(panel.destroyed).toBe(true);
});

test('the stands shine while a hero is held; a second finger moves nothing, and beyond the field he goes back', async () => {
  await open();
  const panel = screen.push(new PanelEmbattle());
  const { canvas } = screen.game.screen.stage.renderer;
  // A touch with pointer id 2, sent straight to the canvas while the pressed finger still holds
  // the first hero.
  const second = (type: string, [clientX, clientY]: [number, number]) =>
    canvas.dispatchEvent(
      new PointerEvent(type, { pointerId: 2, clientX, clientY, pointerType: 'touch', bubbles: true }),
    );
  const { gpPos0, gpPos1, gpPos2 } = panel;
  const [held, other] = [gpPos0.children[2], gpPos1.children[2]];
  screen.game.screen.press(...middleOf(gpPos0));
  second('pointerdown', middleOf(gpPos1));
  second('pointermove', middleOf(gpPos2));
  second('pointerup', middleOf(gpPos2));
  // The held hero hangs on the common field and not on a stand; the one under the second finger
  // has not left his.
  expect([held.parent, other.parent]).toEqual([panel.gpCom, gpPos1]);
  expect([gpPos0, gpPos2].map(shines)).toEqual([true, true]);
  // This point lies beyond the field, which ends the drag at once: the hero is home and the lights
  // are out before the finger is lifted. Lifting it then drops nobody, so closing has nothing to
  // send.
  screen.game.screen.moveTo(200, 20);
  expect([held.parent, shines(gpPos2)]).toEqual([gpPos0, false]);
  screen.game.screen.lift();
  screen.tap(panel.bnClose);
  screen.game.settle();
  expect([uploads(), panel.destroyed]).toEqual([[], true]);
});

test('a formation whose slots name somebody else is not sent, and the editor closes', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await open(({ embattleSlot }) => {
    // Takes one entry out of the first team's slots while its positions stay whole, so the two no
    // longer name the same heroes.
    delete embattleSlot.main_1[0][2];
  });
  const panel = screen.push(new PanelEmbattle());
  drag(panel.gpPos0, panel.gpPos1);
  screen.tap(panel.bnClose);
  screen.game.settle();
  expect([uploads(), panel.destroyed]).toEqual([[], true]);
});

test('two teams: a hero changes his, another one is sent back by the full team, and both are sent', async () => {
  await open((document) => {
    document.level = 1; // three for each team
  });
  const panel = screen.push(new PanelEmbattle10());
  const { gpPos0, gpPos1, gpPos7, gpPos8 } = panel;
  const [first, second] = [gpPos0.children[2], gpPos1.children[2]];
  const powers = () => [panel.lbPower0.text, panel.lbPower1.text];
  const before = powers();
  // Place 7 is place 2 of the second team, since 7 = 5 + 2. That team has room for one more, and
  // both powers are counted anew.
  drag(gpPos0, gpPos7);
  expect([first.parent, screen.toasts()]).toEqual([gpPos7, []]);
  const after = powers();
  expect(after).not.toEqual(before);
  // The second team now has its three, and place 8 is empty, so nobody could be exchanged. The
  // hero returns, the message appears and the powers stay.
  drag(gpPos1, gpPos8);
  expect([second.parent, screen.toasts(), powers()]).toEqual([gpPos1, ['32342'], after]);

  // The hero who moved is the one in slot 0 of the first team. He leaves that slot and takes slot
  // 2 of the second team, the first free one there.
  const sid = slots()[0][0];
  const { [sid]: _, ...rest } = teams()[0];
  const { 0: __, ...others } = slots()[0];
  screen.tap(panel.bnClose);
  expect(uploads()).toEqual([
    {
      module: 'main_1',
      embattle: { 0: rest, 1: { ...teams()[1], [sid]: 2 } },
      slot: { 0: others, 1: { ...slots()[1], 2: sid } },
    },
  ]);
});

test("another player's heroes are only looked at", async () => {
  await open();
  const { otherEmbattles } = kuser.embattle;
  // Makes a stranger's record out of the player's own teams. The last selection names team 1,
  // which is why the second light is expected to be on.
  const record = {
    ...{ level: 42, title: 4, fetter: {}, talent: {}, assist: {}, embattleSlot: {} },
    embattle: { main_1: Object.fromEntries(structuredClone(otherEmbattles).entries()) },
    embattleLastSelect: { main: ['main_1', 1] },
  } as UserEmbattleRecord;
  const panel = screen.push(new PanelEmbattle10(new OtherPlayer(record)));
  const hero = panel.gpPos0.children[2];
  drag(panel.gpPos0, panel.gpPos1);
  expect(hero.parent).toBe(panel.gpPos0);
  expect([panel.imActive0.visible, panel.imActive1.visible]).toEqual([false, true]);
  screen.tap(panel.bnClose);
  screen.game.settle();
  expect([uploads(), panel.destroyed]).toEqual([[], true]);
});

test('the switch sends the other team, unless it is empty', async () => {
  await open();
  const button = director.scene.baseView.addChild(new WgtChangeEmbattleTeam());
  screen.game.frames(2);
  const icon = () => button.bnChange.icon;
  const seen = [icon()];
  // The account starts with team 0, so the first round asks for 1 and the second for 0. Two taps
  // before the answer make one request, and the icon is read after the answer.
  for (const idx of [1, 0]) {
    screen.tap(button.bnChange);
    screen.tap(button.bnChange);
    expect(screen.answer()).toEqual([route.lastSelectEmbattle, { type: 'main', key: 'main_1', idx }]);
    seen.push(icon());
  }
  expect(seen).toEqual(['WJ-DWQH01_png', 'WJ-DWQH02_png', 'WJ-DWQH01_png']);
  // With the second team emptied, a tap ends in a message and no request is made.
  kuser.remote.apply({ 'embattle.main_1.1': {} });
  screen.tap(button.bnChange);
  expect([screen.asked, screen.toasts()]).toEqual([[], ['32340']]);
});
