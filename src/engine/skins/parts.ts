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
