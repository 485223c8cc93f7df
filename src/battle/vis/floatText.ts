/**
 * Numbers and words that fly up from a figure. Callers give half its height and the layer `layerGUI` of the view.
 * Still to be written: nothing is seen of them yet.
 *
 * @namespace vis
 */
import type { Group } from '#engine/display/group';
import type { vec2 } from '#framework/geometry/vec2';

/** `kind`: 0 and 1 plain, 2 critical, 3 missed. */
export function floatHurt(_pos: vec2, _dir: vec2, _height: number, _layer: Group, _amount: number, _kind = 1): void {}

export function floatHeal(_pos: vec2, _dir: vec2, _height: number, _layer: Group, _amount: number, _kind = 1): void {}

/** A change of rage. */
export function floatSp(_pos: vec2, _dir: vec2, _height: number, _layer: Group, _change: number): void {}

export function floatEffectText(
  _pos: vec2,
  _dir: vec2,
  _height: number,
  _layer: Group,
  _font: string,
  _text: string,
): void {}
