/** For tests: players who arrive in the city of the sample world. */
import { vi } from 'vitest';
import { resources } from '#engine/resources/resources';
import { director } from '#framework/director';
import { logOut } from '#player/fakeLogin';
import { FakeBase, FakeGame } from '#ui/fakeGame';
import { closeWorld, enterWorld, openWorld } from './fakeWorld.ts';
import { SceneMainTower } from './sceneMainTower.ts';

export class FakeCity {
  /**
   * The spy has no implementation of its own, so getAsync still loads for real; it only records
   * each returned promise for settle to wait on.
   */
  private readonly fetched = vi.spyOn(resources, 'getAsync');

  private constructor(readonly game: FakeGame) {}

  static async open(): Promise<FakeCity> {
    const game = await FakeGame.open();
    await openWorld(() => game.frames());
    return new FakeCity(game);
  }

  async enter(...player: Parameters<typeof enterWorld>): Promise<SceneMainTower> {
    enterWorld(...player);
    const city = new SceneMainTower();
    director.changeScene(city, true);
    await this.settle();
    return city;
  }

  leave(): void {
    director.changeScene(new FakeBase(), true);
    this.game.frames(2);
    logOut();
  }

  /** Until everything that is to be drawn has come. */
  async settle(): Promise<void> {
    const { results } = this.fetched.mock;
    // Each pass waits for the promises known so far, failed ones included, then draws two frames,
    // which may ask for more. It ends when a pass adds none; starting at -1 gives one pass even
    // when nothing was fetched.
    for (let known = -1; known < results.length; this.game.frames(2)) {
      known = results.length;
      await Promise.allSettled(results.map(({ value }) => value));
    }
    // Twenty more frames, 5 ms apart, give timers and work that does not go through getAsync a
    // chance to finish.
    for (let i = 0; i < 20; i++) {
      this.game.frames();
      await new Promise((next) => setTimeout(next, 5));
    }
  }

  close(): void {
    this.fetched.mockRestore();
    this.game.close();
    closeWorld();
  }
}
