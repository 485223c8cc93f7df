/** @namespace preview */
import { warn } from '#framework/log';
import { BtEvent } from '../record/record.ts';
import type { PendingEffect } from './pendingEffect.ts';
import type { PreviewBattle } from './previewBattle.ts';
import type { PreviewUnit } from './previewUnit.ts';
import { skillEffectFunc } from './skillEffectFunc.ts';
import { EffectState } from './terms.ts';

/** Once for each time that it has become active. What lasts is put on its targets, all else happens at once. */
export function calSkillEffect(battle: PreviewBattle, effect: PendingEffect): void {
  if (effect.state !== EffectState.active) return;
  effect.state = EffectState.noactive;
  const { src, tar, cdata } = effect;
  const targets = tar ? [tar] : battle.findTargets(src, cdata);
  if (!cdata.duration) castSkillEffect(battle, effect, targets);
  else for (const target of eligible(src, targets)) target.doAddBuff(src, effect);
}

export function castSkillEffect(battle: PreviewBattle, effect: PendingEffect, targets: readonly PreviewUnit[]): void {
  const { id, src, skill, cdata } = effect;
  const func = cdata.func ?? '';
  const act = skillEffectFunc.get(func);
  for (const target of eligible(src, targets)) {
    battle.addBtEvent({ evt: BtEvent.effect, src: src.sid, tar: target.sid, id });
    if (act) act(battle, skill, src, [target], effect);
    else warn(`未实现技能效果 ${func}`);
  }
}

const eligible = (src: PreviewUnit, targets: readonly PreviewUnit[]) =>
  targets.filter((target) => target === src || target.canChoose);

/** Somebody may say here what effects are worth. */
export function calSkillEffectVal(..._args: unknown[]): void {}
