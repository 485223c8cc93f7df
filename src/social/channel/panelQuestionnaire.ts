/** @namespace kexSDK */
import { table } from '#framework/table';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { type QuestionAnswer, VERSION } from './questions.ts';
import { WidgetQuestionnaire } from './widgetQuestionnaire.ts';

/** Questions that the player answers once. */
export class PanelQuestionnaire extends panel('PanelQuestionnaire', { scaleMode: ScaleMode.SCALE }) {
  override onCreate(): void {
    const questions = Object.values(table.getGroup('questionnaire', VERSION) ?? {});
    for (const question of questions) {
      const widget = new WidgetQuestionnaire();
      widget.setData(question);
      // `submit` pairs widgets and ids by their position, so `gpContent` must hold these widgets
      // only, in the order of the table.
      this.gpContent.addChild(widget);
    }
    tap(this.btnSummit, () => this.submit(questions.map(({ id }) => id)));
  }

  private submit(ids: number[]): void {
    const widgets = this.gpContent.children as WidgetQuestionnaire[];
    const answers = widgets.map((widget) => widget.getAnswer());
    // Null alone marks a missing answer. An optional question left open gives an empty list or
    // text, which passes and is sent.
    const missing = answers.indexOf(null);
    if (missing >= 0) {
      this.showMissing(widgets[missing]);
      return;
    }
    // Ids 1 and 2 with answers [2] and [0] become { 1: [2], 2: [0] }.
    const ask = Object.fromEntries(ids.map((id, i) => [id, answers[i] as QuestionAnswer]));
    // Any code but 0 keeps the panel open, with the answers still in it.
    requestOnce(route.studyNeeds, { ask, version: VERSION }, ({ code }) => code || this.close());
  }

  private showMissing(widget: WidgetQuestionnaire): void {
    // A question near the bottom can't be brought to the top, so the scroll stops at the end.
    this.scContent.scrollV = Math.min(widget.y, this.scContent.endV);
    widget.playTipsAni();
  }
}
