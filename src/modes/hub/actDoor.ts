/** How the player comes into a mode that is there for some days, and what he is told of its time. */
import { createByName } from '#engine/registry';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { getCStr } from '#framework/lookups';
import { duration2hhmmss2 } from '#framework/time/durations';
import { getServerTime } from '#framework/time/serverTime';
import { checkIsOpen } from '#ui/locks';
import { showMessage } from '#ui/messages/prompts';
import type { View } from '#ui/view';
import { actOf, BATTLEFIELD, type ModeAct } from './acts.ts';

/** `key` opens the feature. In a war the player chooses his grade first. */
export function enterAct(type: string, key: string): void {
  if (!checkIsOpen(key, true)) return;
  const act = actOf(type);
  if (!act || (type === BATTLEFIELD && !act.open.value)) showMessage(code.EVENT_OVER);
  else if (type !== BATTLEFIELD) act.openPanel();
  else {
    const grades = createByName<View>('battlefield.PanelBattlefield3grade', act);
    grades.initiator = director.scene.topView as View;
    director.scene.push(grades);
  }
}

/** The time until it ends, or else until it begins. */
export function timeOf({ open, beginTime, endTime }: ModeAct): [words: string, time: string] {
  const [key, time] = open.value ? ['lbEndCountdown', endTime] : ['numOneStartCountDown', beginTime];
  return [getCStr(key, ''), duration2hhmmss2(Math.max(0, time - getServerTime()))];
}
