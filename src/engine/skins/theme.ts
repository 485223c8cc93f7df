/** The loaded skins by name. A variant for the player's language (`BtnBuy_en`) wins over the plain one. */
import type { SkinNode, Theme } from './format.ts';

const skins = new Map<string, SkinNode>();
let suffix = '';

export function addTheme(theme: Theme): void {
  for (const [name, skin] of Object.entries(theme.skins)) skins.set(name, skin);
}

/** "en" prefers `BtnBuy_en` to `BtnBuy`; the empty text prefers nothing. */
export function setSkinLanguage(language: string): void {
  suffix = language && `_${language}`;
}

/** The skin of that name, which may be written with "skins." in front. */
export function findSkin(name: string): SkinNode | undefined {
  const plain = name.startsWith('skins.') ? name.slice('skins.'.length) : name;
  return skins.get(plain + suffix) ?? skins.get(plain);
}

export function clearTheme(): void {
  skins.clear();
  suffix = '';
}
