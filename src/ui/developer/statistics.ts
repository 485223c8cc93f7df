/**
 * Figures in the corner of the page: how many frames a second there are, and the last lines of the log.
 *
 * @namespace ktest
 */
import { clock } from '#engine/clock';

const LINES = 20;

let overlay: Statistics | undefined;

class Statistics {
  private readonly element = document.body.appendChild(document.createElement('pre'));
  private readonly lines: string[] = [];
  private frames = 0;
  private since = performance.now();
  private rate = '';

  constructor(
    private readonly showFps: boolean,
    private readonly showLog: boolean,
    private readonly filter: string | null,
  ) {
    Object.assign(this.element.style, {
      position: 'fixed',
      left: '0',
      top: '0',
      margin: '0',
      background: 'rgba(0, 0, 0, 0.3)',
      color: '#ffffff',
      fontSize: '12px',
      pointerEvents: 'none',
    });
    clock.startTick(this.count, this);
  }

  add(line: string): void {
    if (!this.showLog || (this.filter && !line.includes(this.filter))) return;
    this.lines.push(line);
    if (this.lines.length > LINES) this.lines.shift();
    this.draw();
  }

  private count(): void {
    this.frames++;
    const now = performance.now();
    if (now - this.since < 1000) return;
    this.rate = `FPS ${Math.round((this.frames * 1000) / (now - this.since))}`;
    this.frames = 0;
    this.since = now;
    this.draw();
  }

  private draw(): void {
    this.element.textContent = [...(this.showFps ? [this.rate] : []), ...this.lines].join('\n');
  }

  remove(): void {
    clock.stopTick(this.count, this);
    this.element.remove();
  }
}

/** Shows the frame rate, and log lines that hold the text `filter`; with neither, nothing. */
export function onDisplayFPS(showFps: boolean, showLog: boolean, filter: string | null = null): void {
  overlay?.remove();
  overlay = showFps || showLog ? new Statistics(showFps, showLog, filter) : undefined;
}

/** The log has a new line. */
export function addLogLine(line: string): void {
  overlay?.add(line);
}
