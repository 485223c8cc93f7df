/** @namespace global */
import { clock } from '#engine/clock';
import { when } from '../events.ts';
import { evtd } from '../evtd.ts';
import { warn } from '../log.ts';
import { isMiniGame } from '../plat/environment.ts';
import { table } from '../table.ts';
import { SFX } from './sfx.ts';
import { MUSIC, type SoundRow } from './soundRow.ts';

/** between the end of a music and the next one */
const GAP_MS = 100;
/** Two blows that are closer than this sound like one. */
const MOMENT_MS = 100;

/** Decides what is heard: one music, and the effects that matter most. */
export class SoundManager {
  readonly MAX_EFFECT_LEGNTH = 15;
  music: SFX | undefined;
  /** the one before, which may still be heard */
  private fading: SFX | undefined;
  /** a less important one that plays when the music has ended */
  replaceMusic: SFX | undefined;
  /** the highest priority first */
  effectList: SFX[] = [];
  isPaused = false;
  isPausedMusic = false;
  isPausedEffect = false;
  private gap: number | undefined;
  /** the music that was asked for before the tables were there; 0 for none */
  private early = 0;

  /** Browsers let no music start before the player's first tap. */
  init(): void {
    if (isMiniGame()) return;
    when(evtd.TAP, () => {
      if (this.music?.isStuck) this.music.play();
    });
  }

  /** Unless `replay` is on, the music that is playing goes on when it is asked for again. */
  play(id: number, replay = true): void {
    if (!table.has('sound')) {
      if (!replay) this.early = id;
      return;
    }
    const row = this.find(id);
    if (row?.type === MUSIC) this.playMusic(row, replay);
    else if (row) this.setEffect(new SFX(row));
  }

  /** Begins the music of the first screen, which stands before the tables are loaded, unless another one has begun. */
  playEarly(): void {
    if (this.early) this.play(this.early, false);
  }

  /**
   * Whatever its type. What strikes many at once is heard once: the same sound ten times would only be too loud, and leave
   * no room for others.
   */
  playEffect(id: number): void {
    const row = this.find(id);
    const hasJustBegun = ({ cdata, born }: SFX) => cdata.id === id && performance.now() - born < MOMENT_MS;
    if (row && !this.effectList.some(hasJustBegun)) this.setEffect(new SFX(row));
  }

  private find(id: number): SoundRow | null {
    const row = table.get('sound', id, null);
    if (!row) warn(`sound.play(${id}): 声音没有配置.`);
    return row;
  }

  // Music

  private get isMusicSilent(): boolean {
    return this.isPaused || this.isPausedMusic;
  }

  private playMusic(row: SoundRow, replay: boolean): void {
    this.early = 0;
    const { music } = this;
    if (music && (music.isPlaying || this.isMusicSilent) && music.cdata.id === row.id && !replay) return;
    if (music?.isPlaying && row.priority < music.cdata.priority) this.replaceMusic = new SFX(row);
    else this.setMusic(new SFX(row));
  }

  private setMusic(music: SFX): void {
    const before = this.music;
    this.music = music;
    if (this.isMusicSilent) return; // it starts when sound comes back
    this.dismiss(before);
    this.awaitEnd(music);
    music.play();
  }

  private awaitEnd(music: SFX): void {
    music.onceEnd(() => this.onMusicEnd(music));
  }

  private onMusicEnd(music: SFX): void {
    if (this.music !== music) return; // it has faded away under its successor
    clock.clearTimer(this.gap);
    this.gap = clock.setTimeout(this.afterMusic, this, GAP_MS, music);
  }

  private afterMusic(ended: SFX): void {
    if (this.music !== ended) return;
    this.music = undefined;
    this.playReplacement();
  }

  private playReplacement(): void {
    const next = this.replaceMusic;
    this.replaceMusic = undefined;
    if (next) this.setMusic(next);
  }

  private wakeMusic(): void {
    if (this.isMusicSilent) return;
    if (!this.music) {
      this.playReplacement();
      return;
    }
    clock.clearTimer(this.gap); // it had ended, and begins again
    this.awaitEnd(this.music);
    this.music.resume();
  }

  stop(id: number): void {
    if (this.music?.cdata.id === id) this.music.stop();
  }

  fadeOut(id: number): void {
    if (this.music?.cdata.id === id) this.music.fadeOut();
  }

  stopMusic(): void {
    this.early = 0;
    const { music } = this;
    this.music = undefined;
    this.dismiss(music);
  }

  private dismiss(music: SFX | undefined): void {
    if (!music) return;
    music.destroy();
    this.fading = music;
  }

  /** What is fading has no time for it: in the background the clock stands still. */
  private silenceMusic(): void {
    this.music?.pause();
    this.fading?.stop();
  }

  // Effects

  /** While effects are silent it is dropped. */
  private setEffect(effect: SFX): void {
    if (this.isPaused || this.isPausedEffect) return;
    if (this.effectList.length >= this.MAX_EFFECT_LEGNTH) this.effectList.pop()?.stop();
    this.effectList.push(effect);
    this.effectList.sort((a, b) => b.cdata.priority - a.cdata.priority);
    effect.onceEnd(() => {
      this.effectList = this.effectList.filter((other) => other !== effect);
    });
    effect.play();
  }

  private stopEffects(): void {
    const playing = this.effectList;
    this.effectList = [];
    for (const effect of playing) effect.stop();
  }

  // Silence

  pause(): void {
    if (this.isPaused) return;
    this.isPaused = true;
    this.silenceMusic();
    this.stopEffects();
  }

  resume(): void {
    if (!this.isPaused) return;
    this.isPaused = false;
    this.wakeMusic();
  }

  pauseMusic(): void {
    if (this.isPausedMusic) return;
    this.isPausedMusic = true;
    this.silenceMusic();
  }

  resumeMusic(): void {
    if (!this.isPausedMusic) return;
    this.isPausedMusic = false;
    this.wakeMusic();
  }

  pauseEffect(): void {
    if (this.isPausedEffect) return;
    this.isPausedEffect = true;
    this.stopEffects();
  }

  resumeEffect(): void {
    this.isPausedEffect = false;
  }
}
