/** @namespace cnm */
import type { Box } from '#engine/display/box';
import { toBool } from '#framework/helpers/conversions';
import { readText } from './attributes.ts';
import type { Cinematic } from './cinematic.ts';

type Looks = Pick<
  Box,
  'visible' | 'alpha' | 'scaleX' | 'scaleY' | 'anchorX' | 'anchorY' | 'angle' | 'x' | 'y' | 'width' | 'height'
>;

/** Attributes whose text holds one number, and what they set. Scripts turn things by degrees. */
const numbers = {
  alpha: 'alpha',
  rotation: 'angle',
  x: 'x',
  y: 'y',
  width: 'width',
  height: 'height',
} as const;
const pairs = { scale: ['scaleX', 'scaleY'], anchor: ['anchorX', 'anchorY'] } as const;

/** How something is shown, as far as the element tells. */
export function readDisplayProp(cinematic: Cinematic, element: Element): Partial<Looks> {
  const looks: Partial<Looks> = {};
  for (const { name, value: text } of element.attributes) {
    if (name === 'visible') looks.visible = toBool(text);
    else if (Object.hasOwn(numbers, name)) {
      const value = readText('number', text, cinematic, name);
      if (value !== undefined) looks[numbers[name as keyof typeof numbers]] = value;
    } else if (Object.hasOwn(pairs, name)) {
      const value = readText('vec2', text, cinematic);
      const [first, second] = pairs[name as keyof typeof pairs];
      if (value) Object.assign(looks, { [first]: value.x, [second]: value.y });
    }
  }
  return looks;
}
