/**
 * The named parts of each skin, by skin name. The content build writes them (build/types/skins.d.ts), so that a class
 * which uses a part that its skin lacks does not compile:
 *
 *     export class PanelMail extends panel('PanelMail') { ... this.btnClaim ... }
 */

// biome-ignore lint/suspicious/noEmptyInterface: the content build fills it
export interface Skins {}

/** The classes that a skin can name as elements, by tag. The content build writes them too. */
// biome-ignore lint/suspicious/noEmptyInterface: the content build fills it
export interface Tags {}

export type Parts<Name extends keyof Skins> = Skins[Name];

/** A part whose name is known only when the game runs, such as that of a building. The caller says what it is. */
export const partOf = <T>(view: object, name: string): T | undefined => (view as Record<string, T | undefined>)[name];

/** Parts that a skin counts, with their numbers: `numberedParts<Label>(this, 'lbProp', [1, 2])`. Those it lacks are left out. */
export const numberedParts = <T, N extends number | string = number>(
  view: object,
  name: string,
  numbers: readonly N[],
): [number: N, part: T][] =>
  numbers.flatMap((number): [N, T][] => {
    const part = partOf<T>(view, `${name}${number}`);
    return part ? [[number, part]] : [];
  });
