/** How the drawings reach the client: packed into sheets, or alone. */
import type { DrawingName } from '../art/drawings.ts';
import type { EffectName } from '../art/effects/effects.ts';
import type { Words } from '../art/words.ts';

/** What a name shows: a drawing, or words in the player's language. */
export type Source = DrawingName | Words;

/**
 * Names that the client calls for, and what they show here. A picture's name ends in `_png` or `_jpg`; `sheet_json.` in
 * front says which sheet has to hold it.
 */
export type Names = Record<string, Source>;

export interface SheetPlan {
  /** the resource is called `name_json` */
  name: string;
  pictures: DrawingName[];
  /** device pixels in a design pixel; a phone shows about 1.46 */
  scale?: number;
  /** holds copies without colour, `name_grey_png` */
  grey?: boolean;
  /** cuts off empty edges; not for pictures of which the client shows a part */
  trim?: boolean;
  /** kept in 256 colours, which is half as large and sharper; not for soft lights */
  flat?: boolean;
}

/** Large pictures that are loaded one by one. */
export interface ImagePlan {
  pictures: DrawingName[];
  /** `jpg` fills its whole box, `png` may be seen through */
  kind: 'jpg' | 'png';
  scale?: number;
  quality?: number;
  /** as in a sheet */
  flat?: boolean;
}

/** For ever, once, or like a stamp. */
type Motion = 'bob' | 'pop' | 'stamp';

/**
 * A skeleton that the client calls for and that is no hero: an effect or a picture, which does the same under each name of
 * an animation, or a picture for each of them.
 */
export type SkeletonPlan =
  | { effect: EffectName; animations: string[] }
  | {
      picture: Source;
      /** width in design pixels, when not that of the drawing */
      size?: number;
      motion: Motion;
      animations: string[];
    }
  | { pictures: Record<string, Source>; motion: Motion };
