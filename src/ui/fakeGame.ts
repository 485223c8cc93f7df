/** For tests: the game's screen, 800 pixels wide, with nothing on it and a clock that only the test moves. */
import { clock } from '#engine/clock';
import { Group } from '#engine/display/group';
import type { Theme } from '#engine/skins/format';
import { addTheme } from '#engine/skins/theme';
import { TestStage } from '#engine/testStage';
import { removeAllTweens } from '#engine/tween';
import { director, resetDirector } from '#framework/director';
import type { Root } from '#framework/director/screen';
import { awaitStageExit } from '#framework/events';
import { ScaleMode, Z } from './layers.ts';
import './scene.ts';
import { View, type ViewConfig } from './view.ts';
import { whenOffStage } from './whenOffStage.ts';

import.meta.glob(['../engine/**/*.ts', '!../engine/**/*.{test,bench}.ts', '!../engine/testStage.ts'], { eager: true });

/** Fetched once for all tests of a page. */
let themes: Promise<Theme[]> | undefined;

const fetchTheme = async (part: string): Promise<Theme> => (await fetch(`/resource/skin/default.${part}.json`)).json();

/** The skins of the sample world; their pictures stay empty. */
export async function useSkins(): Promise<void> {
  themes ??= Promise.all(['thm', 'more', 'later'].map(fetchTheme));
  for (const theme of await themes) addTheme(theme);
}

/** The root view of the scene. */
export class FakeBase extends View {
  constructor(config: ViewConfig = {}) {
    super({ zOrder: Z.BASE, scaleMode: ScaleMode.FULL_SCREEN, sound: 0, ...config });
  }
}

export class FakeGame {
  private constructor(readonly screen: TestStage) {}

  static async open(makeBase = (): View => new FakeBase()): Promise<FakeGame> {
    const screen = await TestStage.open();
    awaitStageExit.fill(whenOffStage);
    const { stage } = screen;
    const root = Object.assign(new Group(), { stage, left: 0, right: 0, top: 0, bottom: 0 }) as unknown as Root;
    stage.root.addChild(root);
    director.init(root);
    director.start(makeBase());
    screen.frames(2);
    return new FakeGame(screen);
  }

  /** Draws so many frames of 20 ms. */
  frames(count = 1): void {
    this.screen.frames(count);
  }

  /** Until views have opened or closed. */
  settle(): void {
    this.screen.frames(20);
  }

  /** Taps a point of the scene. */
  tap(x: number, y: number): void {
    this.screen.tap(x / 2, y / 2); // the screen shows it half as large
  }

  /** Gives the screen another shape, in pixels of the page. */
  resize(width: number, height: number): void {
    const { stage } = this.screen;
    Object.assign((stage.renderer.canvas.parentElement as HTMLElement).style, {
      width: `${width}px`,
      height: `${height}px`,
    });
    stage.setContent({}); // now, not when the page tells it
    this.frames();
  }

  close(): void {
    director.scene.destroy();
    awaitStageExit.fill();
    resetDirector();
    removeAllTweens();
    this.screen.close();
    clock.reset();
  }
}
