/** For tests of panels: somebody who is in the game, on a screen of his own, with a server that the test speaks for. */
import { vi } from 'vitest';
import type { Box } from '#engine/display/box';
import type { AnyClass } from '#engine/registry';
import { clearTheme } from '#engine/skins/theme';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { pub } from '#framework/pub';
import { table } from '#framework/table';
import { network } from '#net/network';
import type { Answer, Reply } from '#net/reply';
import { FakeGame, useSkins } from '#ui/fakeGame';
import '#ui/messages/showMessage';
import { WidgetToast } from '#ui/messages/toast';
import type { View } from '#ui/view';
import { logIn, logOut } from './fakeLogin.ts';
import './resultCodes.ts';

/** Messages are seen by their numbers, and by what was filled in: their words may change. */
function numberMessages(): void {
  for (const [id, { TEXT = '' }] of Object.entries(table.getAll('msg') ?? {})) {
    changeRow('msg', id, { TEXT: [id, ...(TEXT.match(/\{\d+\}/g) ?? [])].join(' ') });
  }
}

export class FakeScreen {
  /** what was asked of the server and has no answer yet */
  asked: [route: string, payload: object, answer: Answer][] = [];

  private constructor(readonly game: FakeGame) {}

  /** What else managers read of the tables is changed before (`changeRow`). */
  static async open(remote: object = {}, managers: Record<string, AnyClass> = {}): Promise<FakeScreen> {
    // whatever ends in two seconds still has them when the screen stands, however long a busy machine takes for that
    vi.spyOn(performance, 'now').mockReturnValue(performance.now());
    await useSkins();
    const screen = new FakeScreen(await FakeGame.open());
    pub.language = 'zh_cn';
    numberMessages();
    vi.spyOn(network, 'request').mockImplementation((route, payload = {}, answer) => {
      screen.asked.push([route, payload, answer as Answer]);
    });
    logIn({ remote, managers });
    screen.asked = [];
    return screen;
  }

  push<V extends View>(view: V): V {
    director.scene.push(view);
    this.game.settle();
    return view;
  }

  /** A finger in the middle of it. */
  tap(box: Box): void {
    const { x, y, width, height } = director.getTransformedBounds(box);
    this.game.tap(x + width / 2, y + height / 2);
    this.game.frames(2);
  }

  /** Answers the oldest question, and gives its route and what came with it. */
  answer(reply: Partial<Reply> = {}): [route: string, payload: object] {
    const [first] = this.asked.splice(0, 1);
    if (!first) throw new Error('nothing was asked');
    const [route, payload, answer] = first;
    answer({ code: 0, ...reply });
    this.game.settle();
    return [route, payload];
  }

  /** What the player has been told since the last time; messages are told by their numbers. */
  toasts(): string[] {
    this.game.frames(2);
    const shown = [...director.scene.findViews(WidgetToast)];
    for (const toast of shown) toast.doClose();
    this.game.frames(2);
    return shown.map(({ lbText }) => lbText.text);
  }

  close(): void {
    logOut();
    this.game.close();
    vi.restoreAllMocks();
    clearTheme();
    pub.language = 'default';
  }
}
