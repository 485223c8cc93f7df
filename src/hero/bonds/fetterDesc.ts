/**
 * Tells of bonds that have just been switched on.
 *
 * @namespace embattle
 */
import { classByName, createByName } from '#engine/registry';
import type { Label } from '#engine/text/label';
import { director } from '#framework/director';
import { toPercent } from '#framework/helpers/numbers';
import { str_t } from '#framework/strings';
import { table } from '#framework/table';
import { getPropName } from '#ui/texts/propertyTexts';
import type { View } from '#ui/view';
import { getOrginCid } from '../origin.ts';

const ON_INK = 1;
const [NAME, GAIN] = ['0xff850e', '0x93c35b'];
const POP_UP = 'hero2.WidgetUnlock';

/** A hero's item, and the id of his bond. */
export type HeroFetter = [cid: number, fid: number];

/** Who is bound by what, and the first thing that it lifts. */
export function getFetterDesc(cid: number, fid: number, label: Label): void {
  const { name, quality } = table.get('item', cid);
  const bond = table.getFromGroup('fetter', getOrginCid(cid), fid);
  const [prop, value = 0] = Object.entries(bond.effect)[0] ?? [''];
  const gain = `${getPropName(prop)}+${toPercent(value)}`;
  str_t(label, 'lbActiveAssist', `${name},${quality},${ON_INK}`, `${bond.name}&&${NAME}`, `${gain}&&${GAIN}`);
}

export function toastAssist(bonds: readonly HeroFetter[]): void {
  if (bonds.length && classByName(POP_UP)) director.scene.push(createByName<View>(POP_UP, bonds));
}
