/** What lines say. What a player typed is shown as it is: only the game's own words are templates. */
import type { Label } from '#engine/text/label';
import { str, str_s } from '#framework/strings';
import { table } from '#framework/table';
import { TextScheme } from '#framework/text/textScheme';
import { type ChatRecord, SUB_CORPS_RECRUIT, SUB_HEROSTAGE, SUB_LOOKFOR } from './records.ts';

/** Of everybody but the game. */
export function wordsOf({ sub, message, param, system }: ChatRecord): string {
  if ((sub === SUB_HEROSTAGE || sub === SUB_CORPS_RECRUIT) && !param) return '';
  if (system || sub === SUB_HEROSTAGE) {
    const row = table.get<{ text: string }>('corpsLog', `${message}`, null);
    return row ? str_s(row.text, param?.args) : '';
  }
  if (sub === SUB_LOOKFOR) return str('Lbvisitchat');
  if (sub !== SUB_CORPS_RECRUIT) return `${message}`;
  return str(`${message}`, param?.level, param?.name, param?.applyLv);
}

/** Some of what the game says has other words where there is more room. */
export function showNews(label: Label, message: ChatRecord['message'], hasRoom: boolean): void {
  if (typeof message !== 'object') {
    label.text = `${message}`;
    return;
  }
  const [key, ...values] = message;
  const { TEXT = `[${key}]`, FONT, TEXT2, FONT2 } = table.get('str', key, null) ?? {};
  const [template, font] = hasRoom && TEXT2 ? [TEXT2, FONT2] : [TEXT, FONT];
  label.runs = new TextScheme(template, font ?? null).genFlow(values);
}
