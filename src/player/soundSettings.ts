import { getConst } from '#framework/lookups';
import { sound } from '#framework/sound';
import { readStoredJson } from '#framework/storage/storedJson';

export type SoundFlag = 'soundMusicFlag' | 'soundEffectFlag';

/** What the player has switched off on this device; he hears music and effects at first unless the game says no. */
export const isMuted = (flag: SoundFlag): boolean => Boolean(readStoredJson(flag) ?? !getConst('DEFAULT_MUSIC', 1));

export function applySoundSettings(): void {
  sound.setMute(false);
  sound.setMusicMute(isMuted('soundMusicFlag'));
  sound.setEffectMute(isMuted('soundEffectFlag'));
}
