/**
 * The console for devices that have none: it lies above everything and shows the last lines of the log.
 *
 * @namespace kui
 */
import { widget } from '#engine/skins/skinned';
import { Label } from '#engine/text/label';
import type { Touch } from '#engine/touch';
import { config } from '#framework/config';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { appendToConsole, consoleCreated } from '#framework/log';
import { LOG_ERROR, LOG_NORMAL, LOG_WARN } from '#framework/log/logLevels';
import { showTest } from '#framework/screens';
import { SceneTest } from '../developer/sceneTest.ts';
import { addLogLine, onDisplayFPS } from '../developer/statistics.ts';
import { emptyBox } from '../emptyBox.ts';
import { tap } from '../tap.ts';
import { CornerTaps } from './cornerTaps.ts';
import { colorOf, keepLine, MOST_LINES, takeLines } from './logLines.ts';

/**
 * Lines reach the panel through appendLog, which queues them as long as there is no panel; the
 * constructor then takes over the queue. The two counters go on counting when old lines are
 * dropped, and only clear sets them back.
 */
export class PanelConsole extends widget('PanelConsole') {
  warn_count = 0;
  error_count = 0;

  constructor() {
    super();
    this.setSize(director.width, director.height);
    this.top = 0;
    this.right = 0;
    tap(this.bnLog, this.toggleLog, this);
    tap(this.btn_clear, this.clear, this);
    tap(this.bnTest, () => director.changeScene(new SceneTest()));
    tap(this.bnFrame, () => onDisplayFPS(true, false, null));
    this.clear();
    // Turns off what the skin shows at first, so a new console starts with its log hidden.
    this.toggleLog();
    // Has to follow clear, which would throw these lines away and set their counts to zero.
    for (const [text, level] of takeLines()) this.append(text, level);
  }

  append(text: string, level: number): void {
    const label = new Label();
    Object.assign(label, { text, size: 22, textColor: colorOf(level), wrap: true, width: director.width });
    if (level === LOG_WARN) this.warn_count++;
    if (level === LOG_ERROR) this.error_count++;
    this.showCounts();
    const { gp_log, sc_log } = this;
    // Must be read before the label is added: a longer list can move the end, and a reader who was
    // at the end would then seem to have scrolled up and no longer be taken along.
    const isAtEnd = sc_log.scrollV >= sc_log.endV;
    gp_log.addChild(label);
    if (gp_log.children.length > MOST_LINES) gp_log.children[0].destroy();
    if (isAtEnd) sc_log.scrollV = sc_log.endV;
  }

  clear(): void {
    emptyBox(this.gp_log);
    this.warn_count = 0;
    this.error_count = 0;
    this.showCounts();
  }

  private showCounts(): void {
    this.lb_warn.text = `警告:${this.warn_count}`;
    this.lb_error.text = `错误:${this.error_count}`;
  }

  private toggleLog(): void {
    this.gp_console.visible = !this.gp_console.visible;
  }
}

let panel: PanelConsole | undefined;

/** The one console of the run; it is made when somebody first asks for it. */
export function getConsole(): PanelConsole {
  panel ??= director.$root.addChild(new PanelConsole());
  return panel;
}

export function createdConsole(): boolean {
  return panel !== undefined;
}

/**
 * The statistics get the line in either case; the panel or the queue gets it, never both.
 */
export function appendLog(text: string, level: number = LOG_NORMAL): void {
  addLogLine(text);
  if (panel) panel.append(text, level);
  else keepLine(text, level);
}

let corner = new CornerTaps();

/** As after a start of the client, for tests. */
export function resetConsole(): void {
  panel?.destroy({ children: true });
  panel = undefined;
  corner = new CornerTaps();
  // The result is dropped on purpose, so that lines left waiting by one test do not turn up in the
  // next.
  takeLines();
}

// Loading this module is what connects the log to the console; the log itself knows only these two
// ports.
consoleCreated.fill(createdConsole);
appendToConsole.fill(appendLog);

when(evtd.TAP, ({ global }: Touch) => {
  // One CornerTaps answers true at most once, so after that, or after a failed try, taps no longer
  // get past this line until resetConsole makes a new one.
  if (!corner.add(global, Date.now())) return;
  getConsole().visible = true;
  config.debug = true;
  showTest();
});
