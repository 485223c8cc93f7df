/** @namespace kui */
import type { Component } from '#engine/display/component';
import { partOf } from '#engine/skins/parts';
import type { Label } from '#engine/text/label';
import { error } from '#framework/log';
import { str_t } from '#framework/strings';
import { table } from '#framework/table';

/** Fills the parts of a skin for which table "str" holds a text. Before the tables are loaded it does nothing. */
export function initUIStr(view: Component): void {
  const { skin } = view;
  if (typeof skin !== 'string' || !table.has('uistr')) return;
  const texts = table.get<Record<string, string> | null>('uistr', skin, null);
  for (const [part, key] of Object.entries(texts ?? {})) {
    const label = partOf<Label>(view, part);
    if (label) str_t(label, key);
    else error(`kui.uistr: 控件(${part})不存在`);
  }
}
