/** The loaded skins by name. A variant for the player's language (`BtnBuy_en`) wins over the plain one. */
import { resources } from '../resources/resources.ts';
import { LATER_SKINS, type SkinNode, type Theme } from './format.ts';
import { readSkin } from './markup.ts';

const skins = new Map<string, SkinNode>();
let suffix = '';
let skinRoot = '';
/** those that come when the city stands have been added */
let isWhole = false;

export function addTheme(theme: Theme): void {
  for (const [name, skin] of Object.entries(theme.skins)) skins.set(name, skin);
}

/** "en" prefers `BtnBuy_en` to `BtnBuy`; the empty text prefers nothing. */
export function setSkinLanguage(language: string): void {
  suffix = language && `_${language}`;
}

/** Where skins in files of their own lie. */
export function setSkinRoot(root: string): void {
  skinRoot = root;
}

/** The skin of that name, which may be written with "skins." in front, or be the skin itself, beginning with "<". */
export function findSkin(name: string): SkinNode | undefined {
  if (name.trimStart().startsWith('<')) return readSkin(name);
  const plain = name.startsWith('skins.') ? name.slice('skins.'.length) : name;
  const find = () => skins.get(plain + suffix) ?? skins.get(plain);
  return find() ?? (addLaterSkins() ? find() : undefined);
}

/** A skin in a file of its own, such as "mail/letter.skin"; undefined when the name is none. */
export function fetchSkin(name: string): Promise<SkinNode> | undefined {
  if (!/\.skin$/i.test(name)) return undefined;
  return resources.getByUrl<string>(skinRoot + name, 'text').then((text) => {
    const skin = readSkin(text);
    skins.set(name, skin);
    return skin;
  });
}

/** When the first of them is asked for. False when there are none, or no more. */
function addLaterSkins(): boolean {
  const theme = isWhole ? undefined : resources.getNow<Theme>(LATER_SKINS);
  if (!theme) return false;
  addTheme(theme);
  isWhole = true;
  return true;
}

/** Calls as soon as nobody has to wait for a skin: now, as a rule. Never when they don't come. */
export function whenSkinned(call: () => unknown): void {
  if (isWhole || !resources.has(LATER_SKINS) || resources.get(LATER_SKINS)) call();
  else void resources.getAsync(LATER_SKINS).then(call, () => {});
}

export function clearTheme(): void {
  isWhole = false;
  skins.clear();
  suffix = '';
  skinRoot = '';
}
