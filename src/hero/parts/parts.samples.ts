/*
 * Builds sample displays from the widgets of this folder, with fixed values beside records of the
 * player's inventory and the tables. `parts` makes cells through `fill`, puts them into rows
 * through `line`, and lays the whole column over a paper-coloured ground. The two skill samples
 * share `skillOf` and differ only in the level they pass. The bond table is read as soon as the
 * module loads, the inventory only when a sample is called.
 */
import { Group } from '#engine/display/group';
import { Rect } from '#engine/display/rect';
import type { ItemRenderer } from '#engine/lists/itemRenderer';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getPropName } from '#ui/texts/propertyTexts';
import { WidgetRunicText } from '../runes/widgetRunicText.ts';
import { WidgetArmorIcon } from './armorIcon.ts';
import { WidgetAttribute, WidgetEnhance, WidgetEnhance2, WidgetH2Pro } from './attributes.ts';
import { HoverOthersSkill } from './hoverSkill.ts';
import { WidgetArmorSuit, WidgetArmorSuitDetail } from './suits.ts';
import { WidgetFetter } from './widgetFetter.ts';

const PAPER = 0xf8eacb;
const EDGE = 24;

/** a hero with bonds to others, and to a piece of equipment */
const BONDED = Number(Object.keys(table.getAll('fetter') ?? {})[0]);

/**
 * `NoInfer` lets the cell class alone decide `T`, so an item of the wrong shape is a type error.
 * `itemIndex` is assigned before `data`, so whatever reacts to the data can already read the
 * index.
 */
const fill = <T>(Cell: new () => ItemRenderer<T>, ...items: NoInfer<T>[]) =>
  items.map((data, itemIndex) => Object.assign(new Cell(), { itemIndex, data }));

/** All of them lie on paper. */
export const parts = () => {
  const all = Object.assign(new Group(), { flow: 'column', gap: 16, left: EDGE, right: EDGE, top: EDGE, bottom: EDGE });
  const line = (...cells: (ItemRenderer | WidgetH2Pro)[]) => {
    const row = Object.assign(new Group(), { flow: 'row', gap: 16 });
    row.addChild(...cells);
    all.addChild(row);
  };
  const [piece] = kuser.inventory.itemArmorList.value;
  line(...fill(WidgetArmorIcon, { cdata: piece.cdata }, { slot: 1 }, { slot: 4 }));
  line(...fill(WidgetAttribute, [null, 12, 1, 'hpMax'], [null, -5, 2, 'phyAtk']));
  line(...fill(WidgetArmorSuitDetail, ...[1, 2, 3, 4, 5, 6].map((slot) => ({ slot, isActive: slot < 4 }))));
  const value = new WidgetH2Pro();
  value.setData('phyDef', 410);
  line(value);
  for (const step of fill(
    WidgetArmorSuit,
    { count: 2, isState: true, heroProp: { phyAtk: 0.1, magAtk: 0.1, hpMax: 0.055 } },
    { count: 4, isState: false, heroProp: { phyDef: 0.1 } },
  )) {
    line(step);
  }
  const change = { thisObj: { name: getPropName('phyDef'), val: 3 }, nextObj: { name: getPropName('phyDef'), val: 4 } };
  // The same object goes to both cells; only `itemIndex`, 0 and 1, differs between them.
  for (const side of fill(WidgetEnhance, change, change)) line(side);
  line(...fill(WidgetEnhance2, { thisObj: { lv: 3, val: { phyAtk: 30 } }, nextObj: { lv: 4, val: { phyAtk: 42.9 } } }));
  for (const [i, fid] of Object.keys(table.getGroup('fetter', BONDED) ?? {}).entries()) {
    line(...fill(WidgetFetter, { gid: BONDED, id: Number(fid), state: i ? 0 : 1 }));
  }
  line(...fill(WidgetRunicText, { name: getPropName('phyAtk'), val: '12.5%' }));
  const framed = new Group();
  // The ground is added before the column, so it lies behind it.
  const ground = Object.assign(new Rect(), { color: PAPER, left: 0, right: 0, top: 0, bottom: 0 });
  framed.addChild(ground, all);
  return framed;
};

const skillOf = (lv: number) => {
  const { cdata } = kuser.inventory.itemHeroList.value[0];
  const { skills } = table.get('unit', cdata.id);
  // Level 0 looks for the first skill whose row has a `star`; at level 2 the test holds at once
  // and gives the first skill.
  const id = skills.find((skill) => lv || table.get('skill', skill).star) ?? skills[0];
  return new HoverOthersSkill({ quality: cdata.quality, id, lv });
};

export const skillKnown = () => skillOf(2);
export const skillLocked = () => skillOf(0);
