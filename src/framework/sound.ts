/**
 * Music and sound effects by the ids of the table "sound".
 *
 * @namespace global
 */
import { watchAppLife } from './plat/appLife.ts';
import { SoundManager } from './sound/soundManager.ts';

let manager = new SoundManager();
let muted = false;
let active = true;
let stopWatching: (() => void) | undefined;

/** Nothing is heard while the player has muted the client or does not look at it. */
function refresh(): void {
  if (muted || !active) manager.pause();
  else manager.resume();
}

export const sound = {
  /** Once, by the director. */
  initSoundSystem(): void {
    manager.init();
    stopWatching = watchAppLife((isActive) => {
      active = isActive;
      refresh();
    });
  },

  /** The first screen's music waits for this: it would take the line from what the player needs to enter the game. */
  playEarly(): void {
    manager.playEarly();
  },

  /** The id 0 is no sound. Without `replay` a music that is playing already just goes on. */
  play(id: number, replay = true): void {
    if (id) manager.play(id, replay);
  },

  /** Plays it as an effect, whatever its row says. */
  playSkillSound(id: number): void {
    manager.playEffect(id);
  },

  /** Ends the music if it is this one. */
  stop(id: number): void {
    manager.stop(id);
  },

  fadeOut(id: number): void {
    manager.fadeOut(id);
  },

  stopMusic(): void {
    manager.stopMusic();
  },

  setMute(flag: boolean): void {
    muted = flag;
    refresh();
  },

  isMute(): boolean {
    return muted;
  },

  setMusicMute(flag: boolean): void {
    if (flag) manager.pauseMusic();
    else manager.resumeMusic();
  },

  /** Switching effects on again brings back none that was dropped. */
  setEffectMute(flag: boolean): void {
    if (flag) manager.pauseEffect();
    else manager.resumeEffect();
  },
};

/** Silence, and everything as at the start, for tests. */
export function resetSound(): void {
  stopWatching?.();
  manager.pause();
  manager = new SoundManager();
  muted = false;
  active = true;
}
