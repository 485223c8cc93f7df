/** @namespace global */
import { Wait } from '#framework/actions/wait';
import { error } from '#framework/log';
import type { Cinematic } from './cinematic.ts';
import { immediate, waiting } from './commands.ts';

/** Commands that are given together. It lasts until those that take their time have ended. */
export class Frame {
  readonly id: string | undefined;
  /** seconds after the main frame before it; without it, it waits for that one's end */
  readonly time: number | undefined;
  isPlay = false;
  private wait: Wait | undefined;

  constructor(
    readonly cinematic: Cinematic,
    readonly data: Element,
  ) {
    this.id = data.getAttribute('id') || undefined;
    const time = data.getAttribute('time');
    if (time) this.time = Number(time) || 0;
  }

  play(): void {
    this.wait?.cancel();
    this.isPlay = true;
    const wait = new Wait(this.end, this);
    this.wait = wait;
    for (const element of this.data.children) this.run(element, wait);
    wait.start();
  }

  end(): void {
    this.isPlay = false;
    this.wait = undefined;
  }

  /** One that fails holds nobody up. */
  private run(element: Element, wait: Wait): void {
    const { tagName } = element;
    const command = waiting.get(tagName);
    const done = command && wait.add();
    try {
      if (command && done) command(this.cinematic, element, done);
      else if (immediate.has(tagName)) immediate.get(tagName)?.(this.cinematic, element);
      else error(`动画: 不支持的命令标签<${tagName}>`);
    } catch (reason) {
      error(`Cinematic: <${tagName}> failed in ${this.cinematic.res}`, reason);
      done?.();
    }
  }
}
