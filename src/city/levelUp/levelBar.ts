/** A bar of experience that fills before the player's eyes, once for each level that he has gained. */
import type { Image } from '#engine/display/image';
import { showShare } from '#engine/display/showShare';
import type { Label } from '#engine/text/label';
import { removeTweens, tween } from '#engine/tween';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';

/** How far the bar of a level is filled. The last level has nothing to fill. */
export function shareOf(level: number, xp: number): number {
  const needed = table.get('xp', level + 1, null) && table.get('xp', level, null)?.exp;
  return needed ? Math.min(xp / needed, 1) : 0;
}

interface Parts {
  bar: Image;
  /** pale, and at once as long as the bar will be */
  end: Image;
  /** a label that counts along */
  level?: { label: Label; say: (level: number) => string };
}

interface Run {
  /** bars, from the beginning of the level before */
  to: number;
  ms: number;
  wait: number;
  done?(): unknown;
}

export class LevelBar {
  readonly now = kuser.remote.fetch('level', 1);
  private readonly from: number;
  private at: number;
  private highest = 0;

  constructor(
    private readonly parts: Parts,
    readonly before: number,
    xp: number,
  ) {
    this.from = shareOf(before, xp);
    this.at = this.from;
    showShare(parts.bar, this.from);
    showShare(parts.end, this.now === before ? this.reached : 1);
    if (parts.level) parts.level.label.text = parts.level.say(before);
  }

  private get reached(): number {
    return shareOf(this.now, kuser.remote.fetch('xp', 0));
  }

  /** What has been gained, in bars. */
  get gain(): number {
    return this.reached + (this.now - this.before) - this.from;
  }

  fill({ to, ms, wait, done }: Run): void {
    tween<LevelBar>(this)
      .wait(wait)
      .to({ progress: to }, ms)
      .call(() => done?.());
  }

  get progress(): number {
    return this.at;
  }
  set progress(at: number) {
    this.at = at;
    const { parts, before, now } = this;
    const gained = Math.floor(at);
    if (gained > this.highest) {
      this.highest = gained;
      this.showLevel(Math.min(before + gained, now));
      if (before + gained === now) showShare(parts.end, this.reached);
    }
    showShare(parts.bar, at % 1);
  }

  private showLevel(level: number): void {
    if (!this.parts.level) return;
    const { label, say } = this.parts.level;
    label.text = say(level);
    tween(label).to({ scaleX: 1.5, scaleY: 1.5 }, 300).to({ scaleX: 1, scaleY: 1 }, 200);
  }

  stop(): void {
    removeTweens(this);
    if (this.parts.level) removeTweens(this.parts.level.label);
  }
}
