/** Who may skip a fight, or watch it at four times its speed: a stage, a level or a privilege opens it. */
import { above, kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { isGranted } from '#ui/plugins/skipRights';
import { getOpenNVip, getOpenVip } from '#ui/rows/benefits';

export class Gate {
  readonly level: number | undefined;
  readonly stageId: number | undefined;
  /** the lowest VIP level that grants it; 0 when none does */
  readonly vip: number;
  readonly nvip: number | undefined;

  constructor(readonly key: string) {
    this.level = getConst<number>(`BtnSkipLevel_${key}`);
    this.stageId = getConst<number>(`BtnSkipStage_${key}`);
    this.vip = getOpenVip(key);
    this.nvip = getOpenNVip(key);
  }

  get isStagePassed(): boolean {
    return this.stageId !== undefined && (above.stageManager?.passStage1.value ?? 0) >= this.stageId;
  }

  /** Nobody has to do anything for it. */
  get isFree(): boolean {
    return this.level === undefined && !this.vip;
  }

  get isLevelReached(): boolean {
    return this.level !== undefined && kuser.remote.fetch('level', 1) >= this.level;
  }

  get isGranted(): boolean {
    return this.vip > 0 && isGranted(this.key);
  }

  get isOpen(): boolean {
    return this.isStagePassed || this.isFree || this.isLevelReached || this.isGranted;
  }

  /** What is still needed. */
  get condition(): string {
    const { level, stageId, nvip, vip } = this;
    if (level !== undefined) return str('lbUnlockSkipLv', level);
    if (stageId !== undefined) return str('prestigeMissionOpenNeed', stageName(stageId));
    return nvip ? str('lbNVIPOpen', nvip) : str('vipOpenLv', vip);
  }
}

function stageName(id: number): string {
  const stage = table.getFromGroup<{ name: string; state: number }>('stage', 1, id, null);
  const state = table.getFromGroup<{ name: string }>('state', 1, stage?.state ?? 0, null);
  return `[${state?.name ?? ''}]${stage?.name ?? id}`;
}
