/** What is typed into the guild's panels. */
import type { Label } from '#engine/text/label';
import type { TextInput } from '#engine/text/textInput';
import { getConst } from '#framework/lookups';
import { toast } from '#ui/messages/toast';
import { containBadWord } from '#ui/texts/badWords';

/** The words of the label, as they look there, stand in the field until somebody types. */
export function hint(field: TextInput, { text, textColor, bold }: Label): void {
  Object.assign(field, { prompt: text, promptColor: textColor, bold });
}

export const nameLengths = (): readonly [least: number, most: number] =>
  getConst<readonly [number, number]>('CORPS_NAME_LENGTH', [1, 8]);

/** Neither blanks nor line breaks. */
const IN_ONE_WORD = '^ \n\t';

export function takeName(field: TextInput): void {
  const [, maxChars] = nameLengths();
  Object.assign(field, { maxChars, restrict: IN_ONE_WORD });
}

/** Tells what is wrong with a guild's name. */
export function isGoodName(name: string): boolean {
  const [least, most] = nameLengths();
  const fault =
    (name.length < least && 'corpsNameTooShort') ||
    (name.length > most && 'corpsNameTooLong') ||
    (containBadWord(name) && 'corpsNameHasBanTx');
  if (fault) toast(fault);
  return !fault;
}
