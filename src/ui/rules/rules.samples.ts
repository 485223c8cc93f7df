/*
 * Builds sample views: three rule pop-ups, and a column with one small list for each of six row
 * kinds. The exports are functions, so a caller gets new objects at every call.
 */
import { Group } from '#engine/display/group';
import { List } from '#engine/lists/list';
import type { RendererClass } from '#engine/lists/rowStock';
import { PanelRule, PanelRuleTitle } from './panelRule.ts';
import {
  WidgetPrice,
  WidgetResDiamond,
  WidgetResGold,
  WidgetResRewrit,
  WidgetText,
  WidgetText1,
} from './textRenderers.ts';

export const rule = () => new PanelRule('lbFairPlayRule');
export const shortRule = () => new PanelRule('lbCensorPayAge16sum');
export const titledRule = () => new PanelRuleTitle('lbCensorPayAge16once', '充值须知');

export const rows = () => {
  const column = Object.assign(new Group(), { flow: 'column', gap: 24, align: 'center' });
  const kinds: [RendererClass, unknown][] = [
    [WidgetPrice, [100, 80]],
    [WidgetText, { id: 'lbPossess', args: 5 }],
    [WidgetText1, '一段文字'],
    [WidgetResDiamond, 1],
    [WidgetResGold, 1],
    [WidgetResRewrit, 1],
  ];
  for (const [itemRenderer, item] of kinds) {
    // The item is wrapped as the data of one row: [100, 80] is one price with two amounts, not two
    // rows.
    column.addChild(Object.assign(new List(), { itemRenderer, data: [item] }));
  }
  return column;
};
