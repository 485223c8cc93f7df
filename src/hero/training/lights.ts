/** The light after a success: over the piece, through the page, and the words of a lucky step. */
import type { Box } from '#engine/display/box';
import { tween } from '#engine/tween';
import { sum } from '#framework/helpers/lists';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { MClip } from '#ui/animation/mclip';
import type { Piece } from '../equipment/orders.ts';
import type { h2WidgetArmor } from '../icons/h2WidgetArmor.ts';
import { WidgetArmorCostViolent } from '../parts/armorIcon.ts';

export const SUCCESS_SOUND = 200193;
const FLASH = 'effect_icon_fresh';
const FLASH_SCALE = 1.1;

/** Two clips over a piece, once; `middle` is its middle in the holder. `then` comes when the second one ends. */
export function lightUp(
  holder: Box,
  glow: string,
  then: () => unknown = () => {},
  middle: Partial<MClip> = {},
): MClip[] {
  const show = (name: string, scale: number) => {
    const clip = Object.assign(new MClip(name, undefined, 1), middle, {
      autoRemove: true,
      scaleX: scale,
      scaleY: scale,
    });
    return holder.addChild(clip);
  };
  const fresh = show(FLASH, FLASH_SCALE);
  fresh.onceAnimComplete(then);
  return [show(glow, 1), fresh];
}

/** The gain of each step, by piece. The answer has other lists too. */
export function gainsOf(reply: object): [piece: Piece, gains: number[]][] {
  const { armorData } = kuser.armorManager;
  return Object.entries(reply).flatMap(([sid, gains]): [Piece, number[]][] =>
    Object.hasOwn(armorData, sid) && Array.isArray(gains) && gains.length ? [[armorData[sid], gains]] : [],
  );
}

export const tellGains = (cell: h2WidgetArmor, gains: readonly number[]): void =>
  cell.playEnhance(`${str('lbLevel4')}+${sum([...gains])}`);

const [X, Y, RISEN, GONE] = [150, 300, 230, 100];
const APART = 200;

/** Steps that gained more than one level say so, one after the other. */
export function floatCriticals(page: Box, gains: readonly number[]): void {
  for (const [i, gain] of gains.filter((gain) => gain > 1).entries()) {
    const words = Object.assign(new WidgetArmorCostViolent(`${str('lbCritical')}+${gain}`), { x: X, y: Y, alpha: 0 });
    page.addChild(words);
    tween(words)
      .wait(APART * i)
      .to({ y: RISEN, alpha: 1 }, 500, 'backOut')
      .wait(200)
      .to({ y: GONE, alpha: 0 }, 600, 'backOut')
      .call(() => words.destroy({ children: true }));
  }
}
