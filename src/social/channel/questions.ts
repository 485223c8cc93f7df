/** What the publisher wants to know of his players. Client and server read the questions the same way. */

import type { ItemCount } from '#ui/rows/items';

/** Which answers a question takes. */
export const InputType = { one: 1, several: 2, text: 3, phone: 4 } as const;

export interface Question {
  id: number;
  desc: string;
  inputType: number;
  /** to choose from */
  select?: readonly string[];
  /** the most that may be chosen, -1 for all; the most letters */
  selectNum: number;
  must?: boolean | number;
}

/** Numbers of what was chosen, from 0, or a text. */
export type QuestionAnswer = number[] | string;

export const VERSION = 1;

export const isChoice = ({ inputType }: Question): boolean => inputType <= InputType.several;

export const mostOf = ({ inputType, selectNum, select = [] }: Question): number =>
  inputType === InputType.one ? 1 : selectNum === -1 ? select.length : selectNum;

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.studyNeeds': {
      ask: { ask: Record<string, QuestionAnswer>; version: number };
      reply: { reward?: readonly ItemCount[] };
    };
  }
}

declare module '#framework/tables' {
  interface Tables {
    questionnaire: Question;
  }
}
