/** @namespace battle */
import { UnitForm } from './geometry.ts';

/** How a hero leads his soldiers. */
export enum LeadType {
  MELEE,
  RANGED,
  MECHANIC,
  SINGLE,
}

export interface LeadInfo {
  type: LeadType;
  /** of figures; without it, it follows the strength of his troops */
  count?: number;
  idleForm: UnitForm;
  attackForm: UnitForm;
  /** his soldiers are thrown back by heavy blows */
  hitBack: boolean;
}

const { NONE, SQUARE, ATTACK, MECHANIC } = UnitForm;

const leads: Record<LeadType, LeadInfo> = {
  [LeadType.MELEE]: { type: LeadType.MELEE, idleForm: SQUARE, attackForm: ATTACK, hitBack: true },
  [LeadType.RANGED]: { type: LeadType.RANGED, idleForm: SQUARE, attackForm: SQUARE, hitBack: true },
  [LeadType.MECHANIC]: { type: LeadType.MECHANIC, count: 1, idleForm: MECHANIC, attackForm: MECHANIC, hitBack: false },
  [LeadType.SINGLE]: { type: LeadType.SINGLE, count: 0, idleForm: NONE, attackForm: NONE, hitBack: false },
};

export const getLeadInfo = (type: number = LeadType.MELEE): LeadInfo =>
  leads[type as LeadType] ?? leads[LeadType.MELEE];
