/** @namespace global */

import type { Box } from '#engine/display/box';
import { widget } from '#engine/skins/skinned';
import { tween } from '#engine/tween';
import { tapAloud } from '#ui/tap';
import { InputType, isChoice, mostOf, type Question, type QuestionAnswer } from './questions.ts';
import { WidgetSelectQuestionnaire } from './widgetSelectQuestionnaire.ts';

const BLINK = 200;

/** A question, and what the player says to it. */
export class WidgetQuestionnaire extends widget('WidgetQuestionnaire') {
  /**
   * Has no value until `setData` runs, so that must come before a tap or `getAnswer`.
   */
  private question!: Question;
  private options: WidgetSelectQuestionnaire[] = [];

  setData(question: Question): void {
    this.question = question;
    const { id, desc, inputType, select = [], selectNum } = question;
    this.lbName.text = `${id}.${desc}`;
    this.gpEdit.showing = !isChoice(question);
    this.gpSelect.showing = isChoice(question);
    if (!isChoice(question)) {
      // For typed answers `selectNum` limits the letters; `options` stays empty.
      Object.assign(this.edInput, { keyboard: inputType === InputType.phone ? 'tel' : 'text', maxChars: selectNum });
      return;
    }
    this.options = select.map((text, i) => {
      const option = new WidgetSelectQuestionnaire();
      // The player sees numbers from 1, while `getAnswer` reports positions from 0: option 3 on
      // screen is sent as 2.
      option.setData(i + 1, text);
      tapAloud(option, () => this.choose(option));
      return option;
    });
    this.gpSelect.addChild(...this.options);
  }

  private choose(chosen: WidgetSelectQuestionnaire): void {
    const most = mostOf(this.question);
    const count = () => this.options.filter(({ select }) => select).length;
    if (this.question.inputType === InputType.one) {
      // Tapping the chosen one again leaves it chosen, so a single answer can be changed but not
      // taken back.
      for (const option of this.options) option.select = option === chosen;
      return;
    }
    // A chosen option can always be taken back; a new one needs room. With at most 3 and 0, 1, 2
    // chosen, a tap on 3 does nothing until one of them is freed.
    if (chosen.select || count() < most) chosen.select = !chosen.select;
    // Counts again after the change, so the unchosen options dim when the last place is taken and
    // light up when one is freed.
    for (const option of this.options) option.setEnable(option.select || count() < most);
  }

  /** Null when one is missing. */
  getAnswer(): QuestionAnswer | null {
    const answer = isChoice(this.question)
      ? this.options.flatMap(({ select }, i) => (select ? [i] : []))
      : this.edInput.text;
    // An empty list and an empty text both have length 0, so one test serves both kinds.
    return answer.length || !this.question.must ? answer : null;
  }

  /** Draws the eye to a question that still needs an answer. */
  playTipsAni(): void {
    const blink = tween<Box>(this);
    // Six steps are queued, three dips of 2 x 200, and the last one ends at full alpha.
    for (let i = 0; i < 3; i++) blink.to({ alpha: 0.5 }, BLINK, 'circInOut').to({ alpha: 1 }, BLINK, 'circInOut');
  }
}
