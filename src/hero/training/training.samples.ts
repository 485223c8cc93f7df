/*
 * Opens the training panels with one worn piece in chosen states: several levels for each tab, and
 * two master panels. Each export is a function that sets the levels on the live record in
 * kuser.armorManager when it is called and then builds the panel, so the user's data must be there
 * by then. The last two also answer in the server's place and tap the button by themselves once
 * the panel has been created.
 */
import { TOUCH } from '#engine/touch';
import { sum } from '#framework/helpers/lists';
import { kuser } from '#framework/kuser';
import type { EquipRecord } from '#items/records';
import { checkIsWear } from '#ui/rows/wearing';
import { Master } from './masters.ts';
import type { PanelArmorEnhance } from './panelArmorEnhance.ts';
import { PanelArmorMaster } from './panelArmorMaster.ts';
import { ArmorTab, PanelArmorTrain } from './panelArmorTrain.ts';

/** The second piece of somebody who fights: it has neighbours on both sides. */
function worn(growth: Partial<EquipRecord>): string {
  const { armorData } = kuser.armorManager;
  const [, piece] = Object.values(armorData).filter(checkIsWear);
  // The record is shared by the samples, so all three levels are set anew each time. What is in
  // growth comes last and wins: breach ends with enhanceLevel 95, refineLevel 5 and breachLv 2.
  Object.assign(piece, { enhanceLevel: 95, refineLevel: 7, breachLv: 0 }, growth);
  return piece.sid;
}

const open = (tab: ArmorTab, growth: Partial<EquipRecord>) => () => new PanelArmorTrain(tab, worn(growth));

export const enhanceStart = open(ArmorTab.enhance, { enhanceLevel: 0 });
export const enhance = open(ArmorTab.enhance, { enhanceLevel: 42 });
export const enhanceTop = open(ArmorTab.enhance, { enhanceLevel: 120 });
export const refineStart = open(ArmorTab.refine, { refineLevel: 0 });
export const refine = open(ArmorTab.refine, { refineLevel: 7 });
export const refineTop = open(ArmorTab.refine, { refineLevel: 9 });
export const breachStart = open(ArmorTab.breach, { breachLv: 0 });
export const breach = open(ArmorTab.breach, { breachLv: 2, refineLevel: 5 });
export const breachTop = open(ArmorTab.breach, { breachLv: 5 });

const master = (type: Master) => () => {
  const { heroSid } = kuser.armorManager.armorData[worn({})];
  return new PanelArmorMaster(heroSid, type);
};
export const masterEnhance = master(Master.enhance);
export const masterRefine = master(Master.refine);

/** The server has just said yes: two steps of five were lucky. */
const OPENED_MS = 400;
const LUCKY = [1, 2, 1, 2, 1];

export const enhanced = () => {
  const { armorManager } = kuser;
  const panel = new PanelArmorTrain(ArmorTab.enhance, worn({ enhanceLevel: 30 }));
  armorManager.enhanceFun = ([piece], _levels, done) => {
    // The piece grows before done is called, by 1 + 2 + 1 + 2 + 1 = 7, so it stands at 37 when the
    // panel hears the answer.
    piece.enhanceLevel += sum(LUCKY);
    done?.({ code: 0, [piece.sid]: LUCKY });
  };
  const enhance = () => (panel.viewStack.contentOf(0) as PanelArmorEnhance).bnMulti.emit(TOUCH.tap as never);
  panel.byCreate(() => panel.setTimeout(enhance, null, OPENED_MS));
  // Deleting the own property uncovers whatever the prototype holds, so the replacement lasts no
  // longer than its panel.
  panel.byDestroy(() => Reflect.deleteProperty(armorManager, 'enhanceFun'));
  return panel;
};

export const masterEnhanced = () => {
  const { armorManager } = kuser;
  const panel = master(Master.enhance)();
  armorManager.enhanceQuickFun = (pieces, done) => {
    // An empty place among the pieces gives the key 'undefined' instead of failing.
    const requestData = Object.fromEntries(pieces.map((piece) => [piece?.sid, LUCKY]));
    done?.({ code: 0, data: [], cost: 1, requestData: { code: 0, ...requestData } });
  };
  panel.byCreate(() => panel.setTimeout(() => panel.btnQuick.emit(TOUCH.tap as never), null, OPENED_MS));
  panel.byDestroy(() => Reflect.deleteProperty(armorManager, 'enhanceQuickFun'));
  return panel;
};
