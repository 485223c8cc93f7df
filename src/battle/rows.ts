/**
 * The rows that a fight reads. Times are in ticks of a tenth of a second, lengths in pixels of the battlefield, unless a
 * column says otherwise.
 */
import type {} from '#hero/rows';
import type {} from '#player/login/sceneRes';
import type {} from '#ui/rows/armies';
import type {} from '#ui/rows/items';
import type {} from '#ui/widgets/bubbleTips';

declare module '#framework/tables' {
  interface Tables {
    vfx: VfxRow;
    projectile: ProjectileRow;
    /** the sound of effects that have none of their own, by their `func` */
    effectSound: { sound: number };
  }
}

declare module '#ui/rows/items' {
  interface UnitRow {
    /** `LeadType`; melee when absent */
    leadType?: number;
    /** on the ground */
    atkRng: number;
    /** a second */
    movSpd: number;
    /** of the figure, in place of the model's own */
    scale?: number;
  }

  interface ItemRow {
    /** what falls to the ground when a fallen enemy leaves it */
    dropIcon?: string;
  }
}

declare module '#player/login/sceneRes' {
  interface MapRow {
    /** of the part on which armies stand; it is drawn 800 wide */
    battleWidth?: number;
    battleHeight?: number;
    /** moves that part down */
    offsetY?: number;
  }
}

declare module '#ui/rows/armies' {
  interface ArmyRow {
    /** place in the formation */
    pos?: number;
  }
}

declare module '#ui/widgets/bubbleTips' {
  /** `atlas` is the skeleton of a figure. */
  interface ModelRow {
    /** at which the figure has its `height`; its bar and numbers hang on that */
    scale?: number;
    /** picture on the banner of a great blow */
    portrait?: string;
    /** what it always wears: rows of "vfx" */
    vfx?: readonly number[];
    /** of all its effects */
    vfxScale?: number;
    /** seconds between the blows of a figure that fights by itself, and from its start to the launch of its missile */
    hitInterval?: number;
    hitTime?: number;
    projectile?: number;
    /** is aimed at the enemy */
    bone?: string;
  }
}

declare module '#hero/rows' {
  interface SkillRow {
    /** the higher one is tried first */
    priority?: number;
    initCd?: number;
    /** can be used from any distance */
    isRange?: boolean | number;
    /** until the hero is free again, `preAnim` included */
    duration?: number;
    /** how long the field stays dark around him before the blow */
    preAnim?: number;
    /** of the figure */
    anim?: string;
    /** 1: it stays in the last frame */
    animStop?: number;
    loop?: number;
    sound?: number;
    /** rows of "vfx", on the hero */
    vfx?: readonly number[];
    /** the name as a picture */
    namePic?: string;
    /** one for each `effect`, counted from the beginning of the darkness */
    effectDelay?: readonly number[];
  }

  /** `func` names a skill action, or is "buff" for a state that `args` names. */
  interface EffectRow {
    args?: readonly unknown[];
    /** who is meant: 110 the target, 201 the hero himself, and others that only the server knows */
    target?: number;
    targetNumber?: number;
    duration?: number;
    interval?: number;
    /** 1: shown on the hero instead of on who is meant */
    role?: number;
    /** rows of "vfx" */
    vfx?: readonly number[];
    /** the pictures start at the hero and lead to who is meant */
    vfxTran?: boolean | number;
    /** the pictures stay as long as the state does */
    isBuff?: boolean | number;
    anim?: string;
    loop?: number;
    sound?: number;
    /** how easily soldiers are thrown back: 1 sometimes, 2 always */
    hitFx?: number;
  }
}

/** An effect on the battlefield. */
export interface VfxRow {
  /** 1 a clip, 2 a skeleton, 3 a picture that pops up, 4 a text that flies up */
  rtype?: number;
  /** the clip or picture, the animation of the skeleton, or the text */
  res: string;
  /** the skeleton, or the font of the text */
  atlas?: string;
  /** how it follows its direction: 1 two drawings, 2 mirrored sideways, 3 upside down, 4 turned */
  type?: number;
  /** below 0 endless */
  loop?: number;
  delay?: number;
  /** frames a second, and how many there are */
  frameRate?: number;
  frameCount?: number;
  /** what a skeleton goes on with */
  endAnim?: string;
  alpha?: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
  offsetX?: number;
  offsetY?: number;
  cameraShock?: readonly [delay: number, duration: number];
  /** 1 on the ground, 2 among the figures, 3 above them, 4 above all */
  layer: number;
  /** 2 at half the figure's height, 3 above its head; else at its feet */
  align?: number;
  /** its direction: the figure's, 1 the source's, 2 away from the source, 3 towards it */
  ref?: number;
  /** of a picture that pops up */
  width?: number;
  /** only when the blow costs health */
  onlyHit?: boolean | number;
}

/** A missile. */
export interface ProjectileRow {
  /** 1 a clip, 2 a skeleton, 3 a picture, 4 a ray */
  rtype: number;
  /** as of an effect */
  type?: number;
  res: string;
  /** a second */
  velo: number;
  ease?: string;
  /** the part of its way after which it ends */
  preEnd?: number;
  align?: number;
  offsetX?: number;
  offsetY?: number;
  /** the bone that it starts from */
  anchor?: string;
  initDist?: number;
  /** below 0 it flies in an arch */
  arch?: number;
  /** its direction: the target's, 1 the source's, 2 its way */
  ref?: number;
  scale?: number;
  alpha?: number;
  fixHeading?: boolean | number;
  /** degrees a second */
  spin?: number;
  keepUp?: boolean | number;
  /** 1: the target shows that it is hit */
  pfx?: number;
  /** of a ray */
  scaleGrid?: readonly [x: number, y: number, width: number, height: number];
  back?: boolean | number;
  delay?: number;
}
