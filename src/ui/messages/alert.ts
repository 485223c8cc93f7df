/**
 * Message boxes that want an answer.
 *
 * @namespace kui
 */
import { clock } from '#engine/clock';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { dispatchEvent, once } from '#framework/events';
import { evtd } from '#framework/evtd';
import { i18n } from '#framework/i18n';
import { warn } from '#framework/log';
import { str_ts } from '#framework/strings';
import { table } from '#framework/table';
import { OneSecond } from '#framework/time/serverTime';
import { ScaleMode, Z } from '../layers.ts';
import { panel } from '../panel.ts';
import { removeSelf } from '../placing.ts';
import { tap } from '../tap.ts';
import type { Message } from './message.ts';

type Answer = (() => unknown) | null | undefined;

/** @namespace global */
export class PanelAlert extends panel('PanelAlert', { zOrder: Z.POP, scaleMode: ScaleMode.FIT_DESIGN }) {
  private secondsLeft = 0;

  /**
   * Fills the skin from the message; `args` go into the placeholders of its text. The buttons are
   * wired later, in `onCreate`.
   */
  constructor(
    private readonly yes: Answer,
    private readonly no: Answer,
    private readonly message: Message,
    ...args: unknown[]
  ) {
    // Boxes with the same id share this key, so asking again replaces the box that is still open
    // instead of stacking a second one.
    super({ excludeKey: `PanelAlert_${message.id}` });
    const { TITLE, FONT, TEXT, LBYES, LBNO, LBCLOSE, closeTime } = message;
    this.lbTitle.text = TITLE ?? '';
    str_ts(this.lbContent, FONT, TEXT, ...args);
    this.bnOk.text = LBYES || i18n.LABEL_OK;
    // Only a missing LBNO takes the button away. The empty text keeps it, with the usual word, so
    // a plain falsy test would not do here.
    if (LBNO === undefined) removeSelf(this.bnCancel);
    else this.bnCancel.text = LBNO || i18n.LABEL_CANCEL;
    this.bnClose.visible = !!LBCLOSE;
    this.gpTime.showing = this.lbTime.visible = !!closeTime;
  }

  override onCreate(): void {
    tap(this.bnOk, this.onOk, this);
    tap(this.bnCancel, this.onCancel, this);
    if (this.message.closeTime) this.countDown(this.message.closeTime);
  }

  /**
   * Counts in whole seconds and closes on reaching 0, calling neither `yes` nor `no`: a closeTime
   * of 3 shows 3, 2, 1, 0.
   */
  private countDown(seconds: number): void {
    this.secondsLeft = seconds;
    this.lbTime.text = `${seconds}`;
    this.setInterval(
      () => {
        this.lbTime.text = `${--this.secondsLeft}`;
        if (this.secondsLeft < 1) this.close();
      },
      this,
      OneSecond,
    );
  }

  /**
   * Closes first, then raises the event of the message, then calls `yes`, so listeners of FUNC
   * hear of it before the caller does.
   */
  onOk(): void {
    this.close();
    const { FUNC, ARGS = [] } = this.message;
    if (FUNC) dispatchEvent(FUNC, ...ARGS);
    this.yes?.();
  }

  onCancel(): void {
    this.close();
    this.no?.();
  }
}

/** Asks with a message of table "msg". */
export function alert(yes: Answer, no: Answer, id: number, ...args: unknown[]): PanelAlert | undefined {
  // The scene is checked before the table is read. An id without a row throws here, as no default
  // is given to `table.get`.
  return director.scene ? alertRaw(yes, no, table.get('msg', id), ...args) : noScene();
}

export function alertRaw(yes: Answer, no: Answer, message: Message, ...args: unknown[]): PanelAlert | undefined {
  if (!director.scene) return noScene();
  const panel = new PanelAlert(yes, no, message, ...args);
  director.scene.push(panel);
  // A message without an id counts as 0 here.
  if (LASTING.includes(message.id ?? 0)) takeAlong(panel, () => alertRaw(yes, no, message, ...args));
  return panel;
}

/** The session is lost: kicked, no way back, somebody else has logged in. */
const LASTING: readonly number[] = [code.REMOTE_KICK, code.AUTO_RECONN_FAIL, code.RELOGIN];

/** A fight that ends changes the scene by itself. Who has not answered yet is told again in the next one. */
function takeAlong(panel: PanelAlert, again: () => unknown): void {
  let isAnswered = false;
  const answered = () => {
    isAnswered = true;
  };
  // Closing in whatever way counts as an answer, the countdown included, and so does a logout.
  // Only a box destroyed along with its scene is asked again, and later, because `alertRaw` needs
  // a scene to push to.
  panel.byClose(answered);
  once(evtd.LOGOUT, answered);
  panel.byDestroy(() => isAnswered || clock.callLater(again, null));
}

function noScene(): undefined {
  warn('kui.alert: no scene');
}
