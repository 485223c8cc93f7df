/** For tests: a stage of 400 × 600 pixels, a finger on it, and a clock that only the test moves. */
import { vi } from 'vitest';
import { clock } from './clock.ts';
import { skipDrawing } from './fakeDrawing.ts';
import { Stage } from './stage.ts';

export class TestStage {
  private time = performance.now();
  private place = { clientX: 0, clientY: 0 };

  private constructor(readonly stage: Stage) {
    vi.spyOn(performance, 'now').mockImplementation(() => this.time);
  }

  static async open(): Promise<TestStage> {
    const host = document.createElement('div');
    Object.assign(host.style, { position: 'fixed', left: 0, top: 0, width: '400px', height: '600px' });
    document.body.append(host);
    const options = { contentWidth: 400, contentHeight: 600, scaleMode: 'fixedWidth', frameRate: 30 } as const;
    const stage = await Stage.open(host, options);
    skipDrawing(stage);
    return new TestStage(stage);
  }

  close(): void {
    this.stage.close();
    clock.reset();
    vi.restoreAllMocks();
    document.body.replaceChildren();
  }

  /** Draws so many frames of 20 ms. */
  frames(count: number): void {
    for (let i = 0; i < count; i++) {
      this.time += 20;
      this.stage.draw();
    }
  }

  press(x: number, y: number): void {
    this.stage.draw(); // hits go by what was drawn last
    this.send('pointerdown', x, y);
  }

  /** Moves the finger there in steps, a frame each. */
  moveTo(x: number, y: number, steps = 5): void {
    const { clientX, clientY } = this.place;
    for (let i = 1; i <= steps; i++) {
      this.frames(1);
      this.send('pointermove', clientX + ((x - clientX) * i) / steps, clientY + ((y - clientY) * i) / steps);
    }
  }

  lift(): void {
    this.send('pointerup', this.place.clientX, this.place.clientY);
  }

  tap(x: number, y: number): void {
    this.press(x, y);
    this.lift();
  }

  /** A drag that comes to rest before the finger is lifted, so that nothing is thrown. */
  drag(fromX: number, fromY: number, toX: number, toY: number): void {
    this.press(fromX, fromY);
    this.moveTo(toX, toY);
    this.frames(10);
    this.lift();
    this.frames(1);
  }

  wheel(x: number, y: number, deltaY: number): void {
    const event = new WheelEvent('wheel', { clientX: x, clientY: y, deltaY, bubbles: true });
    this.stage.renderer.canvas.dispatchEvent(event);
    this.frames(1);
  }

  private send(type: string, clientX: number, clientY: number): void {
    this.place = { clientX, clientY };
    const event = { clientX, clientY, pointerId: 1, isPrimary: true, pointerType: 'touch', bubbles: true };
    this.stage.renderer.canvas.dispatchEvent(new PointerEvent(type, event));
  }
}
