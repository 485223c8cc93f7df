/** The joints of a puppet and how it holds itself. */

/** Part, the part it hangs on, its joint there; from the back of the drawing to the front. */
export const RIG = `
  cape chest 22 -78, legFar hip -14 6, shinFar legFar 0 86, tail trunk 100 -28, foreHoofFar foreLegFar 0 55, foreLegFar trunk -80 22,
  hindHoofFar hindLegFar 5 55, hindLegFar trunk 62 22, foreHoofNear foreLegNear 0 55, foreLegNear trunk -60 22,
  hindHoofNear hindLegNear 5 55, hindLegNear trunk 82 22, trunk root 0 -145, neck trunk -74 -24,
  legNear hip 14 6, shinNear legNear 0 86, armFar chest -30 -70, offhand foreFar 0 55, drawn foreFar 0 55, foreFar armFar 0 56, train hip 12 4, apron hip -6 4, hip root 0 -188,
  plume head 12 -128, locks head 34 -62, chest hip 0 -6, head chest 0 -72, beard head -40 -34,
  armNear chest 22 -70, weapon foreNear 0 55, foreNear armNear 0 56`;
export const SADDLE = { parent: 'trunk', x: 8, y: -58 };

/** Angles by part. */
type Stance = Record<string, number>;

/** How a puppet stands, in degrees from hanging straight down; forward is positive. */
const stand: Stance = {
  cape: -8,
  train: -7,
  apron: 7,
  chest: -4,
  head: 4,
  legFar: 28,
  shinFar: -26,
  legNear: -13,
  shinNear: -7,
};
const relax: Stance = { ...stand, legFar: 14, shinFar: -12, legNear: -7, shinNear: -3 };
export const STANCES: Record<string, Stance> = {
  pole: { ...stand, armNear: 54, foreNear: 34, weapon: -98, armFar: 56, foreFar: 109 },
  blade: { ...stand, armNear: 34, foreNear: 72, weapon: -134, armFar: -26, foreFar: 84 },
  twin: { ...stand, armNear: -14, foreNear: 96, weapon: -116, armFar: 30, foreFar: 94, offhand: -140 },
  bow: { ...stand, armNear: 14, foreNear: 84, weapon: -184, armFar: 44, foreFar: 48, offhand: -88, drawn: -88 },
  staff: { ...relax, armNear: 54, foreNear: 34, weapon: -98, armFar: 8, foreFar: 46 },
  shield: { armFar: 34, foreFar: 66, offhand: -96 },
  fan: { ...relax, armNear: 50, foreNear: 28, weapon: -118, armFar: 6, foreFar: 50 },
  ride: {
    legNear: 66,
    shinNear: -62,
    legFar: 66,
    shinFar: -62,
    apron: 50,
    train: -32,
    cape: -22,
    foreLegFar: 40,
    foreHoofFar: -70,
    hindLegFar: -14,
    hindHoofFar: 8,
    hindLegNear: 8,
    hindHoofNear: -8,
    foreLegNear: -6,
  },
};
/** How a weapon is held. */
export const GRIPS: Record<string, string> = {
  spear: 'pole',
  serpent: 'pole',
  halberd: 'pole',
  glaive: 'pole',
  sabre: 'blade',
  sword: 'blade',
  mace: 'blade',
  axes: 'twin',
  bow: 'bow',
  staff: 'staff',
  lamp: 'staff',
  brush: 'staff',
  fan: 'fan',
  moon: 'fan',
  whisk: 'fan',
};
