/**
 * A hero's standing figure, as hero screens show it.
 *
 * @namespace hero
 */
import { Group } from '#engine/display/group';
import { table } from '#framework/table';
import { unitModel } from '#player/login/sceneRes';
import { Armature } from '#ui/animation/armature';
import { setHeroStarRankModelMc } from '#ui/animation/heroEffects';

/** The aura of the awakened, by faction. */
const AURAS: Readonly<Record<number, string>> = { 1: 'jxms', 2: 'jxgm', 3: 'jxem', 4: 'jxsl' };

/** The aura's, above his feet. */
const MIDDLE = -130;

function idle(skeleton: string, scale: number): Armature {
  const figure = new Armature(skeleton);
  figure.scaleX = scale;
  figure.scaleY = scale;
  figure.play('idle', 0);
  return figure;
}

/**
 * Without a model number 0 is looked up, and a missing row gives null instead of an error.
 */
const modelOf = (cid: number, quality: number, star: number) =>
  table.get('model', unitModel(star, cid, quality) ?? 0, null);

/**
 * Shared by both displays. Without a model row the group still comes back, holding only what the
 * star effects add.
 */
function stand(cid: number, quality: number, scale: number, star: number): Group {
  const container = new Group();
  container.eventMode = 'none';
  const model = modelOf(cid, quality, star);
  if (model) container.addChild(idle(model.atlas, scale));
  setHeroStarRankModelMc(container, quality, star);
  return container;
}

/**
 * Neither shrinks tall figures nor shows an aura, and reports a size of 0 by 0, unlike the
 * standard display.
 */
export function createUIDisplay(cid: number, quality: number, scale = 0.45, star = 1): Group {
  const container = stand(cid, quality, scale, star);
  container.setSize(0, 0);
  return container;
}

/** Tall figures shrink to `maxHeight`; small ones never grow. */
export function createUIDisplayStandard(
  cid: number,
  quality: number,
  scale = 0.45,
  star = 1,
  maxHeight = 140,
  awakenLv = 0,
): Group {
  // An unknown height, or 0, counts as `maxHeight`, which leaves the scale alone. At a height of
  // 280 and a maximum of 140, 0.45 becomes 0.225.
  const height = modelOf(cid, quality, star)?.height || maxHeight;
  const container = stand(cid, quality, scale * Math.min(maxHeight / height, 1), star);
  const aura = AURAS[table.get('unit', cid, null)?.country ?? 0];
  // Index 0 puts the aura behind the figure. It keeps scale 1, however much the figure has shrunk.
  if (awakenLv > 0 && aura) container.addChildAt(Object.assign(idle(aura, 1), { id: 'awakenDb', y: MIDDLE }), 0);
  return container;
}
