import { getConst } from '#framework/lookups';
import { sound } from '#framework/sound';
import { readStoredJson } from '#framework/storedJson';

/** What the player has switched off on this device; he hears music and effects at first unless the game says no. */
export function applySoundSettings(): void {
  const silent = !getConst('DEFAULT_MUSIC', 1);
  sound.setMute(false);
  sound.setMusicMute(Boolean(readStoredJson('soundMusicFlag') ?? silent));
  sound.setEffectMute(Boolean(readStoredJson('soundEffectFlag') ?? silent));
}
